import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { KEYS, SYNC_KEYS } from '@/core/storage/keys';
import { changeJson } from '@/core/storage/keyValueStore';
import { platformStorageGetItem, platformStorageGetJson } from '@/core/storage/platformStorage';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { publishRewardMarketDataChange } from './dataVersion';

/** Where the member last stood in the registration, so that another tab can go on from there. */
export interface RegistrationProgress {
  screen?: string;
  isElectionMode?: boolean;
  /** The step's number in the progress bar, from 1. */
  progress?: number;
  tab?: 'election' | 'reward';
  source?: string;
  reason?: string;
  launchSource?: string;
  userId: MemberId | null;
  hasToken: boolean;
  updatedAt: number;
}

type Patch = Partial<RegistrationProgress>;

const entry = (owner?: MemberId) => ownKey(SYNC_KEYS.registrationProgress, owner);

export const loadRegistrationProgress = (owner?: MemberId) =>
  platformStorageGetJson<RegistrationProgress>(entry(owner));

/** Never fails: a lost entry only means that other tabs don't hear of the step. */
export async function saveRegistrationProgress(patch: Patch = {}): Promise<RegistrationProgress> {
  const merge = (stored: unknown): RegistrationProgress => {
    const known: Patch = isRow(stored) ? stored : {};
    return {
      ...known,
      ...patch,
      userId: readAtom(idState) ?? known.userId ?? null,
      hasToken: Boolean(readAtom(tokenState)?.trim()),
      updatedAt: Date.now(),
    };
  };
  const record = await changeJson(entry(), merge).catch((error) => {
    console.warn('[WEB_APP_SYNC][progress]', messageOf(error));
    return merge(null);
  });
  await publishRewardMarketDataChange({ type: 'registration_progress', screen: record.screen });
  return record;
}

/** `progress` is the screen's number in the funnel's progress bar. */
export const syncRegistrationScreen = (screen: string, isElection: boolean, progress: number, extra: Patch = {}) =>
  saveRegistrationProgress({
    screen,
    isElectionMode: isElection,
    progress,
    tab: isElection ? 'election' : 'reward',
    ...extra,
  });

/** Puts the last position into one slot for the whole page. The member is still being logged in then. */
export async function hydrateRegistrationProgressToGlobals(): Promise<
  { hydrated: false } | { hydrated: true; saved: RegistrationProgress }
> {
  const owner = await platformStorageGetItem(KEYS.userId);
  const saved = owner && (await loadRegistrationProgress(owner));
  if (!saved) return { hydrated: false };
  Object.assign(globalThis, { __QUILLORA_REGISTRATION_PROGRESS__: saved });
  return { hydrated: true, saved };
}
