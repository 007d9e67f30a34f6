import { industrySelling } from '@/core/industries/findIndustry';
import { INDUSTRY_CATEGORY_DEFS, sellsFood } from '@/core/industries/industryCategories';
import type { IndustryVertical, ProductDomain, ProductType } from '@/core/industries/productTypes';
import { textOf } from '@/core/values/read';
import { type ContextSource, contextOf, domainOf } from './merchantImageContext';

export type SaasTier = 'basic' | 'standard' | 'premium';

/** What one item of a menu is, so that a software plan isn't shown as a dish. */
export interface MenuProductClassification {
  menuName: string;
  productType: ProductType;
  productDomain: ProductDomain;
  vertical: IndustryVertical;
  /** Of a software plan. */
  saasTier: SaasTier | null;
  confidence: number;
  foodImageAllowed: boolean;
}

const TIERS: readonly (readonly [words: RegExp, tier: SaasTier])[] = [
  [/베이직|basic|starter|lite/i, 'basic'],
  [/스탠다드|standard|plus|pro/i, 'standard'],
  [/프리미엄|premium|enterprise|vip/i, 'premium'],
];

const detectSaasTier = (name: string) => TIERS.find(([words]) => words.test(name))?.[1] ?? null;

/**
 * An item is what its own name says, or else what its merchant sells. Only a kitchen that its owner has named as one
 * sells nothing but food, whatever a "전기구이" sounds like. Give a built context when several items are classified:
 * building one weighs all evidence.
 */
export function classifyMenuProductType(name: string, source?: ContextSource): MenuProductClassification {
  const context = contextOf(source);
  const menuName = textOf(name);
  const told = industrySelling(menuName);
  const isKitchens = context.isConfirmed && context.productDomain === 'food';
  const own = told && isKitchens && !sellsFood(told) ? null : told;
  const { productType, vertical } = own ? INDUSTRY_CATEGORY_DEFS[own] : context;
  const productDomain = own ? domainOf(productType) : context.productDomain;
  return {
    menuName,
    productType,
    productDomain,
    vertical,
    saasTier: productType === 'software' ? detectSaasTier(menuName) : null,
    confidence: own ? Math.max(context.confidence, 0.7) : context.confidence,
    foodImageAllowed: productDomain === 'food',
  };
}
