import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { confirm, tell, toast } from '@/core/notice';
import { menuIdOf } from '@/core/records/kioskMenuItem';
import type { KnownDish } from '@/core/wire/rest/kioskSource';
import type { KioskReview } from '@/kiosk/kioskReview';
import { takePrice } from '@/kiosk/miniHome/followKiosk';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { findDish } from '@/menu/findDish';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import { priceText } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem, type MiniHomePayload } from '@/menu/miniHome';
import { tellUnsaved } from './approveMenu';
import { keepAsOwn } from './keepAsOwn';
import { reviewOfList, soldAs } from './listedMenu';
import { sellMenu } from './sellMenu';

export const isOnSale = ({ name, unitPrice }: MiniHomeMenuItem) => !isUnnamed(name) && Boolean(unitPrice);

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
  const kioskJson = await findOwnedKioskMenu();
  const kiosk = readKioskItems(kioskJson);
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
  const before = noted ?? (known?.unitPrice ? undefined : known);
  const review = await reviewOfList({
    listed: kiosk.length > 0 ? [item] : menuItems.filter(isOnSale),
    subject: item,
    // The page says nothing of the kiosk's other dishes.
    knownDishes: before ? [{ ...before, boardMenuId: item.id }] : [],
    kioskJson,
    isTyped: true,
  });
  const approved = await sellMenu(review, { skipsKnown: true });
  const price = approved && soldAs(approved, item)?.unitPrice;
  // Its merchant has said what it costs: they aren't asked again.
  if (typeof price === 'number' && price !== item.unitPrice) await takePrice(readAtom(idState), item, price);
  return approved;
}

/** The same for all of an order board that the merchant has looked through, with what it has known of the kiosk. */
export async function putMenuOnKiosk(
  listed: readonly MiniHomeMenuItem[],
  subject: Pick<MiniHomeMenuItem, 'id'>,
  knownDishes?: readonly KnownDish[],
): Promise<KioskReview | null> {
  const kioskJson = await findOwnedKioskMenu().catch(() => undefined);
  if (kioskJson === undefined) {
    tellUnsaved();
    return null;
  }
  const board = await reviewOfList({ listed, subject, knownDishes, kioskJson });
  const sold = await sellMenu(board, { skipsKnown: true });
  if (!sold) return null;
  await keepAsOwn(sold);
  const count = listed.filter((one) => !soldAs(sold, one)).length;
  if (count > 0) toast(`숨겨 둔 메뉴 ${count}개는 그대로 숨겼어요. ‘메뉴 고치기’에서 다시 팔 수 있어요.`);
  return sold;
}
