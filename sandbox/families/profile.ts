/*
 * Lets members change their nickname, message, photos and favourite friends, and delete their
 * account. A photo lives in two places that have to change together: its data in the photo table
 * under folder and member id, and the id in a column of the member row. Deleting an account first
 * saves what is needed afterwards, the note of the former member and the session tokens, and then
 * clears the tables by their column names.
 */
import type { DatabaseSync } from 'node:sqlite';
import { isUnseen } from '../../src/core/text/letters.ts';
import { friendsOf, setFriend } from '../records/chats.ts';
import { createFormerMembers, noteFormerMember } from '../records/formerMembers.ts';
import { bearerOf } from '../records/members.ts';
import { createPhotos, keepPhoto, showPhoto } from '../records/photos.ts';
import {
  type Family,
  myId,
  ok,
  openFile,
  openPost,
  post,
  refuse,
  type SandboxMember,
  type SandboxRequest,
  sentText,
} from '../server/family.ts';

/**
 * The column's name becomes part of the SQL text in change, because a placeholder can only stand
 * for a value. Keep this a fixed list of names and never widen it to text from a request.
 */
type Column = 'mb_nick' | 'mb_state_message' | 'mb_photo' | 'mb_background_photo';

const change = ({ db, member }: Pick<SandboxRequest, 'db' | 'member'>, column: Column, value: string) =>
  db.prepare(`UPDATE member SET ${column} = ? WHERE mb_id = ?`).run(value, myId({ member }));

const done = { status: 204, body: {} };

const takePhoto = (folder: string, column: Column) => (request: SandboxRequest) => {
  const name = String(myId(request));
  // The column is written only after keepPhoto has accepted the files, so a refused upload leaves
  // the member row as it was. For member 7, the profile photo is named profile/7.
  if (!keepPhoto(request.db, `${folder}/${name}`, request.files)) return refuse(400, {});
  change(request, column, name);
  return ok({});
};

const dropPhoto = (folder: string, column: Column) => (request: SandboxRequest) => {
  // Takes back both halves of takePhoto: the stored photo goes and the column becomes empty.
  request.db.prepare('DELETE FROM photo WHERE name = ?').run(`${folder}/${myId(request)}`);
  change(request, column, '');
  return ok({});
};

/**
 * The rooms stay until the chat server has told the others, and what the shops have paid stays spent. Points that are on
 * their way to a bank still arrive, and what was paid has to be on record for years.
 */
const STAYING = ['room_member', 'left_room', 'ledger', 'withdrawal', 'payment'];

function deleteMember(db: DatabaseSync, member: SandboxMember): void {
  const id = member.mb_id;
  // This note and the copy of the tokens have to come before the loop, which also empties the
  // member's rows in the member and session tables.
  noteFormerMember(db, member);
  db.prepare('INSERT INTO withdrawn SELECT access FROM session WHERE mb_id = ?').run(id);
  // Finds the tables by their columns, so a new table with one of these three names is cleared
  // without being listed; one that must keep its rows belongs in STAYING. A table with both mb_id
  // and friend_id comes up twice, which removes friendships from either side.
  const columns = db.prepare(`
    SELECT entry.name AS entry, field.name AS field FROM sqlite_master entry, pragma_table_info(entry.name) field
    WHERE entry.type = 'table' AND field.name IN ('mb_id', 'owner_id', 'friend_id')
  `);
  for (const { entry, field } of columns.all()) {
    if (!STAYING.includes(String(entry))) db.prepare(`DELETE FROM "${entry}" WHERE "${field}" = ?`).run(id);
  }
  // Photos are found by a name that contains the id, so they need a statement of their own.
  db.prepare('DELETE FROM photo WHERE name IN (?, ?)').run(`profile/${id}`, `background/${id}`);
}

export const family: Family = {
  seed(db) {
    createPhotos(db);
    createFormerMembers(db);
    // Has no member column, so the loop in deleteMember passes it by and the tokens outlast the
    // account.
    db.exec('CREATE TABLE withdrawn (access TEXT)');
  },
  endpoints: [
    post('changeNickName', (request) => {
      const nickName = sentText(request.body.nickName);
      // The length counts UTF-16 units, so a Korean syllable is one but many emoji are two or
      // more.
      if (isUnseen(nickName) || nickName.length > 15) return refuse(400, {});
      change(request, 'mb_nick', nickName);
      return done;
    }),
    post('changeStateMessage', (request) => {
      const message = sentText(request.body.stateMessage);
      // There is only an upper limit: an empty message is accepted and clears the old one.
      if (message.length > 20) return refuse(400, {});
      change(request, 'mb_state_message', message);
      return done;
    }),
    post('changeProfileImage', takePhoto('profile', 'mb_photo')),
    post('changeBackgroundImage', takePhoto('background', 'mb_background_photo')),
    post('changeToBasicProfileImage', dropPhoto('profile', 'mb_photo')),
    post('changeToBasicBackgroundImage', dropPhoto('background', 'mb_background_photo')),
    openFile('uploads/userimage/:name', ({ db, params }) => showPhoto(db, `profile/${params.name}`)),
    openFile('uploads/userbackgroundimage/:name', ({ db, params }) => showPhoto(db, `background/${params.name}`)),

    post('favoriteFriend', (request) => markFriend(request, 'friend', 'favourite')),
    post('cancelFavoriteFriend', (request) => markFriend(request, 'favourite', 'friend')),

    // A repeated request with the same token is told that the account is gone, because the first answer may have got
    // lost.
    openPost('withdrawal', ({ db, member, headers }) => {
      // Has to come before the check for a member: the account's sessions are deleted with it, so
      // a repeated request could otherwise end as UNAUTHORIZED.
      const isGone = db.prepare('SELECT 1 FROM withdrawn WHERE access = ?').get(bearerOf(headers));
      if (isGone) return refuse(404, { code: 'WITHDRAWAL_ACCOUNT_NOT_FOUND' });
      if (!member) return refuse(401, { code: 'UNAUTHORIZED' });
      deleteMember(db, member);
      return ok({ ok: true });
    }),
  ],
};

/** A friend who is marked so already was changed by an earlier request, whose answer may have got lost. */
function markFriend(
  { db, member, body }: Pick<SandboxRequest<{ friendId?: unknown }>, 'db' | 'member' | 'body'>,
  from: 'friend' | 'favourite',
  to: 'friend' | 'favourite',
) {
  const [id, friendId] = [myId({ member }), Number(body.friendId)];
  // Accepts friends in either state, so repeating a mark succeeds. A friendId that isn't a number
  // becomes NaN, which equals no id, and is refused like a stranger's.
  if (!friendsOf(db, id, from, to).some(({ mb_id }) => mb_id === friendId)) return refuse(404, {});
  setFriend(db, id, friendId, to);
  return ok({});
}
