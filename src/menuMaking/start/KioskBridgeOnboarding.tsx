/*
 * Draws the page that asks an advertiser for photos of the menu board. `KioskBridgeOnboarding`
 * keeps the photo and skip callbacks for itself and hands the rest of its props to the card that
 * names the shop. The badge and the text button are exported because the default view of
 * `EventAdd0ReturningAdvertiserStep` uses them too.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { menuStyles } from '../menuStyles';

/** What the page around it leads to: a button without its way isn't drawn. */
export interface ShopActions {
  /**
   * Serves as the way to manual entry as well, when the stored profile couldn't be loaded.
   */
  onEditInfo?: () => void;
  onRecheckInfo?: () => void;
  onTakePhoto?: () => void;
  /**
   * Without it the question above its button and the note below it go too.
   */
  onGalleryUpload?: () => void;
  onSkip?: () => void;
}

interface KioskBridgeProps extends ShopActions {
  /** The shop's, or else its owner's. */
  storeName: string;
  /**
   * An empty string leaves its line out of the card.
   */
  phone: string;
}

/** Whose kiosk it will be, and the photos of the menu board from which its menu is read. */
export const KioskBridgeOnboarding = ({ onTakePhoto, onGalleryUpload, onSkip, ...shop }: KioskBridgeProps) => (
  <>
    <KioskCompactInfoCard {...shop} />
    <View style={[pageStyles.card, styles.prompt]}>
      <Text style={pageStyles.cardTitle}>키오스크 메뉴판 사진을 올려주세요</Text>
      <Text style={pageStyles.cardSubtitle}>
        사진을 올리면 AI OCR이 메뉴·상품·서비스명과 가격을 읽어 키오스크 판매판 초안을 만들어 드립니다.
      </Text>
      <Text style={pageStyles.hint}>
        추천 자료: 메뉴판 · 메뉴별 가격표 · 메뉴 정보와 가격이 있는 홍보 전단 · 메뉴별 가격이 표시된 POS 영수증 · 메뉴별
        가격이 소개된 홈페이지 화면
      </Text>
      <View style={menuStyles.caution}>
        <Text style={menuStyles.cautionText}>
          사업자등록증은 광고주 등록에는 도움이 되지만, 메뉴와 가격이 없어 키오스크 상품을 만들 수 없습니다.
        </Text>
      </View>
      {onTakePhoto && <WideButton text="메뉴판 사진 찍어 올리기" onPress={onTakePhoto} />}
      <Text style={menuStyles.note}>메뉴명과 가격이 선명하게 보이도록 촬영해 주세요</Text>
      {onGalleryUpload && (
        <>
          <Text style={[pageStyles.fieldLabel, styles.gallery]}>저장된 메뉴판 사진이 있나요?</Text>
          <LineButton isAccent text="갤러리에서 메뉴판 사진 선택" onPress={onGalleryUpload} />
          <Text style={menuStyles.note}>이미 촬영한 자료를 업로드합니다</Text>
        </>
      )}
    </View>
    {onSkip && <TextButton text="나중에 하기" onPress={onSkip} />}
  </>
);

/**
 * Shares the page's props type although the photo and skip callbacks never arrive here; that
 * type-checks because they are optional. A shop with neither its own name nor its owner's is shown
 * as "등록된 상호".
 */
const KioskCompactInfoCard = ({ storeName, phone, onEditInfo, onRecheckInfo }: KioskBridgeProps) => (
  <View style={pageStyles.card}>
    <View style={styles.shop}>
      <View style={styles.names}>
        <Text numberOfLines={2} style={pageStyles.cardTitle}>
          {storeName || '등록된 상호'}
        </Text>
        {phone !== '' && <Text style={pageStyles.cardSubtitle}>{phone}</Text>}
      </View>
      <RegisteredBadge />
    </View>
    <View style={styles.edits}>
      {onEditInfo && <TextButton text="수정" onPress={onEditInfo} />}
      {onRecheckInfo && <TextButton text="명함 수정" onPress={onRecheckInfo} />}
    </View>
  </View>
);

export const RegisteredBadge = () => <Text style={styles.badge}>등록 완료</Text>;

/**
 * `onPress` is required, so callers test their optional callback before they draw the button.
 */
export const TextButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable style={styles.edit} opacity={0.6} onPress={onPress}>
    <Text style={menuStyles.linkText}>{text}</Text>
  </HighlightPressable>
);

/**
 * `names` takes the width that the badge leaves, so a long name wraps instead of pushing it out.
 * `overflow` on the badge is what lets iOS round the background of a text. `edit` is at least 44
 * high to stay easy to tap.
 */
const styles = StyleSheet.create({
  prompt: { gap: 8 },
  gallery: { marginTop: 12, marginBottom: 0 },
  shop: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 13,
    fontWeight: '700',
    color: '#11805F',
    backgroundColor: '#E9FFF7',
  },
  edits: { flexDirection: 'row', gap: 8, marginTop: 8 },
  edit: { minHeight: 44, justifyContent: 'center', paddingRight: 16 },
});
