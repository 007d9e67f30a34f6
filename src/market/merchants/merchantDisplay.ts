import type { MerchantCategory } from './merchantCategories';
import { MERCHANT_ICON_MAP, type MerchantDisplayKey, type MerchantIcon } from './merchantIcons';
import type { MerchantDiscoveryRow } from './merchantRow';
import { visitRewardOf } from './merchantVisit';

/** Words of a trade or of a shop's name; the first match wins, so a lawyer for estates is a lawyer. */
const DISPLAY_WORDS: [MerchantDisplayKey, RegExp][] = [
  ['professional', /법무|변호사|법률|세무|회계|노무|변리|행정사|감정평가|관세사/],
  ['architecture', /건축|설계/],
  ['realEstate', /부동산|중개/],
  ['medicalDevice', /의료기|메디칼|의료용품|의료장비/],
  ['laundry', /세탁|수선|클리닝|드라이/],
  ['mart', /편의|마트|GS\s*25|\bCU\b|세븐|미니스톱|슈퍼/],
  ['chicken', /치킨|통닭|후라이드/],
  ['cafe', /커피|카페|디저트/],
  ['bakery', /빵|제과|베이커|도넛/],
  ['hospital', /병원|의원|치과|한의|마취|통증/],
  ['pharmacy', /약국/],
  ['beauty', /미용|헤어|네일|피부|살롱|뷰티/],
  ['academy', /학원|교육|태권|어학/],
  ['fashion', /의류|패션|신발|가방|악세|액세|스타일|키즈/],
  ['auto', /자동차|정비|카센|세차|타이어|외형복원/],
  ['fitness', /헬스|피트니스|요가|필라|골프|운동/],
  ['food', /음식|식당|분식|한식|중식|일식|김밥|피자|고기|국수|삼겹|레스토랑/],
  ['travel_leisure', /여행|숙박|호텔|펜션|레저|캠핑/],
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

export function resolveMerchantDisplayKey(shop: MerchantDiscoveryRow): MerchantDisplayKey {
  // Their salons and clinics are not for people.
  if (shop.canonicalCategory === 'pet') return 'pet';
  const text = [shop.industryMajorName, shop.industryMiddleName, shop.industryMinorName, shop.businessName].join(' ');
  return DISPLAY_WORDS.find(([, words]) => words.test(text))?.[0] ?? KEY_OF_CATEGORY[shop.canonicalCategory];
}

export const resolveMerchantIconProfile = (shop: MerchantDiscoveryRow): MerchantIcon =>
  MERCHANT_ICON_MAP[resolveMerchantDisplayKey(shop)];

/** Some owners register their name with a picture or a bracket in front of it. */
export const stripLeadingEmoji = (name: string): string => name.replace(/^[^\p{L}\p{N}]+/u, '').trim();

/** "09:00 ~ 21:00"; empty when the shop's record doesn't say. */
export const resolveMerchantBusinessHours = ({ openHour, closeHour }: MerchantDiscoveryRow): string =>
  openHour && closeHour ? `${openHour} ~ ${closeHour}` : '';

/** For a list that has a word's room for whether a shop is a partner, and for what a visit pays. */
export const getMerchantStatusBadge = ({ isRegistered }: MerchantDiscoveryRow): string =>
  isRegistered ? '공식 제휴점' : '무료 노출 중';

export function getMerchantBenefitCopy(shop: MerchantDiscoveryRow): string {
  const reward = visitRewardOf(shop);
  return reward ? `🎁 방문 시 ${reward.reward_point}P` : '🎁 혜택 없음';
}

export type MerchantBenefitBlock =
  { mode: 'registered'; statusLabel: string; benefits: string[] } | ({ mode: 'free' } & typeof FREE_LISTING);

const FREE_LISTING = {
  statusLabel: '무료 노출 업체',
  headline: '현재 퀼로라 혜택 없음',
  noBenefit: '🎁 적립 혜택 없음',
  ownerRequestTitle: '사장님께',
  ownerRequestBody: '혜택 등록을 요청해 보세요',
  upsellTitle: '혜택 등록 시',
  upsellItems: ['공식 제휴점', '40P 적립', '우선 노출', 'AI 판매판 제공'],
  userHint: '이 가게 사장님이 퀼로라 혜택을 등록하면',
  userBenefits: ['방문 적립', '할인 쿠폰', '지역화폐 혜택을 받을 수 있습니다.'],
};

/** A partner may reward what its events ask for rather than a visit. */
const SEE_EVENTS = '진행 중인 혜택은 보상마켓 이벤트에서 확인해 주세요.';

/** What a shop offers beside a running reward for visits. A partner's benefits are those of its record; any other shop says what its owner could offer. */
export function resolveMerchantDetailBenefitBlock(shop: MerchantDiscoveryRow): MerchantBenefitBlock {
  if (!shop.isRegistered) return { mode: 'free', ...FREE_LISTING };
  const told = [shop.hasLocalCurrency ? '🎁 지역화폐 결제 가능' : '', shop.benefitText && `🎁 ${shop.benefitText}`];
  const benefits = told.filter(Boolean);
  return { mode: 'registered', statusLabel: '공식 제휴점', benefits: benefits.length > 0 ? benefits : [SEE_EVENTS] };
}
