/*
 * Turns raw menu rows into items of a registration draft, and marks a draft with how far its
 * submission has come. A merge cuts the list to the limit first, then normalizes each row that is
 * left, and each row is checked for whether the owner has to look at it. The kiosk merge builds a
 * new draft and leaves the given one as it was.
 */
import { firstPresent, numberOf, type Row, readText, textOf } from '@/core/values/read';
import { isUnnamed, readMenuRow } from '@/menu/menuName';
import { normalizeOcrMenuPrice } from '@/menu/menuPrice';
import {
  draftOrEmpty,
  EVENT_ADD_DRAFT_MAX_MENU_ITEMS,
  type EventAddDraft,
  type EventAddDraftMenuItem,
  mergeEventIntoDraft,
  type SubmitStatus,
} from '../shopSignup/shopHandover';

/** One item of a menu, however it was read. `place` counts from 0. */
export function normalizeKioskMenuItem(given: unknown, place = 0): EventAddDraftMenuItem {
  const item = readMenuRow(given, place);
  // Skips only null and undefined: a 0, a false or an empty string ends the search.
  const first = (...names: string[]) => names.map((name) => item[name]).find((value) => value != null);
  const originalPrice = normalizeOcrMenuPrice(first('originalPrice', 'unitPrice', 'price'));
  // `||` lets a missing or zero sale price fall back to the original one, so an item with just
  // "12,000" gets 12000 for both. `??` keeps a given false for the representative mark; only where
  // nothing is given does the place decide, and 0, 1 and 2 become representative.
  return {
    id: textOf(item.id),
    name: textOf(item.name),
    originalPrice,
    salePrice: normalizeOcrMenuPrice(first('salePrice', 'sale_price')) || originalPrice,
    description: readText(item, 'description'),
    isRepresentative: Boolean(first('isRepresentative', 'is_representative') ?? place < 3),
    imageUrl: readText(item, 'imageUrl', 'imageUri'),
    ...(isUnsure(item, originalPrice) && { requiresReview: true, rawOcrName: readText(item, 'rawOcrName', 'name') }),
  };
}

/** A price that is written but can't be read has to be looked at, like a name. */
function isUnsure(item: Row, price: number): boolean {
  const written = firstPresent(item, 'originalPrice', 'unitPrice', 'price');
  // "시가" is written but comes out as 0, so it is looked at. A price written as 0, or none at all,
  // is no reason by itself.
  return (
    item.requiresReview === true ||
    isUnnamed(textOf(item.name)) ||
    (price === 0 && written !== undefined && numberOf(written) !== 0)
  );
}

export function mergeKioskIntoDraft(given: EventAddDraft | null | undefined, found: Row): EventAddDraft {
  const draft = draftOrEmpty(given);
  // An empty array counts as found and empties the menu. Anything that isn't an array keeps the
  // draft's items, which are then normalized once more.
  const items = Array.isArray(found.menuItems) ? found.menuItems : draft.kiosk.menuItems;
  // The order matters: what was found overrides the draft, and the three named fields come last,
  // so that raw items or a foreign `maxItems` can't get through. `map` hands each item's index on
  // as its place.
  const kiosk = {
    ...draft.kiosk,
    ...found,
    enabled: Boolean(found.enabled ?? draft.kiosk.enabled),
    menuItems: items.slice(0, EVENT_ADD_DRAFT_MAX_MENU_ITEMS).map(normalizeKioskMenuItem),
    maxItems: EVENT_ADD_DRAFT_MAX_MENU_ITEMS,
  };
  return { ...draft, kiosk };
}

/**
 * Takes the status first and the draft later, so each function below only needs a draft.
 */
const marked = (submitStatus: SubmitStatus) => (draft: EventAddDraft) => mergeEventIntoDraft(draft, { submitStatus });

export const markDraftSubmitted = marked('submitted');
export const markDraftReviewing = marked('reviewing');
export const markDraftApproved = marked('approved');
