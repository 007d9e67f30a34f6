import { industrySelling } from '@/core/industries/findIndustry';
import { NO } from '@/core/text/yesAndNo';
import { amountsIn } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { RegistrationForm } from '../formFields';
import { type Answer, figureIn, fromFormer, isAside, isLimit, kindsIn, readAnswer, regularIn, thingIn } from './answer';
import { askInstead, askMeaning, hearBeside, knownIn, REDUCES, saysOffer } from './besideOffer';
import type { Offer } from './offer';
import { AGREES, askOnceMore, choicesOf, questionOf, sayAnew } from './offerChoices';
import { isPriced, priceLine, repeats } from './offerLines';
import { nameOf, offerOf, regularOf, soldIn } from './offerOf';
import { readOffer, saysNothingBeside } from './readOffer';
import { refusesDiscount } from './refusesDiscount';
import {
  atFullPrice,
  besideOthers,
  counting,
  forSome,
  isCondition,
  type Menus,
  readWords,
  type SaidOffer,
  settled,
  wordsAbout,
} from './saidOffer';

/** "소금빵부터 할게요", "소금빵만요", but not "소금빵도요" or "비 오는 날 소금빵이요". */
function dishChosen(fitting: readonly KioskMenu[], { told }: Answer): KioskMenu | null {
  const [named, ...others] = dishesIn(told, fitting);
  const [dish, ...sizes] = named?.dishes ?? [];
  if (!named || !dish || others.length + sizes.length > 0 || named.isPart) return null;
  const rest = told.slice(0, named.index) + told.slice(named.index + named.length).replace(/^(?:부터|만)/, '');
  return amountsIn(rest).length === 0 && !/^도|말고|빼/.test(rest) && saysNothingBeside(rest) ? dish : null;
}

/** Which dish an answer to that question means: "네" the only one that fits, "대자요" the "보쌈 (대)". */
function dishMeant({ open, reading: { fitting } }: SaidOffer, answer: Answer, menus: Menus): KioskMenu | null {
  const [only, ...others] = fitting;
  if (only && others.length === 0 && (AGREES.test(answer.told) || /^[그이]거/.test(answer.told))) return only;
  const chosen = dishChosen(fitting, answer);
  if (chosen) return chosen;
  // "1호만요" is no condition here.
  const name = answer.name.replace(/(?<=..)만$/, '');
  const part = name.replace(/^([대중소특])[자짜](?:리)?$/, '$1');
  const [partly, ...more] = part ? fitting.filter((dish) => dish.name.includes(part)) : [];
  const thing = partly && more.length === 0 ? partly : thingIn(answer, menus);
  if (thing || amountsIn(name).length > 0 || saysNothingBeside(name)) return thing;
  // "시계 배터리요": asked what an offer is about, that needn't be the kind of thing which is known by its last word.
  const isNamed = open === 'name' || (fitting.length === 0 && industrySelling(name) !== null && !isCondition(name));
  return isNamed ? { id: '', name, unitPrice: null } : null;
}

function fillDish(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { open, reading } = last;
  const typed = open === 'name' ? dishesIn(answer.name, menus)[0] : undefined;
  if (typed?.isPart) {
    // Who types "딸기 케이크" beside the "딸기 생크림 케이크" of the kiosk may sell another one.
    const other = { ...reading.offer, about: { item: answer.name, regular: null } };
    return { ...last, open: 'about', reading: { ...reading, offer: other, fitting: typed.dishes } };
  }
  const kinds = kindsIn(answer, menus);
  if (kinds.length > 0) return { ...last, open: 'about', reading: { ...reading, fitting: kinds } };
  const dish = dishMeant(last, answer, menus);
  return dish && readWords({ ...last, words: wordsAbout(dish, last.words, menus), picked: dish }, menus);
}

