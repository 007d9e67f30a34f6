import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';

/** Stands before whatever would pay a voter for looking at candidates. */
export function guardElectionReward(): void {
  if (REWARD_HARDLOCK) throw new Error('[ELECTION_REWARD_BLOCKED]');
}
