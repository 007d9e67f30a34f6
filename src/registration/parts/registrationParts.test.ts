/*
 * Checks the rules that hold a registration back, both at the step that asks (`stepRefusal`) and
 * before sending (`findRefusal`). Each test starts from a form that passes, spoils or changes
 * something through the shared atoms, and looks at which field is refused and in what words. The
 * later tests cover texts that contradict the offer, and the dialogs by which an advertiser can
 * keep such a text all the same.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { agreeTo } from '@/eventForm/copy/agreedTexts';
import { settleText } from '@/eventForm/copy/offerRefusal';
import { type RegistrationForm, resetForm, writeFields } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { chooseSaleCondition, EVENT_ADD3_SALE_CONDITIONS } from '@/eventForm/offer/saleCondition';
import { isForSale, noteNothingSold } from '@/eventForm/offer/soldInNews';
import { withRadius } from '@/eventForm/reach/exposureRange';
import { clearAllEventAddParams, writeEventAddParams } from '@/eventForm/routeParams';
import { NO_SUBMISSION_META } from '@/eventForm/submissionMeta';
import { findRefusal, stepRefusal } from './registrationParts';

/**
 * Has no radius. WHOLE adds a confirmed one, while the row with `withRadius` below is refused
 * because its distance is still to be decided.
 */
const TOWN = { name: '동네', tag: 'town' };
/**
 * Passes as it stands once the offer is chosen, so a refusal in a test comes from what that test
 * has changed.
 */
const WHOLE: Partial<RegistrationForm> = {
  newsTeller: 'shop',
  businessName: '정자동빵집',
  adress: '경기도 성남시 분당구 정자동 95',
  coordinate: { latitude: 37.36, longitude: 127.1 },
  category: { name: '음식 & 음료', tag: 'food' },
  locationShowRange: { ...TOWN, radiusKm: 3, radiusConfirmed: true },
  title: '소금빵 한 봉지',
  images: [{ uri: 'https://img.kr/a.jpg' }],
  startDate: '2027-03-01',
  endDate: '2027-03-07',
  openHour: '09:00',
  closeHour: '18:00',
  copywrite: '소금빵, 아침마다 새로 굽습니다.',
  introduce: '아침에 구운 소금빵을 봉지에 담아 드립니다.',
};
const OPEN_WEEKEND = { isHolidayWeekend: true, weekendOpenHour: '09:00', weekendCloseHour: '18:00' };
/**
 * News without a product. The rows below blank target, method and host one at a time, and each is
 * refused by itself.
 */
const GATHERING = { isExceptProduct: true, name: '주민 축제', target: '누구나', method: '현장 참여', host: '상인회' };

beforeEach(() => {
  // 1 March 2027 is a Monday, so the 6th and 7th are the weekend that the tests on hours rely on.
  // It is also the first day of WHOLE, which shows that a start today is allowed.
  jest.useFakeTimers({ now: new Date('2027-03-01T00:00:00+09:00') });
  resetForm();
  chooseKioskMenu({ id: 'm1', name: '소금빵', unitPrice: 3000 });
  // 20% off 3,000원 leaves 2,400원, the offer against which the texts below are read.
  applyDiscountRate('20');
  writeFields(WHOLE);
});

test('what every step would lead on with can be sent, with a product or without', () => {
  expect(findRefusal(false)).toBeNull();
  // Saturday to Monday with the weekend closed still leaves Monday to open. Saturday to Sunday, in
  // the table below, leaves no day and is refused.
  writeFields({ startDate: '2027-03-06', endDate: '2027-03-08', isHolidayWeekend: false });
  expect(findRefusal(false)).toBeNull();
  writeFields(GATHERING);
  expect(findRefusal(false)).toBeNull();
});

