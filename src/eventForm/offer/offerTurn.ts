import { industrySelling } from '@/core/industries/findIndustry';
import { amountsIn } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { RegistrationForm } from '../formFields';
import { announcedIn } from '../prefill/announcement';
import { type Answer, priceChosen, readAnswer, thingIn, withFigure } from './answer';
import { filled, REDUCES, stillFor } from './filledOffer';
import { giftIn } from './giftIn';
import {
  askLimit,
  askWhether,
  conditionIn,
  isAside,
  isPriced,
  isPriceOpen,
  limited,
  limitedAnew,
  repeatsLimit,
} from './limitedOffer';
import type { Offer } from './offer';
import { AGREES, askOnceMore, choicesOf, IS_SOME, questionOf, sayAnew } from './offerChoices';
import { nameOf, offerOf, regularOf, tellOffer } from './offerOf';
import { conditionSaidIn, namesCustomers, pricesSetAndOne, readOffer } from './readOffer';
import { mayRefuseDiscount, refusesDiscount } from './refusesDiscount';
import {
  atFullPrice,
  formerOf,
  forSome,
  isCondition,
  joinWords,
  limits,
  type Menus,
  mayBeNote,
  readAbout,
  readWords,
  type SaidOffer,
  soldIn,
  standingOf,
  unsure,
  withLine,
} from './saidOffer';

/** What an answer adds: a charge stands beside the price, and a condition says who pays it. */
function joined(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { reading, offer, open } = last;
  const { words } = answer;
  if (isAside(words)) return null;
  const anew = limitedAnew(last, answer, menus);
  if (anew) return anew;
  const condition = conditionIn(last, answer);
  // Who repeats a condition, or says that there is one, agrees to it.
  if (open === 'limit' && (repeatsLimit(last, words) || IS_SOME.test(words)))
    return standingOf(last)?.agreed ?? forSome(last, reading.offer.words);
  const figures = amountsIn(words);
  const both = joinWords(condition, last.words);
  // It stands with the words until their dish is known.
  if (open === 'about' && figures.length === 0 && limits(words)) return { ...last, words: both };
  if ((!offer && !isPriceOpen(last)) || !isPriced(last)) return null;
  if (IS_SOME.test(words)) return offer?.who === 'some' ? last : { ...last, open: 'who', offer: null };
  if (figures.length === 0) {
    if (!limits(words)) return null;
    // "재료 소진되면 끝나요" may only be good to know.
    const isUnsure = offer ? offer.who === 'all' && !namesCustomers(words) : mayBeNote(words);
    if (isUnsure) return askLimit(last, answer, menus);
    return { ...forSome(last, both), ...(both !== last.words && { condition }) };
  }
  if (figures.some(({ role }) => role !== 'beside') || giftIn(words) !== '') return null;
  if (offer) return { ...withLine(last, words), isGift: true };
  const charged = `${last.words}, ${words}`;
  return { ...last, words: charged, reading: { ...reading, offer: { ...reading.offer, words: charged } } };
}

/** Whether a sentence speaks of what is sold, or of its price. */
function saysOffer(text: string, menus: Menus): boolean {
  const { offer } = readOffer(text, menus);
  const figures = amountsIn(text);
  // "소금빵 최대 50% 할인" names no price, and has to be asked about all the same.
  const isPriced = figures.length > 0 ? nameOf(offer) !== '' || announcedIn(text) !== '' : offer.off !== undefined;
  const isReduced = (nameOf(offer) !== '' || isCondition(text)) && REDUCES.test(text) && !isAside(text);
  return isPriced || isReduced || figures.some(({ role }) => role !== 'beside') || giftIn(text) !== '';
}

