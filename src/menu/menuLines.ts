import { PRICE_ONLY_LINE_RE, prepareLine } from './boardText/boardLines';
import { analyzeGroupedMenuPriceLines } from './boardText/groupedPrices';
import { AMOUNT, PRICE_ALONE, readMenuPrice } from './menuPrice';

/** What a line of a menu offers. */
export interface MenuLine {
  name: string;
  /** Whole won; null where the line has none. */
  price: number | null;
  description?: string;
  /** Stands for "ask for the price": surely something to buy, though it has none. */
  isAtMarketPrice?: true;
}

const PRICED = new RegExp(String.raw`(.*?[^\d\s,./].*?)(${AMOUNT})(?=[\s,/)~]|부터|$)`, 'gi');
const SEVERAL_PRICES = new RegExp(String.raw`^(.*?\p{L}.*?)((?:[\s/]+${AMOUNT}){2,})$`, 'iu');
const PRICES = new RegExp(AMOUNT, 'gi');
const PRICE_FIRST = new RegExp(String.raw`^(${AMOUNT})\s+(.*\p{L}.*)$`, 'iu');
const MARKET_PRICE = /^(.*\p{L}.*?)[\s:(]*(?:[시싯]가|(?:가격|별도)\s*문의)\)?$/u;

/** What tells the prices of one dish apart. */
const SIZE =
  /^\(?(?:특?[소중대특]|보통|곱빼기|[남여]자?|성인|어린이|HOT|ICED?|핫|아이스|레귤러|라지|포장|배달|[SMLR]|\d인분?)\)?$/i;

const nameOf = (text: string) =>
  text
    .trim()
    .replace(/^\((?!.*\))/, '')
    .replace(/^(?:[\s\-*•·,/)]+|\d{1,2}[.)]\s*(?=\D))+/, '')
    .replace(/[\s:=+\-–.,·/→▶>~]+$/, '')
    .trim();

/** "족발 소 30,000 대 40,000" are two dishes. */
function withSizes([first, ...others]: MenuLine[]): MenuLine[] {
  if (!first) return [];
  const dish = first.name.split(' ').filter((word, place) => place === 0 || !SIZE.test(word));
  return [
    first,
    ...others.map((line) => (SIZE.test(line.name) ? { ...line, name: [...dish, line.name].join(' ') } : line)),
  ];
}

/** The sizes that stand over columns of prices: "COFFEE HOT ICE". */
export function sizesOver(line: string): string[] {
  const words = line.split(/[\s/]+/);
  const sizes = words.filter((word) => SIZE.test(word));
  return sizes.length > 1 && words.length - sizes.length <= 1 ? sizes : [];
}

function readLine(line: string, sizes: readonly string[] = []): MenuLine[] {
  const [, dish = '', written = ''] = SEVERAL_PRICES.exec(line) ?? [];
  const prices = written.match(PRICES) ?? [];
  if (prices.length > 1 && prices.length === sizes.length) {
    return prices.map((price, rank) => ({ name: `${nameOf(dish)} ${sizes[rank]}`, price: readMenuPrice(price) }));
  }
  const atMarketPrice = MARKET_PRICE.exec(line)?.[1];
  if (atMarketPrice) return [{ name: nameOf(atMarketPrice), price: null, isAtMarketPrice: true }];
  const priced = [...line.matchAll(PRICED)];
  if (priced.length > 0) {
    return withSizes(priced.map(([, name = '', price]) => ({ name: nameOf(name), price: readMenuPrice(price) })));
  }
  const [, price, name = line] = PRICE_FIRST.exec(line) ?? [];
  return [{ name: nameOf(name), price: readMenuPrice(price) }];
}

/** Without the lines of a table and the dots before a price, and with prices in one piece. */
const tidy = (line: string) =>
  line
    .replace(/\|+|…+|\.{2,}|·{2,}/g, ' ')
    .replace(/(\d)(?:\s+,\s*|,\s+)(?=\d{3}(?!\d))/g, '$1,')
    .replace(/\s+/g, ' ')
    .trim();

const isName = (line: string) =>
  /\p{L}/u.test(line) && !PRICE_ONLY_LINE_RE.test(line) && readLine(line)[0]?.price === null;

/**
 * Reads the lines of a menu: "아메리카노 4500", several to a line, the price on the next line, or a column of names and
 * then one of prices. Prices that can't be told apart are left to the owner: none is better than another dish's.
 */
export function readMenuLines(written: readonly string[]): MenuLine[] {
  const lines = written.map(tidy);
  const { blocks } = analyzeGroupedMenuPriceLines(lines.map(prepareLine), isName);
  const columnPrices = new Map(blocks.flatMap(({ pairs }) => pairs.map(({ nameIndex, price }) => [nameIndex, price])));
  const isInColumn = (index: number) =>
    blocks.some(
      ({ nameCount, firstPriceIndex, priceCount }) =>
        nameCount > 1 && index >= firstPriceIndex && index < firstPriceIndex + priceCount,
    );
  const found: MenuLine[] = [];
  let sizes: string[] = [];
  for (const [index, line] of lines.entries()) {
    const price = columnPrices.get(index);
    const last = found.at(-1);
    if (sizesOver(line).length > 0) sizes = sizesOver(line);
    else if (price !== undefined) found.push({ name: nameOf(line), price });
    else if (!PRICE_ALONE.test(line)) found.push(...readLine(line, sizes));
    else if (last?.price === null && !isInColumn(index)) last.price = readMenuPrice(line);
  }
  return found.filter(({ name }) => /\p{L}/u.test(name));
}
