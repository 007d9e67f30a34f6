/*
 * Holds one table with a row for each trade and derives the rest from it: the key type, the
 * ordered list of keys, the check for a valid key and the lookups. Text from elsewhere goes
 * through isIndustryKey or getIndustryCategoryDef before it may index the table, while code that
 * already has an IndustryKey reads it directly. The order of the rows matters as much as their
 * content, because the search for trades in findIndustry.ts builds its patterns from
 * INDUSTRY_KEYS.
 */
import type { IndustryVertical, ProductType } from './productTypes';

/** What follows from a trade, wherever somebody asks. By which words it is told stands in `industryWords.ts`. */
export interface IndustryCategoryDef {
  /** As the owner reads it. */
  readonly label: string;
  /**
   * A full sentence, where the label is a bare noun: "카페" is the label of a cafe, "카페·음료 전문점입니다."
   * its summary.
   */
  readonly summary: string;
  /** Whose pictures suit what it sells. */
  readonly vertical: IndustryVertical;
  /** "food" for every trade that sells food. */
  readonly productType: ProductType;
  /** What its events are filed under; the market's chip follows from that. */
  readonly eventCategory: string;
  /** How its page speaks of what it sells. */
  readonly page: 'food' | 'cafe' | 'beauty' | 'repair' | 'education' | 'lodging' | 'retail' | 'etc';
}

