import { industrySelling } from '@/core/industries/findIndustry';
import { mayEndInVerb } from '@/core/text/verbs';
import { amountsIn } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import { uniqueBy } from '@/core/values/uniqueBy';
import { withParticle } from '@/core/values/withParticle';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import { announcedIn } from '../prefill/announcement';
import { type Answer, figureIn, fromFormer, isAside, isLimit, kindsIn, readAnswer, thingIn } from './answer';
import { giftIn } from './giftIn';
import type { Offer } from './offer';
import {
  AGREES,
  DECLINES,
  IS_NO_CONDITION,
  IS_NOTE,
  IS_SOME,
  isForEverybody,
  isSameForEverybody,
  sayAnew,
} from './offerChoices';
import {
  atPriceForSome,
  atRegularPrice,
  forEverybody,
  insteadOf,
  isPriced,
  linesOf,
  onCondition,
  priceLine,
  repeats,
  saysPriceAlone,
  withNote,
} from './offerLines';
import { nameOf, regularOf, soldIn, tellOffer } from './offerOf';
import { namesCustomers, type Reading, readOffer } from './readOffer';
import { mayRefuseDiscount, refusesDiscount } from './refusesDiscount';
import {
  atFullPrice,
  type BesideQuestion,
  type Choice,
  counting,
  isCondition,
  limits,
  type Menus,
  pricedApart,
  readWords,
  type SaidOffer,
} from './saidOffer';

export const SHOW = '고객에게 이대로 보여 드릴까요?';

/** What a button says, what counts once it is pressed, and how the same is said aloud. Without an offer there is none. */
type Meaning = [label: string, offer: Offer | null, said?: Pick<RegExp, 'test'>];

const eitherOf = (...shapes: RegExp[]) => new RegExp(shapes.map(({ source }) => source).join('|'));

const asBefore = (label: string, now: Offer): Meaning => [label, now, eitherOf(DECLINES, IS_NO_CONDITION)];

/** Asks what words mean beside the offer that counts. */
function ask(
  words: string,
  now: Offer,
  text: string,
  meanings: readonly Meaning[],
  again?: BesideQuestion['again'],
): SaidOffer {
  const choices = meanings.flatMap(([label, offer, said]) =>
    offer ? [{ label, said, take: () => counting(words, now, offer) }] : [],
  );
  return {
    ...counting(words, now, now),
    open: 'beside',
    offer: null,
    beside: { text, choices, again },
  };
}

/** Nobody else can tell a condition from a remark: "재료 소진되면 끝나요". */
export function askMeaning(lines: readonly string[], now: Offer): SaidOffer {
  const words = lines.join(', ');
  const conditions = now.who === 'some' ? linesOf(now).filter((line) => !saysPriceAlone(line, now)) : [];
  // "평일만" tells customers nothing unless it limits a price.
  const isNote = !limits(words) || mayEndInVerb(words);
  return ask(
    words,
    now,
    `「${words}」, 손님께 드리는 조건인가요?`,
    [
      ['조건이에요', lines.reduce(onCondition, now), eitherOf(AGREES, IS_SOME)],
      ...conditions.map((line): Meaning => [`「${line}」 대신이에요`, insteadOf(now, line, words)]),
      ['안내예요', isNote ? lines.reduce(withNote, now) : null, IS_NOTE],
      ['할인을 안 할게요', mayRefuseDiscount(words) && now.off ? atRegularPrice(now) : null],
      asBefore('손님께 하는 말이 아니에요', now),
    ],
    (next, line) => askMeaning(line ? [...lines, line] : lines, next),
  );
}

/** Asks whether customers shall read these lines beside an offer. */
export const askToShow = (lines: readonly string[], now: Offer, offer = now): SaidOffer =>
  ask(
    lines.join(', '),
    now,
    `「${lines.join(', ')}」, ${SHOW}`,
    [['네', lines.reduce(withNote, offer), eitherOf(AGREES, IS_NOTE, /그대로\s?보여/)], asBefore('아니요', now)],
    (next, line) => askToShow(line ? [...lines, line] : lines, next, next === now ? offer : next),
  );

