import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { changeJson, loadJson } from '@/core/storage/keyValueStore';

/** Each holds photos: a shop that tries its menu over and over would fill the phone. */
const MOST_KEPT = 10;

export const ownedReviewIndexKey = (ownerId: MemberId): string => `quillora:owned-review-index:${ownerId}`;

const readKeys = (stored: unknown): string[] =>
  Array.isArray(stored) ? stored.filter((key): key is string => typeof key === 'string') : [];

const entryOf = (ownerId: MemberId) => ownKey(ownedReviewIndexKey(ownerId), ownerId);

/** The member's readings, the latest first. */
export const findOwnedReviews = async (ownerId: MemberId): Promise<string[]> =>
  readKeys(await loadJson(entryOf(ownerId)).catch(() => null));

/** Puts a reading before all others of its owner, and names those for which there is no more room. */
export async function rememberOwnedReview(ownerId: MemberId, sessionId: string): Promise<string[]> {
  const isOwner = Number.isSafeInteger(Number(ownerId)) && Number(ownerId) > 0;
  if (!isOwner || !sessionId) return [];
  let outdated: string[] = [];
  await changeJson(entryOf(ownerId), (stored) => {
    const keys = [sessionId, ...readKeys(stored).filter((key) => key !== sessionId)];
    outdated = keys.slice(MOST_KEPT);
    return keys.slice(0, MOST_KEPT);
  });
  if (!(await findOwnedReviews(ownerId)).includes(sessionId)) throw new Error('REVIEW_INDEX_READBACK_FAILED');
  return outdated;
}
