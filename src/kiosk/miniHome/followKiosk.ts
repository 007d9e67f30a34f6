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

/** Gives the merchant's page on this phone the menu of their kiosk as it is now. Never fails. */
export async function followKiosk(userId: MemberId, kiosk: Row): Promise<void> {
  const { menuItems: sold } = normalizeMiniHomePayload(kiosk);
  await beginMiniHomeDraft(userId, { ...kiosk, soldThen: sold });
  const page = await loadMiniHomeDraft(userId);
  const isNews = page && !isSameData(withNews(page, sold), { menuItems: page.menuItems, soldThen: page.soldThen });
  if (isNews) await change(userId, (now) => withNews(now, sold));
}

/** Shows one dish of the merchant's page at the price that they have left it on their kiosk. Never fails. */
export async function takePrice(userId: MemberId, { id, name }: MiniHomeMenuItem, unitPrice: number): Promise<void> {
  const isMeant = (item: MiniHomeMenuItem) => item.id === id && item.name === name;
  if (!(await loadMiniHomeDraft(userId))?.menuItems.some(isMeant)) return;
  await change(userId, ({ menuItems }) => ({
    menuItems: menuItems.map((item) => (isMeant(item) ? { ...item, unitPrice } : item)),
  }));
}
