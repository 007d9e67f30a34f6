import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { inOrderOfTabs, inSessionOrder } from '@/core/inOrder';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { MemberId } from '@/core/records/member';
import { dropDraft, findDraft, getDraftRecord, keepDraftRecord } from '@/core/storage/draftRecords';
import { type EntryKey, ownKey } from '@/core/storage/entryKey';
import {
  isRow,
  numberOf,
  type Row,
  readList,
  readNumber,
  readRecord,
  readRows,
  readText,
  textOf,
} from '@/core/values/read';
import { findOwnedReviews, rememberOwnedReview } from './kioskReviewIndex';

/** Under this a menu is kept from the moment on in which its owner begins it. */
export const newReadingKey = (): string => `menu-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;

/** A shop's own menu is one and the same from wherever it is opened. */
export const ownMenuKey = (): string => `menu-own-${readAtom(idState)}`;

/** A dish that is off the menu, with its place there. */
export interface HiddenItem {
  item: KioskMenuItem;
  place: number;
  /** Another menu has taken its place: nobody has hidden it, so it comes back with the next board that lists it. */
  isReplaced?: boolean;
}

/** A dish as it was when a menu last agreed with the kiosk about it: what differs was changed on one of the two sides. */
export interface SoldDish extends KioskMenuItem {
  /** The kiosk has given it up since. */
  isOff?: boolean;
}

/** What an owner has made by now of the menu that they look through. */
export interface KioskReview {
  editableMenuItems: KioskMenuItem[];
  /** The items that may stand for the shop; the first that is still on the menu does. */
  approvedIds: string[];
  confirmedIndustryKey: string;
  /** The shop's kiosk as the server had it when this began, or as the approval left it; null for a shop without one. */
  kioskJson: Row | null;
  /** The lines that its owner typed, where it was made from them. */
  typedText?: string;
  /** What its owner has taken off the menu, or was taken for a heading: they can bring it back. */
  hiddenItems?: HiddenItem[];
  /** Which of its photos gave nothing, though others gave a menu; counted from 0. */
  unreadPlaces?: number[];
  /** What every change is measured by. Absent where that is `kioskJson`, or where nobody has noted it. */
  soldThen?: SoldDish[];
  /** What the server calls the record whose corrections it has taken last. */
  correctedRecord?: string;
  /** What its owner has tried to put on the kiosk since this began, by name and price: it may sell that by now. */
  sentItems?: SoldDish[];
}

export interface KioskReviewSession extends KioskReview {
  ownerId: MemberId;
  version: 1;
  /** In milliseconds. */
  savedAt: number;
}

/** What a menu is read from: photos, or what its owner typed. */
export interface MenuImageSession {
  imageUris: string[];
  /** How the photos were taken. */
  sourceType: string;
  manualMenuText: string;
}

/** Null when there is none, or it can't be read. */
const load = <T>(key: EntryKey, read: (draft: Row) => T | null): Promise<T | null> =>
  findDraft(key).then(
    (draft) => draft && read(draft),
    () => null,
  );

const isItem = (item: unknown): item is KioskMenuItem =>
  isRow(item) &&
  typeof item.id === 'string' &&
  typeof item.name === 'string' &&
  (item.unitPrice === null || typeof item.unitPrice === 'number');

/** Null for a damaged one: what it was made from can be read again, and half a menu would be approved over a whole one. */
function readReview(draft: Row): KioskReviewSession | null {
  const { editableMenuItems, typedText } = draft;
  if (!Array.isArray(editableMenuItems) || !editableMenuItems.every(isItem)) return null;
  const hidden = readRows(draft, 'hiddenItems').flatMap(({ item, place, isReplaced }) =>
    isItem(item) ? { item, place: numberOf(place) ?? 0, ...(isReplaced === true && { isReplaced }) } : [],
  );
  return {
    editableMenuItems,
    approvedIds: readList(draft, 'approvedIds').map(textOf),
    confirmedIndustryKey: readText(draft, 'confirmedIndustryKey'),
    kioskJson: readRecord(draft, 'kioskJson'),
    ownerId: readNumber(draft, 'ownerId') ?? readText(draft, 'ownerId'),
    version: 1,
    savedAt: readNumber(draft, 'savedAt') ?? 0,
    ...(typeof typedText === 'string' && { typedText }),
    ...(draft.hiddenItems !== undefined && { hiddenItems: hidden }),
    ...(draft.correctedRecord !== undefined && { correctedRecord: readText(draft, 'correctedRecord') }),
    ...(draft.soldThen !== undefined && { soldThen: readList(draft, 'soldThen').filter(isItem) }),
    ...(draft.sentItems !== undefined && { sentItems: readList(draft, 'sentItems').filter(isItem) }),
    ...(draft.unreadPlaces !== undefined && {
      unreadPlaces: readList(draft, 'unreadPlaces').flatMap((place) => numberOf(place) ?? []),
    }),
  };
}

const readImageSession = (draft: Row): MenuImageSession => ({
  imageUris: readList(draft, 'imageUris').map(textOf).filter(Boolean),
  sourceType: readText(draft, 'sourceType'),
  manualMenuText: typeof draft.manualMenuText === 'string' ? draft.manualMenuText : '',
});

/** What changes a kept review begins with what the one before has left, whichever tab that was in. */
export const inReviewOrder = <T>(sessionId: string, work: () => Promise<T>): Promise<T> =>
  inSessionOrder(`menu review ${sessionId}`, () => inOrderOfTabs(`menu-review-${sessionId}`, work));

const menuSessionKey = (sessionId: string) => ownKey(`quillora:eventadd0:menu-image-session:${sessionId}`);

/** What its owner has made of the menu by now. */
const kioskReviewKey = (sessionId: string) => ownKey(`quillora:eventadd0:menu-image-session:${sessionId}:kiosk-review`);

async function remember(ownerId: MemberId, sessionId: string): Promise<void> {
  const outdated = await rememberOwnedReview(ownerId, sessionId);
  await Promise.all(outdated.map(removePwaKioskReviewSession));
}

export async function savePwaMenuImageSession(sessionId: string, session: MenuImageSession): Promise<void> {
  const ownerId = readAtom(idState);
  await keepDraftRecord(menuSessionKey(sessionId), session, 'MENU_SESSION_READBACK_FAILED');
  await remember(ownerId, sessionId);
}

export const loadPwaMenuImageSessionAsync = (sessionId: string): Promise<MenuImageSession | null> =>
  load(menuSessionKey(sessionId), readImageSession);

/** A phone can't read an entry again that holds whole pictures as text; those are looked for anew. */
export const withoutBytes = (item: KioskMenuItem): KioskMenuItem =>
  /^data:/i.test(item.imageUri ?? '') ? { ...item, imageUri: null } : item;

/** Keeps the review as it stands, so that a reload or a call in between costs its owner nothing. Answers when it was. */
export async function savePwaKioskReviewSession(sessionId: string, review: KioskReview): Promise<number> {
  const ownerId = readAtom(idState);
  const editableMenuItems = review.editableMenuItems.map(withoutBytes);
  const hiddenItems = review.hiddenItems?.map((hidden) => ({ ...hidden, item: withoutBytes(hidden.item) }));
  const session: KioskReviewSession = {
    ...{ ...review, editableMenuItems, ...(hiddenItems && { hiddenItems }), ownerId },
    version: 1,
    savedAt: Date.now(),
  };
  await keepDraftRecord(kioskReviewKey(sessionId), session, 'REVIEW_READBACK_FAILED');
  await remember(ownerId, sessionId);
  return session.savedAt;
}

/** When the review was kept last, by whichever tab; null while it never was. */
export const findSavingTime = async (sessionId: string): Promise<number | null> =>
  readNumber((await getDraftRecord(kioskReviewKey(sessionId)))?.draft, 'savedAt');

/** An empty menu counts too: its owner took everything off it. */
export const loadPwaKioskReviewSession = (sessionId: string): Promise<KioskReviewSession | null> =>
  load(kioskReviewKey(sessionId), readReview);

/** Forgets what its owner has made of a menu; what it was read from is still there. */
export const removeReview = (sessionId: string): Promise<void> => dropDraft(kioskReviewKey(sessionId));

export async function removePwaKioskReviewSession(sessionId: string): Promise<void> {
  await Promise.all([dropDraft(menuSessionKey(sessionId)), removeReview(sessionId)]);
}

/** The latest menu that the member began to look through and hasn't approved yet, with its key; null without any. */
export async function findOwnedReview(): Promise<{ key: string; review: KioskReviewSession } | null> {
  for (const key of await findOwnedReviews(readAtom(idState))) {
    const review = await loadPwaKioskReviewSession(key);
    if (review && !review.kioskJson && review.editableMenuItems.length > 0) return { key, review };
  }
  return null;
}
