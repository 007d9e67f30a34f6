import { isRow, textOf } from '@/core/values/read';
import { classifyIndustryWeighted } from './classifyIndustry';
import { getIndustryCategoryDef } from './industryCategories';
import { joinTexts } from './joinTexts';
import { FOOD_SIGNALS, NON_FOOD_SIGNALS, type ProductSignal } from './productSignals';
import type { IndustryVertical, ProductDomain, ProductType } from './productTypes';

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
}

/** What a merchant sells, as every picture of its menu asks. Build it once for all items. */
export interface MerchantImageContext {
  readonly storeName: string;
  readonly category: string;
  readonly businessType: string;
  readonly homepageUrl: string;
  readonly bizRegType: string;
  readonly bizRegItem: string;
  readonly menuNames: readonly string[];
  readonly combinedText: string;
  readonly productDomain: ProductDomain;
  readonly vertical: IndustryVertical;
  readonly productType: ProductType;
  readonly confirmedIndustryKey?: string;
  readonly confirmedIndustryLabel?: string;
  readonly suggestedIndustryKey?: string;
  readonly suggestedIndustryLabel?: string;
  readonly confidence: number;
  readonly nonFoodScore: number;
  readonly foodScore: number;
}

/** A context, or what one is made from. */
export type ContextSource = MerchantImageContext | MerchantImageInput | null | undefined;

export function scoreSignals(text: string, signals: readonly ProductSignal[]) {
  const found = signals.filter(({ words }) => words.test(text));
  const deciding = found.findLast(({ weight }) => weight >= 2);
  return {
    score: found.reduce((sum, { weight }) => sum + weight, 0),
    vertical: deciding?.vertical ?? ('general' as const),
    productType: deciding?.productType ?? ('etc' as const),
  };
}

function confidenceOf(industryScore: number, nonFoodScore: number, foodScore: number): number {
  if (industryScore >= 0.45) return Math.min(0.92, 0.55 + industryScore);
  const strength = Math.max(nonFoodScore, foodScore, industryScore * 10);
  if (strength >= 4) return 0.9;
  if (strength >= 2) return 0.75;
  return strength >= 1 ? 0.55 : 0.35;
}

const domainOf = (productType: ProductType): ProductDomain => (productType === 'food' ? 'food' : 'non_food');

/** What the words speak for, unless the classified industry is sure enough to decide. */
function decideProduct(combinedText: string, industry: { key: string; score: number }) {
  const nonFood = scoreSignals(combinedText, NON_FOOD_SIGNALS);
  const food = scoreSignals(combinedText, FOOD_SIGNALS);
  const scores = {
    confidence: confidenceOf(industry.score, nonFood.score, food.score),
    nonFoodScore: nonFood.score,
    foodScore: food.score,
  };
  const category = industry.score >= 0.25 ? getIndustryCategoryDef(industry.key) : null;
  if (category) {
    const { vertical, productType } = category;
    return { ...scores, vertical, productType, productDomain: domainOf(productType) };
  }
  const [{ vertical, productType }, productDomain]: [typeof food, ProductDomain] =
    nonFood.score > food.score ? [nonFood, 'non_food'] : [food, food.score > 0 ? 'food' : 'unknown'];
  return { ...scores, vertical, productType, productDomain };
}

export function buildMerchantImageContext(input?: MerchantImageInput | null): MerchantImageContext {
  const given = input ?? {};
  const menuItems = Array.isArray(given.menuItems) ? given.menuItems : [];
  const menuNames = menuItems.map((item) => textOf(isRow(item) ? item.name : '')).filter(Boolean);
  const known = {
    storeName: textOf(given.storeName),
    category: textOf(given.category),
    businessType: joinTexts([given.businessType, given.bizRegType, given.bizRegItem]),
    homepageUrl: textOf(given.homepageUrl),
    bizRegType: textOf(given.bizRegType),
    bizRegItem: textOf(given.bizRegItem),
    menuNames,
  };
  const combineWith = (industryLabel: string) =>
    joinTexts([
      given.storeName,
      given.category,
      given.businessType,
      given.bizRegType,
      given.bizRegItem,
      given.menuBoardText,
      given.businessCardText,
      given.introText,
      given.homepageUrl,
      industryLabel,
      ...menuNames,
    ]);

  const confirmedIndustryKey = textOf(given.confirmedIndustryKey);
  const confirmed = getIndustryCategoryDef(confirmedIndustryKey);
  if (confirmed) {
    const productDomain = domainOf(confirmed.productType);
    return {
      ...known,
      combinedText: combineWith(confirmed.label),
      productDomain,
      vertical: confirmed.vertical,
      productType: confirmed.productType,
      confirmedIndustryKey,
      confirmedIndustryLabel: confirmed.label,
      confidence: 0.95,
      nonFoodScore: productDomain === 'food' ? 0 : 10,
      foodScore: productDomain === 'food' ? 10 : 0,
    };
  }

  const { recommended } = classifyIndustryWeighted({
    bizRegType: given.bizRegType,
    bizRegItem: given.bizRegItem,
    menuBoardText: given.menuBoardText,
    businessCardText: given.businessCardText,
    homepageText: given.homepageUrl,
    introText: given.introText,
    oneLineIntro: given.introText,
    storeName: given.storeName,
    menuNames,
  });
  const combinedText = combineWith(recommended.label);
  return {
    ...known,
    combinedText,
    ...decideProduct(combinedText, recommended),
    suggestedIndustryKey: recommended.key,
    suggestedIndustryLabel: recommended.label,
  };
}

const isBuilt = (source: ContextSource): source is MerchantImageContext =>
  source != null && 'combinedText' in source && source.combinedText !== '';

export const contextOf = (source: ContextSource): MerchantImageContext =>
  isBuilt(source) ? source : buildMerchantImageContext(source);
