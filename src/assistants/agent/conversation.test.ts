import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState } from '@/core/notice';
import { wait } from '@/core/wait';
import type { AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { findMissing } from '@/eventForm/offer/offerChecks';
import { localEventDay } from '@/eventForm/period/eventDays';
import { microphone } from '@/platform/microphone';
import { mouth, speech } from '@/platform/speech.memory';
import { keepOwnDraft, loadOwnDraft } from '@/registration/drafts/ownedDraft';
import { createConversation } from './conversation';
import { ADVERTISER_AGENT_PROMPTS } from './prompts';
import type { AdvertiserAgentRouteParams } from './routeParams';
import type { Conversation } from './talk';

jest.mock('@/core/config/services', () => ({
  ...jest.requireActual('@/core/config/services'),
  STT_URL: 'https://voice.quillora.test',
}));
jest.mock('@/core/config/agent', () => ({
  ...jest.requireActual('@/core/config/agent'),
  AGENT_V2V_ACCOUNT_ID: 'PILOT',
}));
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const former: AgentMessage[] = [{ role: 'user', text: '지난번에 한 말' }];
let sent: [path: string, body: Record<string, unknown>][] = [];
let kept: AgentMessage[] = [];
let leave = () => {};
let unfollow = () => {};
let now: Conversation;

const lastText = () => now.messages.at(-1)?.text;
const until = async (isSo: () => boolean) => {
  for (let patience = 200; !isSo(); patience -= 1) {
    if (patience === 0) throw new Error(`still ${JSON.stringify(now.messages)}`);
    await wait(10);
  }
};

function open(params: AdvertiserAgentRouteParams = {}) {
  const agent = createConversation(params);
  // A former visit may still have something to say.
  unfollow();
  unfollow = agent.follow((next) => {
    now = next;
  });
  leave = agent.enter();
  return agent;
}

/** The speech service writes these down, one for each recording. */
let sentences: string[] = [];
let uploads = 0;
let stopped = 0;

/** Each recording ends at once, unless `lasts`; then it ends when it is stopped. */
function hear(lasts = false) {
  microphone.record = async () => {
    let stop = () => {};
    const sound = new Promise<Blob>((resolve) => {
      stop = () => {
        stopped += 1;
        resolve(new Blob(['beep'], { type: 'audio/mp4' }));
      };
    });
    if (!lasts) setTimeout(stop);
    return { sound, stop };
  };
}

beforeEach(() => {
  resetForm();
  writeAtom(noticesState, []);
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  sent = [];
  kept = [];
  sentences = [];
  uploads = 0;
  stopped = 0;
  mouth.spoken = [];
  microphone.record = null;
  speech.speak = (text, utterance) => {
    mouth.spoken.push({ text, ...utterance });
    setTimeout(() => utterance.onDone?.());
  };
  (APIfetch as jest.Mock).mockImplementation(async (path: string, body: Record<string, unknown>) => {
    await wait(1);
    sent.push([path, body]);
    return { ok: true, status: 200, data: body.action === 'get' ? { context: kept } : {} };
  });
  globalThis.fetch = (async () => {
    uploads += 1;
    const body = JSON.stringify({ ok: true, text: sentences.shift() ?? '' });
    return { status: 200, headers: new Headers(), text: async () => body };
  }) as unknown as typeof fetch;
});
afterEach(() => leave());

const ASKS_FOR_PLACE = '안녕하세요! 광고를 등록할 가게 위치를 말씀해 주세요.';
const TAKEN = '인식된 정보를 입력에 반영했습니다.';

test('the conversation goes on where it ended, and is stored in the order in which it is held', async () => {
  kept = former;
  const agent = open();
  agent.handleSend('제목은 소금빵 반값');
  await until(() => lastText() === ASKS_FOR_PLACE);
  expect(now.messages).toEqual([
    ...former,
    { role: 'user', text: '제목은 소금빵 반값' },
    { role: 'agent', text: `${TAKEN} 이벤트 제목 「소금빵 반값」.` },
    { role: 'agent', text: ASKS_FOR_PLACE },
  ]);
  await until(() => sent.filter(([, { message }]) => message).length === 3);
  const stored = sent.flatMap(([, { message }]) => (message ? [message] : []));
  expect(stored).toEqual(now.messages.slice(1));
  expect(sent).toContainEqual(['campaign/context', { myId: 7, context: { event: { title: '소금빵 반값' } } }]);
});

test.each([
  '포인트는 어떻게 받아?',
  '오늘 갈 만한 카페 알려줘',
  '정자동 맛집 추천해 주세요',
  '근처에 미용실 있어?',
  '할인 혜택은 어떻게 받아요',
])('"%s" is answered with what the talk is for, and written nowhere', async (question) => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  const before = readForm();
  agent.handleSend(question);
  await until(() => /^이 대화에서는 가게와 이벤트 등록을 도와드려요/.test(lastText() ?? ''));
  expect(readForm()).toEqual(before);
});

