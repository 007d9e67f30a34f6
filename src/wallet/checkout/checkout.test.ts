/*
 * Checks the checkout's logic without a screen: how a result is read and judged, what a payment
 * request holds, which addresses may open an app, when a virtual account may be shown, and how the
 * second gateway's form is spelled. The links module keeps its record in memory, so the test can
 * see what was opened.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { outside } from '@/platform/links.memory';
import { recommendedSelection } from '../packages/packageChoice';
import { hectoForm } from './hectoForm';
import { openPaymentApp, readIntent } from './openPaymentApp';
import { buildPaymentData, RETURN_PAGE } from './paymentRequest';
import { endingOf, resultInAddress } from './paymentResult';
import { wholeAccount } from './virtualAccount';

// Success may be a boolean or text. 'false' is a non-empty string and so truthy, yet it has to
// count as a failure. Success without an imp_uid isn't enough either: a card payment has failed, a
// virtual account is missing.
test.each([
  ['card', { success: true, imp_uid: 'imp_1' }, { is: 'taken', impUid: 'imp_1' }],
  ['card', { success: true }, { is: 'failed' }],
  ['card', { success: 'false', imp_uid: 'imp_1' }, { is: 'failed' }],
  ['card', { imp_success: false, error_msg: 'no app' }, { is: 'failed' }],
  ['vbank', { success: 'true', imp_uid: 'imp_1' }, { is: 'account', impUid: 'imp_1' }],
  ['vbank', { success: true }, { is: 'noAccount' }],
] as const)('by %s the result %j ends so', (method, result, ending) =>
  expect(endingOf(result, method)).toEqual(ending),
);

// The return address must be the address itself. Found inside another page's query, or with one
// more letter at its end, it yields null.
test('only the return address holds a result', () => {
  expect(resultInAddress(`${RETURN_PAGE}?success=true&imp_uid=imp_1`)).toEqual({ success: 'true', imp_uid: 'imp_1' });
  expect(resultInAddress(`https://elsewhere.example/?to=${RETURN_PAGE}?success=true`)).toBeNull();
  expect(resultInAddress(`${RETURN_PAGE}s?success=true`)).toBeNull();
});

// The name is a single space, so blank must count as missing just as empty does. An order without
// a member id ends in "guest".
test('a member without name, number and address can pay all the same', () => {
  const chosen = recommendedSelection(5000);
  if (!chosen) throw new Error('no package');
  const request = buildPaymentData(chosen, 'card', { id: '', name: ' ', phone: '', mail: '' });
  expect(request).toMatchObject({
    name: '베이직 패키지',
    amount: 5000,
    buyer_name: '퀼로라',
    buyer_tel: '01000000000',
  });
  expect(request.merchant_uid).toMatch(/^adpkg_\d+_guest$/);
  expect(request.buyer_email).toMatch(/^no-reply@./);
});

test('the page opens the apps of banks, but no file and no code', async () => {
  expect(readIntent('intent://pay?x=1#Intent;scheme=bankpay;package=com.bank.pay;end')).toEqual({
    appAddress: 'bankpay://pay?x=1',
    packageId: 'com.bank.pay',
  });
  // The schemes file and javascript are listed as well, so their refusal can't come from a missing
  // app. Of three calls one opens something, and the other two leave a notice each.
  outside.schemes = ['bankpay', 'file', 'javascript'];
  await openPaymentApp('intent:bankpay://pay?x=1#Intent;package=com.bank.pay;end');
  await openPaymentApp('intent://sdcard/x#Intent;scheme=file;end');
  await openPaymentApp('javascript:alert(1)');
  expect(outside.opened).toEqual(['bankpay://pay?x=1']);
  expect(readAtom(noticesState)).toHaveLength(2);
});

const ACCOUNT = { holder: '퀼로라', bankName: '국민은행', bankNum: '790-1', endDate: 1_740_787_500, amount: 5000 };
/**
 * Now is in milliseconds, endDate in seconds: 1_740_787_499_000 is one second before the account's
 * deadline. That deadline is 00:05 UTC, shown as 09:05 in Korean time.
 */
const NOW = 1_740_787_499_000;

test('an account is shown only when all is there that a deposit needs', () => {
  expect(wholeAccount(ACCOUNT, NOW)).toMatchObject({ bankNum: '790-1', deadline: '2025. 3. 1. 09:05' });
  const broken = [{ amount: 0 }, { holder: '' }, { endDate: null }];
  for (const part of broken) expect(wholeAccount({ ...ACCOUNT, ...part }, NOW)).toBeNull();
  // A deadline equal to the present moment is already over, and it is told apart from an
  // incomplete account, which gives null.
  expect(wholeAccount({ ...ACCOUNT, endDate: 1_740_787_499 }, NOW)).toBe('over');
});

test('the second gateway is sent every field in its own spelling, and in its order', () => {
  const payment = {
    mchtId: 'm',
    method: 'card',
    trdDt: '1',
    trdTm: '2',
    mchtTrdNo: 'n&1',
    trdAmt: '5',
    pktHash: 'a+b=',
  };
  // The "&" in n&1 must become %26, or it would start a new field. The package name would begin
  // with %EB, so the %ED shows that mchtName holds something else.
  const form = hectoForm(payment, '베이직 패키지', 7);
  expect(form).toMatch(/^mchtId=m&method=card&trdDt=1&trdTm=2&mchtTrdNo=n%261&mchtName=%ED/);
  expect(form).toContain('&pktHash=a%2Bb%3D&scheme=QUILLORA%3A%2F%2F&mchtParam=7');
});
