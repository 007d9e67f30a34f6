import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { writeForm } from '@/eventForm/formFields';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import {
  applyKioskMenuItemToEventAtoms,
  applyMiniHomeToEventAtoms,
  resolveEventCategoryFromMiniHome,
} from '@/eventForm/prefill/fromMiniHome';
import { isRegistrationUnderWay, readEventAddParams } from '@/eventForm/routeParams';
import type { EventPart } from '@/kiosk/eventPart';
import type { KioskReview } from '@/kiosk/kioskReview';
import { findDish } from '@/menu/findDish';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { soldAs } from '@/menuMaking/review/listedMenu';
import { isOnSale, putItemOnKiosk } from '@/menuMaking/review/putOnKiosk';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** An event sells what the kiosk shows at the price that stands there. */
function chooseOnKiosk(kiosk: KioskReview | undefined, wanted: MiniHomeMenuItem | undefined): void {
  const sold = kiosk && wanted && soldAs(kiosk, wanted);
  const menu = sold && findDish(readApprovedMenus({ menus: kiosk.editableMenuItems }).menus, sold);
  if (!menu) return;
  // The price on the page may differ. Left in the form, it would count as typed by the merchant, against the kiosk's.
  applyKioskMenuItemToEventAtoms(menu);
  chooseKioskMenu(menu);
}

export async function takeMiniHome(
  page: MiniHomePayload,
  { item = page.menuItems.find(isOnSale), returnParams }: Parameters<EventPart['takeMiniHome']>[1],
): Promise<EventAddRouteParams | null> {
  const kiosk = item ? await putItemOnKiosk(page, item) : undefined;
  if (kiosk === null) return null;
  applyMiniHomeToEventAtoms(page);
  chooseOnKiosk(kiosk, item);
  return {
    ...(returnParams ?? readEventAddParams({ resumeKioskSelection: true })),
    // After a reload the step has to bring its draft back first.
    resumeEventAddParams: isRegistrationUnderWay() ? undefined : true,
  };
}

export async function takeMiniHomeItem(page: MiniHomePayload, item: MiniHomeMenuItem): Promise<boolean> {
  // Without a shop there is no kiosk yet to put the item on.
  const kiosk = readAtom(isAdvertiserState) === true ? await putItemOnKiosk(page, item) : undefined;
  if (kiosk === null) return false;
  applyKioskMenuItemToEventAtoms(item);
  writeForm({ category: resolveEventCategoryFromMiniHome(page) });
  chooseOnKiosk(kiosk, item);
  return true;
}
