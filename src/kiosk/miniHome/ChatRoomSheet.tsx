/*
 * Lists the chat rooms from `chatRoomListState` in a bottom sheet and sends the given page into
 * the one that is tapped. A tap goes through `share`, which lets only the first one pass and hands
 * the sending to `closeAnd`, so that it goes along with closing the sheet. The owner hears of the
 * closing through `onClose`, whether something was sent or not.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { fitRoomName } from '@/chat/lists/roomList';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { toast } from '@/core/notice';
import type { Topic } from '@/core/records/chat';
import { isSocketConnected } from '@/core/socket/connection';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { sendMiniHomeShare } from './sharePage';
import type { ShopPage } from './shopPage';

/** Sends the page into one of the member's rooms. */
export function ChatRoomSheet({ page, onClose }: { page: ShopPage; onClose: () => void }) {
  // `sheet` has to be the ref of the `BottomSheet` below, as `closeAnd` belongs to the same opened
  // sheet.
  const { sheet, closeAnd } = useOpenedSheet();
  // Without a list yet, the sheet opens with its title and no rooms.
  const rooms = useAtomValue(chatRoomListState) ?? {};
  // A ref and not state: it changes at once, so a second tap before the next render already sees
  // it. It is never set back, so one opened sheet sends once.
  const isSent = useRef(false);
  const share = (topic: Topic) => {
    // The sheet takes a moment to go, and one message is enough.
    if (isSent.current) return;
    // Set before `closeAnd`, not in its callback, since further taps could come until that runs.
    isSent.current = true;
    // The sending isn't awaited, and the toast is chosen by the connection at that moment. It
    // therefore speaks of sending and not of success, and a later failure doesn't change it.
    closeAnd(() => {
      void sendMiniHomeShare(topic, page);
      // Only the room shows whether it has arrived.
      toast(
        isSocketConnected()
          ? '채팅방으로 보내고 있어요.'
          : '연결이 없어 아직 보내지 못했어요. 채팅방에서 확인해 주세요.',
      );
    });
  };
  // The close button uses `closeAnd` with nothing to do, so it leaves the same way as a choice but
  // sends nothing. Rooms are keyed by their topic, which is also what `share` needs. The number
  // beside a name is one more than the entries in `memberListObj`: three entries show 4명.
  return (
    <BottomSheet
      ref={sheet}
      onDismiss={onClose}
      footer={
        <View style={styles.footer}>
          <PrimaryCTA
            secondary
            icon="close"
            label={t('RM_EVENTADD0_CANDIDATEPICKER_218E2AE6')}
            onPress={() => closeAnd(() => {})}
          />
        </View>
      }
    >
      <View style={styles.list}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('RM_MINIHOMEPAGE_8EB79936')}
        </Text>
        {Object.entries(rooms).map(([topic, { roomName, memberListObj }]) => (
          <HighlightPressable key={topic} opacity={0.6} style={styles.room} onPress={() => share(topic)}>
            <Text style={styles.name}>{fitRoomName(roomName)}</Text>
            <Text style={styles.members}>{Object.keys(memberListObj).length + 1}명</Text>
          </HighlightPressable>
        ))}
      </View>
    </BottomSheet>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * `room` pushes name and count to opposite edges, and its height is a minimum, so a name that
 * wraps makes the row taller instead of being cut.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.xl, paddingBottom: spacing.md },
  title: { marginBottom: spacing.sm, fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  room: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  members: { fontSize: 14, lineHeight: 20, color: colors.muted },
  footer: { paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
});
