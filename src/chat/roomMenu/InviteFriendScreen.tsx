/*
 * Offers the friends who are missing from a room's member list and hands those picked to
 * `inviteFriends`. Its answer decides what follows: back to the chat, a notice with the reason, or
 * nothing.
 */
import { useState } from 'react';
import { FriendPicker } from '@/chat/friends/FriendPicker';
import { whyRefused } from '@/chat/friends/whyRefused';
import { chatRoomListState } from '@/core/atoms/chat';
import { friendListState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import type { FriendRecord } from '@/core/records/member';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { inviteFriends } from './inviteFriends';

/** Picks friends who aren't in a room yet, and brings them into it. */
export default function InviteFriendScreen({ route }: ScreenProps<'InviteFriend'>) {
  const { topic } = route.params;
  const navigation = useNavigation();
  // Worked out once, when the screen mounts, and read without subscribing, so the choices don't
  // shift under the member's finger. With member 7 in the room, friends 7 and 9 leave only 9; an
  // unknown room leaves everyone.
  const [friends] = useState(() => {
    const members = readAtom(chatRoomListState)?.[topic]?.memberListObj;
    return readAtom(friendListState).filter(({ mb_id }) => !members?.[mb_id]);
  });

  const invite = async (picked: FriendRecord[]) => {
    const areInvited = await inviteFriends(topic, picked);
    // The answer may come after the member has moved on; then neither a jump nor a notice should
    // reach them.
    if (!navigation.isFocused()) return;
    // Null, an outcome that isn't known, matches neither branch and leaves the picker as it is.
    if (areInvited) navigation.popTo('Chat', { topic });
    else if (areInvited === false) await tell('초대하지 못했어요', await whyRefused(picked));
  };

  return (
    <FriendPicker
      title="채팅방 초대"
      placeholder="친구 이름을 검색하세요."
      friends={friends}
      labels={['초대', '초대 중…']}
      onPicked={invite}
    />
  );
}
