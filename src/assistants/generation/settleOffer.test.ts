/*
 * Runs ideas and their advertiser's answers through hearIdea, answerIdea and settledIdea, then
 * lets settleOffer correct an event that a server might have written for them. The invented event
 * carries a dish and prices of its own, so a result that still shows them has slipped past
 * settleOffer. Some cases stop earlier: at null, where a question is still open, or at the offer
 * as hearIdea has it.
 */
import { questionOf } from '@/eventForm/offer/offerChoices';
import { priceOf, tellOffer } from '@/eventForm/offer/offerOf';
import { withLastingDays } from '@/eventForm/period/saidDays';
import { answerIdea, hearIdea, settledIdea } from './hearIdea';
import { mapAIResultToEventStore } from './mapAIResultToEventStore';
import { settleOffer } from './settleOffer';

/**
 * The name 라떼 is also part of 말차 라떼, which has to win where both fit; 케이크 alone is no whole name,
 * so its tests answer with the dish.
 */
const MENUS = [
  { id: 'm1', name: '소금빵', unitPrice: 3500 },
  { id: 'm2', name: '라떼', unitPrice: 4000 },
  { id: 'm3', name: '말차 라떼', unitPrice: 6000 },
  { id: 'm4', name: '딸기 생크림 케이크', unitPrice: 36_000 },
];

/** What comes of an idea and its answers, whatever the server has made of it. Null where something is still to be asked. */
function eventOf([idea = '', ...answers]: string[], written: object = {}) {
  // The first entry is the idea and the others are answers, folded in order since each is heard
  // against what was said before.
  const settled = settledIdea(answers.reduce(answerIdea, hearIdea(idea, MENUS)));
  const invented = { title: idea, productName: '대표 메뉴', originPrice: 10_000, salePrice: 8000, ...written };
  return (
    settled && { ...settled, event: settleOffer(mapAIResultToEventStore(invented), settled.offer, settled.prompt) }
  );
}

// The kiosk's price is the base: 6,000 less 20% is 4,800, and 3,500 less 1,000 is 2,500. An offer
// that turns out to have a condition shows the full 3,500, as not everybody pays less.
test.each([
  [['소금빵 반값'], '소금빵', '3,500원 → 1,750원'],
  [['소금빵 1,000원 할인'], '소금빵', '3,500원 → 2,500원'],
  [['오늘은 말차 라떼를 20% 싸게'], '말차 라떼', '6,000원 → 4,800원'],
  // What nobody has taken off, no server does.
  [['소금빵 새로 나왔어요'], '소금빵', '3,500원'],
  [['소금빵 20% 할인, 첫 방문 손님만', '네, 조건 없이'], '소금빵', '3,500원 → 2,800원'],
  [['소금빵 20% 할인, 첫 방문 손님만', '조건이 있어요'], '소금빵', '3,500원'],
  [['케이크 5천원 할인', '딸기 생크림 케이크 · 36,000원'], '딸기 생크림 케이크', '36,000원 → 31,000원'],
])('%j sells %s for %s', (said, productName, price) => {
  const event = eventOf(said)?.event;
  expect([event?.productName, event && priceOf(event.offer)]).toEqual([productName, price]);
});

test('a title is short enough for a card, and never tells a special offer over a full price', () => {
  const idea = '오늘 오후 2시부터 5시까지 말차 라떼 반값';
  expect(eventOf([idea])?.event.title).toBe('말차 라떼 50% 할인');
  expect(eventOf(['라떼 5,000원인데 샷 추가는 1,000원이에요', '네, 조건 없이'])?.event.title).not.toContain(
    '특별 할인',
  );
});

test.each([
  [['소금빵 두 개 사면 쿠키 하나 줘요'], '소금빵 · 3,500원 · 소금빵 두 개 사면 쿠키 하나 줘요'],
  [['소금빵 두 개 사면 5천원짜리 양초 줘요'], '소금빵 · 3,500원 · 소금빵 두 개 사면 5천원짜리 양초 줘요'],
  [['라떼 3천원부터 드려요', '네, 조건 없이'], '라떼 · 4,000원 → 3,000원부터 · 라떼 3천원부터 드려요'],
])('%j is told as "%s"', (said, told) => {
  const event = eventOf(said)?.event;
  expect(event && tellOffer(event.offer)).toBe(told);
});

