import { loadFriendListFromServer } from '@/chat/serverLists';
import { blockListState, friendListState, isFriendListOutdatedState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { FriendRecord } from '@/core/records/member';
import { nameOf } from '@/core/records/member';
import { isIn } from './favourite';

/** Why the server has refused something about these members: who has left the service is on none of its lists. */
export async function whyRefused(chosen: FriendRecord[], list = friendListState): Promise<string> {
  await loadFriendListFromServer();
  const listed = readAtom(list);
  const gone = readAtom(isFriendListOutdatedState) ? [] : chosen.filter((friend) => !isIn(listed, friend));
  if (gone.length === 0) return '잠시 후 다시 시도해 주세요.';
  const blocked = gone.filter((friend) => list !== blockListState && isIn(readAtom(blockListState), friend));
  if (blocked.length > 0) return `${blocked.map(nameOf).join(', ')}님은 차단한 친구예요. 차단을 먼저 해제해 주세요.`;
  return `${gone.map(nameOf).join(', ')}님은 퀼로라를 떠났거나 목록에서 빠졌어요.`;
}
