/*
 * Plays whole conversations with the advertiser's agent and checks its messages, the registration
 * form, the stored drafts and what is sent to the server. A test opens an agent, gives it typed
 * sentences or faked recordings, and waits with `until` where the answer comes later; where it
 * asserts right after `handleSend`, the answer must be there at once. Speech runs from the faked
 * microphone to the faked `fetch`, which takes its transcripts from `sentences`. The form, `held`
 * and the microphone are shared by the tests, so each starts from `beginAnew` and ends by leaving.
 */
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { wait } from '@/core/wait';
import type { AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { localEventDay } from '@/eventForm/period/eventDays';
import { microphone } from '@/platform/microphone';
import { keepOwnDraft, loadOwnDraft } from '@/registration/drafts/ownedDraft';
import { ASKS_FOR_PLACE, answer, beginAnew, held, lastText, open, TAKEN, until } from './exampleConversation';
import { ADVERTISER_AGENT_PROMPTS } from './prompts';

// Jest lifts these mocks above the imports, so the agent's modules load with the changed values;
// the rest of the config stays real.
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

/** The speech service writes these down, one for each recording. */
let sentences: string[] = [];
let uploads = 0;
let stopped = 0;

/** Each recording ends at once, unless `lasts`; then it ends when it is stopped. */
function hear(lasts = false) {
  // The Promise executor runs at once, so `stop` already is the working one when the timer takes
  // it and when it is returned. A second call would count again, yet the sound resolves only once.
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
  beginAnew();
  sentences = [];
  uploads = 0;
  stopped = 0;
  microphone.record = null;
  // Whatever goes through `fetch` counts as an upload and uses up one sentence. Once the queue is
  // empty the transcript is empty too, as for a silent recording.
  globalThis.fetch = (async () => {
    uploads += 1;
    const body = JSON.stringify({ ok: true, text: sentences.shift() ?? '' });
    return { status: 200, headers: new Headers(), text: async () => body };
  }) as unknown as typeof fetch;
});
// Leaving keeps a running conversation out of the next test. Some tests have left by then, so a
// second `leave` must do no harm.
afterEach(() => held.leave());

test('the conversation goes on where it ended, and is stored in the order in which it is held', async () => {
  held.kept = former;
  const agent = open();
  agent.handleSend('제목은 소금빵 반값');
  await until(() => lastText() === ASKS_FOR_PLACE);
  expect(held.now.messages).toEqual([
    ...former,
    { role: 'user', text: '제목은 소금빵 반값' },
    { role: 'agent', text: `${TAKEN} 이벤트 제목 「소금빵 반값」.` },
    { role: 'agent', text: ASKS_FOR_PLACE },
  ]);
  // Three are new: the sentence, its confirmation and the next question. `slice(1)` drops the one
  // former message, which is not stored again.
  await until(() => held.sent.filter(([, { message }]) => message).length === 3);
  const stored = held.sent.flatMap(([, { message }]) => (message ? [message] : []));
  expect(stored).toEqual(held.now.messages.slice(1));
  expect(held.sent).toContainEqual(['campaign/context', { myId: 7, context: { event: { title: '소금빵 반값' } } }]);
});

// Some of these name a place or a kind of shop, such as '정자동 맛집', which must not be taken for the
// advertiser's own.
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

// Each carries something a question may have, a question mark, '알려' or '어디', and must still be
// read as an answer. One names just a place, another just a kind, so either field will do.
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
  expect(held.now.collectionStage).toBe('done');
});

// A neighbourhood or a whole address is kept as said, without the words around it; a station is
// turned into its district, 홍대입구역 into 마포구.
test.each([
  ['저희 가게는 정자동에 있어요', '정자동'],
  ['저희는 경기도 성남시 분당구 정자로 5에 있어요', '경기도 성남시 분당구 정자로 5'],
  ['홍대입구역 근처요', '마포구'],
])('the place is taken out of "%s"', async (answer, adress) => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend(answer);
  expect([readForm().adress, held.now.collectionStage]).toEqual([adress, 'ask_category']);
});

