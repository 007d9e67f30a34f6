import { perSession } from '@/core/http/session';
import { canonicalText } from '@/core/values/canonicalText';
import {
  findSavingTime,
  type KioskReview,
  loadPwaKioskReviewSession,
  savePwaKioskReviewSession,
} from '@/kiosk/kioskReview';
import { joinReviews } from './joinReviews';

/** Keeps a review as it changes, and answers it with what another tab has made of it meanwhile. */
export type ReviewKeeper = (review: KioskReview) => Promise<KioskReview>;

/** By the run of each menu, the end of what still waits to be kept. */
const lines = perSession(() => new Map<string, Promise<unknown>>());

/** Who opens a menu before its last change is kept would go on with what was there before. */
export async function untilKept(runKey: string): Promise<void> {
  await lines().get(runKey);
}

const isSame = (one: KioskReview, other: KioskReview) => canonicalText(one) === canonicalText(other);

/** `opened` is the review with which this tab begins. */
export async function createReviewKeeper(runKey: string, opened: KioskReview): Promise<ReviewKeeper> {
  let savedAt = await findSavingTime(runKey);
  /** What the phone holds, and what this tab gave it last: another tab's changes are the difference. */
  let [known, given] = [opened, opened];
  let latest = opened;
  let line: Promise<unknown> = Promise.resolve();

  const keep = async (review: KioskReview) => {
    const isNews = (await findSavingTime(runKey)) !== savedAt;
    const newest = (isNews && (await loadPwaKioskReviewSession(runKey))) || known;
    const joined = newest === given ? review : joinReviews(review, given, newest);
    const next = isSame(joined, review) ? review : joined;
    savedAt = await savePwaKioskReviewSession(runKey, next);
    [known, given] = [next, review];
    return next;
  };
  return (review) => {
    latest = review;
    // Many changes in a row are saved by the last of them.
    const kept = line.then(() => (review === latest ? keep(review) : review));
    line = kept.catch(() => {});
    lines().set(runKey, line);
    return kept;
  };
}
