/*
 * Runs a prepared event from the typed form through to the registration form, with only the server
 * calls replaced. The tests share one registration form: they write a state into it, start an
 * event and read back what became of it. Server answers are kept by path in a shared table that a
 * test can change before it starts the event. Together they cover prices, corrections that
 * survive, new products, places away from the shop and an unknown shop.
 */
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { type ApiResult, toApiResult } from '@/core/http/answer';
import { APIfetch } from '@/core/http/calls';
import { readForm, writeForm } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { confirmOffer, findMissing } from '@/eventForm/offer/offerChecks';
import { sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { buildEventAddSubmissionContract, contractInputOf } from '@/eventForm/offer/submissionContract';
import { registrationKindOf } from '@/eventForm/routeParams';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { buildRegistration } from '@/registration/submission/registrationPayload';
import { createHybridEventDraft } from './hybridEventDraft';
import { aboutMenu, EMPTY_HYBRID_FORM, inputOf } from './hybridForm';
import { startPreparedEvent } from './startPreparedEvent';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const SHOP = {
  ...{ businessName: '정자 두피', adress: '경기 성남시 분당구 정자일로 95', detailAddress: '2층' },
  coordinate: { latitude: 37.36, longitude: 127.1 },
};
const answers: Partial<Record<string, Partial<ApiResult>>> = {};
// The table is read at the time of the call, so a test can change an answer after this setup. A
// path without an entry answers 404.
jest.mocked(APIfetch).mockImplementation(async (path) => toApiResult(answers[path] ?? { status: 404 }) as never);
// Only the shop's answer is restored here. An answer that a test adds under another path stays for
// the tests after it.
beforeEach(() => {
  answers.loadAdvertiserInfo = { status: 200, data: SHOP };
});

/** Nobody has photographed it. */
const DRAWN = { imageUri: 'https://a.kr/drawn.png', imageSource: 'ai_generated' };
/**
 * The address is written differently from the shop's: no province or city, and a comma before the
 * floor. Neither text contains the other, so it is the shared street and number, 정자일로 95, that
 * tells `locateEvent` that the event is at the shop.
 */
const kiosk = normalizeMiniHomePayload({
  kioskId: 'k1',
  address: '분당구 정자일로 95, 2층',
  phone: '031-555-0101',
  categoryKey: 'beauty',
  menuItems: [{ menuId: '7', id: 'row-1', name: '두피 관리', unitPrice: 9000, ...DRAWN }],
});
const [menu = null] = kiosk.menuItems;
const form = { ...EMPTY_HYBRID_FORM, ...(menu && aboutMenu(menu, kiosk)) };
/**
 * The changes go into the form, not into the finished input, so they pass through `inputOf` and
 * its rules for each mode.
 */
const about = (changes: object) => inputOf('kiosk', { ...form, ...changes }, { kiosk, menu });
/**
 * Only name and description are new. Price and benefit still come from the kiosk's item, a fixed
 * price of 9,000원, until a test replaces them.
 */
const typed = { ...form, name: '젤네일 아트', description: '한 달 가는 네일' };

test('a dish is registered as its owner confirmed it, at the price that its kiosk shows', async () => {
  // Another registration is already under way. Its opening hour must not leak into the new one,
  // which is why `openHour` is expected to be empty below.
  writeForm({ draftId: 'another', title: '다른 이벤트', openHour: '11:00' });
  // The price of the form was typed for something else.
  const input = about({ name: '두피 관리 3회', price: '20000', benefitValue: '8,000원' });
  // `inputOf` replaces the typed 20000 with the kiosk's 9000, which becomes the regular price,
  // while the owner's 8,000원 becomes the sale price.
  const { form: filled } = await startPreparedEvent(input, { kiosk, menu });
  expect(filled.draftId).not.toBe('another');
  expect(readForm()).toMatchObject({
    title: '두피 관리 3회 고정가 8,000원',
    productName: '두피 관리 3회',
    category: { tag: 'health' },
    canonicalSubject: { subjectId: '7' },
    images: [{ uri: DRAWN.imageUri, kind: 'ai_generated' }],
    ...{ kioskId: 'k1', kioskConfirmedRegularPrice: 9000, originPrice: '9000', salePrice: '8000' },
    ...{ openHour: '', closeHour: '', landlinePhoneNumber: '0315550101', method: '방문' },
    ...{ businessName: '정자 두피', adress: SHOP.adress, detailAdress: '2층', coordinate: SHOP.coordinate },
  });
});

test('a correction lasts until its owner changes the fact behind it, and what was put aside stays as it was', async () => {
  const first = await startPreparedEvent(about({}), { kiosk, menu });
  const { draftId } = readForm();
  expect(readForm().copywrite).toContain('두피 관리, 9,000원. ');
  writeForm({ introduce: '직접 고친 소개', title: '직접 고친 제목' });
  // `toBe` asks for the very same object: with the same draft open and equal input, the function
  // returns before it writes anything, so both corrections survive.
  expect(await startPreparedEvent(about({}), { kiosk, menu }, first)).toBe(first);
  expect(readForm()).toMatchObject({ draftId, introduce: '직접 고친 소개', title: '직접 고친 제목' });

  // Only the benefit changed, so mode, menu item and name still match and the draft goes on. Title
  // and sale price follow the new fact; the introduction, whose facts didn't change, keeps its
  // correction.
  const second = await startPreparedEvent(about({ benefitValue: '8,000원' }), { kiosk, menu }, first);
  const corrected = { introduce: '직접 고친 소개', title: '두피 관리 고정가 8,000원', salePrice: '8000' };
  expect(readForm()).toMatchObject({ draftId, ...corrected });
  expect(readForm().copywrite).toContain('할인으로 8,000원. ');

  writeForm({ isPutAside: true });
  // Mode and name both differ from the former input, so this is another subject: it gets a draft
  // of its own and isn't put aside.
  await startPreparedEvent(inputOf('manual', typed, { kiosk, menu }), { kiosk, menu }, second);
  expect(readForm()).toMatchObject({ isPutAside: false, introduce: typed.description, category: { tag: 'health' } });
  expect(readForm().draftId).not.toBe(draftId);
});

// Each row gives the kind of benefit, its value, the regular price and what the customer pays.
// 30,000 less 5,000 is 25,000; a fixed price is paid as it stands, even without a regular price; a
// gift without a price leaves both null.
test.each([
  ['discount', '5,000원', 30_000, 25_000],
  ['fixed_price', '25,000원', 30_000, 25_000],
  ['fixed_price', '25,000원', null, 25_000],
  ['gift', '손 마사지', null, null],
])('something new is sold in the market without a menu of the kiosk: %s %s', async (type, value, price, paid) => {
  const offer = { benefitType: type, benefitValue: value, price: price === null ? '' : String(price) };
  await startPreparedEvent(inputOf('manual', { ...typed, ...offer }, { kiosk, menu }), { kiosk, menu });
  expect(findMissing(readForm())).toBeNull();
  confirmOffer();
  const form = readForm();
  const contract = buildEventAddSubmissionContract(contractInputOf(form));
  expect(buildRegistration({ form, kind: registrationKindOf({}), contract })).toMatchObject({
    ...{ event_kind: 'commerce', isExceptProduct: false, productName: '젤네일 아트', name: null },
    ...{ originPrice: price, salePrice: paid, noticeTopic: '젤네일 아트', menuId: null },
  });
  // Picking an item of the kiosk afterwards ends its standing as a new product.
  if (menu) chooseKioskMenu(menu);
  expect(sellsNewProduct(readForm())).toBe(false);
});

test('an event that is elsewhere isn’t shown at its shop', async () => {
  // This place matches none of the signs of the shop and yields no point, so its words are kept as
  // the detail and the shop's coordinates don't fill the gap.
  await startPreparedEvent(inputOf('manual', { ...typed, place: '판교역 1번 출구' }, { kiosk, menu }), { kiosk, menu });
  expect(readForm()).toMatchObject({ adress: '', detailAdress: '판교역 1번 출구', coordinate: '' });

  writeAtom(tokenState, 'token');
  // `x` is the longitude and `y` the latitude; both come as text and are expected as numbers.
  answers.geocodingNaver = { status: 200, data: { x: '127.11', y: '37.39' } };
  const place = '성남시 분당구 판교역로 146 지하 1층';
  await startPreparedEvent(inputOf('manual', { ...typed, place }, { kiosk, menu }), { kiosk, menu });
  expect(readForm()).toMatchObject({
    ...{ adress: '성남시 분당구 판교역로 146', detailAdress: '지하 1층' },
    coordinate: { latitude: 37.39, longitude: 127.11 },
  });
});

test('without a word from the server nobody’s shop is left out', async () => {
  writeForm({ title: '쓰던 이벤트' });
  answers.loadAdvertiserInfo = { status: 503 };
  // The shop is looked up before the form is filled, so a failure there leaves the open
  // registration untouched.
  await expect(startPreparedEvent(about({}), { kiosk, menu })).rejects.toThrow('SHOP_UNKNOWN');
  expect(readForm().title).toBe('쓰던 이벤트');
});

// The form still holds the kiosk's price and benefit and a photo; `inputOf` leaves them out for a
// general event, and the draft then has them as null or empty.
test('what was typed for something else is no part of a notice', () => {
  const { ownerConfirmed } = createHybridEventDraft(
    inputOf('general', { ...form, eventType: '채용', image: 'file:///1.jpg' }, { kiosk, menu }),
  );
  expect(ownerConfirmed).toMatchObject({ menuId: null, price: null, benefitType: null, benefitValue: '', image: null });
});
