import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface MenuUnreadProps {
  title: string;
  body: string;
  /** The photos that are still there to be read. */
  photos: readonly string[];
  onReadAgain?: () => void;
  onAddByHand?: () => void;
  onOtherPhotos: () => void;
  /** Goes on with a text instead of a photo. */
  onType?: () => void;
  /** Only where an event waits for the menu. */
  onStopEvent?: () => void;
}

/** Says why there is no menu, and the ways on. */
export function MenuUnread(props: MenuUnreadProps) {
  const { title, body, photos, onReadAgain, onAddByHand, onOtherPhotos, onType, onStopEvent } = props;
  return (
    <View style={[pageStyles.card, styles.unread]}>
      {photos[0] && (
        <Picture
          source={{ uri: photos[0] }}
          contentFit="contain"
          accessibilityLabel="메뉴판 사진"
          style={styles.photo}
        />
      )}
      <Text role="heading" style={pageStyles.cardTitle}>
        {title}
      </Text>
      <Text style={pageStyles.cardSubtitle}>{body}</Text>
      <Text style={pageStyles.hint}>
        {photos.length > 0 && '이미지는 안전하게 보관되어 있습니다. '}
        메뉴를 직접 입력하면 계속 진행할 수 있습니다.
      </Text>
      {onReadAgain && (
        <WayOn
          isFirst
          title="다시 분석"
          text="보관된 같은 이미지로 메뉴 OCR을 다시 실행합니다."
          onPress={onReadAgain}
        />
      )}
      {onAddByHand && (
        <WayOn
          title="메뉴 직접 추가"
          text="메뉴명·가격을 직접 추가하고 키오스크 초안을 이어갑니다."
          onPress={onAddByHand}
        />
      )}
      <WayOn title="다른 사진 선택" text="더 선명한 메뉴판 사진을 다시 고릅니다." onPress={onOtherPhotos} />
      {onType && (
        <WayOn title="직접 입력으로 계속" text="이미지는 유지하고 수동 입력 단계로 이동합니다." onPress={onType} />
      )}
      {onStopEvent && (
        <HighlightPressable style={styles.leave} opacity={0.6} onPress={onStopEvent}>
          <Text style={styles.leaveText}>이벤트 등록 중단</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

interface WayOnProps {
  title: string;
  text: string;
  isFirst?: boolean;
  onPress: () => void;
}

function WayOn({ title, text, isFirst = false, onPress }: WayOnProps) {
  return (
    <HighlightPressable
      accessibilityLabel={title}
      accessibilityHint={text}
      style={[pageStyles.option, isFirst && styles.first]}
      opacity={0.8}
      onPress={onPress}
    >
      <Text style={[pageStyles.optionTitle, isFirst && styles.firstTitle]}>{title}</Text>
      <Text style={[pageStyles.optionText, isFirst && styles.firstText]}>{text}</Text>
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  unread: { gap: 12 },
  photo: { width: '100%', height: 200 },
  first: { borderColor: QUILLORA_TOKENS.colors.accent, backgroundColor: QUILLORA_TOKENS.colors.accent },
  firstTitle: { color: '#FFFFFF' },
  firstText: { color: '#FFFFFF' },
  leave: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  leaveText: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.muted },
});
