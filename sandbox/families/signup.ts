import { type Family, ok, openPost, refuse, textOf } from '../family.ts';
import { logIn, memberByPhone } from '../members.ts';
import { isProved, spendProof } from '../smsCodes.ts';

export const family: Family = {
  endpoints: [
    openPost('signupQuick', ({ body, db }) => {
      const phone = textOf(body.phoneNumber);
      const name = textOf(body.name).trim();
      const password = textOf(body.password);
      // Before the proof, which is used up when the answer to a first try got lost.
      if (memberByPhone(db, phone)) return refuse(409, { ok: false, message: 'duplicate_phone' });
      if (!isProved(db, phone, body.verificationProof, 'signup')) {
        return refuse(403, { ok: false, message: '휴대폰 인증을 다시 진행해주세요.' });
      }
      if (body.termsService !== true || body.termsPrivacy !== true || body.termsLocation !== true) {
        return refuse(400, { ok: false, message: '필수 약관에 동의해주세요.' });
      }
      if (!name || password.length < 8 || password !== body.passwordCheck) {
        return refuse(400, { ok: false, message: '이름과 비밀번호를 확인해주세요.' });
      }
      const { lastInsertRowid } = db
        .prepare('INSERT INTO member (mb_phonenumber, mb_name, mb_nick, password) VALUES (?, ?, ?, ?)')
        .run(phone, name, name, password);
      spendProof(db, body.verificationProof);
      return ok(logIn(db, Number(lastInsertRowid)));
    }),
  ],
};
