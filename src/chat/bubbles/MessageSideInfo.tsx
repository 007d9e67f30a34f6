/*
 * Draws the small column beside a bubble: how many have yet to read the message, and its time. For
 * an own message it also follows the sending: a spinner while it is under way, the unread count
 * once it has gone out, and a button to send it again in place of the time if it failed. The count
 * comes from shared atoms, so it changes without the message itself changing.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { setUnreadMemberCount } from '@/chat/messages/bubbleFacts';
import { resendMessage } from '@/chat/messages/sendMessage';
import { lastReadChatOrderState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { isLoaded } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SideInfoProps {
  chat: ChatMessage;
  topic: Topic;
}

/**
 * The time is either a plain string or an object holding date and time apart, of which only the
 * time is shown here.
 */
const Time = ({ time }: Pick<ChatMessage, 'time'>) => (
  <Text style={styles.time}>{typeof time === 'object' ? time.time : time}</Text>
);

/** How many members have yet to read the message. */
function Unread({ chat, topic }: SideInfoProps) {
  const readers = useAtomValue(lastReadChatOrderState)[topic];
  const myId = useAtomValue(idState);
  // A message without a sender counts as the member's own.
  const count = setUnreadMemberCount(chat.unreadMember, chat.order, chat.sendId ?? myId, readers);
  // Compares with 0 because a bare 0 would itself be drawn, and React Native allows no text
  // outside a Text.
  return count > 0 && <Text style={styles.unread}>{count}</Text>;
}

export const FriendChatSideInfo = ({ chat, topic }: SideInfoProps) => (
  <View style={styles.column}>
    <Unread chat={chat} topic={topic} />
    <Time time={chat.time} />
  </View>
);

export function MyChatSideInfo({ chat, topic }: SideInfoProps) {
  // Compared with each state by name, so a message that has no sending state shows its time alone,
  // without spinner, count or button.
  const hasFailed = chat.isSuccessSent === isLoaded.false;
  return (
    <View style={[styles.column, styles.own]}>
      {chat.isSuccessSent === isLoaded.loading && <ActivityIndicator size={12} color={colors.brandPrimary} />}
      {chat.isSuccessSent === isLoaded.true && <Unread chat={chat} topic={topic} />}
      {hasFailed ? (
        <HighlightPressable
          accessibilityLabel="다시 보내기"
          hitSlop={8}
          opacity={0.5}
          style={styles.resend}
          onPress={() => resendMessage(topic, chat)}
        >
          <Text style={styles.failed}>x</Text>
          <Text style={styles.resendText}>다시 보내기</Text>
        </HighlightPressable>
      ) : (
        <Time time={chat.time} />
      )}
    </View>
  );
}

/**
 * Stands below the components that use it, which works because they read it only when drawn, after
 * the whole module has run.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * The column doesn't shrink; in a narrow line a long text gives way instead, and the time stays
 * whole.
 */
const styles = StyleSheet.create({
  column: { flexShrink: 0, alignItems: 'flex-start', paddingBottom: 2 },
  own: { alignItems: 'flex-end' },
  unread: { fontSize: 11, lineHeight: 15, fontWeight: '700', color: colors.accent },
  time: { fontSize: 11, lineHeight: 15, color: colors.secondary },
  resend: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  failed: { fontSize: 14, lineHeight: 18, fontWeight: '700', color: colors.accent },
  resendText: { fontSize: 11, lineHeight: 18, color: colors.accent, textDecorationLine: 'underline' },
});