test('a sentence that tells nothing but the name of a shop has its owner asked whether it is', async () => {
  const agent = open();
  await until(() => lastText() === ASKS_FOR_PLACE);
  agent.handleSend('하늘네일이에요');
  await until(() => held.now.messages.some(({ text }) => text === '「하늘네일」, 이대로 상호명으로 적을까요?'));
  agent.handleSend('네');
  await until(() => readForm().businessName === '하늘네일');
});

// A refusal may bring the right name along. Even a bare '아니요' ends the collection, with the name
// left empty: '떡집' has already told what kind of shop it is.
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
  await until(() => held.now.collectionStage === 'done');
  expect(readForm().businessName).toBe(businessName);
});

test('who limits an offer where the name of the shop is asked for has no shop of that name', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => held.now.promptIndex === 0);
  agent.handleSend('소금빵 2천원에 드려요');
  await until(() => readForm().salePrice === '2000');
  const { promptIndex } = held.now;
  expect(ADVERTISER_AGENT_PROMPTS[promptIndex]?.asksFor).toBe('businessName');
  agent.handleSend('평일만이요');
  await until(() => lastText() === '「평일만」, 손님께 드리는 조건인가요?');
  agent.handleSend('네');
  await until(() => readForm().copywrite !== '');
  expect(readForm()).toMatchObject({ businessName: '', copywrite: '평일만\n소금빵 2,000원' });
});

// '만' at the end also means "only", as in '평일만' above. Here it belongs to the name, whether the
// name comes alone or behind its label.
test.each(['오직너만이요', '상호명은 오직너만이에요'])(
  'a shop may be called as if it limited something: "%s"',
  async (answer) => {
    const agent = open({ entry: 'event' });
    agent.handleSend('광고 시작할게요');
    await until(() => held.now.promptIndex === 0);
    agent.handleSend('네, 동의합니다');
    await until(() => ADVERTISER_AGENT_PROMPTS[held.now.promptIndex]?.asksFor === 'businessName');
    agent.handleSend(answer);
    await until(() => readForm().businessName !== '' || /적을까요/.test(lastText() ?? ''));
    // The agent may write the name down directly or ask first. Both are accepted, so the yes is
    // sent only if the form is still empty.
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
  // `captureFields` accepts a bare district only while the known address is empty or itself a bare
  // district, so a place named in passing can't displace this one. The point is compared too,
  // because `movedTo` empties `coordinate` for a new address.
  agent.handleSend('정자역 근처 빵집이에요');
  expect([readForm(), held.now.collectionStage]).toEqual([expect.objectContaining(shop), 'done']);
});

test('a prompt follows each answer, and a plain answer fills in what the prompt asked for', async () => {
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => held.now.promptIndex === 0);
  for (const answer of ['네', '온드레비아', '경기도 성남시 분당구 정자로 5']) {
    const before = held.now.promptIndex;
    agent.handleSend(answer);
    await until(() => held.now.promptIndex > before);
  }
  expect(readForm()).toMatchObject({ businessName: '온드레비아', adress: '경기도 성남시 분당구 정자로 5' });
});