// Every row spoils one thing in the whole form. Some sit beyond a limit: a title of 1 or 45
// letters, 11 pictures where 10 are allowed, a start on 20 February when today is 1 March. Others
// leave a choice half made, such as a weekend that is open but has no hours.
test.each<[step: string, field: string, left: Partial<RegistrationForm>, said: string | RegExp]>([
  ['EventAdvertiserUpdate1', 'advertiser', { businessName: ' ' }, '상호명을 입력해 주세요.'],
  ['EventAdvertiserUpdate1', 'advertiser', { coordinate: '' }, '위치를 알 수 있도록 주소를 다시 검색해 주세요.'],
  ['EventAdd1', 'category', { category: '' }, '카테고리를 선택해주세요.'],
  ['EventAdd1', 'category', { locationShowRange: withRadius(TOWN, 3) }, /‘이 거리로 결정’을 눌러 주세요/],
  ['EventAdd2', 'title', { title: '빵' }, '제목은 3글자 이상 입력해주세요.'],
  ['EventAdd2', 'title', { title: '빵'.repeat(45) }, '제목은 20글자 이내로 입력해주세요.'],
  ['EventAdd3', 'product', { kioskConfirmedRegularPrice: null }, '키오스크 화면에 가격이 표시된 메뉴를 선택해 주세요.'],
  ['EventAdd3', 'product', { salePercent: '' }, '할인율을 입력해주세요.'],
  [
    'EventAdd3',
    'product',
    { canonicalSubject: null, submissionMeta: NO_SUBMISSION_META },
    '이벤트 메뉴 또는 일반 주제 1개를 확인해 주세요.',
  ],
  ['EventAdd3', 'eventType', { ...GATHERING, target: '' }, '참가 대상을 입력해주세요.'],
  ['EventAdd3', 'eventType', { ...GATHERING, method: '' }, '참가 방법을 입력해주세요.'],
  ['EventAdd3', 'eventType', { ...GATHERING, host: '' }, '주최자를 입력해주세요.'],
  ['EventAdd4', 'images', { images: [] }, '최소 한 장 이상의 이벤트 이미지를 업로드해 주세요.'],
  ['EventAdd4', 'images', { images: Array(11).fill({ uri: 'a.jpg' }) }, '사진은 10장까지 올릴 수 있어요.'],
  ['EventAdd5', 'schedule', { startDate: '', endDate: '' }, '진행 기간을 정해 주세요.'],
  ['EventAdd5', 'schedule', { endDate: '' }, '종료일을 선택해 주세요.'],
  ['EventAdd5', 'schedule', { startDate: '2027-02-20', endDate: '2027-02-28' }, '시작일은 오늘 이후로 선택해 주세요.'],
  ['EventAdd6', 'hours', { openHour: '' }, '고객이 이용할 수 있는 시간을 정해 주세요.'],
  ['EventAdd6', 'hours', { isHolidayWeekend: true }, '고객이 이용할 수 있는 시간을 정해 주세요.'],
  [
    'EventAdd6',
    'hours',
    { startDate: '2027-03-06', endDate: '2027-03-07', isHolidayWeekend: false },
    /주말에만 열려요/,
  ],
  ['EventAdd6', 'hours', { startDate: '2027-03-07', endDate: '2027-03-07', isAllday: true }, /주말에만 열려요/],
  ['EventAdd7', 'copywrite', { copywrite: ' ' }, '이벤트 특징을 입력해주세요.'],
  ['EventAdd8', 'introduce', { introduce: '맛있는 빵' }, '이벤트 소개글은 10글자 이상 입력해주세요.'],
  ['EventAdd9', 'contact', { isInquirePhone: true }, '문의 받을 전화번호를 입력해주세요.'],
  ['EventAdd9', 'contact', { isInquirePhone: true, phoneNumber: '12' }, /^연락처를 확인해 주세요/],
  ['EventAdd9', 'contact', { isInquireEmail: true, email: 'bread' }, /^이메일을 확인해 주세요/],
  ['EventAdd9', 'contact', { isLandlineSelected: true, landlinePhoneNumber: '-' }, /^연락처를 확인해 주세요/],
])('%s doesn’t lead on, and nothing sends the event, while its %s is %j', (step, field, left, message) => {
  writeFields(left);
  const refusal = findRefusal(false);
  // A plain string serves `stringMatching` as a pattern too and may match inside a longer
  // sentence.
  expect(refusal).toMatchObject({ field, message: expect.stringMatching(message) });
  // The step has to say the same as the check before sending. Otherwise somebody could pass the
  // step and be turned back at the end.
  expect(stepRefusal(step as 'EventAdd1', false)).toBe(refusal?.message);
});

test('news never go out with something to buy, whatever put it there', () => {
  // The product chosen in `beforeEach` is still in the form; turning the registration into news is
  // what makes it wrong.
  writeEventAddParams({ registrationKind: 'region' });
  expect(findRefusal(false)).toMatchObject({ field: 'eventType', message: expect.stringContaining('동네 소식') });
  writeFields(GATHERING);
  expect(findRefusal(false)).toBeNull();
  // The kind of registration is kept beside the form and `beforeEach` doesn't clear it, so it is
  // taken back here for the tests that follow.
  clearAllEventAddParams();
});