/** "손만두 3천원이요" behind "학생만 손만두 4천원": whether all others pay it now, only their owner knows. */
function unlessForSome(last: SaidOffer, fresh: SaidOffer, answer: Answer): SaidOffer {
  const { offer } = fresh.reading;
  // "젤네일 5만원이요" behind "친구랑 오시면 오천원 할인" says what that is taken off.
  const isTold = last.offer?.who === 'some' && nameOf(last.offer) === '' && nameOf(offer) !== '';
  if (isTold && fresh.offer && !offer.off && offer.words === '' && !fresh.isGift)
    return {
      ...last,
      reading: { ...last.reading, offer: { ...last.reading.offer, about: offer.about } },
      open: fresh.open,
      offer: fresh.offer,
    };
  // "재료값만 2천원" is no price for some, and "평일만 2천원" is one.
  const condition = offer.who === 'some' ? conditionSaidIn(fresh.words, []) : '';
  if (last.offer && fresh.offer && !fresh.isGift && condition && !namesCustomers(condition))
    return askWhether(last, fresh, condition);
  const isOfSome = last.offer?.who === 'some' && nameOf(last.offer) === nameOf(fresh.offer ?? offer);
  if (!isOfSome || !fresh.offer || fresh.isGift || offer.who === 'some' || !offer.off) return fresh;
  const said = withFigure(last.words, answer, soldIn(last.reading.offer)) || `${last.words}, ${answer.words}`;
  const words = joinWords(last.condition ?? '', said);
  return {
    ...fresh,
    words,
    former: last.former,
    reading: { ...fresh.reading, offer: { ...offer, words } },
    open: 'limit',
    offer: null,
  };
}

/** What all others may pay where an answer gives another price to some: "학생만 만오천원" behind "커트 만8천원, 학생은 만오천원". */
function pricesLeft({ offer, words, reading }: SaidOffer, answer: string): Offer[] {
  const known = [...amountsIn(answer).map(({ figure }) => figure), regularOf(reading.offer)];
  const isLeft = amountsIn(words).some(({ role, figure }) => role !== 'beside' && !known.includes(figure));
  return !offer && isLeft ? [reading.offer, ...reading.others] : [];
}

/** A price for some, behind words that name another one: both stand, and their owner says what all others pay. */
function besidePrices(last: SaidOffer, said: SaidOffer, words: string): SaidOffer {
  const others = pricesLeft(last, words);
  if (others.length === 0 && said.offer) return said;
  if (others.length === 0 && limits(words)) return forSome(said, words);
  // What counts so far is an answer as well.
  const counted = last.offer?.who === 'all' ? [...said.reading.others, last.offer] : said.reading.others;
  if (others.length === 0) return { ...said, reading: { ...said.reading, others: counted }, open: 'limit' };
  const all = `${readAnswer(last.words).words}, ${words}`;
  const isNew = amountsIn(words).every(({ figure }) => amountsIn(last.words).every((one) => one.figure !== figure));
  const told = isNew ? all : words;
  const asked: SaidOffer = {
    ...said,
    words: all,
    reading: { ...said.reading, offer: { ...said.reading.offer, words: told }, others },
    open: 'limit',
    offer: null,
  };
  return limits(words) || said.offer?.who === 'some' ? forSome(asked, told) : asked;
}

/** An answer with a price of its own. Its owner speaks of the same dish until they name another. */
function retold(last: SaidOffer, fresh: SaidOffer, { told, words, isCorrected }: Answer, menus: Menus): SaidOffer {
  const { offer, fitting } = readOffer(told, menus);
  const known = soldIn(last.offer ?? last.reading.offer);
  const isOther = fitting.length > 0 || (nameOf(offer) !== '' && Boolean(known?.name) && nameOf(offer) !== known?.name);
  // "아니 둘이 5만5천원이요" behind "커플 촬영 6만원" names how many come, or something new.
  const isGuess = isOther && known && fitting.length === 0 && industrySelling(nameOf(offer)) === null;
  if (isGuess) return { ...fresh, reading: { ...fresh.reading, fitting: [known] }, open: 'about', offer: null };
  // "출장은 5만원이요" beside the open price of a cleaning: an event sells one of them.
  if (isOther) return !isCorrected && fresh.offer ? unsure(fresh, fresh.offer) : fresh;
  const both = `${last.words}, ${words}`;
  // Which dish was meant stands in the words before, and so does what several of it cost.
  if (last.open === 'about' || (pricesSetAndOne(both) && ![last.words, words].some(pricesSetAndOne)))
    return readWords({ ...last, words: both }, menus);
  const picked = nameOf(offer) ? soldIn(offer) : known;
  const said = readWords({ words, former: fresh.former, picked: picked?.name ? picked : last.picked }, menus);
  const isForSome = said.open === 'price' ? said.reading.offer.words !== '' : said.offer?.who === 'some';
  return isForSome ? besidePrices(last, said, words) : stillFor(last, said);
}

