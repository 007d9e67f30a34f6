import type { MemberId } from '@/core/records/member';
import { isSameData } from '@/core/values/canonicalText';
import { joinItems, knownAfter } from '@/core/values/joinChanges';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { type MiniHomeMenuItem, type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { beginMiniHomeDraft, changeMiniHomeDraft, loadMiniHomeDraft } from './miniHomeDraft';

/** What is only true of each other. */
const TOGETHER = [
  ['unitPrice', 'unit', 'priceSource'],
  ['imageUri', 'imageSource', 'imageDisclosure'],
];

type Menu = Pick<MiniHomePayload, 'menuItems' | 'soldThen'>;

/**
 * The page's menu with what has become of the kiosk's since. What its merchant has written on the page stays there; where
 * the kiosk has changed the same, they are asked as soon as customers would buy it like that.
 */
export function withNews({ menuItems, soldThen }: Menu, sold: MiniHomePayload['menuItems']): Menu {
  // The page of another menu, such as a photo's, numbers its dishes in the same way.
  if (!soldThen) return { menuItems, soldThen };
  const noted = sold.map((dish) => {
    const [own, known] = [menuItems, soldThen].map((items) => items.find(({ id }) => id === dish.id));
    return own && known ? knownAfter(own, known, dish, TOGETHER) : dish;
  });
  return { menuItems: joinItems(menuItems, soldThen, sold, TOGETHER), soldThen: noted };
}

const change = (userId: MemberId, next: (page: MiniHomePayload) => Partial<Menu>) =>
  changeMiniHomeDraft(userId, (former) => ({ ...former, ...next(normalizeMiniHomePayload(former)) })).catch((error) =>
    console.log('[MiniHomepage] Save draft error:', messageOf(error)),
  );

async function renew(userId: MemberId, next: (menu: Menu) => Menu): Promise<void> {
  const page = await loadMiniHomeDraft(userId);
  const isNews = page && !isSameData(next(page), { menuItems: page.menuItems, soldThen: page.soldThen });
  if (isNews) await change(userId, next);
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
  const priced = (item: MiniHomeMenuItem) => {
    const [now, then] = [sold, former].map((menu) => menu.find(({ id }) => id === item.id));
    return now && then && now.unitPrice !== then.unitPrice ? { ...item, unitPrice: now.unitPrice } : item;
  };
  return renew(userId, (menu) =>
    menu.soldThen ? withNews({ ...menu, menuItems: menu.menuItems.map(priced) }, sold) : menu,
  );
}

/** Shows one dish of the merchant's page at the price that they have left it on their kiosk. Never fails. */
export async function takePrice(userId: MemberId, { id, name }: MiniHomeMenuItem, unitPrice: number): Promise<void> {
  const isMeant = (item: MiniHomeMenuItem) => item.id === id && item.name === name;
  if (!(await loadMiniHomeDraft(userId))?.menuItems.some(isMeant)) return;
  await change(userId, ({ menuItems }) => ({
    menuItems: menuItems.map((item) => (isMeant(item) ? { ...item, unitPrice } : item)),
  }));
}
