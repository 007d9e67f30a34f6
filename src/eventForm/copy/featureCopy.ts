import { firstLetters } from '@/core/text/letters';
import { wonText } from '@/core/values/money';
import { findCommunityType } from '../communityTypes';
import type { RegistrationForm } from '../formFields';
import { type EventHours, isWeekendAlone, isWeekendSame } from '../hours/eventHours';
import { buildIncentivePackageFeatureCopy, isIncentivePackage } from '../offer/incentivePackages';
import { termsOf } from '../offer/offerOf';
import { offerKindOf } from '../offer/offerSubject';
import { type OfferAmounts, offerAmountsOf } from '../offer/promotion';
import { isWithinWeekend } from '../period/eventDays';
import { tellDays } from '../period/saidDays';
import { isCompanyNews, rewardTypeOf } from '../rewardType';

const MOST_LETTERS = 100;

type Hours = EventHours & Pick<RegistrationForm, 'startDate' | 'endDate'>;

/** What the service's own text tells of an offer. */
export interface ToldOffer extends Hours, OfferAmounts {
  productName: string;
}

function hoursOf(hours: Hours): string {
  const { isAllday, isHolidayWeekend, weekendOpenHour, weekendCloseHour } = hours;
  const hasOwnWeekend = isHolidayWeekend && weekendOpenHour !== '' && !isWeekendSame(hours);
  if (hasOwnWeekend && isWithinWeekend(hours)) return ` ${weekendOpenHour}–${weekendCloseHour}에`;
  if (isWeekendAlone(hours)) return ` 주말 ${weekendOpenHour}–${weekendCloseHour}에`;
  const { openHour, closeHour } = hours;
  const days = isHolidayWeekend && !hasOwnWeekend ? '' : '평일 ';
  if (isAllday) return ` ${days}24시간 언제든`;
  return openHour && closeHour ? ` ${days}${openHour}–${closeHour}에` : '';
}

function saleIn({ productName, label, rate, price }: ToldOffer): string {
  const paid = price ? wonText(price) : '';
  const discount = rate !== null ? `${rate}% 할인` : '할인 혜택';
  const saving = label ? `${label} 혜택` : discount;
  // A gift takes nothing off the price.
  const offer = paid && !label && !rate ? paid : [saving, paid].filter(Boolean).join('으로 ');
  return `${productName.trim() || '승인 상품'}, ${offer}`;
}

const lastDayIn = ({ endDate }: Pick<Hours, 'endDate'>) => (endDate ? tellDays({ endDate }) : '이벤트 기간 동안');

const timeIn = (offer: ToldOffer) => lastDayIn(offer) + hoursOf(offer);

/** Texts of running events may name the hours without their days. */
const timeOnAnyDay = (offer: ToldOffer) => timeIn({ ...offer, isHolidayWeekend: true, weekendOpenHour: '' });

/** The text as the service would write its last day now. Older versions wrote 2027-01-08, and last year's texts name the year. */
export function withPresentLastDay(text: string, endDate: string): string {
  const [year, month, day] = endDate.split('-').map(Number);
  const former = [`${endDate}까지`, `${year}년 ${month}월 ${day}일까지`].find((words) => text.includes(words));
  return endDate && former ? text.replace(former, tellDays({ endDate })) : text;
}

/** What follows the days in the service's own texts. Owners also name days of their own, such as the last one for bookings. */
const INVITES = /^ (?:퀴즈를 풀면|매장에 들러|(?:궁금한 점을 )?[가-힣]+해 (?:주세요|보세요))/;

function retellTime(text: string, former: ToldOffer, offer: ToldOffer): string {
  // Only the service has ever written days like this, whatever its owner has changed around them.
  const isOwnDay = former.endDate !== '' && text.includes(`${former.endDate}까지`);
  const present = withPresentLastDay(text, former.endDate);
  // News name their last day without any hours.
  for (const tell of [timeIn, timeOnAnyDay, lastDayIn]) {
    const told = tell(former);
    const place = present.indexOf(told);
    const [before, behind] = [present.slice(0, place), present.slice(place + told.length)];
    const isOwn = isOwnDay || (!/\d$/.test(before) && INVITES.test(behind));
    if (place >= 0 && isOwn && tell(offer) !== told) return before + tell(offer) + behind;
  }
  return text;
}

