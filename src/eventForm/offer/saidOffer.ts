import { industrySelling } from '@/core/industries/findIndustry';
import { withoutSaying } from '@/core/text/withoutEnding';
import { amountsIn } from '@/core/values/amountsIn';
import { uniqueBy } from '@/core/values/uniqueBy';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { CommunityTypeId } from '../communityTypes';
import { daysIn, withLastingDays } from '../period/saidDays';
import { tellsNews } from '../prefill/announcement';
import { ENDS_IN_DEED } from './answer';
import { fromPresentPrice } from './changedPrice';
import { giftIn } from './giftIn';
import type { Offer } from './offer';
import { besidePrice, nameOf, priceOf, priceUnder, regularOf, tellOffer } from './offerOf';
import { IS_LEFT_OUT, type Reading, readOffer } from './readOffer';
import { refusesDiscount } from './refusesDiscount';

/** What an owner has said of one offer so far. */
export interface SaidOffer {
  /** Each answer goes into these words, and they are read anew. */
  words: string;
  /** What the form offered before them. */
  former: Offer;
  /** Who pays the price by a later answer; empty where the words before say it. */
  condition?: string;
  /** What they are about, once their owner has said so. */
  picked: KioskMenu | null;
  reading: Reading;
  /**
   * What is to be asked; beside what a reading leaves open, how much is taken off, whether a condition holds for the price, what
   * all others pay, the name of another dish, and an offer that was misread.
   */
  open: Reading['open'] | 'rate' | 'limit' | 'others' | 'name' | 'anew';
  /** What counts; null while somebody could pay another price than was meant. A regular price may follow later. */
  offer: Offer | null;
  /**
   * What counted when a condition was asked about, in these `words`: it stands unless its owner agrees. What may be no condition,
   * such as "부가세 별도", can be `noted` beside it.
   */
  standing?: { words: string; kept: SaidOffer; agreed?: SaidOffer; noted?: SaidOffer };
  /** Whether no answer has settled its question yet. */
  wasAsked?: boolean;
  /** Whether the event lasts for the days that the words name: then those are no condition of its price. */
  setsDays?: boolean;
  /** Whether it tells what customers are given, and no price. */
  isGift?: boolean;
  /** Whether its owner has said already that customers read its words. */
  isNoted?: boolean;
  /** Which kind of news it is, where nothing is sold. */
  communityType?: CommunityTypeId;
}

type Words = Pick<SaidOffer, 'words' | 'former' | 'picked' | 'setsDays'>;
export type Menus = readonly KioskMenu[];

/** What the question about a condition falls back to; a reading that came since has no such thing. */
export const standingOf = ({ open, reading, standing }: SaidOffer): SaidOffer['standing'] =>
  open === 'limit' && standing?.words === reading.offer.words ? standing : undefined;

/** Whether it names no price, no gift and no condition. */
export const saysNothing = ({ isGift = false, words, reading: { offer } }: SaidOffer): boolean =>
  !isGift && offer.off === undefined && offer.words === '' && amountsIn(words).length === 0;

export const soldIn = ({ about }: Offer): KioskMenu | null => {
  if ('dish' in about) return about.dish;
  return 'item' in about && (about.item || about.regular)
    ? { id: '', name: about.item, unitPrice: about.regular }
    : null;
};

/** Whether words say on whom or on what an offer depends: "학생만", "두 개 사면", but not "냉면". */
export const isCondition = (words: string): boolean => readOffer(`${words} 10%`, []).offer.who === 'some';

/** "평일만", "쿠폰 있으면", but not "쿠폰 드려요". */
export function limits(words: string): boolean {
  if (!/면$/.test(words) && giftIn(words) !== '') return false;
  return /(?:만|빼고|제외|시면)$/.test(words) || (isCondition(words) && words.split(' ').length <= 3);
}

/** "현금만 받아요" may limit a price, or only be good to know; "평일만" tells nothing by itself. */
export const mayBeNote = (words: string): boolean => !limits(words) || ENDS_IN_DEED.test(words);

const withoutParticles = (words: string): string => words.replace(/(?<=[가-힣]{2})(?:에?만|[은는])(?=\s|$)/g, '');

/** Whether some words say all that a condition does: "평일 점심에만" says "평일만". */
export const namesCondition = (words: string, condition: string): boolean =>
  withoutParticles(words).includes(withoutParticles(condition));

/**
 * A condition before the words that it limits, and a sentence or "선생님도" behind them, unless they name it themselves. What it says more
 * exactly isn't said twice.
 */
