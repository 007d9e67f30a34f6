import { atom } from '@/core/atoms/store';
import type { ChatMessage, InChatImageEntry, Topic } from '@/core/records/chat';

/** Own messages that the device had no room for, by their room: they are gone with the session. */
export const unstoredChatsState = atom<Record<Topic, ChatMessage[]>>({
  key: 'unstoredChatsState',
  lasts: 'session',
  default: {},
});

/** The messages of the room on screen, newest first. */
export const chatListState = atom<ChatMessage[]>({ key: 'chatListState', lasts: 'session', default: [] });

export const inChatImageListState = atom<InChatImageEntry[]>({
  key: 'inChatImageListState',
  lasts: 'app',
  default: [],
});
