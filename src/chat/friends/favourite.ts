import { keepFriendLists } from '@/chat/serverLists';
import { favorListState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import { type FriendRecord, sameMember } from '@/core/records/member';

export const isIn = (friends: FriendRecord[], { mb_id }: Pick<FriendRecord, 'mb_id'>): boolean =>
  friends.some((friend) => sameMember(friend.mb_id, mb_id));

/** Puts a friend among the favourites, or takes them out again. Answers whether the server agreed. */
export async function toggleFavourite(friend: FriendRecord): Promise<boolean> {
  const isFavourite = isIn(readAtom(favorListState), friend);
  const answer = await APIfetch(isFavourite ? 'cancelFavoriteFriend' : 'favoriteFriend', { friendId: friend.mb_id });
  if (!isDone(answer)) return false;
  writeAtom(favorListState, (favourites) => {
    const others = favourites.filter(({ mb_id }) => !sameMember(mb_id, friend.mb_id));
    return isFavourite ? others : [...others, friend];
  });
  await keepFriendLists();
  return true;
}
