import { isChatTime, readChatting } from '@/core/chat/messageContent';
import { CHAT_LIST_BUNDLE_CNT, chatType, isLoaded } from '@/core/constants/chat';
import type { ChatMessage, Topic } from '@/core/records/chat';
import type { Database, Store } from '@/platform/databaseOperations';

/**
 * A room's messages lie in numbered bundles, newest first within each, so that a long history costs no more than a
 * short one. `chatKey` says in which bundle a message lies and whether its sender still waits for the server's word.
 */
const TABLES = [
  `CREATE TABLE IF NOT EXISTS chatList (owner TEXT NOT NULL, topic TEXT NOT NULL, listId INTEGER NOT NULL,
    chatObj TEXT NOT NULL, PRIMARY KEY (owner, topic, listId)) WITHOUT ROWID`,
  `CREATE TABLE IF NOT EXISTS chatKey (owner TEXT NOT NULL, topic TEXT NOT NULL, chatId TEXT NOT NULL,
    listId INTEGER NOT NULL, isUnconfirmed INTEGER NOT NULL, PRIMARY KEY (owner, topic, chatId)) WITHOUT ROWID`,
  `CREATE INDEX IF NOT EXISTS unconfirmedChat ON chatKey (owner, topic, listId) WHERE isUnconfirmed = 1`,
];
const NAMES = ['chatList', 'chatKey'];

interface Bundle {
  listId: number;
  chatObj: string;
}

type Chats = ChatMessage[];

/** A member's room. Nobody reads what another member left on this device. */
type Room = [owner: string, topic: Topic];

const OF_ROOM = 'owner = ? AND topic = ?';

/** Former versions kept whatever came as a message's time and text. */
const readChat = ({ time, chatting, ...chat }: ChatMessage): ChatMessage => ({
  ...chat,
  ...((typeof time === 'string' || isChatTime(time)) && { time }),
  ...(chatting !== undefined && { chatting: readChatting(chatting) }),
});

const readChats = (bundle: Bundle | undefined): Chats => (bundle ? JSON.parse(bundle.chatObj).map(readChat) : []);

const bundlesFrom = (db: Database, room: Room, listId: number): Bundle[] =>
  db.all(`SELECT listId, chatObj FROM chatList WHERE ${OF_ROOM} AND listId >= ? ORDER BY listId DESC`, ...room, listId);

const bundleAt = (db: Database, room: Room, listId: number): Bundle | undefined =>
  db.all<Bundle>(`SELECT listId, chatObj FROM chatList WHERE ${OF_ROOM} AND listId = ?`, ...room, listId)[0];

const newestBundles = (db: Database, room: Room, count: number): Bundle[] =>
  db.all(`SELECT listId, chatObj FROM chatList WHERE ${OF_ROOM} ORDER BY listId DESC LIMIT ?`, ...room, count);

const bundleOf = (db: Database, [owner, topic]: Room, chatId: string): number | undefined =>
  db.all<Bundle>(`SELECT listId FROM chatKey WHERE ${OF_ROOM} AND chatId = ?`, owner, topic, chatId)[0]?.listId;

function write(db: Database, room: Room, listId: number, chats: Chats): void {
  db.run('INSERT OR REPLACE INTO chatList VALUES (?, ?, ?, ?)', ...room, listId, JSON.stringify(chats));
}

/** One statement for however many messages: in a browser each one costs more than the rows that it writes. */
function note(db: Database, room: Room, listId: number, chats: Chats): void {
  const keys = chats.map(({ chatId, isSuccessSent }) => [chatId, Number(isSuccessSent === isLoaded.loading)]);
  db.run(
    `INSERT OR REPLACE INTO chatKey
      SELECT ?, ?, json_extract(value, '$[0]'), ?, json_extract(value, '$[1]') FROM json_each(?)`,
    ...room,
    listId,
    JSON.stringify(keys),
  );
}

function knownOf(db: Database, room: Room, chatIds: string[]): Set<string> {
  const known = db.all<{ chatId: string }>(
    `SELECT chatId FROM chatKey WHERE ${OF_ROOM} AND chatId IN (SELECT value FROM json_each(?))`,
    ...room,
    JSON.stringify(chatIds),
  );
  return new Set(known.map(({ chatId }) => chatId));
}

