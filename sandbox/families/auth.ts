/*
 * Handles logging in and out, renewing a session, and setting a first password by a proved phone
 * number. A member's password has three states that decide the way: a sealed text can log in, an
 * empty text is still to be set, and none at all never logs in. The first password takes a fixed
 * order of calls: request a code, check it, then send the password with the proof. Sessions
 * themselves are kept by the records; the endpoints choose the answer.
 */
import type { DatabaseSync } from 'node:sqlite';
import {
  bearerOf,
  closeSession,
  formerMemberOf,
  isPassword,
  logIn,
  memberByPhone,
  memberOfRefresh,
  renewSession,
  userInfoOf,
} from '../records/members.ts';
import { PAUSE_S, tryPassword } from '../records/passwordTries.ts';
import { forgetPushToken } from '../records/pushes.ts';
import { seal } from '../records/sealedPasswords.ts';
import { checkCode, createProofs, isProved, sendCode, spendProof } from '../records/smsCodes.ts';
import { type Family, ok, openPost, refuse, sentText } from '../server/family.ts';

/**
 * Undefined for an unknown number and an empty text for a password still to be set. Both are
 * falsy, so neither stops a sign-up code from being sent.
 */
const passwordOf = (db: DatabaseSync, phone: string) =>
  db.prepare('SELECT password FROM member WHERE mb_phonenumber = ?').get(phone)?.password;

export const family: Family = {
  seed(db) {
    createProofs(db);
    // The empty password makes this a member who must set one first: logging in answers 409 until
    // `phonePasswordSetup` has run.
    db.prepare("INSERT INTO member (mb_id, mb_phonenumber, mb_name, mb_nick, password) VALUES (?, ?, ?, ?, '')").run(
      1005,
      '01010000005',
      '정새벽',
      '새벽',
    );
  },
  endpoints: [
    openPost('login', ({ body, db }) => {
      const member = memberByPhone(db, sentText(body.phone || body.id || body.mb_phonenumber));
      const password = member && passwordOf(db, member.mb_phonenumber);
      // Has to come before the check below, since an empty text is a string and would go on to be
      // tried as a password.
      if (password === '') return refuse(409, { ok: false, code: 'PASSWORD_SETUP_REQUIRED' });
      // An unknown number and a wrong password get this same answer.
      const invalid = refuse(401, { ok: false, code: 'LOGIN_INVALID' });
      // Members without a password can't log in by one.
      if (!member || typeof password !== 'string') return invalid;
      const verdict = tryPassword(db, member.mb_id, password, body.password);
      if (verdict === 'paused') return refuse(429, { ok: false, code: 'LOGIN_RATE_LIMITED', retryAfterSec: PAUSE_S });
      return verdict === 'right' ? ok(logIn(db, member.mb_id)) : invalid;
    }),
    openPost('refresh', ({ headers, body, db }) => {
      // The header goes before the body, which is read only when there is no such header.
      const token = headers.refresh ?? sentText(body.refreshToken);
      const member = memberOfRefresh(db, token);
      if (!member) return refuse(401, { ok: false, code: 'REFRESH_SESSION_INVALID' });
      // The id is optional. A mismatch is refused before the renewal, so the session stays as it
      // was.
      const asked = sentText(body.id);
      if (asked && asked !== String(member.mb_id)) return refuse(401, { ok: false, code: 'REFRESH_IDENTITY_MISMATCH' });
      return ok({ ok: true, ...renewSession(db, token) });
    }),
    // Keeps the tokens as they are: another tab of the same browser may be using them.
    openPost('verifyLoginInfo', ({ headers, member, db }) => {
      if (!member) return refuse(401, { ok: false, myId: formerMemberOf(db, bearerOf(headers)) });
      return ok({ ok: true, accessToken: bearerOf(headers), userInfo: userInfoOf(db, member.mb_id) });
    }),
    openPost('logout', ({ headers, db, hangUp }) => {
      const closed = closeSession(db, bearerOf(headers), headers.refresh);
      if (!closed) return refuse(401, { ok: false });
      // The pushes go to the device that has taken the session over.
      if (!closed.isTaken) forgetPushToken(db, closed.memberId);
      hangUp();
      return ok({ ok: true });
    }),

    ...(['auth/send-verification', 'sendSignUpPhoneAuth'] as const).map((path) =>
      openPost(path, ({ body, db }) =>
        passwordOf(db, sentText(body.phoneNumber))
          ? refuse(409, { ok: false, message: 'duplicate_phone' })
          : sendCode(body),
      ),
    ),
    openPost('verifyPhoneAuth', ({ body, db }) => checkCode(db, body, 'signup')),
    openPost('phonePasswordSetup', ({ body, db }) => {
      const phone = sentText(body.phoneNumber);
      // Comes first, so without a proof the answer doesn't tell whether the number has a password.
      if (!isProved(db, phone, body.verificationProof, 'signup')) {
        return refuse(403, { ok: false, code: 'PHONE_NOT_VERIFIED' });
      }
      if (passwordOf(db, phone)) return refuse(409, { ok: false, code: 'PASSWORD_ALREADY_SET' });
      if (!isPassword(body.password)) return refuse(400, { ok: false, code: 'PASSWORD_INVALID' });
      // An empty password is one that its member has still to set. Members with none at all, such as the neighbours,
      // never log in.
      const set = db
        .prepare("UPDATE member SET password = ? WHERE mb_phonenumber = ? AND password = ''")
        .run(seal(body.password), phone);
      // No row changes when the number is unknown or its member has no password at all.
      if (set.changes === 0) return refuse(404, { ok: false, code: 'MEMBER_NOT_FOUND' });
      // Spent only once the password is stored, so after a refused password the same proof can be
      // used again.
      spendProof(db, body.verificationProof);
      return ok({ ok: true });
    }),
  ],
};
