import { openAccount } from '../records/accounts.ts';
import { isPassword } from '../records/members.ts';
import { seal } from '../records/sealedPasswords.ts';
import { type Family, ok, openPost, post, refuse, sentText } from '../server/family.ts';

export const family: Family = {
  endpoints: [
    openPost('signupQuick', ({ body, db }) => {
      const { password, passwordCheck } = body;
      if (!sentText(body.name).trim() || !isPassword(password) || password !== passwordCheck) {
        return refuse(400, { ok: false, message: '이름과 비밀번호를 확인해주세요.' });
      }
      return openAccount(db, body, { password: seal(password) });
    }),
    post('complete-onboarding', ({ body, member }) =>
      String(body.userId) === String(member?.mb_id) && sentText(body.address)
        ? ok({ ok: true })
        : refuse(400, { ok: false }),
    ),
  ],
};
