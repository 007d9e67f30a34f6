import { toldReason } from '@/core/http/toldReason';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { isRow, type Row, readAnswer, readFlag, readList, readNumber, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, byStatus, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';

export interface CSClaimQuizReward {
  rmId: EventId;
  myId?: MemberId;
  selectedIndex: number;
  /** One opening of the quiz: a repeated claim gets the payment of the first. */
  quizSessionId?: string;
}

/** What both ways of answering a quiz say of the points. */
interface QuizVerdict {
  ok: boolean;
  message: string;
  fail_reason: string;
  code: string;
  duplicateBlocked: boolean;
  pointDelta: number | string;
}

export interface SCClaimQuizReward extends QuizVerdict {
  rewardGranted: boolean;
  result: string;
  correctAnswer: number;
  /** The entry of the point ledger. */
  settlementId: number | string;
  alreadyGranted: boolean;
  salesChannel: string;
  agencyId: number;
}

export interface CSSubmitElectionQuiz {
  rmId: EventId;
  myId?: MemberId;
  answer: number;
  deviceId?: string;
}

export interface SCSubmitElectionQuiz extends QuizVerdict {
  /** The answer is right, but the points wait for a review. */
  rewardHeld: boolean;
}

export interface CSCampaignQuiz {
  rmId: EventId;
  myId?: MemberId;
}

export interface SCCampaignQuiz {
  question: string;
  recommendSelection: string[];
  choices: string[];
}

export interface CSVerifyCampaignQuiz extends CSCampaignQuiz {
  answer: number;
}

export interface SCVerifyCampaignQuiz {
  success: boolean;
  rewardGranted: boolean;
  alreadyGranted: boolean;
  duplicateBlocked: boolean;
  hint: string;
}

export interface SCRewardCampaignQuiz {
  success: boolean;
  rewardGranted: boolean;
  /** "success" or "incorrect". */
  result: string;
  fail_reason: string;
  pointDelta: number;
  rewardPoint: number;
}

interface QuizCalls {
  'rewardMarket/claimQuizReward': Call<CSClaimQuizReward, SCClaimQuizReward>;
  'election/submitQuiz': Call<CSSubmitElectionQuiz, SCSubmitElectionQuiz>;
  'campaign/quiz': Call<CSCampaignQuiz, SCCampaignQuiz>;
  'campaign/quiz/verify': Call<CSVerifyCampaignQuiz, SCVerifyCampaignQuiz>;
  'campaign/quiz/reward': Call<CSCampaignQuiz, SCRewardCampaignQuiz>;
}

const { SUCCESS, BADREQUEST, CONFLICT } = httpStatusCode;

/** Any of these statuses may come with the news that the answer is wrong. */
const CAN_SAY_INCORRECT: number[] = [SUCCESS, BADREQUEST, CONFLICT, 422];

const isIncorrect = ({ status, data }: Answer): boolean =>
  CAN_SAY_INCORRECT.includes(status) &&
  (readText(data, 'result') === 'incorrect' ||
    readText(data, 'fail_reason') === 'QUIZ_INCORRECT' ||
    readText(data, 'code') === 'QUIZ_INCORRECT' ||
    readText(data, 'message') === 'wrong_answer');

/** A right answer. Nothing is paid that has no entry in the server's ledger. */
export interface PaidClaim {
  isRight: true;
  correctAnswer: number | null;
  settlementId: number | null;
  alreadyGranted: boolean;
  salesChannel: string | undefined;
  agencyId: number | undefined;
}

type JudgedClaim = PaidClaim | { isRight: false; correctAnswer: number | null };

function readClaim(answer: Answer): Reply<JudgedClaim, 'denied' | 'gone' | 'duplicate' | 'closed'> {
  const { status, data } = answer;
  const told = toldReason(data);
  const correctAnswer = readNumber(data, 'correctAnswer');
  if (status === CONFLICT || isIncorrect(answer)) {
    return { is: 'done', told, said: { isRight: false, correctAnswer } };
  }
  const reply = byStatus({ 400: readFlag(data, 'duplicateBlocked') ? 'duplicate' : 'closed', 404: 'gone' })(answer);
  if (status !== SUCCESS && reply.is !== 'done') return reply;
  const isDenied = [readAnswer(data, 'ok'), readAnswer(data, 'rewardGranted')].every((yes) => yes === false);
  if (isDenied) return { is: 'refused', why: 'denied', told };
  const settlementId = readFlag(data, 'ok') ? readNumber(data, 'settlementId') : null;
  const claim: PaidClaim = {
    isRight: true,
    correctAnswer,
    settlementId: settlementId && settlementId > 0 ? settlementId : null,
    alreadyGranted: readFlag(data, 'alreadyGranted'),
    salesChannel: readText(data, 'salesChannel') || undefined,
    agencyId: readNumber(data, 'agencyId') ?? undefined,
  };
  return { is: 'done', told, said: claim };
}

interface AcceptedAnswer {
  /** Nothing is paid yet. */
  rewardHeld: boolean;
  message: string;
  pointDelta: number;
}

export const quizRules = {
  'rewardMarket/claimQuizReward': readClaim,
  'election/submitQuiz': (answer): Reply<AcceptedAnswer, 'incorrect' | 'duplicate' | 'closed' | 'conflict'> => {
    const { data } = answer;
    const reply = byStatus({ 400: 'closed', 409: 'conflict' })(answer);
    const { told } = reply;
    if (isIncorrect(answer)) return { is: 'refused', why: 'incorrect', told };
    if (reply.is === 'refused' && readFlag(data, 'duplicateBlocked')) return { is: 'refused', why: 'duplicate', told };
    if (reply.is !== 'done') return reply;
    const pointDelta = Math.max(0, readNumber(data, 'pointDelta') ?? 0);
    return { ...reply, said: { rewardHeld: readFlag(data, 'rewardHeld'), message: told, pointDelta } };
  },
  'campaign/quiz': says((quiz) => ({
    question: readText(quiz, 'question'),
    choices: readList(quiz, 'recommendSelection', 'choices').map(textOf),
  })),
  'campaign/quiz/verify': (answer): Reply<{ isSolved: boolean; hint: string }, 'incorrect'> => {
    // Under 200 a plain no is a wrong answer, and only a plain yes is a right one.
    const verdict: Row = answer.status === SUCCESS && isRow(answer.data) ? answer.data : {};
    const reply = byStatus({ 409: 'incorrect' })(answer.status === SUCCESS ? { ...answer, data: null } : answer);
    if (reply.is !== 'done') return reply;
    const isPaid = verdict.success === true && verdict.rewardGranted === true;
    const isSolved = isPaid || verdict.alreadyGranted === true || verdict.duplicateBlocked === true;
    return { ...reply, said: { isSolved, hint: readText(verdict, 'hint') } };
  },
  'campaign/quiz/reward': (answer): Reply<{ isGranted: boolean; points?: number }> => {
    const { data } = answer;
    const reply = byStatus()(answer);
    if (reply.is !== 'done') return reply;
    if (isIncorrect(answer)) return { is: 'refused', why: 'other', told: reply.told };
    const isGranted = readFlag(data, 'rewardGranted') || readText(data, 'result') === 'success';
    return { ...reply, said: { isGranted, points: readNumber(data, 'pointDelta', 'rewardPoint') ?? undefined } };
  },
} satisfies RulesOf<QuizCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends QuizCalls {}
}

// The server offers this as well; the app does without it.

export interface CSIsCorrectAnswer {
  answer: number;
  rmId: EventId;
}
