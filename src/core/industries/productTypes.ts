export const PRODUCT_TYPES = {
  FOOD: 'food',
  SERVICE: 'service',
  SOFTWARE: 'software',
  EDUCATION: 'education',
  MEDICAL: 'medical',
  BEAUTY: 'beauty',
  TRAVEL: 'travel',
  INCENTIVE: 'incentive',
  MARKETING: 'marketing',
  ETC: 'etc',
} as const;

export type ProductType = (typeof PRODUCT_TYPES)[keyof typeof PRODUCT_TYPES];

export const INDUSTRY_VERTICALS = {
  CAFE: 'cafe',
  CHICKEN: 'chicken',
  PIZZA: 'pizza',
  KOREAN: 'korean',
  WESTERN: 'western',
  BEAUTY: 'beauty',
  MEDICAL: 'medical',
  EDUCATION: 'education',
  SAAS: 'saas',
  MARKETING: 'marketing',
  INCENTIVE: 'incentive_platform',
  TRAVEL: 'travel',
  GENERAL: 'general',
} as const;

/** The last three come from an industry alone: no picture rule asks for them by name. */
export type IndustryVertical =
  (typeof INDUSTRY_VERTICALS)[keyof typeof INDUSTRY_VERTICALS] | 'japanese' | 'chinese' | 'snack';

export type ProductDomain = 'food' | 'non_food' | 'unknown';
