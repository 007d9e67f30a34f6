import type { MemberId } from '@/core/records/member';
import { type Row, readText } from '@/core/values/read';
import {
  alone,
  type DraftRecord,
  draftRecordKeys,
  getDraftRecord,
  giveUpDraftRecord,
  keepPictures,
  keepReadablePictures,
  markDraftSaved,
  passingAddresses,
  putDraftRecord,
  removeDraftRecord,
  shownDraft,
} from './draftRecords';
import { type EntryKey, ownKey } from './entryKey';

/** Each registration has a place of its own: what is written in one tab never replaces what another one holds. */
const keyOf = (owner: MemberId, draftId = '') => ownKey(`tempRewardMarketInfo:${draftId}`, owner);

async function keysOf(owner: MemberId): Promise<EntryKey[]> {
  // A draft whose first save is still under way counts too.
  await alone(owner, async () => {});
  return draftRecordKeys(keyOf(owner));
}

/** Whether the value holds an address that the next start can't open. */
export const hasPassingAddress = (value: unknown): boolean => passingAddresses(value).size > 0;

/** Fails when a picture of the form can't be read; what else the parameters mention may be gone by now. */
async function picturesOf({ flowParams, ...form }: Row): Promise<DraftRecord['pictures']> {
  const needed = passingAddresses(form);
  const mentioned = [...passingAddresses(flowParams)].filter((uri) => !needed.has(uri));
  return { ...(await keepPictures(needed)), ...(await keepReadablePictures(mentioned)) };
}

/**
 * Keeps the draft in the place of the registration's former one, with its pictures. It has been read back when this
 * ends; otherwise it fails, and the former one is still there.
 */
export const saveTempRewardMarketInfo = (owner: MemberId, draftId: string, given: object): Promise<void> =>
  alone(owner, async () => {
    const draft = JSON.parse(JSON.stringify(given)) as Row;
    const record = { draft, pictures: await picturesOf(draft) };
    await putDraftRecord(keyOf(owner, draftId), record, 'DRAFT_READBACK_MISMATCH');
  });

const savedAt = ({ draft }: DraftRecord) => readText(draft, 'savedAt');

/** The one that was saved last comes first. */
async function recordsAt(owner: MemberId, keys: EntryKey[]): Promise<DraftRecord[]> {
  const found = await alone(owner, () => Promise.all(keys.map(getDraftRecord)));
  return found.filter((one) => one != null).sort((one, other) => (savedAt(one) < savedAt(other) ? 1 : -1));
}

/** All drafts of the member, the one that they saved last first, with pictures that can be shown now. */
export const loadAllTempRewardMarketInfo = async (owner: MemberId): Promise<Row[]> =>
  (await recordsAt(owner, await keysOf(owner))).map(shownDraft);

/**
 * The named draft of the member, or else the one that they saved last, with pictures that can be shown now; null when
 * there is none, it can't be read, or it was saved no later than `since`.
 */
export async function loadTempRewardMarketInfo(owner: MemberId, draftId?: string, since = ''): Promise<Row | null> {
  try {
    const [latest] = await recordsAt(owner, draftId ? [keyOf(owner, draftId)] : await keysOf(owner));
    return !latest || (since && savedAt(latest) <= since) ? null : shownDraft(latest);
  } catch {
    console.log('Load TempRewardMarketInfo Error');
    return null;
  }
}

const removeAt = (owner: MemberId, key: EntryKey): Promise<void> => alone(owner, () => removeDraftRecord(key));

export const removeTempRewardMarketInfo = (owner: MemberId, draftId: string): Promise<void> =>
  removeAt(owner, keyOf(owner, draftId));

/** What the member has just saved themselves stays as it is, until they save it again or do without it. */
export const markTempRewardMarketInfoSaved = (owner: MemberId, draftId: string): Promise<void> =>
  alone(owner, () => markDraftSaved(keyOf(owner, draftId)));

/** Leaves of the draft what the member has saved themselves, if anything. */
export const giveUpTempRewardMarketInfo = (owner: MemberId, draftId: string): Promise<void> =>
  alone(owner, () => giveUpDraftRecord(keyOf(owner, draftId)));
