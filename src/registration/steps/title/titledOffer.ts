import { normalizeText } from '@/core/values/read';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf, offerOf } from '@/eventForm/offer/offerOf';
import { readOffer } from '@/eventForm/offer/readOffer';
import { hearTitle, type SaidOffer, saysNothing, soldIn } from '@/eventForm/offer/saidOffer';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { daysIn } from '@/eventForm/period/saidDays';
import { tellsNews } from '@/eventForm/prefill/announcement';
import { titleOfOffer } from '@/eventForm/title/offerTitle';
import { isPraise, mayBeForSome } from '@/eventForm/title/titleMeaning';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';

const isConditional = (line: string): boolean => readOffer(line, []).offer.who === 'some';

/** What the event offers without what its former title has said of it. */
export function offerBeside(title: string, form: RegistrationForm, menus: readonly KioskMenu[]): Offer {
  const { off, ...offer } = offerOf(form);
  const lines = offer.words.split('\n').filter(Boolean);
  // A polite ending isn't among the words for customers.
  const others = lines.filter((line) => !title.startsWith(line));
  const { off: titled } = readOffer(title, menus).offer;
  const isOfTitle = titled !== undefined && JSON.stringify(titled) === JSON.stringify(off);
  const isForSome = others.length === lines.length ? offer.who === 'some' : others.some(isConditional);
  return {
    ...offer,
    ...(!isOfTitle && off !== undefined && { off }),
    who: isForSome ? 'some' : 'all',
    words: others.join('\n'),
  };
}

type Days = ReturnType<typeof daysIn>['days'];

/** The period that a title names. With another title, the one that the former had named is open again. */
export function periodFor(days: Days, former: Days, { startDate, endDate }: RegistrationForm): Days {
  if (days.startDate || days.endDate) return { startDate: '', endDate: '', ...days };
  const isOfFormer = former.endDate !== undefined && former.startDate === startDate && former.endDate === endDate;
  return isOfFormer ? { startDate: '', endDate: '' } : {};
}

/**
 * What a title offers, `beside` what was said elsewhere. Where it names no price the event goes on selling as it does `now`,
 * which was often only proposed. So a title that does more than praise costs a question: "소금빵 품절" sells nothing.
 */
export function readTitle(title: string, now: Offer, beside: Offer, menus: readonly KioskMenu[]): SaidOffer {
  const said = hearTitle(title, beside, menus);
  const { offer, reading } = said;
  const sold = soldIn(offer ?? said.former);
  const isNews = said.open === 'about' && tellsNews(title);
  if (!sold?.name || !saysNothing(said) || !(offer || isNews)) return said;
  const { off } = nameOf(now) === sold.name ? now : said.former;
  const former: Offer = { ...said.former, ...(off !== undefined && { off }) };
  const asked = { ...said, words: normalizeText(title), former, offer: null };
  if (offer && mayBeForSome(title, sold, off)) {
    const forAll: Offer = { ...offer, ...(off !== undefined && { off }), words: asked.words };
    const others: Offer = { ...former, ...(off && { off: null }) };
    return { ...asked, former: others, reading: { ...reading, offer: forAll }, open: 'price' };
  }
  return offer && isPraise(daysIn(title).rest, sold, menus) ? said : { ...asked, open: 'sale' };
}

/** The title, or the one that the offer gives where it names other dishes than its owner has chosen. */
export function titleAbout(title: string, offer: Offer, menus: readonly KioskMenu[]): string {
  const named = dishesIn(title, menus).flatMap(({ dishes }) => dishes);
  const isOther = 'dish' in offer.about && named.length > 0 && !named.some(({ name }) => name === nameOf(offer));
  return isOther ? titleOfOffer(offer) : title;
}

/** Puts what a title says into the form, beside what the event offers without the former one. Answers a refusal as a sentence. */
export function writeTitled(said: SaidOffer, offer: Offer, { words, who }: Offer): string {
  const { off, ...former } = offerOf(readForm());
  // What was taken off another dish was never said of this one.
  const isNamed = 'dish' in offer.about && !['', nameOf(offer)].includes(nameOf({ ...former, off }));
  if (!saysNothing(said) || 'news' in offer.about || isNamed) return writeOffer(offer);
  // That all others pay the regular price was never said of everybody.
  const isOfSome = off === null && former.who === 'some' && who === 'all';
  const terms = { words, who, ...(off !== undefined && !isOfSome && { off }) };
  const refusal = words === former.words ? '' : writeOffer({ ...former, ...terms });
  const isOther = 'dish' in offer.about && !('dish' in former.about && former.about.dish.id === offer.about.dish.id);
  return refusal || ('dish' in offer.about && isOther ? chooseKioskMenu(offer.about.dish) : '');
}
