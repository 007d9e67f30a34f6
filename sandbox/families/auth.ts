import { type Family, ok, openPost, post, refuse, textOf } from '../family.ts';
import { closeSession, memberByPhone, memberOfRefresh, openSession, userInfoOf } from '../members.ts';

export const family: Family = {
  endpoints: [
    openPost('login', ({ body, db }) => {
      const member = memberByPhone(db, textOf(body.phone || body.id || body.mb_phonenumber));
      const row = member && db.prepare('SELECT password FROM member WHERE mb_id = ?').get(member.mb_id);
      if (!member || row?.password !== body.password) return refuse(401, { ok: false, code: 'LOGIN_INVALID' });
      return ok({ ok: true, ...openSession(db, member.mb_id), userInfo: userInfoOf(db, member.mb_id) });
    }),
    openPost('refresh', ({ headers, body, db }) => {
      const token = headers.refresh ?? textOf(body.refreshToken);
      const member = memberOfRefresh(db, token);
      if (!member) return refuse(401, { ok: false, code: 'REFRESH_SESSION_INVALID' });
      const asked = textOf(body.id);
      if (asked && asked !== String(member.mb_id)) return refuse(401, { ok: false, code: 'REFRESH_IDENTITY_MISMATCH' });
      closeSession(db, token);
      return ok({ ok: true, ...openSession(db, member.mb_id) });
    }),
    openPost('verifyLoginInfo', ({ headers, db }) => {
      const member = memberOfRefresh(db, headers.refresh ?? '');
      if (!member) return refuse(401, { ok: false });
      closeSession(db, headers.refresh ?? '');
      return ok({ ok: true, ...openSession(db, member.mb_id), userInfo: userInfoOf(db, member.mb_id) });
    }),
    post('logout', ({ headers, db }) => {
      closeSession(db, (headers.authorization ?? '').replace(/^bearer\s+/i, ''));
      return ok({ ok: true });
    }),
  ],
};
