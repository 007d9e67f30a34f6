import { percentOf, wonOf, wonText } from '@/core/values/money';

const MOST_LETTERS = 20;

interface TitledOffer {
  title?: string;
  productName?: string;
  salePercent?: string;
  salePrice?: string;
}

/** Letters as a reader counts them: an emoji is one. */
const firstLetters = (text: string, count: number) => [...text].slice(0, count).join('');

/** A title that fits on a card: the written one, or else product and offer. */
export function buildCompactEventTitle({ title = '', productName = '', salePercent, salePrice }: TitledOffer): string {
  const written = title.trim();
  if (written && [...written].length <= MOST_LETTERS) return written;
  const product = productName.replace(/^\s*인센티브\s*|\s*패키지\s*$/g, '').trim() || '상품';
  const percent = percentOf(salePercent);
  const price = wonOf(salePrice);
  const offer = percent ? `${percent}% 할인` : price ? `${wonText(price)} 특가` : '특별 할인';
  return firstLetters(`${firstLetters(product, 7)} ${offer}`, MOST_LETTERS);
}
