import { isSameData } from '@/core/values/canonicalText';
import { isUnchanged } from '@/eventForm/copy/menuTexts';
import { offerRefusal } from '@/eventForm/copy/offerRefusal';
import { type FormPart, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf, offerOf, soldIn, tellOffer } from '@/eventForm/offer/offerOf';
import { readOffer } from '@/eventForm/offer/readOffer';
import { type SaidOffer, saysNothing } from '@/eventForm/offer/saidOffer';
import { writeOffer, writeSaidOffer } from '@/eventForm/offer/writeOffer';
import { setsDays } from '@/eventForm/period/otherDays';
import { daysIn } from '@/eventForm/period/saidDays';
import { titleOfOffer } from '@/eventForm/title/offerTitle';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';

const isConditional = (line: string): boolean => readOffer(line, []).offer.who === 'some';

/** Whether a title has taken this off. One that was made from the offer has only told of it. */
function takesOff(title: string, offer: Offer, form: RegistrationForm): boolean {
  const { off } = offer;
  if (off === undefined || isUnchanged('title', { ...form, title })) return false;
  const { offer: titled, others } = readOffer(daysIn(title).rest, [], soldIn(offer), true);
  return [titled, ...others].some((one) => one.off !== undefined && isSameData(one.off, off));
}

/** What the event offers without what its former title has said of it. */
export function offerBeside(title: string, form: RegistrationForm): Offer {
  const { off, ...offer } = offerOf(form);
  const lines = offer.words.split('\n').filter(Boolean);
  // A polite ending isn't among the words for customers.
  const others = lines.filter((line) => !title.startsWith(line));
  const isSaid = others.length < lines.length;
  const isForSome = isSaid ? others.some(isConditional) : offer.who === 'some';
  // Beside a gift or a condition, nobody has decided on the regular price.
  const isDecided = off !== undefined && !(off === null && isSaid) && !takesOff(title, { ...offer, off }, form);
  return {
    ...offer,
    ...(isDecided && { off }),
    who: isForSome ? 'some' : 'all',
    words: others.join('\n'),
  };
}

/**
 * The period that a title names: "소금빵 오늘만 2천원" holds for as long, and "이번 주말의 빵" says nothing of the event. With
 * another title, the one that the former had named is open again.
 */
export function periodFor(title: string, before: string, form: RegistrationForm, isOffer: boolean) {
  const { startDate, endDate } = form;
  const [{ days, said }, { days: former }] = [daysIn(title), daysIn(before)];
  if (said) return isOffer || setsDays(title, form) ? { startDate: '', endDate: '', ...days } : {};
  const isOfFormer = former.endDate === endDate && (former.startDate ?? startDate) === startDate;
  return isOfFormer ? { startDate: '', endDate: '' } : {};
}

/** The title, or the one that the offer gives where it names other dishes than its owner has chosen. */
export function titleAbout(title: string, offer: Offer, menus: readonly KioskMenu[]): string {
  const named = dishesIn(title, menus).flatMap(({ dishes }) => dishes);
  const isOther = 'dish' in offer.about && named.length > 0 && !named.some(({ name }) => name === nameOf(offer));
  return isOther ? titleOfOffer(offer) : title;
}

/** What the event offers once a title counts. One that names no price leaves what there is, without what the `former` one has said. */
export function offerAfter(said: SaidOffer, offer: Offer, { off, words, who }: Offer, form: RegistrationForm): Offer {
  const former = offerOf(form);
  // What was taken off another dish was never said of this one.
  const isNamed = 'dish' in offer.about && !['', nameOf(offer)].includes(nameOf(former));
  if (!saysNothing(said) || 'news' in offer.about || isNamed) return offer;
  // That all others pay the regular price was never said of everybody.
  const isOfSome = off === null && former.who === 'some' && who === 'all';
  return { ...offer, words, who, off: isOfSome ? undefined : off };
}

/**
 * What else a title comes to once the form, which was about the `former` one, holds its offer: why it doesn't count yet, as a
 * sentence to its owner, and whether the offer's own title takes its place.
 */
export function settlementOf(
  { title, former, said, offer }: { title: string; former: string; said: SaidOffer; offer: Offer },
  isAnswered: boolean,
  menus: readonly KioskMenu[],
  form: RegistrationForm,
): { refusal: string; isRetitled?: boolean; fields?: FormPart } {
  const isNamed = !saysNothing(said);
  // Who takes nothing off after all has a title that still says so.
  const isFull = isNamed && offer.off === null && offer.words === '';
  const untrue = isFull ? offerRefusal('title', { ...form, title }) : '';
  const retold = `${tellOffer(offer)}\n\n이 가격에 맞춰 제목을 바꿨어요. 확인해 주세요.`;
  if (untrue) return isAnswered ? { refusal: retold, isRetitled: true } : { refusal: untrue };
  if (titleAbout(title, offer, menus) !== title)
    return { refusal: '고르신 메뉴에 맞춰 제목을 바꿨어요. 확인해 주세요.', isRetitled: true };
  const { communityType } = said;
  return { refusal: '', fields: communityType ? { communityType } : periodFor(title, former, form, isNamed) };
}

/** Puts what a title says into the form, beside what the event offers without the former one. Answers a refusal as a sentence. */
export function writeTitled(said: SaidOffer, offer: Offer, beside: Offer): string {
  const former = offerOf(readForm());
  const after = offerAfter(said, offer, beside, readForm());
  if (after === offer) return writeSaidOffer(offer);
  const termsOf = ({ off, words }: Offer) => ({ off, words });
  const refusal = isSameData(termsOf(after), termsOf(former)) ? '' : writeOffer({ ...after, about: former.about });
  const isOther = 'dish' in offer.about && !('dish' in former.about && former.about.dish.id === offer.about.dish.id);
  return refusal || ('dish' in offer.about && isOther ? chooseKioskMenu(offer.about.dish) : '');
}
