import { wonText } from '@/core/values/money';
import { renamedIn } from '@/core/values/withParticle';
import { getAutofillLog, markAutofill } from '../flowContext';
import { type RegistrationForm, readForm, resetForm, writeForm } from '../formFields';
import { introducesCompany } from '../introducesCompany';
import { shownRate } from '../offer/discountRate';
import { offerOf } from '../offer/offerOf';
import { offerKindOf } from '../offer/offerSubject';
import { offerAmountsOf } from '../offer/promotion';
import { nameOwnDays } from '../period/otherDays';
import { daysIn } from '../period/saidDays';
import { isCompanyNews } from '../rewardType';
import { readEventAddParams } from '../routeParams';
import type { EventText } from '../textLimits';
import { buildCompactEventTitle } from '../title/compactTitle';
import { titleOfOffer } from '../title/offerTitle';
import { followOwnTitle } from '../title/proposedDiscount';
import { buildNextApprovedEventTitle } from '../title/titleRules';
import { ownNameOfNews, withPresentLastDay, writeFeatureCopy } from './featureCopy';
import { writeIntroduction } from './introduction';
import { isOwnText } from './menuTexts';
import { promisesDiscount, withoutDiscount } from './offerInTexts';
import { nameOwnOffer, takesNothingOff } from './offerRefusal';

/** How many texts there are for one offer, at most. */
export const VARIANTS = 3;

const WRITERS = { copywrite: writeFeatureCopy, introduce: writeIntroduction };
const WRITTEN = ['copywrite', 'introduce'] as const;
/** The kiosk and the assistants write them: nothing but the price, the discount and the days that they name can follow the offer. */
const BROUGHT = ['title', 'copywrite', 'introduce'] as const;
/** The form asks who may come, and how. Where a company introduces itself, nobody comes anywhere. */
export const COMPANY_READERS = {
  target: '회사와 제품이 궁금한 분 누구나',
  method: '소개를 읽고 궁금한 점 문의하기',
} as const;

/** A job or a gathering that began as a company's news isn't for the readers of those. */
function withdrawReaders(): void {
  const form = readForm();
  if (isCompanyNews(form)) return;
  for (const field of ['target', 'method'] as const) if (form[field] === COMPANY_READERS[field]) resetForm(field);
}

/**
 * Who holds an event is proposed by the shop's name, which its owner may correct while they register it. Answers the name
 * that the texts still have, if that is another one.
 */
function followShopName(): string {
  const { businessName, host, organizer } = readForm();
  const former = getAutofillLog().businessName?.text;
  if (!businessName.trim() || businessName === former) return '';
  if (former && host === former) writeForm({ host: businessName });
  if (former && organizer === former) writeForm({ organizer: businessName });
  markAutofill('businessName', { text: businessName });
  return former ?? '';
}

/** Until the advertiser names them, news are called by their title. */
function followTitle(): void {
  const form = readForm();
  const name = ownNameOfNews(form);
  const isOwn = form.name !== '' && form.name === getAutofillLog().name?.text;
  if (!isOwn || name === form.name || offerKindOf(form) !== 'general') return;
  writeForm({ name });
  markAutofill('name', { text: name });
}

/** What is left of a text once nothing is taken off the price. */
const AT_FULL_PRICE = {
  title: (form: RegistrationForm) => {
    const offer = offerOf(form);
    if (offer.who === 'some') return titleOfOffer(offer);
    return promisesDiscount(form.title) ? buildNextApprovedEventTitle(form.productName, '', true) : form.title;
  },
  // It may speak of a discount for some.
  copywrite: (form: RegistrationForm) =>
    offerOf(form).words
      ? form.copywrite
      : withoutDiscount(form.copywrite) || (form.copywrite && writeFeatureCopy(form, 0)),
  introduce: ({ introduce }: RegistrationForm) => withoutDiscount(introduce),
};

/**
 * The service may write of a discount before the advertiser gives none. Its text then promises none, and the former one
 * waits until there is one.
 */
function followDiscount(): void {
  const form = readForm();
  if (offerKindOf(form) === 'general') return;
  for (const field of BROUGHT) {
    const { text: own, waiting } = getAutofillLog()[field] ?? {};
    const honest = AT_FULL_PRICE[field](form);
    // No percentage tells what "1+1" gives.
    const isPromotion = field === 'introduce' && offerAmountsOf(form).label !== '';
    if (takesNothingOff(form) || isPromotion) {
      if (honest === form[field] || !isOwnText(field, form)) continue;
      writeForm({ [field]: honest });
      markAutofill(field, { text: honest, isBrought: true, waiting: form[field] });
    } else if (own === form[field] && waiting && form.salePercent) {
      writeForm({ [field]: waiting });
      markAutofill(field, { text: waiting, isBrought: true });
    }
  }
}

