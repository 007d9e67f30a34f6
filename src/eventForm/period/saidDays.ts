import { POLITE } from '@/core/text/polite';
import { COMES, TELLS_OF } from '@/core/text/verbs';
import { AMOUNT, DISCOUNT } from '@/core/values/money';
import { NATIVE_COUNT } from '@/core/values/numerals';
import { normalizeText } from '@/core/values/read';
import type { RegistrationForm } from '../formFields';
import { localEventDay } from './eventDays';
import { daysSaidIn, periodIn, withoutDays } from './saidPeriod';
import { ENDS, inFull, LASTS, ONLY, SPAN } from './spokenDays';

/** "오늘 구운 소금빵" is sold on other days as well, and "오늘 소금빵은 2천원" isn't. */
const BEFORE_VERB = `(?:\\s*[가-힣]+){0,2}\\s*[가-힣]+${TELLS_OF}\\s(?!\\d|${AMOUNT}|${DISCOUNT})`;

/** "더 건강한 내일" is no day of an event. */
const BEHIND_ADJECTIVE = '(?:[한운의]|[나좋]은|[나지]는|밝은)\\s';

/** Days that are named alone, as an event's only ones. */
const ALONE = [
  new RegExp(
    `(?<![가-힣]|${BEHIND_ADJECTIVE})(오늘|내일|모레)(?:\\s*(?:단\\s*)?(?:하루만?|만)|[은는]|(?!${BEFORE_VERB}))(?=${POLITE}?(?:[\\s,.!]|$))`,
  ),
  /((?:이번|다?다음)\s*(?:주말|주\s*[월화수목금토일]요일|달\s*\d{1,2}일(?!\s*(?:동안|간)))|\d{1,2}월\s*\d{1,2}일)/,
  // "다음 달 첫 주" is no whole month.
  new RegExp(
    `((?:이번|다?다음)\\s*[주달])(?!\\s*(?:[첫둘셋넷]|마지막|초(?:에|\\s|$)|중순))(?:\\s*(?:내내|동안|한\\s*달))?(?!${BEFORE_VERB})(?=[\\s,.!은]|${ONLY}|$)`,
  ),
  /(?<!\d)(\d{1,2}월)\s*(?:한\s*달(?:\s*(?:동안|간))?|내내)/,
  // Without a month it is the next such day. "3일만" may last three days, but nobody says so of "19일만".
  /(?<!\d|매[월달]\s*)(\d{1,2}일(?=\s*하루|에만|에(?![가-힣]|\s*[한1]\s?번))|(?:1[1-9]|2\d|3[01])일(?=만(?!\s?에)))/,
];

/** How somebody names the days of an event in short, and how a sentence says the same. */
const IN_SHORT: [short: RegExp, sentence: string][] = [
  [/~\s*(\d{1,2})월\s*(\d{1,2})일/, '$1월 $2일까지'],
  ...ALONE.map((days): [RegExp, string] => [days, '$1부터 $1까지']),
  // Only an hour or 하루 makes one day of it: "매주 토요일", "토요일 휴무".
  [
    /(?<![가-힣]\s?)([월화수목금토일]요일)(?=\s*(?:하루|오전|오후|아침|점심|낮|저녁|밤|[\d가-힣]{1,2}\s?시))/,
    '오는 $1부터 오는 $1까지',
  ],
  // "3일간 숙성한 고기" has taken its time already, and "주말 이틀 동안" doesn't begin today.
  [
    new RegExp(`(?<![가-힣\\d]|주말\\s)(?!하루|\\S*[^주]일\\s*(?:만|한정))${LASTS}(?!\\s*[가-힣]+${TELLS_OF}\\s)`),
    '오늘부터 $1 동안',
  ],
];

const PARTICLE = `(?:\\s*[월화수목금토일]요일|\\([월화수목금토일]\\))?(?:\\s*하루)?(?:에만|에는|에|만|[은는])?${POLITE}?(?=[\\s,.!]|$)`;

interface SaidDays {
  days: Pick<Partial<RegistrationForm>, 'startDate' | 'endDate'>;
  /** How the words name them. */
  said: string;
  /** The words without them: the days of an event are no condition of its offer. */
  rest: string;
}

/** "다음 주 월요일이 개업 1주년이라" says what day it is, and not how long the event lasts. */
const IS_TOLD_OF = /^이(?!(?:요|[에예][요여])(?:[\s,.!]|$))/;

