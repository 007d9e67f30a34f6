import { keepFriendLists } from '@/chat/serverLists';
import { emailState, friendListState, newFriendListState, phoneNumberState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { ApiResult } from '@/core/http/answer';
import { APIfetch } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import { type FriendRecord, readFriend, sameMember } from '@/core/records/member';
import { saveNewFriend } from '@/core/storage/friendRecords';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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

/** The server says itself why it refuses; what it says when it fails is meant for nobody. */
const refusalOf = ({ status, data }: ApiResult): string => (status < 500 && toldReason(data)) || UNCLEAR;

const askFor = (mode: SearchMode, input: string) =>
  mode === 'email'
    ? APIfetch('searchFriendEmail', { myEmail: readAtom(emailState), inputEmail: input })
    : APIfetch('searchFriendPhone', {
        myPhoneNumber: readAtom(phoneNumberState),
        // Address books write mobile numbers as they are dialled from abroad.
        inputPhoneNumber: normalizeContactMobile(input) ?? input,
      });

/** Fails when no answer comes; the member has been told so. */
export async function searchFriend(mode: SearchMode, input: string): Promise<FriendSearch> {
  const answer = await askFor(mode, input.trim());
  const friend = readFriend(answer.data?.friendDatum);
  if (answer.status === httpStatusCode.SUCCESS && friend) {
    return { friend, message: '1건의 친구가 검색되었습니다.' };
  }
  return { friend: null, message: refusalOf(answer) };
}

/** Answers why the member was not added, and nothing once they are a friend. */
export async function addFriend({ mb_id }: FriendRecord): Promise<string> {
  const answer = await APIfetch('addFriend', { addFriendId: mb_id });
  const added = readFriend(answer.data?.addedFriend);
  if (answer.status !== httpStatusCode.SUCCESS || !added) return refusalOf(answer);
  const isNew = !isIn(readAtom(friendListState), added);
  const withAdded = (friends: FriendRecord[]) => [
    ...friends.filter((friend) => !sameMember(friend.mb_id, added.mb_id)),
    added,
  ];
  writeAtom(friendListState, (friends) => withAdded(friends).sort(byNickname));
  if (isNew) writeAtom(newFriendListState, withAdded);
  await keepFriendLists();
  if (isNew) await saveNewFriend(added);
  return '';
}
