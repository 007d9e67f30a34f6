import type { RegistrationForm } from '../formFields';
import { eventPeriodRange } from './eventDays';
import { daysIn, tellDays } from './saidDays';
import { lastDayOf, SPAN } from './spokenDays';

type Period = Pick<RegistrationForm, 'startDate' | 'endDate'>;

const LASTS = new RegExp(`^(${SPAN})\\s*(?:동안|간)`);
/** "한 달" is said of 28 days as well as of 31. */
const ABOUT_A_MONTH = 3;

/** In a text that tells more than the offer, only these words say that it ends: "이번 주말까지", "오늘만". */
const ENDS = /(?:까지|만|하루)$/;
const ENDS_BEHIND = /^\s*(?:에?만|까지|하루)/;

const lengthOf = ({ startDate, endDate }: Period): number => eventPeriodRange(startDate, endDate, startDate).days;

/** The words by which a text names other days than those of the event; empty where it names none, or nobody has chosen them. */
export function otherDaysIn(text: string, { startDate, endDate }: Period, isTitle: boolean): string {
  const { days, said } = daysIn(text);
  if (!said || !startDate || !endDate) return '';
  const [, span] = LASTS.exec(said) ?? [];
  if (span) {
    const meant = lengthOf({ startDate, endDate: lastDayOf(startDate, span) });
    const difference = Math.abs(meant - lengthOf({ startDate, endDate }));
    return difference > (/달|개월/.test(span) ? ABOUT_A_MONTH : 0) ? said : '';
  }
  const behind = text.slice(text.indexOf(said) + said.length);
  const isMeant = isTitle ? !behind.startsWith('의') : ENDS.test(said) || ENDS_BEHIND.test(behind);
  const isSame = (days.startDate ?? startDate) === startDate && (days.endDate ?? endDate) === endDate;
  return isMeant && !isSame ? said : '';
}

/** The text with the event's own days in place of others, as far as they can be put into the same sentence. */
export function nameOwnDays(text: string, period: Period, isTitle: boolean): string {
  const said = otherDaysIn(text, period, isTitle);
  const length = lengthOf(period);
  if (LASTS.test(said)) return text.replace(said, length === 1 ? '하루 동안' : `${length}일 동안`);
  return /^[^~]*까지$/.test(said) && !said.includes('부터')
    ? text.replace(said, tellDays({ endDate: period.endDate }))
    : text;
}
