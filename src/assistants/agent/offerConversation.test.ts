/*
 * Plays dialogues with the agent and checks what it replies and what ends up in the registration
 * form. A test fills the form or the kept messages first where it needs them, then opens the
 * conversation, sends sentences and waits with until for a reply or a field before it goes on.
 * Messages and offered answers are read from the shared held object, the fields from readForm.
 * Both outlive a single test, so beginAnew runs before each one and held.leave after it.
 */
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { wait } from '@/core/wait';
import { readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { findMissing } from '@/eventForm/offer/offerChecks';
import { ASKS_FOR_PLACE, answer, beginAnew, held, lastText, open, TAKEN, until } from './exampleConversation';
import { ADVERTISER_AGENT_PROMPTS } from './prompts';

// Jest lifts this call above the imports, so the agent's own modules get the mocked function too.
// Tests that need a kiosk give it an implementation of their own.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

beforeEach(beginAnew);
afterEach(() => held.leave());

test('what is taken off waits for the price, and a place for the number of its house', async () => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend('정자동이요');
  // The explanation is the last message but one, since another message follows it.
  expect(held.now.messages.at(-2)?.text).toMatch(/^가게 주소는 번지까지 있어야/);
  agent.handleSend('성남시 분당구 정자일로 구십오번지요');
  expect([readForm().adress, lastText()]).toEqual([
    '성남시 분당구 정자일로 95',
    '확인되었습니다. 어떤 종류의 가게인가요?',
  ]);
  // 1,500 won off says nothing of what is paid until the regular price is known: 10,000 − 1,500
  // gives the 8,500 expected below.
  agent.handleSend('돈가스 천오백원 빼드려요');
  await until(() => lastText() === '돈가스의 정가가 얼마인가요?');
  agent.handleSend('원래 만원이에요');
  expect(readForm()).toMatchObject({ productName: '돈가스', originPrice: '10000', salePrice: '8500' });
  // Without a kiosk there is no menu to choose from.
  expect(findMissing(readForm())).toBe(null);
  // Half price for first visitors is a condition, so it goes into the text for customers, while
  // the sale price for everybody else stays at 8,500.
  agent.handleSend('첫 방문 손님만 반값');
  expect(lastText()).toBe(`${TAKEN} 돈가스 · 「첫 방문 손님만 반값」 · 그 밖에는 10,000원 → 8,500원.`);
  expect(readForm().salePrice).toBe('8500');
});

test('the agent says what it has written down, and for whom the price is', async () => {
  writeFields({
    businessName: '정자동빵집',
    adress: '경기도 성남시 분당구 정자로 5',
    coordinate: { latitude: 37, longitude: 127 },
  });
  const agent = open({ entry: 'event' });
  // The count is taken before sending: the sentence itself lands at index length and the reply at
  // length + 1, hence the wait for two new messages.
  const answerTo = async (sentence: string) => {
    const { length } = held.now.messages;
    agent.handleSend(sentence);
    await until(() => held.now.messages.length > length + 1);
    return held.now.messages[length + 1]?.text;
  };
  expect(await answerTo('소금빵 3천원인데 2천원에 드려요')).toMatch(/소금빵 · 3,000원 → 2,000원\.$/);
  // These hours are unclear twice over: whose they are, and which half of the day is meant. With
  // "오후" they run from 17:00 to 00:00, which is already the next day.
  expect(await answerTo('5시부터 12시까지 해요')).toMatch(/영업시간인가요, 할인 시간인가요\?$/);
  expect(await answerTo('영업시간이요')).toMatch(/^오전인가요, 오후인가요\?/);
  expect(await answerTo('오후요')).toBe(`${TAKEN} 영업시간 17:00 – 00:00 (다음 날).`);
  // A gift is shown to customers only after a yes. Naming the cookie is then enough to take back
  // the whole line that promised it.
  expect(await answerTo('첫 방문은 쿠키 드려요')).toContain('고객에게 이대로 보여 드릴까요?');
  expect(await answerTo('네')).toContain('첫 방문은 쿠키 드려요');
  expect(await answerTo('쿠키는 취소할게요')).toBe('「첫 방문은 쿠키 드려요」, 이 말씀은 지웠습니다.');
});

