/*
 * Declares the stored chat records: some cover all rooms under a fixed name, and three belong to
 * one room, with its topic at the front of the name. The first kind gets its save and load
 * straight from savedRecord, along with a reader for the stored value; the second builds its
 * record anew at each call. Adding a photo and removing a room's records go to the key-value store
 * directly, with the same names from ROOM_RECORDS.
 */
import { isChatTime, readChatting } from '@/core/chat/messageContent';
import { readChatRooms } from '@/core/chat/rooms';
import type { ChatMessage, InChatImageEntry, LastChatEntry, Topic } from '@/core/records/chat';
import { isRow } from '@/core/values/read';
import { ownKey } from './entryKey';
import { changeJson, removeKeys } from './keyValueStore';
import { savedRecord } from './savedRecord';
import { anything, byKey, listOf, number, type Reader, row, text } from './storedShapes';

/** Each chat room has records of its own: the topic, then one of these. */
const ROOM_RECORDS = {
  readBuf: '@readerBuf',
  inChatImageList: '@inChatImageList',
  exitMbInfo: '@exitMbInfo',
};

/**
 * A row without a valid time gives null. Only time is checked and chatting read anew: the other
 * fields pass through as stored, so the cast is no proof that they fit LastChatEntry.
 */
const lastChat: Reader<LastChatEntry> = (stored) =>
  isRow(stored) && isChatTime(stored.time)
    ? ({ ...stored, chatting: readChatting(stored.chatting) } as unknown as LastChatEntry)
    : null;

export const { save: saveChatRoomList, load: loadChatRoomList } = savedRecord(
  'chatRoomList',
  readChatRooms,
  {},
  { save: 'Save Chat RoomList Error', load: 'Load Chat RoomList Error' },
);

export const { save: saveUnconfirmChatIds, load: loadUnconfirmChatIds } = savedRecord(
  'unconfirmChatIds',
  byKey(listOf(text)),
  undefined,
  { save: 'Save UnconfirmChatIds Error', load: 'Load UnconfirmChatIds Error' },
);

export const { save: saveUnsureExits, load: loadUnsureExits } = savedRecord(
  'unsureExits',
  byKey(listOf(text)),
  undefined,
  { save: 'Save UnsureExits Error', load: 'Load UnsureExits Error' },
);

export const { save: saveLastChat, load: loadLastChat } = savedRecord('lastChat', byKey(lastChat), undefined, {
  save: 'Save LastChat Error',
  load: 'Load LastChat Error',
});

/**
 * Needs a text chatId besides the time; without one the message gives null, however sound the rest
 * is.
 */
const ownMessage: Reader<ChatMessage> = (stored) =>
  isRow(stored) && typeof stored.chatId === 'string' && isChatTime(stored.time)
    ? ({ ...stored, chatting: readChatting(stored.chatting) } as unknown as ChatMessage)
    : null;

export const { save: saveUnstoredChats, load: loadUnstoredChats } = savedRecord(
  'unstoredChats',
  byKey(listOf(ownMessage)),
  undefined,
  { save: 'Save UnstoredChats Error', load: 'Load UnstoredChats Error' },
);

export const { save: saveLastChatOrder, load: loadLastChatOrder } = savedRecord(
  'lastChatOrder',
  byKey(number),
  undefined,
  { save: 'Save lastChatOrder Error', load: 'Load lastChatOrder Error' },
);

/**
 * Numbers two levels deep, as in { a: { b: 5 } }, where lastChatOrder has them one level deep, as
 * in { a: 5 }.
 */
export const { save: saveLastReadChatOrder, load: loadLastReadChatOrder } = savedRecord(
  'lastReadChatOrder',
  byKey(byKey(number)),
  undefined,
  { save: 'Save lastReadChatOrder Error', load: 'Load lastReadChatOrder Error' },
);

export const { save: saveUnprocessedData, load: loadUnprocessedData } = savedRecord(
  'unprocessedData',
  listOf(anything),
  null,
  { save: 'Save UnprocessedData Error', load: 'Load Unprocessed Data Error' },
);

const photo: Reader<InChatImageEntry> = (stored) =>
  isRow(stored) && typeof stored.url === 'string' && isChatTime(stored.time)
    ? (stored as unknown as InChatImageEntry)
    : null;

/**
 * A function, because the name depends on the room: topic 'r1' gives 'r1@readerBuf'.
 */
const readBuffer = (topic: Topic) =>
  savedRecord(
    topic + ROOM_RECORDS.readBuf,
    row,
    {},
    { save: 'Save Reader Buffer Error', load: 'Load Reader Buffer Error' },
  );
const roomImages = (topic: Topic) =>
  savedRecord(topic + ROOM_RECORDS.inChatImageList, listOf(photo), [], {
    save: 'Save InChatImageList Error',
    load: 'Load InChatImageList Error',
  });
const leftMembers = (topic: Topic) =>
  savedRecord(topic + ROOM_RECORDS.exitMbInfo, row, {}, { save: 'Save ExitId Error', load: 'Load ExitId Error' });

export const saveReadBuf = (value: Record<string, unknown>, topic: Topic) => readBuffer(topic).save(value);
export const loadReadBuf = (topic: Topic) => readBuffer(topic).load();
export const saveInChatImageList = (value: InChatImageEntry[], topic: Topic) => roomImages(topic).save(value);
export const loadInChatImageList = (topic: Topic) => roomImages(topic).load();
/** Adds a photo or video behind those that the room has; none stands there twice. */
export const addInChatImage = (added: InChatImageEntry, topic: Topic): Promise<InChatImageEntry[]> =>
  changeJson(ownKey(topic + ROOM_RECORDS.inChatImageList), (stored) => {
    const known = listOf(photo)(stored) ?? [];
    // The url alone decides: if a is stored, adding a again keeps the older entry even when the
    // times differ, while adding b gives [a, b]. The list is read within the key's turn, so of two
    // additions at once the second sees the first.
    return known.some(({ url }) => url === added.url) ? known : [...known, added];
  });
export const saveExitMbInfo = (value: Record<string, unknown>, topic: Topic) => leftMembers(topic).save(value);
export const loadExitMbInfo = (topic: Topic) => leftMembers(topic).load();

export async function removeChattingInfo(topic: Topic): Promise<void> {
  try {
    // ownKey takes whoever is logged in at this moment, so the call has to come before the member
    // changes. Each removal waits in the line of its key, so a save started earlier can't bring
    // the entry back.
    await removeKeys(Object.values(ROOM_RECORDS).map((name) => ownKey(topic + name)));
  } catch (error) {
    console.log('Remove ChatListInfo Error', error);
  }
}