interface Known {
  form: RegistrationForm;
  menus: Menus;
  /** What its owner has called what is sold, in a field or by a label. */
  named?: string;
  /** What was said last, open or not. */
  last: SaidOffer | null;
}

function hearNamed(named: string, sentence: string, { form, menus }: Known): SaidOffer {
  const words = normalizeText(`${named} ${sentence}`);
  const dish = thingIn(readAnswer(named), menus) ?? { id: '', name: named, unitPrice: null };
  // Of two sizes its owner chooses.
  const isOpen = !dish.id && dishesIn(named, menus).length > 0;
  return isOpen
    ? readWords({ words, former: offerOf(form), picked: null }, menus)
    : readAbout(dish, words, offerOf(form), menus);
}

/** "네 4천원에 드려요": who agrees and repeats the price in question has said no more than "네". */
function repeatsPrice({ open, reading }: SaidOffer, text: string, told: string): boolean {
  const { offer, open: unclear } = readOffer(told, [], soldIn(reading.offer), true);
  const isAlone = unclear === '' && offer.who === 'all' && offer.words === '';
  const isSame = tellOffer(offer) === tellOffer({ ...reading.offer, words: '' });
  return open === 'price' && AGREES.test(text.slice(0, -told.length).trim()) && isAlone && isSame;
}

/** "네 배달비만 따로요" says of the price in question only what was told with it: "수박 2만원! 배달비는 3천원 따로예요". */
function repeatsCharge({ open, words }: SaidOffer, answer: Answer): boolean {
  const charges = words.split(/[,.!]\s+/).filter((clause) => {
    const figures = amountsIn(clause);
    return figures.length > 0 && figures.every(({ role }) => role === 'beside');
  });
  const said = answer.words.split(' ').map((word) => word.replace(/(?<=..)[은는이가을를만도]$/, ''));
  return open === 'price' && said.length > 1 && charges.some((charge) => said.every((word) => charge.includes(word)));
}

/** Who takes nothing off has answered whatever was asked of the discount. Which dish they sell may still be open. */
function refused(last: SaidOffer | null, former: Offer, text: string, menus: Menus): SaidOffer | null {
  const asked = last?.offer === null ? last : null;
  const fitting = asked?.open === 'about' || asked?.open === 'name' ? asked.reading.fitting : [];
  const [chosen, ...more] = dishesIn(text, fitting).flatMap(({ dishes }) => dishes);
  if (chosen && more.length === 0 && refusesDiscount(text, [chosen])) {
    const { id, name, unitPrice } = chosen;
    return atFullPrice(former, id ? { dish: chosen } : { item: name, regular: unitPrice });
  }
  const isDishOpen = fitting.length > 0 && nameOf(former) === '';
  const about = asked && fitting.length === 0 ? asked.reading.offer.about : former.about;
  const sold = soldIn({ ...former, about });
  if ('news' in about || !refusesDiscount(text, sold ? [sold] : [])) return null;
  if (!asked || !isDishOpen) return atFullPrice(former, about);
  const named = dishesIn(asked.words, menus).map(({ index, length }) => asked.words.slice(index, index + length));
  return readWords({ ...asked, words: named.join(', ') }, menus);
}

/** "월요일은 할인 안 해요", "저녁에는 세일 안 합니다" */
const REFUSES_SOME = /(?:[은는엔]|에)\s+(?:할인|세일)/;

/** "생각해 보니 할인은 안 할래요" may end the discount of all, and "월요일은 할인 안 해요" limits it: only their owner knows. */
function mayRefuse({ form, menus, last }: Known, answer: Answer): SaidOffer | null {
  const former = offerOf(form);
  if (!mayRefuseDiscount(answer.told)) return null;
  if (last && REFUSES_SOME.test(answer.told)) return isPriced(last) ? askLimit(last, answer, menus) : null;
  if (!former.off) return null;
  const said = atFullPrice(former);
  return { ...said, reading: { ...said.reading, others: [former] }, open: 'price', offer: null };
}

