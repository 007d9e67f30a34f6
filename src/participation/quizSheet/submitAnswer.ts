import { logRmEvent } from '@/core/analytics/rewardMarket';
import { logEvent } from '@/core/analytics/usage';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import { APIfetch } from '@/core/http/calls';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { installationId } from '@/platform/installation';
import { loadQuizPointBalance } from '@/wallet/pointBalance';
import { CLAIM_UNANSWERED, ELECTION_UNANSWERED, readClaim, readElectionAnswer, UNCONFIRMED } from './quizAnswer';
import { gainOf, type Outcome } from './quizFlow';

/** What the advertiser is charged for one rewarded answer. */
const GROSS_AMOUNT = 100;

export interface Answer {
  rmId: EventId;
  myId?: MemberId;
  /** The place of the pressed option. */
  place: number;
  quizSessionId: string;
  retryCount: number;
  /** Left by an earlier try that may have been paid. */
  uncountedBefore: number | null;
}

/** Sends the answer to an event's quiz. The server judges it, and pays a right one. */
export async function claimQuizReward(answer: Answer): Promise<Outcome> {
  const { rmId, myId, place, quizSessionId, retryCount, uncountedBefore } = answer;
  const token = readAtom(tokenState);
  const subject = { event_id: rmId, user_id: myId };
  const quiz = { event_id_ref: rmId, quiz_id: rmId };
  const log = (name: string, fields: object = {}) => void logRmEvent(name, { ...subject, ...fields }, token);

  log('rm_reward_grant_attempt');
  const attempt = { is_correct: null, response_time_ms: 0, attempt_number: retryCount + 1 };
  logEvent('quiz_submitted', { ...quiz, selected_answer: place, ...attempt });
  const before = uncountedBefore ?? (await loadQuizPointBalance('[POINT_BEFORE]'));

  const asked = Date.now();
  const claimed = (result: string, fields: object) => {
    const how = { quiz_session_id: quizSessionId, claim_latency_ms: Date.now() - asked, retry_count: retryCount };
    logEvent('quiz_reward_claimed', { ...quiz, ...how, result, ...fields });
  };
  const claim = { rmId, selectedIndex: place, myId, quizSessionId };
  const reply = await APIfetch('rewardMarket/claimQuizReward', claim, token).catch(() => null);
  if (!reply) {
    claimed('fail', { fail_reason: 'network_error' });
    return { result: 'open', notice: CLAIM_UNANSWERED, before };
  }

  const { data } = reply;
  const verdict = readClaim(reply.status, data);
  console.log('[QUIZ_RESULT]', { rmId, status: reply.status, verdict: verdict.verdict });
  if (verdict.verdict === 'incorrect') {
    log('rm_quiz_incorrect', { selected_option: place });
    return { result: 'wrong', correctAnswer: verdict.correctAnswer };
  }
  if (verdict.verdict === 'rejected') {
    const { reason, notice } = verdict;
    const message = typeof data?.message === 'string' ? data.message : '';
    if (['reward_denied', 'duplicate_24h', 'bad_request'].includes(reason)) {
      log('rm_reward_grant_fail', { fail_reason: reason, message });
    }
    if (reason === 'reward_denied') claimed('fail', { fail_reason: message || reason });
    if (reason === 'duplicate_24h') log('rm_repeat_participation', { reason, screen_name: 'QuizBottomModal' });
    return { result: 'open', notice, before };
  }

  const after = await loadQuizPointBalance('[POINT_AFTER]');
  if (after === null) return { result: 'open', notice: UNCONFIRMED, before };
  const { settlementId, alreadyGranted } = verdict;
  log('rm_quiz_correct');
  log('rm_reward_grant_success', {
    quiz_session_id: quizSessionId,
    settlement_id: settlementId,
    already_granted: alreadyGranted,
    reward_point: EVENT_REWARD_INFO.USER_GET_POINT,
    reward_type: 'point',
    balance_after: after,
  });
  claimed(alreadyGranted ? 'already_granted' : 'success', {
    reward_amount: EVENT_REWARD_INFO.USER_GET_POINT,
    gross_amount: GROSS_AMOUNT,
    fail_reason: '',
    sales_channel: data?.salesChannel,
    agency_id: data?.agencyId,
    advertiser_type: 'general',
    idempotency_key: String(settlementId),
  });
  const paidPoints = gainOf({ before, after }) ?? 0;
  const reward = { before, after, paidPoints, heldMessage: null };
  return { result: 'right', correctAnswer: verdict.correctAnswer ?? place, reward };
}

/** Sends the answer to an election's own quiz. */
export async function submitElectionAnswer({ rmId, myId, place, uncountedBefore }: Answer): Promise<Outcome> {
  const deviceId = await installationId().catch(() => null);
  const before = uncountedBefore ?? (await loadQuizPointBalance('[POINT_BEFORE]'));
  const answer = { myId, rmId, answer: place, ...(deviceId && { deviceId }) };
  const reply = await APIfetch('election/submitQuiz', answer, readAtom(tokenState)).catch(() => null);
  if (!reply) return { result: 'open', notice: ELECTION_UNANSWERED, before };

  const verdict = readElectionAnswer(reply.status, reply.data);
  console.log('[QUIZ_RESULT]', { rmId, status: reply.status, verdict: verdict.verdict });
  if (verdict.verdict === 'incorrect') return { result: 'wrong', correctAnswer: null };
  if (verdict.verdict === 'rejected') return { result: 'open', notice: verdict.notice };
  const after = await loadQuizPointBalance('[POINT_AFTER]');
  const { rewardHeld, message, pointDelta } = verdict;
  const reward = { before, after, paidPoints: pointDelta, heldMessage: rewardHeld ? message : null };
  return { result: 'right', correctAnswer: place, reward };
}
