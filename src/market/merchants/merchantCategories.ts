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

/** Words of a trade or a name, the more telling category first: a pet salon is no hairdresser. */
const REWARD_CHIP_INDUSTRY_RULES: [MerchantCategory, RegExp][] = [
  ['real_estate', /부동산|공인중개|중개업|임대|분양|토지|건물/],
  ['pet', /반려동물|애견|애묘|동물병원|수의|펫|사료/],
  ['education', /학원|교습|교육|입시|독서실|스터디카페|학습/],
  ['health', /헬스|피트니스|요가|필라테스|태권도|체육관|골프|스포츠|운동|수영|복싱|댄스/],
  ['mobility', /자동차|카센|정비|주유|세차|타이어|렌터카|운송/],
  ['construction_tools', /건설|공사|인테리어|설비|전기|배관|도배|장판|타일|목공|철물|유리|샷시|조명|페인트/],
  ['life', /환경|재활용|폐기물|청소|방역|소독|세탁|정수|에너지/],
  ['professional_services', /법무|세무|회계|노무|컨설팅|행정사|변리|감정평가|보험|금융|사무지원/],
  ['it_telecom', /웹\s*개발|앱\s*개발|IT|정보통신|컴퓨터|네트워크|소프트웨어/],
  ['professional_services', /디자인|사진|영상|인쇄|출판|광고|마케팅|번역|통역|예술|음악|창작|콘텐츠|개발/],
  [
    'food',
    /음식|식당|분식|한식|중식|일식|양식|김밥|치킨|피자|카페|커피|제과|디저트|주점|음료|베이커|술집|패스트|우동|라면|떡볶/,
  ],
  ['shopping', /의류|패션|신발|가방|악세|액세|귀금속|안경|화장품|잡화|주얼/],
  ['health', /병원|의원|치과|한의|약국|의료|건강|미용|헤어|네일|피부|살롱|뷰티/],
  ['leisure_culture', /여행|레저|호텔|펜션|영화|공연|전시|문화|엔터|공방/],
  ['life', /가구|가전|생활|편의|마트|수리/],
];

export const resolveRewardChipKeyFromIndustry = (text: string): MerchantCategory =>
  REWARD_CHIP_INDUSTRY_RULES.find(([, words]) => words.test(text))?.[0] ?? 'other';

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
