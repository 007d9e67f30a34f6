import type { DatabaseSync } from 'node:sqlite';
import { isUnder14 } from '../../src/core/values/validate.ts';
import { ok, refuse, sentText } from '../server/family.ts';
import { recallPayments } from './formerMembers.ts';
import { logIn, memberByPhone } from './members.ts';
import { isProved, spendProof } from './smsCodes.ts';

type Form = Readonly<Record<string, unknown>>;

/** From then on shops may send the member their news. */
export const agreeToNews = (db: DatabaseSync, memberId: number) =>
  db.prepare('INSERT OR IGNORE INTO broadcast_consent VALUES (?)').run(memberId);

/** Opens an account for a proved number and given consents, and logs in; whatever is missing is the refusal. */
export function openAccount(db: DatabaseSync, form: Form, { password = '', kakaoId = '' }) {
  const phone = sentText(form.phoneNumber);
  const name = sentText(form.name).trim();
  if (!/^01\d{8,9}$/.test(phone)) return refuse(400, { ok: false, message: '휴대폰 번호를 확인해주세요.' });
  // Before the proof, which is used up when the answer to a first try got lost.
  if (memberByPhone(db, phone)) return refuse(409, { ok: false, message: 'duplicate_phone' });
  if (!isProved(db, phone, form.verificationProof, 'signup')) {
    return refuse(403, { ok: false, message: '휴대폰 인증을 다시 진행해주세요.' });
  }
  if (isUnder14(sentText(form.birthDate))) return refuse(400, { ok: false, message: '만 14세부터 가입할 수 있어요.' });
  if (form.termsService !== true || form.termsPrivacy !== true || form.termsLocation !== true) {
    return refuse(400, { ok: false, message: '필수 약관에 동의해주세요.' });
  }
  const { lastInsertRowid } = db
    .prepare(
      `INSERT INTO member (mb_phonenumber, mb_name, mb_nick, mb_email, mb_gender, mb_birth_date, password, kakao_id)
       VALUES (?, ?, ?, ?, ?, ?, ?, ?)`,
    )
    .run(phone, name, name, sentText(form.email), sentText(form.gender), sentText(form.birthDate), password, kakaoId);
  const memberId = Number(lastInsertRowid);
  if (form.termsMarketing === true) agreeToNews(db, memberId);
  recallPayments(db, memberId, phone);
  spendProof(db, form.verificationProof);
  return ok(logIn(db, memberId));
}
