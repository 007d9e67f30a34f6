import { isMissing } from '@/core/values/read';
import { locationShowRange } from '@/eventForm/categories';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { proposeForm, readForm, writeForm } from '@/eventForm/formFields';
import { notePriceOfKiosk } from '@/eventForm/offer/chooseKioskMenu';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import {
  applyKioskMenuItemToEventAtoms,
  resolveEventCategoryFromMiniHome,
  textsOf,
} from '@/eventForm/prefill/fromMiniHome';
import { buildEventAddNextNavParams, FROM_MARKET, writeEventAddParams } from '@/eventForm/routeParams';
import { pointOfAddress } from '@/location/geocoding';
import type { MenuBoard } from '@/menu/waiting/readMenuBoard';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const FORWARD: EventAddRouteParams = {
  ...FROM_MARKET,
  electionMode: false,
  eventAddNavDirection: 'forward',
};

/** What the first step is opened with by an advertiser who rather types. */
export function startByHand(params: EventAddRouteParams): EventAddRouteParams {
  const next = buildEventAddNextNavParams(params, FORWARD);
  writeEventAddParams(next);
  return next;
}

/**
 * Makes an event of the first menu on the board, and answers what the step of the offer is opened with. What is known
 * of the shop already stays: a photo may show it under an old name. An address counts only with its point on the map.
 */
export async function startFromBoard(
  { shop, kiosk }: MenuBoard,
  params: EventAddRouteParams,
): Promise<EventAddRouteParams> {
  const businessName = readForm().businessName || shop.businessName;
  const texts = textsOf({ ...shop, businessName });
  writeForm({
    ...fieldsOfKind('menu'),
    category: resolveEventCategoryFromMiniHome(shop),
    locationShowRange: locationShowRange[0],
    ...texts,
  });
  const [hero] = shop.menuItems;
  if (hero) applyKioskMenuItemToEventAtoms(hero);
  noteMenuTexts(texts);
  if (hero?.unitPrice) notePriceOfKiosk();
  proposeForm({ businessName, name: businessName, host: businessName, organizer: businessName });
  if (shop.address && isMissing(readForm().adress)) {
    const coordinate = await pointOfAddress(shop.address);
    if (coordinate) writeForm({ adress: shop.address, coordinate });
  }
  const next = buildEventAddNextNavParams(params, {
    ...FORWARD,
    rm_submit_source: 'eventadd0_menu_scan',
    kioskPrefill: kiosk ?? undefined,
  });
  writeEventAddParams(next);
  return next;
}
