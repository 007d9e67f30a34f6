import { localEventDay, parseEventDay } from '@/eventForm/period/eventDays';

/** "2027년 5월 1일", "5월 1일", and "10일" behind one that names the month; "3일 동안" is no day. */
const DAY = /(?:(\d{4})년\s*)?(?:(\d{1,2})월\s*)?(\d{1,2})일(?!\s*(?:동안|간|\d))/g;
const IN_FIGURES = /(\d{4})\s*[.-]\s*(\d{1,2})\s*[.-]\s*(\d{1,2})(?!\d)/g;

interface SaidPeriod {
  startDate?: string;
  endDate?: string;
}

/** The days of an event that a sentence names, as YYYY-MM-DD. A day without its year is the next one of that name. */
export function periodIn(sentence: string, today = localEventDay()): SaidPeriod {
  const text = sentence.replace(IN_FIGURES, '$1년 $2월 $3일');
  const days: string[] = [];
  let lastMonth: string | undefined;
  let behind = '';
  for (const { 0: said, 1: year, 2: month = lastMonth, 3: date = '', index } of text.matchAll(DAY)) {
    if (!month) continue;
    lastMonth = month;
    const dayIn = (one: number) => `${one}-${month.padStart(2, '0')}-${date.padStart(2, '0')}`;
    const thisYear = Number((days.at(-1) ?? today).slice(0, 4));
    const next = dayIn(thisYear) < (days.at(-1) ?? today) ? thisYear + 1 : thisYear;
    const day = dayIn(year ? Number(year) : next);
    if (parseEventDay(day)) days.push(day);
    behind = text.slice(index + said.length);
  }
  const [startDate, endDate] = [days[0], days.at(-1)];
  if (days.length > 1) return { startDate, endDate };
  if (/^\s*까지/.test(behind)) return { endDate };
  return startDate && /^\s*(?:부터|에?\s*시작)/.test(behind) ? { startDate } : {};
}
