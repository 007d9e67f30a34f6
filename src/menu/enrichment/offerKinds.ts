import { industrySelling } from '@/core/industries/findIndustry';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { amountsIn } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import { PACKAGE_TIER_PATTERN } from '../industry/classifyIndustry';

/** The first row with a word of the name decides. */
const PRODUCT_TYPES: readonly (readonly [words: RegExp, type: string])[] = [
  [/^스타터$|패키지|package/i, 'package'],
  [/쿠폰|coupon|바우처|voucher/i, 'voucher'],
  [/기프티콘|기프트|gift/i, 'gifticon'],
  [/예약|reservation/i, 'reservation'],
  [/멤버십|membership/i, 'membership'],
  [/티켓|ticket/i, 'ticket'],
];

export function inferProductType(name: string): string {
  if (!name) return 'service';
  if (PACKAGE_TIER_PATTERN.test(name)) return 'package';
  const industry = industrySelling(name);
  // Whatever else is on a menu is food.
  return (
    PRODUCT_TYPES.find(([words]) => words.test(name))?.[1] ?? getIndustryCategoryDef(industry)?.productType ?? 'food'
  );
}

const PROMOTION_TYPES: readonly (readonly [words: RegExp, type: string])[] = [
  [/1\+1|원플러스원|하나 더|one plus one/i, 'buy1_get1'],
  [/2\+1|투플러스원|two plus one/i, 'buy2_get1'],
  // Noodles of 100% buckwheat have their price.
  [new RegExp(`${REDUCTION}|discount|(?<!100\\s*)(?:%|퍼센트)|sale`, 'i'), 'discount'],
  [/쿠폰|coupon/i, 'coupon'],
  [/사은품|증정|선물|gift|무료 제공/i, 'gift'],
  [/적립|포인트|point|마일리지/i, 'point'],
  [/캐시백|cashback|현금 환급/i, 'cashback'],
  [/바우처|voucher/i, 'voucher'],
  [/한정|제한|limited|특별/i, 'limited'],
];

/** Empty where the text promises nothing. */
export const inferPromotionType = (text: string): string =>
  PROMOTION_TYPES.find(([words]) => words.test(text))?.[1] ?? '';

/** A percentage or, above 100, an amount in won; 0 where none is named. */
export const extractPromotionValue = (text: string): number =>
  amountsIn(text).find(({ role }) => role === 'rate' || role === 'takenOff')?.figure ?? 0;
