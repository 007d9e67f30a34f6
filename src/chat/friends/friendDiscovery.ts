/*
 * Compares the address book with the service's members and makes friends of the candidates that
 * are chosen. Searching and accepting share one atom, whose 'loading' status is set before the
 * server work and turns a second run away. Both hand a good result to take, which replaces the
 * friend list, while a failure is logged and shown as 'error' if the session is still open.
 */
import { friendListState, idState, isFriendListOutdatedState } from '@/core/atoms/member';
import { isSetAutoAddFriendState } from '@/core/atoms/settings';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { currentSession, isOpen } from '@/core/http/session';
import type { FriendRecord, MemberId } from '@/core/records/member';
import { saveFriendList } from '@/core/storage/friendRecords';
import { messageOf } from '@/core/values/messageOf';
import { contacts } from '@/platform/contacts';
import { discoverContactFriends, type FoundFriends, readBackFriends } from './contactDiscovery';
import type { DiscoveryStatus } from './discoveryTexts';

interface Discovered {
  status: DiscoveryStatus;
  candidates: FriendRecord[];
  /** When the address book was last compared. */
  askedAt: number;
}

/** What every panel shows, and the one place that knows whether a search is under way. */
export const discoveredFriendCandidatesState = atom<Discovered>({
  key: 'discoveredFriendCandidatesState',
  lasts: 'session',
  default: { status: 'idle', candidates: [], askedAt: 0 },
});

export const EVERY_MS = 60_000;

const show = (change: Partial<Discovered>) =>
  writeAtom(discoveredFriendCandidatesState, (shown) => ({ ...shown, ...change }));

const isBusy = () => readAtom(discoveredFriendCandidatesState).status === 'loading';

/**
 * The atoms change before the save, so panels needn't wait for storage. A save that fails lands in
 * the caller's catch and turns 'ready' into 'error', though the new list stays on screen.
 */
async function take({ friends, candidates }: FoundFriends): Promise<void> {
  writeAtom(friendListState, friends);
  writeAtom(isFriendListOutdatedState, false);
  show({ status: 'ready', candidates });
  await saveFriendList(friends);
}

/** Looks for members in the address book, with the member's consent and at most once a minute. */
export async function findContactFriends(): Promise<void> {
  const session = currentSession();
  const friends = readAtom(friendListState);
  // Asked anew after each wait, because the member may sign out or withdraw consent meanwhile. A
  // setting that is not yet known counts as no.
  const mayAsk = () => isOpen(session) && readAtom(isSetAutoAddFriendState) === true;
  // A friend who was added meanwhile would go missing again.
  const isCurrent = () => mayAsk() && readAtom(friendListState) === friends;
  if (!session.token || !mayAsk() || !contacts.available) return;
  const isAllowed = await contacts.isAllowed().catch(() => false);
  // Another call may have started a search during the permission check. From here to 'loading'
  // nothing is awaited, so two calls can't both get through.
  if (!mayAsk() || isBusy()) return;
  if (!isAllowed) return show({ status: 'permission' });
  // Asked at 100,000, a call at 130,000 stops here and one at 160,000 goes on. An 'error' keeps
  // askedAt, so a failed search waits too.
  if (Date.now() - readAtom(discoveredFriendCandidatesState).askedAt < EVERY_MS) return;

  show({ status: 'loading', askedAt: Date.now() });
  try {
    const onCandidates = (candidates: FriendRecord[]) => show({ candidates });
    const found = await discoverContactFriends({ myId: readAtom(idState), isCurrent, onCandidates });
    if (found) await take(found);
    else if (isOpen(session)) {
      // No result means that the search was given up, for instance because the friend list
      // changed. Both fields must be reset, or the busy check or the minute would stop the retry,
      // which reads the new list.
      show({ status: 'idle', askedAt: 0 });
      await findContactFriends();
    }
  } catch (error) {
    console.log('[FRIEND_DISCOVERY]', messageOf(error));
    if (isOpen(session)) show({ status: 'error' });
  }
}

/** Makes friends of these candidates. They count as such once the server's own list holds them. */
export async function acceptCandidates(ids: MemberId[]): Promise<void> {
  const session = currentSession();
  const myId = readAtom(idState);
  const { candidates } = readAtom(discoveredFriendCandidatesState);
  // Candidates 4, 7 and 9 with ids 9, 4 and 12 give '4' and '9': their order counts, and strangers
  // drop out.
  const selectedIds = candidates
    .map(({ mb_id }) => String(mb_id))
    .filter((id) => ids.some((one) => String(one) === id));
  if (selectedIds.length === 0 || isBusy()) return;
  show({ status: 'loading' });
  try {
    const reply = await callServer('friends/connect', { myId, selectedIds });
    saidOrFail(reply, 'FRIEND_CONNECT_FAILED');
    const found = await readBackFriends(myId);
    const friendIds = found.friends.map(({ mb_id }) => String(mb_id));
    if (!selectedIds.every((id) => friendIds.includes(id))) throw new Error('FRIEND_CONNECT_NOT_CONFIRMED');
    await take(found);
  } catch (error) {
    console.log('[FRIEND_CONNECT]', messageOf(error));
    if (isOpen(session)) show({ status: 'error' });
  }
}
