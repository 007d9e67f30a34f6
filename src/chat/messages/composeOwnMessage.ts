import { makeChatId, setTodayTime } from '@/core/chat/timeline';
import { chatType, isLoaded, roomType } from '@/core/constants/chat';
import type { ChatMessage, MirvoInfo, Topic } from '@/core/records/chat';
import { type Placed, placeMessage } from './placeMessage';
import type { ChatAtoms } from './receive';

/** What a member can send: a text, a gift, or a photo or video that has been uploaded under a key. */
export type OwnContent = { chatting: string } | { mirvoInfo: MirvoInfo } | { photoKey: string } | { videoKey: string };

const WITHOUT_TEXT = { chatting: '', mirvoInfo: {} };

function describe(content: OwnContent, myId: ChatAtoms['idState']): ChatMessage {
  if ('photoKey' in content) return { type: chatType.sendInChatImage, chatId: `${content.photoKey}${myId}` };
  if ('videoKey' in content) return { type: chatType.sendInChatVideo, chatId: `${content.videoKey}${myId}` };
  return { type: chatType.myChat, chatId: makeChatId(myId), ...WITHOUT_TEXT, ...content };
}

/** An own message at its place in the room. What is written in the member's own room goes nowhere else. */
export function composeOwnMessage(topic: Topic, content: OwnContent, state: ChatAtoms, isConnected: boolean): Placed {
  const room = state.chatRoomListState?.[topic];
  const isOwnRoom = room?.roomType === roomType.own;
  const reached = isConnected ? isLoaded.loading : isLoaded.false;
  const message = {
    ...describe(content, state.idState),
    time: setTodayTime(),
    unreadMember: isOwnRoom ? [] : Object.keys(room?.memberListObj ?? {}),
    isSuccessSent: isOwnRoom ? isLoaded.true : reached,
  };
  return placeMessage(state, topic, message, !isOwnRoom);
}
