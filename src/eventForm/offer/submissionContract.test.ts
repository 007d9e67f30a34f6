/*
 * Checks how the raw values of an event form become one normalized contract for the server, or a
 * refusal with a fixed code. The first tables take the steps alone: prices, rates, rounding, menu
 * confirmation, subjects and ids. The later tests run them together through
 * `buildEventAddSubmissionContract`, which settles the subject before it reckons a price. Refusals
 * are compared as codes by way of `outcome`, or as the Korean sentence that the advertiser reads.
 */
import { EventAddContractError, getEventAddSubmissionErrorMessage } from '../contractError';
import { normalizeMenuId, validateSingleEventSubject } from '../eventSubject';
import { formOf } from '../formFields';
import { buildEventPricing, calculateDiscountPrice, normalizeDiscountRate, normalizeWonPrice } from './eventPricing';
import { buildEventAddSubmissionContract, contractInputOf } from './submissionContract';

/** What it answers, or the code with which it refuses. */
function outcome(act: () => unknown): unknown {
  try {
    return act();
  } catch (error) {
    // Any other error is handed back as the object itself, so it equals no expected code and the
    // case fails with the real cause in view.
    return error instanceof EventAddContractError ? error.code : error;
  }
}

const MENU = {
  subjectType: 'menu',
  subjectId: '1203',
  noticeTopic: null,
  canonicalSubjectKey: 'menu:1203',
  normalizedMenuIds: ['1203'],
} as const;
/**
 * A registration that goes through as it stands; the tests below change one or two fields of it.
 * Its values are untidy on purpose of the checks: ' 88 ' becomes '88', '20,000' becomes 20000 and
 * '15%' becomes 15. The ID list is copied because the readonly tuple of `MENU` doesn't fit a
 * mutable array.
 */
const SALE = {
  canonicalSubject: { ...MENU, normalizedMenuIds: ['1203'] },
  kioskId: ' 88 ',
  clientKioskDisplayedPrice: '20,000',
  originPrice: '20000',
  discountRate: '15%',
};
const SUBJECT = 'M2_EVENT_SINGLE_SUBJECT_REQUIRED';
const INVALID_PRICE = 'M2_EVENT_REGULAR_PRICE_INVALID';
const INVALID_RATE = 'M2_EVENT_DISCOUNT_RATE_INVALID';

// Spaces and leading zeros are dropped, but a unit, a sign or a fraction is refused rather than
// stripped. The largest safe integer still passes and the next one, 9007199254740992, doesn't. A
// blank price has a code of its own, apart from an invalid one.
test.each([
  [20000, 20000],
  [' 20 000 ', 20000],
  ['0012', 12],
  [Number.MAX_SAFE_INTEGER, Number.MAX_SAFE_INTEGER],
  ['9007199254740992', INVALID_PRICE],
  ['20000원', INVALID_PRICE],
  ['-100', INVALID_PRICE],
  [12.5, INVALID_PRICE],
  [true, INVALID_PRICE],
  ['  ', 'M2_EVENT_REGULAR_PRICE_REQUIRED'],
])('%j as a price to propose is %j', (price, result) => expect(outcome(() => normalizeWonPrice(price))).toBe(result));

test.each([
  [15, 15],
  [' 12.5 % ', 12.5],
  ['.5', 0.5],
  ['100', 100],
  ['5.', INVALID_RATE],
  ['1e2', INVALID_RATE],
  ['100.1', INVALID_RATE],
  ['15%%', INVALID_RATE],
  ['%', INVALID_RATE],
  [null, INVALID_RATE],
])('%j as a rate is %j', (rate, result) => expect(outcome(() => normalizeDiscountRate(rate))).toBe(result));

test('a discounted price is rounded to whole won, halves up', () => {
  // 999 at 50% is 499.5 and goes up to 500; 9999 at 33% is 6699.33 and goes down to 6699. Rates of
  // 0 and 100 are the two ends: the full price, and nothing.
  const prices = [[999, 50], [9999, 33], [10000, 12.5], [12345, 0], [12345, 100]]; // biome-ignore format: a table
  expect(prices.map(([price, rate]) => calculateDiscountPrice(price, rate))).toEqual([500, 6699, 8750, 12345, 0]);
});

test('a menu price counts once its owner has confirmed it', () => {
  const discountRate = 10;
  expect(outcome(() => buildEventPricing({ menu: { price: 5000 }, discountRate }))).toBe(
    'M2_KIOSK_CONFIRMED_PRICE_REQUIRED',
  );
  expect(buildEventPricing({ menu: { price: 5000, ownerConfirmed: true }, discountRate })).toMatchObject({
    regularPriceSource: 'selected_menu_price_confirmed_by_advertiser',
    discountPrice: 4500,
  });
});

