import type { Row } from '@/core/values/read';
import { readEvent } from '@/event/eventRecord';
import { type EventPageRouteParams, readPageParams } from './pageParams';
import { participationOffer } from './participationOffer';

const QUIZ = { question: '후보의 첫 공약은?', choices: ['공원', '도서관'] };
const FOR_VISIT = { reward_enabled: true, reward_type: 'visit', reward_point: 40 };

const offerOf = (params: EventPageRouteParams, row: Row, moment = {}) =>
  participationOffer(readPageParams(params), readEvent({ title: '소금빵 반값', ...row }), {
    isStale: false,
    isScrollEnd: false,
    hasReceived: false,
    ...moment,
  });

test.each<[string, EventPageRouteParams, Row, { pays: boolean; visit: boolean; isVisitFlow: boolean }]>([
  ['of a shop', { rmId: 7 }, FOR_VISIT, { pays: true, visit: true, isVisitFlow: true }],
  ['that is previewed', { preview: true }, FOR_VISIT, { pays: true, visit: true, isVisitFlow: false }],
  [
    'under review',
    { rmId: 7 },
    { ...FOR_VISIT, rm_state: 'pending' },
    { pays: false, visit: false, isVisitFlow: false },
  ],
  ['with a quiz', { rmId: 7 }, { ...FOR_VISIT, reward_type: 'quiz' }, { pays: true, visit: false, isVisitFlow: false }],
  [
    'of a candidate',
    { rmId: 7 },
    { ...FOR_VISIT, election_mode: true },
    { pays: false, visit: false, isVisitFlow: false },
  ],
  ['in practice', { electionPracticeMode: true }, FOR_VISIT, { pays: false, visit: false, isVisitFlow: false }],
])('an event %s asks for a visit only where that is paid', (_name, params, row, { pays, visit, isVisitFlow }) =>
  expect(offerOf(params, row)).toMatchObject({ isRewardVisible: pays, isForVisit: visit, facts: { isVisitFlow } }),
);

test('what a list knew of an event promises nothing until the event itself is there', () =>
  expect(offerOf({ rmId: 7 }, FOR_VISIT, { isStale: true })).toMatchObject({
    isRewardVisible: false,
    isForVisit: false,
  }));

test('an election promotion has a quiz of its own, but not in practice', () => {
  const brought = { electionFixedQuiz: QUIZ, electionMode: true };
  expect(offerOf(brought, {}).facts).toMatchObject({ isElectionQuiz: true, hasOwnQuiz: true });
  expect(offerOf({ ...brought, electionPracticeMode: true }, {}).facts).toMatchObject({ hasOwnQuiz: false });
});

test('a candidate who brought no quiz has none on their page', () => {
  const answerTo = (electionQuiz: object, params = {}) =>
    offerOf({ rmId: 7, ...params }, { election_mode: true, isInquireChat: true, electionQuiz }).facts.newsAnswer;
  expect(answerTo({})).toBe('write');
  expect(answerTo(QUIZ)).toBeNull();
  expect(answerTo({}, { electionPracticeMode: true })).toBeNull();
});

test('a reward that the member has just got counts before the event says so', () =>
  expect(offerOf({ rmId: 7 }, {}, { hasReceived: true }).facts.isRecvPoint).toBe(true));
