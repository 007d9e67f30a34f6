import { EVENT_REWARD_INFO } from '@/core/constants/limits';

interface RewardResult {
  status?: string;
  /** Whether the server's ledger holds the payment. */
  ledgerConfirmed?: unknown;
  reduceMotion?: boolean;
}

/** How the result of a 40-point reward is shown. Only points that the ledger holds are celebrated. */
export function reward40Presentation({ status, ledgerConfirmed, reduceMotion = false }: RewardResult) {
  if (status === 'success' && ledgerConfirmed === true) {
    const delta = EVENT_REWARD_INFO.USER_GET_POINT;
    return { status, delta, showRewardMotion: !reduceMotion, staticFallback: reduceMotion };
  }
  const isOpen = status === 'pending' || status === 'duplicate';
  return { status: isOpen ? status : 'failure', delta: 0, showRewardMotion: false, staticFallback: false };
}
