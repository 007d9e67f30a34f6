import { industrySelling } from '@/core/industries/findIndustry';
import { sellsFood } from '@/core/industries/industryCategories';
import { FROM } from '@/core/values/money';
import { PRICE_ONLY_LINE_RE, prepareLine } from './boardText/boardLines';
import { analyzeGroupedMenuPriceLines } from './boardText/groupedPrices';
import { inOtherSize, isPartOfName, sizesBehind, sizesOver, withPlainSizes } from './boardText/sizes';
import { TEMPERATURE, withWholeNames } from './boardText/wholeNames';
import { holdsPrice, MENU_PRICE, PRICE_ALONE, readMenuPrice, withOwnUnits } from './menuPrice';

/** What a line of a menu offers. */
export interface MenuLine {
  name: string;
  /** Whole won; null where the line has none. */
  price: number | null;
  description?: string;
  /** Says in so many words that it costs nothing: a 0 alone may be the rest of a price. */
  isFree?: true;
  /**
   * The whole line, where nobody can tell which of its prices is meant, what costs this one, or what "시가" comes to today:
   * its owner says so.
   */
  written?: string;
}

const PRICES = new RegExp(`${MENU_PRICE}(?=[\\s,/)~→+]|부터|$)`, 'gi');
/** Behind a price that is only the lowest of several. */
const IS_FROM = new RegExp(`^${FROM}`);
const FROM_AT_END = new RegExp(`${FROM}$`);
const MARKET_PRICE = /[\s:(]*(?:[시싯]가|(?:가격|별도)\s*문의)\)?$/;

/** What comes with a meal. "아메리카노 무료" holds for whoever writes a review, and "피자배달 무료" offers no dish. */
const FREE = /^(공기밥)\s*\(?무료\)?$/;

const hasLetter = (text: string) => /\p{L}/u.test(text);

const nameOf = (text: string) =>
  text
    .trim()
    .replace(/^\((?!.*\))/, '')
    .replace(/^(?:[\s\-*•·,/)+]+|\d{1,2}[.)]\s*(?=\D))+/, '')
    .replace(/(?:[\s:=\-–.,·/→▶>~]|(?<!\d\+?)\+)+$/, '')
    .trim();

/** A dish with all prices that follow on its name. */
interface Offer {
  name: string;
  prices: string[];
  /** The first price is the lowest. */
  isFrom: boolean;
  /** In brackets behind another price, it is a form of that dish: "(ICE 4,000)". */
  isForm: boolean;
  /** Its price comes to that of a dish: "(ICE +500)", "곱빼기 1,000원 추가". */
  isExtra: boolean;
}

const AMOUNT = /^(?:\d\d[05]|1000|1700|2000|3000)$/;
/** No dish costs so many times as much in another size. */
const TOO_MANY_TIMES = 6;

/** "목살 200 17,000", "대하구이 300 30,000", "카스 500 4,500": how much there is, in a unit that the board leaves out. */
function isWeight(written: string, behind: string): boolean {
  const [next] = /^\s\d{1,3},?\d{3}(?![\d,])/.exec(behind) ?? [];
  return AMOUNT.test(written) && Number(written) * TOO_MANY_TIMES <= (readMenuPrice(next) ?? 0);
}

/** "한우 1++ 50,000" is a grade. */
const ADDS_BEFORE = /^\s*\+|(?<!\d\+?)\+\s*$/;
const ADDS_BEHIND = /^\s*추가(?=\s*(?:[),/.]|$))/;

/** "(5개)" behind a price, before whatever else is offered there. */
const PORTION = /^\s*(?:\(([^()]+)\)|\/\s*(\S+))\s*/;

