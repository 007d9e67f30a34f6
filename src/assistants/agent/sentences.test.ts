import { categoryInfo } from '@/eventForm/categories';
import { formFields, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { judge } from './answers';
import { captureFields, extractEntities } from './capture';
import { findCategory } from './category';
import { readEventSentence, replyOf } from './eventSentence';
import { extractAgentFields } from './extractAgentFields';
import type { Fact } from './factNames';
import { readFacts } from './facts';
import { hoursIn } from './hours';
import { shouldAdvanceOnConfirm } from './intent';
import { periodIn } from './period';
import { namesPlace } from './places';
import { asPrice } from './prompts';

const EMPTY = readForm();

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
  expect(captureFields('강남역 온드레비아 카페', known).form).toEqual({
    category: expect.objectContaining({ tag: 'food' }),
  });
  const moved = captureFields('서울 강남구 테헤란로 12로 옮겼어요', known).form;
  expect(moved).toEqual({ adress: '서울 강남구 테헤란로 12', detailAdress: '', coordinate: '' });
});

const row = (tag: string): RegistrationForm['category'] => categoryInfo.find((one) => one.tag === tag) ?? '';
const tagged = (tag: string) => expect.objectContaining({ tag });

test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  [
    '상호명 수원카페 주소 수원시',
    { businessName: '수원카페', category: tagged('food'), adress: '수원시', detailAdress: '', coordinate: '' },
  ],
  ['상세 주소 2층', { detailAdress: '2층' }],
  ['이벤트 제목은 소금빵 반값이고 상품명은 소금빵이에요', { title: '소금빵 반값', productName: '소금빵' }],
  ['제목 상품 할인 잔치', { title: '상품 할인 잔치' }],
  ['제목을 추천해 주세요', {}],
  ['문구점에서 신상품을 소개합니다', {}],
  ['소개글: 우리 동네 빵집입니다', { introduce: '우리 동네 빵집입니다' }],
  ['업종은 미용실로 해 주세요', { category: tagged('health') }],
  ['동네 사람에게만 보여 주세요', { locationShowRange: tagged('town') }],
  ['가격은 5,000원, 할인은 20퍼센트', { originPrice: '5000', salePercent: '20', salePrice: '4000' }],
  ['10000', { originPrice: '10000', salePrice: '10000' }],
  ['1만 5천원', { originPrice: '15000', salePrice: '15000' }],
  ['이십오 퍼센트로 해주세요', { salePercent: '25' }],
  ['100% 국산 콩이에요', {}],
  ['아메리카노 1+1', { copywrite: '아메리카노 1+1' }],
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
const PRICED = { ...SHOP, originPrice: '5000', salePrice: '5000' };

/** All that the agent writes down, as it does so. */
function told(sentence: string, known: RegistrationForm, asked?: Fact): Partial<RegistrationForm> {
  const { form } = captureFields(sentence, known, asked);
  const { submissionMeta: _source, ...event } = extractEntities(sentence, { ...known, ...form }, asked).form;
  return { ...form, ...event };
}