test('nobody who gives no discount promises one, whatever the server writes', () => {
  const idea = '소금빵 이제 매일 아침 8시에 갓 구워 나옵니다';
  const written = { title: '소금빵 깜짝 할인', introduce: '특별 할인 중입니다. 갓 구웠어요.' };
  // Sentences are judged one by one, so the promise goes and the next sentence stays.
  expect(eventOf([idea], written)?.event).toMatchObject({ title: '소금빵 이벤트', introduce: '갓 구웠어요.' });
  // Its step asks for the rate.
  expect(eventOf(['소금빵 할인해요'])?.event.title).toBe('소금빵 할인해요');
});

test.each([
  '주말 아르바이트 채용합니다 시급 12,000원',
  '서현점이 2월 1일에 야탑역 앞으로 이사합니다',
  '소금빵이랑 라떼 20% 할인',
  '딸기라떼 20% 할인',
  '내일은 재료가 떨어져 2시에 닫아요',
  '빵집 문닫아요 그동안 감사했습니다',
])('"%s" is asked about before anything is written', (idea) => expect(eventOf([idea])).toBeNull());

test('news sell nothing, keep their whole sentence, and take no hours of those who shall work', () => {
  const idea = '평일 10시부터 6시까지 일할 제빵사를 채용합니다 시급 12,000원';
  const hiring = eventOf([idea, '구인']);
  // The answer makes it hiring, and settledIdea keeps hours for a meeting alone.
  expect(hiring).toMatchObject({ communityType: 'hiring', prompt: idea, hours: {} });
  expect(hiring?.event).toMatchObject({ title: idea, isExceptProduct: true, productName: '', originPrice: '' });
});

test('of what the server writes, sentences with other figures are left out, and a condition comes with its discount', () => {
  const written = {
    ...{ title: '소금빵 2,400원', productName: '소금빵', copywrite: '3천원 소금빵을 2,400원에' },
    introduce: '100% 우리밀 대표 메뉴입니다. 30% 할인된 가격으로 만나 보세요. 20% 싸게 드려요.',
    benefit: ['소금빵 30% 할인', '방문 혜택'],
  };
  // Of 3,500 with 20% off, 2,800 is paid: neither 3천원 nor 2,400원 fits, so the title is built from
  // the offer and the copy is left empty. The 100% stays, as a figure beside the offer that isn't
  // in won.
  expect(eventOf(['소금빵 20% 할인'], written)?.event).toMatchObject({
    ...{ title: '소금빵 20% 할인', copywrite: '', benefit: ['방문 혜택', '', '', '', ''] },
    introduce: '100% 우리밀 대표 메뉴입니다. 20% 싸게 드려요.',
  });
  const idea = '첫 방문 손님만 소금빵 20% 할인';
  // Here the 20% holds for some, so only the advertiser's own words, which carry the condition,
  // may tell it: they fill the copy and lead the benefits, and the bare 20% sentence goes.
  expect(eventOf([idea], { ...written, title: idea })?.event).toMatchObject({
    ...{ title: idea, copywrite: idea, benefit: [idea, '방문 혜택', '', '', ''] },
    introduce: '100% 우리밀 대표 메뉴입니다.',
  });
});

test('on the day itself, all texts still name it', () => {
  for (const [idea = '', ...answers] of [['내일 소금빵 반값'], ['내일은 쉽니다', '가게 소식']]) {
    const written = { title: idea, copywrite: `${idea}, 이웃에게 먼저`, introduce: `감사합니다. ${idea}.` };
    const event = eventOf([idea, ...answers], written)?.event;
    // No clock is fixed, so the expected words come from the same function; the next check makes
    // sure that it has really replaced the relative day.
    const lasting = withLastingDays(idea);
    expect(lasting).not.toContain('내일');
    expect([event?.title, event?.copywrite, event?.introduce]).toEqual([
      ...[lasting, `${lasting}, 이웃에게 먼저`, `감사합니다. ${lasting}.`],
    ]);
  }
});