/** The regular price of what some words were about. Whether a reduced price began at it, only its owner knows. */
function fillRegular(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  if (last.open !== 'regular') return null;
  const { offer, reading, words } = last;
  const sold = soldIn(offer ?? reading.offer);
  const named = sold && regularIn(answer, sold);
  if (!named) return null;
  const { regular, isSure } = named;
  const about = { item: sold.name, regular };
  const isClear = !amountsIn(words).some(({ role }) => role === 'loweredBy' || role === 'raisedBy');
  const said = offer && isClear ? { ...last, open: '' as const, offer: { ...offer, about } } : null;
  if (!said) return readWords({ ...last, picked: { ...sold, unitPrice: regular } }, menus);
  if (isSure || said.offer.who === 'some' || !said.offer.off) return said;
  // Behind "반값이요", "아니 2천원이요" may as well say what is paid.
  const asPaid: Offer = { ...said.offer, off: null };
  return { ...said, reading: { ...reading, offer: asPaid, others: [said.offer] }, open: 'price', offer: null };
}

/** How much is taken off: "천원이요" as well as "20%요", but "2천원에 팔아요" says what is paid. */
function fillRate(last: SaidOffer, { told }: Answer): SaidOffer | null {
  const { reading, words } = last;
  const [figure, ...others] = amountsIn(told);
  if (!figure || others.length > 0) return null;
  const end = figure.index + figure.length;
  const isPaid = figure.role === 'rate' || /^에|받|팔/.test(told.slice(end));
  const sold = soldIn(reading.offer);
  const priced = readOffer(isPaid ? told : `${told.slice(figure.index, end)} 할인`, [], sold, true);
  const { offer: whose } = readOffer(told, [], sold, true);
  // "학생은 천원 빼줄게요" says all of it.
  if (whose.who === 'some') {
    const isSame = nameOf(last.former) === nameOf(whose);
    const meant = { ...last, reading: { ...reading, offer: whose, others: [] } };
    return besideOthers(meant, told, isSame ? last.former.off : null, regularOf(reading.offer));
  }
  if (priced.offer.words !== '') return null;
  const { who, words: promised } = readOffer(`${words} 10%`, [], sold, true).offer;
  const offer: Offer = { ...priced.offer, words: promised && `${words}\n${priceLine(priced.offer)}` };
  const asked: SaidOffer = { ...last, reading: { ...priced, offer }, open: 'price', offer: null };
  if (who === 'some') return forSome({ ...asked, reading: { ...priced, offer, others: [] } }, offer.words);
  return offer.words || priced.open === 'price' ? asked : settled(last, priced, offer);
}

/** Who pays the price that was asked about: both what was said of it and the answer hold. */
function fillCondition(last: SaidOffer, condition: string): SaidOffer {
  const { reading, conditions = [] } = last;
  const { offer } = reading;
  const isTold = offer.words.includes(condition.replace(/만$/, ''));
  const limited = { ...last, conditions: isTold ? conditions : [...conditions, condition] };
  return offer.words ? forSome(limited, offer.words) : settled(limited, reading, offer);
}

/** Another price for whatever was asked about, or whose one of its prices is. */
function fillPrice(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { offer } = last.reading;
  const picked = soldIn(offer);
  const former = fromFormer(offer, answer);
  if (former) return { ...last, reading: { ...last.reading, offer: former } };
  const figures = amountsIn(answer.told).filter(({ role }) => role !== 'beside');
  const known = [...amountsIn(last.words).map(({ figure }) => figure), regularOf(offer)];
  if (figures.every(({ figure }) => known.includes(figure))) {
    const isForSome = readOffer(answer.told, [], picked, true).offer.who === 'some';
    return isForSome ? forSome(last, answer.words) : null;
  }
  // "주말은 만8천원이요" says more than was asked.
  if (!answer.isCorrected && !figureIn(answer, picked)) return sayAnew(last);
  const said = readWords({ ...last, words: answer.words, picked }, menus);
  // Whether the former words hold for another price, only their owner knows.
  return offer.words === '' || !said.offer ? said : { ...said, open: 'price', offer: null };
}

/** Who takes nothing off has answered whatever was asked of the discount. Which dish they sell may still be open. */
function refused(last: SaidOffer, told: string): SaidOffer | null {
  const { former, reading } = last;
  const { fitting, offer } = reading;
  const sold = soldIn(offer);
  if ('news' in former.about || !refusesDiscount(told, sold ? [...fitting, sold] : fitting)) return null;
  const isDishOpen = last.open === 'about' && fitting.length > 1 && nameOf(former) === '';
  if (isDishOpen) return { ...last, words: told };
  return atFullPrice(former, last.open === 'about' || nameOf(offer) === '' ? former.about : offer.about);
}

