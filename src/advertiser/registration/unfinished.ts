import { clearAdvertiserDraft, loadAdvertiserDraft, saveAdvertiserDraft } from '@/advertiser/profile/advertiserDraft';
import { hasValues, type ReviewValues, readReviewValues } from './review';

/** Every change is kept, for a reload or a phone that closes the app. False when the phone refuses. */
export const keepUnfinished = async (values: ReviewValues): Promise<boolean> =>
  (await saveAdvertiserDraft({ data: { ...values } })) !== null;

/** Keeps it for good, because the member asked for it. */
export const setUnfinishedAside = async (values: ReviewValues): Promise<boolean> =>
  (await saveAdvertiserDraft({ data: { ...values }, isSetAside: true })) !== null;

/** A business that was written down and never registered; null when there is none. */
export async function loadUnfinished(): Promise<ReviewValues | null> {
  const values = readReviewValues((await loadAdvertiserDraft())?.data);
  return hasValues(values) ? values : null;
}

/** For a member who gives the registration up. What they set aside before stays. */
export async function dropUnfinished(): Promise<void> {
  const draft = await loadAdvertiserDraft();
  if (!draft?.isSetAside) await clearAdvertiserDraft();
}
