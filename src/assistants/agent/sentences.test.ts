/*
 * Pins down what the agent takes from a Korean sentence: which fields of the registration change,
 * and which words must leave it as it was. The first tables call `extractAgentFields`,
 * `captureFields` or `extractEntities` alone; later ones go through `told`, which runs the last
 * two in a row on the same sentence and merges their results. A result holds changes only, so `{}`
 * means that nothing is written down. Tables that compare with `toEqual` fail on an extra field
 * too, while those with `toMatchObject` check just the fields they list. The clock is fixed only
 * in the block on dates.
 */
import { categoryInfo } from '@/eventForm/categories';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { captureFields, extractEntities } from './capture';
import { extractAgentFields } from './extractAgentFields';
import type { Fact } from './factNames';

/**
 * The form before anything was said. Tests that need a fuller one spread it into a new object, so
 * that it stays the same for all of them.
 */
const EMPTY = readForm();

// A `null` in a row is a check of its own: a place with a kind of shop, or a kind alone, must not
// be taken for a name. Amounts in 만 count ten thousands: 30만원 is 30 × 10,000 = 300,000.
test.each<[string, object]>([
  ['강남역 카페', { category: '카페/디저트', location: '강남구', businessName: null }],
  ['온드레비아 카페, 수원 광교, 디저트 카페입니다.', { businessName: '온드레비아 카페', location: '수원' }],
  ['우리 가게는 ABC카페예요', { businessName: 'ABC카페' }],
  ['느티나무 매장 전화 031-712-1234', { businessName: '느티나무', contact: '031-712-1234' }],
  ['식당 겸 카페', { category: '카페/디저트' }],
  ['피트니스센터', { category: '헬스/운동', businessName: null }],
  ['월 30만원 선불 프리미엄', { budget: 300_000, paymentMethod: 'PREPAID', packageType: 'PREMIUM' }],
  ['5만 원', { budget: 50_000 }],
  ['', { normalized: '', category: null, location: null, businessName: null, contact: null, budget: null }],
])('"%s" says in passing %j', (sentence, found) => expect(extractAgentFields(sentence)).toMatchObject(found));

