import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { callServer } from '@/core/http/callServer';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import type { EventId } from '@/core/records/event';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { aboutReward } from '@/event/candidates/rewardLock';
import { t } from '@/ui/copy/t';
import { loadQuizPointBalance } from '@/wallet/pointBalance';
import { tellAnsweredWrong } from '../quizSheet/answeredElsewhere';
import { type QuizOption, shuffleOptions } from '../quizSheet/quizSource';
import { sendElectionAnswer } from '../quizSheet/submitAnswer';

export interface CampaignQuiz {
  question: string;
  /** In the order in which they are shown. */
  options: QuizOption[];
}

/** What an answer leads to. */
export type AnswerOutcome =
  | { next: 'reward' }
  /** An election's answer is accepted; a reward would wait for a review. */
  | { next: 'review'; message: string }
  /** A wrong answer leaves the member a moment to think. */
  | { next: 'newQuiz' | 'shuffledQuiz' | 'sameQuiz'; hint: string }
  | { next: 'retry'; hint: string };

const TRY_AGAIN: AnswerOutcome = { next: 'retry', hint: '다시 시도해 주세요.' };
const NO_ANSWER: AnswerOutcome = { next: 'retry', hint: `${CHECK_CONNECTION}.` };

/** Null when there is nothing to ask. */
export async function loadCampaignQuiz(rmId: EventId, tellsLoss = true): Promise<CampaignQuiz | null> {
  const request = { rmId, myId: readAtom(idState) };
  const reply = await callServer('campaign/quiz', request, { tellsLoss });
  if (reply.is !== 'done') return null;
  const { question, choices } = reply.said;
  const options = choices.map((text, place) => ({ text, place })).filter(({ text }) => text);
  if (options.length === 0) return null;
  return { question: question || t('RM_EVENTQUIZ_B450FE99'), options: shuffleOptions(options) };
}

export async function answerCampaignQuiz(rmId: EventId, place: number): Promise<AnswerOutcome> {
  const answer = { myId: readAtom(idState), rmId, answer: place };
  const reply = await callServer('campaign/quiz/verify', answer);
  if (reply.is === 'unknown' && reply.lost) return NO_ANSWER;
  if (reply.is === 'refused' && reply.why === 'incorrect') {
    tellAnsweredWrong();
    return { next: 'newQuiz', hint: '오답입니다. 새 퀴즈로 다시 시도합니다.' };
  }
  if (reply.is !== 'done') return TRY_AGAIN;
  const { isSolved, hint } = reply.said;
  return isSolved ? { next: 'reward' } : { next: 'sameQuiz', hint: hint || t('RM_EVENTQUIZ_1A3C86E6') };
}

/** Answers a quiz that came with its event. */
export async function answerFixedQuiz(rmId: EventId, place: number, isElection: boolean): Promise<AnswerOutcome> {
  const read = await sendElectionAnswer(rmId, readAtom(idState), place);
  if (!read) return NO_ANSWER;
  if (read.verdict === 'accepted') {
    if (!isElection) return { next: 'reward' };
    return {
      next: 'review',
      message: aboutReward(read.message || t('RM_EVENTQUIZ_3BCAC296')) || '정답이 확인되었습니다.',
    };
  }
  if (read.verdict === 'incorrect' || read.reason === 'conflict') {
    return { next: 'shuffledQuiz', hint: '오답입니다. 보기 순서를 바꿔 다시 풀어 주세요.' };
  }
  return read.reason === 'unknown' ? TRY_AGAIN : { next: 'retry', hint: read.notice.message };
}

/**
 * The points that were paid, 0 where they were refused. "none" where the event offers none, and "open" when that can't be
 * found out: they may have been paid, and the answer lost.
 */
export type CampaignReward = number | 'none' | 'open';

/** Asks for the reward of a solved quiz, once for each member and event on this phone. */
export async function claimCampaignReward(rmId: EventId): Promise<CampaignReward> {
  const myId = readAtom(idState);
  const marker = ownKey(`@quillora:quizRewarded:${rmId}`, myId);
  if (await loadText(marker).catch(() => null)) return 0;

  const reply = await callServer('campaign/quiz/reward', { rmId, myId }, { tellsLoss: true });
  if (reply.is === 'unknown') return 'open';
  if (reply.is === 'refused') return 0;
  const { isGranted, points = isGranted ? EVENT_REWARD_INFO.USER_GET_POINT : 0 } = reply.said;
  // Events that offer no reward are "granted" too, with 0 points.
  if (points <= 0) return isGranted ? 'none' : 0;
  await saveText(marker, String(Date.now())).catch(() => {});
  void loadQuizPointBalance('[POINT_AFTER]');
  return points;
}
