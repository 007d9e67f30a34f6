import { amountsIn } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import type { RegistrationForm } from '../formFields';
import { eventPeriodRange } from './eventDays';
import { daysIn, tellDays } from './saidDays';
import { LASTS, lastDayOf } from './spokenDays';

type Period = Pick<RegistrationForm, 'startDate' | 'endDate'>;

const IS_SPAN = new RegExp(`^${LASTS}`);
/** "한 달" is said of 28 days as well as of 31. */
const ABOUT_A_MONTH = 3;

/** Of longer texts only what they say of the offer: "6개월 동안 무료로 고쳐 드려요" holds for longer than the event. */
const IS_OFFER = new RegExp(`${REDUCTION}|특가|반값|행사|이벤트|\\d\\s?%`);
const SENTENCES = /(?<=[.!?~]\s+|\n)/;
/** There, only these words say that it ends: "이번 주말까지", "오늘만". */
const ENDS = /(?:까지|만|하루)$/;
const ENDS_BEHIND = /^\s*(?:에?만|까지|하루)/;

/** "이번 주말의 빵" says nothing of the event, and nothing of "품절 내일 만나요" holds tomorrow. */
function isOfEvent(title: string, said: string): boolean {
  const behind = title.slice(title.indexOf(said) + said.length);
  const isOffer = IS_OFFER.test(title) || /[12]\s?\+\s?1|무료|공짜/.test(title) || amountsIn(title).length > 0;
  return (
    !behind.startsWith('의') && (isOffer || /(?:까지|동안|간|만|하루)$/.test(said) || /^\s*(?:까지|하루)/.test(behind))
  );
}

const lengthOf = ({ startDate, endDate }: Period): number => eventPeriodRange(startDate, endDate, startDate).days;

function otherDaysOf(sentence: string, { startDate, endDate }: Period, isTitle: boolean): string {
  const { days, said } = daysIn(sentence);
  if (!said || !startDate || !endDate || !(isTitle || IS_OFFER.test(sentence))) return '';
  const [, span] = IS_SPAN.exec(said) ?? [];
  if (span) {
    const meant = lengthOf({ startDate, endDate: lastDayOf(startDate, span) });
    const difference = Math.abs(meant - lengthOf({ startDate, endDate }));
    return difference > (/달|개월/.test(span) ? ABOUT_A_MONTH : 0) ? said : '';
  }
  const behind = sentence.slice(sentence.indexOf(said) + said.length);
  const isMeant = isTitle ? isOfEvent(sentence, said) : ENDS.test(said) || ENDS_BEHIND.test(behind);
  const isSame = (days.startDate ?? startDate) === startDate && (days.endDate ?? endDate) === endDate;
  return isMeant && !isSame ? said : '';
}

const sentencesOf = (text: string, isTitle: boolean): string[] => (isTitle ? [text] : text.split(SENTENCES));

/** The words by which a text gives the offer other days than the event has; empty where it doesn't, or nobody has chosen them. */
export const otherDaysIn = (text: string, period: Period, isTitle: boolean): string =>
  sentencesOf(text, isTitle)
    .map((sentence) => otherDaysOf(sentence, period, isTitle))
    .find(Boolean) ?? '';

/** Whether a title names days that the event doesn't have yet. */
export function setsDays(title: string, period: Period): boolean {
  if (period.startDate && period.endDate) return otherDaysIn(title, period, true) !== '';
  const { said } = daysIn(title);
  return said !== '' && isOfEvent(title, said);
}

/** The text with the event's own days in place of others, as far as they can be put into the same sentence. */
export function nameOwnDays(text: string, period: Period, isTitle: boolean): string {
  const length = lengthOf(period);
  const renamed = (sentence: string): string => {
    const said = otherDaysOf(sentence, period, isTitle);
    if (IS_SPAN.test(said)) return sentence.replace(said, length === 1 ? '하루 동안' : `${length}일 동안`);
    const isEnd = said.endsWith('까지') && !/부터|~/.test(said);
    return isEnd ? sentence.replace(said, tellDays({ endDate: period.endDate })) : sentence;
  };
  return sentencesOf(text, isTitle).map(renamed).join('');
}
