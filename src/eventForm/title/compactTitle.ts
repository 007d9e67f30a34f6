import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { firstLetters, firstWords, lettersIn } from '@/core/text/letters';
import { wonOf, wonText } from '@/core/values/money';
import { withoutPortion } from '@/menu/dishesIn';
import { shownRate } from '../offer/discountRate';

/** What fits on a card, in letters as a reader counts them. */
export const LONGEST_TITLE = TEXT_LIMITS.title.registration;

/** What its field takes: a title that is cut while it is typed may name another price. */
export const LONGEST_TYPED_TITLE = 3 * LONGEST_TITLE;

/** The title without what a card has no room for. */
export const fittingTitle = (title: string): string => firstWords(title.trim(), LONGEST_TITLE);

interface TitledOffer {
  title?: string;
  productName?: string;
  salePercent?: string;
  salePrice?: string;
}

/** What is offered, without the words that all packages of the service share. */
export const productInTitle = (productName: string): string =>
  productName.replace(/^\s*인센티브\s*|\s*패키지\s*$/g, '').trim() || '상품';

/** As much of it as there is room for, first without its size. What it is stands last: a "딸기 생크림 케이크" is no "딸기". */
export function shortProduct(productName: string, room: number): string {
  const product = productInTitle(productName);
  if (lettersIn(product) <= room) return product;
  const words = withoutPortion(product).split(' ');
  const rests = words.map((_, place) => words.slice(place).join(' '));
  return rests.find((rest) => lettersIn(rest) <= room) ?? firstLetters(words.at(-1) ?? '', room);
}

/**
 * What is sold with its offer behind it, in `wanted` letters where whole words do that. Half a word names another dish, so
 * it takes all the room there is, and that of a mere "특별".
 */
export function titleWith(productName: string, behind: string, wanted = LONGEST_TITLE): string {
  const roomBeside = (words: string) => LONGEST_TITLE - lettersIn(words);
  const last = lettersIn(withoutPortion(productInTitle(productName)).split(' ').at(-1) ?? '');
  const told = last > roomBeside(behind) ? behind.replace(' 특별 할인', ' 할인') : behind;
  const room = roomBeside(told);
  return shortProduct(productName, last > wanted ? room : Math.min(wanted, room)) + told;
}

/** A title that fits on a card: the written one, or else product and offer. */
export function buildCompactEventTitle({ title = '', productName = '', salePercent, salePrice }: TitledOffer): string {
  const written = title.trim();
  if (written && lettersIn(written) <= LONGEST_TITLE) return written;
  const percent = shownRate(salePercent);
  const price = wonOf(salePrice);
  const offer = percent ? `${percent}% 할인` : price ? wonText(price) : '특별 할인';
  return titleWith(productName, ` ${offer}`, 7);
}
