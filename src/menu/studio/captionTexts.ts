/*
 * Turns the facts of a menu item into short Korean texts for its caption: price, promotion badge,
 * emoji and feature line. The functions are pure and independent of each other. Emoji and feature
 * line are found through ordered word lists in which the first match wins, so the order of the
 * rows is part of the behaviour.
 */
import { firstUnits } from '@/core/text/letters';
import { wonText } from '@/core/values/money';

/** A menu item as its caption reads it. */
export interface CaptionMenuItem {
  name?: string;
  /** Won. */
  price?: number;
  menuFeature?: string;
  menuDescription?: string;
  /** "food", "gifticon", "package" … */
  productType?: string;
  /** "discount", "buy1_get1" … */
  promotionType?: string;
  /** Percent of a discount, won of a cashback. */
  promotionValue?: number;
}

/** As it is said: 1만 5,000원. */
export function formatPrice(won = 0): string {
  // Written as a negation so that NaN lands here too, along with 0 and negative prices.
  if (!(won > 0)) return '가격 확인';
  // 15000 splits into 1 and 5000 and reads "1만 5,000원"; 10000 leaves a rest of 0 and reads "1만원".
  const [tenThousands, rest] = [Math.floor(won / 10_000), won % 10_000];
  if (tenThousands === 0) return wonText(won);
  return rest === 0 ? `${tenThousands}만원` : `${tenThousands}만 ${wonText(rest)}`;
}

const BADGES: Readonly<Record<string, string>> = {
  discount: '할인',
  buy1_get1: '1+1',
  buy2_get1: '2+1',
  coupon: '쿠폰',
  gift: '사은품',
  cashback: '캐시백',
  point: '적립',
  voucher: '바우처',
  limited: '한정',
};

export function formatPromotionBadge({ promotionType, promotionValue = 0 }: CaptionMenuItem): string {
  if (!promotionType) return '';
  // A value above 100 can't be a percentage, so it is read as won: 20 gives "20% 할인", 3000 gives
  // "3,000원 할인". Without a value the plain word from `BADGES` is used.
  if (promotionType === 'discount' && promotionValue > 0) {
    return `${promotionValue > 100 ? wonText(promotionValue) : `${promotionValue}%`} 할인`;
  }
  if (promotionType === 'cashback' && promotionValue > 0) return `${promotionValue}원 캐시백`;
  // `hasOwn` keeps a type such as "constructor" from finding what each object inherits.
  return (Object.hasOwn(BADGES, promotionType) && BADGES[promotionType]) || '특가';
}

const PRESENT = '🎁';
const PLATE = '🍽️';

const OF_TYPE = new Map([
  ['gifticon', PRESENT],
  ['package', '📦'],
  ['voucher', '🎟️'],
  ['coupon', '🎫'],
  ['membership', '⭐'],
  ['ticket', '🎪'],
  ['reservation', '📅'],
  ['service', '🔧'],
]);

/**
 * "치킨버거" matches both chicken and burger and gets the chicken, because that row stands first.
 */
const OF_NAME: readonly (readonly [words: RegExp, emoji: string])[] = [
  [/찌개/, '🍜'],
  [/커피|아메리카노|라떼/, '☕'],
  [/치킨|닭/, '🍗'],
  [/피자/, '🍕'],
  [/버거/, '🍔'],
  [/케이크|디저트/, '🍰'],
  [/음료|주스/, '🥤'],
  [/세트|콤보/, PLATE],
];

/** There is always one: every title begins with it. */
export function getCategoryEmoji(item: CaptionMenuItem, category = ''): string {
  const { name = '' } = item;
  const productType = item.productType?.toLowerCase() ?? '';
  if (/^buy[12]_get1$/i.test(item.promotionType ?? '')) return PRESENT;
  // The product type outranks the name: an americano sold as a "package" gets the parcel, not the
  // cup.
  const found = OF_TYPE.get(productType) ?? OF_NAME.find(([words]) => words.test(name))?.[1];
  return found ?? (productType === 'food' || /음식|식당/.test(category) ? PLATE : PRESENT);
}

const FEATURES: readonly (readonly [words: RegExp, line: string])[] = [
  [/베이직|기본/, '입문형 메뉴로 부담 없이 시작하세요'],
  [/프리미엄|고급/, '최고급 재료로 만든 프리미엄 메뉴'],
  [/스페셜|특별/, '특별한 날을 위한 스페셜 메뉴'],
  [/세트|패키지/, '알찬 구성의 세트 메뉴'],
];

/** A line for an item without one. */
export function featureLine({ name, menuFeature }: CaptionMenuItem): string {
  // "프리미엄 기본 세트" fits three rows and takes the line of the first, 기본.
  const ofName = name ? (FEATURES.find(([words]) => words.test(name))?.[1] ?? `${name}의 핵심 혜택을 확인하세요`) : '';
  return firstUnits(menuFeature || ofName, 35);
}
