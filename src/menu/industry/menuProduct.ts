import { textOf } from '@/core/values/read';
import { joinTexts } from './joinTexts';
import { type ContextSource, contextOf, scoreSignals } from './merchantImageContext';
import { FOOD_SIGNALS, NON_FOOD_SIGNALS } from './productSignals';
import type { IndustryVertical, ProductDomain, ProductType } from './productTypes';

export type SaasTier = 'basic' | 'standard' | 'premium';

/** What one item of a menu is, so that a software plan isn't shown as a dish. */
export interface MenuProductClassification {
  menuName: string;
  productType: ProductType;
  productDomain: ProductDomain;
  /** The merchant's. */
  vertical: IndustryVertical;
  saasTier: SaasTier | null;
  /** The whole name is the word for a plan's tier. */
  isPackageTier: boolean;
  confidence: number;
  foodImageAllowed: boolean;
}

export const PACKAGE_TIER_PATTERN =
  /^(?:베이직|basic|스탠다드|standard|프리미엄|premium|starter|pro|enterprise|lite|plus|vip)$/i;

const TIERS: readonly (readonly [words: RegExp, tier: SaasTier])[] = [
  [/베이직|basic|starter|lite/i, 'basic'],
  [/스탠다드|standard|plus|pro/i, 'standard'],
  [/프리미엄|premium|enterprise|vip/i, 'premium'],
];

const detectSaasTier = (name: string) => TIERS.find(([words]) => words.test(name))?.[1] ?? null;

/** Give a built context when several items are classified: building one weighs all evidence. */
export function classifyMenuProductType(name: string, source?: ContextSource): MenuProductClassification {
  const context = contextOf(source);
  const menuName = textOf(name);
  const nonFood = scoreSignals(joinTexts([menuName, context.combinedText]), NON_FOOD_SIGNALS);
  const food = scoreSignals(menuName, FOOD_SIGNALS);
  const isPackageTier = PACKAGE_TIER_PATTERN.test(menuName);
  const saasTier = detectSaasTier(menuName);

  let { productType, productDomain, confidence } = context;
  if (isPackageTier || saasTier) {
    productType = 'software';
    productDomain = 'non_food';
    confidence = Math.max(confidence, 0.85);
  } else if (nonFood.score > food.score) {
    productType = nonFood.productType;
    productDomain = 'non_food';
    confidence = Math.max(confidence, 0.7);
  } else if (food.score > 0 && context.productDomain !== 'non_food') {
    productType = 'food';
    productDomain = 'food';
  }
  if (context.productDomain === 'non_food' && productDomain !== 'non_food') {
    productType = context.productType;
    productDomain = 'non_food';
  }

  return {
    menuName,
    productType,
    productDomain,
    vertical: context.vertical,
    saasTier,
    isPackageTier,
    confidence,
    foodImageAllowed: productDomain === 'food' && productType === 'food',
  };
}
