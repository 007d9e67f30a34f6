/*
 * Keeps one participation record per member and event on the phone. Texts are parsed and
 * normalized when loaded, and records are normalized again before they are stored, so both
 * directions obey the same rules. Saving ends with a fresh load, whose result is what callers get.
 * Storage errors are logged and don't reach the caller.
 */
import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, saveJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { readNumber, readText } from '@/core/values/read';
import type { RewardParticipationStatus } from './rewardStatus';

/**
 * A status missing from this list is read as 'idle', so a new one must be added here as well as to
 * the type.
 */
const STATUSES: RewardParticipationStatus[] = ['idle', 'in_progress', 'verified', 'completed'];
const METHODS = ['gps', 'photo', 'qr'] as const;

/** How far a member has come with one event, as far as this phone knows. */
export interface RewardParticipationRecord {
  reward_status: RewardParticipationStatus;
  /** ISO 8601, UTC. */
  verified_at: string | null;
  verify_method: (typeof METHODS)[number] | null;
  /**
   * Whole number after normalizing: 12.6 is kept as 13.
   */
  distance_m: number | null;
}

export const createEmptyParticipationRecord = (): RewardParticipationRecord => ({
  reward_status: 'idle',
  verified_at: null,
  verify_method: null,
  distance_m: null,
});

/**
 * Accepts unknown input and replaces each unusable field by itself, so one bad value doesn't cost
 * the others.
 */
export function normalizeParticipationRecord(value: unknown): RewardParticipationRecord {
  const distance = readNumber(value, 'distance_m');
  return {
    reward_status: STATUSES.find((status) => status === readText(value, 'reward_status')) ?? 'idle',
    verified_at: readText(value, 'verified_at') || null,
    verify_method: METHODS.find((method) => method === readText(value, 'verify_method')) ?? null,
    distance_m: distance === null ? null : Math.round(distance),
  };
}

/** A shop that runs an event passes the event's id, so that both screens share the record. */
const keyOf = (memberId: MemberId, targetKey: string) =>
  ownKey(`@quillora/reward_participation/${targetKey || 'unknown'}`, memberId);

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Older versions kept the bare status.
    return { reward_status: text };
  }
}

export async function loadRewardParticipationRecord(
  memberId: MemberId,
  targetKey: string,
): Promise<RewardParticipationRecord> {
  try {
    // A missing entry becomes '', which JSON.parse rejects; parse then gives an empty status, and
    // the next line answers with an empty record.
    const stored = parse((await loadText(keyOf(memberId, targetKey))) ?? '');
    // Without a status the other fields are dropped too: {"distance_m":12} loads with a null
    // distance.
    return readText(stored, 'reward_status') ? normalizeParticipationRecord(stored) : createEmptyParticipationRecord();
  } catch (error) {
    console.log('[REWARD_PARTICIPATION_LOAD_ERR]', messageOf(error));
    return createEmptyParticipationRecord();
  }
}

/** Gives what the phone now holds: a screen must not show a step that the next visit won't find. */
export async function saveRewardParticipationRecord(
  memberId: MemberId,
  targetKey: string,
  record: RewardParticipationRecord,
): Promise<RewardParticipationRecord> {
  try {
    await saveJson(keyOf(memberId, targetKey), normalizeParticipationRecord(record));
  } catch (error) {
    console.log('[REWARD_PARTICIPATION_SAVE_ERR]', messageOf(error));
  }
  // Runs after a failed write as well, and then returns the earlier record.
  return loadRewardParticipationRecord(memberId, targetKey);
}

export const loadRewardParticipationPhase = async (memberId: MemberId, targetKey: string) =>
  (await loadRewardParticipationRecord(memberId, targetKey)).reward_status;

export async function saveRewardParticipationPhase(
  memberId: MemberId,
  targetKey: string,
  reward_status: RewardParticipationStatus,
): Promise<RewardParticipationRecord> {
  // Loaded first so that the time, method and distance already stored survive the change of
  // status.
  const record = await loadRewardParticipationRecord(memberId, targetKey);
  return saveRewardParticipationRecord(memberId, targetKey, { ...record, reward_status });
}