test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  ['2,000원 할인해 드려요', { originPrice: '5000', salePercent: '40', salePrice: '3000' }],
  ['오백 원 할인이요', { originPrice: '5000', salePercent: '10', salePrice: '4500' }],
  ['오늘은 칠 퍼센트 할인해요', { originPrice: '5000', salePercent: '7', salePrice: '4650' }],
  ['천원 깎아 드려요', { originPrice: '5000', salePercent: '20', salePrice: '4000' }],
  ['3천원에 드려요', { originPrice: '5000', salePercent: '40', salePrice: '3000' }],
  ['반값에 드려요', { originPrice: '5000', salePercent: '50', salePrice: '2500' }],
  ['정가 4500원 할인가 3000원', { originPrice: '4500', salePercent: '33.33', salePrice: '3000' }],
  ['정가 4500원, 33% 할인해서 3000원에 드려요', { originPrice: '4500', salePercent: '33.33', salePrice: '3000' }],
  ['원래 만 오천원인데 20% 할인해요', { originPrice: '15000', salePercent: '20', salePrice: '12000' }],
  ['가격은 십이만원이에요', { originPrice: '120000', salePrice: '120000' }],
  ['만오천', { originPrice: '15000', salePrice: '15000' }],
  ['가격은 6000이에요', { originPrice: '6000', salePrice: '6000' }],
  ['참여 조건은 3만원 이상 구매', { target: '3만원 이상 구매' }],
  ['3만원 이상 사시면 드려요', {}],
  ['첫 방문 손님만 반값이에요', { copywrite: '첫 방문 손님만 반값' }],
  ['막국수 공짜로 드려요', { copywrite: '막국수 공짜로 드려요' }],
  ['상품은 식혜, 공짜예요', { productName: '식혜', originPrice: '5000', salePercent: '100', salePrice: '0' }],
  [
    '상품은 소금빵이고 반값이에요',
    { productName: '소금빵', originPrice: '5000', salePercent: '50', salePrice: '2500' },
  ],
  ['4천원으로 깎아 주세요', { originPrice: '5000', salePercent: '20', salePrice: '4000' }],
  ['아메리카노 500원 올라요', {}],
  ['정자로 7로 옮겼어요', { adress: '경기도 성남시 분당구 정자로 7', detailAdress: '', coordinate: '' }],
  ['분당구 정자로 칠번지예요', { adress: '경기도 성남시 분당구 정자로 7', detailAdress: '', coordinate: '' }],
  ['수내로 46으로 이사했어요', {}],
  ['행사장은 성남시 분당구 판교역로 146이에요', {}],
  ['족발 사시면 돼요', {}],
  ['배달비는 3,000원이에요', {}],
  ['제목은 커피 3,000원의 행복', { title: '커피 3,000원의 행복' }],
  ['소개글은 정가 5,000원짜리 라떼를 운동 끝나고 드세요', { introduce: '정가 5,000원짜리 라떼를 운동 끝나고 드세요' }],
  ['상품명은 라떼고 가격은 4,500원이에요', { productName: '라떼', originPrice: '4500', salePrice: '4500' }],
  ['상품명은 라떼 오천원이에요', { productName: '라떼', originPrice: '5000', salePrice: '5000' }],
  ['상품명은 라떼 4,500원이에요', { productName: '라떼', originPrice: '4500', salePrice: '4500' }],
  ['정가 5,000원이에요', { originPrice: '5000', salePrice: '5000' }],
  ['기본으로 20% 할인해 주세요', { originPrice: '5000', salePercent: '20', salePrice: '4000' }],
  ['경기도 성남시 분당구 정자로 5예요', {}],
  ['이벤트 종류는 상품 할인이요', { eventKind: 'commerce', isExceptProduct: false }],
  ['이벤트 종류는 동네 모임', { eventKind: 'community', isExceptProduct: true }],
  ['제목을 라떼 무료로 바꿔 주세요', { title: '라떼 무료' }],
  ['주최는 저희 가게예요', { host: '정자동빵집' }],
  ['전국 배송도 해요', {}],
  ['매장 전화는 031-712-1234예요', { landlinePhoneNumber: '0317121234', isLandlineSelected: true }],
  ['상품 가격은 6,000원이에요', { originPrice: '6000', salePrice: '6000' }],
  ['상품 정가는 4,000원', { originPrice: '4000', salePrice: '4000' }],
  ['상품을 3,000원에 팔아요', { originPrice: '5000', salePercent: '40', salePrice: '3000' }],
  ['상품 이름은 라떼예요', { productName: '라떼' }],
  ['상품명은 장어', { productName: '장어' }],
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
  ['혜택은 쿠키 증정이에요', { benefit: ['쿠키 증정', '', '', '', ''], copywrite: '쿠키 증정' }],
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

