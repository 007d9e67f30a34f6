import type { ChatMap, ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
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
  ({ setSelf, onSet }: AtomEffect<T>) =>
    onSet((value) => {
      if (!value) setSelf({} as T);
      save(value ?? ({} as T));
    });

export const chatRoomListState = atom<ByTopic<ChatRoomInfo> | undefined>({
  key: 'chatRoomListState',
  default: undefined,
  effects: [({ setSelf, onSet }) => onSet((rooms) => rooms ?? setSelf({}))],
});

/** The messages of the room on screen. */
export const chatListState = atom<ChatMap>({ key: 'chatListState', default: {} });

export const nowSeeChatRoomState = atom<Topic | undefined>({ key: 'nowSeeChatRoomState', default: undefined });

export const inChatImageListState = atom<unknown[]>({ key: 'inChatImageListState', default: [] });

export const lastChatState = atom<ByTopic<LastChatEntry> | undefined>({
  key: 'lastChatState',
  default: undefined,
  effects: [
    keptRecord<ByTopic<LastChatEntry>>(saveLastChat) as (
      effect: AtomEffect<ByTopic<LastChatEntry> | undefined>,
    ) => void,
  ],
});

export const unconfirmChatIdsState = atom<ByTopic<string[]>>({
  key: 'unconfirmChatIdsState',
  default: {},
  effects: [keptRecord(saveUnconfirmChatIds)],
});

export const lastChatOrderState = atom<ByTopic<number>>({
  key: 'lastChatOrderState',
  default: {},
  effects: [keptRecord(saveLastChatOrder)],
});

/** How far each other member has read, by room and member id. */
export const lastReadChatOrderState = atom<ByTopic<Record<string, number>>>({
  key: 'lastReadChatOrderState',
  default: {},
  effects: [keptRecord(saveLastReadChatOrder)],
});

/** What the socket delivered while the app was in the background. */
export const unprocessedDataState = atom<unknown[]>({ key: 'unprocessedDataState', default: [] });
export const isProcessBackgroundDataState = atom({ key: 'isProcessBackgroundDataState', default: true });
export const isLoadCompleteState = atom({ key: 'isLoadCompleteState', default: false });
