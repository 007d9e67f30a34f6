/*
 * Finds pictures for one menu item by asking the server and adding what the device has itself. The
 * name and its merchant context first give a product type and a list of local candidates; then one
 * request goes out, by the merchant's route with a session and by the guests' without. A good
 * answer is merged with the local list and ranked, and any other leaves the local list, ranked
 * alone and marked as failed.
 */
import { callAsGuest, callServer } from '@/core/http/callServer';
import { sessionToken } from '@/core/http/session';
import type { Row } from '@/core/values/read';
import { classifyMenuProductType } from '../industry/menuProduct';
import { contextOf } from '../industry/merchantImageContext';
import { type MenuImageCandidate, readCandidate } from './candidate';
import {
  buildMenuImageFallbackCandidates,
  getMenuImageSearchContext,
  type MenuImageSearchContext,
} from './fallbackCandidates';
import { rankMenuImageCandidates } from './rankCandidates';
import { buildMenuSearchTokens, buildStrictMenuSearchQueries, normalizeMenuSearchKey } from './searchKey';

export interface MenuImageSearchResult {
  ok: true;
  /** The best first. */
  items: MenuImageCandidate[];
  /**
   * The server's word where it gives one, else the device's own classification.
   */
  productType: string;
  usePlaceholder: boolean;
  /** The server found nothing out: there may be more than these. */
  hasFailed?: boolean;
  /** The server's, as it came. */
  template?: Row | null;
}

interface SearchOptions extends MenuImageSearchContext {
  category?: string;
  businessType?: string;
  menuNames?: readonly string[];
  timeoutMs?: number;
  /** For pictures that somebody has asked for: else a lost connection is no news. */
  tellsLoss?: boolean;
}

/**
 * A candidate without an address is told apart by its id, as in "placeholder::placeholder-stew".
 */
const keyOf = ({ provider, imageUrl, providerImageId }: MenuImageCandidate) =>
  `${provider || 'unknown'}::${imageUrl || providerImageId || ''}`;

function mergeWithFallbackCandidates(found: MenuImageCandidate[], local: MenuImageCandidate[]): MenuImageCandidate[] {
  // Drops a local candidate that the server sent too. Doubles within either list stay.
  const known = new Set(found.map(keyOf));
  return [...found, ...local.filter((candidate) => !known.has(keyOf(candidate)))];
}

/** Pictures for one item. Never fails: the device's own candidates stand in for the server's. */
export async function searchMenuItemImageCandidates(
  menuName: string,
  options: SearchOptions = {},
): Promise<MenuImageSearchResult> {
  const { category = '', storeName = '', businessType = '', menuNames = [] } = options;
  const { timeoutMs = 15_000, tellsLoss } = options;
  const name = menuName.trim();
  // A blank name asks nothing of the server and isn't marked as failed.
  if (!name) {
    const { merchantContext } = options;
    const items = buildMenuImageFallbackCandidates('', { merchantContext });
    return { ok: true, items, productType: 'food', usePlaceholder: true };
  }

  // Without a known menu the item itself serves as the whole menu, so that the context isn't built
  // from an empty one.
  const ownMenu = (menuNames.length > 0 ? menuNames : [name]).map((one) => ({ name: one }));
  // A given merchantContext replaces the one built here; the single options then just fill gaps in
  // the request body.
  const context = options.merchantContext ?? contextOf({ storeName, category, businessType, menuItems: ownMenu });
  const { productType, foodImageAllowed } = classifyMenuProductType(name, context);
  // The shared context fills in field by field, and only for null or undefined: an empty list in
  // the options still counts as given.
  const shared = getMenuImageSearchContext();
  const local = buildMenuImageFallbackCandidates(name, {
    merchantContext: context,
    itemImages: options.itemImages ?? shared.itemImages,
    menuItems: options.menuItems ?? shared.menuItems,
    menuBoardUri: options.menuBoardUri ?? shared.menuBoardUri,
  });
  // Built before the request, so that a failed one has its result at hand.
  const standIn = (template: Row | null): MenuImageSearchResult => ({
    ok: true,
    items: rankMenuImageCandidates(name, local),
    productType,
    usePlaceholder: true,
    hasFailed: true,
    template,
  });

  const body = {
    menuName: name,
    exactMenuName: name,
    normalizedMenuName: normalizeMenuSearchKey(name),
    searchQueries: buildStrictMenuSearchQueries(name),
    exactSearchTokens: buildMenuSearchTokens(name),
    category: context.category || category,
    storeName: context.storeName || storeName,
    businessType: context.businessType || businessType,
    menuNames: context.menuNames.length > 0 ? context.menuNames : menuNames,
  };
  console.log('[KIOSK_IMAGE_SEARCH]', { name, category: body.category, productType, foodImageAllowed });
  const reply = await (sessionToken()
    ? callServer('merchant/menu-image-candidates', body, { timeoutMs, tellsLoss })
    : callAsGuest('ai/menu-item/image-candidates', body, { timeoutMs }));
  // An answer can arrive and still say that the search failed. Its template is kept then; without
  // an answer there is none to keep. An empty list in a good answer is no failure.
  if (reply.is !== 'done' || !reply.said.isFound) {
    console.log('[KIOSK_IMAGE_SEARCH] server fallback', { name, reply: reply.is });
    return standIn(reply.is === 'done' ? reply.said.template : null);
  }
  const { rows, template, usePlaceholder } = reply.said;
  const found = rows.map(readCandidate);
  // What was found stands before the local candidates, and the stable sort keeps it so where
  // scores are equal.
  const items = rankMenuImageCandidates(name, mergeWithFallbackCandidates(found, local));
  console.log('[KIOSK_IMAGE_SEARCH] done', { name, found: found.length, items: items.length });
  // One placeholder among the items makes usePlaceholder true, even beside real photos. It doesn't
  // tell that nothing was found.
  return {
    ok: true,
    items,
    productType: reply.said.productType || productType,
    usePlaceholder: usePlaceholder || items.some(({ isPlaceholder }) => isPlaceholder),
    template,
  };
}