test.each<[string, Partial<Record<keyof RegistrationForm, unknown>>]>([
  [
    '이름은 들꽃이고요 성남시 분당구 정자일로 구십오번지에 있어요',
    { businessName: '들꽃', adress: '성남시 분당구 정자일로 95' },
  ],
  ['가게 이름은 번개모터스고요', { businessName: '번개모터스', category: tagged('transit') }],
  ['상호는 헤어봄이구요 미용실입니다', { businessName: '헤어봄', category: tagged('health') }],
  ['상호는 사진창고요', { businessName: '사진창고' }],
  ['소금빵 2천원, 10시부터 8시까지', { originPrice: '2000', openHour: '10:00', closeHour: '20:00' }],
  ['주말 아르바이트 구해요', { eventKind: 'community', title: '주말 아르바이트 구해요' }],
  ['제빵 수업을 열어요', { eventKind: 'community', title: '제빵 수업을 열어요' }],
  ['직원 구합니다, 시급 만이천원', { title: '직원 구합니다', introduce: '직원 구합니다, 시급 만이천원' }],
  ['이번 주 토요일 휴무입니다', { eventKind: 'community' }],
  ['가게 앞에서 벼룩시장 열어요', { eventKind: 'community', title: '가게 앞에서 벼룩시장 열어요' }],
  ['학생증 보여주면 떡볶이 반값', { productName: '떡볶이', copywrite: '학생증 보여주면 떡볶이 반값' }],
])('a shop that has told nothing yet and says "%s" is written down as %j', (sentence, form) =>
  expect(told(sentence, EMPTY)).toMatchObject(form),
);

test.each(['빵집 열어요', '주말에도 열어요', '가게를 새로 열어요', '매주 월요일 휴무예요'])(
  '"%s" announces nothing',
  (sentence) => expect(told(sentence, EMPTY).title).toBe(undefined),
);

test('a trade that was guessed is put right by its owner, and by nothing said in passing', () => {
  const builder = { ...EMPTY, category: row('life') };
  expect(told('아니 빵집이라고요', builder)).toEqual({ category: tagged('food') });
  expect(told('미용실에서도 반값이요', builder).category).toBe(undefined);
});

test('a town and a street that are told one after the other make one address', () => {
  const tell = (adress: string, sentence: string) => told(sentence, { ...EMPTY, adress }).adress;
  expect(tell('성남시 분당구 정자동', '정자일로 95요')).toBe('성남시 분당구 정자일로 95');
  expect(tell('정자일로 95', '성남시 분당구요')).toBe('성남시 분당구 정자일로 95');
});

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

const TEXTS = [
  '방금 구운 빵을 드려요',
  '방금 구운 소금빵입니다. 어디서나 주문하세요',
  '추천 메뉴 할인',
  '어디서나 소금빵',
  '없어서 못 파는 빵',
  '취소 없는 예약 할인',
  '그대로 두면 아까운 빵',
  '하나 더 드려요',
  '하나 더 줘요',
  '많이 사면 많이 줘요',
  '궁금한 점은 채팅으로 알려 주세요',
  '해물탕이에요',
  '새로운 메뉴',
];
const REMARKS = [
  '나중에',
  '그런 건 없어요',
  '딱히',
  '니가 정해',
  '전화 왔어요',
  '아까 말한 거',
  '패스',
  '몰라',
  '아까 말했잖아',
  '그냥 넘어가자',
  '다시 말해 주세요',
  '못 들었어요',
  '한 번 더요',
  '하나만 골라 주세요',
  '좀 더 짧게 해 주세요',
  '아니요',
  '잘 안 들려요',
  '글쎄요',
  '잠깐만요',
  '나중에 정할게요',
  '방금 말씀드렸어요',
  '그대로 해 주세요',
  '알아서 해 주세요',
  '필요 없어요',
  '생각 중이에요',
  '이전으로 돌아가고 싶어요',
  '왜 물어보세요?',
];

