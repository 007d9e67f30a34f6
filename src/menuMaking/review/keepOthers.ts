import { ask, confirm } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { withParticle } from '@/core/values/withParticle';
import type { HiddenItem } from '@/kiosk/kioskReview';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { withoutDishes } from '@/menu/findDish';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { askForSoldOut } from './keepSoldOut';
import { shownName } from './reviewedMenu';

/** Which dishes of the kiosk stay beside a new menu that lacks them; null when its owner would rather leave all as it is. */
export async function askForOthers(
  kiosk: readonly KioskMenuItem[],
  menu: readonly Pick<KioskMenuItem, 'name'>[],
): Promise<KioskMenuItem[] | null> {
  const others = withoutDishes(kiosk, menu);
  const [first] = others;
  if (!first) return [];
  const more = others.length > 1 ? ` 외 ${others.length - 1}개` : '';
  const missing = `지금 손님에게 보이는 ${withParticle(`‘${shownName(first)}’${more}`, '이/가')} 새 메뉴에는 없어요.`;
  const replace = { text: '새 메뉴로 바꾸기', style: 'destructive' } as const;
  const cancel = { text: '취소', style: 'cancel' } as const;
  if (others.length + menu.length > MAX_MENU_ITEMS) {
    const full = `${missing} 메뉴는 ${MAX_MENU_ITEMS}개까지 팔 수 있어서 함께 둘 수 없어요.`;
    return (await ask('주문판에 다른 메뉴가 있어요', full, [replace, cancel])) === 0 ? [] : null;
  }
  const question = `${missing} 함께 둘까요?`;
  const choice = await ask('주문판에 다른 메뉴가 있어요', question, [{ text: '함께 두기' }, replace, cancel]);
  if (choice === 0) return others;
  return choice === 1 ? [] : null;
}

/**
 * A menu that began without the kiosk takes the place of what is there. Its owner says which of the dishes that would go
 * shall stay, and which of those that were hidden there; null when they'd rather not save it now. The `kiosk` is what
 * they were asked about.
 */
export async function keepOfKiosk(
  menu: readonly KioskMenuItem[],
): Promise<{ kiosk: KioskMenuItem[]; others: KioskMenuItem[]; soldOut: HiddenItem[] } | null> {
  let kiosk: KioskMenuItem[];
  try {
    kiosk = readKioskItems(await findOwnedKioskMenu());
  } catch {
    const text = '저장하면 지금 주문판에 있는 메뉴가 이 메뉴로 바뀔 수 있어요. 저장할까요?';
    if (!(await confirm('지금 주문판을 확인하지 못했어요', text, { yes: '저장' }))) return null;
    kiosk = [];
  }
  const soldOut = await askForSoldOut(menu, kiosk);
  if (!soldOut) return null;
  const hidden = soldOut.map(({ item }) => item);
  const others = await askForOthers(kiosk, withoutDishes(menu, hidden));
  return others && { kiosk, others, soldOut };
}
