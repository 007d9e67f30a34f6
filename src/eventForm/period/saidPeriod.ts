import { POLITE } from '@/core/text/polite';
import { normalizeText } from '@/core/values/read';
import { localEventDay, parseEventDay } from './eventDays';
import { COUNTED_DAY, inFull, LASTS, lastDayOf, ONLY, SPAN, withDates } from './spokenDays';

/** "2027년 5월 1일", "5월 1일", and "10일" behind one that names the month; "3일 동안" is no day. */
const DAY = new RegExp(`(?:(\\d{4})년\\s*)?(?:(\\d{1,2})월\\s*)?(\\d{1,2})일(?!\\s*(?:동안|간|한정|\\d)|${ONLY})`, 'g');
const IN_FIGURES = /(\d{4})\s*[.-]\s*(\d{1,2})\s*[.-]\s*(\d{1,2})(?!\d)/g;

/** "내일부터 일주일" lasts as long; "1일부터 3일" may name a day. */
const LONG = new RegExp(`(?<![가-힣\\d]|월\\s)${LASTS}|^\\s*부터\\s*(?!\\d+일)(${SPAN})`);
/** The same as a whole answer: "일주일이요". "3일이요" may name a day as well. */
const ONLY_LASTS = new RegExp(
  `^(?:딱\\s*)?(?!\\d+일(?!\\s*(?:동안|간)))(${SPAN})\\s*(?:동안|간)?(?:만|\\s*정도)?(?:${POLITE}|\\s*(?:진행|할|해|합)\\S*)?[\\s.!]*$`,
);

const ONE_DAY = `(?:(?:\\d{4}|내)년\\s*)?(?:\\d{1,2}월\\s*)?\\d{1,2}일|${COUNTED_DAY}|[월화수목금토일]요일`;
/** "오늘부터 일주일", but not "내일부터 한 달 5만원": a month is what many things are paid by. */
const FOR_DAYS = `\\s*(?!\\d+일|\\S+\\s?(?:달|개월))${SPAN}(?![가-힣]|\\s*동안)`;
const DAYS = new RegExp(
  `(?<![가-힣])(?:기간은\\s*)?(?:(?:${ONE_DAY})\\s*(?:부터(?:${FOR_DAYS})?|까지|에?\\s*시작\\S*|하루${ONLY}?|${ONLY}|~(?:\\s*(?:${ONE_DAY})(?:까지)?)?)|${LASTS})(?:[은는]|${ONLY})?(?!만\\S*원)(?:${POLITE}(?=[\\s,.!]|$))?`,
  'g',
);

const IS_DAY = new RegExp(`(?<![가-힣\\d])(?:${ONE_DAY})`);

/** Whether words name a day, whatever is said of it. */
export const namesDay = (words: string): boolean => IS_DAY.test(words);

/** The days that an event lasts, in the sentence's own words. */
export const daysSaidIn = (sentence: string): string => (inFull(sentence).match(DAYS) ?? []).join(' ');

/** The sentence without the days that an event lasts: they are no condition of its price. */
export const withoutDays = (sentence: string): string => normalizeText(inFull(sentence).replace(DAYS, ' '));

/** Behind the first day of a period, also "5월 1일(토) ~". */
const LEADS_ON = /^\s*(?:\([^)]*\)|[월화수목금토일]요일)?\s*(?:부터|에서|에?\s*시작|[~–-])/;

interface SaidPeriod {
  startDate?: string;
  endDate?: string;
}

/** The next day of this date from another one on: "20일까지". */
function monthOf(date: string, from: string): string {
  const month = Number(from.slice(5, 7));
  return String(Number(date) < Number(from.slice(8)) ? (month % 12) + 1 : month);
}

const yearBefore = (day: string) => `${Number(day.slice(0, 4)) - 1}${day.slice(4)}`;

/**
 * Whether the same days a year before are meant, which last still: "1월 1일부터 31일까지", said on the third, or
 * "12월 28일부터 1월 9일까지". Of its two first days the nearer one counts.
 */