export function joinWords(condition: string, words: string): string {
  if (namesCondition(words, condition)) return words;
  // "수요일은 알바가 있어서 6시부터 10시까지만" is a sentence of its own.
  const isSentence = ENDS_IN_DEED.test(condition) || condition.split(' ').length > 4;
  if (isSentence || /도$/.test(condition)) return `${withoutSaying(words)}, ${condition}`;
  const [first, ...others] = words.split(', ');
  const rest = [first, ...others.filter((clause) => !namesCondition(condition, clause))].join(', ');
  return withoutSaying(`${condition} ${rest}`);
}

/** Whether customers find this dish among the words. */
export const namesDish = (dish: KioskMenu, words: string, menus: Menus): boolean =>
  dishesIn(words, [...menus, dish]).some(
    ({ dishes, isPart }) => !isPart && dishes.some(({ name }) => name === dish.name),
  );

/** The words with this dish in the place of the other one that they name: customers would look for that. */
export function wordsAbout(dish: KioskMenu, words: string, menus: Menus): string {
  if (namesDish(dish, words, menus)) return words;
  const { name } = dish;
  // What is given stays what it is, and so does what has to be bought for it.
  if (giftIn(words)) return words;
  const [named, ...others] = dishesIn(words, menus);
  if (!named || !name || others.length > 0) return words;
  const behind = words.slice(named.index + named.length);
  return IS_LEFT_OUT.test(behind) ? words : words.slice(0, named.index) + name + behind;
}

/** What all customers pay, without a word more. */
export const tellForAll = (offer: Offer): string => tellOffer({ ...offer, words: '', who: 'all' });

/** An offer for some stands beside what all others pay, and a gift beside both. */
function besideFormer(offer: Offer, former: Offer): Offer {
  if (nameOf(former) !== '' && nameOf(former) !== nameOf(offer)) return offer;
  const { off = former.off, who, words } = offer;
  const isForSome = who === 'some' || former.who === 'some';
  const line = withLastingDays(withoutSaying(words));
  const others = former.words.split('\n').filter((told) => told !== line);
  const clauses = others.flatMap((told) => told.split(', '));
  const isTold = clauses.some((clause) => withoutParticles(clause) === withoutParticles(line));
  const lines = [...others, isTold ? '' : line].filter(Boolean).join('\n');
  return { ...offer, ...(off !== undefined && { off }), who: isForSome ? 'some' : 'all', words: lines };
}

/** One more line for customers, which stays whatever else is said of the price. */
export function withLine(said: SaidOffer, line: string): SaidOffer {
  const { offer, former } = said;
  if (!offer) return said;
  const told = (one: Offer): Offer => ({ ...one, words: [one.words, line].filter(Boolean).join('\n') });
  const isSame = ['', nameOf(offer)].includes(nameOf(former));
  const beside: Offer = isSame ? former : { about: offer.about, who: 'all', words: '', by: 'said' };
  return { ...said, former: told(beside), offer: told(offer) };
}

/** What was offered before, for what is sold now: "견과류 들어가요" was said of another bread. */
export function formerOf({ offer, former }: SaidOffer, name: string): Offer {
  const isOther = offer !== null && !['', nameOf(offer)].includes(name);
  return isOther && nameOf(former) === '' ? { ...former, who: 'all', words: '' } : former;
}

/** Whether some words name the discount that is known already, or the price that comes of it. */
export function repeats(words: string, offer: Offer): boolean {
  const { off } = offer;
  const regular = regularOf(offer);
  const { rate, paid } = (regular && priceUnder(off, regular)) || {
    rate: off && 'percent' in off ? off.percent : null,
    paid: null,
  };
  return amountsIn(words).some(({ role, figure }) => figure === (role === 'rate' ? rate : paid));
}

export const settled = (said: Words, reading: Reading, offer: Offer): SaidOffer => ({
  ...said,
  reading,
  open: '',
  isGift: false,
  offer: besideFormer(offer, said.former),
});

const lacksPrice = ({ about }: Offer): boolean => 'item' in about && about.item !== '' && about.regular === null;

/** Nothing is taken off for anybody, whatever was promised or asked before. Gifts stay. */
export function atFullPrice(former: Offer, about = former.about): SaidOffer {
  const isSame = nameOf(former) === '' || nameOf(former) === nameOf({ ...former, about });
  const words = isSame ? besidePrice({ who: 'all', words: former.words }) : '';
  const offer: Offer = { about, off: null, who: 'all', words, by: 'said' };
  return {
    words: nameOf(offer),
    former: offer,
    picked: null,
    reading: { offer, open: '', fitting: [], others: [] },
    open: lacksPrice(offer) ? 'regular' : '',
    offer,
  };
}

