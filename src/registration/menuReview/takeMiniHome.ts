import { readText } from '@/core/values/read';
import { readKioskItems } from '@/kiosk/readKioskItem';
import type { KioskMenuItem } from '@/menu/kioskMenuItem';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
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

/** The kiosk's menu with what the page sells, which comes first. Nothing is taken off it. */
export function joinKiosk(kiosk: readonly KioskMenuItem[], sold: readonly MiniHomeMenuItem[]): KioskMenuItem[] {
  const items = sold.map(({ id, name, unitPrice, imageUri, description }): KioskMenuItem => {
    const known: Partial<KioskMenuItem> & { id: string } = kiosk.find((item) => item.name === name) ?? {
      id: `page-${id}`,
      description,
      ...ON_SALE,
    };
    return { ...known, name, unitPrice, imageUri: imageUri ?? known.imageUri };
  });
  return [...items, ...kiosk.filter(({ name }) => !sold.some((item) => item.name === name))];
}

/** An event sells what the kiosk shows, so the menu is put there first. False when that failed. */
async function takeMenu(page: MiniHomePayload): Promise<boolean> {
  const sold = page.menuItems.filter(isOnSale);
  if (sold.length === 0) {
    applyMiniHomeToEventAtoms(page);
    return true;
  }
  const kioskJson = await findOwnedKioskMenu();
  const representativeId = readText(kioskJson, 'representativeMenuId', 'representative_menu_id', 'hero_item');
  const review = reviewOf(joinKiosk(readKioskItems(kioskJson), sold), { representativeId, kioskJson });
  const approved = await approveMenu(review, undefined);
  if (!approved) return false;
  applyMiniHomeToEventAtoms(page);
  const { menus } = readApprovedMenus({ menus: approved.editableMenuItems });
  const hero = menus.find(({ name }) => name === sold[0]?.name);
  if (hero) chooseKioskMenu(hero);
  return true;
}

export async function takeMiniHome(
  page: MiniHomePayload,
  returnParams: EventAddRouteParams = readEventAddParams({ resumeKioskSelection: true }),
): Promise<EventAddRouteParams | null> {
  // After a reload the step has to bring its draft back first.
  const resumeEventAddParams = isRegistrationUnderWay() ? undefined : true;
  return (await takeMenu(page)) ? { ...returnParams, resumeEventAddParams } : null;
}

export function takeMiniHomeItem(page: MiniHomePayload, item: MiniHomeMenuItem): void {
  applyKioskMenuItemToEventAtoms(item);
  writeForm({ category: resolveEventCategoryFromMiniHome(page.categoryKey) });
}