function plainDaysIn(words: string, today: string): SaidDays {
  const days = periodIn(words, today);
  if (days.startDate || days.endDate) return { days, said: daysSaidIn(words), rest: withoutDays(words) };
  for (const [short, sentence] of IN_SHORT) {
    const found = short.exec(words);
    if (!found) continue;
    const behind = words.slice(found.index + found[0].length);
    if (IS_TOLD_OF.test(behind)) return { days: {}, said: found[0], rest: words };
    // That day has been.
    if (/^\s*까지/.test(behind)) return { days: {}, said: daysSaidIn(words), rest: words };
    const said = new RegExp(short.source + PARTICLE);
    return {
      days: periodIn(
        sentence.replace(/\$(\d)/g, (_sign, place) => found[place] ?? ''),
        today,
      ),
      said: found[0],
      rest: normalizeText(words.replace(said.test(words) ? said : short, ' ')),
    };
  }
  return { days: {}, said: '', rest: words };
}

const inWords = (day = ''): string => day && `${Number(day.slice(5, 7))}월 ${Number(day.slice(8))}일`;

const EACH_DAY = /(?<![가-힣])(?:오늘|내일모레|내일|모레|글피)(?=[\s,.!·은는만과와]|이?랑|이나|하고|까지|부터|$)/g;
/** What begins or ends then is no event: "3만원부터", "두 시까지", "10개까지", "점심부터". */
const NO_DAY = `[\\d원천만분반%개명인잔장판병]|(?:\\d|${NATIVE_COUNT})\\s?시|오전|오후|아침|점심|저녁|새벽|[밤낮]|오픈|마감|처음|끝|지금`;
/** Words of the calendar, as far as they don't say something else. */
const CALENDAR = new RegExp(
  [
    `(?<=[가-힣])(?<!${NO_DAY})(?:부터|까지)|(?<![는그]\\s?)동안(?!구)|내내|기간에`,
    '\\d월|(?<!\\d)\\d{1,2}(?:\\/\\d{1,2}(?!\\d)|\\.\\d{1,2}\\s?(?:~|-\\s?\\d))|(?<![가-힣])첫\\s?주(?![가-힣])|(?:이번|다음|[째막])\\s*[주달](?:에(?=\\s)|(?![가-힣]))|(?:내일|모레|글피)도',
    '(?<!매주\\s*)(?<![가-힣])[월화수목금토일](?:요일(?!마다)|\\s*[~,·-]?\\s*[월화수목금토일]+(?![가-힣]))',
    `(?:내|후)년|연휴|명절|방학|추석|크리스마스|(?:[설첫]|[이의]\\s?)날(?![가-힣])|[딱단]\\s?(?!일\\s)${SPAN}|하루(?:만|\\s?한정)`,
    `(?<!\\d|매[월달]\\s*)(?:\\d{1,2}|[이삼사오육칠팔구십]+(?=일\\s?(?:만|한정)))일(?!만\\s?에|\\s*(?:동안|간|[가-힣]+${TELLS_OF}\\s))`,
    // "일주일 특가", "이틀 남았어요", but what three months cost is a price.
    `(?<![가-힣\\d])${SPAN}\\s*(?:남[았은음]|이벤트|행사|(?<![달월]\\s*)(?:특가|세일))|(?<!매)[주월연]말\\s?(?:특가|세일|할인|이벤트|행사|한정)`,
    // "오늘 따뜻한 국밥" may be sold today alone, and "오늘 들어온 딸기" on other days, too.
    `(?:오늘|내일|모레)(?=(?:\\s[가-힣]+){0,2}\\s[가-힣]+(?:한|(?<!구)운|${COMES})\\s)`,
    '(?<![\\d.])\\d{1,2}\\.[123]\\d(?=[\\s.!~]*$)|~\\s?\\d{1,2}\\.\\d{1,2}(?!\\d|\\s?[a-zA-Z%만천원])|(?<![A-Z])D-\\d|(?<![가-힣])[가-힣]{2}절(?![가-힣])|[가-힣]데이(?![가-힣])',
  ].join('|'),
);
const ENDS_THEN = new RegExp(`${ENDS}|문\\s?닫|끝[\\s.!~]*$`);
/** "내일은 안 해요", "오늘 말고" */
const IS_NOT_THEN = /^\S*\s*(?:말고|빼고|제외|안\s?[하해합팔]|못)/;

