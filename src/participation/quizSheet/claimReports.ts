import { logRmEvent } from '@/core/analytics/logRmEvent';
import { logEvent } from '@/core/analytics/usage';
import { ADVERTISER_COST_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import type { ClaimVerdict } from './quizAnswer';
import type { Answer } from './quizFlow';

type Paid = Extract<ClaimVerdict, { verdict: 'paid' }>;

const REWARD = EVENT_REWARD_INFO.USER_GET_POINT;

/** Reports how a claim goes: to the market for the advertiser, to the usage log for the points. */
export function claimReports({ rmId, myId, place, quizSessionId, retryCount }: Answer) {
  const quiz = { event_id_ref: rmId, quiz_id: rmId };
  const started = Date.now();
  const market = (name: string, fields: object = {}) =>
    void logRmEvent(name, { event_id: rmId, user_id: myId, ...fields });
  const usage = (result: string, fields: object) => {
    const claim_latency_ms = Date.now() - started;
    const claim = { quiz_session_id: quizSessionId, claim_latency_ms, retry_count: retryCount };
    logEvent('quiz_reward_claimed', { ...quiz, ...claim, result, ...fields });
  };

  return {
    tried() {
      market('rm_reward_grant_attempt');
      const attempt = { is_correct: null, response_time_ms: 0, attempt_number: retryCount + 1 };
      logEvent('quiz_submitted', { ...quiz, selected_answer: place, ...attempt });
    },
    unanswered: () => usage('fail', { fail_reason: 'network_error' }),
    incorrect: () => market('rm_quiz_incorrect', { selected_option: place }),
    rejected(reason: string, message: string) {
      if (['reward_denied', 'duplicate_24h', 'bad_request'].includes(reason)) {
        market('rm_reward_grant_fail', { fail_reason: reason, message });
      }
      if (reason === 'reward_denied') usage('fail', { fail_reason: message || reason });
      if (reason === 'duplicate_24h') market('rm_repeat_participation', { reason, screen_name: 'QuizBottomModal' });
    },
    paid({ settlementId, alreadyGranted, salesChannel, agencyId }: Paid, balance: number) {
      market('rm_quiz_correct');
      market('rm_reward_grant_success', {
        quiz_session_id: quizSessionId,
        settlement_id: settlementId,
        already_granted: alreadyGranted,
        reward_point: REWARD,
        reward_type: 'point',
        balance_after: balance,
      });
      usage(alreadyGranted ? 'already_granted' : 'success', {
        reward_amount: REWARD,
        gross_amount: ADVERTISER_COST_PER_PARTICIPANT,
        fail_reason: '',
        sales_channel: salesChannel,
        agency_id: agencyId,
        advertiser_type: 'general',
        idempotency_key: String(settlementId),
      });
    },
  };
}