test.each(['정자동이요?', '사장님들께 커피를 알려 드리는 카페예요', '어디서나 가까운 정자동 카페예요'])(
  '"%s" still tells of a shop',
  async (answer) => {
    const agent = open();
    await until(() => lastText() === ASKS_FOR_PLACE);
    agent.handleSend(answer);
    await until(() => readForm().adress !== '' || readForm().category !== '');
  },
);

test('who leaves the place to the agent is asked for it, and a yes is an answer', async () => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend('몰라요 알아서 근처로 해 주세요');
  expect(lastText()).toBe('사장님, 현재 위치가 강남역이 맞으신가요?');
  agent.handleSend('네');
  expect(readForm().adress).toBe('강남구');
  expect(lastText()).toBe('확인되었습니다. 어떤 종류의 가게인가요?');
  agent.handleSend('글쎄요');
  await until(() => lastText() === '음식점, 옷가게, 미용실, 학원처럼 어떤 가게인지 말씀해 주세요.');
  agent.handleSend('꽃을 파는 카페예요');
  expect(now.collectionStage).toBe('done');
});

test.each([
  ['저희 가게는 정자동에 있어요', '정자동'],
  ['저희는 경기도 성남시 분당구 정자로 5에 있어요', '경기도 성남시 분당구 정자로 5'],
  ['홍대입구역 근처요', '마포구'],
])('the place is taken out of "%s"', async (answer, adress) => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend(answer);
  expect([readForm().adress, now.collectionStage]).toEqual([adress, 'ask_category']);
});

test.each([
  ['네', '행복떡집'],
  ['아니요 행운떡집이요', '행운떡집'],
  ['아니요', ''],
])('what may be the name of a shop is asked for: "%s" makes it "%s"', async (answer, businessName) => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend('저희는 행복떡집이고 정자동에 있어요');
  expect([readForm().adress, lastText()]).toEqual(['정자동', '「행복떡집」, 이대로 상호명으로 적을까요?']);
  agent.handleSend(answer);
  await until(() => now.collectionStage === 'done');
  expect(readForm().businessName).toBe(businessName);
});

test('who limits an offer where the name of the shop is asked for has no shop of that name', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => now.promptIndex === 0);
  agent.handleSend('소금빵 2천원에 드려요');
  await until(() => readForm().salePrice === '2000');
  const { promptIndex } = now;
  expect(ADVERTISER_AGENT_PROMPTS[promptIndex]?.asksFor).toBe('businessName');
  agent.handleSend('평일만이요');
  await until(() => lastText() === '「평일만」, 손님께 드리는 조건인가요?');
  agent.handleSend('네');
  await until(() => readForm().copywrite !== '');
  expect(readForm()).toMatchObject({ businessName: '', copywrite: '평일만\n소금빵 2,000원' });
});

test.each(['오직너만이요', '상호명은 오직너만이에요'])(
  'a shop may be called as if it limited something: "%s"',
  async (answer) => {
    const agent = open({ entry: 'event' });
    agent.handleSend('광고 시작할게요');
    await until(() => now.promptIndex === 0);
    agent.handleSend('네, 동의합니다');
    await until(() => ADVERTISER_AGENT_PROMPTS[now.promptIndex]?.asksFor === 'businessName');
    agent.handleSend(answer);
    await until(() => readForm().businessName !== '' || /적을까요/.test(lastText() ?? ''));
    if (readForm().businessName === '') agent.handleSend('네');
    await until(() => readForm().businessName !== '');
    expect(readForm().businessName).toBe('오직너만');
  },
);

test('nobody is asked where a shop is that is on the map, and it stays there', async () => {
  const shop = { adress: '경기도 성남시 분당구 정자로 5', coordinate: { latitude: 37.3661, longitude: 127.1086 } };
  writeFields(shop);
  const agent = open();
  await until(() => lastText() === '확인되었습니다. 어떤 종류의 가게인가요?');
  agent.handleSend('정자역 근처 빵집이에요');
  expect([readForm(), now.collectionStage]).toEqual([expect.objectContaining(shop), 'done']);
});