test('the agent asks what it should write where a sentence doesn’t say, and then goes on where it was', async () => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => held.now.promptIndex === 0);
  const asksForTitle = () => ADVERTISER_AGENT_PROMPTS[held.now.promptIndex]?.asksFor === 'title';
  // '다음' skips a prompt. Looking for the prompt by what it asks for keeps the test free of its
  // position in the list.
  while (!asksForTitle()) {
    const before = held.now.promptIndex;
    agent.handleSend('다음');
    await until(() => held.now.promptIndex > before);
  }
  const question = lastText();
  agent.handleSend('상호가 바뀌었어요');
  expect(lastText()).toBe('상호명을 어떻게 적을까요? 새로 말씀해 주시면 바꿔 적을게요.');
  agent.handleSend('느티빵집');
  await until(() => lastText() === question);
  agent.handleSend('못 들었어요');
  // Three times in all: when first reached, after the detour to the name, and after '못 들었어요'.
  await until(() => held.now.messages.filter(({ text }) => text === question).length === 3);
  agent.handleSend('어떤 빵을 좋아하세요?');
  expect(lastText()).toBe('「어떤 빵을 좋아하세요?」, 이대로 이벤트 제목으로 적을까요?');
  expect(readForm()).toMatchObject({ businessName: '느티빵집', title: '' });
  agent.handleSend('네');
  await until(() => readForm().title === '어떤 빵을 좋아하세요?');
  agent.handleSend('특전은 갓 구운 빵');
  await until(() => lastText()?.startsWith('이벤트 종류를 선택해 주세요.') === true);
  // By now the agent asks for the kind of event. Finding fault with the title opens it again, and
  // the next sentence replaces it instead of answering that prompt.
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
  await until(() => held.now.promptIndex === 0);
  while (ADVERTISER_AGENT_PROMPTS[held.now.promptIndex]?.asksFor !== 'copywrite') {
    const before = held.now.promptIndex;
    agent.handleSend('다음');
    await until(() => held.now.promptIndex > before);
  }
  agent.handleSend('더 좋아졌어요');
  await until(() => /^「더 좋아졌어요」, 이대로 .*적을까요\?$/.test(lastText() ?? ''));
  const { length } = held.now.messages;
  agent.handleSend(answer);
  // The answer itself is one message, so more than `length + 1` means that the agent has replied.
  // A no leaves the form as it was, and there would be nothing there to wait for.
  await until(() => held.now.messages.length > length + 1);
  expect(readForm().copywrite).toBe(copywrite);
});

