/*
 * Plays the payment gateway and the shop's two payment checks for the sandbox. The payment records
 * in the database are the shared state: paying at the gateway writes one and hands back its
 * `imp_uid`, and the shop's endpoints later look that id up among the logged-in member's own
 * payments. A card-like payment is then confirmed against the expected balance, while a waiting
 * one is answered with the bank account to pay into.
 */
import { AD_PACKAGE_AMOUNTS } from '../../src/core/constants/adPackages.ts';
import { CHECKOUT_HTML, RETURN_HTML } from '../checkoutPage.ts';
import { endPayment, isTaken, isWaiting, paymentOf, settlePayments, takePayment } from '../records/payments.ts';
import { type Endpoint, type Family, ok, openFile, post, refuse, sentText } from '../server/family.ts';

const DAY_S = 86_400;

const page = (html: string) => ({ status: 200, type: 'text/html; charset=utf-8', body: html });

/** The gateway's own address: it knows no members, only what the shop told it of them. */
const pay: Endpoint = {
  method: 'POST',
  path: 'checkout/pay',
  open: true,
  handle: ({ body, db }) => {
    const memberId = Number(body.custom_data);
    const amount = Number(body.amount);
    // Written as a negated comparison so that NaN, which a missing or non-numeric `custom_data`
    // gives, is refused along with zero and negative ids.
    if (!(memberId > 0) || !AD_PACKAGE_AMOUNTS.includes(amount))
      return refuse(400, { message: '결제 정보를 확인해 주세요.' });
    const method = body.pay_method === 'vbank' ? 'vbank' : 'card';
    return ok<unknown>({ imp_uid: takePayment(db, memberId, amount, method) });
  },
};

export const family: Family = {
  endpoints: [
    openFile('checkout', () => page(CHECKOUT_HTML)),
    openFile('checkout/return', () => page(RETURN_HTML)),
    pay,
    post('checkPayment', ({ body, db, member }) => {
      const memberId = member?.mb_id ?? 0;
      const payment = paymentOf(db, memberId, sentText(body.impUid));
      // A payment that still waits is answered like an unknown one; only `checkVbank` shows it.
      if (!payment || isWaiting(payment)) return refuse(404, { message: '결제 내역이 없습니다.' });
      const { imp_uid: impUid, money, status } = payment;
      // A repeated request gets the same answer, because the first one may have got lost.
      if (status === 'paid') return ok({ impUid });
      // The balance is compared strictly, so it must match the stored money in type as well as in
      // amount.
      const mayBuy = isTaken(payment) && money === body.balance;
      // The payment is ended whether or not it may buy; a refusal here therefore also goes through
      // `endPayment`.
      return endPayment(db, payment, mayBuy) ? ok({ impUid }) : refuse(403, { message: '승인할 수 없는 결제입니다.' });
    }),
    post('checkVbank', ({ body, db, member }) => {
      // Settling comes before the lookup so that the waiting check below sees the state it leaves.
      settlePayments(db);
      const payment = paymentOf(db, member?.mb_id ?? 0, sentText(body.impUid));
      if (!payment || !isWaiting(payment)) return refuse(404, { message: '가상계좌가 없습니다.' });
      const { money: amount, at } = payment;
      // `at` is in milliseconds and the answer in whole seconds: three days add 259,200 to it.
      const endDate = Math.floor(at / 1000) + 3 * DAY_S;
      return ok({ holder: '퀼로라(체험용)', bankName: '국민은행', bankNum: '790-1234-567890', endDate, amount });
    }),
  ],
};