const besideDays = ({ words, setsDays }: Words): string => (setsDays ? daysIn(words).rest : words);

/** Customers read all of the words, with the days that limit nobody. */
function readBesideDays(said: Words, menus: Menus): Reading {
  const { words, former, picked } = said;
  const told = readOffer(besideDays(said), menus, picked ?? soldIn(former), picked !== null);
  const reading = fromPresentPrice(words, told, former);
  const whole = (offer: Offer): Offer => (offer.words ? { ...offer, words } : offer);
  return { ...reading, offer: whole(reading.offer), others: reading.others.map(whole) };
}

/** "앙버터 사면". Before a gift, "갈면" can be no noodles. */
const BRINGS_GIFT = /면$/;

/** What has to be bought for a gift. Another sentence says nothing of it: "컴퓨터 점검 무료요. 수리하면 따로 받아요". */
function boughtIn(words: string): string {
  const told = words.split(/(?<=[.!?])\s+/).find((sentence) => giftIn(sentence) !== '') ?? words;
  const all = told.split(' ');
  return all.slice(0, all.findLastIndex((word) => BRINGS_GIFT.test(word) || isCondition(word)) + 1).join(' ');
}

/** What costs nothing is what an event is about, where nobody has named anything else: "컴퓨터 점검 무료". */
function freeIn(words: string): string {
  const free = /^(.+?)[은는이가을를]?\s+(?:무료|공짜)/.exec(words)?.[1];
  const name = free ? nameOf(readOffer(`${free} 10%`, []).offer) : '';
  // Free parking comes with whatever is sold, as a fee for it would.
  const isSold = industrySelling(name) !== null && amountsIn(`${name}비 천원`)[0]?.role !== 'beside';
  return isSold ? name : '';
}

/** A gift comes with what is sold: "우유식빵 하나 사면 하나 더" is said of no other bread. */
function readGift(said: Words, menus: Menus): SaidOffer {
  const { former, picked, setsDays } = said;
  const words = besideDays(said);
  const bought = boughtIn(words);
  // Who names another dish in a title has chosen it by that.
  const isChosen = setsDays && dishesIn(bought, menus).length > 0;
  const reading = readOffer(bought, menus, picked ?? (isChosen ? null : soldIn(former)), picked !== null);
  const asked: SaidOffer = { ...said, reading, open: 'about', isGift: true, offer: null };
  if (reading.open === 'about') return asked;
  // A title that names nothing but the gift may come with any dish: the one so far was often only proposed.
  const sold = soldIn(former);
  const named = dishesIn(words, menus).flatMap(({ dishes }) => dishes);
  // Behind "리뷰 쓰면", a dish is the gift.
  const isNamed = bought === '' && named.some(({ id }) => id === sold?.id);
  const isOpen = setsDays && !isChosen && !picked && sold?.id && !isNamed;
  if (isOpen) return { ...asked, reading: { ...reading, fitting: uniqueBy([sold, ...named], ({ id }) => id) } };
  const item = bought === '' && menus.length === 0 && !sold ? freeIn(words) : '';
  const told = item ? { item, regular: null } : reading.offer.about;
  const about = 'news' in former.about ? former.about : told;
  // Nobody has promised a discount beside it. What is free itself costs nothing: "첫 수업은 무료".
  const { off = item ? ({ promotion: 'free' } as const) : null } =
    nameOf(former) === nameOf(reading.offer) || !nameOf(reading.offer) ? former : {};
  return { ...settled(said, reading, { about, off, who: 'all', words: said.words, by: 'said' }), isGift: true };
}

