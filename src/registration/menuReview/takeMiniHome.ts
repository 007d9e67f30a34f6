import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import type { EventForm } from '@/kiosk/eventForm';
import { readRepresentativeId } from '@/kiosk/ownedKioskBoard';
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
  const items = sold.map(({ id, name, unitPrice, description, ...picture }): KioskMenuItem => {
    const known: Partial<KioskMenuItem> & { id: string } = kiosk.find((item) => item.name === name) ?? {
      id: `page-${id}`,
      description,
      ...ON_SALE,
    };
    const { imageUri, imageSource, imageDisclosure } = picture;
    // What the kiosk says of its own picture doesn't hold for another one.
    const isOther = imageUri && imageUri !== known.imageUri;
    return { ...known, name, unitPrice, ...(isOther && { imageUri, imageSource, imageDisclosure }) };
  });
  return [...items, ...kiosk.filter(({ name }) => !sold.some((item) => item.name === name))];
}

/** Puts what the page sells on the kiosk, and answers its whole menu; null when that failed. */
async function putOnKiosk(page: MiniHomePayload): Promise<MiniHomeMenuItem[] | null> {
  const sold = page.menuItems.filter(isOnSale);
  if (sold.length === 0) return [];
  const kioskJson = await findOwnedKioskMenu();
  const representativeId = readRepresentativeId(kioskJson);
  const review = reviewOf(joinKiosk(readKioskItems(kioskJson), sold), { representativeId, kioskJson });
  const approved = await approveMenu(review, undefined);
  return approved && readApprovedMenus({ menus: approved.editableMenuItems }).menus;
}

/** An event sells what the kiosk shows at the price that stands there. */
function chooseOnKiosk(menus: readonly MiniHomeMenuItem[], wanted: MiniHomeMenuItem | undefined): void {
  const menu = menus.find(({ name }) => name === wanted?.name);
  if (menu) chooseKioskMenu(menu);
}

export async function takeMiniHome(
  page: MiniHomePayload,
  { item = page.menuItems.find(isOnSale), returnParams }: Parameters<EventForm['takeMiniHome']>[1],
): Promise<EventAddRouteParams | null> {
  const menus = await putOnKiosk(page);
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
  const menus = readAtom(isAdvertiserState) === true ? await putOnKiosk(page) : [];
  if (!menus) return false;
  applyKioskMenuItemToEventAtoms(item);
  writeForm({ category: resolveEventCategoryFromMiniHome(page.categoryKey) });
  chooseOnKiosk(menus, item);
  return true;
}
