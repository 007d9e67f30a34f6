/*
 * Draws the notices that stand in the middle of a room: a new date, a member leaving, a member
 * invited. Each builds its sentence and leaves the look to SystemRow.
 */
import { StyleSheet, View } from 'react-native';
import { getDate } from '@/core/chat/timeline';
import type { ChatMessage } from '@/core/records/chat';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const SystemRow = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * An object is put into words from its date by getDate, a string is shown as it is, and a missing
 * date leaves the pill empty.
 */
export const DateMessage = ({ date }: { date: ChatMessage['time'] }) => (
  <SystemRow text={typeof date === 'object' ? getDate(date.date) : (date ?? '')} />
);

export const ExitMessage = ({ nickname }: { nickname: string }) => (
  <SystemRow text={`${nickname}님이 퇴장하셨습니다.`} />
);

/**
 * Both names go in as given, so an empty one leaves only the words around it.
 */
export const InvitedMessage = ({ inviter, invited }: { inviter: string; invited: string }) => (
  <SystemRow text={`${inviter}님이 ${invited}님을 초대하셨습니다.`} />
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    maxWidth: '86%',
    marginTop: 16,
    marginBottom: 8,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: QUILLORA_TOKENS.colors.secondary,
  },
  text: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#fff' },
});
