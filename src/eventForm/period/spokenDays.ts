import { AMOUNT, SHORT_AMOUNT } from '@/core/values/money';
import { COUNTED, NATIVE_COUNT, readCount } from '@/core/values/numerals';
import { parseEventDay } from './eventDays';

const DAYS = '하루 이틀 사흘 나흘 닷새 엿새 이레 여드레 아흐레 열흘'.split(' ');
const WEEKDAYS = '월화수목금토일';
const WEEKS: Record<string, number> = { 이번: 0, 다음: 1, 다다음: 2 };

/** How long something lasts, for a pattern: "일주일", "두 달", "10일". */
export const SPAN = `(?:(?:\\d+|${NATIVE_COUNT}|[일이삼사])\\s*(?:주일?|달|개월)|(?:\\d+|[이삼사오육칠팔구십]+)\\s?일|${DAYS.join('|')}|보름)`;
/** Behind days, for a pattern: "사흘만", but neither "3일만에 끝" nor the first letter of a price, "3개월 만팔천원". */
export const ONLY = `(?:\\s*(?!${AMOUNT}|${SHORT_AMOUNT})만(?!\\s?에|(?:${COUNTED})?원))`;
/** That an event lasts so long: "사흘만", "일주일 동안만". */
export const LASTS = `(${SPAN})(?:\\s*(?:동안|간)${ONLY}?|\\s*한정|${ONLY})`;

const TYPED_DAY = String.raw`(?<![\d./])(?:(?:20)?(2\d)[./]\s?)?(0?[1-9]|1[0-2])(?:\/|\.\s?)(0?[1-9]|[12]\d|3[01])(?!\d)\.?(?:\s*\([월화수목금토일]\))?`;
/** Liters and thousands of won are no days. */
const IS_DAY = String.raw`(?!\s?(?:[a-z%만천원배]|리터|킬로|점))`;
const TYPED = new RegExp(
  String.raw`${TYPED_DAY}(\s*[~∼–-]\s*)${TYPED_DAY}${IS_DAY}|(?<=([~∼]\s*)?)${TYPED_DAY}(?=\s*(부터|까지|하루|에만|에?\s*(?:마감|종료|끝))|)${IS_DAY}`,
  'gi',
);
const dayInWords = (year = '', month = '', day = '') => `${year && `20${year}년 `}${Number(month)}월 ${Number(day)}일`;

