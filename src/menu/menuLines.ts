import { PRICE_ONLY_LINE_RE, prepareLine } from './boardText/boardLines';
import { analyzeGroupedMenuPriceLines } from './boardText/groupedPrices';
import { isSize, sizesOver } from './boardText/sizes';
import { withWholeNames } from './boardText/wholeNames';
import { holdsPrice, MENU_PRICE, PRICE_ALONE, readMenuPrice } from './menuPrice';

/** What a line of a menu offers. */
export interface MenuLine {
  name: string;
  /** Whole won; null where the line has none. */
  price: number | null;
  description?: string;
  /** Stands for "ask for the price": surely something to buy, though it has none. */
  isAtMarketPrice?: true;
  /** Says in so many words that it costs nothing: a 0 alone may be the rest of a price. */
  isFree?: true;
}

const PRICES = new RegExp(`${MENU_PRICE}(?=[\\s,/)~→]|부터|$)`, 'gi');
/** Behind a price that is only the lowest of several. */
const FROM = /^\s*(?:부터|[~∼〜])/;
const FROM_AT_END = /\s*(?:부터|[~∼〜])$/;
const MARKET_PRICE = /[\s:(]*(?:[시싯]가|(?:가격|별도)\s*문의)\)?$/;

/** What comes with a meal. "아메리카노 무료" holds for whoever writes a review, and "피자배달 무료" offers no dish. */
const FREE = /^(공기밥)\s*\(?무료\)?$/;

const hasLetter = (text: string) => /\p{L}/u.test(text);

const nameOf = (text: string) =>
  text
    .trim()
    .replace(/^\((?!.*\))/, '')
    .replace(/^(?:[\s\-*•·,/)]+|\d{1,2}[.)]\s*(?=\D))+/, '')
    .replace(/(?:[\s:=\-–.,·/→▶>~]|(?<!\d\+?)\+)+$/, '')
    .trim();

/** A dish with all prices that follow on its name. */
interface Offer {
  name: string;
  prices: string[];
  /** The first price is the lowest. */
  isFrom: boolean;
}

const AMOUNT = /^(?:\d\d[05]|1000|1700|2000|3000)$/;
/** No dish costs so many times as much in another size. */
const TOO_MANY_TIMES = 6;

/** "목살 200 17,000", "대하구이 300 30,000", "카스 500 4,500": how much there is, in a unit that the board leaves out. */
function isWeight(written: string, behind: string): boolean {
  const [next] = /^\s\d{1,3},?\d{3}(?![\d,])/.exec(behind) ?? [];
  return AMOUNT.test(written) && Number(written) * TOO_MANY_TIMES <= (readMenuPrice(next) ?? 0);
}

function offersIn(line: string): Offer[] {
  const offers: Offer[] = [];
  let end = 0;
  for (const { index, 0: price } of line.matchAll(PRICES)) {
    if (isWeight(price, line.slice(index + price.length))) continue;
    const name = nameOf(line.slice(end, index));
    const last = offers.at(-1);
    if (last && !hasLetter(name)) last.prices.push(price);
    else offers.push({ name, prices: [price], isFrom: FROM.test(line.slice(index + price.length)) });
    end = index + price.length;
  }
  const rest = nameOf(line.slice(end).replace(FROM, ''));
  const [first] = offers;
  // "8,000원 김치찌개"
  if (first && !hasLetter(first.name)) first.name = rest;
  // "순살은 2,000원 추가"
  else if (first && rest === '추가') first.name = `${first.name.replace(/[은는]$/, '')} ${rest}`;
  else if (!first || MARKET_PRICE.test(rest)) offers.push({ name: rest, prices: [], isFrom: false });
  return offers;
}

/** Without an amount: it stays true when the owner corrects the price. */
export const FROM_HERE = '표시된 가격부터 시작해요.';

function pricedAt(written: string | undefined, isFrom: boolean): Pick<MenuLine, 'price' | 'description'> {
  const price = readMenuPrice(written);
  return isFrom && price !== null ? { price, description: FROM_HERE } : { price };
}