test('a prompt follows each answer, and a plain answer fills in what the prompt asked for', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => now.promptIndex === 0);
  for (const answer of ['네', '온드레비아', '경기도 성남시 분당구 정자로 5']) {
    const before = now.promptIndex;
    agent.handleSend(answer);
    await until(() => now.promptIndex > before);
  }
  expect(readForm()).toMatchObject({ businessName: '온드레비아', adress: '경기도 성남시 분당구 정자로 5' });
});

test('the agent asks what it should write where a sentence doesn’t say, and then goes on where it was', async () => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => now.promptIndex === 0);
  const asksForTitle = () => ADVERTISER_AGENT_PROMPTS[now.promptIndex]?.asksFor === 'title';
  while (!asksForTitle()) {
    const before = now.promptIndex;
    agent.handleSend('다음');
    await until(() => now.promptIndex > before);
  }
  const question = lastText();
  agent.handleSend('상호가 바뀌었어요');
  expect(lastText()).toBe('상호명을 어떻게 적을까요? 새로 말씀해 주시면 바꿔 적을게요.');
  agent.handleSend('느티빵집');
  await until(() => lastText() === question);
  agent.handleSend('못 들었어요');
  await until(() => now.messages.filter(({ text }) => text === question).length === 3);
  agent.handleSend('어떤 빵을 좋아하세요?');
  expect(lastText()).toBe('「어떤 빵을 좋아하세요?」, 이대로 이벤트 제목으로 적을까요?');
  expect(readForm()).toMatchObject({ businessName: '느티빵집', title: '' });
  agent.handleSend('네');
  await until(() => readForm().title === '어떤 빵을 좋아하세요?');
  agent.handleSend('특전은 갓 구운 빵');
  await until(() => lastText()?.startsWith('이벤트 종류를 선택해 주세요.') === true);
  agent.handleSend('제목이 별로예요');
  agent.handleSend('가을 소금빵 잔치');
  expect(readForm().title).toBe('가을 소금빵 잔치');
});

test.each([
  ['네', '더 좋아졌어요'],
  ['아니요', ''],
])('what could be said to the agent as well as to customers is asked about: "%s"', async (answer, copywrite) => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => now.promptIndex === 0);
  while (ADVERTISER_AGENT_PROMPTS[now.promptIndex]?.asksFor !== 'copywrite') {
    const before = now.promptIndex;
    agent.handleSend('다음');
    await until(() => now.promptIndex > before);
  }
  agent.handleSend('더 좋아졌어요');
  await until(() => /^「더 좋아졌어요」, 이대로 .*적을까요\?$/.test(lastText() ?? ''));
  const { length } = now.messages;
  agent.handleSend(answer);
  await until(() => now.messages.length > length + 1);
  expect(readForm().copywrite).toBe(copywrite);
});

test('nobody is led on before the agent has understood a day, and the last word counts', async () => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => now.promptIndex === 0);
  const goTo = async (question: string) => {
    while (lastText() !== question) {
      const before = now.promptIndex;
      agent.handleSend('다음');
      await until(() => now.promptIndex > before);
    }
  };
  await goTo('이벤트 시작일을 말해 주세요.');
  agent.handleSend('벚꽃이 필 때요');
  await until(() => lastText() === '잘 알아듣지 못했습니다. 「5월 1일」이나 「내일」처럼 말씀해 주세요.');
  agent.handleSend('내일 아니 모레요');
  await until(() => lastText() === '이벤트 종료일을 말해 주세요.');
  agent.handleSend('일주일이요');
  const question = '이벤트 소개글을 말해 주세요.';
  await until(() => lastText() === question);
  const { startDate, endDate } = readForm();
  expect([Date.parse(startDate) - Date.parse(localEventDay()), Date.parse(endDate) - Date.parse(startDate)]).toEqual([
    2 * 86_400_000,
    6 * 86_400_000,
  ]);
  agent.handleSend('ㅋㅋㅋㅋ');
  await until(() => now.messages.filter(({ text }) => text === question).length === 2);
  expect(readForm().introduce).toBe('');
});

