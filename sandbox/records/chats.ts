import type { DatabaseSync } from 'node:sqlite';
import type { ChatRoomInfo, ChatRoomMember } from '../../src/core/records/chat.ts';
import { toChatTime } from '../../src/core/values/dates.ts';
import type { ServerRecord } from '../../src/core/wire/socket.ts';
import { FRIENDSHIPS, NEIGHBOURS, ROOMS, STATE_MESSAGES } from '../town/neighbours.ts';
import { keepPostName, meetByPost, meetInPerson, type PostName, seedPostNames, underPostName } from './postNames.ts';

export function seedChats(db: DatabaseSync): void {
  db.exec(`
    CREATE TABLE friend (owner_id INTEGER, friend_id INTEGER, state TEXT, PRIMARY KEY (owner_id, friend_id));
    CREATE TABLE room (topic TEXT PRIMARY KEY, type TEXT, created_at TEXT, updated_at TEXT);
    CREATE TABLE room_member (topic TEXT, mb_id INTEGER, PRIMARY KEY (topic, mb_id));
    CREATE TABLE left_room (topic TEXT, mb_id INTEGER, PRIMARY KEY (topic, mb_id));
    CREATE TABLE taken_chat (mb_id INTEGER, chat_id TEXT, PRIMARY KEY (mb_id, chat_id));
    CREATE TABLE waiting_record (id INTEGER PRIMARY KEY AUTOINCREMENT, mb_id INTEGER, record TEXT);
  `);
  seedPostNames(db);
  const say = db.prepare('UPDATE member SET mb_state_message = ? WHERE mb_id = ?');
  for (const { id, message } of STATE_MESSAGES) say.run(message, id);
  const enter = db.prepare(`
    INSERT INTO member (mb_id, mb_name, mb_nick, mb_state_message, mb_phonenumber, mb_email) VALUES (?, ?, ?, ?, ?, ?)
  `);
  for (const { id, name, nick, message } of NEIGHBOURS) {
    enter.run(id, name, nick, message, `0101000${id}`, `neighbour${id}@quillora.example`);
  }

  for (const { of, friends, favourites = [], blocked = [] } of FRIENDSHIPS) {
    for (const id of friends) setFriend(db, of, id, favourites.includes(id) ? 'favourite' : 'friend');
    for (const id of blocked) setFriend(db, of, id, 'blocked');
  }
  for (const { topic, type, members, lines } of ROOMS) {
    openRoom(db, topic, type, members);
    for (const { by, text, minutesAgo } of lines) {
      const at = Date.now() - minutesAgo * 60_000;
      const message = { topic, chatting: text, sendId: by, time: toChatTime(at), mirvoInfo: {}, chatId: `${at}${by}` };
      for (const id of members) keepFor(db, id, { type: 'RecvChat', ...message });
      noteMessage(db, topic, at);
    }
  }
}

type FriendState = 'friend' | 'favourite' | 'blocked';

export function setFriend(db: DatabaseSync, ownerId: number, friendId: number, state: FriendState): void {
  db.prepare('INSERT OR REPLACE INTO friend VALUES (?, ?, ?)').run(ownerId, friendId, state);
  if (state !== 'blocked') meetInPerson(db, ownerId, friendId);
}

/** False when there was no block. The two are strangers afterwards, not friends. */
export const endBlock = (db: DatabaseSync, ownerId: number, friendId: number): boolean =>
  db.prepare("DELETE FROM friend WHERE owner_id = ? AND friend_id = ? AND state = 'blocked'").run(ownerId, friendId)
    .changes > 0;

/** What members see of each other. The name with which somebody has joined is theirs alone once they go by another. */
export const PROFILE = `mb_id, mb_nick, COALESCE(NULLIF(mb_nick, ''), mb_name) AS mb_name, NULLIF(mb_photo, '') AS mb_photo,
  NULLIF(mb_background_photo, '') AS mb_background_photo, mb_state_message AS mb_message`;

export const friendsOf = (db: DatabaseSync, ownerId: number, ...states: FriendState[]): ChatRoomMember[] =>
  db
    .prepare(`SELECT ${PROFILE}, state FROM friend JOIN member ON mb_id = friend_id WHERE owner_id = ?`)
    .all(ownerId)
    .filter(({ state }) => states.includes(state as FriendState))
    .map(({ state: _state, ...profile }) => profile as unknown as ChatRoomMember);

export function hasBlocked(db: DatabaseSync, ownerId: number, otherId: number): boolean {
  const blocked = db.prepare("SELECT 1 FROM friend WHERE owner_id = ? AND friend_id = ? AND state = 'blocked'");
  return Boolean(blocked.get(ownerId, otherId));
}

export type RoomType = 'private' | 'group' | 'own';

/** Returns the time from which the room is there. `post` says who writes there under the name of a post. */
export function openRoom(
  db: DatabaseSync,
  topic: string,
  type: RoomType,
  memberIds: number[],
  post?: PostName,
): string {
  const createdAt = new Date().toISOString();
  db.prepare('INSERT INTO room (topic, type, created_at) VALUES (?, ?, ?)').run(topic, type, createdAt);
  for (const id of memberIds) db.prepare('INSERT INTO room_member VALUES (?, ?)').run(topic, id);
  if (post) keepPostName(db, topic, post);
  meetByPost(db, topic);
  return createdAt;
}

