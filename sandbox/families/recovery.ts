/*
 * Gives members without a session their login id back or lets them choose a new password. Each way
 * has three steps: a code is sent to a registered number, checking it yields a proof, and the last
 * request brings number and proof together. The two purposes, findId and resetPassword, are kept
 * apart, and each last step asks for a proof of its own purpose.
 */
import { choosePassword, isPassword, memberByPhone } from '../records/members.ts';
import { checkCode, isProved, sendCode, spendProof } from '../records/smsCodes.ts';
import { type Family, ok, openPost, refuse, sentText } from '../server/family.ts';

const JOINED = '2026-03-02T09:00:00.000Z';

/** For members who can't log in: the proof of their number is all that counts. */
export const family: Family = {
  endpoints: [
    ...(['sendFindIDPhoneAuth', 'sendResetPasswordPhoneAuth'] as const).map((path) =>
      openPost(path, ({ body, db }) =>
        memberByPhone(db, sentText(body.phoneNumber))
          ? sendCode(body)
          : refuse(404, { ok: false, message: 'phone_not_registered' }),
      ),
    ),
    openPost('verifyFindIdPhoneAuth', ({ body, db }) => checkCode(db, body, 'findId')),
    openPost('verifyResetPasswordPhoneAuth', ({ body, db }) => checkCode(db, body, 'resetPassword')),
    openPost('auth/find-id', ({ body, db }) => {
      const member = memberByPhone(db, sentText(body.phoneNumber));
      // An unknown number and a missing proof get the same answer.
      if (!member || !isProved(db, member.mb_phonenumber, body.verificationProof, 'findId')) {
        return refuse(404, { ok: false, message: 'not_found' });
      }
      return ok({ ok: true, id: member.mb_phonenumber, idType: 'phone', createdAt: JOINED });
    }),
    openPost('resetPassword', ({ body, db, hangUp }) => {
      const member = memberByPhone(db, sentText(body.phoneNumber));
      const password = body.changedPassword;
      if (!member || !isProved(db, member.mb_phonenumber, body.verificationProof, 'resetPassword')) {
        return refuse(404, { ok: false, message: 'verification_expired' });
      }
      if (!isPassword(password) || password !== body.changedPasswordCheck) {
        return refuse(400, { ok: false, message: 'invalid_password' });
      }
      if (!choosePassword(db, member.mb_id, password)) {
        return refuse(409, { ok: false, message: 'same_as_current_password' });
      }
      // Spent only once the password has changed. The refusals above leave the proof as it is, so
      // the member can try another password without a new code.
      spendProof(db, body.verificationProof);
      // Ends all sessions, because somebody else may have known the old password.
      db.prepare('DELETE FROM session WHERE mb_id = ?').run(member.mb_id);
      hangUp();
      return ok({ ok: true });
    }),
  ],
};
