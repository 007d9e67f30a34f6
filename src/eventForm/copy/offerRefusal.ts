import { wonOf } from '@/core/values/money';
import type { RegistrationForm } from '../formFields';
import { shownRate } from '../offer/discountRate';
import { isIncentivePackage } from '../offer/incentivePackages';
import { offerKindOf } from '../offer/offerSubject';
import { readPromotion } from '../offer/promotion';
import type { EventText } from '../textLimits';
import { otherOfferIn } from './offerInTexts';

const NAMES: Record<EventText, string> = { title: '이벤트 제목', copywrite: '홍보 문구', introduce: '상세 소개' };

/** Why customers shouldn't read this text beside the event's price; empty where they may. */
export function offerRefusal(field: EventText, form: RegistrationForm): string {
  // A package's own texts name what its Pay is worth.
  if (offerKindOf(form) === 'general' || isIncentivePackage(form.productName)) return '';
  const { label, paid } = readPromotion(form);
  const amounts = {
    origin: wonOf(form.originPrice),
    price: wonOf(paid),
    rate: label ? null : shownRate(form.salePercent),
  };
  const words = otherOfferIn(form, field, amounts);
  if (!words) return '';
  const difference = words.endsWith('원') ? '가격이 판매가격과 달라요' : '할인율이 정한 할인율과 달라요';
  return `${NAMES[field]}의 ${difference}. ‘${words}’ 부분을 고쳐 주세요.`;
}
