/*
 * Shows one room's name and one action, which empties the room's conversation on this phone. The
 * room is looked up by the route's `topic` in the shared room list, so the name follows that list
 * as it changes. A press on the row leads through a confirmation, then back to Home, and only then
 * into `emptyRoom`.
 */
import { StyleSheet, View } from 'react-native';
import { FriendPage } from '@/chat/friends/FriendPage';
import { emptyRoom } from '@/chat/rooms/forgetRoom';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { confirm } from '@/core/notice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { BasicProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export default function ChatRoomSettingScreen({ route }: ScreenProps<'ChatRoomSetting'>) {
  const { topic } = route.params;
  const navigation = useNavigation();
  // Undefined while there is no list or the list lacks this topic; the name below then stays
  // blank, while the delete row still works, since it needs only `topic`.
  const room = useAtomValue(chatRoomListState)?.[topic];

  const removeChatting = async () => {
    const message = '이 휴대폰에서 대화 내용이 모두 지워지고 되돌릴 수 없어요.\n채팅방에서 나가지는 않아요.';
    // Anything but a yes ends it here, before the screen or the messages have been touched.
    if (!(await confirm('대화 내용 모두 삭제', message, { yes: '삭제', destructive: true }))) return;
    // Going back comes before the wait, so the member doesn't sit on this screen while the
    // messages are being removed.
    navigation.popTo('Home');
    await emptyRoom(topic);
  };

  return (
    <FriendPage title="채팅방 설정">
      <View style={styles.room}>
        <BasicProfileImage style={styles.picture} />
        <Text style={styles.name}>{room?.roomName.trim()}</Text>
      </View>
      <View style={styles.section}>
        <Text role="heading" style={styles.title}>
          채팅방 관리
        </Text>
        <HighlightPressable highlightColor="#f4f4f4" style={styles.row} onPress={removeChatting}>
          <Text style={styles.rowText}>대화 내용 모두 삭제</Text>
          <Icon name="delete-outline" size={22} color={colors.muted} />
        </HighlightPressable>
      </View>
    </FriendPage>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Has to stand below the line that takes `colors`, `radius` and `spacing` from the tokens, as it
 * reads them while the module loads.
 */
const styles = StyleSheet.create({
  room: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.lg },
  picture: { width: 113, height: 113, borderRadius: 30 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '700', textAlign: 'center', color: colors.ink },
  section: { padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.surface },
  title: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.muted },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  rowText: { fontSize: 16, lineHeight: 23, color: colors.ink },
});
