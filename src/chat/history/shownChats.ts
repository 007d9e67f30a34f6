import { keptAtom } from '@/core/atoms/kept';
import { atom } from '@/core/atoms/store';
import type { ChatMessage, InChatImageEntry, Topic } from '@/core/records/chat';
import { loadUnstoredChats, saveUnstoredChats } from '@/core/storage/chatRecords';

/** Own messages that the history didn't take, by their room. They wait beside it for their member to send them again. */
export const unstoredChatsState = keptAtom<Record<Topic, ChatMessage[]>>({
  key: 'unstoredChatsState',
  record: 'unstoredChats',
  default: {},
  load: loadUnstoredChats,
  save: saveUnstoredChats,
});

/** The messages of the room on screen, newest first. */
export const chatListState = atom<ChatMessage[]>({ key: 'chatListState', lasts: 'session', default: [] });

export const inChatImageListState = atom<InChatImageEntry[]>({
  key: 'inChatImageListState',
  lasts: 'app',
  default: [],
});
