import { industryCalled, industrySelling } from '@/core/industries/findIndustry';
import { isRemark } from '@/core/text/remark';
import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { RegistrationForm } from '../formFields';
import { announcedIn } from '../prefill/announcement';
import { AGREES, askOnceMore, choicesOf, FOR_EVERYBODY, IS_SOME, questionOf, TAKES_NOTHING_OFF } from './offerChoices';
import { nameOf, offerOf } from './offerOf';
import { type Reading, readOffer } from './readOffer';
import {
  forSome,
  giftIn,
  isCondition,
  joinWords,
  type Menus,
  readAbout,
  readWords,
  type SaidOffer,
  settled,
  soldIn,
  unsure,
} from './saidOffer';

const ENDING =
  /(?:\s*(?:(?<![볶구])이요|요|이에요|예요|입니다|이?라(?:고|니까)요|(?<=다)(?:고|니까)요|으?로\s*(?:할게요|해\s?주세요|바꿀게요|바꿔\s?주세요)))?[\s.!]*$/;
/** "아 염색이요", "아니요, 8만원이요", "그거 말고 두피케어요" */
const REFUSES = /^(?:(?:아(?=\s)|아니\S*|아뇨|그[게거]\s?(?:아니\S*|말고))[\s,.]*)+/;
/** "네, 점심에만요" */
const BEGINS_WITH_YES =
  /^(?:(?:네+에?(?!\s(?:개|명|분|장|잔|판|병|줄|채|그릇|마리|사람)\S*)|예+|응+|넵|맞[아다습]\S*|그래요?|근데|그런데|참|음+)[\s,.!]+)+/;
/** "4천원이라니까요" */
const INSISTS = /(?:고|니까)요[\s.!]*$/;
const withoutEnding = (text: string): string => text.replace(ENDING, '');
const ENDS_IN_DEED = /[려해줘아어게돼여나라가와봐써내네]요[\s.!]*$/;
/** An answer as customers may read it: "평일만 해당돼요" is "평일만", but "쿠키 드려요" stays. */
function forGuests(text: string): string {
  const told = text.replace(/(?<=만)\s*(?:해요|돼요|[해적가][당용능]\S*)[\s.!]*$/, '');
  return ENDS_IN_DEED.test(told) ? told : withoutEnding(told);
}

/** What an answer names and nothing else: "소금빵이요", "손만두". A trade is no thing. */
function thingNamed(text: string, menus: Menus): KioskMenu | null {
  const name = withoutEnding(text);
  const [named] = dishesIn(name, menus);
  const [dish, ...sizes] = named?.dishes ?? [];
  if (dish && sizes.length === 0 && named?.length === name.length) return dish;
  const [first = '', last = first, ...more] = name.split(' ');
  // "소금빵은 공짜예요" says something of it, "라떼도요" adds one, and "삶은 달걀이요" names one.
  const isTopic = /[은는이가도]$/.test(first) && industrySelling(first.slice(0, -1)) !== null;
  const isThing = name !== text && more.length === 0 && !isTopic && industrySelling(last) !== null;
  return isThing && industryCalled(name) === null ? { id: '', name, unitPrice: null } : null;
}

/** "아 염색이요" behind "파마 8만원이요": whether the price is that of both, only their owner knows. */
function aboutOther(last: SaidOffer, dish: KioskMenu, menus: Menus): SaidOffer {
  const { offer, fitting } = last.reading;
  const name = nameOf(offer);
  // Of several things that the words name, none gives way to the one that is sold.
  const words = fitting.length > 0 || !dish.name || !name ? last.words : last.words.replace(name, dish.name);
  const said = readAbout(dish, words, last.former, menus);
  const isMeant = name === '' || fitting.some(({ id }) => id === dish.id);
  return said.offer && !isMeant ? unsure(said, said.offer) : said;
}

