import { loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState, isChatRoomListOutdatedState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { makeChatId } from '@/core/chat/timeline';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import type { Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import { exitChatRoomSocketEmit } from '@/core/socket/emit';
import { wait } from '@/core/wait';
import { watchReconnection } from '@/platform/network';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';
import { forgetRoom } from './forgetRoom';

const ROOM_LEFT = 'room left';
const LIST_LIMIT_MS = 10_000;

/** For a room that the server has let the member out of: who stays in it hears so, and this phone forgets it. */
export async function takeLeave(topic: Topic, others: MemberId[]): Promise<void> {
  if (others.length > 0) exitChatRoomSocketEmit(topic, makeChatId(readAtom(idState)), others);
  await forgetRoom(topic);
  callOtherTabs(ROOM_LEFT);
}

/** The other tabs of a browser show the room, and count its messages, until they hear of it. */
export const followLeftRooms = () =>
  hearOtherTabs(ROOM_LEFT, async () => {
    const before = Object.keys(readAtom(chatRoomListState) ?? {});
    if (before.length === 0) return;
    await loadChatRoomsFromServer();
    const rooms = readAtom(chatRoomListState) ?? {};
    if (readAtom(isChatRoomListOutdatedState)) return;
    for (const topic of before) if (!rooms[topic]) await forgetRoom(topic);
  });

/** Null as long as the server doesn't tell the member's rooms. */
async function isStillIn(topic: Topic): Promise<boolean | null> {
  await Promise.race([loadChatRoomsFromServer(), wait(LIST_LIMIT_MS)]);
  return readAtom(isChatRoomListOutdatedState) ? null : Boolean(readAtom(chatRoomListState)?.[topic]);
}

/**
 * Answers whether the server has let the member out. It may have done so and only its answer got lost: then its list of
 * rooms tells, if need be once the connection is back. Null until then.
 */
export async function askToExit(topic: Topic, others: MemberId[]): Promise<boolean | null> {
  try {
    return isDone(await APIfetch('exitChatRoom', { topic }, { silentNetworkAlert: true }));
  } catch {
    const isIn = await isStillIn(topic);
    if (isIn !== null) return !isIn;
    const stop = watchReconnection(async () => {
      stop();
      if ((await isStillIn(topic)) === false) await takeLeave(topic, others);
    });
    return null;
  }
}
