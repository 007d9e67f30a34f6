import { industryOfName } from '@/core/industries/findIndustry';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import type { EventPageModel } from '@/event/eventRecord';

export interface RewardMarketCategoryChip {
  tag: string;
  name: string;
}

/** What a shop can be, in the order of the chips. */
const CATEGORIES = [
  { tag: 'food', name: '음식·음료' },
  { tag: 'shopping', name: '쇼핑·패션' },
  { tag: 'life', name: '생활서비스' },
  { tag: 'real_estate', name: '주거·부동산' },
  { tag: 'health', name: '건강·뷰티' },
  { tag: 'education', name: '교육' },
  { tag: 'construction_tools', name: '철물·공구·건설' },
  { tag: 'mobility', name: '이동·자동차' },
  { tag: 'leisure_culture', name: '여가·문화' },
  { tag: 'professional_services', name: '전문서비스' },
  { tag: 'pet', name: '반려동물' },
  { tag: 'it_telecom', name: 'IT·디지털' },
  { tag: 'other', name: '기타' },
] as const;

export type MerchantCategory = (typeof CATEGORIES)[number]['tag'];

export const REWARD_MARKET_CATEGORY_CHIPS: readonly RewardMarketCategoryChip[] = [
  { tag: 'all', name: '전체' },
  ...CATEGORIES,
];

export const categoryName = (category: MerchantCategory): string =>
  CATEGORIES.find(({ tag }) => tag === category)?.name ?? '';

/** Registrations, older shops and other services file the same things under keys of their own. */
const OTHER_KEYS: Record<string, MerchantCategory> = {
  food_beverage: 'food',
  cafe: 'food',
  fashion: 'shopping',
  fashion_accessory: 'shopping',
  home_life: 'life',
  eco: 'life',
  mart: 'life',
  laundry: 'life',
  estate: 'real_estate',
  realestate: 'real_estate',
  health_beauty: 'health',
  beauty: 'health',
  fitness: 'health',
  exercise: 'health',
  medicaldevice: 'health',
  academy: 'education',
  construction: 'construction_tools',
  transit: 'mobility',
  auto: 'mobility',
  auto_transport: 'mobility',
  leisure: 'leisure_culture',
  culture: 'leisure_culture',
  travel_leisure: 'leisure_culture',
  culture_entertainment: 'leisure_culture',
  professional: 'professional_services',
  profession: 'professional_services',
  architecture: 'professional_services',
  creator: 'professional_services',
  creator_freelance: 'professional_services',
  animal: 'pet',
  it: 'it_telecom',
  etc: 'other',
};

/** The category that a key of any age stands for; null for "all", for none and for an unknown one. */
export function normalizeRewardChipTag(key: string): MerchantCategory | null {
  const known = key.trim().toLowerCase();
  return CATEGORIES.find(({ tag }) => tag === known)?.tag ?? OTHER_KEYS[known] ?? null;
}

/** The category of a shop with this trade or name; "other" where it tells none. */
export function resolveRewardChipKeyFromIndustry(text: string): MerchantCategory {
  const industry = getIndustryCategoryDef(industryOfName(text));
  return normalizeRewardChipTag(industry?.eventCategory ?? '') ?? 'other';
}

type FiledEvent = Pick<EventPageModel, 'tag' | 'categoryName' | 'businessName' | 'title'>;

/** An event belongs where it was filed, whatever its text says; an event without a key is judged by its text. */
export function matchesEventRewardChip(event: FiledEvent, chip: string): boolean {
  const wanted = normalizeRewardChipTag(chip);
  const filed = normalizeRewardChipTag(event.tag);
  const text = `${event.categoryName} ${event.businessName || event.title}`;
  return !wanted || wanted === (filed ?? resolveRewardChipKeyFromIndustry(text));
}

export const filterEventsByRewardChip = <Event extends FiledEvent>(events: readonly Event[], chip: string): Event[] =>
  events.filter((event) => matchesEventRewardChip(event, chip));

interface Categorised {
  canonicalCategory: MerchantCategory;
}

export function filterMerchantsByDiscoveryCategory<Merchant extends Categorised>(
  merchants: readonly Merchant[],
  chip: string,
): readonly Merchant[] {
  const wanted = normalizeRewardChipTag(chip);
  return wanted ? merchants.filter(({ canonicalCategory }) => canonicalCategory === wanted) : merchants;
}

export function buildMerchantCategoryCountByChip(merchants: readonly Categorised[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const { canonicalCategory: tag } of merchants) counts[tag] = (counts[tag] ?? 0) + 1;
  return counts;
}