// Each row holds what is said after the price and the reply to the last sentence. Called discount
// hours, 6 to 8 limit the price: 6,000 moves into the condition and everybody else pays 8,000
// again. A title or a bare yes doesn't settle whose hours they are, so the question stays open.
test.each([
  [['저녁 6시부터 8시까지만요'], '「저녁 6시부터 8시까지만」, 영업시간인가요, 할인 시간인가요?'],
  [['저녁 6시부터 8시까지만요', '영업시간'], `${TAKEN} 영업시간 18:00 – 20:00.`],
  [
    ['저녁 6시부터 8시까지만요', '할인 시간'],
    `${TAKEN} 잡채 · 「저녁 6시부터 8시까지만, 잡채 6,000원」 · 그 밖에는 8,000원.`,
  ],
  [['저녁 6시부터 8시까지만요', '제목은 잡채의 날'], '「저녁 6시부터 8시까지만」, 영업시간인가요, 할인 시간인가요?'],
  [['저녁 6시부터 8시까지만요', '네'], '「저녁 6시부터 8시까지만」, 손님께 드리는 조건인가요?'],
  [['내일부터 일주일 동안 11시부터 2시까지요'], '「11시부터 2시까지」, 영업시간인가요, 할인 시간인가요?'],
  [['10시부터 9시까지 열어요'], `${TAKEN} 영업시간 10:00 – 21:00.`],
  // Only who speaks of the shop closes it.
  [['주말은 쉬어요'], `${TAKEN} 주말 휴무.`],
  [['월요일은 쉬어요', '네'], `${TAKEN} 잡채 · 8,000원 → 6,000원 · 매주 월요일 휴무.`],
  [['주말은 안 해요'], '「주말은 안 해요」, 손님께 드리는 조건인가요?'],
  [['공휴일엔 할인 안 해요'], '「공휴일엔 할인 안 해요」, 손님께 드리는 조건인가요?'],
  [['배달은 안 해요', '조건이 아니라 안내예요'], `${TAKEN} 잡채 · 8,000원 → 6,000원 · 배달은 안 해요.`],
])('behind a price, %j is answered with "%s"', async (says, answer) => {
  writeFields({ businessName: '정자동반찬', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  for (const sentence of ['잡채 8천원인데 6천원에 드려요', ...says]) {
    const { length } = held.now.messages;
    agent.handleSend(sentence);
    // Waits for the reply before the next sentence is sent, so that each one answers the question
    // just asked.
    await until(() => held.now.messages.length > length + 1);
  }
  expect(lastText()).toBe(answer);
});

test('whose hours were said is still asked after a reload', async () => {
  writeFields({ businessName: '정자동반찬', adress: '경기도 성남시 분당구 정자로 5' });
  // Only the agent's question was kept, without the owner's sentence, so the hours have to be
  // recovered from the words quoted in it.
  held.kept = [{ role: 'agent', text: '「저녁 6시부터 8시까지만」, 영업시간인가요, 할인 시간인가요?' }];
  const agent = open();
  await until(() => held.now.messages.length === 1 && held.now.answers.length > 0);
  agent.handleSend('영업시간');
  await until(() => readForm().openHour === '18:00');
});

test('no price counts before its owner has said whose it is, whatever else they say meanwhile', async () => {
  writeAtom(isAdvertiserState, true);
  const menus = [
    { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 },
    { id: 'm2', name: '칼국수', unitPrice: 9000 },
  ];
  // The menu comes only after a delay, so the first sentence is sent while it is still unknown.
  // The question must nevertheless name the menu's item and its 6,000 won.
  (APIfetch as jest.Mock).mockImplementation(async (path: string) => {
    await wait(20);
    return { ok: true, status: 200, data: path === 'merchant/kiosk-menu/load' ? { ok: true, kiosk: { menus } } : {} };
  });
  writeFields({ businessName: '정자동분식', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  const question = '「손만두 반값, 비 오는 날」\n손만두 (5개) · 6,000원 → 3,000원, 조건 없이 모든 손님께 드리나요?';
  agent.handleSend('손만두 반값, 비 오는 날');
  await until(() => lastText() === question);
  expect(held.now.answers).toEqual(['조건이 있어요', '네, 조건 없이', '다르게 이해했어요']);
  expect(readForm()).toMatchObject({ productName: '', salePrice: '' });
  agent.handleSend('영업시간은 10시부터 8시까지예요');
  // The opening hours are written down at once, but they don't answer the question about the
  // price, which therefore appears a second time.
  await until(() => held.now.messages.filter(({ text }) => text === question).length === 2);
  expect([readForm().openHour, agent.asksFirst()]).toEqual(['10:00', true]);
  // With a condition the form keeps 6,000, the full price, as the sale price. The half price lives
  // only in the text for customers.
  agent.handleSend('조건이 있어요');
  await until(() => readForm().salePrice === '6000');
  writeAtom(isAdvertiserState, false);
  expect(readForm()).toMatchObject({ productName: '손만두 (5개)', copywrite: '손만두 반값, 비 오는 날' });
  expect([held.now.answers, agent.asksFirst()]).toEqual([[], false]);
});

// Five shirts for 10,000 make 2,500 each, just what the menu says. Until the owner has said for
// whom that is, the product stays empty, though an end date is taken. Remarks made meanwhile wait,
// and the earliest is asked about once the price is settled. Two chickens for 30,000 are less than
// 2 × 18,000, so that offer is kept as text, under the menu's name for the dish.
test.each<[says: string[], answer: RegExp, form: object]>([
  [
    ['와이셔츠 5장에 만원', '다음달 말까지 할게요'],
    /와이셔츠 · 2,500원, 조건 없이 모든 손님께 드리나요\?$/,
    { productName: '', endDate: expect.stringMatching(/^\d/) },
  ],
  [['와이셔츠 5장에 만원', '화요일은 쉬어요'], /조건 없이 모든 손님께 드리나요\?$/, { productName: '' }],
  [
    ['와이셔츠 5장에 만원', '화요일은 쉬어요', '조건이 아니라 안내예요'],
    /^「매주 화요일 휴무」, 고객에게 이대로 보여 드릴까요\?$/,
    { productName: '와이셔츠' },
  ],
  [
    ['와이셔츠 5장에 만원', '알바가 6시에 와서 그때부터 가능해요', '조건이 아니라 안내예요'],
    /^「알바가 6시에 와서 그때부터 가능해요」, 손님께 드리는 조건인가요\?$/,
    { productName: '와이셔츠' },
  ],
  [
    ['와이셔츠 5장에 만원', '주차 돼요', '배달도 돼요', '조건이 아니라 안내예요'],
    /^「주차 돼요」, 손님께 드리는 조건인가요\?$/,
    { productName: '와이셔츠' },
  ],
  [
    ['후라이드 두 마리에 3만원', '포장 손님만요', '후라이드치킨 · 18,000원', '네, 맞아요', '네'],
    /후라이드치킨 두 마리에 3만원, 포장 손님만\.$/,
    { productName: '후라이드치킨', copywrite: '후라이드치킨 두 마리에 3만원\n포장 손님만' },
  ],
])('while a price is asked about, the last of %j is answered with %s', async (says, answer, form) => {
  writeAtom(isAdvertiserState, true);
  const menus = [
    { id: 'm1', name: '와이셔츠', unitPrice: 2500 },
    { id: 'm2', name: '후라이드치킨', unitPrice: 18_000 },
  ];
  (APIfetch as jest.Mock).mockImplementation(async (path: string) => {
    return { ok: true, status: 200, data: path === 'merchant/kiosk-menu/load' ? { ok: true, kiosk: { menus } } : {} };
  });
  writeFields({ businessName: '정자동가게', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  for (const sentence of says) {
    const { length } = held.now.messages;
    agent.handleSend(sentence);
    await until(() => held.now.messages.length > length + 1);
  }
  // Put back before the assertions, because a failing one would skip whatever stands behind it.
  writeAtom(isAdvertiserState, false);
  expect(lastText()).toMatch(answer);
  expect(readForm()).toMatchObject(form);
});

test('until when an offer lasts is no condition of its price, and a day that may be one of several is asked for', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('젤네일 5만원인데 4만원이요');
  await until(() => readForm().salePrice === '40000');
  agent.handleSend('12월까지만요');
  // Only month and day are compared, as the year depends on when the test runs. "12월까지" means the
  // last day of that month.
  await until(() => readForm().endDate.endsWith('-12-31'));
  agent.handleSend('일요일까지만요');
  await until(() => /^며칠까지인가요/.test(lastText() ?? ''));
  agent.handleSend('12월 10일이요');
  await until(() => readForm().endDate.endsWith('-12-10'));
  expect(readForm()).toMatchObject({ salePrice: '40000', copywrite: '' });
});

test('thanks and a question of how to begin are answered with what to do next', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('뭐부터 하면 되나요');
  await until(() => /^무엇을 얼마에 드리는지 말씀해 주세요/.test(lastText() ?? ''));
  agent.handleSend('첫 방문 손님만 20% 할인');
  // The thanks must come after the offer has been taken in, or the answer would still be how to
  // begin.
  await until(() => held.now.isTold);
  agent.handleSend('감사합니다');
  await until(() => /「이대로 등록하기」를 누르면/.test(lastText() ?? ''));
});

test('who takes nothing off is not asked again, and later agrees to no discount', async () => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  const asks = () => /조건 없이 모든 손님께 드리나요/.test(lastText() ?? '');
  agent.handleSend('소금빵 3천원인데 비 오는 날 반값');
  await until(asks);
  agent.handleSend('정상가로 할게요');
  // The regular price becomes the sale price, 3,000, and the question about the half price has to
  // be gone as well.
  await until(() => readForm().salePrice === '3000' && !asks());
  const { length } = held.now.messages;
  // Both are sent without waiting in between. Two sentences and at least one reply make more than
  // length + 2 messages, and none of them may ask again who gets the price.
  for (const _ of [1, 2]) agent.handleSend('네');
  await until(() => held.now.messages.length > length + 2);
  expect([readForm(), held.now.messages.slice(length).some(({ text }) => /드리나요/.test(text))]).toEqual([
    expect.objectContaining({ productName: '소금빵', salePrice: '3000', copywrite: '' }),
    false,
  ]);
});

test('a price that was asked for before a reload can still be agreed to', async () => {
  const question =
    '「커트 2만원인데 비 오는 날 반값이에요」\n커트 · 20,000원 → 10,000원, 조건 없이 모든 손님께 드리나요?';
  // The owner's sentence is kept along with the question: the yes takes its product and price from
  // there, half of 20,000.
  held.kept = [
    { role: 'user', text: '커트 2만원인데 비 오는 날 반값이에요' },
    { role: 'agent', text: question },
  ];
  const agent = open({ entry: 'event' });
  await until(() => held.now.answers.length > 0);
  agent.handleSend('네');
  expect(readForm()).toMatchObject({ productName: '커트', salePrice: '10000' });
});

test('customers read on which day a shop is closed each week, if its owner wants that', async () => {
  const agent = open({ entry: 'event' });
  // One sentence holds two things: the hours go straight into their field, while the weekly
  // closing day needs the owner's consent before customers read it.
  agent.handleSend('매주 월요일은 쉬어요 평일 11시부터 8시');
  await until(() => lastText() === '「매주 월요일 휴무」, 고객에게 이대로 보여 드릴까요?');
  agent.handleSend('네');
  expect(readForm()).toMatchObject({ openHour: '11:00', copywrite: '매주 월요일 휴무' });
});

test('what customers were promised is an event to go on with, also before it has a title', async () => {
  // Nobody has told the agent of another event before.
  writeAtom(idState, 8);
  open({ entry: 'event' }).handleSend('첫 방문 손님만 반값');
  expect(held.now.isTold).toBe(true);
  held.leave();
  await wait(20);
  // Empties the form, so that the promise can only come back from what was stored when the member
  // chooses to go on.
  resetForm();
  open({ entry: 'event' });
  await answer('이어서 작성');
  expect(readForm().copywrite).toBe('첫 방문 손님만 반값');
});

test.each(['다 됐어요', '끝이에요', '그만할게요', '이제 등록해 주세요'])(
  'who says "%s" is shown how to go on',
  async (sentence) => {
    const agent = open({ entry: 'event' });
    agent.handleSend('소금빵 3천원인데 2천원에 드려요');
    await until(() => held.now.isTold && held.now.messages.length > 2);
    agent.handleSend(sentence);
    await until(() => /「이대로 등록하기」를 누르면/.test(lastText() ?? ''));
    // Nobody has named a title, so it is made of the product and its sale price.
    expect(readForm()).toMatchObject({
      productName: '소금빵',
      salePrice: '2000',
      title: '소금빵 2,000원',
      copywrite: '',
    });
  },
);

test('a price in place of the product is written down, and the product is asked for again', async () => {
  writeFields({ businessName: '정자동미용실', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요. 이벤트 종류는 할인이에요');
  await until(() => held.now.promptIndex === 0);
  // Skips question after question until the product is asked for. Waiting for the index to grow
  // keeps one "다음" from being sent twice for the same step.
  while (ADVERTISER_AGENT_PROMPTS[held.now.promptIndex]?.asksFor !== 'productName') {
    const before = held.now.promptIndex;
    agent.handleSend('다음');
    await until(() => held.now.promptIndex > before);
  }
  const question = lastText();
  // The owner corrects themselves, so the later amount counts: 600,000 and not 500,000. Neither
  // may pass for the product's name, and the same question comes a second time.
  agent.handleSend('50만원 아니 60만원');
  await until(() => held.now.messages.filter(({ text }) => text === question).length === 2);
  expect(readForm()).toMatchObject({ productName: '', originPrice: '600000' });
});
