/*
 * Checks how a way of selling becomes a rate, a price and a sentence in the shared registration
 * form, and which changes make an earlier decision lapse. Each test starts from a 10,000-won menu
 * item at 30% off, changes it through the exported functions and reads it back.
 */
import { readForm, resetForm, writeForm } from '../formFields';
import { followOwnTitle, noteProposedDiscount } from '../title/proposedDiscount';
import { chooseKioskMenu } from './chooseKioskMenu';
import { applyDiscountRate } from './discount';
import { termsOf } from './offerOf';
import {
  audienceKeyOf,
  beginMenuSale,
  chooseAudience,
  chooseSaleCondition,
  customersIn,
  decisionOf,
  EVENT_ADD3_SALE_CONDITIONS,
  offerToAll,
  offerToSome,
  paidAmountOf,
  recordSale,
  saleKeyOf,
} from './saleCondition';

beforeEach(() => {
  resetForm();
  chooseKioskMenu({ id: 'm1', name: '아메리카노', unitPrice: 10_000 });
  beginMenuSale();
  applyDiscountRate('30');
});

// A bundle has two amounts: the total paid, and salePrice for one item after the rate. 2+1 costs
// 20,000 won, while 33% off 10,000 gives 6,700.
test.each([
  ['가격 할인', '7,000', '30', '7000', '10,000원 상품을 30% 할인해 7,000원에 판매하기로 했어요.'],
  ['1+1', '10,000', '50', '5000', '10,000원에 1+1로 제공하기로 했어요.'],
  ['2+1', '20,000', '33', '6700', '20,000원에 2+1로 제공하기로 했어요.'],
  ['무료 제공', '0', '100', '0', '고객에게 무료로 제공하기로 했어요.'],
])('%s: the customer pays %s won', (label, paid, salePercent, salePrice, decision) => {
  const condition = EVENT_ADD3_SALE_CONDITIONS.find((known) => known.label === label);
  if (condition) chooseSaleCondition(condition);
  const form = readForm();
  expect(form).toMatchObject({ salePercent, salePrice });
  expect([paidAmountOf(form), decisionOf(form)]).toEqual([paid, decision]);
});

test('a decision holds until something that it was about changes', () => {
  const sale = saleKeyOf(readForm());
  const audience = audienceKeyOf(readForm());
  // chooseAudience raises 0 to 1, hence the single customer in the sentence below. The sale key
  // leaves the audience out.
  chooseAudience('limited', 0);
  expect(saleKeyOf(readForm())).toBe(sale);
  expect(audienceKeyOf(readForm())).not.toBe(audience);
  applyDiscountRate('35');
  expect(saleKeyOf(readForm())).not.toBe(sale);

  noteProposedDiscount();
  expect(recordSale()).toMatch(
    /^아메리카노는 선착순 1명에게 35퍼센트 할인 조건으로 결정했어요. 고객 결제 금액은 6,500원입니다./,
  );
  expect(readForm().submissionMeta.ownerConfirmedFields).toMatchObject({
    promotionType: 'percent',
    salePrice: '6500',
    benefitAudienceLimit: 1,
  });
  writeForm({ title: '첫 출근 응원해요' });
  followOwnTitle();
  expect(readForm().salePercent).toBe('35');
});

test('an offer for some becomes everybody’s only as a whole, and goes back', () => {
  const forSome = { off: null, who: 'some', words: '첫 방문 30%' } as const;
  offerToSome(forSome);
  expect(readForm()).toMatchObject({ salePrice: '10000' });
  // The words name one rate and nothing else, so 30% becomes everybody's discount and the words
  // are cleared.
  offerToAll();
  expect(readForm()).toMatchObject({ salePercent: '30', salePrice: '7000' });
  expect(termsOf(readForm())).toEqual({ off: { percent: 30 }, who: 'all', words: '' });
  offerToSome(forSome);
  expect(termsOf(readForm())).toEqual(forSome);

  offerToSome({ ...forSome, words: '두 개 사면 쿠키' });
  offerToAll();
  expect(readForm().salePercent).toBe('');
});

// Empty text counts as 0, while null means no single number. A comma needs three digits after it,
// and six digits are the limit.
test.each([
  ['30', 30],
  [' 1,000명', 1000],
  ['', 0],
  ['10~20', null],
  ['2.5', null],
  ['10,20', null],
  ['1234567', null],
])('“%s” names %s customers', (typed, count) => expect(customersIn(typed)).toBe(count));