/**
 * An event sells one thing: what was said of another is never mixed with it. `open`: what was still asked of the former, which
 * counts already unless its price was asked about.
 */
export function askInstead(words: string, now: Offer, offer: Offer, open?: SaidOffer, former = now): SaidOffer {
  const told = former.who === 'some' ? `「${linesOf(former).join(', ')}」` : priceLine(former);
  const text = `${told} 대신 ${withParticle(tellOffer(offer), '으로/로')} 할까요?`;
  const keep: Choice = {
    label: '아니요, 그대로 둘게요',
    // "아니 앙버터요" names the former one.
    said: { test: (answer) => DECLINES.test(answer) || readAnswer(answer).name === nameOf(former) },
    take: () => open ?? counting(words, now, now),
  };
  const asked = ask(words, now, text, [['네, 바꿀게요', offer, AGREES]]);
  return { ...asked, beside: { text, choices: [...(asked.beside?.choices ?? []), keep] } };
}

/** Asks whose price another figure is: "비 오는 날은 만원", or a second one where some pay less already. */
function askPayers(words: string, now: Offer, { offer, others }: Reading): SaidOffer {
  const price = priceLine(offer);
  const isAlone = { test: (text: string) => others.length === 0 && isSameForEverybody(text) };
  const isOfSome = now.who === 'some' && offer.words === '';
  return ask(words, now, `「${words}」, 누구에게 드리는 가격인가요?`, [
    ['이 조건에 맞는 손님만', offer.words ? onCondition(now, offer.words) : null, IS_SOME],
    [`조건에 맞는 손님 · ${price}`, isOfSome ? atPriceForSome(now, offer) : null],
    [`그 밖의 손님 · ${price}`, isOfSome ? { ...offer, who: 'some', words: now.words } : null],
    ...uniqueBy([offer, ...others], priceLine).map(
      (one): Meaning => [`모든 손님 · ${priceLine(one)}`, forEverybody(now, one), isAlone],
    ),
    asBefore('그대로 둘게요', now),
  ]);
}

/** "할인해 드려요", but not "할인 쿠폰" or "할인은 안 돼요". */
export const REDUCES = new RegExp(`${REDUCTION}(?!\\s?(?:쿠폰|권|카드)|\\S*\\s(?:안|못|없))|깎아|싸게`);

/** Whether a sentence speaks of what is sold, or of its price. */
export function saysOffer(text: string, menus: Menus): boolean {
  const { offer } = readOffer(text, menus);
  const figures = amountsIn(text);
  // "소금빵 최대 50% 할인" names no price, and has to be asked about all the same.
  const isNamed = figures.length > 0 ? nameOf(offer) !== '' || announcedIn(text) !== '' : offer.off !== undefined;
  const isReduced = (nameOf(offer) !== '' || isCondition(text)) && REDUCES.test(text) && !isAside(text);
  return isNamed || isReduced || figures.some(({ role }) => role !== 'beside') || giftIn(text) !== '';
}

/** What a sentence names that is known to be sold; "컵은 5천원" may name anything. */
export function knownIn(text: string, menus: Menus): KioskMenu | null {
  // "두 개 사면 쿠키 드려요" sells no cookies.
  if (giftIn(text) !== '' || pricedApart(text, menus).length > 0) return null;
  const { offer, open } = readOffer(text, menus);
  const sold = soldIn(offer);
  const isKnown = sold?.name && open !== 'about' && (sold.id !== '' || industrySelling(sold.name) !== null);
  return isKnown ? sold : null;
}

/** The same offer at the one price that an answer names. */
function atPrice(now: Offer, answer: Answer): Offer | null {
  const sold = soldIn(now);
  const figure = figureIn(answer, sold);
  if (!sold?.name || sold.id || figure?.role !== 'open' || now.who === 'some') return null;
  const { figure: won } = figure;
  if (!now.off) return { ...now, about: { item: sold.name, regular: won }, off: undefined };
  return 'paid' in now.off && won < (sold.unitPrice ?? 0) ? { ...now, off: { paid: won } } : null;
}