test.each<[string, string[]]>([
  ['value', TEXTS],
  ['remark', REMARKS],
  ['unsure', ['어떤 빵을 좋아하세요?', '바빠서요', '생각이 안 나네', '위에 쓴 대로', '사장님한테 물어볼게요']],
])('for a title, these are each a %s', (judgement, sentences) => {
  expect(sentences.filter((sentence) => judge('title', sentence) !== judgement)).toEqual([]);
});

test.each<[Fact, string, string | undefined]>([
  ['businessName', '온드레비아요', '온드레비아'],
  ['businessName', '온드레비아라고 합니다', '온드레비아'],
  ['businessName', '온드레비아 카페, 수원 광교, 디저트 카페입니다.', '온드레비아 카페'],
  ['businessName', '이미 등록되어 있어요', undefined],
  ['businessName', '방금 말씀드렸어요', undefined],
  ['businessName', '왜 물어보세요?', undefined],
  ['adress', '저는 분당에서 꽃집을 해요', '분당'],
  ['adress', '정자역 근처 디저트 카페예요', '정자역 근처'],
  ['title', '음... "가을 라떼 축제"로 할게요', '가을 라떼 축제'],
  ['title', '어떤 게 좋을까요?', undefined],
  ['title', '아직 못 정했어요', undefined],
  ['title', '추천해 주세요', undefined],
  ['title', '아니요, 소금빵 반값이요', '소금빵 반값'],
  ['host', '저희 가게예요', '저희 가게'],
  ['target', '동네 주민 누구나요', '동네 주민 누구나요'],
  ['method', '그냥 오시면 돼요', '그냥 오시면 돼요'],
  ['benefit', '두 개 사면 하나 더', '두 개 사면 하나 더'],
  ['title', '이미지 촬영하고 커피 드려요', '이미지 촬영하고 커피 드려요'],
  ['productName', '5,000원이요', undefined],
  ['productName', '반값이요', undefined],
  ['productName', '두 개 사면 반값이요', undefined],
  ['productName', '할인은 없고 음료수 공짜요', undefined],
  ['copywrite', '할인이요', undefined],
  ['productName', '소금빵 1+1이요', '소금빵'],
  ['introduce', '11시부터 9시까지요', undefined],
  ['businessName', '마포구 와우산로21길 19-3이요', undefined],
  ['productName', '소금빵 세트예요', '소금빵 세트'],
  ['productName', '연어요', '연어'],
  ['method', '계산할 때 화면을 보여 주시면 돼요', '계산할 때 화면을 보여 주시면 돼요'],
])('asked for the %s, "%s" answers %s', (asked, sentence, value) =>
  expect(judge(asked, sentence) === 'value' ? readFacts(sentence, asked).facts[asked] : undefined).toBe(value),
);

test.each([
  ['5월 1일부터 10일까지예요', { startDate: '2027-05-01', endDate: '2027-05-10' }],
  ['12월 20일부터 1월 5일까지', { startDate: '2027-12-20', endDate: '2028-01-05' }],
  ['1월 2일부터요', { startDate: '2028-01-02' }],
  ['2027년 5월 31일까지', { endDate: '2027-05-31' }],
  ['2월 30일부터 3일 동안', {}],
  ['하루 한 잔, 1일 1잔', {}],
  ['내일부터 일주일 동안이요', { startDate: '2027-03-02', endDate: '2027-03-08' }],
  ['오늘부터 이번 달 말까지', { startDate: '2027-03-01', endDate: '2027-03-31' }],
  ['다음 주 월요일부터 금요일까지', { startDate: '2027-03-08', endDate: '2027-03-12' }],
  ['일주일 뒤까지요', { endDate: '2027-03-08' }],
  ['오늘부터 일주일 단팥빵 1+1', { startDate: '2027-03-01', endDate: '2027-03-07' }],
  ['3월 말까지', { endDate: '2027-03-31' }],
  ['내일부터 2월 말까지', { startDate: '2027-03-02', endDate: '2028-02-29' }],
  ['모레부터 20일까지', { startDate: '2027-03-03', endDate: '2027-03-20' }],
  ['오늘 사면 내일 하나 더', {}],
  ['월요일부터 금요일까지 9시부터 10시까지', {}],
])('on 1 March 2027, "%s" names the days %j', (sentence, days) =>
  expect(periodIn(sentence, '2027-03-01')).toEqual(days),
);

