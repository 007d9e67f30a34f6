import { readKioskItems } from '@/kiosk/readKioskItem';
import type { KioskMenuItem } from '@/menu/kioskMenuItem';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { isUnnamed } from '@/menu/menuName';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { applyMiniHomeToEventAtoms } from '../form/fromMiniHome';
import { readApprovedMenus } from '../offer/approvedMenus';
import { chooseKioskMenu } from '../offer/chooseKioskMenu';
import { approveMenu } from './approveMenu';
import { reviewOf } from './reviewedMenu';

const isOnSale = ({ name, unitPrice }: MiniHomeMenuItem) => !isUnnamed(name) && unitPrice > 0;

/** The kiosk's menu with what the page sells: nothing is taken off it, and a price on the page is the newer one. */
export function joinKiosk(kiosk: readonly KioskMenuItem[], sold: readonly MiniHomeMenuItem[]): KioskMenuItem[] {
  const pageOf = (name: string) => sold.find((item) => item.name === name);
  const known = kiosk.map((item) => ({ ...item, unitPrice: pageOf(item.name)?.unitPrice ?? item.unitPrice }));
  const added = sold.filter(({ name }) => !kiosk.some((item) => item.name === name));
  return [
    ...known,
    ...added.map(({ id, name, unitPrice, imageUri, description }) => ({
      ...{ id: `page-${id}`, name, unitPrice, imageUri, description },
      ...{ storeEnabled: true, pickupEnabled: true },
    })),
  ];
}

/**
 * Goes on with the page of the shop. An event sells what the kiosk shows, so the menu is put there first. False when
 * that failed, which the merchant has been told; the form is as it was then.
 */
export async function takeMiniHome(page: MiniHomePayload): Promise<boolean> {
  const sold = page.menuItems.filter(isOnSale);
  if (sold.length === 0) {
    applyMiniHomeToEventAtoms(page);
    return true;
  }
  const kioskJson = await findOwnedKioskMenu();
  const approved = await approveMenu(reviewOf(joinKiosk(readKioskItems(kioskJson), sold), { kioskJson }), undefined);
  if (!approved) return false;
  applyMiniHomeToEventAtoms(page);
  const { menus } = readApprovedMenus({ menus: approved.editableMenuItems });
  const hero = menus.find(({ name }) => name === sold[0]?.name);
  if (hero) chooseKioskMenu(hero);
  return true;
}