/** "2만천원으로 갈게요", "7천원이 낫겠네요" behind another price: the last one counts, or its owner is asked, but it limits nobody. */
function chosenAnew(last: SaidOffer, answer: Answer, known: Known): SaidOffer | null {
  const sold = soldIn(last.reading.offer);
  const chosen = isPriced(last) ? priceChosen(answer, sold) : null;
  if (!chosen) return null;
  // In the place of "500원 빼주세요", "500원" would be taken off once more.
  if (amountsIn(last.words).some(({ role }) => role === 'takenOff' || role === 'loweredBy')) {
    const words = `${sold?.name ?? ''} ${chosen.price}`.trim();
    return last.offer?.who === 'all'
      ? readWords({ words, former: last.former, picked: sold }, known.menus)
      : sayAnew(last);
  }
  const said = takeTurn(`아니 ${chosen.price}이요`, known);
  if (!said?.offer || !last.offer || chosen.isSure) return said;
  if (said.offer.who === 'some')
    return askWhether(last, { ...said, reading: { ...said.reading, offer: said.offer } }, answer.words);
  return { ...said, reading: { ...said.reading, others: [last.offer] }, open: 'price', offer: null };
}

/** An answer presses a button, fills what was asked, adds something, or tells it anew; all else stays as it was. */
function takeTurn(sentence: string, { form, menus, last }: Known): SaidOffer | null {
  const text = normalizeText(sentence);
  const answer = readAnswer(text);
  const { told, isCorrected } = answer;
  if (last) {
    const pressed = told && (repeatsPrice(last, text, told) || repeatsCharge(last, answer)) ? '네' : text;
    const choice = choicesOf(last).find(({ label, said }) => label === pressed || said?.test(pressed));
    if (choice) return choice.take(menus);
    if (!told) return isPriceOpen(last) ? sayAnew(last) : null;
  }
  const atRegular = refused(last, offerOf(form), told, menus);
  if (atRegular) return atRegular;
  const filling = last && (filled(last, answer, menus) ?? chosenAnew(last, answer, { form, menus, last }));
  if (filling) return filling;
  const isOffer = saysOffer(told, menus);
  const said = (isOffer ? null : mayRefuse({ form, menus, last }, answer)) ?? (last && joined(last, answer, menus));
  if (said || !isOffer) return said;
  const former = last && isCorrected ? formerOf(last, nameOf(readOffer(told, menus).offer)) : offerOf(form);
  const fresh = readWords({ words: isCorrected ? answer.words : told, former, picked: null }, menus);
  // "비 오는 날은 만원" behind a price is said of the same dish.
  const isOpen = !fresh.offer && announcedIn(told) === '' && dishesIn(told, menus).length === 0;
  if (!last) return fresh;
  return isCorrected || !last.offer || isOpen ? retold(last, fresh, answer, menus) : unlessForSome(last, fresh, answer);
}

/** Whether it promises a discount, and nobody has said which: "학생만 커트 할인해요". Its own page asks who writes a title. */
function lacksRate({ offer, reading, words, setsDays, isGift }: SaidOffer): boolean {
  if (!offer || setsDays || isGift || reading.offer.off !== undefined || amountsIn(words).length > 0) return false;
  // "학생은 더 할인해 드려요" promises another one than all others get.
  return REDUCES.test(words) && (isCondition(words) || (offer.off === undefined && nameOf(offer) !== ''));
}

/** What a sentence says of the offer, beside what was said before; null where it says nothing of it. */
export function hearOffer(sentence: string, known: Known): SaidOffer | null {
  if (known.named) return hearNamed(known.named, sentence, known);
  const heard = takeTurn(sentence, known);
  const said: SaidOffer | null = heard && lacksRate(heard) ? { ...heard, open: 'rate', offer: null } : heard;
  const former = known.last && questionOf(known.last);
  // Who insists on the price when asked for a condition has answered neither question.
  const isBack = known.last?.open === 'limit' && said?.open === 'price' && said.words === known.last.words;
  if (known.last && isBack) return askOnceMore(known.last);
  // A regular price may follow later.
  return said && !said.offer && questionOf(said)?.text === former?.text ? askOnceMore(said) : said;
}

/** The same of an answer that says nothing else. */
export const hearAnswer = (answer: string, known: Known & { last: SaidOffer }): SaidOffer =>
  hearOffer(answer, known) ?? limited(known.last, answer, known.menus) ?? askOnceMore(known.last);