/** A button, or the same aloud: "네 4천원에 드려요" says no more than "네". */
function pressed(last: SaidOffer, text: string, menus: Menus): SaidOffer | null {
  const answer = readAnswer(text);
  const { told } = answer;
  const isSame = last.open === 'price' && told !== '' && repeats(told, last.reading.offer) && figureIn(answer, null);
  const said = isSame && AGREES.test(text.slice(0, -told.length).trim()) ? '네' : text;
  return (
    [...choicesOf(last), ...choicesOf({ ...last, isUnfolded: true })]
      .find(({ label, said: shape }) => label === said || shape?.test(said))
      ?.take(menus) ?? null
  );
}

/** What else answers an open question: a value of the kind that was asked, or that nothing is taken off. */
function answered(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { told, words, name } = answer;
  const { open, reading, beside } = last;
  if (!told) return sayAnew(last);
  if (beside) {
    // Of "두 개 사면", "아니 세 개 사면" leaves nothing.
    const isOther = answer.isCorrected && isCondition(last.words);
    if (!isLimit(words) || !beside.again) return null;
    return isOther ? sayAnew(last) : beside.again(last.former, words);
  }
  const atRegular = refused(last, told);
  if (atRegular || open === 'anew') return atRegular;
  if (open === 'who') return fillCondition(last, name);
  if (open === 'others') {
    const { off, words: rest } = readOffer(told, [], soldIn(reading.offer), true).offer;
    return off !== undefined && rest === '' ? besideOthers(last, reading.offer.words, off) : null;
  }
  const filled =
    open === 'price'
      ? fillPrice(last, answer, menus)
      : open === 'rate'
        ? fillRate(last, answer)
        : open === 'regular'
          ? fillRegular(last, answer, menus)
          : fillDish(last, answer, menus);
  if (filled || !isLimit(words)) return filled;
  return open === 'price' ? fillCondition(last, words) : { ...last, conditions: [...(last.conditions ?? []), words] };
}

/** Whether it promises a discount, and nobody has said which: "학생만 커트 할인해요", "커트 2만원인데 할인해 드려요". */
function lacksRate({ offer, reading, words, setsDays, isGift }: SaidOffer): boolean {
  const [price, ...others] = amountsIn(words);
  const rest = price ? words.slice(price.index + price.length) : words;
  if (setsDays || isGift || others.length > 0 || !REDUCES.test(rest)) return false;
  if (price) return /^(?:인데|이고)/.test(rest);
  // "학생은 더 할인해 드려요" promises another one than all others get.
  return offer !== null && reading.offer.off === undefined && (isCondition(words) || nameOf(offer) !== '');
}

function askRate(said: SaidOffer): SaidOffer {
  const { offer } = said.reading;
  const [price] = amountsIn(said.words);
  const about = 'item' in offer.about && price ? { ...offer.about, regular: price.figure } : offer.about;
  return {
    ...said,
    reading: { ...said.reading, offer: { ...offer, about, off: undefined } },
    open: 'rate',
    offer: null,
  };
}

interface Known {
  form: RegistrationForm;
  menus: Menus;
  /** What its owner has called what is sold, in a field or by a label. */
  named?: string;
  /** What was said last, open or not. */
  last: SaidOffer | null;
}

/** What counts and what is open when a sentence is heard. */
interface Turn {
  now: Offer;
  menus: Menus;
  last: SaidOffer | null;
}

function hearNamed(named: string, sentence: string, { now, menus }: Turn): SaidOffer {
  const words = normalizeText(`${named} ${sentence}`);
  // Of two sizes its owner chooses.
  const isOpen = dishesIn(named, menus).length > 0;
  const picked = thingIn(readAnswer(named), menus) ?? (isOpen ? null : { id: '', name: named, unitPrice: null });
  return readWords({ words, former: now, picked }, menus);
}

/** Whether a sentence is an offer by itself, and takes the place of the one that was asked about. */
function isWhole({ open, reading }: SaidOffer, { told }: Answer, now: Offer, menus: Menus): boolean {
  if (!saysOffer(told, menus)) return false;
  if (open === 'anew') return isPriced(now) || nameOf(readOffer(told, menus).offer) !== '';
  const named = knownIn(told, menus);
  return named !== null && named.name !== nameOf(reading.offer);
}

