import type { MemberId } from '@/core/records/member';
import { type EntryKey, ownKey } from '@/core/storage/entryKey';
import {
  loadJson,
  loadText,
  parseOrForget,
  removeKeys,
  saveJson,
  saveText,
  storedKeys,
} from '@/core/storage/keyValueStore';
import { DEVICE, saveReadBack } from '@/core/storage/saveReadBack';
import { listOf, text } from '@/core/storage/storedShapes';
import { isRow } from '@/core/values/read';
import { type OrderboardWorkflowDraft, readSourceMenus, type SourceDraftId } from '@/core/wire/rest/kioskSource';

/** Copies of older versions lack them. */
type LaterFields = 'boardId' | 'savedMenus' | 'knownDishes';

/** An order board as this device keeps it. */
export type KioskDomainDraft = Required<Omit<OrderboardWorkflowDraft, 'kioskSteps' | 'eventSteps' | LaterFields>> &
  Pick<OrderboardWorkflowDraft, LaterFields> & {
    draftId: string;
    ownerId: string;
    status: 'AWAITING_ADVERTISER_EDIT';
    /** ISO 8601. */
    createdAt: string;
  };

/** What is known of the copy on this device, whatever the server has. */
export interface LocalDraftRecord {
  draftId: string;
  key: EntryKey;
  localReadbackVerified: true;
  serverSaved: false;
}

/** Older ones go, or a long evening of changes would fill the store that all of the app shares. */
const MOST_KEPT = 20;

/** Boards that another one has taken the place of. */
const MOST_EARLIER = 10;

const isOwnerId = (id: string) => /^[1-9]\d*$/.test(id);

/** Every copy was written whole, by `saveNewDomainDraft`. */
function readCopy(stored: unknown): KioskDomainDraft | null {
  const menus = isRow(stored) ? readSourceMenus(stored.menus) : null;
  return menus?.length ? { ...(stored as KioskDomainDraft), menus } : null;
}

type Owner = MemberId | null | undefined;

/** One for each save; it holds the board. */
const copyEntry = (owner: Owner, draftId = '') => ownKey(`@quillora:domainDraft:v1:${draftId}`, String(owner));
/** In place of the last one's id, once its merchant is done with it: without any the newest copy would count. */
const NONE = 'none';
/** Which of them is the last one. */
const latestEntry = (owner: Owner) => ownKey('@quillora:domainDraft:latest:v1', String(owner));
/** Which of them others have taken the place of. */
const earlierEntry = (owner: Owner) => ownKey('@quillora:domainDraft:earlier:v1', String(owner));

const recordOf = (owner: Owner, draftId: string): LocalDraftRecord => ({
  draftId,
  key: copyEntry(owner, draftId),
  localReadbackVerified: true,
  serverSaved: false,
});

/** The ids of all copies, the oldest first. */
async function copiesOf(owner: Owner): Promise<string[]> {
  const prefix = copyEntry(owner);
  const keys = (await storedKeys()).filter((key) => key.startsWith(prefix));
  return keys.map((key) => key.slice(prefix.length)).sort();
}

/** Older versions noted a copy's whole key, which ended in its id. */
const idOf = (noted: string): string => noted.slice(noted.lastIndexOf(':') + 1);

const latestId = async (owner: Owner): Promise<string> => idOf((await loadText(latestEntry(owner))) ?? '');

/** The last one first. */
const earlierIds = async (owner: Owner): Promise<string[]> =>
  (listOf(text)(parseOrForget(await loadText(earlierEntry(owner)))) ?? []).map(idOf);

async function loadCopies(owner: Owner, draftIds: string[]): Promise<KioskDomainDraft[]> {
  const texts = await Promise.all(draftIds.map((draftId) => loadText(copyEntry(owner, draftId))));
  return texts.map((kept) => readCopy(parseOrForget(kept))).filter((copy) => copy !== null);
}

