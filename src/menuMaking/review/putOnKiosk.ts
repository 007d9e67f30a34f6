import { ask, confirm, tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { wonText } from '@/core/values/money';
import { textOf } from '@/core/values/read';
import type { KioskReview } from '@/kiosk/kioskReview';
import { readRepresentativeId } from '@/kiosk/ownedKioskBoard';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { findDish, takeDish, withoutDishes } from '@/menu/findDish';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import { priceText } from '@/menu/menuPrice';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem } from '@/menu/miniHome';
import { inApprovalOrder } from './approvalTurn';
import { approveMenu } from './approveMenu';
import { askForOthers } from './keepOthers';
import { askForSoldOut } from './keepSoldOut';
import { reviewOf } from './reviewedMenu';

export const isOnSale = ({ name, unitPrice }: MiniHomeMenuItem) => !isUnnamed(name) && Boolean(unitPrice);

type Dish = Pick<KioskMenuItem, 'name' | 'unitPrice'>;

/** The kiosk's menu with the given items. Nothing is taken off it, and its own photos stay. */
export function joinKiosk(kiosk: readonly KioskMenuItem[], sold: readonly MiniHomeMenuItem[]): KioskMenuItem[] {
  const pictureOf = ({ imageUri, imageSource, imageDisclosure }: MiniHomeMenuItem) => ({
    ...{ imageUri, imageSource, imageDisclosure },
  });
  const factsOf = (
    { extra: { origin, ...extra } }: MiniHomeMenuItem,
    { extra: before }: Partial<KioskMenuItem> = {},
  ) => ({
    ...(textOf(origin) && { origin: textOf(origin) }),
    extra: { ...before, ...extra },
  });
  const added = [...sold];
  const known = kiosk.map((item) => {
    const again = takeDish(added, item);
    if (!again) return item;
    const picture = !item.imageUri && pictureOf(again);
    return { ...item, ...picture, ...factsOf(again, item), unitPrice: again.unitPrice ?? item.unitPrice };
  });
  const news = added.map((item) => {
    const { id, name, unitPrice, description, qtyAvailable } = item;
    return { id: `page-${id}`, name, unitPrice, description, qtyAvailable, ...pictureOf(item), ...factsOf(item) };
  });
  return [...known, ...news];
}

const tellOfFullKiosk = () =>
  tell(
    '키오스크가 가득 찼어요',
    `메뉴는 ${MAX_MENU_ITEMS}개까지 팔 수 있어요. 키오스크에서 하나를 빼고 다시 시도해 주세요.`,
  );

/**
 * Changes the menu of the kiosk as it is by then: another may have been approved while the merchant was asked about this
 * one. Null when that failed, which they have been told.
 */
const changeKiosk = (
  change: (kiosk: KioskMenuItem[]) => KioskMenuItem[],
  representative?: Dish,
): Promise<KioskReview | null> =>
  inApprovalOrder(async () => {
    const kioskJson = await findOwnedKioskMenu();
    const items = change(readKioskItems(kioskJson));
    if (items.length > MAX_MENU_ITEMS) {
      await tellOfFullKiosk();
      return null;
    }
    const representativeId = representative ? findDish(items, representative)?.id : readRepresentativeId(kioskJson);
    return approveMenu(reviewOf(items, { representativeId, kioskJson }), undefined);
  });

/** What the merchant wants of the kiosk's menu, which customers see at once: change it, leave it, or neither. */
async function askForKiosk(
  item: MiniHomeMenuItem,
  kiosk: readonly KioskMenuItem[],
): Promise<'change' | 'leave' | null> {
  const { name, unitPrice } = item;
  const known = findDish(kiosk, item);
  const price = priceText(unitPrice);
  if (known?.unitPrice) {
    if (known.unitPrice === unitPrice) return 'leave';
    const before = wonText(known.unitPrice);
    const choice = await ask(
      '키오스크 가격과 달라요',
      `키오스크의 ${name} 가격은 ${before}이에요. 이벤트를 얼마로 시작할까요?\n가격을 바꾸면 손님에게도 바로 그렇게 보여요.`,
      [{ text: '취소', style: 'cancel' }, { text: `${before} 그대로` }, { text: `${price}으로 바꾸기` }],
    );
    return choice === 1 ? 'leave' : choice === 2 ? 'change' : null;
  }
  if (!known && kiosk.length >= MAX_MENU_ITEMS) {
    await tellOfFullKiosk();
    return null;
  }
  const question = `이벤트는 키오스크에 있는 메뉴로 시작해요. ${name} 메뉴를 ${price}에 올리면 손님에게도 바로 보여요.`;
  return (await confirm('키오스크에 올릴까요?', question, { yes: '올리고 계속' })) ? 'change' : null;
}

/**
 * Sees to it that the kiosk sells one item of a menu, and answers the kiosk's; null when it can't or the merchant won't
 * have it. Where there is none yet it gets the whole menu.
 */
export async function putItemOnKiosk(
  menu: readonly MiniHomeMenuItem[],
  item: MiniHomeMenuItem,
): Promise<KioskReview | null> {
  const kioskJson = await findOwnedKioskMenu();
  const kiosk = readKioskItems(kioskJson);
  const wish = kiosk.length > 0 ? await askForKiosk(item, kiosk) : 'change';
  if (!wish) return null;
  if (wish === 'leave') return reviewOf(kiosk, { representativeId: readRepresentativeId(kioskJson), kioskJson });
  const sold = kiosk.length > 0 ? [item] : menu.filter(isOnSale);
  return changeKiosk((now) => joinKiosk(now, sold));
}

/**
 * The same for all of a menu that the merchant has just looked through, and one of which is to stand for the shop. They
 * say what becomes of the dishes that only the kiosk has, and of those that they have hidden there.
 */
export async function putMenuOnKiosk(
  listed: readonly MiniHomeMenuItem[],
  representative: Dish,
): Promise<KioskReview | null> {
  const kioskJson = await findOwnedKioskMenu();
  const kiosk = readKioskItems(kioskJson);
  const soldOut = await askForSoldOut(listed, kiosk, representative);
  if (!soldOut) return null;
  const menu = withoutDishes(
    listed,
    soldOut.map(({ item }) => item),
  );
  if (menu.every((item) => findDish(kiosk, item)?.unitPrice === item.unitPrice)) {
    return reviewOf(kiosk, { representativeId: findDish(kiosk, representative)?.id, kioskJson });
  }
  const kept = await askForOthers(kiosk, menu);
  if (!kept) return null;
  const gone = withoutDishes(kiosk, [...menu, ...kept]);
  return changeKiosk((now) => joinKiosk(withoutDishes(now, gone), menu), representative);
}
