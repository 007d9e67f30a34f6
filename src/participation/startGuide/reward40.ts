import type { MemberId } from '@/core/records/member';
import { type EntryKey, ownKey } from '@/core/storage/entryKey';
import { loadText, saveText } from '@/core/storage/keyValueStore';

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