test('what is taken off waits for the price, and a place for the number of its house', async () => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend('정자동이요');
  expect(now.messages.at(-2)?.text).toMatch(/^가게 주소는 번지까지 있어야/);
  agent.handleSend('성남시 분당구 정자일로 구십오번지요');
  expect([readForm().adress, lastText()]).toEqual([
    '성남시 분당구 정자일로 95',
    '확인되었습니다. 어떤 종류의 가게인가요?',
  ]);
  agent.handleSend('돈가스 천오백원 빼드려요');
  await until(() => lastText() === '돈가스의 정가가 얼마인가요?');
  agent.handleSend('원래 만원이에요');
  expect(readForm()).toMatchObject({ productName: '돈가스', originPrice: '10000', salePrice: '8500' });
  // Without a kiosk there is no menu to choose from.
  expect(findMissing(readForm())).toBe(null);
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
  const answerTo = async (sentence: string) => {
    const { length } = now.messages;
    agent.handleSend(sentence);
    await until(() => now.messages.length > length + 1);
    return now.messages[length + 1]?.text;
  };
  expect(await answerTo('소금빵 3천원인데 2천원에 드려요')).toMatch(/소금빵 · 3,000원 → 2,000원\.$/);
  expect(await answerTo('5시부터 12시까지 해요')).toMatch(/영업시간인가요, 할인 시간인가요\?$/);
  expect(await answerTo('영업시간이요')).toMatch(/^오전인가요, 오후인가요\?/);
  expect(await answerTo('오후요')).toBe(`${TAKEN} 영업시간 17:00 – 00:00 (다음 날).`);
  expect(await answerTo('첫 방문은 쿠키 드려요')).toContain('고객에게 이대로 보여 드릴까요?');
  expect(await answerTo('네')).toContain('첫 방문은 쿠키 드려요');
  expect(await answerTo('쿠키는 취소할게요')).toBe('「첫 방문은 쿠키 드려요」, 이 말씀은 지웠습니다.');
});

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
    const { length } = now.messages;
    agent.handleSend(sentence);
    await until(() => now.messages.length > length + 1);
  }
  expect(lastText()).toBe(answer);
});

test('whose hours were said is still asked after a reload', async () => {
  writeFields({ businessName: '정자동반찬', adress: '경기도 성남시 분당구 정자로 5' });
  kept = [{ role: 'agent', text: '「저녁 6시부터 8시까지만」, 영업시간인가요, 할인 시간인가요?' }];
  const agent = open();
  await until(() => now.messages.length === 1 && now.answers.length > 0);
  agent.handleSend('영업시간');
  await until(() => readForm().openHour === '18:00');
});

test('no price counts before its owner has said whose it is, whatever else they say meanwhile', async () => {
  writeAtom(isAdvertiserState, true);
  const menus = [
    { id: 'm1', name: '손만두 (5개)', unitPrice: 6000 },
    { id: 'm2', name: '칼국수', unitPrice: 9000 },
  ];
  (APIfetch as jest.Mock).mockImplementation(async (path: string) => {
    await wait(20);
    return { ok: true, status: 200, data: path === 'merchant/kiosk-menu/load' ? { ok: true, kiosk: { menus } } : {} };
  });
  writeFields({ businessName: '정자동분식', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  const question = '「손만두 반값, 비 오는 날」\n손만두 (5개) · 6,000원 → 3,000원, 조건 없이 모든 손님께 드리나요?';
  agent.handleSend('손만두 반값, 비 오는 날');
  await until(() => lastText() === question);
  expect(now.answers).toEqual([
    '네, 조건 없이',
    '조건이 있어요',
    '조건이 아니라 안내예요',
    '할인 없음 · 6,000원',
    '다른 메뉴예요',
  ]);
  expect(readForm()).toMatchObject({ productName: '', salePrice: '' });
  agent.handleSend('영업시간은 10시부터 8시까지예요');
  await until(() => now.messages.filter(({ text }) => text === question).length === 2);
  expect([readForm().openHour, agent.asksFirst()]).toEqual(['10:00', true]);
  agent.handleSend('조건이 있어요');
  await until(() => readForm().salePrice === '6000');
  writeAtom(isAdvertiserState, false);
  expect(readForm()).toMatchObject({ productName: '손만두 (5개)', copywrite: '손만두 반값, 비 오는 날' });
  expect([now.answers, agent.asksFirst()]).toEqual([[], false]);
});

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
    const { length } = now.messages;
    agent.handleSend(sentence);
    await until(() => now.messages.length > length + 1);
  }
  writeAtom(isAdvertiserState, false);
  expect(lastText()).toMatch(answer);
  expect(readForm()).toMatchObject(form);
});