export const isInRoom = (db: DatabaseSync, topic: string, memberId: number): boolean =>
  Boolean(db.prepare('SELECT 1 FROM room_member WHERE topic = ? AND mb_id = ?').get(topic, memberId));

/** A third member makes a room of two a group. */
export function enterRoom(db: DatabaseSync, topic: string, memberId: number): void {
  db.prepare('INSERT OR IGNORE INTO room_member VALUES (?, ?)').run(topic, memberId);
  db.prepare("UPDATE room SET type = 'group' WHERE topic = ?").run(topic);
  meetByPost(db, topic);
}

/** A phone that missed the answer asks again, and is told the same until its member has taken leave. */
export function leaveRoom(db: DatabaseSync, topic: string, memberId: number): boolean {
  const left = db.prepare('DELETE FROM room_member WHERE topic = ? AND mb_id = ?').run(topic, memberId).changes > 0;
  if (left) db.prepare('INSERT OR IGNORE INTO left_room VALUES (?, ?)').run(topic, memberId);
  return Boolean(db.prepare('SELECT 1 FROM left_room WHERE topic = ? AND mb_id = ?').get(topic, memberId));
}

/** Whether a member has left the room and not yet taken leave of it: they may do so once. */
export const takeLeave = (db: DatabaseSync, topic: string, memberId: number): boolean =>
  db.prepare('DELETE FROM left_room WHERE topic = ? AND mb_id = ?').run(topic, memberId).changes > 0;

export function membersOf(db: DatabaseSync, topic: string): ChatRoomMember[] {
  const members = db.prepare(`SELECT ${PROFILE} FROM room_member JOIN member USING (mb_id) WHERE topic = ?`).all(topic);
  return underPostName(db, topic, members as unknown as ChatRoomMember[]);
}

/** The member's phone gives them their names. */
export function roomsOf(db: DatabaseSync, memberId: number): Record<string, ChatRoomInfo> {
  const rooms = db
    .prepare(
      'SELECT room.*, teller_id, name FROM room JOIN room_member USING (topic) LEFT JOIN post_name USING (topic) WHERE mb_id = ?',
    )
    .all(memberId);
  const describe = ({ topic, type, created_at, updated_at, teller_id, name }: Record<string, unknown>) => {
    const others = membersOf(db, String(topic)).filter((member) => member.mb_id !== memberId);
    const memberListObj = Object.fromEntries(others.map((member) => [member.mb_id, member]));
    return [
      String(topic),
      {
        ...{ memberListObj, roomType: type, createdAt: created_at },
        ...(updated_at ? { updatedAt: updated_at } : {}),
        ...(teller_id === memberId ? { answersAs: name } : {}),
      },
    ];
  };
  return Object.fromEntries(rooms.map(describe));
}

/** Whether a member shares the room with somebody alone whom they have blocked: it stays away as long as the block holds. */
export function isShut(db: DatabaseSync, topic: string, memberId: number): boolean {
  const [other, ...more] = membersOf(db, topic).filter(({ mb_id }) => mb_id !== memberId);
  return other !== undefined && more.length === 0 && hasBlocked(db, memberId, Number(other.mb_id));
}

/** The room of this kind that exactly these members share under their own names, or one of them under that of a post. */
export function roomOf(
  db: DatabaseSync,
  type: RoomType,
  memberIds: number[],
  post?: Pick<PostName, 'tellerId' | 'name'>,
): string | undefined {
  const row = db
    .prepare(`SELECT topic FROM room JOIN room_member USING (topic) LEFT JOIN post_name USING (topic)
      WHERE type = ? AND teller_id IS ? AND name IS ? GROUP BY topic HAVING group_concat(mb_id ORDER BY mb_id) = ?`)
    .get(type, post?.tellerId ?? null, post?.name ?? null, String(memberIds.toSorted((a, b) => a - b)));
  return row && String(row.topic);
}

function noteMessage(db: DatabaseSync, topic: string, at: number): void {
  db.prepare('UPDATE room SET updated_at = ? WHERE topic = ?').run(new Date(at).toISOString(), topic);
}

/** History lives on the phones: what happens waits here until the member's phone says that it has it. */
export function keepFor(db: DatabaseSync, memberId: number, record: ServerRecord): void {
  db.prepare('INSERT INTO waiting_record (mb_id, record) VALUES (?, ?)').run(memberId, JSON.stringify(record));
  // A phone that is new to its member can't tell by itself which of their rooms has the newest message.
  if (/^(Recv|ChatSent)/.test(record.type) && 'topic' in record) noteMessage(db, String(record.topic), Date.now());
}

/** The records behind the one that a phone was sent last. */
export const waitingFor = (db: DatabaseSync, memberId: number, after: number): { id: number; record: ServerRecord }[] =>
  db
    .prepare('SELECT id, record FROM waiting_record WHERE mb_id = ? AND id > ? ORDER BY id')
    .all(memberId, after)
    .map(({ id, record }) => ({ id: Number(id), record: JSON.parse(String(record)) }));

export function forgetWaiting(db: DatabaseSync, id: number): void {
  db.prepare('DELETE FROM waiting_record WHERE id = ?').run(id);
}