// A regular price passes beside the price paid or the amount taken off, or where it is marked as a
// former one: 정가 3,500원 stays, 소금빵 3,500원 goes. With 500 off 3,500, a sentence may name both
// figures.
test.each([
  // The kiosk's own price is none beside what is paid.
  [['소금빵 3천원'], { benefit: ['소금빵 3,500원', '정가 3,500원'] }, { benefit: ['정가 3,500원', '', '', '', ''] }],
  [['소금빵 500원 빼드려요'], { copywrite: '3,500원에서 500원 빼드려요' }, { copywrite: '3,500원에서 500원 빼드려요' }],
  // The kiosk sells no flowers.
  [
    ['장미 한 다발 만오천원', '새 메뉴 「장미 한 다발」', '네, 조건 없이'],
    { productName: '장미' },
    { title: '장미 한 다발 만오천원' },
  ],
  // Who names nothing that is sold is asked for it: the server may take 「첫 방문」 for a dish.
  [['첫 방문 손님만 20% 할인'], { productName: '첫 방문' }, { productName: '', title: '첫 방문 손님만 20% 할인' }],
  // What is at least so much is no fixed price.
  [
    ['라떼 3천원부터 드려요', '네, 조건 없이'],
    { benefit: ['라떼 3,000원', '3,000원부터'] },
    { benefit: ['라떼 3천원부터 드려요', '3,000원부터', '', '', ''] },
  ],
  // What is given takes the place of nothing, and nobody gets it without its condition.
  [
    ['라떼 시키면 소금빵 무료'],
    { productName: '소금빵', title: '소금빵 무료', copywrite: '소금빵 무료! 이웃에게 먼저' },
    { productName: '라떼', title: '라떼 시키면 소금빵 무료', copywrite: '라떼 시키면 소금빵 무료' },
  ],
  [['소금빵 20% 할인'], { introduce: '갓 구웠어요. 하나 사면 하나 더!' }, { introduce: '갓 구웠어요.' }],
  // The words of its owner aren't told twice.
  [
    ['소금빵 3,500원 그대로, 곱빼기도 3,500원', '네, 조건 없이'],
    { copywrite: '소금빵 3,500원 그대로, 이웃에게 먼저' },
    { copywrite: '소금빵 3,500원 그대로, 곱빼기도 3,500원' },
  ],
])('%j, written as %j, becomes %j', (said, written, event) =>
  expect(eventOf(said, written)?.event).toMatchObject(event),
);

test('what isn’t understood of an idea stays in its texts once the dish is chosen', () => {
  const chosen = eventOf(['케이크 만오천언 어르신 만언', '딸기 생크림 케이크 · 36,000원']);
  // The misspelt amounts yield nothing to retell, so promptOf hands back all the words rather than
  // a name and a price.
  expect(chosen?.prompt).toBe('딸기 생크림 케이크 만오천언 어르신 만언');
});

test.each([
  ['태권도 한 달 수강료 12만원', '태권도 한 달 수강료 · 120,000원'],
  ['한복 대여료 3만원', '한복 대여료 · 30,000원'],
  // The first question has a reason.
  ['소금빵 최대 50% 할인', '소금빵의 정가가 얼마인가요?'],
  ['배달비 3천원', '「배달비 3천원」, 무엇을 알리나요?'],
])('without a kiosk, "%s" is heard as: %s', (idea, heard) => {
  const { said } = hearIdea(idea, []);
  expect(said.offer ? tellOffer(said.offer) : questionOf(said)?.text).toBe(heard);
});

test('an offer for the whole menu is told of no single dish', () => {
  // No dish is named, so the server's 대표 메뉴 counts as another product, and its sentence goes
  // although the 20% is right.
  const introduce = '대표 메뉴를 20% 싸게. 전 메뉴가 20% 쌉니다.';
  expect(eventOf(['전 메뉴 20% 할인'], { introduce })?.event).toMatchObject({
    ...{ title: '전 메뉴 20% 할인', productName: '', introduce: '전 메뉴가 20% 쌉니다.' },
  });
});

test('the texts name what the event is about, with the particles that fit', () => {
  const introduce = '대표 메뉴를 2,800원에 만나 보세요.';
  // The swapped name ends in a consonant, so 를 has to become 을; 2,800 is what is paid, so the
  // sentence survives.
  expect(eventOf(['소금빵 20% 할인'], { introduce })?.event.introduce).toBe('소금빵을 2,800원에 만나 보세요.');
});
