import type { MemberId } from '@/core/records/member';
import { isSameData } from '@/core/values/canonicalText';
import { joinItems, knownAfter } from '@/core/values/joinChanges';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { isSameDish } from '@/menu/findDish';
import {
  type MiniHomeMenuItem,
  type MiniHomePayload,
  normalizeMiniHomePayload,
  type OffSaleItem,
} from '@/menu/miniHome';
import { beginMiniHomeDraft, changeMiniHomeDraft, loadMiniHomeDraft } from './miniHomeDraft';

/** Taken over singly, a price would get the unit of another one, and a drawn picture would pass for a photo. */
const TOGETHER = [
  ['unitPrice', 'unit', 'priceSource'],
  ['imageUri', 'imageSource', 'imageDisclosure'],
];

type Menu = Pick<MiniHomePayload, 'menuItems' | 'soldThen' | 'offSale'>;
type SoldItems = MiniHomePayload['menuItems'];

const menuOfPage = ({ menuItems, soldThen, offSale }: MiniHomePayload): Menu => ({ menuItems, soldThen, offSale });

const withId = (id: string, items: readonly MiniHomeMenuItem[]) => items.find((item) => item.id === id);

/** What the merchant has written of dishes that the kiosk doesn't sell any more. */
const writtenOffSale = ({ menuItems, soldThen }: Menu, sold: SoldItems): OffSaleItem[] =>
  (soldThen ?? []).flatMap((known) => {
    const own = withId(known.id, menuItems);
    return own && !withId(known.id, sold) && !isSameData(own, known) ? [{ own, sold: known }] : [];
  });

/** The page's menu with the dishes that the kiosk sells again, as they were when it gave them up. */
function withReturned(menu: Menu, sold: SoldItems) {
  const soldThen = menu.soldThen ?? [];
  const offSale = [...writtenOffSale(menu, sold), ...menu.offSale];
  const back = sold.flatMap(({ id, name }) => {
    if (withId(id, soldThen)) return [];
    // Added anew, it has got another number.
    const dish = offSale.find((one) => one.sold.id === id) ?? offSale.find((one) => isSameDish(one.sold, { name }));
    return dish ? [{ dish, own: { ...dish.own, id }, known: { ...dish.sold, id } }] : [];
  });
  return {
    menuItems: [...menu.menuItems, ...back.map(({ own }) => own)],
    soldThen: [...soldThen, ...back.map(({ known }) => known)],
    offSale: offSale.filter((one) => !back.some(({ dish }) => dish === one)),
  };
}

/**
 * The page's menu with what has become of the kiosk's since. What its merchant has written on the page stays there; where
 * the kiosk has changed the same, they are asked as soon as customers would buy it like that.
 */
export function withNews(menu: Menu, sold: SoldItems): Menu {
  // The page of another menu, such as a photo's, numbers its dishes in the same way.
  if (!menu.soldThen) return menu;
  const { menuItems, soldThen, offSale } = withReturned(menu, sold);
  const noted = sold.map((dish) => {
    const [own, known] = [menuItems, soldThen].map((items) => withId(dish.id, items));
    return own && known ? knownAfter(own, known, dish, TOGETHER) : dish;
  });
  return { menuItems: joinItems(menuItems, soldThen, sold, TOGETHER), soldThen: noted, offSale };
}

const change = (userId: MemberId, next: (page: MiniHomePayload) => Partial<Menu>) =>
  changeMiniHomeDraft(userId, (former) => ({ ...former, ...next(normalizeMiniHomePayload(former)) })).catch((error) =>
    console.log('[MiniHomepage] Save draft error:', messageOf(error)),
  );

async function renew(userId: MemberId, next: (menu: Menu) => Menu): Promise<void> {
  const page = await loadMiniHomeDraft(userId);
  const renewed = (now: MiniHomePayload) => next(menuOfPage(now));
  if (page && !isSameData(renewed(page), menuOfPage(page))) await change(userId, renewed);
}

/** Gives the merchant's page on this phone the menu of their kiosk as it is now. Never fails. */
export async function followKiosk(userId: MemberId, kiosk: Row): Promise<void> {
  const { menuItems: sold } = normalizeMiniHomePayload(kiosk);
  await beginMiniHomeDraft(userId, { ...kiosk, soldThen: sold });
  await renew(userId, (menu) => withNews(menu, sold));
}

/**
 * The same once the merchant has changed their kiosk on this phone: a price that is new since `before` is their latest
 * word, whatever they have written on the page.
 */
export function followSale(userId: MemberId, kiosk: Row | null, before: Row | null): Promise<void> {
  const { menuItems: sold } = normalizeMiniHomePayload(kiosk);
  const { menuItems: former } = normalizeMiniHomePayload(before);
  const priced = (item: MiniHomeMenuItem, before?: MiniHomeMenuItem) => {
    const now = withId(item.id, sold);
    const then = withId(item.id, former) ?? before;
    return now && then && now.unitPrice !== then.unitPrice ? { ...item, unitPrice: now.unitPrice } : item;
  };
  return renew(userId, (menu) => {
    if (!menu.soldThen) return menu;
    const offSale = menu.offSale.map((dish) => ({ ...dish, own: priced(dish.own, dish.sold) }));
    return withNews({ ...menu, menuItems: menu.menuItems.map((item) => priced(item)), offSale }, sold);
  });
}

/** Shows one dish of the merchant's page at the price that they have left it on their kiosk. Never fails. */
export async function takePrice(userId: MemberId, { id, name }: MiniHomeMenuItem, unitPrice: number): Promise<void> {
  const isMeant = (item: MiniHomeMenuItem) => item.id === id && item.name === name;
  if (!(await loadMiniHomeDraft(userId))?.menuItems.some(isMeant)) return;
  await change(userId, ({ menuItems }) => ({
    menuItems: menuItems.map((item) => (isMeant(item) ? { ...item, unitPrice } : item)),
  }));
}
