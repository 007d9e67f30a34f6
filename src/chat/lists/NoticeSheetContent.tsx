/*
 * Shows one notice in full and offers two ways to pass it on: an invitation through
 * FriendMessageComposer, or the share function of the platform. Both get their text from
 * officialNoticeShareText. The outcome of sharing moves from null through 'opening' to a Shared
 * value, which picks the line shown beneath the button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FriendMessageComposer } from '@/messages/composer/FriendMessageComposer';
import { type Shared, shareText } from '@/platform/share';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { type OfficialNotice, officialNoticeShareText } from './officialNotices';

/**
 * Typed by Shared, so an outcome added there won't compile until it has a line here.
 */
const OUTCOMES: Record<Shared, string> = {
  shared: '공유 앱으로 전달했어요. 실제 전송 여부는 해당 앱에서 확인해 주세요.',
  cancelled: '공유를 취소했어요.',
  copied: '소식을 복사했어요. 친구와의 대화에 붙여 넣어 주세요.',
  failed: '공유창을 열지 못했어요. 다시 눌러 주세요.',
};

export function NoticeSheetContent({ notice, onClose }: { notice: OfficialNotice; onClose: () => void }) {
  const [outcome, setOutcome] = useState<Shared | 'opening' | null>(null);
  // Setting 'opening' first disables the button and clears the last outcome, so a second press
  // can't start another share meanwhile. The result then replaces it and enables the button again.
  const share = async () => {
    setOutcome('opening');
    const text = officialNoticeShareText(notice);
    setOutcome(await shareText(text, undefined, notice.title));
  };
  // The composer is keyed by the notice, so a different notice mounts it anew with its own initial
  // text instead of keeping the draft of the one before.
  return (
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        {notice.title}
      </Text>
      <Text selectable style={styles.body}>
        {notice.body}
      </Text>
      <FriendMessageComposer
        key={notice.key}
        triggerLabel="친구 초대장 만들기"
        initialInviteText={officialNoticeShareText(notice)}
      />
      <Text style={styles.outcome}>초대장을 확인하고 친구를 골라 주세요.</Text>
      <PrimaryCTA icon="share" label="친구에게 공유하기" disabled={outcome === 'opening'} onPress={share} />
      <Text aria-live="polite" style={styles.outcome}>
        {outcome && outcome !== 'opening' && OUTCOMES[outcome]}
      </Text>
      <PrimaryCTA secondary icon="close" label="닫기" onPress={onClose} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  body: { fontSize: 16, lineHeight: 25, color: colors.ink },
  outcome: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