/** Once its advertiser has decided on a title, it is theirs: the former one doesn't come back with the discount. */
export function keepDecidedTitle(): void {
  if (getAutofillLog().title?.waiting) markAutofill('title');
  const { title: _decided, ...menuTexts } = readForm().menuTexts;
  writeForm({ menuTexts });
}

/** What the service wrote follows the offer, wherever that is changed, for as long as nobody has edited the text. */
export function followOffer(): void {
  // A company's texts come from its own pages.
  if (introducesCompany(readEventAddParams())) return;
  const formerShop = followShopName();
  followTitle();
  followOwnTitle();
  withdrawReaders();
  followDiscount();
  const form = readForm();
  const follow = (field: EventText, text: string, mark: { variant?: number; isBrought?: boolean }) => {
    if (!text || text === form[field]) return;
    const { menuTexts } = readForm();
    // Else it would pass for the advertiser's own words once another dish is chosen, or after a restart.
    const isOfMenu = form[field] === menuTexts[field];
    writeForm({ [field]: text, ...(isOfMenu && { menuTexts: { ...menuTexts, [field]: text } }) });
    markAutofill(field, { text, ...mark });
  };
  for (const field of BROUGHT) {
    const { text: own, isBrought } = getAutofillLog()[field] ?? {};
    if (!isBrought || own !== form[field]) continue;
    const offered = nameOwnDays(nameOwnOffer(field, form), form, field === 'title');
    follow(field, formerShop ? renamedIn(offered, formerShop, form.businessName) : offered, { isBrought });
  }
  for (const field of WRITTEN) {
    const { text: own, variant = 0, isBrought } = getAutofillLog()[field] ?? {};
    if (own && !isBrought && own === form[field]) follow(field, WRITERS[field](form, variant), { variant });
  }
}

/** Notes the texts that came along with the offer and name it, its days or its shop: nobody has edited them yet. */
export function noteBroughtTexts(fields: readonly (typeof BROUGHT)[number][] = BROUGHT): void {
  const form = readForm();
  const rate = shownRate(form.salePercent);
  const { origin, price } = offerAmountsOf(form);
  const saving = origin && price && origin - price;
  const names = [rate && `${rate}%`, ...[origin, price, saving].map((won) => won && wonText(won)), form.businessName];
  const isNaming = (text: string) => names.some((name) => name && text.includes(name)) || daysIn(text).said;
  const naming = fields.filter((field) => isNaming(form[field]));
  for (const field of naming) markAutofill(field, { text: form[field], isBrought: true });
}

/**
 * Once the event sells something again, they take the place of what the service has written of the notice. Whom that was
 * for, how they take part and what they get there says nothing of a sale, whose steps don't even show it.
 */
export function returnMenuTexts(): void {
  const { menuTexts, introduce } = readForm();
  resetForm('target', 'method', 'benefit');
  const { text, isBrought } = getAutofillLog().introduce ?? {};
  if (introduce === '' || (introduce === text && !isBrought)) {
    writeForm({ introduce: menuTexts.introduce ?? '' });
    noteBroughtTexts(['introduce']);
  }
  if (menuTexts.benefit) writeForm({ benefit: menuTexts.benefit });
}

/**
 * A draft doesn't say who wrote its texts: one that the service would write for its offer is the service's own. Of a draft
 * that was joined from several forms, the text may still be that of one of them.
 */
export function recogniseOwnTexts(writtenFor: readonly RegistrationForm[] = [readForm()]): void {
  followShopName();
  const form = readForm();
  const { name, title, productName, salePercent, menuTexts } = form;
  if (name && name === ownNameOfNews(form)) markAutofill('name', { text: name });
  const isBuilt = title === buildCompactEventTitle({ productName, salePercent });
  noteBroughtTexts(BROUGHT.filter((field) => form[field] === menuTexts[field] || (field === 'title' && isBuilt)));
  for (const field of WRITTEN) {
    const isOwn = (variant: number) =>
      writtenFor.some((offer) => WRITERS[field](offer, variant) === withPresentLastDay(form[field], offer.endDate));
    const variant = [...Array(VARIANTS).keys()].find(isOwn);
    if (form[field] && variant !== undefined) markAutofill(field, { text: form[field], variant });
  }
}
