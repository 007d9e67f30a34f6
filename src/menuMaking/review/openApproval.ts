import { approvesKiosks } from '@/core/config/abilities';
import { readRecord, readRows, readText } from '@/core/values/read';
import { readForm } from '@/eventForm/formFields';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** The finished board of a registration that begins with its shop's menu; null while it has none. */
function boardOf(params: EventAddRouteParams, kioskAlreadyApproved: boolean) {
  const kiosk = readRecord(params, 'kioskDraft');
  const menuItems = readRows(kiosk, 'menuItems');
  if (!approvesKiosks || menuItems.length === 0) return null;
  return {
    ...({ approvalMode: true, kioskAlreadyApproved, catalogType: 'menu', menuItems } as const),
    storeName: readText(kiosk, 'businessName') || readForm().businessName || '내 판매판',
    intro: kioskAlreadyApproved
      ? '상품을 선택하고 주문 수량과 결제 금액을 확인해 주세요.'
      : '상품을 선택하고 주문 수량과 수령 방법, 결제 금액을 확인해 주세요.',
    address: readText(kiosk, 'address'),
    phone: readText(kiosk, 'phone'),
    logoUri: readText(kiosk, 'logoUri'),
    representativeMenuName: readText(params.selectedMainItem, 'name'),
    analysisRunKey: params.analysisRunKey,
    eventAddRouteParams: params,
  };
}

/** Shows the owner their finished board, from which the event begins. Where no server keeps their yes, it begins at once. */
export function openApproval(navigation: Navigation, params: EventAddRouteParams): void {
  const board = boardOf(params, false);
  const { analysisRunKey } = params;
  const control = { eventAddNavDirection: 'forward', resumeEventAddParams: true } as const;
  if (board) navigation.navigate('CustomerKioskScreen', board);
  else navigation.push(...wayToFirstStep({ from: 'kiosk_approved', analysisRunKey, ...control }));
}

/** From the first step back to the approved board, or to the menu that it follows. */
export function returnToKiosk(navigation: Navigation, params: EventAddRouteParams): void {
  const board = boardOf(params, true);
  if (board) navigation.popTo('CustomerKioskScreen', board);
  else navigation.popTo('EventAdd0_5Analyze', { ...params, from: 'kiosk_approved' });
}
