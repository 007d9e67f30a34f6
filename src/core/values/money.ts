import { POLITE } from '../text/polite';
import { BEGINS, COUNTED, NUMERAL, PLAINLY, readNumeral, SPOKEN_DIGIT, WHOLLY } from './numerals';
import { type FieldNames, firstPresent, textOf } from './read';

/** An amount of money in a text, for a pattern. */
export const AMOUNT = String.raw`${BEGINS}${NUMERAL}\s*원`;

/** An amount that may lack its 원, with a figure and a unit: "5천" and "만5천" are, the "2 만" before "두" is none. */
export const SHORT_AMOUNT = `${BEGINS}${PLAINLY}${COUNTED}${WHOLLY}(?=원|으?로|에|이|인데|입니다|짜리|씩|을|요|까지|부터|받|드[려리]|냥|[^가-힣]|$)`;

const TOUCHING = new RegExp(`(?<=[가-힣])(?=${COUNTED}\\s?원(?:${POLITE}|에|씩|부터|[월화수목금토일]요일|[^가-힣]|$))`);

/**
 * The text with a blank before a price in letters that touches the word before it: "이불만원". Of "파이천원", only its owner
 * knows what it costs.
 */
export const withPriceApart = (text: string): string => text.replace(TOUCHING, ' ');

const PRICE = new RegExp(String.raw`^[₩￦]?\s*(${NUMERAL})\s*(?:원|KRW|won)?$`, 'i');

/**
 * Whole won out of a number or a text such as "12,000원" or "십이만 5천원".
 * Null where it is not plainly an amount: 12.5 and 5.0 may be a rate or thousands of won, and only their owner knows.
 */
export function wonOf(value: unknown): number | null {
  const numeral = PRICE.exec(textOf(value))?.[1] ?? '';
  const won = readNumeral(numeral);
  return won === null || (won < 100 && numeral.includes('.')) ? null : Math.round(won);
}

/** The text with a comma for each point between thousands: "12.500", but not "33.333%". Every sign keeps its place. */
export const withCommas = (text: string): string =>
  text.replace(/(?<=(?<!\d)\d{1,3})\.(?=\d{3}(?!\d|\s?[%퍼프]))/g, ',');

/** The same where it can only be a price, as shops write them: "4.5" and "12K" count thousands, "12.500" has a point. */
export const priceOf = (value: unknown): number | null =>
  wonOf(
    withCommas(textOf(value).normalize('NFKC'))
      .replace(/(?<=\d)k(?!rw)/i, '천')
      .replace(/(?<=^\D?\d{1,2}\.\d{1,2})(?=\s*(?:원|KRW|won)?$)/i, '천'),
  );

export const readWon = <Name extends string>(row: unknown, ...names: FieldNames<Name>): number | null =>
  wonOf(firstPresent<string>(row, ...names));

/** Groups the digits of a number, or of every number in a text: 1234567 becomes 1,234,567. */
export const thousandsSeparator = (value: number | string): string =>
  String(value).replace(/\.?\d+/g, (digits) =>
    digits.startsWith('.') ? digits : digits.replace(/\B(?=(\d{3})+$)/g, ','),
  );

export const wonText = (won: number): string => `${thousandsSeparator(Math.round(won))}원`;

/** A percentage in a text, for a pattern. */
export const RATE = String.raw`(?<![-−+])${BEGINS}(?:${NUMERAL}|${SPOKEN_DIGIT})\s*(?:퍼(?:센트?|(?!즐))|%|프로(?![그젝모필]))`;

/** What names a discount, for a pattern, and what says that a price becomes lower. "coffee" holds no "off". */
export const REDUCTION =
  '(?:할인|세일|에누리|디스카운트|디씨|인하(?!대)|(?<![A-Za-z])(?:[Dd]\\.?[Cc]|[Oo][Ff][Ff])(?![A-Za-z]))';
export const TAKES_OFF = `(?:${REDUCTION}(?!가)|깎(?!이)|[빼뺄뺍뺐]|낮[추춘출춥춰췄]|싸(?:게|졌)|저렴|내[려리릴립렸])`;

/** What people call 50% off, for a pattern. 반값택배 is a way to send parcels, and half of anything else no price. */
export const HALF_PRICE = String.raw`(?:반\s?값(?!\s?택배)|반액|절반(?:\s*(?:가격|값)|(?=\s*${REDUCTION}))|^절반(?=(?:${POLITE}|으로)?[\s.!]*$))`;

/** What is only a part of a price, or comes back, for a pattern: "예약금", "보증금". */
export const DEPOSIT = '(?:예약|계약|보증|착수)금';

/** Behind the least that is paid, for a pattern: "2천원~", "2천원부터". A second ~ only sounds friendly. */
export const FROM = String.raw`\s*(?:부터|[~∼〜](?![~∼〜]))`;

/** What is taken off, for a pattern: "30%", "반값". */
export const DISCOUNT = `(?:${RATE}|${HALF_PRICE})`;

const RATES = new RegExp(RATE, 'g');

/**
 * The one percentage that a text names, as in "할인 12.5%" or "오늘은 칠 퍼센트"; a number alone is one, too.
 * Null where it names none, several or one with a sign: the member is asked again rather than given a guess.
 */
export function percentOf(value: unknown): number | null {
  const text = textOf(value).replace(/^\./, '0.');
  const [only = '', ...others] = text.match(RATES) ?? [text];
  return others.length === 0 ? readNumeral(only.replace(/[퍼%프].*$/, '')) : null;
}

const HALVES = new RegExp(HALF_PRICE, 'g');

/** The one discount that a text names, in percent: "반값" is 50. */
export const rateIn = (value: unknown): number | null => percentOf(textOf(value).replace(HALVES, ' 50% '));

/** What a price takes off another, in whole percent; 0 where nothing is taken off or one of them is missing. */
export const percentOff = (origin: number | null, sale: number | null): number =>
  origin !== null && sale !== null && sale < origin ? Math.round(100 - (sale * 100) / origin) : 0;
