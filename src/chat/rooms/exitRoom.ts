import { readChatAtoms } from '@/chat/messages/chatAtoms';
import { loadChatRoomsFromServer } from '@/chat/serverLists';
import { chatRoomListState, isChatRoomListOutdatedState } from '@/core/atoms/chat';
import { readAtom } from '@/core/atoms/store';
import { makeChatId } from '@/core/chat/timeline';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import type { Topic } from '@/core/records/chat';
import { exitChatRoomSocketEmit } from '@/core/socket/emit';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';
import { forgetRoom } from './forgetRoom';

const ROOM_LEFT = 'room left';

/** For a room that the server has let the member out of: who stays in it hears so, and this phone forgets it. */
export async function takeLeave(topic: Topic): Promise<void> {
  const { idState, chatRoomListState } = readChatAtoms();
  const others = Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {});
  if (others.length > 0) exitChatRoomSocketEmit(topic, makeChatId(idState), others);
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

/** Answers whether the server lets the member out. */
export async function askToExit(topic: Topic): Promise<boolean> {
  return isDone(await APIfetch('exitChatRoom', { topic }));
}
