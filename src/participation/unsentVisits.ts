import { idState, waitingVisitsState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { EventId } from '@/core/records/event';
import { type MemberId, sameMember } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { changeJson, loadJson } from '@/core/storage/keyValueStore';
import { listOf } from '@/core/storage/storedShapes';
import { isSameData } from '@/core/values/canonicalText';
import { messageOf } from '@/core/values/messageOf';
import { firstPresent, readNumber, readText } from '@/core/values/read';

/** A visit that this phone has measured. */
export interface VisitProof {
  userId: MemberId;
  targetKey: string;
  rmId: EventId | null;
  screenName: string;
  /** The name of the shop, where the screen knew it. */
  shopName: string;
  distance_m: number;
  /** ISO 8601, UTC. */
  verified_at: string;
}

const entryOf = (memberId: MemberId) => ownKey('@quillora/unsent_visits', memberId);

/** What is no proof, whatever became of it, must not keep the others from being sent. */
function readVisit(stored: unknown): VisitProof | null {
  const [userId, rmId] = [firstPresent(stored, 'userId'), firstPresent(stored, 'rmId')];
  const [targetKey, verified_at] = [readText(stored, 'targetKey'), readText(stored, 'verified_at')];
  const distance_m = readNumber(stored, 'distance_m');
  if (!isId(userId) || !targetKey || !verified_at || distance_m === null) return null;
  const [screenName, shopName] = [readText(stored, 'screenName'), readText(stored, 'shopName')];
  return { userId, targetKey, rmId: isId(rmId) ? rmId : null, screenName, shopName, distance_m, verified_at };
}

const isId = (value: unknown): value is number | string => typeof value === 'number' || typeof value === 'string';

const readVisits = (stored: unknown): VisitProof[] => listOf(readVisit)(stored) ?? [];

function show(memberId: MemberId, visits: VisitProof[]): VisitProof[] {
  const keys = visits.map(({ targetKey }) => targetKey);
  const isNews = !isSameData(readAtom(waitingVisitsState), keys);
  if (isNews && sameMember(readAtom(idState), memberId)) writeAtom(waitingVisitsState, keys);
  return visits;
}

/** What the member has of visits to other places stays. False when the phone couldn't write it down. */
const replace = ({ userId, targetKey }: VisitProof, added: VisitProof[]): Promise<boolean> =>
  changeJson(entryOf(userId), (stored) => [
    ...readVisits(stored).filter((other) => other.targetKey !== targetKey),
    ...added,
  ]).then(
    () => keptVisits(userId).then(() => true),
    (error) => {
      console.warn('[VISIT_PROOF] not kept', messageOf(error));
      return false;
    },
  );

/** The member's visits of which the server hasn't said that it has them. */
export const keptVisits = async (memberId: MemberId): Promise<VisitProof[]> =>
  show(memberId, readVisits(await loadJson(entryOf(memberId)).catch(() => null)));

export const keepVisit = (visit: VisitProof) => replace(visit, [visit]);

export const dropVisit = (visit: VisitProof) => replace(visit, []);
