/*
 * Checks the texts that are written for a candidate, from gathering what is known, through slogans
 * and introduction, to the pledge that travels in the form. The server is a mock whose answer each
 * test sets with serve. Slogans that the app makes by itself are built once, as the measure for
 * what fills the gaps. The pledge tests work on the shared form, so the order of their calls
 * matters.
 */
import { APIfetch } from '@/core/http/calls';
import { formFields, readForm, resetForm } from '@/eventForm/formFields';
import { collectElectionRegistrationSnapshot } from '../profile/registrationSnapshot';
import { mergeExecutiveSummariesIntoMeta } from '../registration/electionMeta';
import { buildElectionAiContext, contextOfForm } from './aiContext';
import { generateElectionIntro, generateElectionSlogans } from './electionCopy';
import { pledgeRefusal, syncPledgeFromInput } from './executiveContent';
import { forgetPledge, typePledge, writePledge } from './ownPledge';
import { buildSmartVictorySlogans, isBareCandidateTitle, titleOfSlogan } from './slogans';

// Jest lifts this above the imports, so the modules under test get the mock as well.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

/**
 * The answer holds for each later call until another is set.
 */
const serve = (data: unknown, status = 200) => jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

/**
 * No pledges are known here; a test that needs some adds them.
 */
const context = buildElectionAiContext(
  {},
  { election_meta: { candidateName: '김하나', region: '서울특별시 강남구 역삼동' } },
);
const own = buildSmartVictorySlogans(context);

test('what is known of a candidate is taken from the registration before the steps and the form', () => {
  // The block's blank name counts as missing, so the draft's name is taken. Its sdName and sggName
  // are joined to the region. Pledges may be records or plain texts; they are trimmed, and the
  // empty one is dropped.
  const draft = { name: '이둘', party: '새길', pledges: [{ title: ' 버스 ' }, '돌봄', ''] };
  const block = { candidateName: ' ', sdName: '경기도', sggName: '수원시', career: ['시의원', '교사'] };
  expect(buildElectionAiContext({ candidateDraft: draft }, { election_meta: block }, { eventTitle: '제목' })).toEqual({
    candidateName: '이둘',
    party: '새길',
    region: '경기도 수원시',
    career: '시의원,교사',
    pledges: '버스\n돌봄',
    ocrText: '',
    electionCategory: '',
    titleHint: '제목',
  });
  expect(buildElectionAiContext().candidateName).toBe('후보자');
});

// The server's slogans come first and the app's own fill up to three. Blank ones don't count, and
// from five the last two fall off. Two of the server's make 'gpt_partial'; with a single one the
// source is already 'smart_suggest', though its text is kept.
test.each([
  ['five', { ok: true, candidates: ['가', '나', '다', '라', '마'] }, ['가', '나', '다'], 'gpt'],
  ['two', { ok: true, candidates: ['가', ' ', '나'] }, ['가', '나', own[0].text], 'gpt_partial'],
  ['one', { text: ' 가 ' }, ['가', own[0].text, own[1].text], 'smart_suggest'],
  ['none', { ok: true, text: ' ' }, own.map(({ text }) => text), 'smart_suggest'],
  ['an unreadable page', '<html>', own.map(({ text }) => text), 'smart_suggest'],
])('there are three slogans where the server writes %s', async (_, answer, texts, source) => {
  serve(answer);
  const written = await generateElectionSlogans(context);
  expect([written.candidates.map(({ text }) => text), written.source]).toEqual([texts, source]);
});

test('a refused text is written from what is known, and says so', async () => {
  // The body looks like a success, so only the status of 500 can tell that it was refused.
  serve({ ok: true, text: 'never shown' }, 500);
  expect(await generateElectionIntro({ ...context, pledges: '마을버스 증편\n도서관 연장' })).toEqual({
    text: '서울특별시 강남구 역삼동 김하나 후보입니다. 「마을버스 증편」, 「도서관 연장」을 약속합니다.',
    source: 'fallback',
  });
});