test('until when an offer lasts is no condition of its price, and a day that may be one of several is asked for', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('젤네일 5만원인데 4만원이요');
  await until(() => readForm().salePrice === '40000');
  agent.handleSend('12월까지만요');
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
  await until(() => now.isTold);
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
  await until(() => readForm().salePrice === '3000' && !asks());
  const { length } = now.messages;
  for (const _ of [1, 2]) agent.handleSend('네');
  await until(() => now.messages.length > length + 2);
  expect([readForm(), now.messages.slice(length).some(({ text }) => /드리나요/.test(text))]).toEqual([
    expect.objectContaining({ productName: '소금빵', salePrice: '3000', copywrite: '' }),
    false,
  ]);
});

test('a price that was asked for before a reload can still be agreed to', async () => {
  const question =
    '「커트 2만원인데 비 오는 날 반값이에요」\n커트 · 20,000원 → 10,000원, 조건 없이 모든 손님께 드리나요?';
  kept = [
    { role: 'user', text: '커트 2만원인데 비 오는 날 반값이에요' },
    { role: 'agent', text: question },
  ];
  const agent = open({ entry: 'event' });
  await until(() => now.answers.length > 0);
  agent.handleSend('네');
  expect(readForm()).toMatchObject({ productName: '커트', salePrice: '10000' });
});

test('customers read on which day a shop is closed each week, if its owner wants that', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('매주 월요일은 쉬어요 평일 11시부터 8시');
  await until(() => lastText() === '「매주 월요일 휴무」, 고객에게 이대로 보여 드릴까요?');
  agent.handleSend('네');
  expect(readForm()).toMatchObject({ openHour: '11:00', copywrite: '매주 월요일 휴무' });
});

test('what customers were promised is an event to go on with, also before it has a title', async () => {
  // Nobody has told the agent of another event before.
  writeAtom(idState, 8);
  open({ entry: 'event' }).handleSend('첫 방문 손님만 반값');
  expect(now.isTold).toBe(true);
  leave();
  await wait(20);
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
    await until(() => now.isTold && now.messages.length > 2);
    agent.handleSend(sentence);
    await until(() => /「이대로 등록하기」를 누르면/.test(lastText() ?? ''));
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
  await until(() => now.promptIndex === 0);
  while (ADVERTISER_AGENT_PROMPTS[now.promptIndex]?.asksFor !== 'productName') {
    const before = now.promptIndex;
    agent.handleSend('다음');
    await until(() => now.promptIndex > before);
  }
  const question = lastText();
  agent.handleSend('50만원 아니 60만원');
  await until(() => now.messages.filter(({ text }) => text === question).length === 2);
  expect(readForm()).toMatchObject({ productName: '', originPrice: '600000' });
});

test('who refuses the microphone is told so, types, and may allow it later', async () => {
  microphone.record = async () => {
    throw Object.assign(new Error('no'), { name: 'NotAllowedError' });
  };
  const agent = open({ entry: 'register', autoStart: true });
  await until(() => now.messages.some(({ text }) => text.startsWith('마이크 권한이 필요합니다.')));
  expect(now).toMatchObject({ hasConsent: false, isListening: false });
  agent.handleSend('상호명 온드레비아');
  expect(readForm().businessName).toBe('온드레비아');
  hear();
  sentences = ['주소는 경기도 성남시 분당구 정자로 5'];
  agent.handleConsent();
  await until(() => readForm().adress !== '');
});

test('silence is met with one question, and soon with a rest', async () => {
  hear();
  const agent = open({ entry: 'event' });
  agent.handleConsent();
  await until(() => !now.hasConsent);
  expect(uploads).toBe(5);
  expect(now.messages.filter(({ text }) => text === '사장님, 다시 추천해 드릴까요?')).toHaveLength(1);
  expect(lastText()).toMatch(/^음성 대화를 시작하지 못했습니다/);
});

test('the agent never hears itself, and nobody who has left', async () => {
  hear(true);
  const agent = open({ entry: 'event' });
  agent.handleConsent();
  await until(() => now.promptIndex > 0 && now.isListening);
  const before = stopped;
  agent.handleSend('네');
  expect(stopped).toBe(before + 1);
  await until(() => now.isListening);
  leave();
  await until(() => !now.isListening);
  await wait(20);
  expect([uploads, now.isListening]).toEqual([0, false]);
});

/** Answers the question that comes up. */
async function answer(choice: string) {
  await until(() => readAtom(noticesState).length > 0);
  const [notice] = readAtom(noticesState);
  notice?.answer(notice.buttons.findIndex(({ text }) => text === choice));
  await wait(1);
}

