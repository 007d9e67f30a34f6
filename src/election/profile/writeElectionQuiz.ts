import { sessionToken } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { readList, readNumber, readText, textOf } from '@/core/values/read';
import type { SubmittedElectionQuiz } from '@/event/candidates/promotionQuiz';
import { candidateQuizLabel } from '@/event/candidates/rewardLock';
import { shuffleOptions } from '@/participation/quizSheet/quizSource';
import { t } from '@/ui/copy/t';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { requestElectionCopy } from '../copy/requestElectionCopy';
import { type ElectionQuiz, readElectionBundle } from '../identity/electionBundle';
import { finalizeElectionQuizOnBundle, isQuizUpToDate, resolveElectionQuizForSubmit } from './electionQuiz';
import {
  collectElectionRegistrationSnapshot,
  type ElectionRegistrationSnapshot,
  type ElectionStoryQuizContext,
} from './registrationSnapshot';

const CHOICES = 4;

/** Wrong answers that nobody takes for a candidate's pledge, nor for a gift to voters. */
const QUIZ_DISTRACTOR_PLEDGES = [
  '타 지역 이전 공약',
  '현금 결제 금지',
  '해외 유학 전면 금지',
  '자동차 통행 금지',
  '상업 시설 전면 철거',
  '선거 공약과 무관한 복지 확대',
];

const OTHER_REGIONS = ['서울특별시 강남구', '부산광역시 해운대구', '대전광역시 유성구', '전라남도 여수시'];

/** Whoever stands in one of two places that hold each other stands in the other, too: 강남구, and 강남구 갑. */
function holdEachOther(one: string, other: string): boolean {
  const district = other.split(' ').at(-1) ?? other;
  return one.includes(district) || other.includes(one);
}

function questionOf({ candidateName, slogan, pledgeLines }: ElectionStoryQuizContext): string {
  if (slogan) return `${candidateName} 후보의 핵심 슬로건은 무엇일까요?`;
  if (pledgeLines.length > 0) return `${candidateName} 후보가 가장 중시하는 핵심 공약은 무엇일까요?`;
  return `${candidateName} 후보가 나선 지역은 어디일까요?`;
}

/** A quiz out of the candidate's own words. */
export function buildLocalElectionAutoQuiz(context: ElectionStoryQuizContext): ElectionQuiz {
  const { slogan, pledgeLines, region } = context;
  const said = slogan || pledgeLines[0];
  // Who has said nothing yet is asked about by where they stand.
  const right = said || region;
  const others = pledgeLines.filter((pledge) => pledge !== right).slice(0, 2);
  const wrong = said
    ? [...others, ...QUIZ_DISTRACTOR_PLEDGES]
    : OTHER_REGIONS.filter((other) => !holdEachOther(region, other));
  const choices = shuffleOptions([...new Set([right, ...wrong])].slice(0, CHOICES));
  return {
    question: questionOf(context),
    choices,
    correctIndex: choices.indexOf(right),
    source: 'local_engine',
    rewardLabel: candidateQuizLabel(t('RM_EVENTPAGE_ELECTION_QUIZ_CTA')),
  };
}

/** Null where the server's quiz lacks a question, an answer or the word which one is right. Fails without an answer. */
async function requestElectionAutoQuizFromServer(snapshot: ElectionRegistrationSnapshot): Promise<ElectionQuiz | null> {
  const { aiCtx, executiveContent, form, slogan } = snapshot;
  const context = {
    ...aiCtx,
    profileIntro: (executiveContent.profile.full_content || form.introduce.trim()).slice(0, 800),
    slogan,
    imageCount: form.images.length,
  };
  const asked = { timeoutMs: 28_000, trace: 'eq' };
  const answer = await requestElectionCopy('quiz', context, asked);
  const question = readText(answer, 'question');
  const written = readList(answer, 'choices').map(textOf);
  const right = written[Math.trunc(readNumber(answer, 'correctIndex') ?? -1)] ?? '';
  const choices = [...new Set(written.filter(Boolean))].slice(0, CHOICES);
  const correctIndex = choices.indexOf(right);
  if (!question || choices.length < CHOICES || correctIndex < 0) return null;
  return {
    question,
    choices,
    correctIndex,
    source: 'gpt',
    rewardLabel: candidateQuizLabel(t('RM_EVENTPAGE_ELECTION_QUIZ_CTA')),
  };
}

/** A quiz about the promotion as it stands: the server's, or one of the app's own. */
export async function generateElectionAutoQuiz(params: EventAddRouteParams): Promise<ElectionQuiz> {
  const snapshot = collectElectionRegistrationSnapshot(params);
  const written =
    sessionToken() !== '' &&
    (await requestElectionAutoQuizFromServer(snapshot).catch((error) => {
      console.warn('[ELECTION_AUTO_QUIZ_GPT_FAIL]', messageOf(error));
      return null;
    }));
  const quiz = written || buildLocalElectionAutoQuiz(snapshot);
  console.log('[ELECTION_AUTO_QUIZ]', { source: quiz.source, question: quiz.question.slice(0, 40) });
  return quiz;
}

/** The kept quiz, or one of the app's own where that isn't about the promotion as it stands. */
export function quizOfPromotion(params?: EventAddRouteParams): SubmittedElectionQuiz | ElectionQuiz {
  const kept = isQuizUpToDate() ? resolveElectionQuizForSubmit(readElectionBundle()) : null;
  if (kept) return kept;
  const written = buildLocalElectionAutoQuiz(collectElectionRegistrationSnapshot(params));
  return { ...written, phase: 'submit_final' };
}

/** The quiz that goes out with the promotion. */
export const settleElectionQuiz = (params: EventAddRouteParams): SubmittedElectionQuiz =>
  finalizeElectionQuizOnBundle(quizOfPromotion(params));
