import { EVENT_REWARD_INFO } from '@/core/constants/limits';
import type { MemberId } from '@/core/records/member';
import { type EntryKey, ownKey } from '@/core/storage/entryKey';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { numberOf } from '@/core/values/read';

export const REWARD40_AMOUNT = EVENT_REWARD_INFO.USER_GET_POINT;
/** A new version is offered to every member again. */
export const REWARD40_VERSION = 'v207-onboarding-recovery';

export const REWARD40_STATES = [
  'eligible',
  'offered',
  'playing',
  'participated',
  'verifying',
  'rewarded',
  'duplicate',
  'failed',
  'dismissed',
] as const;

export type Reward40State = (typeof REWARD40_STATES)[number];
export type Reward40Action =
  'OFFER' | 'PLAY' | 'PARTICIPATE' | 'VERIFY' | 'CONFIRM' | 'DUPLICATE' | 'FAIL' | 'RETRY' | 'DISMISS';

const TRANSITIONS: Record<Reward40State, Partial<Record<Reward40Action, Reward40State>>> = {
  eligible: { OFFER: 'offered', DISMISS: 'dismissed' },
  offered: { PLAY: 'playing', DISMISS: 'dismissed' },
  playing: { PARTICIPATE: 'participated', DISMISS: 'dismissed' },
  participated: { VERIFY: 'verifying' },
  verifying: { CONFIRM: 'rewarded', DUPLICATE: 'duplicate', FAIL: 'failed' },
  rewarded: { DISMISS: 'dismissed' },
  duplicate: { DISMISS: 'dismissed' },
  failed: { RETRY: 'verifying', DISMISS: 'dismissed' },
  dismissed: {},
};

/** An action that a state doesn't know changes nothing. */
export const transitionReward40 = (state: Reward40State, action: Reward40Action): Reward40State =>
  TRANSITIONS[state][action] ?? state;

const LONGEST_ACCOUNT = 48;

export function reward40StorageKey(accountId: MemberId, version = REWARD40_VERSION): string {
  const account = String(accountId || 'anonymous').replace(/[^\w-]/g, '_');
  return `quillora:onboarding40:${version}:${account.slice(0, LONGEST_ACCOUNT)}`;
}

export const guideEntry = (accountId: MemberId) => ownKey(reward40StorageKey(accountId), accountId);

const PUT_AWAY = 'dismissed';

/** Whether the member has put this version of the guide away. */
export const isGuidePutAway = async (key: EntryKey): Promise<boolean> => (await loadText(key)) === PUT_AWAY;

/** False when the phone couldn't keep it: the guide then offers itself once more. */
export const persistGuideHandoff = (key: EntryKey): Promise<boolean> =>
  saveText(key, PUT_AWAY).then(
    () => true,
    () => false,
  );

/** What the server's ledger says of the 40 points. */
export interface VerifiedReward40 {
  ok?: unknown;
  ledgerConfirmed?: unknown;
  /** They had been paid before. */
  duplicate?: unknown;
  balance?: unknown;
}

/** The member's balance after the 40 points; only what the ledger confirms is added. */
export function applyVerifiedReward40(balance: unknown, result?: VerifiedReward40 | null) {
  const before = numberOf(balance) ?? 0;
  if (result?.duplicate === true) return { state: 'duplicate', balance: before, delta: 0 } as const;
  if (result?.ok !== true || result.ledgerConfirmed !== true) {
    return { state: 'failed', balance: before, delta: 0 } as const;
  }
  const after = typeof result.balance === 'number' ? numberOf(result.balance) : null;
  return { state: 'rewarded', balance: after ?? before + REWARD40_AMOUNT, delta: REWARD40_AMOUNT } as const;
}