test('nobody is led on before the agent has understood a day, and the last word counts', async () => {
  writeFields({ businessName: '정자동빵집', adress: '경기도 성남시 분당구 정자로 5' });
  const agent = open({ entry: 'event' });
  agent.handleSend('광고 시작할게요');
  await until(() => held.now.promptIndex === 0);
  const goTo = async (question: string) => {
    while (lastText() !== question) {
      const before = held.now.promptIndex;
      agent.handleSend('다음');
      await until(() => held.now.promptIndex > before);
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
  // '내일 아니 모레' counts as the day after tomorrow, two days from today. A week includes its first
  // day: from the 3rd it ends on the 9th, six days later.
  expect([Date.parse(startDate) - Date.parse(localEventDay()), Date.parse(endDate) - Date.parse(startDate)]).toEqual([
    2 * 86_400_000,
    6 * 86_400_000,
  ]);
  agent.handleSend('ㅋㅋㅋㅋ');
  await until(() => held.now.messages.filter(({ text }) => text === question).length === 2);
  expect(readForm().introduce).toBe('');
});

test('who refuses the microphone is told so, types, and may allow it later', async () => {
  microphone.record = async () => {
    throw Object.assign(new Error('no'), { name: 'NotAllowedError' });
  };
  const agent = open({ entry: 'register', autoStart: true });
  await until(() => held.now.messages.some(({ text }) => text.startsWith('마이크 권한이 필요합니다.')));
  expect(held.now).toMatchObject({ hasConsent: false, isListening: false });
  agent.handleSend('상호명 온드레비아');
  expect(readForm().businessName).toBe('온드레비아');
  // Replaces the refusing microphone, as if permission had been given meanwhile. The sentence must
  // be queued before consent starts a recording.
  hear();
  sentences = ['주소는 경기도 성남시 분당구 정자로 5'];
  agent.handleConsent();
  await until(() => readForm().adress !== '');
});

test('silence is met with one question, and soon with a rest', async () => {
  hear();
  const agent = open({ entry: 'event' });
  agent.handleConsent();
  await until(() => !held.now.hasConsent);
  // No sentence was queued, so five recordings in a row come back empty before the consent is
  // taken back. The question comes once among them, not after each.
  expect(uploads).toBe(5);
  expect(held.now.messages.filter(({ text }) => text === '사장님, 다시 추천해 드릴까요?')).toHaveLength(1);
  expect(lastText()).toMatch(/^음성 대화를 시작하지 못했습니다/);
});

test('the agent never hears itself, and nobody who has left', async () => {
  hear(true);
  const agent = open({ entry: 'event' });
  agent.handleConsent();
  await until(() => held.now.promptIndex > 0 && held.now.isListening);
  const before = stopped;
  agent.handleSend('네');
  expect(stopped).toBe(before + 1);
  await until(() => held.now.isListening);
  held.leave();
  await until(() => !held.now.isListening);
  // Leaves time for a late upload to show up. The recordings that were stopped must be dropped,
  // not sent to be written down.
  await wait(20);
  expect([uploads, held.now.isListening]).toEqual([0, false]);
});

test('an event that the agent is told replaces no other, and is gone on with if its advertiser wants that', async () => {
  writeFields({ businessName: '정자동빵집', title: '주말 나눔', introduce: '이웃과 나눕니다', originPrice: '3000' });
  // Stores the form as a draft, so that there is an event which could be overwritten. Its id is
  // read afterwards to find it again at the end.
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
  held.leave();
  await wait(20);

  // A reload forgets the form.
  resetForm();
  // Going on must keep the same `draftId`; a new one would leave two drafts of one event.
  const again = open({ entry: 'event' });
  await answer('이어서 작성');
  again.handleSend('제목은 소금빵 하나 더');
  expect(readForm()).toMatchObject({ draftId, title: '소금빵 하나 더' });
  held.leave();

  const next = open({ entry: 'event' });
  await answer('새 이벤트');
  next.handleSend('제목은 라떼 무료');
  next.handleSend('새 이벤트를 등록할게요. 제목은 케이크 예약');
  held.leave();
  await wait(20);
  // Who has no shop yet is going to register it first.
  expect((await loadOwnDraft())?.draft).toMatchObject({ title: '케이크 예약', isPutAside: true });
  // The events told before must still be there under their own ids, each with its own title.
  expect((await loadOwnDraft(draftId))?.draft).toMatchObject({ title: '소금빵 하나 더' });
  expect((await loadOwnDraft(other))?.draft).toMatchObject({ title: '주말 나눔', introduce: '이웃과 나눕니다' });
});

test('a question that stands unanswered is not put again at the next visit', async () => {
  held.kept = [...former, { role: 'agent', text: ASKS_FOR_PLACE }];
  open();
  await until(() => held.now.collectionStage === 'ask_location');
  expect(held.now.messages).toEqual(held.kept);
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
  // The sum stays in the title as it was said and goes into the price as bare digits, '2,000원' as
  // '2000'.
  expect(readForm()).toMatchObject({ businessName: '수원카페', title: '라떼 반값 2,000원', originPrice: '2000' });
  expect([lastText(), held.now.oneSentence?.stage]).toEqual([TAKEN, 'complete']);
});

test('a sentence that the speech service has lost is asked for again, and the agent goes on listening', async () => {
  hear();
  const answerSpeech = globalThis.fetch;
  globalThis.fetch = (async () => {
    // The first call restores the usual answer before it fails, so just one upload is lost. It
    // takes nothing from `sentences`, and the name is still there for the next recording.
    globalThis.fetch = answerSpeech;
    return { status: 503, headers: new Headers(), text: async () => '' };
  }) as unknown as typeof fetch;
  sentences = ['상호명 온드레비아'];
  open({ entry: 'event' }).handleConsent();
  await until(() => readForm().businessName === '온드레비아');
  expect(held.now.messages.filter(({ text }) => text.startsWith('방금 하신 말씀을 듣지 못했습니다.'))).toHaveLength(1);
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
  // The agent has to say that the address was left out of what it took. The usual confirmation
  // would claim the address too, so it must not appear.
  await until(() => held.now.messages.some(({ text }) => text.startsWith('주소 외에 말씀하신 정보')));
  expect(held.now.messages.some(({ text }) => text.startsWith('인식된 정보를'))).toBe(false);
});