test.each([
  ['20일까지요', '2027-05-20'],
  ['5일까지요', '2027-06-05'],
  ['일주일이요', '2027-05-16'],
  ['10일 동안만요', '2027-05-19'],
  ['한 달이요', '2027-06-09'],
])('an event that begins on 10 May lasts until the day that "%s" names', (sentence, endDate) =>
  expect(periodIn(sentence, '2027-03-01', '2027-05-10')).toEqual({ endDate }),
);

const NINE_TO_TEN = { isAllday: false, openHour: '09:00', closeHour: '22:00' };

test.each([
  ['9시부터 10시까지요', NINE_TO_TEN],
  ['오전 9시에서 밤 10시까지 해요', NINE_TO_TEN],
  ['오후 5시 반부터 새벽 2시까지', { isAllday: false, openHour: '17:30', closeHour: '02:00' }],
  ['9시부터 10시까지고 주말은 쉬어요', { ...NINE_TO_TEN, isHolidayWeekend: false }],
  ['24시간 영업해요', { isAllday: true, openHour: '00:00', closeHour: '00:00' }],
  ['주말은 쉬어요', { isHolidayWeekend: false }],
  [
    '주말은 11시부터 5시까지',
    { isAllday: false, isHolidayWeekend: true, weekendOpenHour: '11:00', weekendCloseHour: '17:00' },
  ],
  ['3시에 오시면 드려요', {}],
  ['1시부터 4시까지 20명만 받아요', {}],
  ['저녁 7시부터 9시까지 전 품목 30%', {}],
  // Nobody can say which half of the day is meant.
  ['5시부터 12시까지요', {}],
  ['열시부터 여덟시 삼십분까지', { isAllday: false, openHour: '10:00', closeHour: '20:30' }],
  ['10:00~21:00', { isAllday: false, openHour: '10:00', closeHour: '21:00' }],
  ['주말은 월요일에 쉬어요', {}],
  ['주말은 토요일은 열고 일요일은 쉬어요', {}],
  ['토요일과 일요일은 쉬어요', { isHolidayWeekend: false }],
  ['오후 5시부터 12시까지요', { isAllday: false, openHour: '17:00', closeHour: '00:00' }],
])('"%s" opens at %j', (sentence, hours) => expect(hoursIn(sentence, EMPTY)).toEqual(hours));

test.each([
  ['서울이요', true],
  ['판교예요', true],
  ['제주도', true],
  ['정자역 근처예요', true],
  ['라떼 할인', false],
  ['버스에서 내리시면 보여요', false],
  ['10시에 열어요', false],
  ['첫 손님이면 반값', false],
  ['그러면 빵집이요', false],
  ['남해군 상주면이요', true],
])('"%s" is a place: %s', (answer, isSo) => expect(namesPlace(answer)).toBe(isSo));

test('names, numbers and addresses that follow one another are told apart', () => {
  expect(
    told('상호명은 온드레비아이고 전화번호는 031-712-1234, 주소는 경기도 성남시 분당구 정자로 5예요', EMPTY),
  ).toMatchObject({
    businessName: '온드레비아',
    landlinePhoneNumber: '0317121234',
    adress: '경기도 성남시 분당구 정자로 5',
  });
});

