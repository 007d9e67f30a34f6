/*
 * Checks the first step's rules without rendering a screen: what it refuses, what the kiosk fills
 * in, and what survives a change of dish or of event kind. The tests write into the shared
 * registration form, call the prefill, menu and kind functions in the order a user would cause
 * them, and read the form back. That form and the log of what was prefilled outlive a single test,
 * so each test starts from an ended registration. The kiosk loader is mocked; the texts, prices
 * and pictures come out of the real modules, which makes the order of calls inside a test part of
 * what it proves.
 */
import { writeIntroduction } from '@/eventForm/copy/introduction';
import { withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { followOffer, recogniseOwnTexts, returnMenuTexts } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { formAs, formOf, readForm, writeFields } from '@/eventForm/formFields';
import { noteMenuPictures } from '@/eventForm/media/menuPicture';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import type { Terms } from '@/eventForm/offer/offer';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { reachRefusal, withRadius } from '@/eventForm/reach/exposureRange';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { beginKioskEvent } from '../../entry/startFromOrderboard';
import { changeEventKind, saleInForm } from './changeEventKind';
import { prefillStepOne, tellMenu } from './stepOnePrefill';

jest.mock('@/menu/loadOwnedKioskMenu');

const CATEGORY = { name: '음식 & 음료', tag: 'food' };
const TOWN = { name: '동네', tag: 'town' };
/**
 * Its first item becomes the proposed main dish, so the expected texts and prices speak of 소금빵 at
 * 3,000원. The second has no price and still has to appear in the introduction.
 */
const KIOSK = {
  kioskId: 'k1',
  businessName: '정자동빵집',
  categoryKey: 'cafe',
  menuItems: [
    { id: 'm1', name: '소금빵', unitPrice: 3000 },
    { id: 'm2', name: '식빵' },
  ],
};

beforeEach(() => {
  // This also drops the note that the step was prefilled. While that note stands, prefillStepOne
  // returns early and fills nothing, so a later test would see an empty form.
  endRegistration();
  // The reset removes any earlier calls and answers before the default kiosk is set. Tests that
  // pass no kioskDraft get this one.
  jest.mocked(loadOwnedKioskMenu).mockReset().mockResolvedValue(KIOSK);
});

// The category is checked before the range: the first row lacks both and expects the category's
// message. A complete choice expects /^$/ and not an empty string, because toMatch with a string
// only looks for it inside the result, and an empty one is found in every text. The row with 2km
// shows that a confirmation alone isn't enough; the distance must also be one of those offered.
test.each([
  ['nothing', { category: '', locationShowRange: '' }, '카테고리를 선택해주세요.'],
  ['a blank category', { category: { name: ' ', tag: 'x' }, locationShowRange: TOWN }, '카테고리를 선택해주세요.'],
  ['no range', { category: CATEGORY, locationShowRange: '' }, '공개 범위를 선택해주세요.'],
  ['a town without a distance', { category: CATEGORY, locationShowRange: TOWN }, /이 거리로 결정/],
  ['a distance that waits', { category: CATEGORY, locationShowRange: withRadius(TOWN, 3) }, /이 거리로 결정/],
  [
    'a distance that nobody offers',
    { category: CATEGORY, locationShowRange: { ...TOWN, radiusKm: 2, radiusConfirmed: true } },
    /이 거리로 결정/,
  ],
  [
    'a decided distance',
    { category: CATEGORY, locationShowRange: { ...TOWN, radiusKm: 3, radiusConfirmed: true } },
    /^$/,
  ],
  ['the whole country', { category: CATEGORY, locationShowRange: { name: '전국', tag: 'nationwide' } }, /^$/],
] as const)('with %s the first step says what is missing', (_what, chosen, refusal) => {
  // Starts from an empty form, so a refusal can only come from the two fields in the row.
  expect(reachRefusal({ ...formOf(null), ...chosen })).toMatch(refusal);
});

test('the server learns how far an event of the town is shown', () => {
  const reach = { ...TOWN, radiusKm: 3, radiusConfirmed: true };
  // In the form the distance lies inside the range object. In the request the range shrinks to its
  // tag and the distance stands beside it.
  expect(formAs('request', { ...formOf(null), locationShowRange: reach })).toMatchObject({
    locationShowRange: 'town',
    radiusKm: 3,
  });
});

test('the kiosk fills what is empty, once: what the advertiser chose or emptied stays', async () => {
  // Written before the prefill, so it counts as the advertiser's choice: the proposal fills the
  // fields around it and leaves this title alone.
  writeFields({ title: '소금빵 하나 더' });
  const { message } = await prefillStepOne({});
  expect(message).toBe('저장된 판매판 정보에서 대표 메뉴 「소금빵」 (3,000원)을 복구했습니다.');
  expect(readForm()).toMatchObject({
    category: { tag: 'food' },
    locationShowRange: { tag: 'nationwide' },
    kioskId: 'k1',
    title: '소금빵 하나 더',
    productName: '소금빵',
    salePrice: '3000',
    introduce: '저희 매장에는 이런 메뉴가 있어요: 소금빵 · 식빵',
  });
  // Emptied after the prefill. The second call finds the step's log entry and returns the stored
  // message without proposing anything, so the introduction isn't filled again.
  writeFields({ introduce: '' });
  // Where it came from is told again to whoever comes back to the step.
  expect((await prefillStepOne({})).message).toBe(message);
  expect(readForm().introduce).toBe('');
});

test('the menu that was restored is named only while the event is about it', async () => {
  const proposal = await prefillStepOne({});
  expect(tellMenu(proposal, readForm())).toContain('소금빵');
  expect(chooseKioskMenu({ id: '77', name: '식빵', unitPrice: 4000 })).toBe('');
  // tellMenu compares the form's productName with the name in the proposal. 식빵 differs from 소금빵,
  // so the message about the restored menu gives way to one about the new choice.
  expect(tellMenu(proposal, readForm())).toBe('「식빵」을 이벤트 메뉴로 골랐어요.');
});

test('a discount that was said before stays when another dish than the proposed one is chosen', async () => {
  writeFields({ salePercent: '20' });
  await prefillStepOne({});
  // The 20% applies to the newly chosen dish: 5500 less 1100 is 4400.
  chooseKioskMenu({ id: '78', name: '우유식빵', unitPrice: 5500 });
  expect(readForm()).toMatchObject({ salePercent: '20', salePrice: '4400' });
});

test('a draft gets what it lacks to go on, but no texts that its advertiser had emptied', async () => {
  // A restored draft still gets its category, but the kiosk's texts are offered only to a new
  // event, so an empty title or introduction stays empty.
  await prefillStepOne({ restoredEventDraft: true });
  expect(readForm()).toMatchObject({ category: { tag: 'food' }, title: '', introduce: '' });
});

test('an approved menu is what the event is about, with its price', async () => {
  // The second menu has both an id and a menuId, and it is also the heroMenu. The result must
  // therefore be 쿠키 and not the first in the list, with subjectId 77 taken from menuId and not
  // from id.
  const menus = [
    { id: 'a', name: '라떼', unitPrice: 5000 },
    { id: 'b', menuId: '77', name: '쿠키', unitPrice: 4500 },
  ];
  await prefillStepOne({ from: 'kiosk_approved', menus, heroMenu: menus[1], storeInfo: { businessName: '카페 느티' } });
  expect(readForm()).toMatchObject({
    host: '카페 느티',
    productName: '쿠키',
    originPrice: '4500',
    canonicalSubject: { subjectId: '77' },
  });
});

test.each<[words: string, off: Terms['off']]>([
  ['3개월 끊으면 15만원에 해드려요', null],
  ['첫 방문하시면 트리트먼트 공짜로 해드려요', null],
  ['', { percent: 20 }],
])('the offer "%s" (%j) of no dish isn’t put on the one that stands for the shop', async (words, off) => {
  // An offer with an empty item already settles what the event is about: no particular dish. The
  // only approved menu, 커트, must then not be put in its place, and the copy keeps exactly the
  // words given here, even when they are empty.
  writeOffer({ about: { item: '', regular: null }, off, who: 'all', words, by: 'said' });
  const menus = [{ id: 'a', menuId: '77', name: '커트', unitPrice: 20000 }];
  await prefillStepOne({ from: 'kiosk_approved', menus });
  expect(readForm()).toMatchObject({ productName: '', copywrite: words, canonicalSubject: null });
});

test('a kind that the photos made likely is taken, and a notice gets no praise of the menu', async () => {
  // The two confidences sit on either side of the limit: 0.39 is too low, so the event stays a
  // sale, while 0.4 is enough to take the kind and its communityType.
  await prefillStepOne({ eventKind: 'community', communityType: 'festival', eventKindOcrConfidence: 0.39 });
  expect(readForm().eventKind).toBe('commerce');
  // Needed between the two halves, since a second prefill in the same registration would only
  // return the first one's message.
  endRegistration();
  await prefillStepOne({ eventKind: 'community', communityType: 'festival', eventKindOcrConfidence: 0.4 });
  expect(readForm()).toMatchObject({
    eventKind: 'community',
    communityType: 'festival',
    introduce: '',
    productName: '',
  });
});

test('who changes to a notice later loses the menu texts, but none of their own', async () => {
  await prefillStepOne({});
  // Replacing the copy makes it the advertiser's own. The introduction is still the one the kiosk
  // supplied, so it alone is withdrawn.
  writeFields({ copywrite: '갓 구운 빵' });
  withdrawMenuTexts();
  expect(readForm()).toMatchObject({ copywrite: '갓 구운 빵', introduce: '' });
});

test('they come back with the sale, in the place of what the service wrote of the notice', async () => {
  await prefillStepOne({});
  const { introduce } = readForm();
  withdrawMenuTexts();
  // From here on the introduction is one the service composes for the notice. recogniseOwnTexts
  // marks it as such, which allows returnMenuTexts to replace it with the menu's text.
  writeFields({ isExceptProduct: true, name: '주민 축제' });
  writeFields({ introduce: writeIntroduction(readForm()) });
  recogniseOwnTexts();
  returnMenuTexts();
  expect(readForm().introduce).toBe(introduce);
  // These are the advertiser's words, so the same call now has to leave them standing.
  writeFields({ introduce: '갓 구운 빵으로 축제를 열어요.' });
  returnMenuTexts();
  expect(readForm().introduce).toBe('갓 구운 빵으로 축제를 열어요.');
});

test('another dish isn’t sold with the praise of the first, but with what its owner has written', async () => {
  const eventAdPrefill = { title: '하늘분식 국물떡볶이 맛보기', summary: '국물떡볶이, 매콤하게 끓여 드려요.' };
  const menus = [{ id: 'a', menuId: '77', name: '국물떡볶이', unitPrice: 5000 }];
  await beginKioskEvent({ registrationKind: 'shop', from: 'kiosk_approved', menus, eventAdPrefill });
  // This line names the first dish but was written by the owner. It must outlast the change of
  // menu, whereas the title and summary supplied by the kiosk must not.
  writeFields({ copywrite: '국물떡볶이 옆에 김밥' });
  expect(readForm().introduce).toMatch('국물떡볶이');
  chooseKioskMenu({ id: '78', name: '참치김밥', unitPrice: 4000 });
  expect(readForm()).toMatchObject({ title: '참치김밥 특별 할인', introduce: '', copywrite: '국물떡볶이 옆에 김밥' });
  // A round trip through withdrawal and return mustn't bring back praise of the dish that was
  // given up.
  withdrawMenuTexts();
  returnMenuTexts();
  expect(readForm().introduce).toBe('');
});

const SALTED = { id: 'a', menuId: '77', name: '소금빵', unitPrice: 3000 };
/**
 * Sets rate and price together, because nothing here works one out from the other, and then lets
 * the texts follow. Callers must pass a matching pair, such as 20 and 2400 for a dish of 3000.
 */
const sellAt = (salePercent: string, salePrice: string) => {
  writeFields({ salePercent, salePrice });
  followOffer();
};

test.each([
  ['20', '2400', '대표 메뉴 소금빵, 2,400원에 만나 보세요.'],
  ['0', '3000', '대표 메뉴 소금빵, 3,000원에 만나 보세요.'],
])('a discount of %s%% before the dish is changed leaves no praise of the first', async (rate, price, told) => {
  const summary = '대표 메뉴 소금빵, 3,000원에 만나 보세요. 감사한 마음으로 소금빵을 할인해 드려요.';
  const eventAdPrefill = { title: '소금빵 맛보기', summary };
  await beginKioskEvent({ registrationKind: 'shop', from: 'kiosk_approved', menus: [SALTED], eventAdPrefill });
  sellAt(rate, price);
  expect(readForm().introduce).toContain(told);
  // By now the price inside the introduction may have been rewritten. It must still be recognised
  // as the first dish's text, or it would stay and praise 소금빵 while 앙버터 is sold.
  chooseKioskMenu({ id: '78', name: '앙버터', unitPrice: 4800 });
  expect(readForm()).toMatchObject({ title: '앙버터 특별 할인', introduce: '' });
});

test('the kiosk’s text follows the price, also after a restart and after a look at a gathering', async () => {
  const eventAdPrefill = { title: '소금빵 맛보기', summary: '대표 메뉴 소금빵, 3,000원에 만나 보세요.' };
  await beginKioskEvent({ registrationKind: 'shop', from: 'kiosk_approved', menus: [SALTED], eventAdPrefill });
  sellAt('20', '2400');
  // The JSON round trip mimics a stored draft: only plain data gets through. Ending the
  // registration then clears what was held in memory, so the text can follow the price again only
  // through what the draft carries.
  const draft = JSON.parse(JSON.stringify(readForm()));
  endRegistration();
  writeFields(formOf(draft));
  recogniseOwnTexts();
  // 30% off 3000 leaves 2100. The later 50% leaves 1500, this time after the text has been
  // withdrawn and returned.
  sellAt('30', '2100');
  expect(readForm().introduce).toBe('대표 메뉴 소금빵, 2,100원에 만나 보세요.');
  withdrawMenuTexts(['copywrite', 'introduce', 'benefit']);
  writeFields({ isExceptProduct: true, name: '주민 축제' });
  writeFields({ introduce: writeIntroduction(readForm()) });
  recogniseOwnTexts();
  returnMenuTexts();
  writeFields({ isExceptProduct: false });
  sellAt('50', '1500');
  expect(readForm().introduce).toBe('대표 메뉴 소금빵, 1,500원에 만나 보세요.');
});

test('a gathering that began on the kiosk advertises no dish, also after a reload', async () => {
  const eventAdPrefill = {
    ...{ title: '하늘분식 국물떡볶이 맛보기', short_copy: '오늘은 국물떡볶이 어떠세요?' },
    ...{ summary: '국물떡볶이, 5,000원에 만나 보세요.', benefit_text: '한 조각 더 드려요' },
  };
  const menus = [{ id: 'a', menuId: '77', name: '국물떡볶이', unitPrice: 5000 }];
  await beginKioskEvent({ registrationKind: 'shop', from: 'kiosk_approved', menus, eventAdPrefill });
  expect(readForm().benefit[0]).toBe('한 조각 더 드려요');
  const draft = JSON.parse(JSON.stringify(readForm()));
  endRegistration();
  // The new title is the advertiser's own and has to stay. The copy, the introduction and all five
  // benefit slots still hold the kiosk's texts from the draft and have to be emptied.
  writeFields({ ...formOf(draft), title: '김밥 말기 모임' });
  withdrawMenuTexts();
  const nothing = { copywrite: '', introduce: '', benefit: ['', '', '', '', ''] };
  expect(readForm()).toMatchObject({ title: '김밥 말기 모임', ...nothing });
});

test('whom a gathering is for and what it gives says nothing of the sale, whose own gift comes back', () => {
  writeFields({ isExceptProduct: false, benefit: ['쿠키 1개 증정', '', '', '', ''] });
  changeEventKind('community');
  expect(readForm().benefit[0]).toBe('');
  // Filled in while the event is a gathering. Going back to a sale clears target and method, and
  // the gathering's gift makes way for the one withdrawn earlier.
  writeFields({ target: '초등학생', method: '전화 신청', benefit: ['풍선 증정', '', '', '', ''] });
  changeEventKind('commerce');
  expect(readForm()).toMatchObject({ target: '', method: '', benefit: ['쿠키 1개 증정', '', '', '', ''] });
});

test('who has only looked at news finds their sale again, with its pictures', () => {
  const photo = { uri: 'https://img.kr/salt.jpg' };
  chooseKioskMenu({ id: 'm1', name: '소금빵', unitPrice: 3000 });
  applyDiscountRate('10');
  writeFields({ title: '소금빵 특별 할인', images: [photo] });
  // Marks the pictures now in the form as the menu's. The photo can then be withdrawn with the
  // dish and returned later, while a picture added afterwards counts as the advertiser's.
  noteMenuPictures();
  // Must be taken before the kind changes, because the change clears the product and its prices.
  // 10% off 3000 gives the 2700 expected at the end.
  const sale = saleInForm();
  changeEventKind('community');
  expect(readForm()).toMatchObject({ productName: '', title: '', images: [] });
  writeFields({ images: [{ uri: 'file:///own.jpg' }] });
  // Passing the sale restores the dish and title. The menu's photo comes back ahead of the picture
  // added meanwhile, which is kept.
  changeEventKind('commerce', sale);
  expect(readForm()).toMatchObject({
    ...{ productName: '소금빵', kioskConfirmedRegularPrice: 3000, salePercent: '10', salePrice: '2700' },
    ...{ title: '소금빵 특별 할인', images: [photo, { uri: 'file:///own.jpg' }] },
  });
});

test.each([
  ['앙버터 할인 행사', ''],
  ['우리 동네 잔치', '우리 동네 잔치'],
])('once an event has given up its dish, the title "%s" becomes "%s"', (title, left) => {
  chooseKioskMenu({ id: '77', name: '앙버터', unitPrice: 4000 });
  writeFields({ title });
  // No former sale is handed over here, so the dish stays gone. A title that names it goes too,
  // while one that doesn't is kept.
  changeEventKind('community');
  changeEventKind('commerce');
  expect(readForm()).toMatchObject({ productName: '', title: left });
});

test('an answer that comes after the registration has ended fills nothing', async () => {
  // Deliberately not awaited. The prefill has already logged its step and is waiting for the kiosk
  // when the registration ends. Once the answer arrives, the log entry is no longer its own, so it
  // stops before proposing a category.
  const filled = prefillStepOne({});
  endRegistration();
  await filled;
  expect(readForm().category).toBe('');
});