test('what is said in passing never replaces a registered shop, and an address with its number does', () => {
  const known = { ...EMPTY, businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5', detailAdress: '1층' };
  // The sentence holds a place and a name as well, but both are filled in already, so only the
  // missing category comes back.
  expect(captureFields('강남역 온드레비아 카페', known).form).toEqual({
    category: expect.objectContaining({ tag: 'food' }),
  });
  // The 로 after 12 is a particle and the one in 테헤란로 belongs to the street, so just the former is
  // cut off. The floor and the coordinate described the old address and have to be emptied with
  // it; otherwise 1층 would be carried over to the new building.
  const moved = captureFields('서울 강남구 테헤란로 12로 옮겼어요', known).form;
  expect(moved).toEqual({ adress: '서울 강남구 테헤란로 12', detailAdress: '', coordinate: '' });
});

// 대구탕 and 부산어묵 are dishes that begin with the name of a city. Such a word gives no place, nor does
// it hide a real one later in the sentence: 수원 still becomes 수원시.
test.each([
  ['대구탕 팔아요', undefined],
  ['부산어묵 2천원', undefined],
  ['정자동 대구탕집이에요', undefined],
  ['대구탕 파는 수원 식당이에요', '수원시'],
  ['저희 강남에 있어요', '강남구'],
  ['잠실 쪽이에요', '송파구'],
])('"%s" puts a shop in %s', (sentence, adress) => expect(captureFields(sentence, EMPTY).form.adress).toBe(adress));

test('a day until which orders are taken ends no event', () => {
  const lastDay = (sentence: string) => extractEntities(sentence, EMPTY).form.endDate;
  expect(lastDay('예약은 1월 10일까지 받아요')).toBeUndefined();
  expect(lastDay('주문은 1월 10일에 마감해요')).toBeUndefined();
  // The clock is the real one here, so the pattern leaves the year open and checks month and day
  // alone.
  expect(lastDay('1월 20일에 끝나요')).toMatch(/-01-20$/);
  // Each date goes with the words around it: the 20th ends the discount, and the later mention of
  // the 10th, for orders, must not overwrite it.
  expect(lastDay('소금빵 1월 20일까지 20% 할인, 예약은 1월 10일까지 받아요')).toMatch(/-01-20$/);
});

/**
 * Gives `''` where no category has the tag.
 */
const row = (tag: string): RegistrationForm['category'] => categoryInfo.find((one) => one.tag === tag) ?? '';
/**
 * Compares the tag alone, so a category may change in its other properties without breaking these
 * tests.
 */
const tagged = (tag: string) => expect.objectContaining({ tag });

// `extractEntities` alone on an empty form. A label such as 제목 or 상품 counts only with a value
// after it: a request for a title gives none, 문구점 and 신상품 merely contain a label, and a label
// inside a title stays part of it. An extension replaces the earlier end, so 2027.05.20 wins over
// 2027.05.10.
test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  [
    '상호명 수원카페 주소 수원시',
    { businessName: '수원카페', category: tagged('food'), adress: '수원시', detailAdress: '', coordinate: '' },
  ],
  ['상세 주소 2층', { detailAdress: '2층' }],
  ['이벤트 제목은 소금빵 반값이고 상품명은 소금빵이에요', { title: '소금빵 반값' }],
  ['제목 상품 할인 잔치', { title: '상품 할인 잔치' }],
  ['제목을 추천해 주세요', {}],
  ['문구점에서 신상품을 소개합니다', {}],
  ['소개글: 우리 동네 빵집입니다', { introduce: '우리 동네 빵집입니다' }],
  ['업종은 미용실로 해 주세요', { category: tagged('health') }],
  ['동네 사람에게만 보여 주세요', { locationShowRange: tagged('town') }],
  ['100% 국산 콩이에요', {}],
  ['월 30만원 선불', {}],
  ['010-1234-5678', {}],
  ['2027.05.01부터 2027.05.10, 연장 2027.05.20', { startDate: '2027-05-01', endDate: '2027-05-20' }],
  ['채팅으로 물어보세요', { isInquireChat: true }],
  [
    'https://youtu.be/AbC_123-x 그리고 https://bread.example/menu',
    { youtubeUrl: ['https://youtu.be/AbC_123-x'], homepageUrl: 'https://bread.example/menu' },
  ],
])('"%s" fills in %j', (sentence, form) => expect(extractEntities(sentence, EMPTY).form).toEqual(form));

