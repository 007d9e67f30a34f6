import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { confirm, tell, toast } from '@/core/notice';
import { type KioskMenuItem, menuIdOf } from '@/core/records/kioskMenuItem';
import { type Row, textOf } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { KnownDish } from '@/core/wire/rest/kioskSource';
import type { KioskReview } from '@/kiosk/kioskReview';
import { takePrice } from '@/kiosk/miniHome/followKiosk';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { dishKey, findDish, isSameDish, withoutDishes } from '@/menu/findDish';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import { priceText } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem, type MiniHomePayload } from '@/menu/miniHome';
import { tellUnsaved } from './approveMenu';
import { findFormerDishes } from './hiddenDishes';
import { keepAsOwn } from './keepAsOwn';
import { reviewOf, withSoldOut } from './reviewedMenu';
import { sellMenu } from './sellMenu';

export const isOnSale = ({ name, unitPrice }: MiniHomeMenuItem) => !isUnnamed(name) && Boolean(unitPrice);

const pageId = ({ id }: MiniHomeMenuItem) => `page-${id}`;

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

/** Whether the merchant has a dish that the kiosk lacks, or has no price for, shown to its customers. */
async function agreesToShow({ name, unitPrice }: MiniHomeMenuItem): Promise<boolean> {
  const question = `이벤트는 키오스크에 있는 메뉴로 시작해요. ${name} 메뉴를 ${priceText(unitPrice)}에 올리면 손님에게도 바로 보여요.`;
  return confirm('키오스크에 올릴까요?', question, { yes: '올리고 계속' });
}

/**
 * Sees to it that the kiosk sells one item of a menu, and answers the kiosk's; null when it can't or the merchant won't
 * have it. Where there is none yet it gets the whole menu.
 */
export async function putItemOnKiosk(
  { menuItems, soldThen }: Pick<MiniHomePayload, 'menuItems' | 'soldThen'>,
  item: MiniHomeMenuItem,
): Promise<KioskReview | null> {
  const kiosk = readKioskItems(await findOwnedKioskMenu());
  const noted = soldThen?.find(({ id }) => id === item.id);
  // It may have got another name there.
  const known = (noted && kiosk.find((dish) => menuIdOf(dish) === noted.id)) ?? findDish(kiosk, item);
  if (kiosk.length > 0 && !known?.unitPrice) {
    if (!known && kiosk.length >= MAX_MENU_ITEMS) {
      const text = `메뉴는 ${MAX_MENU_ITEMS}개까지 팔 수 있어요. 키오스크에서 하나를 빼고 다시 시도해 주세요.`;
      await tell('키오스크가 가득 찼어요', text);
      return null;
    }
    if (!(await agreesToShow(item))) return null;
  }
  const sold =
    kiosk.length > 0 ? [{ ...kioskItemOf(item), menuId: known?.id }] : menuItems.filter(isOnSale).map(kioskItemOf);
  // The page says nothing of the kiosk's other dishes.
  const before = noted ?? (known?.unitPrice ? undefined : known);
  const knownDishes = known && before ? [{ ...known, id: 'known', unitPrice: before.unitPrice }] : [];
  const review = { ...reviewOf(sold), soldThen: knownDishes };
  // What stands for the shop there goes on doing so.
  const approved = await sellMenu(kiosk.length > 0 ? { ...review, approvedIds: [] } : review, { skipsKnown: true });
  const price = approved && soldAs(approved, item)?.unitPrice;
  // Its merchant has said what it costs: they aren't asked again.
  if (typeof price === 'number' && price !== item.unitPrice) await takePrice(readAtom(idState), item, price);
  return approved;
}

/** What the kiosk calls the dish of the page that was put there. */
export const soldAs = ({ editableMenuItems }: KioskReview, item: MiniHomeMenuItem): KioskMenuItem | undefined =>
  editableMenuItems.find(({ id }) => id === pageId(item));

type Dish = Pick<KioskMenuItem, 'name' | 'unitPrice'>;

/**
 * An order board beside what its kiosk sells by now. What was taken off there stays away, but for the dish that is to stand
 * for the shop.
 */
async function reviewOfBoard(
  listed: readonly MiniHomeMenuItem[],
  representative: Dish,
  knownDishes: readonly KnownDish[] | undefined,
  kioskJson: Row | null,
): Promise<KioskReview> {
  const kiosk = readKioskItems(kioskJson);
  const soldOut = await findFormerDishes(kioskJson);
  const offSale = soldOut.map(({ item }) => item);
  const isKnownAs = (known: KnownDish | undefined) => (item: KioskMenuItem) => menuIdOf(item) === known?.id;
  const dishes = listed.map((one) => {
    const item = kioskItemOf(one);
    const known = findDish(knownDishes ?? [], item);
    const sold = kiosk.find(isKnownAs(known));
    if (sold) return { item: { ...item, name: sold.name }, known };
    // What the board has given the kiosk before comes back as the shop had it last, and not as the board still says.
    const last = known?.unitPrice === item.unitPrice && (offSale.find(isKnownAs(known)) ?? findDish(offSale, item));
    return { item: last ? { ...last, id: item.id } : item, known };
  });
  const items = dishes.map(({ item }) => item);
  const meant = findDish(listed, representative);
  const subject = meant && items[listed.indexOf(meant)];
  const review = { ...reviewOf(items), approvedIds: [subject?.id ?? ''] };
  const off = dishes.flatMap(({ item, known }, place) => (known && !findDish(kiosk, item) ? { item, place } : []));
  const isWhole = items.length > 1 && off.length === items.length;
  const replaced = soldOut.filter(({ isReplaced }) => isReplaced).map(({ item }) => item);
  const isBack = (item: KioskMenuItem) => isWhole || replaced.some((other) => isSameDish(other, item));
  const isSubject = (item: KioskMenuItem) => subject && isSameDish(item, subject);
  const hidden = [...soldOut, ...off].filter(({ item }) => !isSubject(item) && !isBack(item));
  const noted = knownDishes?.map((dish, place) => {
    const { name } = kiosk.find(isKnownAs(dish)) ?? dish;
    return { ...dish, name, id: `known-${place}` };
  });
  // Another menu has taken its place: the merchant wants this one back, and says what becomes of the other.
  const others = off.some(({ item }) => isBack(item)) ? withoutDishes(kiosk, items) : [];
  return withSoldOut(
    { ...review, soldThen: noted && [...noted, ...others] },
    uniqueBy(hidden, ({ item }) => dishKey(item.name)),
  );
}

/** The same for all of an order board that the merchant has looked through, with what it has known of the kiosk. */
export async function putMenuOnKiosk(
  listed: readonly MiniHomeMenuItem[],
  representative: Dish,
  knownDishes?: readonly KnownDish[],
): Promise<KioskReview | null> {
  const kioskJson = await findOwnedKioskMenu().catch(() => undefined);
  if (kioskJson === undefined) {
    tellUnsaved();
    return null;
  }
  const board = await reviewOfBoard(listed, representative, knownDishes, kioskJson);
  const sold = await sellMenu(board, { skipsKnown: true });
  if (!sold) return null;
  await keepAsOwn(sold);
  const count = listed.length - board.editableMenuItems.length;
  if (count > 0) toast(`숨겨 둔 메뉴 ${count}개는 그대로 숨겼어요. ‘메뉴 고치기’에서 다시 팔 수 있어요.`);
  return sold;
}
