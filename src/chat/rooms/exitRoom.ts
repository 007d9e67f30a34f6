import { readChatAtoms } from '@/chat/messages/chatAtoms';
import { makeChatId } from '@/core/chat/timeline';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import type { Topic } from '@/core/records/chat';
import { exitChatRoomSocketEmit } from '@/core/socket/emit';
import { forgetRoom } from './forgetRoom';

/** For a room that the server has let the member out of: who stays in it hears so, and this phone forgets it. */
export async function takeLeave(topic: Topic): Promise<void> {
  const { idState, chatRoomListState } = readChatAtoms();
  const others = Object.keys(chatRoomListState?.[topic]?.memberListObj ?? {});
  if (others.length > 0) exitChatRoomSocketEmit(topic, makeChatId(idState), others);
  await forgetRoom(topic);
}

/** Answers whether the server lets the member out. */
export async function askToExit(topic: Topic): Promise<boolean> {
  return isDone(await APIfetch('exitChatRoom', { topic }));
}
