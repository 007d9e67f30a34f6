import type { MemberId } from '@/core/records/member';
import { DOMAIN_DRAFT_PREFIX, EARLIER_DOMAIN_DRAFTS_PREFIX, LATEST_DOMAIN_DRAFT_PREFIX } from '@/core/storage/keys';
import {
  loadJson,
  loadText,
  parseOrForget,
  removeKeys,
  saveJson,
  saveText,
  storedKeys,
} from '@/core/storage/keyValueStore';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { DEVICE, saveReadBack } from '@/menu/saveReadBack';
import { isSourceMenu } from '../loadKioskSourceDraft';
import { menuTexts } from './menuCandidates';

/** An order board as this device keeps it. */
export type KioskDomainDraft = Required<Omit<OrderboardWorkflowDraft, 'kioskSteps' | 'eventSteps'>> & {
  draftId: string;
  ownerId: string;
  status: 'AWAITING_ADVERTISER_EDIT';
  /** ISO 8601. */
  createdAt: string;
};

/** What is known of the copy on this device, whatever the server has. */
export interface LocalDraftRecord {
  draftId: string;
  key: string;
  localReadbackVerified: true;
  serverSaved: false;
}

/** Older ones go, or a long evening of changes would fill the store that all of the app shares. */
const MOST_KEPT = 20;

/** Boards that another one has taken the place of. */
const MOST_EARLIER = 10;

const isOwnerId = (id: string) => /^[1-9]\d*$/.test(id);

const areMenus = (menus: unknown): menus is KioskSourceMenu[] =>
  Array.isArray(menus) && menus.length > 0 && menus.every(isSourceMenu);

const recordOf = (key: string, draftId: string): LocalDraftRecord => ({
  draftId,
  key,
  localReadbackVerified: true,
  serverSaved: false,
});

/** The keys of the owner's drafts, the oldest first. */
const keysOf = async (prefix: string): Promise<string[]> =>
  (await storedKeys()).filter((key) => key.startsWith(prefix)).sort();

/** The copies of boards that others have taken the place of, the last one first. */
const earlierKeys = async (owner: string): Promise<string[]> =>
  parseOrForget<string[]>(await loadText(`${EARLIER_DOMAIN_DRAFTS_PREFIX}${owner}`)) ?? [];

/** Keeps a copy of the board beside the earlier ones. Fails with a code, and the last copy stays the one that counts. */
export async function saveNewDomainDraft(
  ownerId: MemberId | null | undefined,
  draft: OrderboardWorkflowDraft,
): Promise<LocalDraftRecord> {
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
    status: 'AWAITING_ADVERTISER_EDIT',
    autoSubmit: false,
    createdAt: now.toISOString(),
  };
  const prefix = `${DOMAIN_DRAFT_PREFIX}${owner}:`;
  const key = `${prefix}${draftId}`;
  await saveReadBack(DEVICE, key, kept, 'LOCAL_DRAFT_READBACK_FAILED');
  await saveText(`${LATEST_DOMAIN_DRAFT_PREFIX}${owner}`, key);
  const earlier = await earlierKeys(owner);
  await removeKeys((await keysOf(prefix)).filter((one) => !earlier.includes(one)).slice(0, -MOST_KEPT));
  return recordOf(key, draftId);
}

/** Whether this device has ever had a board with just these menus. */
export async function hasKeptMenus(
  ownerId: MemberId | null | undefined,
  menus: readonly KioskSourceMenu[],
): Promise<boolean> {
  const keys = await keysOf(`${DOMAIN_DRAFT_PREFIX}${ownerId}:`);
  const copies = (await Promise.all(keys.map(loadText))).map((text) => parseOrForget<KioskDomainDraft>(text));
  return copies.some((copy) => areMenus(copy?.menus) && menuTexts(copy.menus) === menuTexts(menus));
}

/** The copy that was kept last; null without any. Fails rather than show what belongs to somebody else. */
export async function loadLatestDomainDraft(
  ownerId: MemberId | null | undefined,
): Promise<{ value: KioskDomainDraft; record: LocalDraftRecord } | null> {
  const owner = String(ownerId);
  if (!isOwnerId(owner)) return null;
  const prefix = `${DOMAIN_DRAFT_PREFIX}${owner}:`;
  const key = (await loadText(`${LATEST_DOMAIN_DRAFT_PREFIX}${owner}`)) || (await keysOf(prefix)).at(-1);
  if (!key) return null;
  const value = key.startsWith(prefix) ? await loadJson<KioskDomainDraft>(key) : null;
  if (value?.ownerId !== owner || !areMenus(value.menus)) throw new Error('OWNER_MISMATCH');
  return { value, record: recordOf(key, value.draftId) };
}

/** Puts the last board aside before another one takes its place. */
export async function setLatestAside(ownerId: MemberId | null | undefined): Promise<void> {
  const latest = await loadText(`${LATEST_DOMAIN_DRAFT_PREFIX}${ownerId}`);
  if (!latest) return;
  const others = (await earlierKeys(String(ownerId))).filter((key) => key !== latest);
  await saveJson(`${EARLIER_DOMAIN_DRAFTS_PREFIX}${ownerId}`, [latest, ...others].slice(0, MOST_EARLIER));
}

/** The boards that were put aside, the last one first. */
export async function loadEarlierBoards(ownerId: MemberId | null | undefined): Promise<KioskDomainDraft[]> {
  const latest = await loadText(`${LATEST_DOMAIN_DRAFT_PREFIX}${ownerId}`);
  const keys = (await earlierKeys(String(ownerId))).filter((key) => key !== latest);
  const copies = (await Promise.all(keys.map(loadText))).map((text) => parseOrForget<KioskDomainDraft>(text));
  return copies.flatMap((copy) => (copy && areMenus(copy.menus) ? [copy] : []));
}

/** Makes one of them the last board again, with which the merchant goes on. */
export async function takeBackBoard({ ownerId, draftId }: KioskDomainDraft): Promise<void> {
  await setLatestAside(ownerId);
  const key = `${DOMAIN_DRAFT_PREFIX}${ownerId}:${draftId}`;
  await saveText(`${LATEST_DOMAIN_DRAFT_PREFIX}${ownerId}`, key);
  const others = (await earlierKeys(ownerId)).filter((one) => one !== key);
  await saveJson(`${EARLIER_DOMAIN_DRAFTS_PREFIX}${ownerId}`, others);
}