// A digit alone doesn't decide: 4번 출구 and 2호선 are public places and pass, while a flat (305-1202),
// a lot (178-1) and a house on a road (정자로 5) are refused.
test.each<[place: Partial<RegistrationForm>, isRefused: boolean]>([
  [{ adress: '경기도 성남시 분당구 정자동', detailAdress: '정자역 4번 출구' }, false],
  [{ adress: '경기도 성남시 분당구 정자동', detailAdress: '2호선 강남역 앞' }, false],
  [{ adress: '경기도 성남시 분당구 정자동', detailAdress: '느티마을 305-1202' }, true],
  [{ adress: '경기도 성남시 분당구 정자동 178-1' }, true],
  [{ adress: '경기도 성남시 분당구 정자로 5' }, true],
  // An older draft, which holds somebody's address.
  [{ newsTeller: '' }, true],
])('a neighbour’s news name no home: %j', (place, isRefused) => {
  writeEventAddParams({ registrationKind: 'region' });
  // `place` is spread last so that the final row can empty `newsTeller` again; it keeps the
  // address of WHOLE with its number 95.
  writeFields({ ...GATHERING, newsTeller: 'neighbour', ...place });
  // Without a refusal the optional chain gives undefined, which is what an allowed place expects.
  expect(findRefusal(false)?.field).toBe(isRefused ? 'advertiser' : undefined);
  clearAllEventAddParams();
});

// Title, name, benefits and introduction are all read, through either door. A sum may still be a
// prize or an entry fee, and the rows of the kinds company, trade, hiring and meeting pass with
// theirs, even 소파 5만원에 팔아요.
test.each<[door: 'shop' | 'region', news: Partial<RegistrationForm>, isRefused: boolean]>([
  ['shop', { title: '소금빵 2천원에 팔아요', communityType: 'notice' }, true],
  ['region', { title: '소금빵 2천원에 팔아요', communityType: 'notice' }, true],
  ['region', { title: '동네 빵집 소식', name: '전 메뉴 20% 할인' }, true],
  ['shop', { benefit: ['쿠키 증정', '소금빵 2천원에 판매'] }, true],
  ['shop', { introduce: '주민 모두 오세요. 소금빵을 2천원에 팔아요.' }, true],
  ['shop', { introduce: '커피머신을 30만원에 판매합니다.', communityType: 'company' }, false],
  ['shop', { benefit: ['커피 무료', '상금 10만원'], method: '참가비 5,000원' }, false],
  ['region', { title: '소파 5만원에 팔아요', communityType: 'trade' }, false],
  ['region', { title: '주말 알바 시급 12000원', communityType: 'hiring' }, false],
  ['shop', { title: '1월 5일 화요일 쉽니다', communityType: 'notice' }, false],
  ['shop', { title: '독서 모임 회비 1만원', communityType: 'meeting' }, false],
])('news that come by way of %s sell nothing by their words: %j', (registrationKind, news, isRefused) => {
  writeEventAddParams({ registrationKind });
  writeFields({ ...GATHERING, eventKind: 'community', ...news });
  expect(findRefusal(false)?.field).toBe(isRefused ? 'eventType' : undefined);
  // Words that plainly sell are stopped at the step already, unlike the doubtful prices further
  // down, which get past it.
  expect(stepRefusal('EventAdd3', false) !== '').toBe(isRefused);
  clearAllEventAddParams();
});

test('a closed day has no hours and nobody who takes part', () => {
  writeFields({ ...GATHERING, target: '', method: '', openHour: '', closeHour: '' });
  expect(findRefusal(false)).not.toBeNull();
  // Target, method and hours are still blank. What excuses them is that the news now says 쉽니다 for
  // a day.
  writeFields({ eventKind: 'community', title: '1월 5일 화요일 쉽니다', name: '1월 5일 화요일 쉽니다' });
  expect(findRefusal(false)).toBeNull();
});

