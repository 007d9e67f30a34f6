/*
 * Draws one room as a FriendRow: the room's name and photo stand in for a friend's, and its newest
 * message for the profile line. The room comes from the caller, while the last message and unread
 * ids are looked up by topic in shared atoms. Pressing the row opens the chat.
 */
import { StyleSheet, View } from 'react-native';
import { FriendRow } from '@/chat/friends/FriendRow';
import { lastChatState, unconfirmChatIdsState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { getChatTabTime } from '@/core/chat/timeline';
import { roomType } from '@/core/constants/chat';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import { notificationService } from '@/platform/push';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { NotificationBadge } from '@/ui/workspaceKit/cards';
import { fitRoomName, previewOf } from './roomList';

/** One of the member's rooms, with its newest message. */
export function RoomRow({ topic, room }: { topic: Topic; room: ChatRoomInfo }) {
  const navigation = useNavigation();
  const last = useAtomValue(lastChatState)?.[topic];
  // A topic without an entry counts as nothing unread, so neither badge nor mark appears.
  const unread = useAtomValue(unconfirmChatIdsState)[topic]?.length ?? 0;
  const name = fitRoomName(room.roomName);
  // Puts into words what the side column shows. A failed last message and three unread give the
  // time, '전송 안 됨' and '안 읽은 메시지 3개'.
  const marks = [
    ...(last ? [getChatTabTime(last.time)] : []),
    ...(last?.hasFailed ? ['전송 안 됨'] : []),
    ...(unread > 0 ? [`안 읽은 메시지 ${unread}개`] : []),
  ];
  // The own room has a screen of its own and leaves notifications alone. For others the dismissal
  // isn't awaited and its failure is swallowed, so it can't hold up the navigation.
  const open = () => {
    if (room.roomType === roomType.own) return navigation.navigate('OwnChat', { topic });
    void notificationService.dismissNotification('chat').catch(() => {});
    navigation.navigate('Chat', { topic });
  };
  // The number after the name is one more than the entries in memberListObj: three entries show 4.
  return (
    <FriendRow
      friend={{ mb_nick: name, mb_photo: String(room.roomPhoto ?? ''), mb_message: last && previewOf(last) }}
      afterName={<Text style={styles.members}>{Object.keys(room.memberListObj).length + 1}</Text>}
      marks={marks}
      onPress={open}
    >
      <View style={styles.side}>
        {last && <Text style={styles.time}>{getChatTabTime(last.time)}</Text>}
        {last?.hasFailed && <Text style={styles.failed}>전송 안 됨</Text>}
        {unread > 0 && (
          <View>
            <NotificationBadge count={unread} />
          </View>
        )}
      </View>
    </FriendRow>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  members: { fontSize: 14, fontWeight: '600', color: colors.muted },
  side: { alignItems: 'flex-end', gap: 4 },
  time: { fontSize: 12, lineHeight: 18, color: colors.muted },
  failed: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: colors.accent },
});
