import type { PaidClaim } from '@/core/wire/rest/quizzes';
import type { ReplyOf } from '@/core/wire/rules';

/** What the member is told instead of a result. Some of it ends the participation. */
export interface AnswerNotice {
  title: string;
  message: string;
  endsParticipation: boolean;
}

export type QuizVerdict =
  | { verdict: 'incorrect'; correctAnswer: number | null }
  | { verdict: 'rejected'; reason: string; notice: AnswerNotice };

export type ClaimVerdict = QuizVerdict | ({ verdict: 'paid'; settlementId: number } & Omit<PaidClaim, 'settlementId'>);

export type ElectionVerdict =
  | QuizVerdict
  /** Of a held reward nothing is paid yet. */
  | { verdict: 'accepted'; rewardHeld: boolean; message: string; pointDelta: number };

const stay = (title: string, message: string): AnswerNotice => ({ title, message, endsParticipation: false });
const leave = (title: string, message: string): AnswerNotice => ({ title, message, endsParticipation: true });

const rejected = (reason: string, notice: AnswerNotice): QuizVerdict => ({ verdict: 'rejected', reason, notice });

export const UNCONFIRMED = stay(
  '적립 확인 대기',
  '원장과 지갑 확인이 완료되지 않았습니다. 잠시 후 참여 내역을 확인해 주세요.',
);
export const CLAIM_UNANSWERED = stay(
  '연결 실패',
  '네트워크 오류로 포인트 지급을 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.',
);
export const ELECTION_UNANSWERED = stay(
  '연결 실패',
  '네트워크 오류로 답이 접수되었는지 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.',
);

const REFUSED = '요청을 처리할 수 없습니다.';

/** What the member hears of their claim. Only an entry in the server's ledger counts as paid. */
export function claimVerdict(reply: ReplyOf<'rewardMarket/claimQuizReward'>): ClaimVerdict {
  const { told } = reply;
  if (reply.is === 'done') {
    if (!reply.said.isRight) return { verdict: 'incorrect', correctAnswer: reply.said.correctAnswer };
    const { settlementId, ...paid } = reply.said;
    return settlementId ? { verdict: 'paid', settlementId, ...paid } : rejected('unconfirmed', UNCONFIRMED);
  }
  switch (reply.is === 'refused' && reply.why) {
    case 'denied':
      return rejected('reward_denied', leave('적립 안내', told || '이번 참여에는 포인트가 지급되지 않았습니다.'));
    case 'gone': {
      const text = '퀴즈 세션이 만료되었거나 찾을 수 없습니다. 이벤트 화면에서 다시 시도해 주세요.';
      return rejected('session_gone', leave('세션 만료', text));
    }
    case 'duplicate':
      return rejected('duplicate_24h', leave('요청 오류', told || REFUSED));
    case 'closed':
      return rejected('bad_request', leave('요청 오류', told || REFUSED));
    default:
      return rejected('unknown', leave('요청 오류', '알 수 없는 오류가 발생했습니다. 잠시 후 다시 시도해 주세요.'));
  }
}

/** What the member hears of their answer to an election's quiz. */
export function electionVerdict(reply: ReplyOf<'election/submitQuiz'>): ElectionVerdict {
  if (reply.is === 'done') return { verdict: 'accepted', ...reply.said };
  const { told } = reply;
  if (reply.is === 'unknown') return rejected('unknown', stay('오류', told || '처리 중 오류가 발생했습니다.'));
  switch (reply.why) {
    case 'incorrect':
      return { verdict: 'incorrect', correctAnswer: null };
    case 'duplicate':
      return rejected('duplicate', leave('알림', told || '중복 참여로 처리되었습니다.'));
    case 'closed':
      return rejected('bad_request', leave('알림', told || REFUSED));
    default:
      return rejected(reply.why, stay('알림', told || REFUSED));
  }
}