/** "아니 20%요": the words with this figure in the place of the last one of its kind. */
function withFigure(words: string, told: string): string | null {
  const [figure, ...others] = amountsIn(told);
  if (!figure || others.length > 0) return null;
  const end = figure.index + figure.length;
  if (!/^(?:할인|세일)?$/.test((told.slice(0, figure.index) + told.slice(end)).trim())) return null;
  // "500원 할인이요" puts no price right, and "2천원이요" whatever was named in won.
  const isAlike = ({ role }: SaidAmount) =>
    figure.role === 'takenOff'
      ? role === 'takenOff'
      : role !== 'beside' && (role === 'rate') === (figure.role === 'rate');
  const former = amountsIn(words).findLast(isAlike);
  const said = told.slice(figure.index, end);
  return former ? words.slice(0, former.index) + said + words.slice(former.index + former.length) : '';
}

const ANY_DISH = /^(?:전부|모두|다|전체|(?:전|모든)\s?(?:메뉴|상품|품목))$/;

/** What an answer to the first question chooses: "네" the only dish that fits, "대자요" the "보쌈 (대)". */
function dishChosen({ open, reading: { fitting } }: SaidOffer, text: string, menus: Menus): KioskMenu | null {
  const [only, ...others] = fitting;
  if (only && others.length === 0 && AGREES.test(text)) return only;
  // "1호만요" is no condition here.
  const said = withoutEnding(text).replace(/(?<=..)만$/, '');
  const part = said.replace(/^([대중소특])[자짜](?:리)?$/, '$1');
  const [partly, ...more] = part ? fitting.filter(({ name }) => name.includes(part)) : [];
  const thing = partly && more.length === 0 ? partly : thingNamed(text, menus);
  if (thing || open !== 'name' || amountsIn(text).length > 0) return thing;
  return { id: '', name: ANY_DISH.test(said) ? '' : said, unitPrice: null };
}

/** Around the price that was asked for: "원래 3천원이에요". */
const IS_REGULAR = /^(?:(?:원래|정가|정상가|기존|보통|가격)[은는이가]?\s*)*(?:인데요?|이고요?)?$/;

/** The price that an answer names, and nothing besides: not "학생은 30%요". "4천원에 드려요" may as well say what is paid. */
function regularIn(text: string, sold: KioskMenu): { regular: number; isSure: boolean } | null {
  const [said, ...others] = amountsIn(text);
  const isPrice = said !== undefined && others.length === 0 && ['open', 'former', 'either'].includes(said.role);
  if (!isPrice || /할인|세일/.test(text) || readOffer(text, [], sold, true).offer.words !== '') return null;
  const around = text.slice(0, said.index) + text.slice(said.index + said.length);
  const rest = withoutEnding(around.replace(sold.name, '').replace(/^[은는이가\s]+/, '')).trim();
  return { regular: said.figure, isSure: IS_REGULAR.test(rest) };
}

function withRegular(
  said: SaidOffer,
  sold: KioskMenu,
  text: string,
  isCorrected: boolean,
  menus: Menus,
): SaidOffer | null {
  const named = regularIn(text, sold);
  if (!named) return null;
  const { regular, isSure } = named;
  const about = { item: sold.name, regular };
  if (said.offer?.who === 'some') return { ...said, open: '', offer: { ...said.offer, about } };
  const read = readWords({ ...said, picked: { ...sold, unitPrice: regular } }, menus);
  if ((isSure && !isCorrected) || !read.offer) return read;
  // Behind "반값이요", "아니 2천원이요" may as well say what is paid.
  const { offer, others } = read.reading;
  const asPaid = unsure(read, { ...offer, about, off: null });
  return { ...asPaid, reading: { ...asPaid.reading, others: [offer, ...others] } };
}

