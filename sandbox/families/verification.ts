import { randomInt, randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { memberByPhone } from '../records/members.ts';
import { sendPush } from '../records/pushes.ts';
import { CODE, sendCode } from '../records/smsCodes.ts';
import { type Family, ok, openGet, openPost, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';

interface CodeRow {
  id: number;
  mb_id: number;
  code: string;
  fails: number;
  state: 'open' | 'verified';
  at: number;
}

interface FriendRow {
  id: number;
  friend_id: number;
  poll_key: string;
  signed_token: string;
  code: string;
  status: 'waiting' | 'opened' | 'approved' | 'rejected';
  at: number;
}

const AGAIN_AFTER_MS = 60_000;
const CODE_LIFE_MS = 3 * 60_000;
const REQUEST_LIFE_MS = 10 * 60_000;
const MOST_FAILS = 5;

const MISMATCH = { ok: false, message: 'phone_mismatch' };

const newCode = () => String(randomInt(100_000, 1_000_000));

const requestOf = (db: DatabaseSync, id: unknown) =>
  db.prepare('SELECT * FROM friend_request WHERE id = ?').get(Number(id)) as FriendRow | undefined;

const isOver = ({ status, at }: FriendRow) =>
  status !== 'approved' && status !== 'rejected' && Date.now() - at > REQUEST_LIFE_MS;

/** The friend is whoever holds the token that was pushed to them; deciding needs their login as well. */
function answerRequest({ body, db, member }: SandboxRequest, status: FriendRow['status']) {
  const request = requestOf(db, body.requestId);
  const isFriend = status === 'opened' || member?.mb_id === request?.friend_id;
  if (!request || request.signed_token !== body.signedToken || !isFriend) {
    return refuse(403, { ok: false, message: '승인할 수 없는 요청입니다.' });
  }
  if (isOver(request)) return refuse(410, { ok: false, message: '만료된 인증 요청입니다.' });
  if (request.status !== 'waiting' && request.status !== 'opened') {
    return refuse(409, { ok: false, message: '이미 처리된 인증 요청입니다.' });
  }
  db.prepare('UPDATE friend_request SET status = ? WHERE id = ?').run(status, request.id);
  return ok({ ok: true, success: true });
}

export const family: Family = {
  seed(db) {
    db.exec(`
      CREATE TABLE device_code (
        id INTEGER PRIMARY KEY, mb_id INTEGER, code TEXT, fails INTEGER DEFAULT 0, state TEXT DEFAULT 'open', at INTEGER
      );
      CREATE TABLE friend_request (
        id INTEGER PRIMARY KEY, friend_id INTEGER, poll_key TEXT, signed_token TEXT, code TEXT,
        status TEXT DEFAULT 'waiting', at INTEGER
      );
    `);
  },
  endpoints: [
    openPost('auth/messenger-otp/request', ({ body, db }) => {
      const member = memberByPhone(db, sentText(body.phone));
      if (!member) return refuse(400, { error: 'APP_NOT_INSTALLED_OR_DEVICE_NOT_REGISTERED' });
      const latest = db.prepare('SELECT MAX(at) AS at FROM device_code WHERE mb_id = ?').get(member.mb_id);
      if (Date.now() - Number(latest?.at) < AGAIN_AFTER_MS) return refuse(429, { error: 'RATE_LIMIT_60S' });
      const code = newCode();
      const { lastInsertRowid } = db
        .prepare('INSERT INTO device_code (mb_id, code, at) VALUES (?, ?, ?)')
        .run(member.mb_id, code, Date.now());
      const requestId = Number(lastInsertRowid);
      const message = `퀼로라 인증번호는 [${code}]입니다.`;
      sendPush(db, member.mb_id, { type: 'SIGNUP_AUTH', requestId, title: '본인 인증', message });
      return ok({ requestId });
    }),
    openPost('auth/messenger-otp/verify', ({ body, db }) => {
      const asked = db.prepare('SELECT * FROM device_code WHERE id = ?').get(Number(body.requestId)) as
        | CodeRow
        | undefined;
      if (asked?.state !== 'open') return refuse(400, { error: 'INVALID_STATE' });
      if (Date.now() - asked.at > CODE_LIFE_MS) return refuse(400, { error: 'OTP_EXPIRED' });
      if (asked.fails >= MOST_FAILS) return refuse(429, { error: 'RATE_LIMIT_5_FAILS' });
      if (asked.code !== body.code) {
        db.prepare('UPDATE device_code SET fails = fails + 1 WHERE id = ?').run(asked.id);
        return refuse(400, { error: 'OTP_INVALID' });
      }
      db.prepare("UPDATE device_code SET state = 'verified' WHERE id = ?").run(asked.id);
      return ok({ success: true });
    }),

    openPost('auth/messenger/requestVerification', ({ body, db }) => {
      const friend = db.prepare('SELECT mb_id FROM member WHERE mb_id = ?').get(Number(body.targetUserId));
      if (!friend) return refuse(404, { ok: false, message: '해당 회원번호의 친구를 찾을 수 없습니다.' });
      const latest = db
        .prepare('SELECT MAX(at) AS at FROM friend_request WHERE friend_id = ?')
        .get(Number(friend.mb_id));
      if (Date.now() - Number(latest?.at) < AGAIN_AFTER_MS) {
        return refuse(429, { ok: false, message: '방금 인증 요청을 보낸 친구입니다. 1분 뒤에 다시 시도해 주세요.' });
      }
      const [pollKey, token, code] = [randomUUID(), randomUUID(), newCode()];
      const { lastInsertRowid } = db
        .prepare('INSERT INTO friend_request (friend_id, poll_key, signed_token, code, at) VALUES (?, ?, ?, ?, ?)')
        .run(Number(friend.mb_id), pollKey, token, code, Date.now());
      const requestId = Number(lastInsertRowid);
      const title = sentText(body.requesterName);
      sendPush(db, Number(friend.mb_id), { type: 'signup_verification', requestId, token, otpCode: code, title });
      return ok({ ok: true, requestId, pollKey });
    }),
    openGet('auth/messenger/verificationStatus/:requestId', ({ params, query, db }) => {
      const request = requestOf(db, params.requestId);
      if (!request || request.poll_key !== query.pollKey) return refuse(403, { ok: false });
      if (isOver(request)) return ok({ status: 'expired' });
      return ok({ status: request.status, ...(request.status === 'approved' && { otpCode: request.code }) });
    }),
    openPost('auth/messenger/markOpened', (request) => answerRequest(request, 'opened')),
    post('api/auth/send-otp', ({ body, member }) =>
      body.phone === member?.mb_phonenumber ? sendCode({ phoneNumber: body.phone }) : refuse(400, MISMATCH),
    ),
    post('api/auth/verify-otp', ({ body, member }) => {
      if (body.phone !== member?.mb_phonenumber) return refuse(400, MISMATCH);
      return body.code === CODE ? ok({ ok: true }) : refuse(400, { ok: false, message: 'otp_mismatch' });
    }),
    post('auth/messenger/approveVerification', (request) => answerRequest(request, 'approved')),
    post('auth/messenger/rejectVerification', (request) => answerRequest(request, 'rejected')),
  ],
};