const SHOP = { ...EMPTY, businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5', category: row('food') };
/**
 * Both prices are set, so a sentence that wrongly moves either of them shows up as an extra field.
 */
const PRICED = { ...SHOP, originPrice: '5000', salePrice: '5000' };

/** All that the agent writes down, as it does so. */
function told(sentence: string, known: RegistrationForm, asked?: Fact): Partial<RegistrationForm> {
  // The order matters: what this step finds is merged into the known form before `extractEntities`
  // reads the same sentence. Where both give a field, the second one wins.
  const { form } = captureFields(sentence, known, asked);
  return { ...form, ...extractEntities(sentence, { ...known, ...form }, asked).form };
}

// Amounts that are a condition, a rise or a delivery fee leave the price alone. A new number on
// the known street keeps its town: 정자로 7 becomes 경기도 성남시 분당구 정자로 7, with floor and coordinate
// emptied. Another street without a town changes nothing, nor does the known address said again;
// with a floor after it, only the floor is written.
test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  ['참여 조건은 3만원 이상 구매', { target: '3만원 이상 구매' }],
  ['3만원 이상 사시면 드려요', {}],
  ['아메리카노 500원 올라요', {}],
  ['정자로 7로 옮겼어요', { adress: '경기도 성남시 분당구 정자로 7', detailAdress: '', coordinate: '' }],
  ['분당구 정자로 칠번지예요', { adress: '경기도 성남시 분당구 정자로 7', detailAdress: '', coordinate: '' }],
  ['수내로 46으로 이사했어요', {}],
  ['행사장은 성남시 분당구 판교역로 146이에요', {}],
  ['족발 사시면 돼요', {}],
  ['배달비는 3,000원이에요', {}],
  ['제목은 커피 3,000원의 행복', { title: '커피 3,000원의 행복' }],
  ['소개글은 정가 5,000원짜리 라떼를 운동 끝나고 드세요', { introduce: '정가 5,000원짜리 라떼를 운동 끝나고 드세요' }],
  ['경기도 성남시 분당구 정자로 5예요', {}],
  ['이벤트 종류는 상품 할인이요', { eventKind: 'commerce', isExceptProduct: false }],
  ['이벤트 종류는 동네 모임', { eventKind: 'community', isExceptProduct: true }],
  ['제목을 라떼 무료로 바꿔 주세요', { title: '라떼 무료' }],
  ['주최는 저희 가게예요', { host: '정자동빵집' }],
  ['전국 배송도 해요', {}],
  ['매장 전화는 031-712-1234예요', { landlinePhoneNumber: '0317121234', isLandlineSelected: true }],
  ['제목이 라떼 무료예요', { title: '라떼 무료' }],
  ['상호를 온드레비아로 바꿨어요', { businessName: '온드레비아' }],
  ['소개글은 방금 구운 빵을 드려요', { introduce: '방금 구운 빵을 드려요' }],
  ['경기도 성남시 분당구 정자로 5 2층이에요', { detailAdress: '2층' }],
  [
    '주소는 서울 강남구 테헤란로 12 정자빌딩 3층이에요',
    { adress: '서울 강남구 테헤란로 12', detailAdress: '정자빌딩 3층', coordinate: '' },
  ],
  [
    '서울 강남구 테헤란로 20 4층으로 이사했어요',
    { adress: '서울 강남구 테헤란로 20', detailAdress: '4층', coordinate: '' },
  ],
  ['홈페이지는 https://bread.example/이벤트', { homepageUrl: 'https://bread.example/이벤트' }],
  ['https://bread.example/가게입니다', { homepageUrl: 'https://bread.example/가게' }],
  ['혜택은 쿠키 증정이에요', { benefit: ['쿠키 증정', '', '', '', ''] }],
  ['채팅은 안 받아요', { isInquireChat: false }],
  ['채팅으로 안내해 드려요', { isInquireChat: true }],
  ['홈페이지는 https://bread.example입니다', { homepageUrl: 'https://bread.example' }],
  [
    '홈페이지는 https://bread.example/menu, 유튜브는 https://youtu.be/AbC_123-x예요.',
    { homepageUrl: 'https://bread.example/menu', youtubeUrl: ['https://youtu.be/AbC_123-x'] },
  ],
])('a shop with a price of 5,000 won that says "%s" changes %j', (sentence, form) =>
  expect(told(sentence, PRICED)).toEqual(form),
);

// Endings such as 이고요, 에요 and 예여 are cut from a name, but 사진창고요 loses just its 요, since 고 belongs
// to the name. Spoken numbers are worked out: 구십오 is 9 × 10 + 5 = 95. From 10 to 8 closes at
// 20:00, because 8 in the morning would lie before the opening.
test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  [
    '이름은 들꽃이고요 성남시 분당구 정자일로 구십오번지에 있어요',
    { businessName: '들꽃', adress: '성남시 분당구 정자일로 95' },
  ],
  ['가게 이름은 번개모터스고요', { businessName: '번개모터스', category: tagged('transit') }],
  ['상호는 헤어봄이구요 미용실입니다', { businessName: '헤어봄', category: tagged('health') }],
  ['미용실이고 이름은 헤어봄이에요', { businessName: '헤어봄', category: tagged('health') }],
  [
    '판교역로 235 에이치스퀘어에 있는 주식회사 헤어북이에요',
    { businessName: '주식회사 헤어북', adress: '판교역로 235', detailAdress: '에이치스퀘어' },
  ],
  ['상호는 사진창고요', { businessName: '사진창고' }],
  // Many write the ending so.
  ['우리 가게 이름은 달빛나무에요', { businessName: '달빛나무' }],
  ['우리 가게 이름은 달빛나무예여', { businessName: '달빛나무' }],
  ['주소는 성남시 분당구 정자일로 35에요', { adress: '성남시 분당구 정자일로 35' }],
  ['주소는 포항 남구 포스코대로 10 2층이에요', { adress: '포항시 남구 포스코대로 10', detailAdress: '2층' }],
  ['전주 완산구 한옥마을길 12에 있어요', { adress: '전주시 완산구 한옥마을길 12' }],
  ['주소는 경북 포항 남구 포스코대로 10이에요', { adress: '경북 포항시 남구 포스코대로 10' }],
  ['주소는 수원 정조로 800이에요', { adress: '수원시 정조로 800' }],
  ['소금빵 2천원, 10시부터 8시까지', { openHour: '10:00', closeHour: '20:00' }],
  ['주말 아르바이트 구해요', { eventKind: 'community', title: '주말 아르바이트 구해요' }],
  ['제빵 수업을 열어요', { eventKind: 'community', title: '제빵 수업을 열어요' }],
  ['이번 주 토요일 휴무입니다', { eventKind: 'community' }],
  ['가게 앞에서 벼룩시장 열어요', { eventKind: 'community', title: '가게 앞에서 벼룩시장 열어요' }],
])('a shop that has told nothing yet and says "%s" is written down as %j', (sentence, form) =>
  expect(told(sentence, EMPTY)).toMatchObject(form),
);

