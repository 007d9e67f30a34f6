import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { type Row, textOf } from '@/core/values/read';
import type { KnownDish } from '@/core/wire/rest/kioskSource';
import { findKnown } from '@/kiosk/intake/knownDishes';
import { beginBeside, pair } from '@/kiosk/kioskMenu';
import type { HiddenItem, KioskReview } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { findDish, isSameDish } from '@/menu/findDish';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { findFormerDishes, hiddenFrom } from './hiddenDishes';
import { reviewOf, withSoldOut } from './reviewedMenu';

const pageId = ({ id }: Pick<MiniHomeMenuItem, 'id'>) => `page-${id}`;

/** A dish of the shop's page or of an order board, as the kiosk sells it. */
function kioskItemOf(item: MiniHomeMenuItem): KioskMenuItem {
  const { name, unitPrice, description, qtyAvailable, imageUri, imageSource, imageDisclosure } = item;
  const { origin, ...extra } = item.extra;
  return {
    ...{ id: pageId(item), name, unitPrice, description, qtyAvailable },
    ...{ imageUri, imageSource, imageDisclosure, extra },
    ...(textOf(origin) && { origin: textOf(origin) }),
  };
}

interface ListedMenu {
  listed: readonly MiniHomeMenuItem[];
  /** What the event is about: it is sold, whatever was hidden. */
  subject: Pick<MiniHomeMenuItem, 'id'>;
  /** What the list has known of the kiosk; undefined while nobody can tell. */
  knownDishes: readonly KnownDish[] | undefined;
  kioskJson: Row | null;
  /** A merchant has typed its prices. Those of an order board may come from an old photo. */
  isTyped?: boolean;
}

/**
 * An order board, or a dish of the shop's page, beside what the kiosk sells by now. Only what has changed on it since the
 * kiosk met it last is news there.
 */
export async function reviewOfList({
  listed,
  subject,
  knownDishes,
  kioskJson,
  isTyped = false,
}: ListedMenu): Promise<KioskReview> {
  const kiosk = readKioskItems(kioskJson);
  const former = await findFormerDishes(kioskJson);
  const knownAs = pair(kiosk, knownDishes ?? [], ({ id }) => id);
  const lost: HiddenItem[] = [];
  const newNames = new Map<string, string>();
  const items = listed.map((one, place) => {
    const item = kioskItemOf(one);
    const known = findKnown(knownDishes ?? [], one);
    if (!known) return item;
    const dish = kiosk.find((other) => knownAs.get(other) === known);
    const sold = { ...item, menuId: dish?.id ?? known.id };
    const isHeld = [...kiosk, ...former.map((other) => other.item)].some(
      (other) => menuIdOf(other) === sold.menuId || isSameDish(other, one),
    );
    if (!isHeld) lost.push({ item: sold, place });
    if (!isSameDish(known, one)) newNames.set(item.id, one.name);
    return known.unitPrice === one.unitPrice ? { ...sold, unitPrice: null } : sold;
  });
  const off = [...former, ...lost];
  const began = beginBeside(
    kioskJson,
    reviewOf(items),
    off.map(({ item }) => item),
  );
  const meant = began.editableMenuItems.filter(({ id }) => id === pageId(subject));
  const hidden = hiddenFrom(began.editableMenuItems, off).filter(({ item }) => !findDish(meant, item));
  const review = withSoldOut(began, hidden);
  // Another menu has taken its place: the merchant wants this one back, and says what becomes of the other.
  const isBack = off.some(({ item }) => findDish(review.editableMenuItems, item) && !findDish(meant, item));
  // A price that was read changes what customers pay only once its merchant has said so.
  const soldThen = kiosk.flatMap((dish) => {
    const known = knownAs.get(dish);
    return known || isBack
      ? { ...dish, ...(known && { name: known.name, unitPrice: isTyped ? known.unitPrice : null }) }
      : [];
  });
  const named = (item: KioskMenuItem) => ({ ...item, name: newNames.get(item.id) ?? item.name });
  return {
    ...review,
    editableMenuItems: review.editableMenuItems.map(named),
    soldThen: knownDishes && soldThen,
  };
}

/** What the kiosk calls the dish of the page that was put there. */
export const soldAs = (
  { editableMenuItems }: KioskReview,
  item: Pick<MiniHomeMenuItem, 'id'>,
): KioskMenuItem | undefined => editableMenuItems.find(({ id }) => id === pageId(item));

/** What a board knows of its kiosk from now on: whatever becomes of its dishes there, it brings back nothing of today's. */
export const knownFrom = (
  sold: KioskReview,
  listed: readonly MiniHomeMenuItem[],
  before: readonly KnownDish[] = [],
): KnownDish[] =>
  listed.map((one) => {
    const { id, name, unitPrice } = one;
    const item = soldAs(sold, one);
    return { boardMenuId: id, id: item ? item.menuId : findKnown(before, one)?.id, name, unitPrice };
  });