test.each([
  ['빵집이에요', 'food'],
  ['꽃집이에요', 'life'],
  ['분식집이에요', 'food'],
  ['옷가게예요', 'fashion'],
  ['세탁소예요', 'life'],
  ['미용실 옆 빵집이에요', 'food'],
  ['동물병원입니다', 'pet'],
  ['애견 카페 해요', 'pet'],
  ['네일샵이요', 'health'],
  ['인테리어가 예쁜 카페예요', 'food'],
  ['글쎄요', undefined],
])('"%s" is filed under %s', (answer, tag) => expect(findCategory(answer)?.tag).toBe(tag));

test('a plain answer is about what was asked, unless it names something else', () => {
  const answer = (sentence: string) => extractEntities(sentence, EMPTY, 'businessName').form;
  expect(answer('저희 가게 이름은 온드레비아예요')).toEqual({ businessName: '온드레비아' });
  expect(answer('제목은 소금빵 반값')).toEqual({ title: '소금빵 반값' });
});

test.each([
  ['community', ['직원 채용이요', '축제예요', '동호회', '세미나요', '알바 모집이요']],
  ['commerce', ['상품이요', '할인 행사요']],
  [undefined, ['이벤트요', '잘 모르겠어요']],
])('asked for the kind of event, these say %s', (kind, answers) => {
  expect(answers.filter((answer) => told(answer, EMPTY, 'eventKind').eventKind !== kind)).toEqual([]);
});

test('a price that comes after its discount is reduced by it, and the one of the kiosk stays', () => {
  const discounted = { ...EMPTY, salePercent: '15' };
  expect(extractEntities('10000원', discounted).form).toEqual({ originPrice: '10000', salePrice: '8500' });
  const chosen = { ...discounted, kioskConfirmedRegularPrice: 3000, originPrice: '3000' };
  expect(extractEntities('10000원', chosen).form).toEqual({ originPrice: '3000', salePrice: '2550' });
  const bread = { ...EMPTY, kioskConfirmedRegularPrice: 4800, originPrice: '4800' };
  expect(extractEntities('4500원짜리를 3000원에 드려요', bread).form).toMatchObject({ salePrice: '3000' });
});

/** The price before, and what is paid. */
const prices = (sentence: string, known: number | null) => {
  const { originPrice, salePrice } = told(sentence, { ...EMPTY, originPrice: known ? String(known) : '' });
  return [originPrice, salePrice].map((price) => Number(price) || null);
};

test.each<[known: number | null, sentence: string, before: number | null, paid: number | null]>([
  [10_000, '30% 할인, 7,000원', 10_000, 7000],
  [10_000, '30% 할인 7,000원', 10_000, 7000],
  [10_000, '30% 할인해서 7,000원에 드려요', 10_000, 7000],
  [10_000, '할인은 20%고 가격은 12,000원', 12_000, 9600],
  // Nobody can say which of the two is meant.
  [10_000, '30% 할인해서 6,000원에 드려요', null, null],
  [3000, '반값인 1,500원', 3000, 1500],
  [null, '반값인 1,500원', 3000, 1500],
  [null, '20% 할인해서 8,000원', 10_000, 8000],
  [null, '30% 할인, 7,000원', null, null],
  [null, '10,000원 → 8,000원', 10_000, 8000],
  [null, '3,000원짜리를 2,500원에', 3000, 2500],
  [null, '15,000원짜리 케이크를 12,000원에', 15_000, 12_000],
  [null, '5000원에서 3000원으로 내려요', 5000, 3000],
  [null, '정가 3,000원, 지금은 2,000원', 3000, 2000],
  [3000, '3,000원에서 3,500원으로 올려요', 3500, 3500],
  [null, '소금빵 3,000원, 라떼 2,500원', 3000, 3000],
  [null, '삼천원 하는 거 이천원에 팝니다', 3000, 2000],
  [null, '원래 3천원 받던 소금빵 2천원에 줄게요', 3000, 2000],
  [null, '2천원이요, 원래는 3천원이에요', 3000, 2000],
  [null, '소금빵 2천원에 팝니다 원래 3천원이에요', 3000, 2000],
  [null, '만삼천원, 행사 기간엔 만천원이에요', 13_000, 11_000],
  [null, '파스타 만오천원, 두 개 시키면 하나는 반값', 15_000, 15_000],
  [3000, '두 개 사면 30% 할인', null, null],
])('at %s won, "%s" means %s won before and %s won now', (known, sentence, before, paid) =>
  expect(prices(sentence, known)).toEqual([before, paid]),
);

