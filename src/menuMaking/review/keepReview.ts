import { currentSession, hasEnded } from '@/core/http/session';
import { canonicalText } from '@/core/values/canonicalText';
import { joinReviews } from '@/kiosk/joinReviews';
import {
  findSavingTime,
  inReviewOrder,
  type KioskReview,
  loadPwaKioskReviewSession,
  savePwaKioskReviewSession,
} from '@/kiosk/kioskReview';
import { type RepricedDish, repricedIn } from './reviewedMenu';

/** Keeps a review as it changes, and answers it with what another tab has made of it meanwhile. */
export type ReviewKeeper = (review: KioskReview) => Promise<KioskReview>;

/** For a page that opens the menu: it would begin without the last change if that is still being kept. */
export const untilKept = (runKey: string): Promise<void> => inReviewOrder(runKey, async () => {});

const isSame = (one: KioskReview, other: KioskReview) => canonicalText(one) === canonicalText(other);

/**
 * `opened` is the review with which this tab begins, `since` when the one that it came from was kept: what another tab has
 * kept by now counts as its change.
 */
export function createReviewKeeper(runKey: string, opened: KioskReview, since: number | null): ReviewKeeper {
  let savedAt = since;
  /** What the phone holds, and what this tab gave it last: another tab's changes are the difference. */
  let [known, given] = [opened, opened];
  let latest = opened;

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
    return inReviewOrder(runKey, async () => (review === latest ? keep(review) : review));
  };
}

/** A menu under review. It outlives its page: an approval goes on after that has closed. */
export interface OpenReview {
  /** As it is by now. */
  latest: () => KioskReview;
  change: (next: (review: KioskReview) => KioskReview) => void;
  /** Keeps it as it stands, with what another tab has made of it meanwhile. Fails when the phone can't. */
  keep: () => Promise<void>;
}

/**
 * `show` draws it anew; `overruled` are the prices written here that another tab has changed since. Without a key the phone
 * holds nothing of it.
 */
export function openReview(
  runKey: string,
  opened: KioskReview,
  since: number | null,
  show: (review: KioskReview, overruled: RepricedDish[]) => void,
): OpenReview {
  const session = currentSession();
  const keeper = createReviewKeeper(runKey, opened, since);
  let latest = opened;
  const change: OpenReview['change'] = (next) => {
    latest = next(latest);
    show(latest, []);
  };
  /** As they came from elsewhere last: any other price was written here. */
  const prices = new Map(opened.editableMenuItems.map(({ id, unitPrice }) => [id, unitPrice]));
  const takeNews = (given: KioskReview, kept: KioskReview) => {
    const before = latest;
    latest = joinReviews(before, given, kept);
    const repriced = repricedIn(before, latest);
    const overruled = repriced.filter((dish) => dish.before !== null && dish.before !== prices.get(dish.id));
    for (const { id, after } of repriced) prices.set(id, after);
    show(latest, overruled);
  };
  return {
    latest: () => latest,
    change,
    keep: async () => {
      if (!runKey || hasEnded(session)) return;
      const given = latest;
      const kept = await keeper(given);
      if (kept !== given) takeNews(given, kept);
    },
  };
}