/** What an answer fills that names one thing and nothing besides: what was asked, or what it puts right. */
function filled(last: SaidOffer, text: string, isCorrected: boolean, menus: Menus): SaidOffer | null {
  const { open, reading, words } = last;
  const told = withoutEnding(text);
  const sold = soldIn(reading.offer);
  if (open === 'who') return forSome(last, joinWords(told, words));
  if (open === 'regular' && sold) return withRegular(last, sold, text, isCorrected, menus);
  const named = open === 'name' ? dishesIn(told, menus)[0] : undefined;
  if (named?.isPart) {
    // Who types "딸기 케이크" beside the "딸기 생크림 케이크" of the kiosk may sell another one.
    const offer = { ...reading.offer, about: { item: told, regular: null } };
    return { ...last, open: 'about', reading: { ...reading, offer, fitting: named.dishes } };
  }
  const isAsked = open === 'about' || open === 'name';
  // The price that was named before is none any more.
  const subject = dishesIn(words, menus).map(({ index, length }) => words.slice(index, index + length));
  if (isAsked && TAKES_NOTHING_OFF.test(told) && subject.length > 0)
    return readWords({ ...last, words: subject.join(', ') }, menus);
  if (last.offer?.who === 'all' && FOR_EVERYBODY.test(told)) return last;
  if (last.offer && FOR_EVERYBODY.test(told))
    return reading.offer.off
      ? settled(last, reading, { ...reading.offer, who: 'all', words: '' })
      : { ...last, open: 'anew', offer: null };
  const dish = isAsked ? dishChosen(last, text, menus) : thingNamed(text, menus);
  if (dish) return aboutOther(last, dish, menus);
  const corrected = isCorrected || last.offer === null ? withFigure(words, told) : null;
  if (corrected) return readWords({ ...last, words: corrected }, menus);
  // "20% 할인, 첫 방문이시면" can't be mended by "8만원이요".
  return corrected === '' && reading.offer.words !== '' && open !== 'anew'
    ? { ...last, open: 'anew', offer: null }
    : null;
}

const ENDS_AS_LIMIT = /(?:만|빼고|제외|시면)$/;
const limits = (told: string): boolean =>
  giftIn(told) === '' && (ENDS_AS_LIMIT.test(told) || (isCondition(told) && told.split(' ').length <= 3));

/** What an answer adds: a charge stands beside the price, and a condition says who pays it. */
function besides(last: SaidOffer, told: string): SaidOffer | null {
  const { words, reading, offer } = last;
  const figures = amountsIn(told);
  // It stands with the words until their dish is known.
  if (last.open === 'about' && figures.length === 0 && limits(told)) return { ...last, words: joinWords(told, words) };
  if ((!offer && last.open !== 'price') || amountsIn(words).length === 0) return null;
  if (IS_SOME.test(told)) return offer?.who === 'some' ? last : { ...last, open: 'who', offer: null };
  if (figures.length === 0) return limits(told) ? forSome(last, joinWords(told, words)) : null;
  if (figures.some(({ role }) => role !== 'beside') || giftIn(told) !== '') return null;
  if (offer)
    return { ...last, words: told, offer: { ...offer, words: `${offer.words}\n${told}`.trim() }, isGift: true };
  const both = `${words}, ${told}`;
  return { ...last, words: both, reading: { ...reading, offer: { ...reading.offer, words: both } } };
}

/** "둘 다요", "라떼도요" */
const NAMES_SEVERAL = /^(?:둘|셋|전부|모두|다|전체)(?:\s|$)|도$/;

/** "비 오는 날이요" behind an offer, or behind the question whether it is for all: where nothing else explains such words, they may limit it. */
export function limited(last: SaidOffer, text: string): SaidOffer | null {
  const told = forGuests(normalizeText(text).replace(REFUSES, '').replace(BEGINS_WITH_YES, ''));
  const isPriced = (last.offer !== null || ['about', 'price'].includes(last.open)) && amountsIn(last.words).length > 0;
  if (!isPriced || !told || isRemark(told) || NAMES_SEVERAL.test(told)) return null;
  const words = forGuests(joinWords(told, last.words));
  if (last.open === 'about') return last.isLast ? null : { ...last, words, isLast: true };
  const { offer: read } = last.reading;
  const offer = { ...(read.off ? read : (last.offer ?? read)), words };
  return { ...last, words, reading: { ...last.reading, offer }, open: 'price', isLast: true, offer: null };
}

