import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { UserInfo } from '../../src/core/records/member.ts';
import type { SandboxMember } from '../server/family.ts';
import { isSealed, seal } from './sealedPasswords.ts';

export const DEMO_PASSWORD = 'quillora-2027!';

export const DEMO_ACCOUNTS = [
  {
    phone: '01010000001',
    id: 1001,
    name: '김하늘',
    nick: '하늘',
    points: 1000,
    about: '1,000포인트를 가진 회원',
  },
  {
    phone: '01010000002',
    id: 1002,
    name: '이바다',
    nick: '바다',
    points: 320,
    about: '출금 계좌가 있는 김하늘의 친구',
  },
  { phone: '01010000003', id: 1003, name: '박사장', nick: '정자동빵집', points: 0, about: '승인된 광고주' },
  { phone: '01010000004', id: 1004, name: '최노을', nick: '노을', points: 80, about: '카카오로 가입한 회원' },
] as const;

const ACCESS_LIFE_MS = 30 * 60_000;
const REFRESH_LIFE_MS = 14 * 24 * 60 * 60_000;

export function seedMembers(db: DatabaseSync): void {
  db.exec(`
    CREATE TABLE member (
      mb_id INTEGER PRIMARY KEY AUTOINCREMENT, mb_phonenumber TEXT UNIQUE, mb_name TEXT, mb_nick TEXT, mb_email TEXT DEFAULT '',
      mb_photo TEXT DEFAULT '', mb_background_photo TEXT DEFAULT '', mb_state_message TEXT DEFAULT '', mb_acct_bank TEXT, mb_acct_num TEXT, password TEXT,
      kakao_id TEXT DEFAULT '', mb_gender TEXT DEFAULT '', mb_birth_date TEXT DEFAULT ''
    );
    CREATE TABLE session (
      id INTEGER PRIMARY KEY AUTOINCREMENT, mb_id INTEGER, access TEXT UNIQUE, access_until INTEGER, refresh TEXT UNIQUE,
      refresh_until INTEGER, former_refresh TEXT, device TEXT, is_taken INTEGER DEFAULT 0
    );
    CREATE TABLE lent_password (mb_id INTEGER PRIMARY KEY);
    CREATE TABLE member_device (mb_id INTEGER, device TEXT, PRIMARY KEY (mb_id, device));
    CREATE TABLE ledger (
      id INTEGER PRIMARY KEY, mb_id INTEGER, amount INTEGER, reason TEXT, reference TEXT, at INTEGER,
      UNIQUE (mb_id, reason, reference)
    );
  `);
  const member = db.prepare(
    'INSERT INTO member (mb_id, mb_phonenumber, mb_name, mb_nick, password, kakao_id) VALUES (?, ?, ?, ?, ?, ?)',
  );
  const password = seal(DEMO_PASSWORD);
  for (const account of DEMO_ACCOUNTS) {
    const kakao = account.id === 1004 ? 'kakao-4' : '';
    member.run(account.id, account.phone, account.name, account.nick, password, kakao);
    // Browsers have no login by Kakao: its member logs in there with a password that they never chose.
    if (kakao) db.prepare('INSERT INTO lent_password VALUES (?)').run(account.id);
    if (account.points > 0) addPoints(db, account.id, account.points, '가입 축하', 'welcome');
  }
}

/** As long as the app asks for. */
export const isPassword = (value: unknown): value is string => typeof value === 'string' && value.length >= 8;

/** The one password of an account as it is sealed, which opens the payout account as well; empty while its member has chosen none. */
export function accountPasswordOf(db: DatabaseSync, memberId: number): string {
  const row = db
    .prepare('SELECT password FROM member WHERE mb_id = ? AND mb_id NOT IN (SELECT mb_id FROM lent_password)')
    .get(memberId);
  return String(row?.password ?? '');
}

/** Answers whether it is another one than before. */
export function choosePassword(db: DatabaseSync, memberId: number, password: string): boolean {
  if (isSealed(password, accountPasswordOf(db, memberId))) return false;
  db.prepare('DELETE FROM lent_password WHERE mb_id = ?').run(memberId);
  db.prepare('UPDATE member SET password = ? WHERE mb_id = ?').run(seal(password), memberId);
  return true;
}

/** The ledger pays a reason and reference once: the second try adds nothing and answers false. */
export function addPoints(db: DatabaseSync, memberId: number, amount: number, reason: string, reference: string) {
  const done = db
    .prepare('INSERT OR IGNORE INTO ledger (mb_id, amount, reason, reference, at) VALUES (?, ?, ?, ?, ?)')
    .run(memberId, amount, reason, reference, Date.now());
  return done.changes === 1;
}

export function pointsOf(db: DatabaseSync, memberId: number): number {
  const row = db.prepare('SELECT COALESCE(SUM(amount), 0) AS total FROM ledger WHERE mb_id = ?').get(memberId);
  return Number(row?.total ?? 0);
}

export function memberByPhone(db: DatabaseSync, phone: string): SandboxMember | undefined {
  const digits = phone.replace(/\D/g, '');
  return db.prepare('SELECT * FROM member WHERE mb_phonenumber = ?').get(digits) as SandboxMember | undefined;
}

function openSession(db: DatabaseSync, memberId: number) {
  const refreshToken = `refresh-${randomUUID()}`;
  db.prepare('INSERT INTO session (mb_id, refresh) VALUES (?, ?)').run(memberId, refreshToken);
  return renewSession(db, refreshToken);
}

/**
 * The new tokens belong to the same session. The answer may get lost, so the refresh token that was shown goes on
 * counting until the new pair is first used, and brings that same pair once more: a request that comes late must not
 * take it from whoever has it already.
 */
