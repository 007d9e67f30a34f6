import { amountsIn } from '@/core/values/amountsIn';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { type EventHours, weekendAsTold } from '@/eventForm/hours/eventHours';
import { isWithinWeekend, localEventDay } from '@/eventForm/period/eventDays';
import { daysIn, leavesDaysOpen } from '@/eventForm/period/saidDays';
import { hoursIn, mayEndBeforeNoon, withHoursInFigures } from '../said/hours';

/** "1월 9일 하루요", "토요일 하루만 해요", "오늘만요" */
const SOME_DAYS = /(?:일|오늘|내일|모레)\s*(?:단\s*)?하루|(?:\d일|오늘|내일|모레|(?:이번|다음)\s*(?:주말?|달))만/;
/** "이번 주 토요일 10시부터 5시까지요" */
const DAY_WITH_HOURS =
  /(?:월\s*\d{1,2}일|(?:이번|다음)\s*주\s*[월화수목금토일]요일)(?:에|,)?\s*(?:[가-힣]{1,2}\s*)?\d{1,2}시/;
/** "토요일 하루는 쉬어요" is said of the shop. */
const IS_CLOSED = /쉬|쉽|휴무|닫/;

/** The days of an event, as a talk names them in short. Once it has its days, hours alone change none of them. */
export function shortDaysIn(sentence: string, begun: string, today = localEventDay()): ReturnType<typeof daysIn> {
  const isMeant =
    SOME_DAYS.test(sentence) ||
    amountsIn(sentence).length > 0 ||
    (!begun && DAY_WITH_HOURS.test(withHoursInFigures(sentence)));
  return isMeant && !IS_CLOSED.test(sentence) ? daysIn(sentence, today) : { days: {}, said: '', rest: sentence };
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
  const named = daysIn(idea, today);
  const isNamed = named.days.startDate || named.days.endDate || leavesDaysOpen(idea, today);
  const days = isNamed ? { startDate: '', endDate: '', ...named.days } : {};
  const form = { ...readForm(), ...days };
  const [pair = ''] = HOURS.exec(idea) ?? [];
  const rest = idea.replace(pair, ' ').replace(/\s+/g, ' ').trim();
  // "주말 노트북 청소, 10시부터 6시까지" may tell the hours of either.
  const isUnclear = mayEndBeforeNoon(pair) || (WEEKEND.test(rest) && !isWithinWeekend(form));
  const hours = isUnclear ? {} : hoursIn(pair, form);
  if (!hours.openHour && !hours.weekendOpenHour) return { days, hours: {}, rest: given };
  // "평일 2시부터 5시까지 반값" is no offer for the weekend, whatever hours that gets.
  const isLimited = OF_SOME_DAYS.test(pair) && !isWithinWeekend(form);
  const told = { ...hours, ...(hours.openHour && weekendAsTold({ ...form, ...hours })) };
  return { days, hours: told, rest: isLimited ? given : rest };
}