/**
 * The days of an event that an offer or an idea names, also in short. Of several that are no plain period, or that it leaves out,
 * only its owner knows which are meant: they stay among the words.
 */
export function daysIn(given: string, today = localEventDay()): SaidDays {
  const words = inFull(given);
  const found = plainDaysIn(words, today);
  const { said, rest } = found;
  const isSeveral = CALENDAR.test(rest) || (said !== '' && rest.match(EACH_DAY) !== null);
  // "1월 20일 접수 마감"
  const isLast = found.days.startDate !== undefined && found.days.endDate !== today && ENDS_THEN.test(rest);
  const isLeftOut = said !== '' && IS_NOT_THEN.test(words.slice(words.indexOf(said) + said.length));
  return isSeveral || isLeftOut || isLast ? { days: {}, said: said || daysSaidIn(words), rest: words } : found;
}

/** Whether words may name days of the event that nobody can read. Then its step asks, whatever anybody would propose. */
export function leavesDaysOpen(words: string, today = localEventDay()): boolean {
  const { days, said } = daysIn(words, today);
  return !days.startDate && !days.endDate && (said !== '' || CALENDAR.test(inFull(words)));
}

/** The same days for their owner to read, with a year that isn't this one: "1월 9일 하루", "2028년 1월 10일까지". */
export function tellDays({ startDate, endDate }: SaidDays['days'], today = localEventDay()): string {
  const yearOf = (day = '') => day.slice(0, 4);
  const told = (day = '', before = today) => (yearOf(day) === yearOf(before) ? '' : `${yearOf(day)}년 `) + inWords(day);
  if (startDate && startDate === endDate) return `${told(startDate)} 하루`;
  return [startDate && `${told(startDate)}부터`, endDate && `${told(endDate, startDate)}까지`]
    .filter(Boolean)
    .join(' ');
}

const COUNTED =
  /(?:다다음|다음)\s*(?:주\s*[월화수목금토일]요일|주말|주|달(?:\s*(?:\d{1,2}일|말일?))?)|내일모레|내일|모레|글피|(?:오늘|이번\s*(?:주\s*[월화수목금토일]요일|주말|주|달))(?=\s*부터)/;

/** Behind the date: "모레는" becomes "1월 8일은". */
const BEHIND_DATE: Record<string, string> = { 는: '은', 와: '과', 랑: '이랑' };
const withDate = (title: string, counted: string | RegExp, dateOf: (counted: string) => string): string =>
  title
    .replace(counted, dateOf)
    .replace(/(?<=\d일)[는와랑](?![가-힣])/g, (particle) => BEHIND_DATE[particle] ?? particle);

const inFigures = (day = ''): string => `${Number(day.slice(5, 7))}/${Number(day.slice(8))}`;

/** The title with dates for the days that it counts from today: on the day itself, "내일 소금빵 반값" would be wrong. */
export function withLastingDays(given: string, today = localEventDay()): string {
  const title = inFull(given);
  const { days, said } = daysIn(title, today);
  const dateOf = (day: string) => inWords(periodIn(`${day}부터`, today).startDate);
  if (said && !days.startDate && !days.endDate && title.match(EACH_DAY)) return withDate(title, EACH_DAY, dateOf);
  const [counted = ''] = COUNTED.exec(said) ?? [];
  if (!counted) return given;
  const { startDate, endDate } = periodIn(`${counted}부터 ${counted}까지`, today);
  if (!startDate) return given;
  const behind = title.slice(title.indexOf(counted) + counted.length);
  const isEnd = /^\s*까지/.test(behind);
  const isOneDay = startDate === endDate || isEnd || /^\s*부터/.test(behind);
  const dates = isOneDay ? inWords(isEnd ? endDate : startDate) : `${inFigures(startDate)}~${inFigures(endDate)}`;
  // "내일부터 모레까지" counts twice.
  return withLastingDays(
    withDate(title, counted, () => dates),
    today,
  );
}

/** The same of a longer text, in which each sentence may count anew. */
export const inLastingDays = (text: string): string =>
  text
    .split(/(?<=[.!?]\s+|\n)(?=\S)/)
    .map((sentence) => withLastingDays(sentence))
    .join('');

/** Members read news before the day of which they speak. */
export const daysOfNews = ({ endDate }: SaidDays['days']): SaidDays['days'] =>
  endDate ? { startDate: localEventDay(), endDate } : {};
