import { toast } from '@/core/notice';
import { readForm } from '@/eventForm/formFields';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { injectEventKindToNavParams } from '@/eventForm/prefill/detectEventKind';
import { FROM_MARKET, isRegistrationUnderWay, writeEventAddParams } from '@/eventForm/routeParams';
import type { KioskReview } from '@/kiosk/kioskReview';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { type ApprovedMenu, menuForEvent } from './menuForEvent';
import type { MenuTask } from './menuTask';
import { openApproval } from './openApproval';

/** The approved menu, in place of what it was made from. */
function withMenu(params: EventAddRouteParams, approved: ApprovedMenu): EventAddRouteParams {
  const { manualMenuMode, manualMenuText, imageUri, imageUris, returnTo, analysisPayload, ...others } = params;
  return { ...others, ...menuForEvent(approved) };
}

/** The event's own menu may have got another name or price. */
function renewChosenMenu(menus: KioskReview['editableMenuItems']): void {
  const chosen = readApprovedMenus({ menus }).menus.find(({ id }) => id === readForm().canonicalSubject?.subjectId);
  if (chosen) chooseKioskMenu(chosen);
}

/** Leads on from the approved menu: to what it was wanted for. */
export function goOnWithMenu(
  navigation: Navigation,
  { purpose, runKey }: MenuTask,
  params: EventAddRouteParams,
  approved: ApprovedMenu,
): void {
  const { returnTo } = params;
  const menus = approved.review.editableMenuItems;
  if (purpose === 'event') {
    const start = { ...FROM_MARKET, from: 'kiosk_approved', fromEventAdd05Analyze: true };
    const began = injectEventKindToNavParams({ ...withMenu(params, approved), ...start }, { menuItems: menus });
    const event = { ...began, analysisRunKey: runKey };
    writeEventAddParams(event);
    openApproval(navigation, event);
  } else if (returnTo && returnTo !== 'Home') {
    renewChosenMenu(menus);
    // After a reload the step has to bring its draft back first.
    const resumeEventAddParams = isRegistrationUnderWay() ? undefined : true;
    navigation.popTo(returnTo, { ...withMenu(params, approved), resumeEventAddParams });
  } else {
    toast('주문판을 저장했어요.');
    // After a reload it doesn't lie beneath.
    navigation.popTo('MerchantKioskPreview');
  }
}
