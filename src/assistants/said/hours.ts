import { IS } from '@/core/text/polite';
import { NATIVE_COUNT, readCount, readNumeral } from '@/core/values/numerals';
import type { RegistrationForm } from '@/eventForm/formFields';
import {
  closeWeekend,
  type EventHours,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
} from '@/eventForm/hours/eventHours';

const HALF_OF_DAY = '오전|아침|새벽|오후|낮|저녁|밤';
const SPOKEN_HOUR = new RegExp(`(?<![가-힣](?<!부터))(${HALF_OF_DAY})?\\s*(${NATIVE_COUNT})\\s?시(?![간대계작])`, 'g');
const SPOKEN_MINUTES = /(?<=시\s?)[이삼사오]?십오?(?=\s?분)/g;

/** "열시 삼십분부터" and "10:30부터" as "10시 30분부터", "자정까지" as "밤 12시까지". */
export const withHoursInFigures = (text: string): string =>
  text
    .replace(/정오(?=\s*(?:부터|에|까지))/g, '낮 12시')
    .replace(/자정(?=\s*(?:부터|에|까지))/g, '밤 12시')
    .replace(/(?<![\d:])(\d{1,2}):(\d{2})(?![\d:])/g, '$1시 $2분')
    .replace(SPOKEN_HOUR, (_said, half = '', hour = '') => `${half && `${half} `}${readCount(hour)}시`)
    .replace(SPOKEN_MINUTES, (minutes) => String(readNumeral(minutes)));

const TIME = /(오전|아침|새벽|오후|낮|저녁|밤)?\s*(\d{1,2})시(?!간)\s*(?:(반)|(\d{1,2})분)?/g;
const LAST_UNCLEAR_OPENING = 6;

const OF_SHOP = /영업|운영|장사|오픈|개점|마감|(?:문|문을|시에)\s*[열닫]/;
/** What may stand around the hours of a shop: "저희는 평일 11시부터 9시까지 해요". */
const AROUND_HOURS = new RegExp(
  String.raw`부터|에서|까지|매주|저희|우리|가게|매장|매일|(?:이번|다음)\s?주|(?:\d{1,2}월\s?)?\d{1,2}일|평일|주말|공휴일|[월화수목금토일]요일|휴무|해요|합니다|하고|[열닫]어요|쉬어요|쉽니다|${IS}|입니다|같[가-힣]*|동일[가-힣]*|[은는엔에고도만요이]|[\s,.!~-]`,
  'g',
);

/** Who looks for staff tells when those shall work. */
const OF_STAFF = /알바|아르바이트|직원|근무|출근|채용|구인/;
/** "토요일은 10시부터": the hours of one day in each week, for which an event has no place. */
const OF_ONE_DAY = new RegExp(
  `(?<!(?:이번|다음)\\s?주\\s?|\\d일\\s?|부터\\s?|[~-]\\s?|[과와랑고,·]\\s?)[월화수목금토일]요일(?:마다|에는|에만|에|엔|은)?\\s*(?:(?:${HALF_OF_DAY})\\s*)?\\d{1,2}시`,
);

const NAMES_HOUR = /\d시(?!간)/;

/** "1시부터 4시까지 20명만 받아요" says nothing of the shop's hours. */
const speaksOfShop = (text: string): boolean =>
  OF_SHOP.test(text) || text.replace(TIME, '').replace(AROUND_HOURS, '') === '';

/** Behind a price, "저녁 6시부터 8시까지만요" may be the hours of the shop or of the discount. */
export function isHoursAlone(sentence: string): boolean {
  const text = withHoursInFigures(sentence);
  const isBare = text.replace(TIME, '').replace(AROUND_HOURS, '') === '';
  return (
    isBare &&
    pairOf(text) !== null &&
    !OF_SHOP.test(text) &&
    !/[열닫쉬일월주]|쉽|휴무|가게|매장|저희|우리/.test(text.replace(/평일|매일/g, ''))
  );
}

const written = (hours: number, half?: string, minutes = '0') =>
  [hours % 24, half ? 30 : Number(minutes)].map((part) => String(part).padStart(2, '0')).join(':');

type Said = string[];

/** The hour as people mean it: "오후 5시" is 17, "밤 12시" 24, "낮 11시" 11. */
function hourOf([, part = '', said]: Said): number {
  const hour = Number(said);
  if (part === '밤' && (hour === 12 || hour < 6)) return (hour % 12) + 24;
  if (part === '낮' && hour > 8) return hour;
  if (/오후|낮|저녁|밤/.test(part)) return hour < 12 ? hour + 12 : hour;
  return part && hour === 12 ? 0 : hour;
}

/** A shop that opens at nine closes at ten in the evening; one that opens at five in the evening, at two at night. */
function closingHour(closing: Said, opening: number): number {
  const hour = hourOf(closing);
  if (closing[1] || hour > 12) return hour;
  return opening < 12 ? (hour % 12) + 12 : hour + 12 > opening ? hour + 12 : hour;
}

