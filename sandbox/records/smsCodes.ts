import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { SCSendPhoneAuth, SCVerifyPhoneAuth } from '../../src/core/wire/rest/signup.ts';
import { ok, refuse, type SandboxAnswer, sentText } from '../server/family.ts';

/** Nobody gets a text message from a server on one's own desk: this is the code of every number. */
export const CODE = '123456';
/** A code that came too late. */
const EXPIRED_CODE = '000000';
/** A number that has asked for too many codes. */
const TIRED_PHONE = '01099990000';
const PROOF_LIFE_MS = 10 * 60_000;

export type CodePurpose = 'signup' | 'findId' | 'resetPassword';

interface Asked {
  readonly phoneNumber?: unknown;
  readonly code?: unknown;
}

export const createProofs = (db: DatabaseSync) =>
  db.exec('CREATE TABLE phone_proof (proof TEXT PRIMARY KEY, phone TEXT, purpose TEXT, at INTEGER)');

export const sendCode = ({ phoneNumber }: Asked): SandboxAnswer<Partial<SCSendPhoneAuth> & { message?: string }> =>
  sentText(phoneNumber) === TIRED_PHONE
    ? refuse(403, { ok: false, message: 'rate_limited', retryAfterSec: 30 })
    : ok({ ok: true, success: true, channel: 'sms', expiresIn: 180 });

/** The right code is worth a proof, which counts once, for this number and purpose alone. */
export function checkCode(
  db: DatabaseSync,
  { phoneNumber, code }: Asked,
  purpose: CodePurpose,
): SandboxAnswer<Partial<SCVerifyPhoneAuth>> {
  if (code === EXPIRED_CODE) return refuse(404, { ok: false, code: 'OTP_EXPIRED' });
  if (code !== CODE) return refuse(409, { ok: false, code: 'OTP_INVALID' });
  const verificationProof = randomUUID();
  db.prepare('INSERT INTO phone_proof VALUES (?, ?, ?, ?)').run(
    verificationProof,
    sentText(phoneNumber),
    purpose,
    Date.now(),
  );
  return ok({ ok: true, verified: true, verificationProof });
}

/** Whether a proof holds, without using it up. */
export const isProved = (db: DatabaseSync, phone: string, proof: unknown, purpose: CodePurpose): boolean =>
  db
    .prepare('SELECT 1 FROM phone_proof WHERE proof = ? AND phone = ? AND purpose = ? AND at > ?')
    .get(sentText(proof), phone, purpose, Date.now() - PROOF_LIFE_MS) !== undefined;

export const spendProof = (db: DatabaseSync, proof: unknown) =>
  db.prepare('DELETE FROM phone_proof WHERE proof = ?').run(sentText(proof));
