/*
 * Loads the operator's notices for the signed-in member and opens each in a bottom sheet. Inbox
 * asks through useAskOnReturn, and the loader's callback stores what arrives. Notices and the
 * failure flag together choose between spinner, waiting line, empty line and list. Pressing a
 * notice stores it as opened and presents the sheet, whose content closes it through the same ref.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { NoticeSheetContent } from './NoticeSheetContent';
import { loadOfficialNotices, type OfficialNotice } from './officialNotices';

/**
 * One minute, in milliseconds.
 */
const EVERY_MS = 60_000;

/** What the operator has to say, apart from the member's own conversations. */
export function OfficialNoticeInbox() {
  const myId = useAtomValue(idState);
  // Another member starts with an empty inbox.
  return myId ? <Inbox key={myId} /> : null;
}

function Inbox() {
  // Null means that nothing has been loaded yet, while an empty array means that there is no news;
  // only the first may show the spinner.
  const [notices, setNotices] = useState<OfficialNotice[] | null>(null);
  // Shows only while notices is null. If a later request fails, the notices already loaded stay
  // and no failure line appears.
  const [hasFailed, setHasFailed] = useState(false);
  // Not cleared on dismissal, so the text doesn't vanish from the sheet while it closes.
  const [opened, setOpened] = useState<OfficialNotice | null>(null);
  // The sheet stays mounted with nothing opened, so this ref is already set when the first notice
  // is pressed.
  const sheet = useRef<BottomSheetHandle>(null);
  // A success also takes back an earlier failure, so an inbox that began offline recovers with the
  // next request that works.
  const loader = useLoader<OfficialNotice[]>((loaded) => {
    setHasFailed(false);
    setNotices(loaded);
  });
  // What was read before stays in sight while it is asked for again.
  useAskOnReturn('notices', () => loader.load('', loadOfficialNotices).catch(() => setHasFailed(true)), EVERY_MS);

  return (
    <View style={styles.inbox}>
      <Text role="heading" style={styles.title}>
        공식 소식
      </Text>
      <Text style={styles.note}>개인 대화와 별도로 보여요.</Text>
      {!notices && !hasFailed && <ActivityIndicator accessibilityLabel="공지 확인 중" color={colors.brandPrimary} />}
      {!notices && hasFailed && (
        <Text aria-live="polite" style={styles.note}>
          연결되면 소식을 자동으로 가져올게요.
        </Text>
      )}
      {notices?.length === 0 && <Text style={styles.note}>새 소식이 없어요</Text>}
      {notices?.map((notice) => (
        <HighlightPressable
          key={notice.key}
          opacity={0.6}
          style={styles.notice}
          onPress={() => {
            // Both calls belong together: without a stored notice the sheet would come up empty.
            setOpened(notice);
            sheet.current?.present();
          }}
        >
          <Text style={styles.noticeText}>{`${notice.title} · 읽기 ›`}</Text>
        </HighlightPressable>
      ))}
      <BottomSheet ref={sheet}>
        {opened && <NoticeSheetContent notice={opened} onClose={() => sheet.current?.dismiss()} />}
      </BottomSheet>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  inbox: { gap: spacing.xs, paddingBottom: spacing.md },
  title: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  notice: { minHeight: layout.touchTarget, justifyContent: 'center' },
  noticeText: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.ink },
});
