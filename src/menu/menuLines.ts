import { PRICE_ONLY_LINE_RE, prepareLine } from './boardText/boardLines';
import { analyzeGroupedMenuPriceLines } from './boardText/groupedPrices';
import { AMOUNT, PRICE_ALONE, readMenuPrice } from './menuPrice';

/** What a line of a menu offers. */
export interface MenuLine {
  name: string;
  /** Whole won; null where the line has none. */
  price: number | null;
  /** Stands for "ask for the price": surely something to buy, though it has none. */
  isAtMarketPrice?: true;
}

const PRICED = new RegExp(String.raw`(.*?[^\d\s,./|].*?)(${AMOUNT})(?=[\s,/|)~]|$)`, 'gi');
const PRICE_FIRST = new RegExp(String.raw`^(${AMOUNT})\s+(.*\p{L}.*)$`, 'iu');
const MARKET_PRICE = /^(.*\p{L}.*?)[\s:(]*(?:[시싯]가|(?:가격|별도)\s*문의)\)?$/u;

/** What tells the prices of one dish apart. */
const SIZE = /^\(?(?:특?[소중대특]|보통|곱빼기|HOT|ICED?|핫|아이스|레귤러|라지|포장|배달|[SMLR]|\d인분?)\)?$/i;

const nameOf = (text: string) =>
  text
    .trim()
    .replace(/^\((?!.*\))/, '')
    .replace(/^(?:[\s\-*•·,/|)]+|\d{1,2}[.)]\s*(?=\D))+/, '')
    .replace(/[\s:=+\-–.,·…|/]+$/, '')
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

function readLine(line: string): MenuLine[] {
  const atMarketPrice = MARKET_PRICE.exec(line)?.[1];
  if (atMarketPrice) return [{ name: nameOf(atMarketPrice), price: null, isAtMarketPrice: true }];
  const priced = [...line.matchAll(PRICED)];
  if (priced.length > 0) {
    return withSizes(priced.map(([, name = '', price]) => ({ name: nameOf(name), price: readMenuPrice(price) })));
  }
  const [, price, name = line] = PRICE_FIRST.exec(line) ?? [];
  return [{ name: nameOf(name), price: readMenuPrice(price) }];
}

const isName = (line: string) =>
  /\p{L}/u.test(line) && !PRICE_ONLY_LINE_RE.test(line) && readLine(line)[0]?.price === null;

/**
 * Reads the lines of a menu: "아메리카노 4500", several to a line, the price on the next line, or a column of names and
 * then one of prices. Prices that can't be told apart are left to the owner: none is better than another dish's.
 */
export function readMenuLines(lines: readonly string[]): MenuLine[] {
  const { blocks } = analyzeGroupedMenuPriceLines(lines.map(prepareLine), isName);
  const columnPrices = new Map(blocks.flatMap(({ pairs }) => pairs.map(({ nameIndex, price }) => [nameIndex, price])));
  const isInColumn = (index: number) =>
    blocks.some(
      ({ nameCount, firstPriceIndex, priceCount }) =>
        nameCount > 1 && index >= firstPriceIndex && index < firstPriceIndex + priceCount,
    );
  const found: MenuLine[] = [];
  for (const [index, written] of lines.entries()) {
    const line = written.replace(/(\d)(?:\s+,\s*|,\s+)(?=\d{3}(?!\d))/g, '$1,').trim();
    const price = columnPrices.get(index);
    const last = found.at(-1);
    if (price !== undefined) found.push({ name: nameOf(line), price });
    else if (!PRICE_ALONE.test(line)) found.push(...readLine(line));
    else if (last?.price === null && !isInColumn(index)) last.price = readMenuPrice(line);
  }
  return found.filter(({ name }) => /\p{L}/u.test(name));
}
