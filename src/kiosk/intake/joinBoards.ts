import { isSameData } from '@/core/values/canonicalText';
import type { KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { renameMenuCandidate } from './menuCandidates';

type Known = NonNullable<OrderboardWorkflowDraft['savedMenus']>[number];

const known = (menus: readonly KioskSourceMenu[]): Known[] =>
  menus.map(({ id, name, price = null }) => ({ id, name, price }));

/** The server may have these menus as well: they were sent, or another tab had them when this one opened the board. */
export function alsoKnown(board: OrderboardWorkflowDraft, menus: readonly KioskSourceMenu[]): OrderboardWorkflowDraft {
  const { savedMenus = [] } = board;
  const news = known(menus).filter((menu) => !savedMenus.some((one) => isSameData(one, menu)));
  return { ...board, savedMenus: [...savedMenus, ...news] };
}

/** The server has the board just so. */
export const asSaved = (board: OrderboardWorkflowDraft) => ({ ...board, savedMenus: known(board.menus) });

const priceOf = ({ price, priceLabel, priceUnit, priceUnitConfirmed, isPriceTyped }: KioskSourceMenu) => ({
  ...{ price, priceLabel, priceUnit, priceUnitConfirmed, isPriceTyped },
});

type Field = 'name' | 'price';

const isIn = (before: readonly Known[], field: Field) => (menu: KioskSourceMenu) =>
  before.some((one) => one.id === menu.id && one[field] === (menu[field] ?? null));

/** A name or a price is the server's where only that is new. */
function joinMenu(own: KioskSourceMenu, newer: KioskSourceMenu, before: readonly Known[]): KioskSourceMenu {
  const isOwn = (field: Field) => isIn(before, field)(newer) || !isIn(before, field)(own);
  const priced = isOwn('price') ? { ...newer, ...priceOf(own) } : newer;
  return isOwn('name') && own.name !== newer.name ? renameMenuCandidate(priced, own.name) : priced;
}

/**
 * The board as it was changed here, with what another tab or phone has made of it since. Photos are never changed without
 * the server, so that its own are the latest.
 */
export function joinBoards(here: OrderboardWorkflowDraft, newer: OrderboardWorkflowDraft): OrderboardWorkflowDraft {
  const { serverDraftId, serverVersion } = newer;
  if (serverVersion === here.serverVersion) return here;
  const { savedMenus = [] } = here;
  const menus = newer.menus.map((menu) => {
    const own = here.menus.find(({ id }) => id === menu.id);
    return own ? joinMenu(own, menu, savedMenus) : menu;
  });
  // Until it is confirmed, the merchant is just looking at their own choice.
  const { representativeMenuId } = here.representativeConfirmed ? newer : here;
  const isSaved = here.serverSaved === true && representativeMenuId === newer.representativeMenuId;
  return {
    ...here,
    ...{ menus, representativeMenuId, savedMenus: known(newer.menus), serverDraftId, serverVersion },
    ...{ serverSaved: isSaved, readbackVerified: isSaved },
  };
}

/** The menus to which both have given another name or price, as the server has them: those from here take their place. */
export const overruled = ({ menus, savedMenus = [] }: OrderboardWorkflowDraft, newer: OrderboardWorkflowDraft) =>
  newer.menus.filter((menu) => {
    const own = menus.find(({ id }) => id === menu.id);
    const isDisputed = (field: Field) =>
      own && own[field] !== menu[field] && ![own, menu].some(isIn(savedMenus, field));
    return isDisputed('name') || isDisputed('price');
  });