/** `sizes` are those of the columns in which the prices stand. */
function readLine(line: string, sizes: readonly string[] = []): MenuLine[] {
  const offers = offersIn(line);
  const dish = offers[0]?.name.split(' ').filter((word, place) => place === 0 || !isSize(word)) ?? [];
  return offers.flatMap(({ name, prices, isFrom }, place): MenuLine[] => {
    if (prices.length > 1 && prices.length === sizes.length) {
      return prices.map((price, rank) => ({ name: `${name} ${sizes[rank]}`, price: readMenuPrice(price) }));
    }
    const [price] = prices;
    const named = name.replace(MARKET_PRICE, '');
    if (!price && named !== name && hasLetter(named)) return [{ name: named, price: null, isAtMarketPrice: true }];
    const free = price ? '' : FREE.exec(name)?.[1];
    if (free) return [{ name: free, price: 0, isFree: true }];
    // "족발 소 30,000 대 40,000" are two dishes.
    const offered = place > 0 && (isSize(name) || /^\(.*\)$/.test(name)) ? [...dish, name].join(' ') : name;
    return [{ name: offered, ...pricedAt(price, isFrom) }];
  });
}

const DRINK =
  '맥주|생맥|비어|에일|라거|하이볼|소주|막걸리|동동주|사케|와인|위스키|콜라|사이다|환타|탄산수|주스|쥬스|에이드|커피|아메리카노|라떼|식혜';
/** "생맥주 500 4,000": what the glass holds stands before its price. */
const GLASS = new RegExp(
  String.raw`(?<=(?:${DRINK})(?:\(\S*\))?\s(?:[\s\d,원]*\s)?)([3-7]\d0|355|375|425|1000|1700|2000|3000)(?=\s+\d{1,2},\d{3}(?!\d))`,
  'g',
);

/** Without the lines of a table and the dots before a price, and with prices in one piece. */
const tidy = (line: string) =>
  line
    .replace(/\|+|…+|\.{2,}|·{2,}/g, ' ')
    .replace(/(\d)(?:\s+,\s*|,\s+)(?=\d{3}(?!\d))/g, '$1,')
    .replace(/(\d\.\d{1,2})\s+(?=L(?![a-z]))/gi, '$1')
    .replace(GLASS, '$1cc')
    .replace(/\s+/g, ' ')
    .trim();

const isName = (line: string) => hasLetter(line) && !PRICE_ONLY_LINE_RE.test(line) && readLine(line)[0]?.price === null;

/** The lines that offer something, each with the price that stands on it, beneath it or in a column of its own. */
function readOffers(lines: readonly string[]): MenuLine[] {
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
    else if (!PRICE_ALONE.test(line.replace(FROM_AT_END, ''))) found.push(...readLine(line, sizes));
    else if (last?.price === null && !isInColumn(index)) Object.assign(last, pricedAt(line, FROM_AT_END.test(line)));
  }
  return found.filter(({ name }) => hasLetter(name));
}

/**
 * Reads the lines of a menu: "아메리카노 4500", several to a line, the price on the next line, or a column of names and
 * then one of prices. Prices that can't be told apart are left to the owner: none is better than another dish's.
 */
export function readMenuLines(written: readonly string[]): MenuLine[] {
  const lines = written.map(tidy).filter(Boolean);
  // Where prices stand above their names, each would be taken for that of the dish before.
  const isPriceFirst = PRICE_ALONE.test(lines[0] ?? '') && !holdsPrice(lines.at(-1) ?? '');
  const offers = isPriceFirst ? readOffers([...lines].reverse()).reverse() : readOffers(lines);
  // What has a price as well is free only for some.
  const isSold = ({ name }: MenuLine) => offers.some((other) => other.name === name && other.price);
  return withWholeNames(
    offers.filter((offer) => !offer.isFree || !isSold(offer)),
    ({ price }) => price,
  );
}
