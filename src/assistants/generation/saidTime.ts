import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { type EventHours, weekendAsTold } from '@/eventForm/hours/eventHours';
import { isWithinWeekend, localEventDay } from '@/eventForm/period/eventDays';
import { hoursIn, withHoursInFigures } from '../said/hours';
import { periodIn } from '../said/period';
import { SPAN } from '../said/spokenDays';

const WEEKDAYS = '월화수목금토일';

/** How an idea names its days in short, and how a sentence says the same. */
const IN_SHORT: [short: RegExp, sentence: (said: string[], today: string) => string][] = [
  [
    /(\d{1,2})\/(\d{1,2})\s*[~-]\s*(\d{1,2})\/(\d{1,2})/,
    ([, month, day, lastMonth, lastDay]) => `${month}월 ${day}일부터 ${lastMonth}월 ${lastDay}일까지`,
  ],
  [/(오늘|내일|모레)\s*(?:단\s*)?(?:하루|만)/, ([, day]) => `${day}부터 ${day}까지`],
  [/((?:이번|다음)\s*(?:주말|주\s*[월화수목금토일]요일))/, ([, day]) => `${day}부터 ${day}까지`],
  [/((?:이번|다음)\s*[주달])\s*(?:내내|동안|한\s*달)/, ([, time]) => `${time}부터 ${time}까지`],
  [
    /(?<!\d)(\d{1,2})월\s*(?:한\s*달|내내)/,
    ([, month], today) =>
      Number(month) === Number(today.slice(5, 7)) ? '이번 달부터 이번 달까지' : `${month}월 1일부터 한 달 동안`,
  ],
  [/(\d{1,2}월\s*\d{1,2}일)/, ([, day]) => `${day}부터 ${day}까지`],
  // Only an hour or 하루 makes one day of it: "매주 토요일", "토요일 휴무".
  [
    /(?<![가-힣]\s?)([월화수목금토일])요일(?=\s*(?:하루|오전|오후|아침|점심|낮|저녁|밤|[\d가-힣]{1,2}\s?시))/,
    ([, weekday = ''], today) => {
      const isOver = WEEKDAYS.indexOf(weekday) < (new Date(today).getUTCDay() + 6) % 7;
      const day = `${isOver ? '다음' : '이번'} 주 ${weekday}요일`;
      return `${day}부터 ${day}까지`;
    },
  ],
  // "3일간 숙성한 고기" has taken its time already.
  [
    new RegExp(`(?<![가-힣\\d])(${SPAN})\\s*(?:동안|간)(?!\\s*[가-힣]+[한인린낸둔운]\\s)`),
    ([, span]) => `오늘부터 ${span} 동안`,
  ],
];

function daysIn(idea: string, today: string): ReturnType<typeof periodIn> {
  const said = periodIn(idea, today);
  if (said.startDate || said.endDate) return said;
  for (const [short, sentence] of IN_SHORT) {
    const found = short.exec(idea);
    if (found) return periodIn(sentence(found, today), today);
  }
  return {};
}

/** "1월 9일 하루요", "토요일 하루만 해요"; "토요일 하루는 쉬어요" is said of the shop. */
const ONE_DAY = /(?:일|오늘|내일|모레)\s*(?:단\s*)?하루(?!.*(?:쉬|쉽|휴무|닫))/;
/** "이번 주 토요일 10시부터 5시까지요" */
const DAY_WITH_HOURS =
  /(?:월\s*\d{1,2}일|(?:이번|다음)\s*주\s*[월화수목금토일]요일)(?:에|,)?\s*(?:[가-힣]{1,2}\s*)?\d{1,2}시/;

/** The only day of an event, as a talk names it. Once the event has its days, hours alone change none of them. */
export function oneDayIn(sentence: string, begun: string, today = localEventDay()): ReturnType<typeof periodIn> {
  const isMeant = ONE_DAY.test(sentence) || (!begun && DAY_WITH_HOURS.test(withHoursInFigures(sentence)));
  return isMeant ? daysIn(sentence, today) : {};
}

/** With the days that they are said of: "주말 10시부터 6시까지". */
const HOURS =
  /(?:(?:평일|주말|공휴일|매일|(?:(?:이번|다음)\s*주\s*)?[월화수목금토일]요일)[과와,·]?\s*)*(?:마다|에는|에만|에|엔|은)?\s*(?:(?:오전|아침|새벽|오후|낮|저녁|밤)\s*)?\d{1,2}시[^,.]*?(?:부터|에서|~|-)[^,.]*?\d{1,2}시(?:\s*\d+분|\s*반)?(?:\s*까지)?/;
const OF_SOME_DAYS = /평일|주말|공휴일|요일/;
const WEEKEND = /주말|공휴일|[토일]요일/;

interface SaidTime {
  days: Pick<Partial<RegistrationForm>, 'startDate' | 'endDate'>;
  hours: Partial<EventHours>;
  /** The idea without hours that hold for the whole event: those are no condition of its offer. */
  rest: string;
}

/** The days and hours that an idea names. All others stay open until their steps ask for them. */
export function timeIn(given: string, today = localEventDay()): SaidTime {
  const idea = withHoursInFigures(given);
  const said = daysIn(idea, today);
  const days = said.startDate || said.endDate ? { startDate: '', endDate: '', ...said } : {};
  const form = { ...readForm(), ...days };
  const [pair = ''] = HOURS.exec(idea) ?? [];
  const rest = idea.replace(pair, ' ').replace(/\s+/g, ' ').trim();
  // "주말 노트북 청소, 10시부터 6시까지" may tell the hours of either.
  const isUnclear = WEEKEND.test(rest) && !isWithinWeekend(form);
  const hours = isUnclear ? {} : hoursIn(pair, form);
  if (!hours.openHour && !hours.weekendOpenHour) return { days, hours: {}, rest: given };
  // "평일 2시부터 5시까지 반값" is no offer for the weekend, whatever hours that gets.
  const isLimited = OF_SOME_DAYS.test(pair) && !isWithinWeekend(form);
  const told = { ...hours, ...(hours.openHour && weekendAsTold({ ...form, ...hours })) };
  return { days, hours: told, rest: isLimited ? given : rest };
}
