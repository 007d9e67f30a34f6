import { StyleSheet, View } from 'react-native';
import { type EventReview, eventManagementStatus, isUnderReview } from '@/event/reviewStatus';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Tells the owner why nobody takes part yet; nothing once it is approved. */
export function ReviewNotice({ review }: { review: EventReview }) {
  const { key, label, reason } = eventManagementStatus(review);
  const isSentBack = key === 'rejected';
  if (!isSentBack && !isUnderReview(review)) return null;
  return (
    <View style={styles.review}>
      <Text style={styles.reviewText}>
        {isSentBack ? [label, reason].filter(Boolean).join(' · ') : t('RM_EVENTPAGE_JSX_787CEF85')}
      </Text>
    </View>
  );
}

export const StaleNotice = () => (
  <View style={styles.stale} aria-live="polite">
    <Icon name="info-outline" size={18} color="#8A5A00" />
    <Text style={styles.staleText}>
      최신 정보를 불러오지 못해 목록에 있던 내용을 보여드려요. 참여하려면 다시 불러와 주세요.
    </Text>
  </View>
);

export const IntroductionButton = ({ onPress }: { onPress: () => void }) => (
  <HighlightPressable
    style={styles.introduction}
    opacity={0.7}
    accessibilityLabel="DI zav 20초 소개 보기"
    onPress={onPress}
  >
    <Text style={styles.introductionTitle}>DI zav · 20초 소개 보기</Text>
    <Text style={styles.introductionText}>
      제품과 선택 방법을 편하게 알아보세요. 다시 보기에는 포인트가 지급되지 않아요.
    </Text>
  </HighlightPressable>
);

interface ChatButtonProps {
  /** An assistant answers at once, which the button says. */
  hasChatbot: boolean;
  onPress: () => void;
}

/** Stands in the bottom bar: over the page it would lie on the price on small phones, or with large letters. */
export const ChatButton = ({ hasChatbot, onPress }: ChatButtonProps) => (
  <HighlightPressable style={styles.chat} opacity={0.7} onPress={onPress}>
    <Icon family="ionicons" name="chatbubble-ellipses-outline" size={26} color={color.coloredTextColor} />
    <Text style={styles.chatText}>{hasChatbot ? 'AI 상담' : t('RM_EVENTPAGE_JSX_24A7533F')}</Text>
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  review: { paddingHorizontal: 20, paddingVertical: 12, backgroundColor: 'rgba(0,0,0,0.75)' },
  reviewText: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#FFFFFF' },
  stale: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.warningSurface,
  },
  staleText: { flex: 1, fontSize: 14, lineHeight: 20, color: '#6B4500' },
  introduction: { margin: 20, padding: 18, borderRadius: 16, backgroundColor: colors.brandSurface },
  introductionTitle: { fontSize: 16, lineHeight: 22, fontWeight: '800', color: color.coloredTextColor },
  introductionText: { marginTop: 4, fontSize: 14, lineHeight: 21, color: colors.secondary },
  chat: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  chatText: { marginTop: 1, fontSize: 11, lineHeight: 14, fontWeight: '600', color: color.coloredTextColor },
});