test.each<[field: 'title' | 'method', text: string]>([
  ['title', '5천원으로 즐기는 영화제'],
  ['title', '와인시음회 2만원'],
  ['title', '요가 1만원'],
  ['title', '쿠킹클래스 3만원'],
  ['title', '김치찌개 9,000원으로 인상 안내'],
  ['method', '입장권 5,000원에 판매합니다'],
])('a price in news that may be none of the shop is asked about once: %s "%s"', async (field, text) => {
  writeFields({ ...GATHERING, eventKind: 'community', [field]: text });
  // The step lets a doubtful price through, and the check before sending holds it back until the
  // question is settled.
  expect(stepRefusal('EventAdd3', false)).toBe('');
  expect(findRefusal(false)).toMatchObject({ field: 'eventType' });
  // Not awaited yet: the promise stays open until the dialog is answered, which `answer(0)` does
  // next. Awaiting it here would block the test.
  const isSold = isForSale(text);
  expect(await answer(0)).toContain('이 소식으로 상품을 파시나요?');
  expect(await isSold).toBe(false);
  // The no is noted for this very text, after which the same words no longer hold the news back.
  noteNothingSold(text);
  expect(findRefusal(false)).toBeNull();
});

// The first event has only Saturday, which closes at 18:00, so at 20:00 it is over. The second
// runs from Friday to Sunday with the weekend closed, so it ends on Friday at 18:00 sharp, two
// days before its end date.
test.each<[when: string, Partial<RegistrationForm>]>([
  ['2027-03-06T20:00', { startDate: '2027-03-06', endDate: '2027-03-06', ...OPEN_WEEKEND }],
  ['2027-03-05T18:00', { startDate: '2027-03-05', endDate: '2027-03-07', isHolidayWeekend: false }],
])('an event that has closed for the last time by %s isn’t sent', (when, period) => {
  writeFields(period);
  jest.setSystemTime(new Date(`${when}:00+09:00`));
  expect(findRefusal(false)).toMatchObject({ field: 'hours', message: expect.stringContaining('이미 지났어요') });
  // Either change leaves hours to come: a last day on Monday the 8th, or opening all day with the
  // weekend included.
  for (const later of [{ endDate: '2027-03-08' }, { isAllday: true, ...OPEN_WEEKEND }]) {
    writeFields({ ...period, ...later });
    expect(findRefusal(false)).toBeNull();
  }
});

/** Answers the one question that is open. */
async function answer(choice: number): Promise<string> {
  // Lets waiting promise callbacks run, so that the dialog has reached `noticesState` before it is
  // read.
  await Promise.resolve();
  const [notice] = readAtom(noticesState);
  // With no dialog open the answer is an empty text, on which the `toContain` of the callers
  // fails.
  notice?.answer(choice);
  return notice?.message ?? '';
}

// Each text clashes with 3,000원 → 2,400원: it gives the old price as today's, takes off 5백원 where
// the offer takes off 600원, says 10% instead of 20%, or promises half, which would be 1,500원.
test.each<['copywrite' | 'introduce' | 'title', string, RegExp]>([
  ['copywrite', '소금빵 3,000원', /가격이 판매가격과 달라요/],
  ['copywrite', '갓 구운 소금빵을 오늘만 3,000원에 드려요', /‘3,000원’/],
  ['copywrite', '아침마다 3,000원 소금빵', /‘3,000원’/],
  ['copywrite', '소금빵 오픈기념 5백원 할인', /할인 금액이 .*‘5백원 할인’/],
  ['copywrite', '2만원 이상 구매하시면 2천원 할인, 포장 시 5% 할인', /‘5%’/],
  ['introduce', '대표 메뉴 소금빵, 한 달 동안 10% 할인합니다.', /할인율이 .*‘10%’/],
  ['title', '학생은 소금빵 반값', /‘반값’/],
])('nothing sends the event before its advertiser was asked about the %s "%s"', async (field, text, message) => {
  writeFields({ [field]: text });
  expect(findRefusal(false)).toMatchObject({ field, message: expect.stringMatching(message) });
  // The no comes first: it leaves the text refused, so the same question can be put again and be
  // answered with a yes.
  for (const [choice, isKept] of [
    [0, false],
    [1, true],
  ] as const) {
    const settled = settleText(field);
    expect(await answer(choice)).toContain('소금빵 · 3,000원 → 2,400원');
    expect(await settled).toBe(isKept);
    expect(findRefusal(false) === null).toBe(isKept);
  }
  // A yes holds for this offer, and is asked for once more for another.
  applyDiscountRate('30');
  // At 30% the price is 2,100원, so the yes that was given for 2,400원 no longer covers the text.
  expect(findRefusal(false)?.field).toBe(field);
});

test('texts that were agreed to for one dish are read once more for another', async () => {
  // Settles without a dialog being answered, since the title names the dish that is on offer.
  expect(await settleText('title')).toBe(true);
  chooseKioskMenu({ id: 'm2', name: '우유식빵', unitPrice: 5500 });
  applyDiscountRate('20');
  expect(findRefusal(false)).toMatchObject({ field: 'title', message: expect.stringContaining('‘우유식빵’') });
  // This too comes back true with no dialog answered, and from then on the title stands for 우유식빵.
  expect(await settleText('title')).toBe(true);
  expect(findRefusal(false)).toBeNull();
});

