import { menuIdOf } from '@/core/records/kioskMenuItem';
import type { KioskSourceMenu, KnownDish } from '@/core/wire/rest/kioskSource';
import { writeForm } from '@/eventForm/formFields';
import { proposeMenu, readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { applyAiOnboardingPrefill } from '@/eventForm/prefill/aiOnboardingPrefill';
import { fittingTitle } from '@/eventForm/title/compactTitle';
import type { EventPart } from '@/kiosk/eventPart';
import { isExample } from '@/kiosk/intake/menuCandidates';
import { introductionOfBoard, type PhotoOrderboardEventDraft, titleOfBoard } from '@/kiosk/intake/photoOrderboardEvent';
import { readMenuItem } from '@/menu/miniHome';
import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';
import { knownFrom, soldAs } from '@/menuMaking/review/listedMenu';
import { menuForEvent } from '@/menuMaking/review/menuForEvent';
import { findMerchant, withIndustry } from '@/menuMaking/review/merchant';
import { putMenuOnKiosk } from '@/menuMaking/review/putOnKiosk';
import { renewMiniHome } from '@/menuMaking/review/renewMiniHome';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { beginFromKiosk } from './beginFromKiosk';

/** Begins an event about the kiosk's own menu. */
export const beginKioskEvent = (params: RegistrationStart) =>
  beginFromKiosk(() => applyAiOnboardingPrefill(params), params);

/** A menu of the board as the kiosk sells it: customers are told as well that its picture is no photo. */
const soldItem = (menu: KioskSourceMenu) => ({ ...readMenuItem(menu, 0, true), ...(isExample(menu) && AI_PICTURE) });

/**
 * Begins an event about a finished order board, which customers find on the kiosk from then on. Null when the merchant
 * won't have it there, or was told why it can't be.
 */
export async function startFromOrderboard(
  event: PhotoOrderboardEventDraft,
  knownDishes: readonly KnownDish[] | undefined,
): ReturnType<EventPart['startFromOrderboard']> {
  const { menus: board, ...origin } = event.routeParams;
  const representative = soldItem(event.representative);
  const listed = board.map(soldItem);
  const kiosk = await putMenuOnKiosk(listed, representative, knownDishes);
  if (!kiosk) return null;
  const merchant = await findMerchant(kiosk.kioskJson);
  void renewMiniHome(kiosk, merchant);
  // The kiosk may call it otherwise by now.
  const subject = soldAs(kiosk, representative);
  // The steps write their proposals about the first menu, so the event's own has to come first.
  const menus = [...kiosk.editableMenuItems]
    .sort((one, other) => Number(other === subject) - Number(one === subject))
    // The server takes no event about a menu that it knows by another number.
    .map((item) => ({ ...item, id: menuIdOf(item) }));
  const review = { ...kiosk, editableMenuItems: menus, approvedIds: subject ? [menuIdOf(subject)] : [] };
  const params = { ...origin, ...menuForEvent({ merchant, review: withIndustry(review, merchant) }) };
  const introduce = introductionOfBoard(menus.length);
  const form = { ...fieldsOfKind('menu'), title: fittingTitle(titleOfBoard(subject ?? representative)), introduce };
  const fillForm = () => {
    writeForm(form);
    proposeMenu(readApprovedMenus(params).representative);
  };
  return { params: await beginFromKiosk(fillForm, params), knownDishes: knownFrom(kiosk, listed, knownDishes) };
}
