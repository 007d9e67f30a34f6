import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { industryOfName } from '@/core/industries/findIndustry';
import type { IndustryKey } from '@/core/industries/industryCategories';
import { type MerchantCategory, resolveRewardChipKeyFromIndustry } from './merchantCategories';
import { MERCHANT_ICON_MAP, type MerchantDisplayKey, type MerchantIcon } from './merchantIcons';
import type { MerchantDiscoveryRow } from './merchantRow';

/** What the shops of a trade look like. */
const KEY_OF_INDUSTRY: Record<IndustryKey, MerchantDisplayKey> = {
  ...{ cafe: 'cafe', bakery: 'bakery', chicken: 'chicken', pub: 'food', restaurant: 'food', korean_food: 'food' },
  ...{ japanese_food: 'food', chinese_food: 'food', western_food: 'food', snack_food: 'food', grocery: 'mart' },
  ...{ beauty: 'beauty', medical: 'hospital', fitness: 'fitness', education: 'academy', fashion: 'fashion' },
  ...{ florist: 'life', laundry: 'laundry', mart: 'mart', life: 'life', auto: 'auto', real_estate: 'realEstate' },
  ...{ construction: 'construction', pet: 'pet', travel: 'travel_leisure', culture: 'culture_entertainment' },
  ...{ creator: 'life', professional: 'professional', marketing: 'professional', incentive: 'it', saas: 'it' },
  ...{ it_service: 'it', ai_platform: 'it' },
};

/** Within a trade, some shops look different from all others. */
const CLOSER_KEYS: [of: IndustryKey, words: RegExp, key: MerchantDisplayKey][] = [
  ['medical', /약국/, 'pharmacy'],
  ['medical', /의료기|메디칼|의료용품|의료장비/, 'medicalDevice'],
  ['professional', /건축|설계/, 'architecture'],
];

/** What a shop looks like whose words say nothing. */
const KEY_OF_CATEGORY: Record<MerchantCategory, MerchantDisplayKey> = {
  food: 'food',
  shopping: 'fashion',
  life: 'life',
  real_estate: 'realEstate',
  health: 'health_beauty',
  education: 'academy',
  construction_tools: 'construction',
  mobility: 'auto',
  leisure_culture: 'culture_entertainment',
  professional_services: 'professional',
  pet: 'pet',
  it_telecom: 'it',
  other: 'life',
};

/** The register's word counts before the shop's own name, which is believed where it suits the register's category. */
export function resolveMerchantDisplayKey(shop: MerchantDiscoveryRow): MerchantDisplayKey {
  const { industryMinorName, industryMiddleName, businessName, canonicalCategory } = shop;
  const text = [industryMinorName, industryMiddleName, businessName].join(' ');
  const suits = (name: string) => resolveRewardChipKeyFromIndustry(name) === canonicalCategory;
  const industry =
    industryOfName(industryMinorName) ??
    industryOfName(industryMiddleName) ??
    (suits(businessName) ? industryOfName(businessName) : null);
  if (!industry) return KEY_OF_CATEGORY[canonicalCategory];
  const closer = CLOSER_KEYS.find(([of, words]) => of === industry && words.test(text));
  return closer?.[2] ?? KEY_OF_INDUSTRY[industry];
}

export const resolveMerchantIconProfile = (shop: MerchantDiscoveryRow): MerchantIcon =>
  MERCHANT_ICON_MAP[resolveMerchantDisplayKey(shop)];

/** Some owners register their name with a picture or a bracket in front of it. */
export const stripLeadingEmoji = (name: string): string => name.replace(/^[^\p{L}\p{N}]+/u, '').trim();

/** "09:00 ~ 21:00"; empty when the shop's record doesn't say. */
export const resolveMerchantBusinessHours = ({ openHour, closeHour }: MerchantDiscoveryRow): string =>
  openHour && closeHour ? `${openHour} ~ ${closeHour}` : '';

export type MerchantBenefitBlock =
  { mode: 'registered'; statusLabel: string; benefits: string[] } | ({ mode: 'free' } & typeof FREE_LISTING);

const FREE_LISTING = {
  statusLabel: '무료 노출 업체',
  headline: '현재 퀼로라 혜택 없음',
  noBenefit: '🎁 적립 혜택 없음',
  ownerRequestTitle: '사장님께',
  ownerRequestBody: '혜택 등록을 요청해 보세요',
  upsellTitle: '혜택 등록 시',
  upsellItems: ['공식 제휴점', `${POINT_PER_PARTICIPANT}P 적립`, '우선 노출', 'AI 판매판 제공'],
  userHint: '이 가게 사장님이 퀼로라 혜택을 등록하면',
  userBenefits: ['방문 적립', '할인 쿠폰', '지역화폐 혜택을 받을 수 있습니다.'],
};

/** Its events run, but have no points, or none left. */
const NOTHING_PAID = '지금은 적립되는 포인트가 없어요.';
const NOT_FOR_OWNERS = '내 가게예요. 포인트는 손님에게만 적립돼요.';

/** What a shop offers beside a running reward for visits. A partner's benefits are those of its record; any other shop says what its owner could offer. */
export function resolveMerchantDetailBenefitBlock(shop: MerchantDiscoveryRow): MerchantBenefitBlock {
  if (!shop.isRegistered) return { mode: 'free', ...FREE_LISTING };
  const told = [shop.hasLocalCurrency ? '🎁 지역화폐 결제 가능' : '', shop.benefitText && `🎁 ${shop.benefitText}`];
  const benefits = told.filter(Boolean);
  const nothing = shop.isOwn ? NOT_FOR_OWNERS : NOTHING_PAID;
  return { mode: 'registered', statusLabel: '공식 제휴점', benefits: benefits.length > 0 ? benefits : [nothing] };
}