// 열어요 is said of a shop's opening too. Unlike the flea market or the baking class above, these
// sentences must not become the title of an event.
test.each(['빵집 열어요', '주말에도 열어요', '가게를 새로 열어요', '매주 월요일 휴무예요'])(
  '"%s" announces nothing',
  (sentence) => expect(told(sentence, EMPTY).title).toBe(undefined),
);

describe('on Wednesday, 6 January 2027', () => {
  // 03:00 UTC is noon in Korea, so it is the 6th in both zones. Saturday is then 9 January, and
  // the 10th a Sunday.
  beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-06T03:00:00Z') }));
  // Without this the fixed date would leak into the tests that follow.
  afterEach(() => jest.useRealTimers());

  // One date makes an event of one day, which starts and ends on it.
  const on = (startDate: string, endDate = startDate) => ({ startDate, endDate });
  const TEN_TO_FIVE = { isAllday: false, openHour: '10:00', closeHour: '17:00' };
  // At the weekend the same hours are written twice, once as the general ones and once for the
  // weekend.
  const AT_WEEKEND = { ...TEN_TO_FIVE, isHolidayWeekend: true, weekendOpenHour: '10:00', weekendCloseHour: '17:00' };

  // 8 January is a Friday and gets no weekend hours, while the 9th does. A day off or the day on
  // which the shop opened is no period of an event.
  test.each([
    ['1월 9일 하루요', on('2027-01-09')],
    ['토요일 하루만 해요', on('2027-01-09')],
    ['이번 주 토요일 10시부터 5시까지요', { ...on('2027-01-09'), ...AT_WEEKEND }],
    ['1월 8일 10시부터 5시까지요', { ...on('2027-01-08'), ...TEN_TO_FIVE }],
    ['1월 9일부터 10일까지, 오전 10시부터 오후 5시까지', { ...on('2027-01-09', '2027-01-10'), ...AT_WEEKEND }],
    ['토요일 하루는 쉬어요', {}],
    ['1월 9일에 새로 열었어요', {}],
  ])('"%s" tells the time %j', (sentence, time) => expect(told(sentence, SHOP)).toEqual(time));

  test('the hours of an event at the weekend count there, unless its advertiser has said more', () => {
    const weekend = { ...SHOP, ...on('2027-01-09', '2027-01-10') };
    expect(told('10시부터 5시까지요', weekend)).toEqual(AT_WEEKEND);
    // An explicit `false` is the advertiser's own word: the hours must not turn the weekend on
    // again.
    expect(told('10시부터 5시까지요', { ...weekend, isHolidayWeekend: false })).toEqual(TEN_TO_FIVE);
    // The known period, 7 to 14 January, holds the Saturday that is named. It stays as it is, and
    // the hours are not taken for weekend hours.
    expect(told('이번 주 토요일 10시부터 5시까지요', { ...SHOP, ...on('2027-01-07', '2027-01-14') })).toEqual(
      TEN_TO_FIVE,
    );
  });
});

