/*
 * Keeps a member's friends, blocks and recommendations, and finds people by phone or mail. Two
 * sources feed it: the relations behind friendsOf and setFriend, and the acquaintance table, which
 * syncFriend fills from sent phone numbers. Recommendations aren't stored but worked out from that
 * table at each request, so a new friend or block drops out of them at once. Somebody known only
 * by a post's name can't be added or unblocked into a friend, while a successful search counts as
 * meeting in person.
 */
import type { DatabaseSync } from 'node:sqlite';
import type { ChatRoomMember } from '../../src/core/records/chat.ts';
import type { SCSearchFriendPhone } from '../../src/core/wire/rest/friends.ts';
import { endBlock, friendsOf, hasBlocked, leaveRoom, membersOf, PROFILE, setFriend } from '../records/chats.ts';
import { memberByPhone } from '../records/members.ts';
import { knownByPost, meetInPerson } from '../records/postNames.ts';
import {
  type Family,
  myId,
  ok,
  post,
  refuse,
  type SandboxAnswer,
  type SandboxRequest,
  sentList,
  sentText,
} from '../server/family.ts';

const KNOWN_BY_POST = '글에 나온 이름으로만 아는 회원은 친구로 추가할 수 없어요.';

/** As many numbers as the service compares at once. */
const MOST_NUMBERS = 200;

/**
 * Favourites count as friends too, so a caller needn't ask for both.
 */
const isFriend = (db: DatabaseSync, ownerId: number, otherId: number) =>
  friendsOf(db, ownerId, 'friend', 'favourite').some(({ mb_id }) => mb_id === otherId);

/** The people in the member's address book who are no friends yet, without those who have blocked the member. */
function candidatesOf(db: DatabaseSync, ownerId: number) {
  // A row points one way: the owner has the other's number, which says nothing about the reverse.
  // Blocks are checked in both directions below, and an id without a member row falls out in the
  // flatMap.
  const found = db.prepare('SELECT friend_id FROM acquaintance WHERE owner_id = ?').all(ownerId);
  return found
    .map(({ friend_id }) => Number(friend_id))
    .filter((id) => !isFriend(db, ownerId, id) && !hasBlocked(db, ownerId, id) && !hasBlocked(db, id, ownerId))
    .flatMap((id) => profileOf(db, id) ?? []);
}

const profileOf = (db: DatabaseSync, id: number) =>
  db.prepare(`SELECT ${PROFILE} FROM member WHERE mb_id = ?`).get(id) as { mb_id: number; mb_nick: string } | undefined;

/** A block tells no more of somebody than was known before. */
function blockedBy(db: DatabaseSync, id: number): ChatRoomMember[] {
  // Somebody known by a post comes back with that name as both nick and name, and without the
  // other fields of the record, so the block list can't reveal who it is.
  return friendsOf(db, id, 'blocked').map((blocked) => {
    const name = knownByPost(db, id, Number(blocked.mb_id));
    return name ? { mb_id: blocked.mb_id, mb_nick: name, mb_name: name, namedByPost: true } : blocked;
  });
}

const listsOf = (db: DatabaseSync, id: number) => ({
  friendList: friendsOf(db, id, 'friend', 'favourite'),
  blockFriendList: blockedBy(db, id),
  candidateList: candidatesOf(db, id),
});

function answerSearch(
  request: SandboxRequest,
  found: { mb_id: number } | undefined,
  nobody: string,
): SandboxAnswer<Partial<SCSearchFriendPhone>> {
  const { db } = request;
  if (found?.mb_id === myId(request)) return refuse(404, { message: '내 계정이에요. 친구의 정보를 입력해 주세요.' });
  // Whoever has blocked the searcher gets the same answer as a number or mail that nobody has, so
  // the search doesn't betray the block. Somebody the searcher has blocked is still found.
  const friendDatum = found && !hasBlocked(db, found.mb_id, myId(request)) && profileOf(db, found.mb_id);
  if (!friendDatum) return refuse(404, { message: nobody });
  // This comes after the refusals, so a failed search changes nothing about how the two know each
  // other.
  meetInPerson(db, myId(request), friendDatum.mb_id);
  return ok({ friendDatum });
}

