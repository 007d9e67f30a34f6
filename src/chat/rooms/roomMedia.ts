import { inChatImageListState } from '@/chat/history/shownChats';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { addInChatImage } from '@/core/storage/chatRecords';

const PHOTOS: string[] = [chatType.sendInChatImage, chatType.recvInChatImage];
const VIDEOS: string[] = [chatType.sendInChatVideo, chatType.recvInChatVideo];

export const isVideoMessage = ({ type }: ChatMessage): boolean => VIDEOS.includes(type);

/**
 * Puts new photos and videos into the list of their room. It can do without them: the messages themselves are kept
 * elsewhere.
 */
export async function noteMedia(topic: Topic, rows: ChatMessage[]): Promise<void> {
  for (const row of [...rows].reverse()) {
    const { type, time, chatId, sendId } = row;
    const isVideo = isVideoMessage(row);
    if ((!isVideo && !PHOTOS.includes(type)) || typeof time !== 'object') continue;
    const added = { url: chatId, id: sendId ?? readAtom(idState), time, ...(isVideo && { isVideo }) };
    try {
      const media = await addInChatImage(added, topic);
      if (readAtom(nowSeeChatRoomState) === topic) writeAtom(inChatImageListState, media);
    } catch (error) {
      console.log('Save InChatImageList Error', error);
    }
  }
}
