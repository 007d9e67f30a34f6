import { addFriend } from '@/chat/friends/addFriend';
import { askToBlock, cancelBan } from '@/chat/friends/blockFriend';
import { isIn, toggleFavourite } from '@/chat/friends/favourite';
import { whyRefused } from '@/chat/friends/whyRefused';
import { startConversation } from '@/chat/rooms/openRoom';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { blockListState, favorListState, friendListState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { S3_URL_BACKGROUND, S3_URL_PROFILE } from '@/core/config/services';
import { tell, toast } from '@/core/notice';
import type { FriendRecord } from '@/core/records/member';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { ActionCell, ProfileCard, ProfilePhoto } from './ProfileCard';
import { ProfileText } from './ProfileText';
import { privateRoomWith, relationTo } from './relation';

const ACTIONS = { friend: FriendContent, stranger: NoneFriendContent, blocked: BlockFriendContent, teller: BlockCell };

export default function ProfileScreen({ route }: ScreenProps<'Profile'>) {
  const navigation = useNavigation();
  const lists = { friends: useAtomValue(friendListState), blocked: useAtomValue(blockListState) };
  const { kind, member } = relationTo(route.params.friend, lists);
  const { mb_nick, mb_message, mb_photo, mb_background_photo } = member;
  const Actions = ACTIONS[kind];
  return (
    <ProfileCard
      background={mb_background_photo ? `${S3_URL_BACKGROUND}${mb_background_photo}` : ''}
      onClose={navigation.leave}
      actions={<Actions friend={member} />}
    >
      <ProfilePhoto address={mb_photo ? `${S3_URL_PROFILE}${mb_photo}` : ''} />
      <ProfileText isName text={mb_nick} />
      <ProfileText text={mb_message ?? ''} />
    </ProfileCard>
  );
}

const FAILED = '변경하지 못했어요.';

function FriendContent({ friend }: { friend: FriendRecord }) {
  const navigation = useNavigation();
  const isFavourite = isIn(useAtomValue(favorListState), friend);
  const startChatting = async () => {
    const known = privateRoomWith(friend, readAtom(chatRoomListState));
    if (known) {
      // The profile was opened from that very room.
      if (navigation.beneath('Chat')?.topic === known) navigation.goBack();
      else navigation.replace('Chat', { topic: known });
      return;
    }
    const topic = await startConversation([friend]);
    if (!navigation.isFocused()) return;
    if (topic) navigation.finishWith('Chat', { topic });
    else if (topic === false) await tell('대화를 시작하지 못했어요', await whyRefused([friend]));
  };
  return (
    <>
      <ActionCell icon={{ name: 'chat-bubble-outline' }} label="1:1 채팅" onPress={startChatting} />
      <ActionCell
        icon={{ name: isFavourite ? 'star' : 'star-outline' }}
        label="즐겨찾기"
        isOn={isFavourite}
        onPress={async () => {
          if ((await toggleFavourite(friend)) === false) toast(`${FAILED} ${await whyRefused([friend])}`);
        }}
      />
      <BlockCell friend={friend} />
    </>
  );
}

function NoneFriendContent({ friend }: { friend: FriendRecord }) {
  const add = async () => {
    const refusal = await addFriend(friend);
    if (refusal) toast(refusal);
  };
  return (
    <>
      <ActionCell icon={{ name: 'person-add-alt' }} label="친구 추가" onPress={add} />
      <BlockCell friend={friend} />
    </>
  );
}

function BlockCell({ friend }: { friend: FriendRecord }) {
  const navigation = useNavigation();
  const block = async () => {
    const isBlocked = await askToBlock(friend);
    const room = navigation.beneath('Chat')?.topic;
    // The room from which the profile was opened may have gone with the block.
    if (isBlocked && room && !readAtom(chatRoomListState)?.[room] && navigation.isFocused()) navigation.popTo('Home');
  };
  return <ActionCell icon={{ name: 'block' }} label="차단" onPress={block} />;
}

function BlockFriendContent({ friend }: { friend: FriendRecord }) {
  const unblock = async () => {
    if ((await cancelBan(friend)) === false) toast(`${FAILED} ${await whyRefused([friend], blockListState)}`);
  };
  return <ActionCell icon={{ name: 'person-add-alt' }} label="차단 해제" onPress={unblock} />;
}
