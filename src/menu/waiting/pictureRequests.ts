/*
 * Turns a menu item and its shop into words for finding or making a picture. Both exported
 * builders start with readRequest, which settles the name, the context and the product class, and
 * then branch on foodImageAllowed. Food gets queries and a prompt of its own; anything else goes
 * by product type and, where there is one, by software tier. Queries come out trimmed, distinct
 * and limited in number.
 */
import type { ProductType } from '@/core/industries/productTypes';
import { textOf } from '@/core/values/read';
import { PACKAGE_TIER_PATTERN } from '../industry/classifyIndustry';
import { classifyMenuProductType, type MenuProductClassification, type SaasTier } from '../industry/menuProduct';
import { type ContextSource, contextOf, type MerchantImageContext } from '../industry/merchantImageContext';
import { DRINK_QUERY_RULES } from './drinkQueries';

/** Which item a picture is wanted of. */
export interface PictureRequest {
  menuName?: string | null;
  merchantContext?: ContextSource;
  /** Saves classifying the item again. */
  productResult?: MenuProductClassification | null;
}

const SAAS_TIER_QUERIES: Readonly<Record<SaasTier, readonly string[]>> = {
  basic: ['mobile app dashboard UI', 'software app interface minimal'],
  standard: ['saas analytics dashboard report', 'admin panel web application'],
  premium: ['enterprise dashboard AI interface', 'premium business intelligence UI'],
};

/**
 * A type without an entry gets the two general queries in buildImageSearchQueries. Of the entries
 * here, only software puts the name into its words.
 */
const TYPE_QUERIES: Partial<Record<ProductType, (name: string) => readonly string[]>> = {
  software: (name) => [
    `${name} software dashboard UI`,
    'mobile app dashboard interface',
    'saas web application screen',
    'business analytics dashboard',
  ],
  incentive: () => ['reward points app interface', 'loyalty coupon mobile app', 'cashback rewards dashboard'],
  marketing: () => [
    'marketing analytics dashboard report',
    'digital advertising campaign screen',
    'business growth chart dashboard',
  ],
  medical: () => ['medical clinic service', 'healthcare consultation'],
  beauty: () => ['hair salon style', 'beauty salon service'],
  education: () => ['education learning app', 'online class dashboard'],
};

const SAAS_TIER_LOOKS: Readonly<Record<SaasTier, string>> = {
  basic: 'mobile app',
  standard: 'analytics report',
  premium: 'enterprise premium',
};

/**
 * A Set keeps the first of equal queries, so order is priority and the cut takes from the end.
 * Trimming comes first, so that an empty name leaves "Korean food" without its leading space and
 * the bare name drops out.
 */
const firstDistinct = (queries: readonly string[], most: number) =>
  [...new Set(queries.map((query) => query.trim()).filter(Boolean))].slice(0, most);

function readRequest({ menuName, merchantContext, productResult }: PictureRequest) {
  const context = contextOf(merchantContext);
  const name = textOf(menuName);
  // A null result is classified anew, just like an absent one.
  return { name, context, product: productResult ?? classifyMenuProductType(name, context) };
}

function buildFoodSpecificQueries(name: string, context: MerchantImageContext): string[] {
  // The first rule that matches wins, so a narrow pattern has to stand before a wider one in
  // DRINK_QUERY_RULES.
  const drink = DRINK_QUERY_RULES.find(([words]) => words.test(name))?.[1] ?? [];
  const cafe = context.vertical === 'cafe' ? [`${name} cafe menu photo`, `${name} drink photo`] : [];
  // With two drink queries in a café there are seven candidates, so the last, the one for a drink
  // photo, falls to the limit of six.
  return firstDistinct([...drink, name, `${name} Korean food`, `${name} restaurant dish`, ...cafe], 6);
}

/** What to look for on the web, the best words first. */
export function buildImageSearchQueries(request: PictureRequest = {}): string[] {
  const { name, context, product } = readRequest(request);
  if (product.foodImageAllowed) return buildFoodSpecificQueries(name, context);
  // A tier name such as 베이직 says nothing of the service, so it makes no query here.
  const ofName = name && !PACKAGE_TIER_PATTERN.test(name) ? [`${name} ${product.productType} service`] : [];
  const ofTier = product.saasTier ? SAAS_TIER_QUERIES[product.saasTier] : [];
  // For 베이직 at a software firm the two tier queries come first, which leaves room for three of the
  // four software queries within the limit of five.
  const ofType = TYPE_QUERIES[product.productType]?.(name) ?? [
    `${name} business service`,
    'professional service app interface',
  ];
  return firstDistinct([...ofName, ...ofTier, ...ofType], 5);
}

/** What to ask an image generator for. None where a made picture would promise what isn't there, such as a treatment. */
export function buildDalleImagePrompt(request: PictureRequest = {}): string | null {
  const { name, context, product } = readRequest(request);
  if (product.foodImageAllowed) {
    // Stays empty without a category, and the filter below then leaves no gap: "아메리카노 음식 사진, …".
    const category = context.category && `(${context.category})`;
    const wish = '음식 사진, 한국 음식, 접시에 담긴 고품질 음식 사진, 배경은 깔끔한 테이블, 텍스트 없이, 광고용';
    return [name, category, wish].filter(Boolean).join(' ');
  }
  if (product.productType === 'software') {
    // Software of no known tier takes the basic look.
    const look = SAAS_TIER_LOOKS[product.saasTier ?? 'basic'];
    return `${name} ${look} software UI mockup, clean dashboard screen, no food, no text, professional SaaS product`.trim();
  }
  // Marketing, medical, beauty and education end here: they have search queries but no prompt.
  if (product.productType !== 'incentive') return null;
  return 'reward points mobile app interface, coupon card UI, no food, clean modern design, no text';
}
