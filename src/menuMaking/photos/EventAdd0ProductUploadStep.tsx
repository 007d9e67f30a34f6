/*
 * Explains which photos are useful and offers three ways to hand them in, drawn as pressable rows
 * from the METHODS table. It keeps no state and opens neither camera nor gallery itself: a press
 * passes the row's way to onPick, and the parent holds the rows still through loading. A link for
 * editing the advertiser's details follows only where the parent passes a handler.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { PhotoWay } from './stagedPhotos';

/**
 * Each text is also the React key of its chip, so no two may be equal.
 */
const EXAMPLES = ['🍽 메뉴판', '📣 홍보 배너', '🎟 행사 포스터', '🖼 SNS 이미지'];

interface Method {
  /**
   * Handed to onPick as it is and used as the React key too, so each row needs a way of its own.
   */
  way: PhotoWay;
  icon: string;
  label: string;
  text: string;
  /**
   * Gives the row the look of a chosen option and the 권장 badge, but selects nothing: the row still
   * waits for a press.
   */
  isRecommended?: boolean;
}

/**
 * The rows appear in this order. The 20 photos are only wording here, as in the card's subtitle;
 * nothing in this component enforces the limit, so both texts have to be changed along with it.
 */
const METHODS: Method[] = [
  { way: 'gallery_multi', icon: '🖼', label: '갤러리에서 선택', text: '최대 20장 · 권장', isRecommended: true },
  { way: 'camera', icon: '📷', label: '지금 바로 촬영', text: '카메라로 메뉴판 스캔' },
  { way: 'promo_image', icon: '📣', label: '홍보 이미지 업로드', text: '배너·포스터·SNS 이미지' },
];

interface ProductUploadStepProps {
  /**
   * Disables and fades the three rows, which keeps a second pick from starting meanwhile. The
   * advertiser link stays usable.
   */
  loading: boolean;
  onPick: (way: PhotoWay) => void;
  /** Absent for those who haven't come by the advertiser's details. */
  onEditAdvertiser?: () => void;
}

/** Says which photos a menu can be made from, and asks for them. */
export function EventAdd0ProductUploadStep({ loading, onPick, onEditAdvertiser }: ProductUploadStepProps) {
  return (
    <>
      <View style={pageStyles.card}>
        <Text role="heading" aria-level={2} style={pageStyles.cardTitle}>
          메뉴판·홍보 이미지 등록
        </Text>
        <Text style={pageStyles.cardSubtitle}>갤러리에서 최대 20장 선택 가능</Text>
        <Text style={pageStyles.cardSubtitle}>AI가 메뉴 · 가격 · 광고 이미지를 자동 분류합니다.</Text>
        <View style={styles.examples}>
          {EXAMPLES.map((example) => (
            <Text key={example} style={styles.example}>
              {example}
            </Text>
          ))}
        </View>
        <Text style={pageStyles.hint}>💡 패키지 이미지, 인센티브 배너도 업로드하세요</Text>
      </View>
      <View>
        <Text style={pageStyles.fieldLabel}>메뉴판 등록 방법</Text>
        <View style={styles.methods}>
          {METHODS.map(({ way, icon, label, text, isRecommended }) => (
            <HighlightPressable
              key={way}
              accessibilityLabel={label}
              opacity={0.8}
              disabled={loading}
              style={[
                pageStyles.option,
                styles.method,
                isRecommended && pageStyles.optionChosen,
                loading && styles.faded,
              ]}
              onPress={() => onPick(way)}
            >
              <Text style={styles.icon}>{icon}</Text>
              <View style={styles.texts}>
                <View style={styles.name}>
                  <Text style={pageStyles.optionTitle}>{label}</Text>
                  {isRecommended && <Text style={styles.badge}>권장</Text>}
                </View>
                <Text style={pageStyles.optionText}>{text}</Text>
              </View>
              <Icon name="chevron-right" color={EVENT_ADD_UI.muted} />
            </HighlightPressable>
          ))}
        </View>
      </View>
      {onEditAdvertiser && (
        <HighlightPressable opacity={0.6} style={styles.link} onPress={onEditAdvertiser}>
          <Text style={styles.linkText}>광고주 정보 수정</Text>
        </HighlightPressable>
      )}
    </>
  );
}

/**
 * In the rows' style array later entries win and false ones are skipped, so method and faded are
 * laid over the shared option style. The hidden overflow on example and badge clips the text's
 * background to the rounded corners, which iOS would otherwise leave square.
 */
const styles = StyleSheet.create({
  examples: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 16 },
  example: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 19,
    color: EVENT_ADD_UI.text,
    backgroundColor: EVENT_ADD_UI.screenBg,
  },
  methods: { gap: 10 },
  method: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  faded: { opacity: 0.5 },
  icon: { fontSize: 24, lineHeight: 32 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    paddingHorizontal: 8,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  linkText: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '600',
    textDecorationLine: 'underline',
    color: EVENT_ADD_UI.muted,
  },
});