const saysOffer = (text: string, { offer }: Reading, menus: Menus): boolean => {
  const figures = amountsIn(text);
  // "소금빵 최대 50% 할인" names no price, and has to be asked about all the same.
  const isPriced =
    figures.some(({ role }) => role !== 'beside') ||
    (figures.length > 0 ? nameOf(readOffer(text, menus).offer) !== '' : offer.off !== undefined);
  return isPriced || giftIn(text) !== '' || (figures.length > 0 && announcedIn(text) !== '');
};

interface Known {
  form: RegistrationForm;
  menus: Menus;
  /** What its owner has called what is sold, in a field or by a label. */
  named?: string;
  /** What was said last, open or not. */
  last: SaidOffer | null;
}

function takeTurn(sentence: string, { form, menus, named, last }: Known): SaidOffer | null {
  const text = normalizeText(sentence);
  if (named) {
    const words = normalizeText(`${named} ${text}`);
    const [first] = dishesIn(named, menus);
    const dish = thingNamed(named, menus) ?? { id: '', name: named, unitPrice: null };
    // Of two sizes its owner chooses.
    return first && !dish.id
      ? readWords({ words, former: offerOf(form), picked: null }, menus)
      : readAbout(dish, words, offerOf(form), menus);
  }
  const choice = last && choicesOf(last).find(({ label, said }) => label === text || said?.test(text));
  if (choice) return choice.take(menus);
  const told = text.replace(REFUSES, '').replace(BEGINS_WITH_YES, '');
  const isCorrected = REFUSES.test(text) || INSISTS.test(text);
  if (last && !told) return last.open === 'price' ? { ...last, open: 'anew' } : null;
  const answer = last && (filled(last, told, isCorrected, menus) ?? besides(last, forGuests(told)));
  if (answer) return answer;
  const isAnswer = last !== null && (isCorrected || last.offer === null);
  const fresh = readWords(
    { words: told, former: last && isCorrected ? last.former : offerOf(form), picked: null },
    menus,
  );
  if (!saysOffer(told, fresh.reading, menus)) return null;
  if (!isAnswer) return fresh;
  // Who answers speaks of the same dish until they name another.
  const { offer, fitting } = readOffer(told, menus);
  const known = last.offer ?? last.reading.offer;
  const isOther =
    fitting.length > 0 || (nameOf(offer) !== '' && nameOf(known) !== '' && nameOf(offer) !== nameOf(known));
  // "출장은 5만원이요" beside the open price of a cleaning: an event sells one of them.
  if (isOther && !isCorrected && fresh.offer) return unsure(fresh, fresh.offer);
  if (isOther) return fresh;
  const picked = soldIn(nameOf(offer) ? offer : known);
  // Which dish was meant stands in the words before.
  const isDishOpen = last.open === 'about';
  const words = isDishOpen ? `${last.words}, ${forGuests(told)}` : forGuests(told);
  const again = readWords({ ...last, words, picked: !isDishOpen && picked?.name ? picked : last.picked }, menus);
  if (again.open !== 'price' || again.reading.offer.words === '') return again;
  return limits(words) ? forSome(again, words) : { ...again, isLast: true };
}

/** What a sentence says of the offer, beside what was said before; null where it says nothing of it. */
export function hearOffer(sentence: string, known: Known): SaidOffer | null {
  const said = takeTurn(sentence, known);
  const former = known.last && questionOf(known.last);
  // A regular price may follow later.
  return said && !said.offer && questionOf(said)?.text === former?.text ? askOnceMore(said) : said;
}

/** The same of an answer that says nothing else. */
export const hearAnswer = (answer: string, known: Known & { last: SaidOffer }): SaidOffer =>
  hearOffer(answer, known) ?? limited(known.last, answer) ?? askOnceMore(known.last);