// Naming one subject twice is fine as long as both agree after normalization, as 12 and '12' do;
// any disagreement is refused instead of one side winning. A `menuIds` that is present but null is
// refused too. `subjectOf` copies only values that aren't null, so a null list in its input never
// gets this far.
test.each([
  [{ menuId: 12, final_event_payload: { menuId: '12' } }, 'menu:12'],
  [{ menuIds: ['12'] }, 'menu:12'],
  [{ productId: 'p1', menuIds: ['p1'] }, 'product:p1'],
  [{ noticeTopic: ' 벼룩시장 ', generalSubject: '벼룩시장' }, 'general:벼룩시장'],
  [{ menuId: '12', final_event_payload: { menuId: '13' } }, SUBJECT],
  [{ menuId: '12', productId: 'p1' }, SUBJECT],
  [{ menuIds: '12' }, SUBJECT],
  [{ menuIds: null }, SUBJECT],
  [{ menuIds: ['12', '13'] }, SUBJECT],
  [{ menuIds: ['12'], selectedMenuIds: ['13'] }, SUBJECT],
  [{ menuId: '12', menuIds: ['13'] }, SUBJECT],
  [{ menuId: '12', noticeTopic: '벼룩시장' }, SUBJECT],
  [{ noticeTopic: '벼룩시장', generalSubject: '바자회' }, SUBJECT],
  [{}, SUBJECT],
])('%j is about %s', (request, key) => {
  expect(outcome(() => validateSingleEventSubject(request).canonicalSubjectKey)).toBe(key);
});

test('an id may be 0, and is never a number that went wrong', () => {
  // The first two entries give '0' and 'a1', and the other five give null. A plain truthiness
  // check would lose the 0, and a plain conversion to text would let NaN through as 'NaN'.
  expect([0, ' a1 ', 'NaN', Number.NaN, '', false, {}].map(normalizeMenuId)).toEqual([
    '0',
    'a1',
    ...Array(5).fill(null),
  ]);
});

test('a sale proposes the price that the kiosk shows, and shares nothing with the form', () => {
  const ownerConfirmedFields = { regularPrice: 1, priceConfirmedByAdvertiser: true, productName: '소금빵' };
  const benefit = ['1', '2', '3', '4', '5', '6'];
  const contract = buildEventAddSubmissionContract({ ...SALE, benefit, ownerConfirmedFields });
  const confirmed = { canonicalSubject: MENU, kioskId: '88', productName: '소금빵', clientKioskDisplayedPrice: 20000 };
  expect(contract).toMatchObject({
    canonicalSubjectKey: 'menu:1203',
    menuIds: ['1203'],
    kioskId: '88',
    originPrice: 20000,
    salePrice: 17000,
    originPriceConflict: false,
    authoritativePriceConfirmed: false,
    requestedStatus: 'pending_review',
    benefit: ['1', '2', '3', '4', '5'],
  });
  // The equality is exact: the regular price of 1 and the advertiser's confirmation of it must be
  // gone, since a sale carries only the kiosk's price as a proposal. The product name, which says
  // nothing of the price, stays.
  expect(contract.ownerConfirmedFields).toEqual({ ...confirmed, discountRate: 15 });
  // Changing the result must reach neither the input's list nor the contract's own `menuIds`,
  // although all of them began with the same single ID.
  contract.canonicalSubject.normalizedMenuIds.push('13');
  expect([SALE.canonicalSubject.normalizedMenuIds, contract.menuIds]).toEqual([['1203'], ['1203']]);
});

// The kiosk shows 20,000 in each case. A typed price that can't be read counts as a conflict and
// doesn't stop the registration; an empty one contradicts nothing.
test.each([
  ['12000', true],
  ['abc', true],
  ['', false],
])('a typed price of %j beside another on the kiosk: conflict %j', (originPrice, originPriceConflict) => {
  expect(buildEventAddSubmissionContract({ ...SALE, originPrice })).toMatchObject({ originPriceConflict });
});

// Without a kiosk price the typed 20000 is still in the input, yet it doesn't stand in for the
// missing one. In the last case the flag makes the event general while its subject is still a
// menu, and that mismatch is a subject error.
test.each([
  ['no price on the kiosk', { clientKioskDisplayedPrice: null }, '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.'],
  ['no rate', { discountRate: '' }, '할인율은 0에서 100 사이로 입력해 주세요.'],
  [
    'no subject, nor a price',
    { canonicalSubject: null, originPrice: '' },
    '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.',
  ],
  ['a general event about a menu', { isExceptProduct: true }, '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.'],
])('a registration with %s is stopped with words for its owner', (_what, change, message) => {
  // Stays empty if nothing is thrown, so a registration that wrongly goes through fails the
  // comparison below.
  let text = '';
  try {
    buildEventAddSubmissionContract({ ...SALE, ...change });
  } catch (error) {
    text = getEventAddSubmissionErrorMessage(error);
  }
  expect(text).toBe(message);
});

test('an event without a product has a topic and no price', () => {
  const form = { ...formOf(null), isExceptProduct: true, name: ' 벼룩시장 ', originPrice: '12000' };
  const contract = buildEventAddSubmissionContract(contractInputOf(form));
  expect(contract).toMatchObject({ noticeTopic: '벼룩시장', menuIds: [], originPrice: null, pricingSource: null });
  // No source is named for a price or a rate, because a general event skips pricing altogether;
  // the typed 12000 is ignored rather than refused.
  expect(contract.fieldSources).toEqual({ canonicalSubject: 'owner_confirmed' });
});
