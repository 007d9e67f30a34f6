import type { ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
import {
  saveLastChat,
  saveLastChatOrder,
  saveLastReadChatOrder,
  saveUnconfirmChatIds,
} from '@/core/storage/chatRecords';
import { type AtomEffect, atom } from './store';

type ByTopic<T> = Record<Topic, T>;

/** Keeps every new value for the next start; a write of nothing leaves an empty record. */
const keptRecord =
  <T extends object>(save: (value: T) => unknown) =>
  ({ setSelf, onSet }: AtomEffect<T | undefined>) =>
    onSet((value) => {
      if (!value) setSelf({} as T);
      save(value ?? ({} as T));
    });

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

export const lastChatState = atom<ByTopic<LastChatEntry> | undefined>({
  key: 'lastChatState',
  lasts: 'member',
  default: undefined,
  effects: [keptRecord(saveLastChat)],
});

export const unconfirmChatIdsState = atom<ByTopic<string[]>>({
  key: 'unconfirmChatIdsState',
  lasts: 'member',
  default: {},
  effects: [keptRecord(saveUnconfirmChatIds)],
});

export const lastChatOrderState = atom<ByTopic<number>>({
  key: 'lastChatOrderState',
  lasts: 'member',
  default: {},
  effects: [keptRecord(saveLastChatOrder)],
});

/** How far each other member has read, by room and member id. */
export const lastReadChatOrderState = atom<ByTopic<Record<string, number>>>({
  key: 'lastReadChatOrderState',
  lasts: 'member',
  default: {},
  effects: [keptRecord(saveLastReadChatOrder)],
});

/** What the socket delivered while the app was in the background. */
export const unprocessedDataState = atom<unknown[]>({ key: 'unprocessedDataState', lasts: 'member', default: [] });
/** False from the moment the app leaves the front. Nobody reads it yet. */
export const isProcessBackgroundDataState = atom({
  key: 'isProcessBackgroundDataState',
  lasts: 'session',
  default: true,
});
/** Whether everything about the member has been asked for since the login. Nobody reads it yet. */
export const isLoadCompleteState = atom({ key: 'isLoadCompleteState', lasts: 'session', default: false });
