import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { startConversation } from '@/chat/rooms/openRoom';
import { SearchedText } from '@/chat/SearchedText';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState } from '@/core/atoms/member';
import { tell } from '@/core/notice';
import { type FriendRecord, sameMember } from '@/core/records/member';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChosenFriends } from './ChosenFriends';
import { ContactFriendSync } from './ContactFriendSync';
import { FriendChoice } from './FriendChoice';
import { FriendPage } from './FriendPage';
import { SearchField } from './SearchField';

/** Chooses the friends for a conversation, and opens the room that they share. */
export default function AddChatRoomScreen() {
  const navigation = useNavigation();
  const friends = useAtomValue(friendListState);
  const [chosen, setChosen] = useState<FriendRecord[]>([]);
  const [query, setQuery] = useState('');
  const [isOpening, setIsOpening] = useState(false);

  const isChosen = ({ mb_id }: FriendRecord) => chosen.some((one) => sameMember(one.mb_id, mb_id));
  const toggle = (friend: FriendRecord) => {
    setChosen(isChosen(friend) ? chosen.filter((one) => !sameMember(one.mb_id, friend.mb_id)) : [...chosen, friend]);
  };
  const start = async () => {
    if (isOpening) return;
    setIsOpening(true);
    try {
      const topic = await startConversation(chosen);
      if (topic) navigation.replace('Chat', { topic });
      else await tell('대화를 시작하지 못했어요', '잠시 후 다시 시도해 주세요.');
    } catch {
      // Without an answer the member has been told already.
    }
    setIsOpening(false);
  };

  const found = query ? friends.filter(({ mb_nick }) => mb_nick?.includes(query)) : friends;
  return (
    <FriendPage
      title="함께 대화하기"
      isRightButton
      num={chosen.length}
      text="시작"
      onPress={start}
      above={
        <View style={styles.above}>
          {chosen.length > 0 && <ChosenFriends chosen={chosen} onRemove={toggle} />}
          <SearchField placeholder="친구 이름 검색" value={query} onChangeText={setQuery} />
        </View>
      }
    >
      {friends.length === 0 && (
        <>
          <ContactFriendSync />
          <Text style={styles.note}>친구를 수락하면 바로 고를 수 있어요.</Text>
        </>
      )}
      <View>
        <Text style={styles.section}>{query ? '검색결과' : '내 친구 목록'}</Text>
        {friends.length > 0 && found.length === 0 && <Text style={styles.note}>일치하는 친구가 없어요.</Text>}
        {found.map((friend) => (
          <FriendChoice
            key={friend.mb_id}
            friend={friend}
            name={<SearchedText chatting={friend.mb_nick} searchChatting={query} />}
            isChosen={isChosen(friend)}
            onPress={() => {
              toggle(friend);
              setQuery('');
            }}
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
  note: { marginVertical: spacing.sm, fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
});
