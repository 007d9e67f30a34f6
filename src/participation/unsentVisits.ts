import type { EventId } from '@/core/records/event';
import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { changeJson, loadJson } from '@/core/storage/keyValueStore';
import { listOf } from '@/core/storage/storedShapes';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, readNumber, readText } from '@/core/values/read';

/** A visit that this phone has measured. */
export interface VisitProof {
  userId: MemberId;
  targetKey: string;
  rmId: EventId | null;
  screenName: string;
  distance_m: number;
  /** ISO 8601, UTC. */
  verified_at: string;
}

const isSame = (one: VisitProof, other: VisitProof) =>
  sameMember(one.userId, other.userId) && one.targetKey === other.targetKey;

/** What is no proof, whatever became of it, must not keep the others from being sent. */
function readVisit(stored: unknown): VisitProof | null {
  const [userId, rmId] = [firstPresent(stored, 'userId'), firstPresent(stored, 'rmId')];
  const [targetKey, verified_at] = [readText(stored, 'targetKey'), readText(stored, 'verified_at')];
  const distance_m = readNumber(stored, 'distance_m');
  if (!isId(userId) || !targetKey || !verified_at || distance_m === null) return null;
  const screenName = readText(stored, 'screenName');
  return { userId, targetKey, rmId: isId(rmId) ? rmId : null, screenName, distance_m, verified_at };
}

const isId = (value: unknown): value is number | string => typeof value === 'number' || typeof value === 'string';

const readVisits = (stored: unknown): VisitProof[] => listOf(readVisit)(stored) ?? [];

/** False when the phone couldn't write it down. */
const change = (edit: (visits: VisitProof[]) => VisitProof[]): Promise<boolean> =>
  changeJson<unknown>(KEYS.unsentVisits, (stored) => edit(readVisits(stored))).then(
    () => true,
    (error) => {
      console.warn('[VISIT_PROOF] not kept', messageOf(error));
      return false;
    },
  );

/** The member's visits of which the server hasn't said that it has them. */
export async function keptVisits(memberId: MemberId): Promise<VisitProof[]> {
  const visits = readVisits(await loadJson(KEYS.unsentVisits).catch(() => null));
  return visits.filter((visit) => sameMember(visit.userId, memberId));
}

export const keepVisit = (visit: VisitProof) =>
  change((visits) => [...visits.filter((other) => !isSame(other, visit)), visit]);

export const dropVisit = (visit: VisitProof) => change((visits) => visits.filter((other) => !isSame(other, visit)));