export const family: Family = {
  // The double key is what lets syncFriend insert the same pair again without a second row.
  seed: (db) =>
    db.exec('CREATE TABLE acquaintance (owner_id INTEGER, friend_id INTEGER, PRIMARY KEY (owner_id, friend_id))'),
  endpoints: [
    post('loadFriendList', (request) => {
      const [db, id] = [request.db, myId(request)];
      // Favourites are in friendList as well; this list is a part of it, not a remainder.
      const favorFriendList = friendsOf(db, id, 'favourite');
      return ok({ ...listsOf(db, id), favorFriendList, saved: true, revision: 1 });
    }),
    post('searchFriendPhone', (request) => {
      const found = memberByPhone(request.db, sentText(request.body.inputPhoneNumber));
      return answerSearch(request, found, '이 번호로 가입한 회원이 없어요.');
    }),
    post('searchFriendEmail', (request) => {
      const mail = sentText(request.body.inputEmail).trim();
      const find = request.db.prepare("SELECT mb_id FROM member WHERE mb_email = ? COLLATE NOCASE AND mb_email <> ''");
      return answerSearch(
        request,
        find.get(mail) as { mb_id: number } | undefined,
        '이 이메일로 가입한 회원이 없어요.',
      );
    }),
    post('addFriend', (request) => {
      const [db, id, friendId] = [request.db, myId(request), Number(request.body.addFriendId)];
      const addedFriend = profileOf(db, friendId);
      if (!addedFriend || friendId === id) return refuse(404, { message: '없는 회원이에요.' });
      if (hasBlocked(db, id, friendId)) return refuse(409, { message: '차단한 친구예요. 차단을 먼저 해제해 주세요.' });
      // An address book entry outweighs a post's name: who is recommended may be added even if
      // knownByPost has a name for them. It has to be read before setFriend, because candidatesOf
      // leaves out friends.
      const isRecommended = candidatesOf(db, id).some(({ mb_id }) => mb_id === friendId);
      if (!isRecommended && knownByPost(db, id, friendId)) return refuse(409, { message: KNOWN_BY_POST });
      // Without this check, adding a favourite again would set the relation back to a plain
      // friend.
      if (!isFriend(db, id, friendId)) setFriend(db, id, friendId, 'friend');
      return ok({ addedFriend });
    }),
    post('makeBan', (request) => {
      const [db, id, friendId] = [request.db, myId(request), Number(request.body.friendId)];
      if (!profileOf(db, friendId) || friendId === id) return refuse(404, { message: '없는 회원이에요.' });
      setFriend(db, id, friendId, 'blocked');
      // True when the room holds exactly these two. Both lists are sorted the same way, as text,
      // so 9 and 10 give "10,9" on either side whatever order they came in; a third member makes
      // the texts differ.
      const isTheirs = (topic: string) =>
        String(
          membersOf(db, topic)
            .map(({ mb_id }) => Number(mb_id))
            .sort(),
        ) === String([id, friendId].sort());
      // The topics come from the request, so the filter keeps a block from taking the member out
      // of group rooms or rooms with somebody else.
      for (const topic of sentList(request.body.friendChatList).map(sentText).filter(isTheirs))
        leaveRoom(db, topic, id);
      return ok({});
    }),
    post('cancelBan', (request) => {
      const [db, id, friendId] = [request.db, myId(request), Number(request.body.friendId)];
      if (knownByPost(db, id, friendId)) return refuse(409, { message: KNOWN_BY_POST });
      // After a lost answer the request comes again, and finds them friends already.
      if (endBlock(db, id, friendId)) setFriend(db, id, friendId, 'friend');
      // The relation decides, not the outcome of endBlock: a repeated request still succeeds, and
      // somebody who was neither blocked nor a friend gets the 404.
      return isFriend(db, id, friendId) ? ok({}) : refuse(404, { message: '차단한 회원이 아니에요.' });
    }),
    post('deleteBan', (request) => {
      endBlock(request.db, myId(request), Number(request.body.friendId));
      return ok({});
    }),
    post('syncFriend', (request) => {
      const [db, id, numbers] = [request.db, myId(request), sentList(request.body.numbers).map(sentText)];
      if (request.body.autoAddConsent !== true) return refuse(403, { message: '추천을 허용하지 않은 회원이에요.' });
      // A longer list is refused whole, before anything is stored: 200 numbers pass, 201 don't.
      if (numbers.length > MOST_NUMBERS) return refuse(413, { message: '번호가 너무 많아요.' });
      const note = db.prepare('INSERT OR IGNORE INTO acquaintance VALUES (?, ?)');
      for (const number of numbers) {
        const found = memberByPhone(db, number);
        // Numbers without a member are skipped, and so is the member's own, which would otherwise
        // make them their own recommendation. Earlier rows stay when a later list lacks them.
        if (found && found.mb_id !== id) note.run(id, found.mb_id);
      }
      return ok(listsOf(db, id));
    }),
    post('friends/connect', (request) => {
      const [db, id] = [request.db, myId(request)];
      const wanted = sentList(request.body.selectedIds).map(Number);
      const known = candidatesOf(db, id).map((candidate) => candidate.mb_id);
      // One id outside the recommendations refuses the whole choice. The check ends before the
      // first setFriend, so no half of a selection is stored.
      if (!wanted.every((one) => known.includes(one))) return refuse(409, { message: '추천된 회원이 아니에요.' });
      for (const friendId of wanted) setFriend(db, id, friendId, 'friend');
      return ok({});
    }),
  ],
};
