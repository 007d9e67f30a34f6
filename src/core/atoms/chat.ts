import type { ChatMessage, ChatRoomInfo, InChatImageEntry, LastChatEntry, Topic } from '@/core/records/chat';
import {
  saveLastChat,
  saveLastChatOrder,
  saveLastReadChatOrder,
  saveUnconfirmChatIds,
} from '@/core/storage/chatRecords';
import {
  loadFavorEmoticonList,
  loadRecentEmoticonList,
  saveFavorEmoticonList,
  saveRecentEmoticonList,
} from '@/core/storage/giftRecords';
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

/** Own messages that the device had no room for, by their room: they are gone with the session. */
export const unstoredChatsState = atom<Record<Topic, ChatMessage[]>>({
  key: 'unstoredChatsState',
  lasts: 'session',
  default: {},
});

/** The messages of the room on screen, newest first. */
export const chatListState = atom<ChatMessage[]>({ key: 'chatListState', lasts: 'session', default: [] });

export const nowSeeChatRoomState = atom<Topic | undefined>({
  key: 'nowSeeChatRoomState',
  lasts: 'session',
  default: undefined,
});

export const inChatImageListState = atom<InChatImageEntry[]>({
  key: 'inChatImageListState',
  lasts: 'app',
  default: [],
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
export const isProcessBackgroundDataState = atom({
  key: 'isProcessBackgroundDataState',
  lasts: 'session',
  default: true,
});
export const isLoadCompleteState = atom({ key: 'isLoadCompleteState', lasts: 'session', default: false });

/**
 * Starts with the stored ids and keeps every change. Ids that were added while the stored ones were
 * still being read stay in front of them; a list that was emptied meanwhile stays empty.
 */
const keptIds =
  (load: () => Promise<string[] | null | undefined>, save: (ids: string[]) => unknown) =>
  async ({ setSelf, onSet }: AtomEffect<string[]>) => {
    let changed: string[] | undefined;
    onSet((ids) => {
      changed = ids;
      save(ids);
    });
    const stored = await load();
    if (!stored || changed?.length === 0) return;
    const ids = [...new Set([...(changed ?? []), ...stored])];
    setSelf(ids);
    if (changed) save(ids);
  };

/** Gift emoticons that the member sent, newest first, and those marked as favourites. */
export const recentEmoticonListState = atom<string[]>({
  key: 'recentEmoticonListState',
  lasts: 'member',
  default: [],
  effects: [keptIds(loadRecentEmoticonList, saveRecentEmoticonList)],
});
export const favorEmoticonListState = atom<string[]>({
  key: 'favorEmoticonListState',
  lasts: 'member',
  default: [],
  effects: [keptIds(loadFavorEmoticonList, saveFavorEmoticonList)],
});
