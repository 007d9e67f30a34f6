import { keepFriendLists } from '@/chat/serverLists';
import { favorListState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer, wasDone } from '@/core/http/callServer';
import { type FriendRecord, sameMember } from '@/core/records/member';

export const isIn = (friends: FriendRecord[], { mb_id }: Pick<FriendRecord, 'mb_id'>): boolean =>
  friends.some((friend) => sameMember(friend.mb_id, mb_id));

/** Puts a friend among the favourites, or takes them out again. Answers as `wasDone` does. */
export async function toggleFavourite(friend: FriendRecord): Promise<boolean | null> {
  const isFavourite = isIn(readAtom(favorListState), friend);
  const reply = await callServer(
    isFavourite ? 'cancelFavoriteFriend' : 'favoriteFriend',
    { friendId: friend.mb_id },
    { tellsLoss: true },
  );
  if (reply.is !== 'done') return wasDone(reply);
  writeAtom(favorListState, (favourites) => {
    const others = favourites.filter(({ mb_id }) => !sameMember(mb_id, friend.mb_id));
    return isFavourite ? others : [...others, friend];
  });
  await keepFriendLists();
  return true;
}