test('a trade that was guessed is put right by its owner, and by nothing said in passing', () => {
  const builder = { ...EMPTY, category: row('life') };
  // The sentence corrects the agent, so the known category gives way. Below, 미용실에서도 merely
  // mentions a trade.
  expect(told('아니 빵집이라고요', builder)).toEqual({ category: tagged('food') });
  expect(told('미용실에서도 반값이요', builder).category).toBe(undefined);
});

test('a town and a street that are told one after the other make one address', () => {
  // `adress` is what was known before the sentence; the answer is the address that comes back as a
  // change.
  const tell = (adress: string, sentence: string) => told(sentence, { ...EMPTY, adress }).adress;
  // The street takes the place of 정자동, while city and district stay.
  expect(tell('성남시 분당구 정자동', '정자일로 95요')).toBe('성남시 분당구 정자일로 95');
  expect(tell('정자일로 95', '성남시 분당구요')).toBe('성남시 분당구 정자일로 95');
  // The district stands in both parts and must appear once in the result.
  expect(tell('중구 세종대로 110', '서울 중구요')).toBe('서울 중구 세종대로 110');
  expect(tell('중구 세종대로 110', '서울이요')).toBe('서울 중구 세종대로 110');
  expect(tell('포항시', '남구 포스코대로 10이요')).toBe('포항시 남구 포스코대로 10');
  // 중구 doesn't fit under 성남시 분당구, so the new address replaces the known one instead of being
  // joined to it.
  expect(tell('성남시 분당구 정자동', '중구 세종대로 110이요')).toBe('중구 세종대로 110');
});

// Each sentence names a field and then complains, asks or puts it off. Taking the words after the
// label as its value would overwrite a field with the complaint.
test.each([
  '상호가 바뀌었어요',
  '제목이 마음에 안 들어요',
  '제목은 나중에 정할게요',
  '제목을 바꿔 주세요',
  '제목이 별로예요',
  '소개가 너무 길어요',
  '문구를 더 짧게 해 주세요',
  '상품이 마음에 들어요',
  '상품은 매일 바뀌어요',
  '상품명이 뭐예요?',
  '주소가 틀렸어요',
  '업종을 바꾸고 싶어요',
  '상품 사진이 이상해요',
])('"%s" says what is wrong, and not what it should be', (sentence) => expect(told(sentence, PRICED)).toEqual({}));

// Each value has to end where the next label begins, and 이고 must not stick to the name. The phone
// number is kept as digits only.
test('names, numbers and addresses that follow one another are told apart', () => {
  expect(
    told('상호명은 온드레비아이고 전화번호는 031-712-1234, 주소는 경기도 성남시 분당구 정자로 5예요', EMPTY),
  ).toMatchObject({
    businessName: '온드레비아',
    landlinePhoneNumber: '0317121234',
    adress: '경기도 성남시 분당구 정자로 5',
  });
});

test('a plain answer is about what was asked, unless it names something else', () => {
  // The third argument is the fact that the agent has just asked for. A label in the sentence
  // outranks it, so the second answer fills in the title and leaves the name alone.
  const answer = (sentence: string) => extractEntities(sentence, EMPTY, 'businessName').form;
  expect(answer('저희 가게 이름은 온드레비아예요')).toEqual({ businessName: '온드레비아' });
  expect(answer('제목은 소금빵 반값')).toEqual({ title: '소금빵 반값' });
});

test.each([
  ['community', ['직원 채용이요', '축제예요', '동호회', '세미나요', '알바 모집이요']],
  ['commerce', ['상품이요', '할인 행사요']],
  [undefined, ['이벤트요', '잘 모르겠어요']],
])('asked for the kind of event, these say %s', (kind, answers) => {
  // Keeps the answers that were read as another kind, so that a failure lists those sentences.
  expect(answers.filter((answer) => told(answer, EMPTY, 'eventKind').eventKind !== kind)).toEqual([]);
});