export function readWords(said: Words, menus: Menus): SaidOffer {
  const { former } = said;
  const words = besideDays(said);
  const reading = readBesideDays(said, menus);
  const { open, offer, fitting } = reading;
  const sold = soldIn(offer);
  if (open === '' && refusesDiscount(words, sold ? [sold] : [])) return atFullPrice(former, offer.about);
  const isNews = tellsNews(words);
  // "두 개 사면 쿠키 드려요" sells no cookies.
  const isGift = !isNews && giftIn(words) !== '' && (offer.off === undefined || amountsIn(words).length > 0);
  if (isGift) return readGift(said, menus);
  // "네, 소금빵 2천원이요" says once more what is paid already.
  const isSame = nameOf(former) === nameOf(offer) && offer.words === '' && amountsIn(words).length === 1;
  if (open === 'price' && isSame && former.off && repeats(words, former)) {
    return { ...said, reading, open: '', offer: former };
  }
  // "학생만 반값" is said of whatever is sold.
  const isOfAny = open === 'about' && offer.who === 'some' && fitting.length === 0 && nameOf(offer) === '' && !isNews;
  if (open !== '' && open !== 'regular' && !isOfAny) {
    // Nobody can say yes to a figure that may mean anything: what it costs has to be known before.
    const lacksAll = open === 'price' && priceOf(offer) === '';
    return { ...said, reading, open: lacksAll ? (nameOf(offer) ? 'regular' : 'about') : open, offer: null };
  }
  // "첫 방문 손님만 6만원" speaks of the price that all customers pay so far.
  if (offer.who === 'some' && former.off && repeats(words, former)) {
    const forAll: Offer = { ...offer, off: former.off, who: 'all' };
    return {
      ...said,
      former: { ...former, off: null },
      reading: { ...reading, offer: forAll },
      open: 'price',
      offer: null,
    };
  }
  return {
    ...settled(said, reading, isOfAny ? { ...offer, about: former.about, words: said.words } : offer),
    open: isOfAny ? '' : open,
  };
}

/** Asks whether an offer counts that was only carried over. */
export const unsure = (said: SaidOffer, offer: Offer): SaidOffer => ({
  ...said,
  former: { ...said.former, off: null, who: 'all', words: '' },
  reading: { ...said.reading, offer },
  open: 'price',
  offer: null,
});

/** The words about this dish. Without a kiosk a price belongs to what it was said of, until its owner says otherwise. */
export function readAbout(dish: KioskMenu, words: string, former: Offer, menus: Menus): SaidOffer {
  if (dish.id || !('item' in former.about)) return readWords({ words, former, picked: dish }, menus);
  const { item, regular } = former.about;
  const about = { item: dish.name, regular };
  const isOther = item !== '' && item !== dish.name;
  // What was said of another product isn't true of this one.
  const known: Offer = { ...former, about, ...(isOther && { who: 'all', words: '' }) };
  const said = readWords({ words, former: known, picked: { ...dish, unitPrice: regular } }, menus);
  const isCarried = isOther && regular !== null;
  return isCarried && said.offer ? unsure(said, said.offer) : said;
}

/**
 * Some pay what the words say, and all others this. Without a kiosk, the only price that was named may be that of some: others pay
 * what they did before, or what was said to be the regular price.
 */
export function besideOthers(
  said: SaidOffer,
  words: string,
  others: Offer['off'],
  regular: number | null = null,
): SaidOffer {
  const { former } = said;
  const { about, off } = said.reading.offer;
  const isTheirs = 'item' in about && off === undefined;
  const figures = amountsIn(said.words);
  const known = isTheirs && nameOf(former) === about.item ? regularOf(former) : null;
  const [price, ...more] = figures;
  // In "아메리카노 3천원, 쿠폰 열 개 모으면 한 잔 공짜", the condition is that of the gift.
  const isOfGift = besidePrice({ who: 'all', words: said.words }) !== '';
  const before = more.length > 0 ? figures.find(({ role }) => role === 'former') : isOfGift ? price : undefined;
  const told = before?.figure ?? null;
  const isKnown = known !== null && !figures.some(({ figure }) => figure === known);
  const offer: Offer = {
    ...said.reading.offer,
    about: isTheirs ? { ...about, regular: regular ?? (isKnown ? known : told) } : about,
    off: others ?? null,
    who: 'some',
    words,
  };
  const { condition = '' } = said;
  return { ...settled(said, said.reading, offer), condition, open: lacksPrice(offer) ? 'regular' : '' };
}

/** All others pay what they paid before, unless the words may name their price as well: "커트 만8천원, 학생은 만오천원". */
export function forSome(said: SaidOffer, words: string): SaidOffer {
  const { reading, former } = said;
  const prices = amountsIn(said.words).filter(({ role }) => role !== 'beside');
  if (reading.others.length > 0 && prices.length > 1)
    return { ...said, reading: { ...reading, offer: { ...reading.offer, words } }, open: 'others', offer: null };
  const isOfOther = ![nameOf(reading.offer), ''].includes(nameOf(former));
  return besideOthers(said, words, isOfOther ? null : former.off);
}
