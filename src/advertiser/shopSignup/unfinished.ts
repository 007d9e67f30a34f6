import { clearAdvertiserDraft, loadAdvertiserDraft, saveAdvertiserDraft } from '@/advertiser/profile/advertiserDraft';
import { type Changes, readChanges } from './review';

/**
 * What a member has written of a business and not registered. Only that is kept, and never the business around it: it
 * may be another one by the time they go on.
 */
export const keepUnfinished = async (written: Changes): Promise<boolean> =>
  (await saveAdvertiserDraft({ written })) !== null;

/** Keeps it for good, because the member asked for it. */
export const setUnfinishedAside = async (written: Changes): Promise<boolean> =>
  (await saveAdvertiserDraft({ written, setAside: written })) !== null;

export const isSetAside = async (): Promise<boolean> =>
  Object.keys(readChanges((await loadAdvertiserDraft())?.setAside)).length > 0;

/** The latest of it, or else what was set aside; null when there is none. */
export async function loadUnfinished(): Promise<Changes | null> {
  const draft = await loadAdvertiserDraft();
  const written = readChanges(draft?.written ?? draft?.setAside);
  return Object.keys(written).length > 0 ? written : null;
}

/** For a member who gives the registration up. What they set aside before stays as it was. */
export const dropUnfinished = () => saveAdvertiserDraft({ written: null });

/** Once it is registered. */
export const forgetUnfinished = clearAdvertiserDraft;
