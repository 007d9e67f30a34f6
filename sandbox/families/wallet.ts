import { randomUUID } from 'node:crypto';
import { LEAST_PAYOUT } from '../../src/core/constants/payout.ts';
import { isRow } from '../../src/core/values/read.ts';
import { accountPasswordOf, choosePassword, isPassword, pointsOf } from '../records/members.ts';
import { seedPasswordTries, tryPassword } from '../records/passwordTries.ts';
import { paymentsOf, seedPayments } from '../records/payments.ts';
import { creditsOf, seedPayouts, usesOf, withdraw, withdrawalsOf, withdrawnBy } from '../records/payouts.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';

const RECENT = 5;
/** So long after their password members can register an account. */
const CONFIRMED_MS = 30 * 60_000;

export const family: Family = {
  seed(db) {
    db.exec('CREATE TABLE payout_confirmed (mb_id INTEGER PRIMARY KEY, at INTEGER)');
    seedPasswordTries(db);
    seedPayouts(db);
    seedPayments(db);
  },
  endpoints: [
    post('loadPointLog', ({ db, member }) => ok({ pointLog: creditsOf(db, member?.mb_id ?? 0) })),
    post('loadRecentPointLog', ({ db, member }) =>
      ok({ pointLog: creditsOf(db, member?.mb_id ?? 0).slice(0, RECENT) }),
    ),
    post('loadWithdrawLog', ({ db, member }) => ok({ withdrawLog: withdrawalsOf(db, member?.mb_id ?? 0) })),
    post('loadRecentWithdrawLog', ({ db, member }) =>
      ok({ withdrawLog: withdrawalsOf(db, member?.mb_id ?? 0).slice(0, RECENT) }),
    ),
    post('loadPaymentHistory', ({ db, member }) => ok({ paymentHistory: paymentsOf(db, member?.mb_id ?? 0) })),
    post('loadUseHistory', ({ db, member }) => {
      const useHistory = usesOf(db, member?.mb_id ?? 0).map((datetime) => ({ datetime, pay_method: '광고 잔액' }));
      return ok({ useHistory });
    }),

    post('isExistAccountPwd', ({ db, member }) => ok({ isExistPwd: accountPasswordOf(db, member?.mb_id ?? 0) !== '' })),
    post('snsLoginPasswordRegist', ({ body, db, member }) => {
      const memberId = member?.mb_id ?? 0;
      if (accountPasswordOf(db, memberId)) return refuse(403, { message: '비밀번호가 이미 있습니다.' });
      const { password, passwordCheck } = body;
      if (password !== passwordCheck) return refuse(409, { message: '비밀번호가 서로 다릅니다.' });
      if (!isPassword(password)) return refuse(400, { message: '비밀번호가 너무 짧습니다.' });
      choosePassword(db, memberId, password);
      return ok({});
    }),
    post('confirmPassword', ({ body, db, member }) => {
      const memberId = member?.mb_id ?? 0;
      const verdict = tryPassword(db, memberId, accountPasswordOf(db, memberId), body.password);
      if (verdict === 'paused') {
        return refuse(429, { message: '비밀번호를 여러 번 틀렸습니다. 5분 뒤에 다시 시도해 주세요.' });
      }
      if (verdict === 'wrong') return refuse(400, { message: '비밀번호가 다릅니다.' });
      db.prepare('INSERT OR REPLACE INTO payout_confirmed VALUES (?, ?)').run(memberId, Date.now());
      return ok({});
    }),
    post('registAccount', ({ body, db, member }) => {
      const memberId = member?.mb_id ?? 0;
      const confirmed = db.prepare('SELECT at FROM payout_confirmed WHERE mb_id = ?').get(memberId);
      if (Number(confirmed?.at ?? 0) < Date.now() - CONFIRMED_MS) {
        return refuse(403, { message: '비밀번호를 먼저 확인해 주세요.' });
      }
      const { name, number } = isRow(body.bankInfo) ? body.bankInfo : {};
      if (!sentText(name) || !/^\d[\d-]{9,20}$/.test(sentText(number))) {
        return refuse(400, { message: '계좌번호를 확인해 주세요.' });
      }
      const keep = 'UPDATE member SET mb_acct_bank = ?, mb_acct_num = ? WHERE mb_id = ?';
      db.prepare(keep).run(sentText(name), sentText(number), memberId);
      return ok({});
    }),

    post('withdrawPoint', ({ body, db, member }) => {
      const memberId = member?.mb_id ?? 0;
      const requestId = sentText(body.requestId) || randomUUID();
      // A repeated request gets the same answer, because the first one may have got lost.
      const withdrawn = withdrawnBy(db, memberId, requestId);
      if (withdrawn === body.point) return ok({});
      if (withdrawn !== undefined) return refuse(500, { message: '이미 다른 금액으로 처리된 신청입니다.' });
      const point = typeof body.point === 'number' && Number.isInteger(body.point) ? body.point : 0;
      if (point < LEAST_PAYOUT) return refuse(500, { message: `${LEAST_PAYOUT}P부터 출금할 수 있습니다.` });
      if (point > pointsOf(db, memberId)) return refuse(403, { message: '포인트가 모자랍니다.' });
      const account = db.prepare('SELECT mb_acct_num FROM member WHERE mb_id = ?').get(memberId);
      if (!account?.mb_acct_num) return refuse(500, { message: '출금 계좌를 먼저 등록해 주세요.' });
      withdraw(db, memberId, requestId, point);
      return ok({});
    }),
  ],
};