const pairOf = (text: string): [opening: Said, closing: Said] | null => {
  const [opening, closing, more] = [...text.matchAll(TIME)];
  return opening && closing && !more && /부터|에서|~|까지|닫|마감/.test(text) ? [opening, closing] : null;
};

const isUnclear = ([, part, hour]: Said): boolean => !part && Number(hour) >= 1 && Number(hour) <= LAST_UNCLEAR_OPENING;

/** "8시부터 10시까지": a shop closes in the evening, but an offer may last two hours. */
export function mayEndBeforeNoon(text: string): boolean {
  const [opening, closing] = pairOf(text) ?? [];
  if (!opening || !closing || closing[1] || OF_SHOP.test(text)) return false;
  const [hour, end] = [hourOf(opening), hourOf(closing)];
  return hour < 12 && end > hour && end <= 12;
}

/** Whether nobody can say if a shop opens in the morning or in the afternoon: "5시부터 12시까지". */
export function lacksHalfOfDay(sentence: string): boolean {
  const text = withHoursInFigures(sentence);
  const [opening] = pairOf(text) ?? [];
  return opening !== undefined && isUnclear(opening) && speaksOfShop(text);
}

/** Such hours with the half that was told when it was asked for: "오후요", "오후 5시". Null where the answer names none. */
export function withHalfOfDay(sentence: string, answer: string): string | null {
  const half = new RegExp(`(?:^|\\s)(${HALF_OF_DAY})`).exec(answer)?.[1];
  if (!half || pairOf(withHoursInFigures(answer))) return null;
  return withHoursInFigures(sentence).replace(/\d{1,2}시/, `${half} $&`);
}

function pairIn(text: string): [open: string, close: string] | null {
  const [opening, closing] = pairOf(text) ?? [];
  if (!opening || !closing || isUnclear(opening)) return null;
  const hour = hourOf(opening);
  return [written(hour, opening[3], opening[4]), written(closingHour(closing, hour), closing[3], closing[4])];
}

const ALL_DAY = new RegExp(String.raw`24\s*시간\s*(?:영업|운영|열|${IS}|이요|입니다|해|$)`);

function weekdaysIn(text: string, known: EventHours): Partial<EventHours> {
  if (ALL_DAY.test(text)) return setWeekdays(known, '00:00', '00:00', true);
  const pair = pairIn(text);
  return pair ? setWeekdays(known, ...pair) : {};
}

function weekendIn(text: string, known: EventHours, isOfShop: boolean): Partial<EventHours> {
  const days = new Set(text.match(/[월화수목금토일](?=요일)/g));
  // One of the two days has no hours of its own in an event.
  if (days.size > 0 && !(days.size === 2 && days.has('토') && days.has('일'))) return {};
  // "칼국수 8천원이요", "주말은 안 해요" may end no more than the discount.
  const isDenied = /안\s*(?:해|합)/.test(text) && (isOfShop || OF_SHOP.test(text));
  const isClosed = isDenied || /휴무|쉬|쉽니다|닫|안\s*열/.test(text);
  if (isClosed && days.size > 0 && /(?<!안\s*)(?:열|영업|운영)|\d시/.test(text)) return {};
  if (isClosed) return closeWeekend();
  if (/같|동일|연중무휴|다\s?(?:해|열)/.test(text) && known.openHour) return openWeekendAlike(known);
  const [weekendOpenHour, weekendCloseHour] = pairIn(text) ?? [];
  return weekendOpenHour ? { ...openWeekendApart(known), weekendOpenHour, weekendCloseHour } : {};
}

/** The hours that a sentence names for an event. What nobody has said stays open. */
export function hoursIn(
  sentence: string,
  known: EventHours & Pick<RegistrationForm, 'startDate' | 'endDate'>,
): Partial<EventHours> {
  const said = withHoursInFigures(sentence);
  const isOneDay = known.startDate !== '' && known.startDate === known.endDate;
  if (OF_STAFF.test(said) || (!isOneDay && OF_ONE_DAY.test(said))) return {};
  const isOfShop = !NAMES_HOUR.test(said) || speaksOfShop(said);
  // "소금빵 2천원, 10시부터 8시까지": the price before them says nothing against the hours.
  const text = isOfShop
    ? said
    : said
        .split(/(?<=[,.!])\s+/)
        .filter(speaksOfShop)
        .join(' ');
  if (!isOfShop && mayEndBeforeNoon(text)) return {};
  const weekend = text.search(/주말|공휴일|토요일[과이랑하고,·\s]*일요일/);
  if (weekend < 0) return weekdaysIn(text, known);
  const weekdays = weekdaysIn(text.slice(0, weekend), known);
  return { ...weekdays, ...weekendIn(text.slice(weekend), { ...known, ...weekdays }, NAMES_HOUR.test(text)) };
}