/** "1.11.(월)~1.17.(일)", "~1.31", "1/11부터" with the days in words. What may be "1.5~2.5" liters stays. */
const withTypedDays = (text: string): string =>
  text.replace(TYPED, (said, y1, m1, d1, to, y2, m2, d2, until, y3, m3, d3, edge) => {
    const isSure = /[/(]|\.\s*(?:[~∼–-]|$)/.test(said);
    if (to) return isSure || y1 || d2.length > 1 ? `${dayInWords(y1, m1, d1)}~${dayInWords(y2, m2, d2)}까지` : said;
    const isDay = said.includes('(') || ((until || edge) && (isSure || y3 || d3.length > 1));
    return isDay ? dayInWords(y3, m3, d3) + (until && !edge ? '까지' : '') : said;
  });

/** Behind the day on which something ends. A 마감 세일 is one before the shop closes. */
export const ENDS = String.raw`(?:마감(?!재|\s?(?:세일|할인|특가|떨이|시간))|종료|끝(?:나|납|냅|낼)|마지막(?=이|입|\s?날|[\s.!]*$)|마무리|마[칩쳐치])`;

const lastDay = (days: string, behind = '') =>
  new RegExp(`(?<=${days})(?:에|이|부로|자로)?\\s*${ENDS}[가-힣]*(?:\\s날(?:이[가-힣]+)?)?${behind}`, 'g');

/** What people write and say of days in short, and the same in full. */
const IN_FULL: [short: RegExp, full: string][] = [
  [/(?<!\d)(2\d)년(?=\s*\d{1,2}월)/g, '20$1년'],
  [new RegExp(`앞으로\\s*(?=${SPAN}(?!\\s*[뒤후]))`, 'g'), '오늘부터 '],
  [/(?<![가-힣])낼(?=[\s은만]|까지|부터|$)/g, '내일'],
  [/(?<![가-힣])담\s?(?=[주달])/g, '다음 '],
  [/(?<=[월화수목금토일])욜/g, '요일'],
  [/(?<![가-힣])이달/g, '이번 달'],
  [/(?<=\d일|\d\/\d{1,2})\s*\([월화수목금토일]\)/g, ''],
  [new RegExp(`(?<![가-힣])[딱단]\\s*(?=${LASTS})`, 'g'), ''],
  [lastDay('\\d일|말일?|연말'), '까지'],
  // "내일 마감 도시락" is sold before the shop closes.
  [lastDay('요일|오늘|내일|모레|글피', '(?!\\s?[가-힣])'), '까지'],
  // "4천원 ~31일까지"
  [/(?<![\d일]\s*)~\s*(?=(?:\d{1,2}월\s*)?\d{1,2}일\s*까지)/g, ''],
];
export const inFull = (words: string): string =>
  IN_FULL.reduce(
    (text, [short, full]) => text.replace(short, full),
    withTypedDays(words).replace(/까지\s*까지/g, '까지'),
  );

/** An event begins or ends on a day; elsewhere "오늘" and "내일" are only said. */
const IS_EDGE = '(?=\\s*(?:부터|까지|에?\\s*시작|~))';

const written = (date: Date) => date.toISOString().slice(0, 10);
const monthsLater = (date: Date, months: number, day: number) =>
  new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + months, day));
const daysLater = (date: Date, days: number) => monthsLater(date, 0, date.getUTCDate() + days);

/** The day that lies so far behind another one; of a month that is too short, its last. */
function later(date: Date, span: string): Date {
  const [, count = '', unit = ''] = /^(.+?)\s*(일|주일?|달|개월)$/.exec(span) ?? [];
  const number = readCount(count) ?? 0;
  if (!unit) return daysLater(date, DAYS.indexOf(span) + 1 || 15);
  if (!/달|개월/.test(unit)) return daysLater(date, unit === '일' ? number : number * 7);
  const last = monthsLater(date, number + 1, 0);
  return monthsLater(date, number, Math.min(date.getUTCDate(), last.getUTCDate()));
}

/** The last day of a period that begins on this one; both are written YYYY-MM-DD. */
export const lastDayOf = (start: string, span: string): string => written(daysLater(later(new Date(start), span), -1));

const monday = (today: Date, week = '') => daysLater(today, 7 * (WEEKS[week] ?? 0) - ((today.getUTCDay() + 6) % 7));

/** "이번 주부터" begins now. */
const notBefore = (today: Date, date: Date) => (date < today ? today : date);

const nextWeekday = (date: Date, weekday = '') =>
  daysLater(date, (WEEKDAYS.indexOf(weekday) + 8 - date.getUTCDay()) % 7);

/** Null for a day that its month doesn't have. */
type Reader = (today: Date, said: string[], isEnd: boolean) => Date | null;

