import type { ChatRoomInfo, LastChatEntry, Topic } from '@/core/records/chat';
import { KEYS, ROOM_KEYS } from './keys';
import { removeKeys } from './keyValueStore';
import { savedRecord } from './savedRecord';

type ByTopic<T> = Record<Topic, T>;

export const { save: saveChatRoomList, load: loadChatRoomList } = savedRecord<ByTopic<ChatRoomInfo>, ByTopic<never>>(
  KEYS.chatRoomList,
  {},
  { save: 'Save Chat RoomList Error', load: 'Load Chat RoomList Error' },
);

export const { save: saveUnconfirmChatIds, load: loadUnconfirmChatIds } = savedRecord<ByTopic<string[]>, undefined>(
  KEYS.unconfirmChatIds,
  undefined,
  { save: 'Save UnconfirmChatIds Error', load: 'Load UnconfirmChatIds Error' },
);

export const { save: saveLastChat, load: loadLastChat } = savedRecord<ByTopic<LastChatEntry>, undefined>(
  KEYS.lastChat,
  undefined,
  { save: 'Save LastChat Error', load: 'Load LastChat Error' },
);

export const { save: saveLastChatOrder, load: loadLastChatOrder } = savedRecord<ByTopic<number>, undefined>(
  KEYS.lastChatOrder,
  undefined,
  { save: 'Save lastChatOrder Error', load: 'Load lastChatOrder Error' },
);

export const { save: saveLastReadChatOrder, load: loadLastReadChatOrder } = savedRecord<
  ByTopic<Record<string, number>>,
  undefined
>(KEYS.lastReadChatOrder, undefined, { save: 'Save lastReadChatOrder Error', load: 'Load lastReadChatOrder Error' });

export const { save: saveUnprocessedData, load: loadUnprocessedData } = savedRecord<unknown[], null>(
  KEYS.unprocessedData,
  null,
  { save: 'Save UnprocessedData Error', load: 'Load Unprocessed Data Error' },
);

const readBuffer = (topic: Topic) =>
  savedRecord<Record<string, unknown>, Record<string, never>>(
    topic + ROOM_KEYS.readBuf,
    {},
    { save: 'Save Reader Buffer Error', load: 'Load Reader Buffer Error' },
  );
const roomImages = (topic: Topic) =>
  savedRecord<unknown[], never[]>(topic + ROOM_KEYS.inChatImageList, [], {
    save: 'Save InChatImageList Error',
    load: 'Load InChatImageList Error',
  });
const leftMembers = (topic: Topic) =>
  savedRecord<Record<string, unknown>, Record<string, never>>(
    topic + ROOM_KEYS.exitMbInfo,
    {},
    { save: 'Save ExitId Error', load: 'Load ExitId Error' },
  );

export const saveReadBuf = (value: Record<string, unknown>, topic: Topic) => readBuffer(topic).save(value);
export const loadReadBuf = (topic: Topic) => readBuffer(topic).load();
export const saveInChatImageList = (value: unknown[], topic: Topic) => roomImages(topic).save(value);
export const loadInChatImageList = (topic: Topic) => roomImages(topic).load();
export const saveExitMbInfo = (value: Record<string, unknown>, topic: Topic) => leftMembers(topic).save(value);
export const loadExitMbInfo = (topic: Topic) => leftMembers(topic).load();

export async function removeChattingInfo(topic: Topic): Promise<void> {
  try {
    await removeKeys(Object.values(ROOM_KEYS).map((suffix) => topic + suffix));
  } catch (error) {
    console.log('Remove ChatListInfo Error', error);
  }
}