function offersIn(line: string): Offer[] {
  const offers: Offer[] = [];
  let end = 0;
  /** What stands before the next price, without what still belongs to the last one. */
  const partUntil = (next?: number): string => {
    const part = line.slice(end, next);
    const last = offers.at(-1);
    const [portion = '', inBrackets, inLine] = PORTION.exec(part) ?? [];
    const size = inBrackets ?? inLine ?? '';
    const isLasts = last && isPartOfName(size) && (next === undefined || hasLetter(part.slice(portion.length)));
    if (!isLasts) return part;
    last.name = `${last.name} (${size})`;
    return part.slice(portion.length);
  };
  for (const { index, 0: price } of line.matchAll(PRICES)) {
    if (isWeight(price, line.slice(index + price.length))) continue;
    const part = partUntil(index);
    const name = nameOf(part);
    const behind = line.slice(index + price.length);
    const [adds = ''] = ADDS_BEHIND.exec(behind) ?? [];
    const last = offers.at(-1);
    if (last && !hasLetter(name)) last.prices.push(price);
    else {
      const isForm = offers.length > 0 && /^\s*\([^()]*\)?\s*$/.test(part);
      const isExtra = ADDS_BEFORE.test(part) || adds !== '';
      offers.push({ name, prices: [price], isFrom: IS_FROM.test(behind), isForm, isExtra });
    }
    end = index + price.length + adds.length;
  }
  const rest = nameOf(partUntil().replace(IS_FROM, ''));
  const [first] = offers;
  // "8,000원 김치찌개"
  if (first && !hasLetter(first.name)) first.name = rest;
  else if (!first || MARKET_PRICE.test(rest)) {
    offers.push({ name: rest, prices: [], isFrom: false, isForm: false, isExtra: false });
  }
  return offers;
}

/** Without an amount: it stays true when the owner corrects the price. */
export const FROM_HERE = '표시된 가격부터 시작해요.';

function pricedAt(written: string | undefined, isFrom: boolean): Pick<MenuLine, 'price' | 'description'> {
  const price = readMenuPrice(written);
  return isFrom && price !== null ? { price, description: FROM_HERE } : { price };
}

/** Sold by itself as well as in another dish: "김밥 야채 3,000 참치 4,000". */
const FILLING =
  /^(?:야채|채소|참치|김치|고기|[소돼닭]지?고기|불고기|제육|돈[까가]스|치즈|새우|해물|해산물|햄|스팸|계란|멸치|버섯|감자|고구마|팥|크림|후라이드|양념|간장|마늘|닭강정|순살)$/;

/**
 * "더블" behind "이불 싱글 12,000": what is sold stands last in a name, as in "바닐라 라떼", or it has a form behind it. Then a
 * word that names nothing to buy either is another form of it. Behind a size it may as well be a dish, unless it stands
 * `amongSizes`. Null where only the owner knows.
 */
function isOtherForm(called: string, form: string, amongSizes: boolean): boolean | null {
  const words = called.split(/\s+/);
  const last = words.pop() ?? '';
  const isForm = (word: string) => industrySelling(word) === null && !TEMPERATURE.test(word);
  const isSold = industrySelling(words.join(' ')) !== null && (amongSizes || !isPartOfName(last));
  if (isSold && isForm(last) && isForm(form) && !/\s/.test(form)) return true;
  const isFilling = (word: string) => FILLING.test(word) || isForm(word);
  // "독채 90,000 토 120,000"
  const isShort = form.length < 3 && isForm(form);
  return isShort || (words.length > 0 && isFilling(last) && isFilling(form)) ? null : false;
}

/** What comes to the price of something else isn't sold for its own: "순살은 2,000원 추가" offers 순살 추가. */
const asAddition = (name: string): string =>
  /추가/.test(name) ? name : `${name.replace(/(?:[은는]|\s*시)$/, '')} 추가`;

