import { keepFriendLists } from '@/chat/serverLists';
import { emailState, friendListState, newFriendListState, phoneNumberState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer, wasDone } from '@/core/http/callServer';
import { type FriendRecord, sameMember } from '@/core/records/member';
import { saveNewFriend } from '@/core/storage/friendRecords';
import type { Reply } from '@/core/wire/reply';
import { normalizeContactMobile } from './contactDiscovery';
import { isIn } from './favourite';
import { byNickname } from './visibleFriends';

export type SearchMode = 'phone' | 'email';

/** The member who was found, or why nobody was. */
export interface FriendSearch {
  friend: FriendRecord | null;
  message: string;
}

const UNCLEAR = '지금은 확인하지 못했어요. 잠시 후 다시 시도해 주세요.';

/** Empty where the member has read already that no answer came. What a server says when it fails is meant for nobody. */
const refusalOf = (reply: Reply<unknown, string>, otherwise = UNCLEAR): string => {
  if (wasDone(reply) === null) return '';
  return reply.is === 'unknown' ? UNCLEAR : reply.told || otherwise;
};

const askFor = (mode: SearchMode, input: string) =>
  mode === 'email'
    ? callServer('searchFriendEmail', { myEmail: readAtom(emailState), inputEmail: input }, { tellsLoss: true })
    : callServer(
        'searchFriendPhone',
        {
          myPhoneNumber: readAtom(phoneNumberState),
          // Address books write mobile numbers as they are dialled from abroad.
          inputPhoneNumber: normalizeContactMobile(input) ?? input,
        },
        { tellsLoss: true },
      );

export async function searchFriend(mode: SearchMode, input: string): Promise<FriendSearch> {
  const reply = await askFor(mode, input.trim());
  if (reply.is === 'done' && reply.said) return { friend: reply.said, message: '1건의 친구가 검색되었습니다.' };
  return { friend: null, message: refusalOf(reply, '찾는 회원이 없어요. 입력한 내용을 확인해 주세요.') };
}

/** Answers why the member was not added, as `refusalOf` does; null once they are a friend. */
export async function addFriend(friend: FriendRecord): Promise<string | null> {
  const reply = await callServer('addFriend', { addFriendId: friend.mb_id }, { tellsLoss: true });
  if (reply.is !== 'done') return refusalOf(reply);
  const added = reply.said ?? friend;
  const isNew = !isIn(readAtom(friendListState), added);
  const withAdded = (friends: FriendRecord[]) => [
    ...friends.filter(({ mb_id }) => !sameMember(mb_id, added.mb_id)),
    added,
  ];
  writeAtom(friendListState, (friends) => withAdded(friends).sort(byNickname));
  if (isNew) writeAtom(newFriendListState, withAdded);
  await keepFriendLists();
  if (isNew) await saveNewFriend(added);
  return null;
}