function hasBegun(startDate: string, endDate: string, today: string): boolean {
  const [begun, next] = [yearBefore(startDate), startDate].map((day) => Math.abs(Date.parse(day) - Date.parse(today)));
  return yearBefore(startDate) <= today && yearBefore(endDate) >= today && (begun ?? 0) < (next ?? 0);
}

/**
 * The days of an event that a sentence names, as YYYY-MM-DD. A day without its year is the next one of that name. `begun`
 * is the first day where that is known.
 */
export function periodIn(sentence: string, today = localEventDay(), begun = ''): SaidPeriod {
  // On a Sunday, "이번 주말" and "이번 주 토요일까지" may mean the next one.
  if (/이번\s*주/.test(sentence) && parseEventDay(today)?.getUTCDay() === 0) return {};
  const nextYear = `${Number(today.slice(0, 4)) + 1}년 `;
  const written = inFull(sentence)
    .replace(IN_FIGURES, '$1년 $2월 $3일')
    .replace(/내년\s*(?=\d{1,2}월\s*\d{1,2}일)/g, nextYear);
  // "내년 1월까지"
  if (written.includes('내년')) return {};
  const text = withDates(written, today);
  const days: string[] = [];
  /** Whether both days lack their year. */
  let isOfAnyYear = true;
  /** Whether the day before was counted from today: "오늘부터 5일" may last as many. */
  let isCounted = false;
  let behind = '';
  for (const { 0: said, 1: year, 2: named, 3: date = '', index } of text.matchAll(DAY)) {
    const before = behind;
    behind = text.slice(index + said.length);
    const isLater = !isCounted && Number(date) > Number(days.at(-1)?.slice(8) ?? 31);
    const isEdge = isLater || /^\s*(?:부터|까지)/.test(behind);
    isCounted = Boolean(year);
    const month = named ?? (isEdge ? monthOf(date, days.at(-1) ?? (begun || today)) : undefined);
    if (!month) continue;
    // "내일까지 반값, 모레부터 정가" and "3일 말고 4일" are no plain period.
    const isApart = /^\s*까지/.test(before) || (days.length === 1 && !LEADS_ON.test(before));
    if (days.length > 0 && isApart) return {};
    const dayIn = (one: number) => `${one}-${month.padStart(2, '0')}-${date.padStart(2, '0')}`;
    const thisYear = Number((days.at(-1) ?? today).slice(0, 4));
    const next = dayIn(thisYear) < (days.at(-1) ?? today) ? thisYear + 1 : thisYear;
    const day = dayIn(year ? Number(year) : next);
    // Which day is meant by "4월 31일", only its owner knows.
    if (!parseEventDay(day)) return {};
    isOfAnyYear &&= !year;
    days.push(day);
  }
  const [startDate, endDate] = [days[0], days.at(-1)];
  const isOver = endDate !== undefined && [today, startDate].some((day = today) => endDate < day);
  if (isOver && (days.length > 1 || /^\s*까지/.test(behind))) return {};
  if (startDate && endDate && days.length > 1) {
    if (!isOfAnyYear || !hasBegun(startDate, endDate, today)) return { startDate, endDate };
    const lastDay = yearBefore(endDate);
    // "12월 30일부터 2월 29일까지", of which only the next one exists.
    return parseEventDay(lastDay) ? { endDate: lastDay } : {};
  }
  if (!startDate) {
    const span = parseEventDay(begun) && ONLY_LASTS.exec(text)?.[1];
    return span ? { endDate: lastDayOf(begun, span) } : {};
  }
  if (/^\s*까지/.test(behind)) return { endDate };
  if (!/^\s*(?:부터|에?\s*시작)/.test(behind)) return {};
  const [, lasts, alone] = LONG.exec(behind) ?? [];
  const span = lasts ?? alone;
  return { startDate, ...(span && { endDate: lastDayOf(startDate, span) }) };
}