export function renewSession(db: DatabaseSync, oldRefreshToken: string) {
  const now = Date.now();
  const unused = db.prepare('SELECT access, refresh FROM session WHERE former_refresh = ?').get(oldRefreshToken);
  if (unused) {
    db.prepare('UPDATE session SET access_until = ? WHERE former_refresh = ?').run(
      now + ACCESS_LIFE_MS,
      oldRefreshToken,
    );
    return { accessToken: String(unused.access), refreshToken: String(unused.refresh) };
  }
  const accessToken = `access-${randomUUID()}`;
  const refreshToken = `refresh-${randomUUID()}`;
  db.prepare(
    `UPDATE session SET access = ?, access_until = ?, refresh = ?, refresh_until = ?, former_refresh = refresh
     WHERE refresh = ?`,
  ).run(accessToken, now + ACCESS_LIFE_MS, refreshToken, now + REFRESH_LIFE_MS, oldRefreshToken);
  return { accessToken, refreshToken };
}

/** Tabs of one browser share a session, and so are one device. */
export const sessionOfAccess = (db: DatabaseSync, token: string) =>
  db.prepare('SELECT id FROM session WHERE access = ?').get(token)?.id;

export const isOpenSession = (db: DatabaseSync, id: number): boolean =>
  db.prepare('SELECT 1 FROM session WHERE id = ?').get(id) !== undefined;

/** From now on this device may ask where else its member is logged in. */
export function knowDevice(db: DatabaseSync, memberId: number, device: string, session: number): void {
  db.prepare('INSERT OR IGNORE INTO member_device VALUES (?, ?)').run(memberId, device);
  db.prepare('UPDATE session SET device = ? WHERE id = ?').run(device, session);
}

/**
 * The member has logged in on this device. A phone that was lost may be switched off, and hears nothing of it: its
 * session opens nothing any more, and is only told who has it now.
 */
export const takeSessionsOver = (db: DatabaseSync, memberId: number, device: string, session: number) =>
  db
    .prepare('UPDATE session SET is_taken = 1 WHERE mb_id = ? AND device <> ? AND id <> ?')
    .run(memberId, device, session);

/** A phone that is asleep holds the member's session all the same. */
export const isLoggedInElsewhere = (db: DatabaseSync, memberId: number, device: string): boolean =>
  db
    .prepare('SELECT 1 FROM session WHERE mb_id = ? AND device <> ? AND NOT is_taken AND refresh_until > ?')
    .get(memberId, device, Date.now()) !== undefined;

/** Whose session this was, before they logged in on another device. */
export function formerMemberOf(db: DatabaseSync, token: string): number | undefined {
  const session = db.prepare('SELECT mb_id FROM session WHERE access = ? AND is_taken').get(token);
  return session && Number(session.mb_id);
}

export const isKnownDevice = (db: DatabaseSync, memberId: number, device: string): boolean =>
  db.prepare('SELECT 1 FROM member_device WHERE mb_id = ? AND device = ?').get(memberId, device) !== undefined;

export const bearerOf = ({ authorization = '' }: { authorization?: string }) =>
  authorization.replace(/^bearer\s+/i, '');

export function memberOfAccess(db: DatabaseSync, token: string): SandboxMember | undefined {
  db.prepare('UPDATE session SET former_refresh = NULL WHERE access = ? AND former_refresh IS NOT NULL').run(token);
  return db
    .prepare(
      'SELECT m.* FROM session s JOIN member m USING (mb_id) WHERE s.access = ? AND s.access_until > ? AND NOT is_taken',
    )
    .get(token, Date.now()) as SandboxMember | undefined;
}

export function memberOfRefresh(db: DatabaseSync, token: string): SandboxMember | undefined {
  return db
    .prepare(
      'SELECT m.* FROM session s JOIN member m USING (mb_id) WHERE ? IN (refresh, former_refresh) AND refresh_until > ?',
    )
    .get(token, Date.now()) as SandboxMember | undefined;
}

/** Either token names the session, also when it has expired. Answers whose it was, and whether it still was theirs. */
export function closeSession(db: DatabaseSync, accessToken: string, refreshToken = '') {
  const closed = db
    .prepare('DELETE FROM session WHERE access = ? OR ? IN (refresh, former_refresh) RETURNING mb_id, is_taken')
    .get(accessToken, refreshToken);
  return closed && { memberId: Number(closed.mb_id), isTaken: closed.is_taken === 1 };
}

interface StoredMember extends UserInfo {
  password: string;
  kakao_id: string;
  mb_state_message: string;
}

/** Whoever is given a former member's number, and with it their account, reads no more than the end of this. */
export const maskAccount = (number: string): string => number.replace(/\d(?=(?:\D*\d){4})/g, '*');

/** The member record as login and verification answer it. */
export function userInfoOf(db: DatabaseSync, memberId: number): UserInfo {
  const row = db.prepare('SELECT * FROM member WHERE mb_id = ?').get(memberId) as unknown as StoredMember;
  const { password: _password, kakao_id: mb_sns_id, mb_state_message: mb_message, ...open } = row;
  const mb_acct_num = row.mb_acct_num && maskAccount(row.mb_acct_num);
  return { ...open, mb_acct_num, mb_sns_id, mb_message, mb_point: pointsOf(db, memberId) };
}

/** What every way to log in answers. */
export const logIn = (db: DatabaseSync, memberId: number) => ({
  ok: true,
  ...openSession(db, memberId),
  userInfo: userInfoOf(db, memberId),
});
