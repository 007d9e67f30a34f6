import type { ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
import {
  loadLastChat,
  loadLastChatOrder,
  loadLastReadChatOrder,
  loadUnconfirmChatIds,
  loadUnsureExits,
  saveLastChat,
  saveLastChatOrder,
  saveLastReadChatOrder,
  saveUnconfirmChatIds,
  saveUnsureExits,
} from '@/core/storage/chatRecords';
import { keptAtom } from './kept';
import { atom } from './store';

type ByTopic<T> = Record<Topic, T>;

export const chatRoomListState = atom<ByTopic<ChatRoomInfo> | undefined>({
  key: 'chatRoomListState',
  lasts: 'session',
  default: undefined,
  effects: [({ setSelf, onSet }) => onSet((rooms) => rooms ?? setSelf({}))],
});

/** The rooms are those that this phone remembers, perhaps none: the server hasn't told them. */
export const isChatRoomListOutdatedState = atom({
  key: 'isChatRoomListOutdatedState',
  lasts: 'session',
  default: false,
});

export const nowSeeChatRoomState = atom<Topic | undefined>({
  key: 'nowSeeChatRoomState',
  lasts: 'session',
  default: undefined,
});

export const lastChatState = keptAtom<ByTopic<LastChatEntry>>({
  key: 'lastChatState',
  record: 'lastChat',
  default: {},
  load: loadLastChat,
  save: saveLastChat,
});

export const unconfirmChatIdsState = keptAtom<ByTopic<string[]>>({
  key: 'unconfirmChatIdsState',
  record: 'unconfirmChatIds',
  default: {},
  load: loadUnconfirmChatIds,
  save: saveUnconfirmChatIds,
});

/** Rooms that the member may have left: only the answer got lost. With each, who else was in it. */
export const unsureExitsState = keptAtom<ByTopic<string[]>>({
  key: 'unsureExitsState',
  record: 'unsureExits',
  default: {},
  load: loadUnsureExits,
  save: saveUnsureExits,
});

export const lastChatOrderState = keptAtom<ByTopic<number>>({
  key: 'lastChatOrderState',
  record: 'lastChatOrder',
  default: {},
  load: loadLastChatOrder,
  save: saveLastChatOrder,
});

/** How far each other member has read, by room and member id. */
export const lastReadChatOrderState = keptAtom<ByTopic<Record<string, number>>>({
  key: 'lastReadChatOrderState',
  record: 'lastReadChatOrder',
  default: {},
  load: loadLastReadChatOrder,
  save: saveLastReadChatOrder,
});
/** False from the moment the app leaves the front. Nobody reads it yet. */
export const isProcessBackgroundDataState = atom({
  key: 'isProcessBackgroundDataState',
  lasts: 'session',
  default: true,
});
/** Whether everything about the member has been asked for since the login. Nobody reads it yet. */
export const isLoadCompleteState = atom({ key: 'isLoadCompleteState', lasts: 'session', default: false });