/** `columns` are the sizes over the columns in which the prices stand. */
function readLine(line: string, columns: readonly string[] = []): MenuLine[] {
  const offers = offersIn(line);
  /** The dish whose sizes may follow. */
  let called = '';
  const forms: string[] = [];
  return offers.flatMap(({ name, prices, isFrom, isForm, isExtra }, place): MenuLine[] => {
    const own = sizesBehind(name);
    const sizes = own.sizes.length > 0 ? own.sizes : columns;
    if (prices.length > 1 && prices.length === sizes.length) {
      return prices.map((price, rank) => ({ name: `${own.dish} ${sizes[rank]}`, price: readMenuPrice(price) }));
    }
    const [price] = prices;
    const named = name.replace(MARKET_PRICE, '');
    if (!price && named !== name && hasLetter(named)) return [{ name: named, price: null, written: line }];
    const free = price ? '' : FREE.exec(name)?.[1];
    if (free) return [{ name: free, price: 0, isFree: true }];
    // "족발 소 30,000 대 40,000" are two dishes.
    const isSize = isForm || isPartOfName(name);
    const isOther = place > 0 && !isSize && isOtherForm(called, name, isPartOfName(offers[place + 1]?.name ?? '-'));
    if (isOther) forms.push(called.split(/\s+/).at(-1) ?? '', name);
    const isForms = place > 0 && (isSize || isOther === true);
    const offered = isForms ? inOtherSize(called, name, forms) : name;
    if (isOther !== null) called = offered;
    if ((isForms && isExtra) || (prices.length > 1 && !isFrom)) return [{ name: offered, price: null, written: line }];
    return [
      {
        name: isExtra ? asAddition(offered) : offered,
        ...pricedAt(price, isFrom),
        ...(isOther === null && { written: line }),
      },
    ];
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
  withOwnUnits(withPlainSizes(line))
    .replace(/\|+|…+|\.{2,}|·{2,}/g, ' ')
    .replace(/(\d)(?:\s+,\s*|,\s+)(?=\d{3}(?!\d))/g, '$1,')
    .replace(/(\d\.\d{1,2})\s+(?=L(?![a-z]|\s\d+\.\d))/gi, '$1')
    .replace(GLASS, '$1cc')
    // "3,500(ICE 4,000)", "반 마리"
    .replace(/(\d\s*원?)\((?=[^()]*\))/g, '$1 (')
    .replace(/(?<![가-힣])([반한두세]) (?=마리)/g, '$1')
    .replace(/\s+/g, ' ')
    .trim();

const isName = (line: string) => hasLetter(line) && !PRICE_ONLY_LINE_RE.test(line) && readLine(line)[0]?.price === null;

/** "2.5" are thousands wherever food is sold. On another price list that has "15만원" as well, they may be 25,000 won. */
const HOLDS_DECIMAL = /(?<![\d.])\d{1,2}\.\d{1,2}(?=[\s,/)~]|$)/;
const COUNTS_IN_MAN = /\d\s?만(?:\s?원|[\s,/)~]|$)/;

function namesFood(line: string): boolean {
  const trade = industrySelling(line);
  return trade !== null && sellsFood(trade);
}

/** The lines that offer something, each with the price that stands on it, beneath it or in a column of its own. */
function readOffers(lines: readonly string[]): MenuLine[] {
  const countsInMan = lines.some((line) => COUNTS_IN_MAN.test(line)) && !lines.some(namesFood);
  const { blocks } = analyzeGroupedMenuPriceLines(lines.map(prepareLine), isName);
  const columnPrices = new Map(blocks.flatMap(({ pairs }) => pairs.map(({ nameIndex, price }) => [nameIndex, price])));
  const isInColumn = (index: number) =>
    blocks.some(
      ({ nameCount, firstPriceIndex, priceCount }) =>
        nameCount > 1 && index >= firstPriceIndex && index < firstPriceIndex + priceCount,
    );
  const found: MenuLine[] = [];
  let sizes: string[] = [];
  /** The price that stands alone beneath the last dish. */
  let beneath = '';
  for (const [index, line] of lines.entries()) {
    const price = columnPrices.get(index);
    const last = found.at(-1);
    if (sizesOver(line).length > 0) sizes = sizesOver(line);
    else if (price !== undefined) found.push({ name: nameOf(line), price });
    else if (!PRICE_ALONE.test(line.replace(FROM_AT_END, ''))) {
      const isEitherUnit = countsInMan && HOLDS_DECIMAL.test(line);
      found.push(
        ...readLine(line, sizes).map((offer) => (isEitherUnit ? { ...offer, price: null, written: line } : offer)),
      );
      beneath = '';
    } else if (last && beneath) Object.assign(last, { price: null, written: `${last.name} ${beneath} ${line}` });
    else if (last?.price === null && !last.written && !isInColumn(index)) {
      Object.assign(last, pricedAt(line, FROM_AT_END.test(line)));
      beneath = line;
    }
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
    // A dish with several prices is no heading of what follows.
    ({ price, written }) => price ?? (written ? 0 : null),
  );
}
