import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { toChatTime } from '../../src/core/values/dates.ts';
import { keepFor, openRoom, roomOf } from './chats.ts';
import type { StoredEvent } from './events.ts';

/** Writes to advertisers in the name of the operator. Nobody logs in as this member. */
const DESK = { id: 1100, name: '퀼로라', nick: '퀼로라 비즈니스', message: '등록·심사 안내' };

/** Whoever leaves no phone number is promised that they hear of their review in a chat. */
export function tellApproval(db: DatabaseSync, { ownerId, title }: StoredEvent): void {
  db.prepare('INSERT OR IGNORE INTO member (mb_id, mb_name, mb_nick, mb_state_message) VALUES (?, ?, ?, ?)').run(
    ...[DESK.id, DESK.name, DESK.nick, DESK.message],
  );
  const members = [DESK.id, ownerId];
  const topic = roomOf(db, 'private', members) ?? randomUUID();
  if (!roomOf(db, 'private', members)) openRoom(db, topic, 'private', members);
  keepFor(db, ownerId, {
    type: 'RecvChat',
    ...{ topic, chatId: randomUUID(), sendId: DESK.id, time: toChatTime(Date.now()), mirvoInfo: {} },
    chatting: `‘${title}’ 심사가 끝나 승인되었어요. 지금부터 모두에게 보여요.`,
  });
}
