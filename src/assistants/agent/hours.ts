import {
  closeWeekend,
  type EventHours,
  openWeekendAlike,
  openWeekendApart,
  setWeekdays,
} from '@/eventForm/hours/eventHours';

const TIME = /(오전|아침|새벽|오후|낮|저녁|밤)?\s*(\d{1,2})시(?!간)\s*(?:(반)|(\d{1,2})분)?/g;
const LAST_UNCLEAR_OPENING = 6;

const OF_SHOP = /영업|운영|장사|오픈|개점|(?:문|문을|시에)\s*[열닫]/;
/** What may stand around the hours of a shop: "저희는 평일 11시부터 9시까지 해요". */
const AROUND_HOURS =
  /부터|에서|까지|저희|우리|가게|매장|매일|평일|주말|공휴일|[월화수목금토일]요일|휴무|해요|합니다|하고|[열닫]어요|쉬어요|쉽니다|이에요|예요|입니다|같[가-힣]*|동일[가-힣]*|[은는엔에고도만요이]|[\s,.!~-]/g;

/** "1시부터 4시까지 20명만 받아요" says nothing of the shop's hours. */
const speaksOfShop = (text: string): boolean =>
  OF_SHOP.test(text) || text.replace(TIME, '').replace(AROUND_HOURS, '') === '';

const written = (hours: number, half?: string, minutes = '0') =>
  [hours % 24, half ? 30 : Number(minutes)].map((part) => String(part).padStart(2, '0')).join(':');

type Said = string[];

/** The hour as people mean it: "오후 5시" is 17, "밤 12시" 24. */
function hourOf([, part = '', said]: Said): number {
  const hour = Number(said);
  if (part === '밤' && hour === 12) return 24;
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
  return opening && closing && !more && /부터|에서|~|까지|닫/.test(text) ? [opening, closing] : null;
};

const isUnclear = ([, part, hour]: Said): boolean => !part && Number(hour) >= 1 && Number(hour) <= LAST_UNCLEAR_OPENING;

/** Whether nobody can say if a shop opens in the morning or in the afternoon: "5시부터 12시까지". */
export function lacksHalfOfDay(text: string): boolean {
  const [opening] = pairOf(text) ?? [];
  return opening !== undefined && isUnclear(opening) && speaksOfShop(text);
}

function pairIn(text: string): [open: string, close: string] | null {
  const [opening, closing] = pairOf(text) ?? [];
  if (!opening || !closing || isUnclear(opening)) return null;
  const hour = hourOf(opening);
  return [written(hour, opening[3], opening[4]), written(closingHour(closing, hour), closing[3], closing[4])];
}

function weekdaysIn(text: string, known: EventHours): Partial<EventHours> {
  if (/24\s*시간\s*(?:영업|운영|열|이에요|이요|입니다|해|$)/.test(text))
    return setWeekdays(known, '00:00', '00:00', true);
  const pair = pairIn(text);
  return pair ? setWeekdays(known, ...pair) : {};
}

function weekendIn(text: string, known: EventHours): Partial<EventHours> {
  if (/휴무|쉬|쉽니다|닫|안\s*(?:해|열|합)/.test(text)) return closeWeekend();
  if (/같|동일/.test(text) && known.openHour) return openWeekendAlike(known);
  const [weekendOpenHour, weekendCloseHour] = pairIn(text) ?? [];
  return weekendOpenHour ? { ...openWeekendApart(known), weekendOpenHour, weekendCloseHour } : {};
}

/** The opening hours that a sentence names. */
export function hoursIn(text: string, known: EventHours): Partial<EventHours> {
  if (/\d시(?!간)/.test(text) && !speaksOfShop(text)) return {};
  const weekend = text.search(/주말|공휴일/);
  if (weekend < 0) return weekdaysIn(text, known);
  const weekdays = weekdaysIn(text.slice(0, weekend), known);
  return { ...weekdays, ...weekendIn(text.slice(weekend), { ...known, ...weekdays }) };
}
