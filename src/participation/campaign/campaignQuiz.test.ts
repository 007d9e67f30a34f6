import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { answerCampaignQuiz, answerFixedQuiz, claimCampaignReward, loadCampaignQuiz } from './campaignQuiz';

let asked: string[];

/** The server's next answer: a status and a body, or none at all. */
function serverSays(status: number | null, body: object = {}) {
  asked = [];
  globalThis.fetch = (async (address: string) => {
    asked.push(address);
    if (status === null) throw new TypeError('Failed to fetch');
    return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
  }) as unknown as typeof fetch;
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  writeAtom(idState, 1001);
});

test('a choice keeps its place as served, however it is shuffled', async () => {
  serverSays(200, { question: ' ', recommendSelection: ['가', '나', ' ', '라', '마'], choices: ['다른 것'] });
  const quiz = await loadCampaignQuiz(5001);
  expect(quiz?.question).toBe('이벤트 내용과 가장 알맞은 문구를 고르세요.');
  expect(quiz?.options.toSorted((a, b) => a.place - b.place)).toEqual([
    { text: '가', place: 0 },
    { text: '나', place: 1 },
    { text: '라', place: 3 },
    { text: '마', place: 4 },
  ]);
  serverSays(500);
  expect(await loadCampaignQuiz(5001)).toBeNull();
});

test.each([
  [200, { success: true, rewardGranted: true }, { next: 'reward' }],
  [200, { alreadyGranted: true }, { next: 'reward' }],
  [200, { duplicateBlocked: true }, { next: 'reward' }],
  [200, { success: true, rewardGranted: 'true', hint: '가격을 보세요.' }, { next: 'sameQuiz', hint: '가격을 보세요.' }],
  [200, {}, { next: 'sameQuiz', hint: '다시 한번 생각해 보세요.' }],
  [409, {}, { next: 'newQuiz' }],
  [500, {}, { next: 'retry' }],
  [null, {}, { next: 'retry' }],
])('a campaign answer that meets %j %j leads on', async (status, body, outcome) => {
  serverSays(status, body);
  expect(await answerCampaignQuiz(5001, 2)).toMatchObject(outcome);
});

test.each([
  [true, 200, { ok: true }, { next: 'review', message: '정답이 확인되었습니다.' }],
  [false, 200, { ok: true }, { next: 'reward' }],
  [true, 200, { ok: false, message: '이미 끝났어요.' }, { next: 'retry', hint: '이미 끝났어요.' }],
  [true, 409, {}, { next: 'shuffledQuiz' }],
  [true, 500, {}, { next: 'retry', hint: '다시 시도해 주세요.' }],
  [true, null, {}, { next: 'retry', hint: '인터넷 연결을 확인한 뒤 다시 시도해 주세요.' }],
])(
  'an answer to a quiz of its own (election: %j) that meets %j %j leads on',
  async (isElection, status, body, outcome) => {
    serverSays(status, body);
    expect(await answerFixedQuiz(5001, 2, isElection)).toMatchObject(outcome);
  },
);

test.each([
  [200, { rewardGranted: true }, 40],
  [200, { rewardGranted: true, pointDelta: 80 }, 80],
  [200, { rewardPoint: 40 }, 40],
  [200, { rewardGranted: true, pointDelta: 0 }, 'none'],
  [200, { success: true, rewardGranted: false, alreadyGranted: true, pointDelta: 0 }, 0],
  [200, { pointDelta: 0, rewardPoint: 40 }, 0],
  [200, { rewardGranted: true, result: 'incorrect' }, 0],
  [200, { rewardGranted: true, success: false }, 0],
  [400, { rewardGranted: true }, 0],
  [502, {}, 'open'],
  [null, {}, 'open'],
])('a reward claim that meets %j %j paid: %s', async (status, body, reward) => {
  serverSays(status, body);
  expect(await claimCampaignReward(5001)).toBe(reward);
});

test('a reward is asked for until the phone knows that it was paid', async () => {
  serverSays(200, { rewardGranted: true });
  failNextWrites();
  expect([await claimCampaignReward(5001), await claimCampaignReward(5001)]).toEqual([40, 40]);
  serverSays(200, { rewardGranted: true });
  expect([await claimCampaignReward(5001), asked]).toEqual([0, []]);
});
