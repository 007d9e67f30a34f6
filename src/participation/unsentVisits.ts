import type { EventId } from '@/core/records/event';
import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { changeJson, loadJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';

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

const change = (edit: (visits: VisitProof[]) => VisitProof[]): Promise<unknown> =>
  changeJson<VisitProof[]>(KEYS.unsentVisits, (stored) => edit(stored ?? [])).catch((error) =>
    console.warn('[VISIT_PROOF] not kept', messageOf(error)),
  );

/** The member's visits of which the server hasn't said that it has them. */
export async function keptVisits(memberId: MemberId): Promise<VisitProof[]> {
  const visits = await loadJson<VisitProof[]>(KEYS.unsentVisits).catch(() => null);
  return (visits ?? []).filter((visit) => sameMember(visit.userId, memberId));
}

export const keepVisit = (visit: VisitProof) =>
  change((visits) => [...visits.filter((other) => !isSame(other, visit)), visit]);

export const dropVisit = (visit: VisitProof) => change((visits) => visits.filter((other) => !isSame(other, visit)));
