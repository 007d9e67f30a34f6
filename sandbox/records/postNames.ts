import type { DatabaseSync } from 'node:sqlite';
import type { ChatRoomMember } from '../../src/core/records/chat.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import type { StoredEvent } from './events.ts';

/** The name of a post under which its teller answers: a shop's, a candidate's or a neighbour's, not their own. */
export interface PostName {
  tellerId: number;
  name: string;
  isNeighbour: boolean;
}

export const seedPostNames = (db: DatabaseSync): void =>
  db.exec(`
    CREATE TABLE post_name (topic TEXT PRIMARY KEY, teller_id INTEGER, name TEXT, is_neighbour INTEGER);
    CREATE TABLE known_by_post (mb_id INTEGER, teller_id INTEGER, name TEXT, PRIMARY KEY (mb_id, teller_id));
  `);

/** Undefined where the post names its teller as everybody knows them. */
export function postNameOf(db: DatabaseSync, event: StoredEvent): PostName | undefined {
  const { ownerId: tellerId, businessName: name } = event;
  const isNeighbour = isNeighbours(event);
  const goesByIt = db.prepare('SELECT 1 FROM member WHERE mb_id = ? AND mb_nick = ?').get(tellerId, name);
  return isNeighbour || !goesByIt ? { tellerId, name, isNeighbour } : undefined;
}

export function keepPostName(db: DatabaseSync, topic: string, { tellerId, name, isNeighbour }: PostName): void {
  db.prepare('INSERT INTO post_name VALUES (?, ?, ?, ?)').run(topic, tellerId, name, Number(isNeighbour));
}

/** The room's members as they appear there. A neighbour's picture and words would tell who they are. */
export function underPostName(db: DatabaseSync, topic: string, members: ChatRoomMember[]): ChatRoomMember[] {
  const post = db.prepare('SELECT * FROM post_name WHERE topic = ?').get(topic);
  if (!post) return members;
  const name = String(post.name);
  const named = { mb_nick: name, mb_name: name, namedByPost: true };
  const hidden = post.is_neighbour ? { mb_photo: null, mb_message: '' } : {};
  return members.map((member) => (member.mb_id === post.teller_id ? { ...member, ...named, ...hidden } : member));
}

/** The others in the room learn who writes there, by that name. It stays so when they leave. */
export function meetByPost(db: DatabaseSync, topic: string): void {
  db.prepare(`INSERT OR IGNORE INTO known_by_post
    SELECT mb_id, teller_id, name FROM post_name JOIN room_member USING (topic) WHERE topic = ? AND mb_id <> teller_id
      AND NOT EXISTS (SELECT 1 FROM friend WHERE owner_id = mb_id AND friend_id = teller_id)`).run(topic);
}

/** They have found each other by a number, a mail address or as friends. */
export function meetInPerson(db: DatabaseSync, memberId: number, otherId: number): void {
  db.prepare('DELETE FROM known_by_post WHERE mb_id = ? AND teller_id = ?').run(memberId, otherId);
}

/** The only name by which a member knows this one; undefined where they know them by their own, or not at all. */
export function knownByPost(db: DatabaseSync, memberId: number, otherId: number): string | undefined {
  const known = db
    .prepare(`SELECT name FROM known_by_post WHERE mb_id = ? AND teller_id = ? AND NOT EXISTS (
      SELECT 1 FROM room_member AS mine JOIN room_member AS theirs USING (topic) LEFT JOIN post_name USING (topic)
      WHERE mine.mb_id = known_by_post.mb_id AND theirs.mb_id = known_by_post.teller_id
        AND post_name.teller_id IS NOT theirs.mb_id)`)
    .get(memberId, otherId);
  return known && String(known.name);
}