/** Fills the newest bundle, then new ones. A date row stays with the message that it stands above. */
function add(db: Database, room: Room, chats: Chats): void {
  const newest = newestBundles(db, room, 1)[0];
  let listId = newest?.listId ?? 1;
  let bundle = readChats(newest);
  let added: Chats = [];
  const keep = () => {
    write(db, room, listId, bundle);
    note(db, room, listId, added);
  };
  for (const chat of [...chats].reverse()) {
    if (bundle.length >= CHAT_LIST_BUNDLE_CNT && bundle[0]?.type !== chatType.dateMessage) {
      if (added.length > 0) keep();
      listId += 1;
      [bundle, added] = [[], []];
    }
    bundle.unshift(chat);
    added.push(chat);
  }
  keep();
}

function find(db: Database, room: Room, chatId: string): ChatMessage | undefined {
  const listId = bundleOf(db, room, chatId);
  if (listId === undefined) return undefined;
  return readChats(bundleAt(db, room, listId)).find((chat) => chat.chatId === chatId);
}

function takeOut(db: Database, room: Room, chatId: string): void {
  const listId = bundleOf(db, room, chatId);
  if (listId === undefined) return;
  const left = readChats(bundleAt(db, room, listId)).filter((chat) => chat.chatId !== chatId);
  write(db, room, listId, left);
  db.run(`DELETE FROM chatKey WHERE ${OF_ROOM} AND chatId = ?`, ...room, chatId);
}

/** Whatever the server has put into the room's order: all but own messages that it hasn't confirmed. */
const isPlaced = ({ isSuccessSent }: ChatMessage) => !isSuccessSent || isSuccessSent === isLoaded.true;

function createTables(db: Database): void {
  for (const table of TABLES) db.run(table);
}

