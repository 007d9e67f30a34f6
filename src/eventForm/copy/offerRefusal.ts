import { confirm } from '@/core/notice';
import { amountsIn } from '@/core/values/amountsIn';
import { percentOf, wonText } from '@/core/values/money';
import { knownKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { readApprovedMenus } from '../offer/approvedMenus';
import { isIncentivePackage } from '../offer/incentivePackages';
import { offerOf, soldIn, tellOffer, termsOf } from '../offer/offerOf';
import { offerKindOf } from '../offer/offerSubject';
import { type OfferAmounts, offerAmountsOf } from '../offer/promotion';
import { otherDaysIn } from '../period/otherDays';
import { inLastingDays, tellDays } from '../period/saidDays';
import type { EventText } from '../textLimits';
import { readTitle } from '../title/hearTitle';
import { agreeTo, areDaysAgreed, isAgreed, otherDishRefusal } from './agreedTexts';
import { isFullPrice, otherOfferIn } from './offerInTexts';

const NAMES: Record<EventText, string> = { title: '이벤트 제목', copywrite: '홍보 문구', introduce: '상세 소개' };

function amountsOf(form: RegistrationForm): OfferAmounts | null {
  // A package's own texts name what its Pay is worth.
  if (offerKindOf(form) === 'general' || isIncentivePackage(form.productName)) return null;
  return offerAmountsOf(form);
}

const isPrice = (words: string): boolean => words.endsWith('원');
/** "3만원 할인". */
const isSaving = (words: string): boolean => /원./.test(words);
/** "1+1", "하나 더", "친구도 무료". */
const isPromotion = (words: string): boolean => /\+|플러스|더$|무료|공짜/.test(words);

/** The event's own, in the place of what the words name; empty where nobody knows it yet. */
function ownFor(words: string, { origin, price, rate, label }: OfferAmounts): string {
  if (isPromotion(words)) return label;
  if (isPrice(words)) return price === null ? '' : wonText(price);
  // No figure fits into the place of "반값".
  // Where nothing is taken off, "0% 할인" would say so.
  if (!isSaving(words)) return !rate || percentOf(words) === null ? '' : `${rate}%`;
  return origin === null || price === null || origin === price ? '' : `${wonText(origin - price)} 할인`;
}

/** Whether customers pay the regular price. */
export function takesNothingOff(form: RegistrationForm): boolean {
  const offer = amountsOf(form);
  return offer !== null && isFullPrice(offer);
}

/** The text with the event's own price and discount in place of others. */
export function nameOwnOffer(field: EventText, form: RegistrationForm): string {
  const offer = amountsOf(form);
  let text = form[field];
  if (isAgreed(field, form)) return text;
  const promises = termsOf(form).words.split('\n');
  if (promises.some((promise) => promise && text.includes(promise))) return text;
  // It may name a price and a discount.
  for (let amount = 0; offer && amount < 2; amount += 1) {
    const words = otherOfferIn({ ...form, [field]: text }, field, offer);
    const own = words && ownFor(words, offer);
    if (!own) break;
    text = text.replaceAll(new RegExp(`(?<![\\d.,])${words.replace(/[.+]/g, '\\$&')}`, 'g'), own);
  }
  return text;
}

/** Says of the named text that its words aren't those of the event's offer. */
export function tellOtherOffer(name: string, words: string): string {
  if (isPromotion(words)) return `${name}의 판매 방식이 정한 판매 방식과 달라요. ‘${words}’ 부분을 확인해 주세요.`;
  const discount = isSaving(words) ? '할인 금액이 정한 할인 금액과 달라요' : '할인율이 정한 할인율과 달라요';
  const difference = isPrice(words) ? '가격이 판매가격과 달라요' : discount;
  return `${name}의 ${difference}. ‘${words}’ 부분을 확인해 주세요.`;
}

/** How a text names another price or discount than the event has; empty where it doesn't, or is meant so. */
function otherOffer(field: EventText, form: RegistrationForm): string {
  const offer = amountsOf(form);
  if (!offer || isAgreed(field, form)) return '';
  // What is true for some alone was said in these very words.
  const { who, words } = termsOf(form);
  const promises = who === 'some' ? words.split('\n') : [];
  // They may name the dish as the kiosk does.
  const figures = promises.flatMap((promise) =>
    amountsIn(promise).map(({ index, length }) => promise.slice(index, index + length)),
  );
  const text = [...promises, ...figures].reduce((rest, said) => rest.replace(said, ''), form[field]);
  return otherOfferIn({ ...form, [field]: text }, field, offer);
}

/** Why customers shouldn't read this text beside the event's price; empty where they may. */
export function offerRefusal(field: EventText, form: RegistrationForm): string {
  const words = otherOffer(field, form);
  return words ? tellOtherOffer(NAMES[field], words) : '';
}

/** How a text names other days than the event's; empty where it doesn't, or is meant so. News tell of days of their own. */
const otherDays = (field: EventText, form: RegistrationForm): string =>
  offerKindOf(form) === 'general' || areDaysAgreed(field, form)
    ? ''
    : otherDaysIn(form[field], form, field === 'title');

/** Whether nobody has said yet what a title means. Whoever has needn't say it again for another price. */
function isLeftOpen(form: RegistrationForm): boolean {
  const title = form.title.trim();
  const offer = offerOf(form);
  const sold = soldIn(offer);
  const isRead = isAgreed('title', form) || form.submissionMeta.agreed?.title?.text === title;
  if (!sold || isRead || offer.words.includes(title)) return false;
  const others = readApprovedMenus(knownKioskMenu()).menus.filter(({ name }) => name !== sold.name);
  return readTitle(title, offer, [sold, ...others]).offer === null;
}

/** Why customers shouldn't read this text beside the event's dish, price and days; empty where they may. */
export function truthRefusal(field: EventText, form: RegistrationForm): string {
  const refusal = otherDishRefusal(field, form) || offerRefusal(field, form);
  const days = otherDays(field, form);
  if (refusal) return refusal;
  if (days) return `${NAMES[field]}의 기간이 이벤트 기간과 달라요. ‘${days}’ 부분을 확인해 주세요.`;
  return field === 'title' && isLeftOpen(form)
    ? `이벤트 제목이 무엇을 알리는지 확인해 주세요. ‘${form.title.trim()}’`
    : '';
}

const ANSWERS = { yes: '네, 이대로 둘게요', no: '고칠게요' };

/**
 * Keeps that the advertiser agrees to a text. Whether another price than the event's is that of other customers or another
 * dish, and whether other days are meant, only they know: they are asked, and false says that they rather change it.
 */
export async function settleText(field: EventText): Promise<boolean> {
  // On its last day, "오늘부터 일주일" would promise another week.
  if (field !== 'title') writeForm({ [field]: inLastingDays(readForm()[field]) });
  const form = readForm();
  const days = otherDays(field, form);
  const others = [form.salePercent && otherOffer(field, form), days].filter(Boolean).map((words) => `‘${words}’`);
  const event = [tellOffer(offerOf(form)), days && tellDays(form)].filter(Boolean).join(' · ');
  const question = `${event}\n\n${NAMES[field]}에 ${others.join(', ')}도 있어요. 다른 상품이나 일부 손님에게만 맞는 말인가요?`;
  if (others.length > 0 && !(await confirm('', question, ANSWERS))) return false;
  agreeTo(field);
  return true;
}