const SHAPES: [shape: string, read: Reader][] = [
  [
    '(오늘|내일모레|내일|모레|글피)',
    (today, [, day = '']) => daysLater(today, { 오늘: 0, 내일: 1, 글피: 3 }[day] ?? 2),
  ],
  [`(${SPAN})\\s*(?:뒤|후)`, (today, [, span = '']) => later(today, span)],
  [
    `(이번|다음|다다음)\\s*주\\s*([${WEEKDAYS}])요일`,
    (today, [, week, weekday = '']) => daysLater(monday(today, week), WEEKDAYS.indexOf(weekday)),
  ],
  ['(이번|다음|다다음)\\s*주말', (today, [, week], isEnd) => daysLater(monday(today, week), isEnd ? 6 : 5)],
  [
    '(이번|다음|다다음)\\s*주',
    (today, [, week], isEnd) => notBefore(today, daysLater(monday(today, week), isEnd ? 6 : 0)),
  ],
  [
    '(이번|다음|다다음)\\s*달\\s*(\\d{1,2})일',
    (today, [, month = '', day]) => {
      const date = monthsLater(today, WEEKS[month] ?? 0, Number(day));
      return date.getUTCDate() === Number(day) ? date : null;
    },
  ],
  [
    '(이번|다음|다다음)\\s*달\\s*(?:말일?|마지막\\s*날)',
    (today, [, month = '']) => monthsLater(today, (WEEKS[month] ?? 0) + 1, 0),
  ],
  [
    '(이번|다음|다다음)\\s*달',
    (today, [, month = ''], isEnd) =>
      notBefore(today, monthsLater(today, (WEEKS[month] ?? 0) + (isEnd ? 1 : 0), isEnd ? 0 : 1)),
  ],
  [
    '(?:(\\d{4})년\\s*)?(\\d{1,2})월(\\s*말일?)?',
    (today, [, year, month, last], isEnd) => {
      const next = monthsLater(today, (Number(month) + 11 - today.getUTCMonth()) % 12, 1);
      const first = year ? new Date(Date.UTC(Number(year), Number(month) - 1, 1)) : next;
      return last || isEnd ? monthsLater(first, 1, 0) : notBefore(today, first);
    },
  ],
  ['오는\\s*([월화수목금토일])요일', (today, [, weekday]) => nextWeekday(today, weekday)],
  ['(?:월말|말일)', (today) => monthsLater(today, 1, 0)],
  ['(?:연말|올해\\s*말)', (today) => new Date(Date.UTC(today.getUTCFullYear(), 11, 31))],
];

/** All that `withDates` reads, for a pattern. */
export const COUNTED_DAY = SHAPES.map(([shape]) => shape.replace(/\((?!\?)/g, '(?:')).join('|');

const PATTERNS = SHAPES.map(([shape, read]) => ({
  pattern: new RegExp(`(?<![가-힣\\d]|월\\s)${shape}${IS_EDGE}`, 'g'),
  read,
}));

/** "다음 주 월요일부터 금요일까지" stays within that week. Weekdays by themselves are the hours of a shop. */
const SAME_WEEK = /((?:이번|다음|다다음)\s*주)(\s*[월화수목금토일]요일\s*부터\s*)(?=[월화수목금토일]요일\s*까지)/g;

/** "오늘부터 일요일까지", once its first day is written out. */
const UNTIL_WEEKDAY = /((\d+)년 (\d+)월 (\d+)일\s*부터\s*)([월화수목금토일])요일(?=\s*까지)/g;

const inWords = (date: Date | null) => {
  if (!date) return '0000년 0월 0일';
  const [year, month, day] = written(date).split('-').map(Number);
  return `${year}년 ${month}월 ${day}일`;
};

/** Writes the days that people count from today as those of the calendar: "내일부터" becomes "2027년 3월 2일부터". */
export function withDates(sentence: string, today: string): string {
  const now = parseEventDay(today);
  if (!now) return sentence;
  return PATTERNS.reduce(
    (text, { pattern, read }) =>
      text.replace(pattern, (...found) => {
        const said: string[] = found.slice(0, -2);
        const behind = text.slice(Number(found.at(-2)) + (said[0]?.length ?? 0));
        return inWords(read(now, said, /^\s*까지/.test(behind)));
      }),
    sentence.replace(SAME_WEEK, '$1$2$1 '),
  ).replace(
    UNTIL_WEEKDAY,
    (_said, begins, year, month, day, weekday) =>
      begins + inWords(nextWeekday(new Date(Date.UTC(year, month - 1, day)), weekday)),
  );
}