const operations = {
  create: createTables,

  drop(db: Database): void {
    for (const name of NAMES) db.run(`DROP TABLE IF EXISTS ${name}`);
  },

  /** Adds what these rooms don't hold yet; a date row comes only with its message. */
  merge(db: Database, owner: string, rooms: [Topic, Chats][]): void {
    for (const [topic, chats] of rooms) {
      const known = knownOf(
        db,
        [owner, topic],
        chats.map(({ chatId }) => chatId),
      );
      const isNew = (chat?: ChatMessage) => chat && !known.has(chat.chatId);
      const fresh = chats.filter(
        (chat, place) => isNew(chat) && (chat.type !== chatType.dateMessage || isNew(chats[place - 1])),
      );
      if (fresh.length > 0) add(db, [owner, topic], fresh);
    }
  },

  /** Which of these messages are stored. */
  known: (db: Database, owner: string, chats: { topic: Topic; chatId: string }[]): boolean[] =>
    chats.map(({ topic, chatId }) => bundleOf(db, [owner, topic], chatId) !== undefined),

  maxListId: (db: Database, owner: string, topic: Topic): number =>
    newestBundles(db, [owner, topic], 1)[0]?.listId ?? 0,

  newest: (db: Database, owner: string, topic: Topic, count: number): Chats =>
    newestBundles(db, [owner, topic], count).flatMap(readChats),

  bundle: (db: Database, owner: string, topic: Topic, listId: number): Chats =>
    readChats(bundleAt(db, [owner, topic], listId)),

  all: (db: Database, owner: string, topic: Topic): Chats =>
    bundlesFrom(db, [owner, topic], 0).reverse().flatMap(readChats),

  /** Everything from this bundle on. */
  since: (db: Database, owner: string, topic: Topic, listId: number): Chats =>
    bundlesFrom(db, [owner, topic], listId).flatMap(readChats),

  /**
   * The room's end, from the bundle on in which the first message lies that isn't shown, and at least its two newest
   * bundles. `held` are those of the shown ones that are stored at all.
   */
  fromShown(db: Database, owner: string, topic: Topic, shown: string[]): { chats: Chats; held: string[] } {
    const room: Room = [owner, topic];
    const held = db.all<{ chatId: string; listId: number }>(
      `SELECT chatId, listId FROM chatKey WHERE ${OF_ROOM} AND chatId IN (SELECT value FROM json_each(?))`,
      ...room,
      JSON.stringify(shown),
    );
    const oldest = Math.min(...held.map(({ listId }) => listId), Number.MAX_SAFE_INTEGER);
    const sizes = db.all<{ listId: number; size: number }>(
      `SELECT listId, json_array_length(chatObj) AS size FROM chatList WHERE ${OF_ROOM} AND listId >= ? ORDER BY listId`,
      ...room,
      held.length > 0 ? oldest : 0,
    );
    const countIn = (bundle: number) => held.filter(({ listId }) => listId === bundle).length;
    const newest = sizes.at(-1)?.listId ?? 0;
    const begin = sizes.find(({ listId, size }) => countIn(listId) < size)?.listId ?? newest;
    const chats = bundlesFrom(db, room, Math.min(begin, newest - 1)).flatMap(readChats);
    return { chats, held: held.map(({ chatId }) => chatId) };
  },

  find: (db: Database, owner: string, topic: Topic, chatId: string): ChatMessage | undefined =>
    find(db, [owner, topic], chatId),

  /**
   * Puts a changed message in the place of the stored one; false when the room, or the named bundle, lacks it. What one
   * tab knows to have arrived is never on its way again, whatever another one still thinks.
   */
  replace(db: Database, owner: string, topic: Topic, changed: ChatMessage, onlyIn?: number): boolean {
    const room: Room = [owner, topic];
    const listId = bundleOf(db, room, changed.chatId);
    if (listId === undefined || (onlyIn !== undefined && onlyIn !== listId)) return false;
    const chats = readChats(bundleAt(db, room, listId));
    const former = chats.find(({ chatId }) => chatId === changed.chatId);
    if (former?.isSuccessSent === isLoaded.true && changed.isSuccessSent !== isLoaded.true) return false;
    const replaced = chats.map((chat) => (chat.chatId === changed.chatId ? changed : chat));
    write(db, room, listId, replaced);
    note(db, room, listId, [changed]);
    return true;
  },

  rewriteNewest(db: Database, owner: string, topic: Topic, chats: Chats): void {
    const room: Room = [owner, topic];
    const newest = newestBundles(db, room, 1)[0];
    if (!newest) return;
    db.run(`DELETE FROM chatKey WHERE ${OF_ROOM} AND listId = ?`, ...room, newest.listId);
    write(db, room, newest.listId, chats);
    note(db, room, newest.listId, chats);
  },

  /**
   * Puts a message, with the date row that it may have got, at the room's end: once, whichever tab comes first. False
   * where another one has given it its place.
   */
  move(db: Database, owner: string, topic: Topic, chats: Chats): boolean {
    const isPlacedAlready = chats.some(
      ({ chatId }) => find(db, [owner, topic], chatId)?.isSuccessSent === isLoaded.true,
    );
    if (isPlacedAlready) return false;
    for (const { chatId } of chats) takeOut(db, [owner, topic], chatId);
    add(db, [owner, topic], chats);
    return true;
  },

  /** Whether the server has placed another message behind this one. */
  isPassed(db: Database, owner: string, topic: Topic, chatId: string): boolean {
    const listId = bundleOf(db, [owner, topic], chatId);
    if (listId === undefined) return false;
    const chats = bundlesFrom(db, [owner, topic], listId).flatMap(readChats);
    return chats
      .slice(
        0,
        chats.findIndex((chat) => chat.chatId === chatId),
      )
      .some(isPlaced);
  },

  /** Own messages that the server hasn't confirmed, by room, the oldest first. */
  unconfirmed(db: Database, owner: string): [Topic, Chats][] {
    const waiting = db.all<{ topic: Topic; listId: number }>(
      'SELECT DISTINCT topic, listId FROM chatKey WHERE owner = ? AND isUnconfirmed = 1 ORDER BY topic, listId',
      owner,
    );
    return waiting.map(({ topic, listId }) => [
      topic,
      readChats(bundleAt(db, [owner, topic], listId))
        .filter(({ isSuccessSent }) => isSuccessSent === isLoaded.loading)
        .reverse(),
    ]);
  },

  forgetRoom(db: Database, owner: string, topic: Topic): void {
    for (const name of NAMES) db.run(`DELETE FROM ${name} WHERE ${OF_ROOM}`, owner, topic);
  },

  forgetMember(db: Database, owner: string): void {
    for (const name of NAMES) db.run(`DELETE FROM ${name} WHERE owner = ?`, owner);
  },
};

export const messageTable: Store<typeof operations> = {
  file: 'chatList.db',
  prepare: createTables,
  operations,
};