function tell(sentences: string[], known: Partial<RegistrationForm> = {}): RegistrationForm {
  const form = { ...EMPTY, ...known };
  for (const sentence of sentences) Object.assign(form, extractEntities(sentence, form).form);
  return form;
}

test.each([
  ['네 소금빵 2천원이요', '3000', '2000'],
  ['아니 2천5백원이요', '3000', '2500'],
  ['정가가 4천원이에요', '4000', '2000'],
  ['3천5백원이에요', '3500', '2000'],
])('after "3천원인데 2천원에", "%s" means %s won before and %s won now', (sentence, originPrice, salePrice) =>
  expect(tell(['소금빵 3천원인데 2천원에 줄라고요', sentence])).toMatchObject({ originPrice, salePrice }),
);

const SALTED = { ...PRICED, productName: '소금빵' };

test.each<[string, Partial<RegistrationForm>]>([
  ['소금빵 공짜로 드려요', { salePercent: '100', salePrice: '0' }],
  ['소금빵은 공짜예요', { salePercent: '100', salePrice: '0' }],
  ['소금빵 사면 커피 공짜로 드려요', { copywrite: '소금빵 사면 커피 공짜로 드려요' }],
  ['학생은 소금빵 무료예요', { copywrite: '학생은 소금빵 무료' }],
  ['두 개 사면 반액', { copywrite: '두 개 사면 반액' }],
  ['반액이에요', { salePercent: '50', salePrice: '2500' }],
  ['100% 우리밀 소금빵 20% 할인이요', { salePercent: '20', salePrice: '4000' }],
])('of 소금빵 for 5,000 won, "%s" says %j', (sentence, offer) => {
  const { originPrice: _same, ...said } = told(sentence, SALTED);
  expect(said).toEqual(offer);
});

test('what seemed to be a gift is free once it turns out to be what is sold', () => {
  const known = { ...EMPTY, ...told('소금빵 공짜로 드려요', EMPTY) };
  expect(known).toMatchObject({ copywrite: '소금빵 공짜로 드려요', salePercent: '' });
  expect(told('소금빵이요', known, 'productName')).toMatchObject({ copywrite: '', salePercent: '100' });
});

test('a dish and a discount are put right in a word', () => {
  const sold = ['크루아상 4천원이요', '20% 할인해요', '아니 10%요', '아니 소금빵이요'];
  expect(tell(sold)).toMatchObject({ productName: '소금빵', originPrice: '4000', salePrice: '3600' });
  expect(tell([...sold, '빵집이에요']).productName).toBe('소금빵');
  expect(tell([...sold, '떡볶이요']).productName).toBe('떡볶이');
});

test.each([
  ['두 마리에 2만5천원이요', '2만5천원'],
  ['점심에 8천원', '8천원'],
  ['5000이요', '5000원이요'],
  ['3만원 이상 사시면 2천원 할인이요', '3만원 이상 사시면 2천원 할인이요'],
])('asked for the price, "%s" means "%s"', (answer, price) => expect(asPrice(answer)).toBe(price));

test('what customers were promised can be taken back', () => {
  const promised = ['첫 방문 손님만 반값', '두 개 사면 쿠키 드려요'];
  expect(tell([...promised, '첫 방문 반값 취소할게요']).copywrite).toBe(promised[1]);
  expect(tell([...promised, '쿠키는 빼 주세요']).copywrite).toBe(promised[0]);
  expect(tell([...promised, '방금 말한 거 지워 주세요']).copywrite).toBe(promised[0]);
  expect(tell([...promised, '천원 빼 주세요']).copywrite).toBe(promised.join('\n'));
  expect(tell(['첫 방문 반값 취소할게요'])).toEqual(EMPTY);
  expect(tell(['라떼 4천원, 20% 할인', '할인은 취소할게요'])).toMatchObject({ salePercent: '', salePrice: '4000' });
});

