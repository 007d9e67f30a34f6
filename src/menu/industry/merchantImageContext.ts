import { industryOfName } from '@/core/industries/findIndustry';
import {
  getIndustryCategoryDef,
  type IndustryKey,
  isIndustryKey,
  sellsFood,
} from '@/core/industries/industryCategories';
import type { IndustryVertical, ProductDomain, ProductType } from '@/core/industries/productTypes';
import { isRow, textOf } from '@/core/values/read';
import { classifyIndustryWeighted } from './classifyIndustry';

/** Everything that was read or written about one merchant. */
export interface MerchantImageInput {
  storeName?: string | null;
  category?: string | null;
  businessType?: string | null;
  homepageUrl?: string | null;
  bizRegType?: string | null;
  bizRegItem?: string | null;
  businessCardText?: string | null;
  introText?: string | null;
  menuBoardText?: string | null;
  menuItems?: readonly { name?: string | null }[] | null;
  /** The industry that the owner confirmed; nothing is guessed then. */
  confirmedIndustryKey?: string | null;
  /** What the merchant files an event under tells their customers whether they sell food. */
  eventCategory?: string | null;
}

/** What a merchant sells, as every picture of its menu asks. Build it once for all items. */
export interface MerchantImageContext {
  readonly storeName: string;
  readonly category: string;
  readonly businessType: string;
  readonly menuNames: readonly string[];
  /** Null where nothing tells the trade. */
  readonly industryKey: IndustryKey | null;
  readonly productDomain: ProductDomain;
  readonly vertical: IndustryVertical;
  readonly productType: ProductType;
  readonly confidence: number;
  /** The owner has named the trade themselves. */
  readonly isConfirmed: boolean;
}

/** A context, or what one is made from. */
export type ContextSource = MerchantImageContext | MerchantImageInput | null | undefined;

export const domainOf = (productType: ProductType): ProductDomain => (productType === 'food' ? 'food' : 'non_food');

function findIndustry(given: MerchantImageInput, menuNames: readonly string[]) {
  const confirmed = textOf(given.confirmedIndustryKey);
  if (isIndustryKey(confirmed)) return { key: confirmed, confidence: 0.95 };
  const { recommended } = classifyIndustryWeighted({ ...given, homepageText: given.homepageUrl, menuNames });
  if (recommended) return { key: recommended.key, confidence: Math.min(0.92, 0.55 + recommended.score) };
  const key = industryOfName(`${textOf(given.businessType)} ${textOf(given.category)}`);
  return key ? { key, confidence: 0.55 } : null;
}

export function buildMerchantImageContext(input?: MerchantImageInput | null): MerchantImageContext {
  const given = input ?? {};
  const menuItems = Array.isArray(given.menuItems) ? given.menuItems : [];
  const menuNames = menuItems.map((item) => textOf(isRow(item) ? item.name : '')).filter(Boolean);
  const guessed = findIndustry(given, menuNames);
  const isFiled = Boolean(given.eventCategory) && given.eventCategory !== 'etc';
  const isFood = given.eventCategory === 'food';
  const found = guessed && isFiled && sellsFood(guessed.key) !== isFood ? null : guessed;
  const industry = getIndustryCategoryDef(found?.key);
  // A shop with a menu is taken for one that sells food, unless something speaks for another trade.
  const productType = industry?.productType ?? ((isFiled ? isFood : menuNames.length > 0) ? 'food' : 'etc');
  return {
    storeName: textOf(given.storeName),
    category: textOf(given.category),
    businessType: [given.businessType, given.bizRegType, given.bizRegItem].map(textOf).filter(Boolean).join(' '),
    menuNames,
    industryKey: found?.key ?? null,
    productDomain: industry || isFiled || menuNames.length > 0 ? domainOf(productType) : 'unknown',
    vertical: industry?.vertical ?? 'general',
    productType,
    confidence: found?.confidence ?? 0.35,
    isConfirmed: isIndustryKey(textOf(given.confirmedIndustryKey)),
  };
}

const isBuilt = (source: ContextSource): source is MerchantImageContext => source != null && 'productDomain' in source;

export const contextOf = (source: ContextSource): MerchantImageContext =>
  isBuilt(source) ? source : buildMerchantImageContext(source);