/** All trades, in the order in which owners find them. Of two that are equally likely the upper one counts. */
export const INDUSTRY_CATEGORY_DEFS = {
  cafe: {
    label: '카페',
    summary: '카페·음료 전문점입니다.',
    vertical: 'cafe',
    productType: 'food',
    eventCategory: 'food',
    page: 'cafe',
  },
  bakery: {
    label: '빵·떡·디저트',
    summary: '빵·떡·디저트 전문점입니다.',
    vertical: 'cafe',
    productType: 'food',
    eventCategory: 'food',
    page: 'cafe',
  },
  korean_food: {
    label: '한식',
    summary: '한식·음식점입니다.',
    vertical: 'korean',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  japanese_food: {
    label: '일식',
    summary: '일식 전문 매장입니다.',
    vertical: 'japanese',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  chinese_food: {
    label: '중식',
    summary: '중식 전문 매장입니다.',
    vertical: 'chinese',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  western_food: {
    label: '양식',
    summary: '양식 전문 매장입니다.',
    vertical: 'western',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  snack_food: {
    label: '분식',
    summary: '분식 전문 매장입니다.',
    vertical: 'snack',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  chicken: {
    label: '치킨',
    summary: '치킨·닭 요리 전문점입니다.',
    vertical: 'chicken',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  pub: {
    label: '주점',
    summary: '주류·안주 전문점입니다.',
    vertical: 'general',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  restaurant: {
    label: '음식점',
    summary: '음식을 파는 매장입니다.',
    vertical: 'general',
    productType: 'food',
    eventCategory: 'food',
    page: 'food',
  },
  grocery: {
    label: '식료품',
    summary: '식료품 판매점입니다.',
    vertical: 'general',
    productType: 'food',
    eventCategory: 'food',
    page: 'retail',
  },
  beauty: {
    label: '미용실',
    summary: '미용·헤어 서비스 업체입니다.',
    vertical: 'beauty',
    productType: 'beauty',
    eventCategory: 'health',
    page: 'beauty',
  },
  medical: {
    label: '병원·의료',
    summary: '의료·보건 서비스 업체입니다.',
    vertical: 'medical',
    productType: 'medical',
    eventCategory: 'health',
    page: 'etc',
  },
  fitness: {
    label: '운동',
    summary: '운동·스포츠 시설입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'fitness',
    page: 'education',
  },
  education: {
    label: '교육·학원',
    summary: '교육·학원 서비스 업체입니다.',
    vertical: 'education',
    productType: 'education',
    eventCategory: 'education',
    page: 'education',
  },
  fashion: {
    label: '패션·잡화',
    summary: '패션·잡화 판매점입니다.',
    vertical: 'general',
    productType: 'etc',
    eventCategory: 'fashion',
    page: 'retail',
  },
  florist: {
    label: '꽃집',
    summary: '꽃·식물 판매점입니다.',
    vertical: 'general',
    productType: 'etc',
    eventCategory: 'life',
    page: 'retail',
  },
  laundry: {
    label: '세탁·수선',
    summary: '세탁·수선 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'life',
    page: 'repair',
  },
  mart: {
    label: '편의·마트',
    summary: '생활용품 판매점입니다.',
    vertical: 'general',
    productType: 'etc',
    eventCategory: 'life',
    page: 'retail',
  },
  life: {
    label: '생활서비스',
    summary: '생활서비스 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'life',
    page: 'repair',
  },
  auto: {
    label: '자동차',
    summary: '자동차 관련 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'transit',
    page: 'repair',
  },
  real_estate: {
    label: '부동산',
    summary: '부동산 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'real_estate',
    page: 'etc',
  },
  construction: {
    label: '건설·철물·공구',
    summary: '건설·철물·공구 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'construction',
    page: 'repair',
  },
  pet: {
    label: '반려동물',
    summary: '반려동물 관련 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'pet',
    page: 'etc',
  },
  travel: {
    label: '여행·숙박',
    summary: '여행·숙박 업체입니다.',
    vertical: 'travel',
    productType: 'travel',
    eventCategory: 'leisure',
    page: 'lodging',
  },
  culture: {
    label: '여가·문화',
    summary: '여가·문화 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'culture',
    page: 'etc',
  },
  creator: {
    label: '사진·디자인',
    summary: '사진·디자인 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'creator_freelance',
    page: 'etc',
  },
  professional: {
    label: '전문서비스',
    summary: '전문서비스 업체입니다.',
    vertical: 'general',
    productType: 'service',
    eventCategory: 'professional',
    page: 'etc',
  },
  marketing: {
    label: '마케팅·광고',
    summary: '마케팅·광고 서비스 업체입니다.',
    vertical: 'marketing',
    productType: 'marketing',
    eventCategory: 'professional',
    page: 'etc',
  },
  incentive: {
    label: '인센티브·리워드',
    summary: '포인트·리워드·인센티브 플랫폼입니다.',
    vertical: 'incentive_platform',
    productType: 'incentive',
    eventCategory: 'it',
    page: 'etc',
  },
  saas: {
    label: 'SaaS',
    summary: '소프트웨어 서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    eventCategory: 'it',
    page: 'etc',
  },
  it_service: {
    label: 'IT 서비스',
    summary: 'IT·정보서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    eventCategory: 'it',
    page: 'etc',
  },
  ai_platform: {
    label: 'AI 플랫폼',
    summary: 'AI·데이터 서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    eventCategory: 'it',
    page: 'etc',
  },
} as const satisfies Record<string, IndustryCategoryDef>;

/**
 * Stays a union of the exact keys because the table is checked with "satisfies"; annotated as a
 * Record<string, ...> it would widen to string. A new row therefore also asks for an entry in each
 * Record<IndustryKey, ...>. Its key becomes the name of a capture group in findIndustry.ts, so
 * letters, digits and underscores work, but a hyphen would make the RegExp constructor throw. That
 * module also reads the words of each key while it loads and fails if a key has none.
 */
export type IndustryKey = keyof typeof INDUSTRY_CATEGORY_DEFS;

/**
 * Object.keys keeps the order of the rows as long as no key looks like a whole number; such keys
 * would move to the front. The patterns in findIndustry.ts list the trades in this order, and
 * where two match from the same character a regular expression takes the earlier one, even if the
 * later would match more text. Moving a row can thus change which trade a name is given. The cast
 * is needed because Object.keys returns plain strings.
 */
export const INDUSTRY_KEYS = Object.keys(INDUSTRY_CATEGORY_DEFS) as IndustryKey[];

/**
 * Looks at own keys only: with "in", words such as "constructor" or "toString" would pass as
 * trades, since each object inherits them. The match is exact, so "Cafe" or a key with a blank
 * behind it is refused.
 */
export const isIndustryKey = (key: string): key is IndustryKey => Object.hasOwn(INDUSTRY_CATEGORY_DEFS, key);

/** Null for a key of no trade: nobody knows what such a shop sells. */
export const getIndustryCategoryDef = (key: string | null | undefined): IndustryCategoryDef | null =>
  key && isIndustryKey(key) ? INDUSTRY_CATEGORY_DEFS[key] : null;

/**
 * Goes by the product type because no other field tells it: a grocery sells food but has a
 * "retail" page, and a pub shares the vertical "general" with a laundry. Two rules in
 * findIndustry.ts depend on the answer. Only for food trades does "공방" behind a product name a
 * shop, and only food may replace the plain "restaurant" found in a shop's name.
 */
export const sellsFood = (key: IndustryKey): boolean => INDUSTRY_CATEGORY_DEFS[key].productType === 'food';
