import { readText } from '@/core/values/read';
import type { KioskApprovalParams } from '@/kiosk/routes';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { readForm } from '../form/formFields';

function approvalOf(params: EventAddRouteParams): KioskApprovalParams {
  const { businessName, logo } = readForm();
  const fromStore = (name: 'address' | 'phone') => readText(params.storeInfo, name) || readText(params, name);
  return {
    storeName: readText(params.storeInfo, 'businessName') || businessName || '내 판매판',
    intro: '상품을 선택하고 주문 수량과 결제 금액을 확인해 주세요.',
    address: fromStore('address'),
    phone: fromStore('phone'),
    menuItems: params.menus ?? params.menuItems ?? [],
    itemImages: params.itemImages ?? {},
    heroImages: params.heroImages ?? [],
    promoImages: params.promoImages ?? [],
    previewMode: false,
    catalogType: params.catalogType || 'incentive_package',
    logoUri: params.logoUri || logo,
    approvalMode: true,
    kioskAlreadyApproved: true,
    analysisRunKey: params.analysisRunKey ?? '',
    eventAddRouteParams: {
      ...params,
      from: 'kiosk_approved',
      eventAddNavDirection: 'forward',
      resumeEventAddParams: true,
    },
  };
}

/** Puts the approved menu in the place of the first step, which follows on it again. */
export const returnToKiosk = (navigation: Navigation, params: EventAddRouteParams): void =>
  navigation.replace('CustomerKioskScreen', approvalOf(params));
