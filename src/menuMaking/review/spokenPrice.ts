import { HIGHEST_PRICE } from '@/core/constants/inputs';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { POLITE } from '@/core/text/polite';
import { amountsIn } from '@/core/values/amountsIn';
import { withOwnUnits } from '@/menu/menuPrice';

/** Stands for the dish in what is said of it. */
export const DISH = '#';
const PRICE = '₩';

const UP = '올려|인상해';
const DOWN = '내려|인하해|깎아|빼';
const CHANGED_BY = new RegExp(`${PRICE}[을만씩]?\\s*(?:(?:정도|더)\\s*)?(?:(${UP})|${DOWN})`);
/** All that may stand around a price: any other word may be a condition, or speak of something else. */
const PLAIN = new RegExp(
  `^(?:${DISH}?[은는을를이가도만의]?|${PRICE}(?:으?로|을|만|씩|에|이?야|${POLITE})?|(?:가격|값)[은는을를이도만]?|정도|더|좀|이제|` +
    `(?:바꾸|변경하|수정하|하)고|(?:(?:바꿔|고쳐|(?:변경|수정)?해|${UP}|${DOWN})(?:줘요?|주세요)?|변경|수정|줘요?|주세요))$`,
);

interface SpokenPrice {
  /** Null where none is said, several are, or something else than a price. */
  unitPrice: number | null;
  /** Whether all of it is understood. */
  isPlain: boolean;
  isSaid: boolean;
}

/**
 * The price in what is said of a dish; "500원 올려줘" starts from the present one. Of a sentence that says more, only what
 * stands behind the dish is taken for its price.
 */
export function priceIn(said: string, { unitPrice: present }: Pick<KioskMenuItem, 'unitPrice'>): SpokenPrice {
  const text = withOwnUnits(said)
    .replace(/(?:무료|공짜)/g, '0원')
    .replace(/\s+/g, ' ');
  const prices: number[] = [];
  let marked = '';
  let end = 0;
  for (const { role, figure, index, length } of amountsIn(text)) {
    // Without its unit a figure may count anything.
    if (role === 'rate' || /\d$/.test(text.slice(index, index + length))) continue;
    const former = /^\s?(?:에서|말고|짜리|인(?=\s))/.exec(text.slice(index + length))?.[0];
    const isFormer = former !== undefined && figure === present;
    if (!isFormer) prices.push(figure);
    marked += text.slice(end, index) + (isFormer ? ' ' : PRICE);
    end = index + length + (isFormer ? former.length : 0);
  }
  marked += text.slice(end);
  const [won = null, ...others] = prices;
  const isPlain = marked.split(/[\s,.!]+/).every((word) => PLAIN.test(word));
  const isSaid = won !== null || /가격/.test(said);
  const open = { unitPrice: null, isPlain: false, isSaid };
  if (won === null) return { ...open, isPlain: isPlain && !isSaid };
  if (others.length > 0 || won > HIGHEST_PRICE) return open;
  if (!isPlain)
    return won > 0 && new RegExp(`${DISH}.*${PRICE}으?로`).test(marked) ? { ...open, unitPrice: won } : open;
  const by = CHANGED_BY.exec(marked);
  if (!by) return { unitPrice: won, isPlain, isSaid };
  const reached = present === null ? -1 : present + (by[1] ? won : -won);
  return reached < 0 ? open : { unitPrice: reached, isPlain, isSaid };
}