test('what no price tells is one more line for customers, or replaces the last', () => {
  const said = ['첫 방문 손님만 반값', '아니 첫 방문 손님만 30%', '두 개 사면 하나 더'];
  const lines = ['첫 방문 손님만 30%', '두 개 사면 하나 더'];
  expect(tell(said, { copywrite: '갓 구운 빵' }).copywrite.split('\n')).toEqual(['갓 구운 빵', ...lines]);
  expect(tell(said, { eventKind: 'community' })).toMatchObject({ copywrite: '', benefit: [...lines, '', '', ''] });
});

test.each([
  ['크루아상 4천5백원인데 3천원에 드려요', '크루아상'],
  ['우리 집 수제 팥빙수 만이천원짜리 반값이요', '수제 팥빙수'],
  ['떡볶이 오천원을 사천원에 팔아요', '떡볶이'],
  ['원래 3천원 하던 칼국수를 2천원에', '칼국수'],
  ['국밥 한 그릇 9천원', '국밥'],
  ['소금빵 두 개 사면 30% 할인이요', '소금빵'],
  ['빵집이에요, 사이다 2천원이요', '사이다'],
  ['소금빵 3천원 라떼 4천원', undefined],
  ['보증금 3만원', undefined],
])('"%s" sells %s', (sentence, item) => expect(extractEntities(sentence, EMPTY).form.productName).toBe(item));

test('another product is no longer the menu that was chosen', () => {
  const canonicalSubject = { subjectType: 'menu', subjectId: 'm1' } as unknown as RegistrationForm['canonicalSubject'];
  const chosen = { ...EMPTY, productName: '우유식빵', canonicalSubject, kioskConfirmedRegularPrice: 5500 };
  expect(extractEntities('상품명 소금빵', chosen).form).toMatchObject({
    productName: '소금빵',
    canonicalSubject: null,
    kioskConfirmedRegularPrice: null,
    submissionMeta: formFields.submissionMeta.atom.default,
  });
  expect(extractEntities('상품명 우유식빵', chosen).form).toEqual({ productName: '우유식빵' });
});

test.each([
  [' 응 ', true],
  ['OK', true],
  ['네네', true],
  ['다음으로 가자', true],
  ['가격은 다음 주부터 1,500원이에요', false],
  ['', false],
])('"%s" asks to go on: %s', (sentence, isSo) => expect(shouldAdvanceOnConfirm(sentence)).toBe(isSo));

test.each([
  ['네네', 'yes'],
  ['아니 좋아', 'no'],
  ['예약 가능해요', 'other'],
])('"%s" answers %s', (sentence, reply) => expect(replyOf(sentence)).toBe(reply));

test.each([
  ['수원카페에서 이벤트 라떼 1+1', '', ['수원카페', '라떼 1+1', '', '']],
  ['소금빵 2,000원 퀴즈 빵의 이름은?', '정자동빵집', ['정자동빵집', '소금빵 2,000원', '2000', '빵의 이름은?']],
  ['정자동빵집에서 소금빵 반값 이벤트 등록해 줘', '', ['정자동빵집', '소금빵 반값', '', '']],
  ['소금빵 하나 사면 하나 더 이벤트 열어 줘', '정자동빵집', ['정자동빵집', '소금빵 하나 사면 하나 더', '', '']],
  ['정자동빵집에서 라떼 반값 이벤트 하고 싶어요', '', ['정자동빵집', '라떼 반값', '', '']],
  ['느티식당 점심 할인', '', ['느티식당', '점심 할인', '', '']],
])('"%s" describes an event', (sentence, knownName, expected) =>
  expect(Object.values(readEventSentence(sentence, knownName))).toEqual(expected),
);