function takeTurn(sentence: string, { now, menus, last }: Turn): SaidOffer | null {
  const answer = readAnswer(normalizeText(sentence));
  if (!last || last.offer) {
    const asked = last?.open === 'regular' ? last : counting('', now, now);
    return fillRegular(asked, answer, menus) ?? hearBeside(answer, now, menus);
  }
  if (isWhole(last, answer, now, menus)) return hearBeside(answer, now, menus);
  const said = answered(last, answer, menus);
  if (said || !last.beside) return said;
  const next = hearBeside(answer, now, menus);
  const { again } = last.beside;
  if (!again || !next) return next;
  // Another price doesn't answer whether "평일만" limits it.
  if (!next.offer) return null;
  return next.offer.off !== null && nameOf(next.offer) === nameOf(now) ? again(next.offer) : next;
}

const isAskedAgain = (said: SaidOffer, last: SaidOffer): boolean =>
  !said.offer && said.conditions === last.conditions && questionOf(said)?.text === questionOf(last)?.text;

/** "아니 우유식빵이요", but "아 우유식빵도요" may add one. */
const IS_CORRECTED = new RegExp(`^${NO}`);

/** What one sentence says, unless its owner is asked first whether it ends what was said of something else. */
function hearSentence(sentence: string, turn: Turn): SaidOffer | null {
  const { last, now, menus } = turn;
  const choice = last?.offer === null ? pressed(last, normalizeText(sentence), menus) : null;
  if (choice && last?.beside) return choice;
  const taken = choice ?? takeTurn(sentence, turn);
  const said = taken && taken.words !== last?.words && lacksRate(taken) ? askRate(taken) : taken;
  if (!said || said === last) return said;
  // No question comes twice.
  if (last && isAskedAgain(said, last)) return askOnceMore(said);
  const asked = last && ['price', 'who', 'others'].includes(last.open) && isPriced(last.reading.offer) ? last : null;
  const former = asked?.reading.offer ?? now;
  const isOther = said.offer && (asked || isPriced(now)) && !['', nameOf(said.offer)].includes(nameOf(former));
  const isMeant = last?.open === 'about' || said.picked || IS_CORRECTED.test(sentence);
  if (!said.offer || !isOther || isMeant) return said;
  // Who keeps the former offer still has to say who pays its price, or whether "평일만" limits it.
  return askInstead(said.words, now, said.offer, asked ?? (last?.beside?.again && last), former);
}

/** "8천원이요 주말은 빼고요" says two things. */
const BEHIND_PRICE = /(?<=[원%로값]이?요)[\s,.]+/;

/** What its owner says of the offer; null where they say nothing of it. */
export function hearOffer(text: string, { form, named, ...known }: Known): SaidOffer | null {
  const { menus } = known;
  const turn: Turn = { ...known, now: offerOf(form) };
  if (named) return hearNamed(named, text, turn);
  const [first = '', ...others] = text.split(BEHIND_PRICE);
  const rest = readAnswer(others.join(' '));
  const isApart = rest.told !== '' && figureIn(readAnswer(first), knownIn(first, menus)) !== null;
  const priced = isApart ? hearSentence(first, turn) : null;
  if (!priced) return hearSentence(text, turn);
  if (amountsIn(rest.told).length === 0 && isAside(rest.words)) return priced;
  if (!priced.offer) return answered(priced, rest, menus) ?? priced;
  return hearSentence(rest.told, { ...turn, now: priced.offer, last: null }) ?? askMeaning([rest.words], priced.offer);
}

/** What an answer makes of words that no offer counts beside, such as a title. */
export function hearAnswer(sentence: string, last: SaidOffer, menus: Menus): SaidOffer {
  const text = normalizeText(sentence);
  const answer = readAnswer(text);
  const said = pressed(last, text, menus) ?? answered(last, answer, menus);
  if (said) return isAskedAgain(said, last) ? askOnceMore(said) : said;
  const isWhole = last.open === 'anew' && saysOffer(text, menus);
  return isWhole ? readWords({ ...last, words: answer.told, picked: null }, menus) : askOnceMore(last);
}
