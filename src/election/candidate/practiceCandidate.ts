/*
 * Fills the registration with an invented candidate, so that its steps can be tried without
 * typing. One seed feeds both the form and the election bundle, which keeps name, party and
 * district the same in the two. The form is written first, then the bundle is begun with its
 * practice flags, and the quiz is added to it last.
 */
import { DAY_MS } from '@/core/values/dates';
import { getPartyThumbnail } from '@/event/candidates/partyBrand';
import type { SubmittedElectionQuiz } from '@/event/candidates/promotionQuiz';
import { aboutReward } from '@/event/candidates/rewardLock';
import { categoryInfo, locationShowRange } from '@/eventForm/categories';
import { ensureBenefitFive, writeForm } from '@/eventForm/formFields';
import { localEventDay } from '@/eventForm/period/eventDays';
import { formOfCandidate } from '../identity/candidateIdentity';
import { beginWithKnown, changeElectionBundle } from '../identity/electionBundle';

/** An invented candidate, with whom a registration can be practised. */
export const ELECTION_PRACTICE_CANDIDATE_SEED = {
  candidateName: '홍길동',
  partyName: '무소속',
  candidateNumber: '1',
  electionType: '시·도지사 후보',
  sgTypecode: '3',
  districtName: '용인시',
  officeAddress: '경기도 용인시 처인구 중부대로 1199',
  coordinate: { latitude: 37.2411, longitude: 127.1776 },
  phoneNumber: '031-000-0000',
  eventTitle: '용인시 홍길동 후보 선거홍보',
  eventFeature: '골목 가게와 청년 일자리를 함께 살리는 용인시 공약',
  pledges: ['소상공인 디지털 전환 지원', '지역화폐 확대', '청년 일자리 확대'],
  quizQuestion: '홍길동 후보의 핵심 공약은 무엇인가요?',
  quizWrong: ['자동차 무료 지급', '해외여행 지원', '상품 할인 쿠폰'],
};

/**
 * Where aboutReward gives an empty text, the introduction falls back to one that promises no
 * reward. The choice is made once, when the module loads.
 */
const INTRODUCTION =
  aboutReward(
    '중앙선거관리위원회 공개 데이터를 기반으로 생성된 후보자 공약 홍보입니다. 유권자는 후보자의 주요 공약과 지역 비전을 확인하고, 퀴즈 참여를 통해 보상을 받을 수 있습니다.',
  ) || '연습용 후보자 공약 홍보입니다. 유권자는 후보자의 주요 공약과 지역 비전을 확인할 수 있습니다.';

/** As long as the campaign of a local election. */
const PRACTICE_DAYS = 52;

/**
 * The first pledge is the right answer and stands before the wrong ones, hence index 0. The seed
 * yields four choices, one pledge and three wrong answers. A seed of another kind needs at least
 * one pledge, or index 0 would point at a wrong answer.
 */
export const buildPracticeElectionFixedQuiz = (seed = ELECTION_PRACTICE_CANDIDATE_SEED): SubmittedElectionQuiz => ({
  question: seed.quizQuestion,
  choices: [...seed.pledges.slice(0, 1), ...seed.quizWrong],
  correctIndex: 0,
});

/** Fills every step, so that each can be looked at without writing anything. */
export function applyElectionPromoPilotAutoFill(): void {
  const seed = ELECTION_PRACTICE_CANDIDATE_SEED;
  const { candidateName, partyName, districtName, electionType, sgTypecode, candidateNumber } = seed;
  const logo = getPartyThumbnail(partyName);
  // The logo is written only if it is a web address; any other value leaves that field out. A
  // category or range whose tag isn't found becomes an empty string. The period runs from today to
  // 52 days later, so a start on 1 March ends on 22 April.
  writeForm({
    ...formOfCandidate({ candidateName, partyName, candidateAddress: seed.officeAddress, districtName }),
    coordinate: seed.coordinate,
    phoneNumber: seed.phoneNumber,
    ...(/^https?:\/\//i.test(logo) && { logo }),
    category: categoryInfo.find(({ tag }) => tag === 'culture') ?? '',
    locationShowRange: locationShowRange.find(({ tag }) => tag === 'nationwide') ?? '',
    title: seed.eventTitle,
    copywrite: seed.eventFeature,
    introduce: INTRODUCTION,
    benefit: ensureBenefitFive(seed.pledges),
    method: '선거 홍보 및 공약 안내',
    isExceptProduct: true,
    startDate: localEventDay(),
    endDate: localEventDay(new Date(Date.now() + PRACTICE_DAYS * DAY_MS)),
    isAllday: true,
    openHour: '09:00',
    closeHour: '22:00',
  });
  // The bundle is marked as practice and pilot, with exposure off, which tells it apart from that
  // of a real candidate.
  beginWithKnown({
    ...{ candidateName, partyName, region: districtName, electionType, sgTypecode, candidateNumber },
    practiceMode: true,
    pilotMode: true,
    exposureEnabled: false,
    monetizationState: 'NOT_STARTED',
    source: 'election_promo_fab',
  });
  changeElectionBundle({ quiz_json: buildPracticeElectionFixedQuiz() });
}
