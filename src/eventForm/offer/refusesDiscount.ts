import { isRemark } from '@/core/text/remark';
import { amountsIn, without } from '@/core/values/amountsIn';
import { DISCOUNT, REDUCTION } from '@/core/values/money';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import { isPlain } from './plainWords';

/** "할인 안 할래요", "20% 할인하는 거 빼주세요", "할인 끝났어요"; "10% 빼 주세요" takes it off. */
const NO_DISCOUNT = `(?:${REDUCTION}|${DISCOUNT}(?!\\s*빼))(?:\\s?(?:하|해\\s?주|한다)는)?\\s*(?:[거것건]\\S?)?[은을도이]?\\s*(?:안\\s?[하할해합]|하지\\s?[않말마]|없|빼|취소|없애|지워|지울|그만|끝났|종료(?!\\s*(?:임박|전|까지|예정)))`;
/** "정상가로 할게요", "제값 받을게요", "원래대로 할게요", "정가요" */
const REGULAR_PRICE =
  '(?:정가|정상\\s?가격?|제\\s?값|원래(?=대로)|원래\\s*(?:가격|값))(?:(?:으?로|에|대로|을|은|다)?\\s*(?:[팔할받]|해|하겠|판매)|(?:으?로|대로|이?요)+[\\s.!]*$)';
const REFUSED = new RegExp(`(?:(?:이번엔|오늘은)\\s*)?(?:${NO_DISCOUNT}|${REGULAR_PRICE})\\S*`, 'g');

/** Whether words speak of no discount, for whomever: "생각해 보니 할인은 안 할래요", "월요일은 할인 안 해요". */
export const mayRefuseDiscount = (text: string): boolean => text.search(REFUSED) >= 0;

/**
 * Whether an owner takes nothing off after all, whoever would have paid less: "중복 할인은 빼고요" speaks of another discount, and
 * behind "할인 없는" stands what is sold. `dishes` are those that the words may name.
 */
export function refusesDiscount(text: string, dishes: readonly KioskMenu[] = []): boolean {
  // "할인 안 하고 그냥 정가로 할게요" says it twice.
  const refusals = [...text.matchAll(REFUSED)];
  const said = refusals.at(-1);
  if (!said) return false;
  const figures = amountsIn(text);
  const named = [...dishesIn(text, dishes), ...figures];
  const isOther = figures.some(({ role }) => role === 'open' || role === 'former');
  if (isOther || named.some(({ index }) => index > said.index + said[0].length)) return false;
  const places = [...named, ...refusals.map((one) => ({ index: one.index, length: one[0].length }))];
  return (without(text, places).match(/[가-힣a-z\d]+/gi) ?? []).every(
    (word) => isPlain(word) || isRemark(`${word} 해요`),
  );
}