/** Keeps a copy of the board beside the earlier ones. Fails with a code, and the last copy stays the one that counts. */
export async function saveNewDomainDraft(ownerId: Owner, draft: OrderboardWorkflowDraft): Promise<LocalDraftRecord> {
  const owner = String(ownerId);
  if (!isOwnerId(owner) || draft.menus.length === 0) throw new Error('OWNED_DRAFT_REQUIRED');
  const now = new Date();
  const draftId = `domain-${now.getTime()}-${Math.random().toString(36).slice(2, 10)}`;
  const kept: KioskDomainDraft = {
    draftId,
    ownerId: owner,
    menus: draft.menus,
    representativeMenuId: draft.representativeMenuId,
    representativeReason: draft.representativeReason ?? '',
    reviewStep: draft.reviewStep ?? 3,
    menuReviewConfirmed: draft.menuReviewConfirmed === true,
    representativeConfirmed: draft.representativeConfirmed === true,
    serverDraftId: draft.serverDraftId ?? null,
    serverVersion: draft.serverVersion ?? null,
    serverSaved: draft.serverSaved === true,
    readbackVerified: draft.readbackVerified === true,
    sourceDomain: draft.sourceDomain ?? '',
    boardId: draft.boardId,
    savedMenus: draft.savedMenus,
    knownDishes: draft.knownDishes,
    status: 'AWAITING_ADVERTISER_EDIT',
    autoSubmit: false,
    createdAt: now.toISOString(),
  };
  await saveReadBack(DEVICE, copyEntry(owner, draftId), kept, 'LOCAL_DRAFT_READBACK_FAILED');
  await saveText(latestEntry(owner), draftId);
  const earlier = await earlierIds(owner);
  const outdated = (await copiesOf(owner)).filter((one) => !earlier.includes(one)).slice(0, -MOST_KEPT);
  await removeKeys(outdated.map((one) => copyEntry(owner, one)));
  return recordOf(owner, draftId);
}

/** What the server calls a board that another tab may have saved first; null while it doesn't have it. */
export async function findServerDraft(
  ownerId: Owner,
  { serverDraftId, boardId }: OrderboardWorkflowDraft,
): Promise<SourceDraftId | null> {
  if (serverDraftId || !boardId) return serverDraftId ?? null;
  const copies = await loadCopies(ownerId, await copiesOf(ownerId));
  return copies.find((copy) => copy.boardId === boardId && copy.serverDraftId)?.serverDraftId ?? null;
}

/** The copy that was kept last; null without any. Fails rather than show one that is damaged. */
export async function loadLatestDomainDraft(
  ownerId: Owner,
): Promise<{ value: KioskDomainDraft; record: LocalDraftRecord } | null> {
  const owner = String(ownerId);
  if (!isOwnerId(owner)) return null;
  const draftId = (await latestId(owner)) || (await copiesOf(owner)).at(-1);
  if (!draftId || draftId === NONE) return null;
  const value = readCopy(await loadJson(copyEntry(owner, draftId)));
  if (value?.ownerId !== owner) throw new Error('OWNER_MISMATCH');
  return { value, record: recordOf(owner, draftId) };
}

/** Puts the last board aside before another one takes its place. */
export async function setLatestAside(ownerId: Owner): Promise<void> {
  const latest = await latestId(ownerId);
  if (!latest || latest === NONE) return;
  const others = (await earlierIds(ownerId)).filter((id) => id !== latest);
  await saveJson(earlierEntry(ownerId), [latest, ...others].slice(0, MOST_EARLIER));
}

/** Puts the last board aside, and no other in its place. */
export async function finishLatest(ownerId: Owner): Promise<void> {
  await setLatestAside(ownerId);
  await saveText(latestEntry(ownerId), NONE);
}

/** The boards that were put aside, the last one first. */
export async function loadEarlierBoards(ownerId: Owner): Promise<KioskDomainDraft[]> {
  const latest = await latestId(ownerId);
  return loadCopies(
    ownerId,
    (await earlierIds(ownerId)).filter((id) => id !== latest),
  );
}

/** What the kiosk has known of a board, which another tab may have made an event of meanwhile. */
export async function findKnownDishes(ownerId: Owner, { boardId, knownDishes }: OrderboardWorkflowDraft) {
  const finished = boardId && (await loadEarlierBoards(ownerId)).find((copy) => copy.boardId === boardId);
  return finished ? finished.knownDishes : knownDishes;
}

/** Makes one of them the last board again, with which the merchant goes on. */
export async function takeBackBoard({ ownerId, draftId }: KioskDomainDraft): Promise<void> {
  await setLatestAside(ownerId);
  await saveText(latestEntry(ownerId), draftId);
  const others = (await earlierIds(ownerId)).filter((id) => id !== draftId);
  await saveJson(earlierEntry(ownerId), others);
}
