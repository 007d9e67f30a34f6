import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChosenFriends } from '@/chat/friends/ChosenFriends';
import { FriendChoice } from '@/chat/friends/FriendChoice';
import { FriendPage } from '@/chat/friends/FriendPage';
import { SearchField } from '@/chat/friends/SearchField';
import { chatRoomListState } from '@/core/atoms/chat';
import { friendListState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { inviteFriends } from './inviteFriends';
import { addInviteList, cancelInviteList, isPicked, searchFriends, startPicking } from './invitePicks';

/** Picks friends who aren't in a room yet, and brings them into it. */
export default function InviteFriendScreen({ route }: ScreenProps<'InviteFriend'>) {
  const { topic } = route.params;
  const navigation = useNavigation();
  const [picks, setPicks] = useState(() =>
    startPicking(readAtom(friendListState), readAtom(chatRoomListState)?.[topic]),
  );
  const [isInviting, setIsInviting] = useState(false);
  const { friends, picked, query, results } = picks;

  const invite = async () => {
    if (isInviting) return;
    setIsInviting(true);
    try {
      const invited = await inviteFriends(topic, picked);
      if (invited.length > 0) return navigation.popTo('Chat', { topic });
      await tell('초대하지 못했어요', '잠시 후 다시 시도해 주세요.');
    } catch {
      // Without an answer the member has been told already.
    }
    setIsInviting(false);
  };

  return (
    <FriendPage
      title="채팅방 초대"
      isRightButton
      num={picked.length}
      text="초대"
      onPress={invite}
      above={
        <View style={styles.above}>
          {picked.length > 0 && (
            <ChosenFriends chosen={picked} onRemove={(friend) => setPicks(cancelInviteList(picks, friend))} />
          )}
          <SearchField
            placeholder="친구 이름을 검색하세요."
            value={query}
            onChangeText={(text) => setPicks(searchFriends(picks, text))}
          />
        </View>
      }
    >
      <View>
        <Text style={styles.section}>{results.length > 0 ? '검색결과' : '내 친구 목록'}</Text>
        {(results.length > 0 ? results : friends).map((friend) => (
          <FriendChoice
            key={friend.mb_id}
            friend={friend}
            isChosen={isPicked(picks, friend)}
            onPress={() => setPicks(addInviteList(picks, friend))}
          />
        ))}
      </View>
    </FriendPage>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  above: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  section: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.muted },
});
