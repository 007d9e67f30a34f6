/** Stands for the product's name, whose own figures promise nothing. */
export const PRODUCT = '◆';

/** "무료 주차" and "무료로 포장" give away something else. */
export const FREE = String.raw`(?:무료|공짜)(?!로?\s?(?:주차|배송|배달|택배|포장|음료|상담|체험|시식|시음|리필|쿠폰|토핑))`;
const WHEN = String.raw`\s?(?:(?:오늘|하루|모두|전부|그냥|선착순|[한1]\s?[개잔])\S*\s)*`;
/** Where a text speaks of the product itself: further on, a drink or a topping may be free. */
export const BEHIND_PRODUCT = String.raw`(?<=(?<!면\s?)${PRODUCT}[이가은는을를도]?${WHEN})`;
export const AT_START = `(?<=^${WHEN})`;
export const FREE_PRODUCT = String.raw`${BEHIND_PRODUCT}${FREE}|${AT_START}${FREE}(?=\s?(?:$|[.!~${PRODUCT}]))`;

/** "공짜예요" speaks of what is sold without its name. */
const IS_FREE =
  /^(?:그냥|전부|모두|다)?\s*(?:공짜|무료)(?:로)?\s*(?:드려요|드립니다|드릴게요|예요|이에요|입니다|이?요)?[\s.!]*$/;

/** Whether a text gives the product away. What else is given for nothing is a gift. */
export const givesAway = (text: string, productName: string): boolean =>
  IS_FREE.test(text) || new RegExp(FREE_PRODUCT).test(productName ? text.replaceAll(productName, PRODUCT) : text);