/** A text with what the service itself has written of the former offer put right; all other words stay. */
export function retellOffer(text: string, former: ToldOffer, offer: ToldOffer): string {
  return retellTime(text, former, offer).replace(saleIn(former), () => saleIn(offer));
}

/** What members do for their points. */
export const tellReward = (rewardType: string, rewardPoint: RegistrationForm['rewardPoint']): string =>
  rewardType === 'quiz'
    ? `퀴즈를 풀면 +${rewardPoint}P를 받아요.`
    : `매장에 들러 방문 인증을 하면 +${rewardPoint}P를 받아요.`;

const invitationOf = (form: RegistrationForm): string =>
  form.rewardEnabled ? tellReward(rewardTypeOf(form), form.rewardPoint) : '이용해 보세요.';

/** A gift shows in no price: "쿠키 1개 증정. ", empty where there is none. */
function giftIn({ benefit }: RegistrationForm): string {
  const gift = benefit.find((line) => /증정$/.test(line.trim()));
  return gift ? `${gift.trim()}. ` : '';
}

/** What can be said of an offer by its own fields. */
function describeOffer(form: RegistrationForm): string {
  const offer = { ...form, ...offerAmountsOf(form) };
  const { benefitAudienceLimit: limit } = form.submissionMeta.ownerConfirmedFields;
  const audience = limit ? `선착순 ${limit}명, ` : '';
  const { words } = termsOf(form);
  const told = words && `${words}. `;
  // A quiz pays at any hour.
  const time = form.rewardEnabled && rewardTypeOf(form) === 'quiz' ? lastDayIn(offer) : timeIn(offer);
  return `${saleIn(offer)}. ${told}${giftIn(form)}${audience}${time} ${invitationOf(form)}`;
}

/** The service's own words for this type of news; null for a gathering. News without a type are worded as a notice. */
const textOfNews = ({ eventKind, communityType }: RegistrationForm) =>
  findCommunityType(communityType || (eventKind === 'community' ? 'notice' : ''))?.text ?? null;

/** What they are about, in a sentence; empty for a gathering. */
export const newsSubject = (form: RegistrationForm): string => textOfNews(form)?.subject ?? '';

/** What news are called. An event may still bear the name of its shop, which only a company that introduces itself does. */
export function nameOfNews(form: RegistrationForm): string {
  const [name, title, businessName] = [form.name.trim(), form.title.trim(), form.businessName.trim()];
  return name === businessName && !isCompanyNews(form) ? title || name : name || title;
}

/** What the service calls them for as long as nobody else has. */
export const ownNameOfNews = (form: RegistrationForm): string => nameOfNews({ ...form, name: form.businessName });

/** The feature of an event without a product. */
function describeGeneral(form: RegistrationForm): string {
  const name = nameOfNews(form);
  if (!name) return '';
  const until = form.endDate && lastDayIn(form);
  const text = textOfNews(form);
  const told = `${name}. ${giftIn(form)}`.trim();
  if (text) return [told, text.subject, until, text.call].filter(Boolean).join(' ');
  return `${told} ${until || '행사 기간 동안'}${form.isAllday ? '' : hoursOf(form)} 함께해 주세요.`;
}

/** One or two sentences that tell why to come. `variant` counts on through the texts that there are for a package. */
export function writeFeatureCopy(form: RegistrationForm, variant = 0): string {
  if (offerKindOf(form) === 'general') return firstLetters(describeGeneral(form), MOST_LETTERS);
  return buildIncentivePackageFeatureCopy({ ...form, variant }) || firstLetters(describeOffer(form), MOST_LETTERS);
}

const PRICE_LINE = /^[^\n]{1,30}?\s*[\d,]+원$/;
const TASTE = /맛|식감|고소|바삭|부드러/;

/** The kiosk's menu gives an event no more than "김치찌개 9,000원", or the taste of what it was about before. */
export const saysLittle = ({ copywrite, productName }: RegistrationForm): boolean =>
  PRICE_LINE.test(copywrite.trim()) || (isIncentivePackage(productName) && TASTE.test(copywrite));
