import { openAccount } from '../records/accounts.ts';
import { isPassword } from '../records/members.ts';
import { type Family, ok, openPost, post, refuse, textOf } from '../server/family.ts';

export const family: Family = {
  endpoints: [
    openPost('signupQuick', ({ body, db }) => {
      const { password, passwordCheck } = body;
      if (!textOf(body.name).trim() || !isPassword(password) || password !== passwordCheck) {
        return refuse(400, { ok: false, message: '이름과 비밀번호를 확인해주세요.' });
      }
      return openAccount(db, body, { password });
    }),
    post('complete-onboarding', ({ body, member }) =>
      String(body.userId) === String(member?.mb_id) && textOf(body.address)
        ? ok({ ok: true })
        : refuse(400, { ok: false }),
    ),
  ],
};
