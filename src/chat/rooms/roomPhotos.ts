import { inChatImageListState } from '@/chat/history/shownChats';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { addInChatImage } from '@/core/storage/chatRecords';

const PHOTOS: string[] = [chatType.sendInChatImage, chatType.recvInChatImage];

/** Puts new photos into the list of their room. It can do without them: the messages themselves are kept elsewhere. */
export async function notePhotos(topic: Topic, rows: ChatMessage[]): Promise<void> {
  for (const { type, time, chatId, sendId } of [...rows].reverse()) {
    if (!PHOTOS.includes(type) || typeof time !== 'object') continue;
    try {
      const photos = await addInChatImage({ url: chatId, id: sendId ?? readAtom(idState), time }, topic);
      if (readAtom(nowSeeChatRoomState) === topic) writeAtom(inChatImageListState, photos);
    } catch (error) {
      console.log('Save InChatImageList Error', error);
    }
  }
}
