/*
 * Turns a choice of friends into a room. `FriendPicker` hands the chosen ones to `start`, which
 * gets a topic from `startConversation` and moves on to the chat, or tells why it was refused.
 */
import { listStyles } from '@/chat/lists/listStyles';
import { MissingList } from '@/chat/lists/MissingList';
import { useOutdatedLists } from '@/chat/lists/useOutdatedLists';
import { startConversation } from '@/chat/rooms/openRoom';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState, isFriendListOutdatedState } from '@/core/atoms/member';
import { tell } from '@/core/notice';
import type { FriendRecord } from '@/core/records/member';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ContactFriendSync } from './ContactFriendSync';
import { FriendPicker } from './FriendPicker';
import { whyRefused } from './whyRefused';

/** Chooses the friends for a conversation, and opens the room that they share. */
export default function AddChatRoomScreen() {
  const navigation = useNavigation();
  const friends = useAtomValue(friendListState);
  useOutdatedLists();

  const start = async (chosen: FriendRecord[]) => {
    const topic = await startConversation(chosen);
    // A member who has gone on meanwhile isn't called back: the room stands in their list.
    if (!navigation.isFocused()) return;
    // Replacing takes this screen out of the history, so Back from the room doesn't lead to the
    // picker again. Only `false` brings up the notice; another result without a topic ends
    // quietly.
    if (topic) navigation.replace('Chat', { topic });
    else if (topic === false) await tell('대화를 시작하지 못했어요', await whyRefused(chosen));
  };

  return (
    <FriendPicker
      title="함께 대화하기"
      placeholder="친구 이름 검색"
      friends={friends}
      header={friends.length === 0 && <NoFriends />}
      labels={['시작', '여는 중…']}
      onPicked={start}
    />
  );
}

/**
 * An empty list can also mean that it couldn't be loaded. That case is told apart first, so nobody
 * is said to have no friends by mistake.
 */
function NoFriends() {
  if (useAtomValue(isFriendListOutdatedState)) return <MissingList title="친구 목록을 불러오지 못했어요" />;
  return (
    <>
      <ContactFriendSync />
      <Text style={listStyles.note}>친구를 수락하면 바로 고를 수 있어요.</Text>
    </>
  );
}
