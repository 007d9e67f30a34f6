/*
 * Lists words that hint at what a merchant or product is, each row with a weight and the trade it
 * speaks for. One list covers trades other than food, the other covers kitchens, so the two sides
 * can be held against each other. No pattern has the g flag, so these shared objects can be tested
 * repeatedly without remembering a position. Rows overlap, which makes both their order and their
 * weights count.
 */
import type { IndustryVertical, ProductType } from './productTypes';

export interface ProductSignal {
  readonly words: RegExp;
  /**
   * From 1 to 3 in these lists. Going by the rule for non-food rows, '쿠폰 리포트' fits incentive with
   * 3 and marketing with 2, and marketing wins because it stands later. Travel, the one row of
   * weight 1, can't decide.
   */
  readonly weight: number;
  readonly vertical: IndustryVertical;
  readonly productType: ProductType;
}

/** Of several that fit, the last one of weight 2 or more says what is sold. */
export const NON_FOOD_SIGNALS: readonly ProductSignal[] = [
  {
    words: /saas|소프트웨어|software|솔루션|solution|클라우드|cloud|erp|api\b/i,
    weight: 3,
    vertical: 'saas',
    productType: 'software',
  },
  { words: /퀼로라|ondrevia|quillora/i, weight: 3, vertical: 'incentive_platform', productType: 'incentive' },
  {
    words: /인센티브|리워드|reward|포인트|쿠폰|적립|플랫폼|platform/i,
    weight: 3,
    vertical: 'incentive_platform',
    productType: 'incentive',
  },
  {
    words: /마케팅|marketing|광고|리포트|report|캠페인|crm|pos|키오스크|kiosk/i,
    weight: 2,
    vertical: 'marketing',
    productType: 'marketing',
  },
  {
    words: /대시보드|dashboard|관리화면|admin|analytics|그래프|chart/i,
    weight: 2,
    vertical: 'saas',
    productType: 'software',
  },
  {
    words: /구독|subscription|멤버십|membership|패키지|package|요금제|플랜|plan/i,
    weight: 2,
    vertical: 'saas',
    productType: 'software',
  },
  { words: /웹\s*개발|앱\s*개발|it\b|정보통신|네트워크|개발/i, weight: 2, vertical: 'saas', productType: 'software' },
  { words: /학원|교육|강의|수업|튜터|training|education/i, weight: 2, vertical: 'education', productType: 'education' },
  {
    words: /병원|의원|치과|한의|약국|의료|healthcare|medical/i,
    weight: 2,
    vertical: 'medical',
    productType: 'medical',
  },
  { words: /미용|헤어|네일|피부|살롱|뷰티|beauty|barber/i, weight: 2, vertical: 'beauty', productType: 'beauty' },
  { words: /여행|관광|숙박|호텔|travel|tour/i, weight: 1, vertical: 'travel', productType: 'travel' },
];

/**
 * Every row has the type 'food' and weighs at least 2. One text may fit several: '치킨버거' fits
 * chicken with 3 and western with 2.
 */
export const FOOD_SIGNALS: readonly ProductSignal[] = [
  { words: /카페|커피|coffee|음료|디저트|베이커/i, weight: 2, vertical: 'cafe', productType: 'food' },
  { words: /치킨|닭/i, weight: 3, vertical: 'chicken', productType: 'food' },
  { words: /피자|pizza/i, weight: 3, vertical: 'pizza', productType: 'food' },
  { words: /한식|국수|찌개|탕|백반|김치|불고기|삼겹/i, weight: 2, vertical: 'korean', productType: 'food' },
  {
    words: /음식|식당|분식|레스토랑|restaurant|food|menu board|메뉴판/i,
    weight: 2,
    vertical: 'korean',
    productType: 'food',
  },
  { words: /햄버거|스테이크|파스타|샐러드|버거|burger|steak/i, weight: 2, vertical: 'western', productType: 'food' },
];
