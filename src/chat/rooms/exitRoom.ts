import { loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState, isChatRoomListOutdatedState, unsureExitsState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { makeChatId } from '@/core/chat/timeline';
import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import type { Topic } from '@/core/records/chat';
import type { MemberId } from '@/core/records/member';
import { exitChatRoomSocketEmit } from '@/core/socket/emit';
import { wait } from '@/core/wait';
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

/**
 * Answers whether the server has let the member out. It may have done so and only its answer got lost: then its list of
 * rooms tells. Null where that doesn't come either; `settleExits` finds out later.
 */
export async function askToExit(topic: Topic, others: MemberId[]): Promise<boolean | null> {
  const reply = await callServer('exitChatRoom', { topic });
  if (reply.is !== 'unknown') return reply.is === 'done';
  await Promise.race([loadChatRoomsFromServer(), wait(LIST_LIMIT_MS)]);
  if (!readAtom(isChatRoomListOutdatedState)) return !readAtom(chatRoomListState)?.[topic];
  writeAtom(unsureExitsState, (unsure) => ({ ...unsure, [topic]: others.map(String) }));
  return null;
}

/** Takes leave of the rooms that the member turns out to have left. Until the server tells their rooms, nothing changes. */
export async function settleExits(): Promise<void> {
  if (Object.keys(readAtom(unsureExitsState)).length === 0) return;
  await whileOpen(loadChatRoomsFromServer());
  if (readAtom(isChatRoomListOutdatedState)) return;
  const rooms = readAtom(chatRoomListState);
  const left = Object.entries(readAtom(unsureExitsState)).filter(([topic]) => !rooms?.[topic]);
  writeAtom(unsureExitsState, {});
  for (const [topic, others] of left) await takeLeave(topic, others);
}
