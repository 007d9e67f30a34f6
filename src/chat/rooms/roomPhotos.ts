import { inChatImageListState, nowSeeChatRoomState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import { addInChatImage } from '@/core/storage/chatRecords';

const PHOTOS: string[] = [chatType.sendInChatImage, chatType.recvInChatImage];

/** Puts a new photo into the list of its room. The list can do without it: the message itself is kept elsewhere. */
export async function notePhoto(topic: Topic, rows: ChatMessage[]): Promise<void> {
  const photo = rows.find(({ type }) => PHOTOS.includes(type));
  if (typeof photo?.time !== 'object') return;
  const entry = { url: photo.chatId, id: photo.sendId ?? readAtom(idState), time: photo.time };
  try {
    const photos = await addInChatImage(entry, topic);
    if (readAtom(nowSeeChatRoomState) === topic) writeAtom(inChatImageListState, photos);
  } catch (error) {
    console.log('Save InChatImageList Error', error);
  }
}