/** A sentence with a price: of what is sold already, unless it names something else. */
function hearPrice(answer: Answer, now: Offer, menus: Menus): SaidOffer {
  const words = answer.told;
  const sold = soldIn(now);
  const named = knownIn(words, menus);
  const isAlone = nameOf(readOffer(words, menus).offer) === '' && dishesIn(words, menus).length === 0;
  const isSame = sold !== null && sold.name !== '' && (isAlone || named?.name === sold.name);
  const priced = isSame ? atPrice(now, answer) : null;
  if (priced) return counting(words, now, priced);
  const other = named && { ...named, unitPrice: named.id ? named.unitPrice : null };
  const dish = isSame && announcedIn(words) === '' ? sold : other;
  const said = { ...readWords({ words, former: now, picked: dish }, menus), picked: null };
  const { offer, open } = said.reading;
  const isOpen = said.open === 'price' && (offer.words !== '' || now.who === 'some');
  const isClear = said.offer !== null && now.who === 'all';
  if (nameOf(offer) !== nameOf(now) || !isPriced(now) || said.isGift || isClear || !(said.offer || isOpen)) return said;
  if (isForEverybody(words)) return counting(words, now, forEverybody(now, offer) ?? now);
  if (open === '' && offer.who === 'all' && repeats(words, now)) return counting(words, now, { ...now });
  // More than one costs is the price of several, and which ones only their words told.
  if (offer.words === '' && sold?.id && !offer.off) return sayAnew(said);
  // Where some pay less already, another price may be theirs, and another condition may replace the former.
  return offer.who === 'some' ? askMeaning([words], now) : askPayers(words, now, said.reading);
}

/** Another dish, or a condition, with no price beside it. */
function hearThing(answer: Answer, now: Offer, menus: Menus): SaidOffer | null {
  const { told, words } = answer;
  const sold = soldIn(now);
  const kinds = sold?.name ? [] : kindsIn(answer, menus);
  if (kinds.length > 0) {
    const former: Offer = { about: now.about, who: 'all', words: '', by: 'said' };
    const said = counting(now.words || priceLine(now), former, now);
    return { ...said, open: 'about', offer: null, reading: { ...said.reading, fitting: kinds } };
  }
  // "라떼도요"
  const dish = thingIn(answer, menus) ?? thingIn({ ...answer, name: answer.name.replace(/도$/, '') }, menus);
  if (!dish && isLimit(words)) {
    if (now.words.includes(words)) return counting(words, now, { ...now });
    const isPlain = now.who === 'all' && namesCustomers(words);
    return isPlain ? counting(words, now, onCondition(now, words)) : askMeaning([words], now);
  }
  const [named, ...others] = dishesIn(told, menus);
  const isNamed = named && others.length === 0 && (!named.isPart || named.index === 0);
  const other = dish ?? (isNamed ? named.dishes[0] : null);
  // "어르신 커트요" says who gets the same.
  if (!other || (sold?.name && other.name.includes(sold.name))) return null;
  const about = other.id ? { dish: other } : { item: other.name, regular: sold?.name ? null : regularOf(now) };
  // What was said of no dish is said of this one.
  return counting(words, now, sold?.name ? { about, who: 'all', words: '', by: 'said' } : { ...now, about });
}

/** What a sentence says beside the offer that counts; null where nobody but its owner could tell. */
export function hearBeside(answer: Answer, now: Offer, menus: Menus): SaidOffer | null {
  const { told, words } = answer;
  if (!told) return null;
  const sold = soldIn(now);
  if (!('news' in now.about) && refusesDiscount(told, sold ? [sold] : [])) return atFullPrice(now);
  const former = isPriced(now) ? fromFormer(now, answer) : null;
  if (former) return counting(words, now, former);
  const figures = amountsIn(told);
  const isCharge = figures.length > 0 && figures.every(({ role }) => role === 'beside');
  if (isCharge && isPriced(now)) return askToShow([words], now);
  if (saysOffer(told, menus)) return hearPrice(answer, now, menus);
  if (!isPriced(now)) return null;
  const all = now.who === 'some' && isForEverybody(told) ? forEverybody(now) : null;
  if (all) return counting(words, now, all);
  return IS_SOME.test(told)
    ? { ...counting(words, now, now), open: 'who', offer: null }
    : hearThing(answer, now, menus);
}