test('a title that is only the name is told from a slogan', () => {
  // The slogan leaves out the last part of the region, 역삼동. In the comparison below a space within
  // the name makes no difference, and an empty title isn't a bare name.
  expect(own[0].text).toBe('행동하는 김하나, 서울특별시 강남구의 내일');
  expect(['김 하나', own[0].text, ''].map((title) => isBareCandidateTitle(title, context))).toEqual([
    true,
    false,
    false,
  ]);
});

// The first fits as it is, the second gives up the province, and the third loses all that follows
// the comma.
test.each([
  ['약속은 지키는 사람, 김하나', '약속은 지키는 사람, 김하나'],
  ['행동하는 김하나, 경기도 성남시의 내일', '행동하는 김하나, 성남시의 내일'],
  ['함께 정하는 우리 동네, 걸어서 닿는 생활 편의', '함께 정하는 우리 동네'],
])('"%s" is short enough for a card as "%s"', (slogan, title) => expect(titleOfSlogan(slogan)).toBe(title));

test('a pledge travels in the form, and in full to the server', () => {
  // With no pledge in the form, the one already in the data stays.
  resetForm();
  expect(mergeExecutiveSummariesIntoMeta({ pledgeFull: '전에 쓴 공약' })).toMatchObject({
    pledgeFull: '전에 쓴 공약',
    pledgeKeywords: [],
  });
  // The first sentence and its space have 9 characters, so with 300 more there are 309. Being too
  // long is reported, but the text is kept whole. The form holds the summary in productName and
  // the full text in originPrice.
  const { exceeded, dual } = syncPledgeFromInput(`마을버스 증편. ${'가'.repeat(300)}`, { by: 'candidate' });
  expect([exceeded, dual.full_content.length]).toEqual([true, 309]);
  expect(pledgeRefusal(readForm())).toMatch('지금 309자');
  expect(readForm()).toMatchObject({ productName: dual.summary_content, originPrice: dual.full_content });
  expect(mergeExecutiveSummariesIntoMeta({ partyName: '새길' })).toMatchObject({
    partyName: '새길',
    pledgeImpactLine: '마을버스 증편.',
  });
  // Puts back the default of the field, whatever that is, and not simply an empty text.
  forgetPledge();
  expect(readForm().productName).toBe(formFields.productName.atom.default);
});

test('texts are written about what the candidate promises, and not about what the app has proposed', () => {
  const draft = { candidateDraft: { pledges: ['버스'] } };
  const pledges = () => contextOfForm(draft as never).pledges;
  // A text from the app doesn't count as the candidate's word, so the published pledge still
  // stands. Once they type, their lines replace it, without the numbers.
  writePledge('걸어서 닿는 생활 편의를 만듭니다.');
  expect(pledges()).toBe('버스');
  typePledge('1. 소아과 야간 진료\n2. 도서관 연장');
  expect(pledges()).toBe('소아과 야간 진료\n도서관 연장');
  // What they have taken out isn't theirs because others have published it.
  typePledge('');
  // An emptied field is an answer, too: neither the context nor the snapshot falls back on the
  // published pledge.
  expect([pledges(), collectElectionRegistrationSnapshot(draft as never).aiCtx.pledges]).toEqual(['', '']);
});

test('voters get no pledge that nobody made: the app’s own text is one only where it tells what the candidate promises', () => {
  const text = '소아과 야간 진료 계획을 일정과 예산까지 나누어 적었습니다.';
  // With nothing typed, the app's text is kept as pledgeFull but isn't listed among the pledges.
  typePledge('');
  writePledge(text);
  expect(mergeExecutiveSummariesIntoMeta()).toMatchObject({ pledgeFull: text, pledges: [] });
  // Typed before the app's text is written, which can then be held against it. The text tells of
  // the first line, so it is listed as a pledge.
  typePledge('소아과 야간 진료\n도서관 연장');
  writePledge(text);
  expect(mergeExecutiveSummariesIntoMeta()).toMatchObject({ pledgeFull: text, pledges: [text] });
  // Of the two typed lines, only the one that the app's text tells of is left.
  expect(contextOfForm({}).pledges).toBe('소아과 야간 진료');
});