// What keeps these texts true: 2,400원 is the sale price and 600원 the amount taken off. The old
// price may stand beside the new one or be called 정가. Percentages of a card, of cocoa or of
// another bread aren't about this offer.
test.each([
  [{ copywrite: '소금빵 2,400원' }],
  [{ copywrite: '3,000원에서 2,400원으로! 배달비 3,000원' }],
  [{ copywrite: '정가 3,000원. 할인가는 매장에서 확인하세요.' }],
  [{ copywrite: '3,000원 소금빵을 20% 할인, 카드 추가 5% 할인' }],
  [{ title: '소금빵 600원 할인', copywrite: '소금빵 2,400원 할인 판매' }],
  [{ copywrite: '10,000원 이상 사시면 음료를 드려요. 카카오 70% 초콜릿도 있어요.' }],
  [{ copywrite: '소금빵 20% 할인, 같이 온 친구도 무료 주차' }],
  [{ introduce: '소금빵 3,000원 · 우유식빵 5,500원. 우유식빵은 10% 할인해요.' }],
])('a text may say what is so, and speak of other things: %j', (texts) => {
  writeFields(texts);
  expect(findRefusal(false)).toBeNull();
});

test('a title that promises another discount is refused once the offer is settled, not while its step comes first', () => {
  writeFields({ title: '소금빵 10% 할인' });
  // The title is asked for in EventAdd2, before EventAdd3 sets the rate, so its own step can't
  // hold it against a discount yet.
  expect(stepRefusal('EventAdd2', false)).toBe('');
  expect(findRefusal(false)).toMatchObject({ field: 'title', message: expect.stringContaining('‘10%’') });
  // The title hasn't changed; the offer has come to agree with its 10%.
  applyDiscountRate('10');
  expect(findRefusal(false)).toBeNull();
});

// The words count where they promise something. 할인마트 and 세일즈 merely contain them, and 할인 없이도 or
// 할인보다 promise nothing, while 빅세일 does.
test.each([
  ['우리 동네 특별 할인', /‘할인’/],
  ['소금빵 깜짝 세일', /‘세일’/],
  ['할인마트 소금빵', undefined],
  ['임직원 할인', /‘할인’/],
  ['할인 없이도 맛있는 국수', undefined],
  ['할인보다 정성', undefined],
  ['세일즈 특강', undefined],
  ['소금빵 빅세일', /‘세일’/],
])('at the regular price the title "%s" is asked about for: %s', (title, words) => {
  writeFields({ title });
  // Agreed to while 20% is the offer. The rate of 0 below makes another offer of it, so the title
  // is read anew.
  agreeTo('title');
  expect(findRefusal(false)).toBeNull();
  applyDiscountRate('0');
  const refusal = findRefusal(false);
  if (words) expect(refusal).toMatchObject({ field: 'title', message: expect.stringMatching(words) });
  else expect(refusal).toBeNull();
});

test('a title may promise one more only while that is the offer', () => {
  writeFields({ title: '소금빵 1+1 친구도 무료' });
  agreeTo('title');
  // Sets the condition with this label and answers the refusal that follows from it, or undefined
  // when there is none.
  const choose = (label: string) => {
    const condition = EVENT_ADD3_SALE_CONDITIONS.find((one) => one.label === label);
    if (condition) chooseSaleCondition(condition);
    return findRefusal(false)?.message;
  };
  expect(choose('1+1')).toBeUndefined();
  const refusal = '이벤트 제목의 판매 방식이 정한 판매 방식과 달라요. ‘1+1’ 부분을 확인해 주세요.';
  // The array is filled from left to right, so each choice replaces the one before it and is
  // judged by itself.
  expect([choose('2+1'), choose('가격 할인')]).toEqual([refusal, refusal]);

  writeFields({ title: '소금빵 친구도 무료' });
  // Without 1+1 in the title the word 무료 is what clashes, in an otherwise equal sentence.
  expect(choose('가격 할인')).toBe(refusal.replace('1+1', '무료'));
  // 무료 holds for both: with 1+1 the second one is free, and with 무료 제공 the whole is.
  expect([choose('1+1'), choose('무료 제공')]).toEqual([undefined, undefined]);
});
