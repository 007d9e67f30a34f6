import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { ask, confirm, tell } from '@/core/notice';
import { wonText } from '@/core/values/money';
import type { EventForm } from '@/kiosk/eventForm';
import { readRepresentativeId } from '@/kiosk/ownedKioskBoard';
import { readKioskItems } from '@/kiosk/readKioskItem';
import type { KioskMenuItem } from '@/menu/kioskMenuItem';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import { MAX_MENU_ITEMS, type MiniHomeMenuItem, type MiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { writeForm } from '../form/formFields';
import {
  applyKioskMenuItemToEventAtoms,
  applyMiniHomeToEventAtoms,
  resolveEventCategoryFromMiniHome,
} from '../form/fromMiniHome';
import { isRegistrationUnderWay, readEventAddParams } from '../funnel/routeParams';
import { readApprovedMenus } from '../offer/approvedMenus';
import { chooseKioskMenu } from '../offer/chooseKioskMenu';
import { approveMenu } from './approveMenu';
import { reviewOf } from './reviewedMenu';

const isOnSale = ({ name, unitPrice }: MiniHomeMenuItem) => !isUnnamed(name) && unitPrice > 0;

const ON_SALE = { storeEnabled: true, pickupEnabled: true };

/** The kiosk's menu with the given items of the page. Nothing is taken off it, and its own photos stay. */
export function joinKiosk(kiosk: readonly KioskMenuItem[], sold: readonly MiniHomeMenuItem[]): KioskMenuItem[] {
  const pictureOf = ({ imageUri, imageSource, imageDisclosure }: MiniHomeMenuItem) => ({
    ...{ imageUri, imageSource, imageDisclosure },
  });
  const known = kiosk.map((item) => {
    const again = sold.find(({ name }) => name === item.name);
    return again ? { ...item, ...(!item.imageUri && pictureOf(again)), unitPrice: again.unitPrice } : item;
  });
  const added = sold
    .filter(({ name }) => !kiosk.some((item) => item.name === name))
    .map((item) => {
      const { id, name, unitPrice, description } = item;
      return { id: `page-${id}`, name, unitPrice, description, ...pictureOf(item), ...ON_SALE };
    });
  return [...known, ...added];
}

/** What the merchant wants of the kiosk's menu, which customers see at once: change it, leave it, or neither. */
async function askForKiosk(
  { name, unitPrice }: MiniHomeMenuItem,
  kiosk: readonly KioskMenuItem[],
): Promise<'change' | 'leave' | null> {
  const known = kiosk.find((item) => item.name === name);
  const price = wonText(unitPrice);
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
    await tell(
      '키오스크가 가득 찼어요',
      `메뉴는 ${MAX_MENU_ITEMS}개까지 팔 수 있어요. 키오스크에서 하나를 빼고 다시 시도해 주세요.`,
    );
    return null;
  }
  const question = `이벤트는 키오스크에 있는 메뉴로 시작해요. ${name} 메뉴를 ${price}에 올리면 손님에게도 바로 보여요.`;
  return (await confirm('키오스크에 올릴까요?', question, { yes: '올리고 계속' })) ? 'change' : null;
}

/**
 * Sees to it that the kiosk sells the item, and answers its whole menu; null when it can't or the merchant won't have it.
 * Where there is no menu yet it gets that of the page.
 */
async function putOnKiosk(page: MiniHomePayload, item: MiniHomeMenuItem): Promise<MiniHomeMenuItem[] | null> {
  const kioskJson = await findOwnedKioskMenu();
  const kiosk = readKioskItems(kioskJson);
  const wish = kiosk.length > 0 ? await askForKiosk(item, kiosk) : 'change';
  if (!wish) return null;
  if (wish === 'leave') return readApprovedMenus({ menus: kiosk }).menus;
  const sold = kiosk.length > 0 ? [item] : page.menuItems.filter(isOnSale);
  const representativeId = readRepresentativeId(kioskJson);
  const approved = await approveMenu(reviewOf(joinKiosk(kiosk, sold), { representativeId, kioskJson }), undefined);
  return approved && readApprovedMenus({ menus: approved.editableMenuItems }).menus;
}

/** An event sells what the kiosk shows at the price that stands there. */
function chooseOnKiosk(menus: readonly MiniHomeMenuItem[], wanted: MiniHomeMenuItem | undefined): void {
  const menu = menus.find(({ name }) => name === wanted?.name);
  if (!menu) return;
  // The page's price would count as one that the merchant has typed against the kiosk's.
  applyKioskMenuItemToEventAtoms(menu);
  chooseKioskMenu(menu);
}

export async function takeMiniHome(
  page: MiniHomePayload,
  { item = page.menuItems.find(isOnSale), returnParams }: Parameters<EventForm['takeMiniHome']>[1],
): Promise<EventAddRouteParams | null> {
  const menus = item ? await putOnKiosk(page, item) : [];
  if (!menus) return null;
  applyMiniHomeToEventAtoms(page);
  chooseOnKiosk(menus, item);
  return {
    ...(returnParams ?? readEventAddParams({ resumeKioskSelection: true })),
    // After a reload the step has to bring its draft back first.
    resumeEventAddParams: isRegistrationUnderWay() ? undefined : true,
  };
}

export async function takeMiniHomeItem(page: MiniHomePayload, item: MiniHomeMenuItem): Promise<boolean> {
  // Who has no shop yet gets a kiosk with it.
  const menus = readAtom(isAdvertiserState) === true ? await putOnKiosk(page, item) : [];
  if (!menus) return false;
  applyKioskMenuItemToEventAtoms(item);
  writeForm({ category: resolveEventCategoryFromMiniHome(page.categoryKey) });
  chooseOnKiosk(menus, item);
  return true;
}
