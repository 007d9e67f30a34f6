import { openAccount } from '../accounts.ts';
import { type Family, ok, openPost, post, refuse, textOf } from '../family.ts';

export const family: Family = {
  endpoints: [
    openPost('signupQuick', ({ body, db }) => {
      const password = textOf(body.password);
      if (!textOf(body.name).trim() || password.length < 8 || password !== body.passwordCheck) {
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