test('an event that the agent is told replaces no other, and is gone on with if its advertiser wants that', async () => {
  writeFields({ businessName: '정자동빵집', title: '주말 나눔', introduce: '이웃과 나눕니다', originPrice: '3000' });
  await keepOwnDraft({});
  const { draftId: other } = readForm();
  open({ entry: 'event' }).handleSend('제목은 소금빵 반값');
  const { draftId } = readForm();
  expect(readForm()).toMatchObject({
    businessName: '정자동빵집',
    title: '소금빵 반값',
    introduce: '',
    originPrice: '',
  });
  leave();
  await wait(20);

  // A reload forgets the form.
  resetForm();
  const again = open({ entry: 'event' });
  await answer('이어서 작성');
  again.handleSend('제목은 소금빵 하나 더');
  expect(readForm()).toMatchObject({ draftId, title: '소금빵 하나 더' });
  leave();

  const next = open({ entry: 'event' });
  await answer('새 이벤트');
  next.handleSend('제목은 라떼 무료');
  next.handleSend('새 이벤트를 등록할게요. 제목은 케이크 예약');
  leave();
  await wait(20);
  // Who has no shop yet is going to register it first.
  expect((await loadOwnDraft())?.draft).toMatchObject({ title: '케이크 예약', isPutAside: true });
  expect((await loadOwnDraft(draftId))?.draft).toMatchObject({ title: '소금빵 하나 더' });
  expect((await loadOwnDraft(other))?.draft).toMatchObject({ title: '주말 나눔', introduce: '이웃과 나눕니다' });
});

test('a question that stands unanswered is not put again at the next visit', async () => {
  kept = [...former, { role: 'agent', text: ASKS_FOR_PLACE }];
  open();
  await until(() => now.collectionStage === 'ask_location');
  expect(now.messages).toEqual(kept);
});

test('one member describes an event in a sentence, and a yes fills in the form', async () => {
  writeAtom(idState, 'pilot');
  const agent = open({ entry: 'event' });
  agent.handleSend('수원카페에서 이벤트 라떼 반값 2,000원');
  expect(lastText()).toBe('사장님, 수원카페에서 라떼 반값 2,000원 이벤트를 등록할까요?');
  agent.handleSend('아니요');
  expect(readForm().title).toBe('');
  agent.handleSend('수원카페에서 이벤트 라떼 반값 2,000원');
  agent.handleSend('네');
  expect(readForm()).toMatchObject({ businessName: '수원카페', title: '라떼 반값 2,000원', originPrice: '2000' });
  expect([lastText(), now.oneSentence?.stage]).toEqual([TAKEN, 'complete']);
});

test('a sentence that the speech service has lost is asked for again, and the agent goes on listening', async () => {
  hear();
  const answerSpeech = globalThis.fetch;
  globalThis.fetch = (async () => {
    globalThis.fetch = answerSpeech;
    return { status: 503, headers: new Headers(), text: async () => '' };
  }) as unknown as typeof fetch;
  sentences = ['상호명 온드레비아'];
  open({ entry: 'event' }).handleConsent();
  await until(() => readForm().businessName === '온드레비아');
  expect(now.messages.filter(({ text }) => text.startsWith('방금 하신 말씀을 듣지 못했습니다.'))).toHaveLength(1);
});

test('what is said before the registered shop is known waits for it', async () => {
  writeAtom(isAdvertiserState, true);
  const shop = { businessName: '정자동빵집', address: '경기도 성남시 분당구 정자일로 140' };
  (APIfetch as jest.Mock).mockImplementation(async (path: string) => {
    await wait(50);
    return { ok: true, status: 200, data: path === 'loadAdvertiserInfo' ? { advertiserInfo: shop } : {} };
  });
  open().handleSend('상호명은 정자동빵집, 주소는 정자역 근처예요');
  await until(() => lastText()?.startsWith('주소 외에 말씀하신 정보') ?? false);
  writeAtom(isAdvertiserState, false);
  expect(readForm().adress).toBe(shop.address);
});

test('what is said to be written down leaves out an address that no customer would find', async () => {
  writeFields({
    businessName: '정자동빵집',
    adress: '경기도 성남시 분당구 정자로 5',
    coordinate: { latitude: 37, longitude: 127 },
  });
  open().handleSend('상품명은 소금빵, 주소는 판교역 근처예요');
  await until(() => now.messages.some(({ text }) => text.startsWith('주소 외에 말씀하신 정보')));
  expect(now.messages.some(({ text }) => text.startsWith('인식된 정보를'))).toBe(false);
});
