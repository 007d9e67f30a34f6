import { industrySelling } from '@/core/industries/findIndustry';
import { amountsIn } from '@/core/values/amountsIn';
import { rateIn } from '@/core/values/money';
import { uniqueBy } from '@/core/values/uniqueBy';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { CommunityTypeId } from '../communityTypes';
import { daysIn } from '../period/saidDays';
import { tellsNews } from '../prefill/announcement';
import { fromPresentPrice } from './changedPrice';
import { giftIn } from './giftIn';
import type { Offer } from './offer';
import { atRegularPrice, onCondition, repeats, withLines } from './offerLines';
import { besidePrice, CLAUSES, lacksPrice, nameOf, priceOf, regularOf, soldIn } from './offerOf';
import { IS_LEFT_OUT, REDUCED, type Reading, readOffer, saysNothingBeside } from './readOffer';
import { refusesDiscount } from './refusesDiscount';

export type Menus = readonly KioskMenu[];

export interface Choice {
  label: string;
  /** By which the same is known aloud. */
  said?: Pick<RegExp, 'test'>;
  take: (menus: Menus) => SaidOffer;
}

export interface BesideQuestion {
  text: string;
  choices: readonly Choice[];
  /** The same question of these lines beside another price, or with one more line. */
  again?: (now: Offer, line?: string) => SaidOffer;
}

/** One sentence of an owner about their offer, as it was said, and what is still to be asked of it. */
export interface SaidOffer {
  words: string;
  /** What counts without it. */
  former: Offer;
  /** What it is about, once its owner has said so. */
  picked: KioskMenu | null;
  reading: Reading;
  /**
   * What is to be asked: beside what a reading leaves open, how much is taken off, what all others pay, the name of another dish,
   * an offer that was misread, and what the words mean beside the one that counts.
   */
  open: Reading['open'] | 'rate' | 'others' | 'name' | 'anew' | 'beside';
  /** What counts; null while somebody could pay another price than was meant. A regular price may follow later. */
  offer: Offer | null;
  /** Only where they are said beside an offer: the `former` one counts, whatever the answer is. */
  beside?: BesideQuestion;
  /** What else it depends on, each as it was said in between. */
  conditions?: readonly string[];
  /** Whether no answer has settled its question yet. */
  wasAsked?: boolean;
  /** Whether its owner has said that it was misread: then all that it may mean is offered. */
  isUnfolded?: boolean;
  /** Whether the event lasts for the days that the words name: then those are no condition of its price. */
  setsDays?: boolean;
  /** Whether it tells what customers are given, and no price. */
  isGift?: boolean;
  /** Whether its owner has said already that customers read its words. */
  isNoted?: boolean;
  /** Which kind of news it is, where nothing is sold. */
  communityType?: CommunityTypeId;
}

type Words = Pick<SaidOffer, 'words' | 'former' | 'picked' | 'setsDays' | 'conditions'>;

/** Whether it names no price, no gift and no condition. */
export const saysNothing = ({ isGift = false, words, reading: { offer } }: SaidOffer): boolean =>
  !isGift && offer.off === undefined && offer.words === '' && amountsIn(words).length === 0;

/** Whether words say on whom or on what an offer depends: "학생만", "두 개 사면", but not "냉면". */
export const isCondition = (words: string): boolean => readOffer(`${words} 10%`, []).offer.who === 'some';

/** "평일만", "쿠폰 있으면", but not "쿠폰 드려요". */
export function limits(words: string): boolean {
  // "배달비만 따로" is a charge.
  if (/(?:따로|별도)$/.test(words) || (!/면$/.test(words) && giftIn(words) !== '')) return false;
  return /(?:만|빼고|제외|시면)$/.test(words) || (isCondition(words) && words.split(' ').length <= 3);
}

/** Whether customers find this dish among the words. */
export const namesDish = (dish: KioskMenu, words: string, menus: Menus): boolean =>
  dishesIn(words, [...menus, dish]).some(
    ({ dishes, isPart }) => !isPart && dishes.some(({ name }) => name === dish.name),
  );

interface Apart {
  dish: KioskMenu;
  /** What is said of it alone. */
  words: string;
}

/** "아메리카노 3천원 라떼 4천원" */
const BEHIND_PRICE = /(?<=원)\s+/;

/**
 * The things that each have a price of their own where no kiosk tells them: "소금빵 3,000원, 라떼 2,500원". None where anything else
 * is said, which may hold for each of them, or where one is a kind or a number of another: "커트 2만원, 남자 커트 만8천원".
 */
export function pricedApart(text: string, menus: Menus): Apart[] {
  if (menus.length > 0) return [];
  const clauses = text.split(CLAUSES).flatMap((clause) => clause.split(BEHIND_PRICE));
  const apart = clauses.flatMap((words): Apart[] => {
    const { offer, open } = readOffer(words, []);
    const name = nameOf(offer);
    const isPlain = open !== 'price' && offer.who === 'all' && priceOf(offer) !== '';
    return isPlain && industrySelling(name) !== null ? [{ dish: { id: '', name, unitPrice: null }, words }] : [];
  });
  const isAlone = ({ dish }: Apart) =>
    apart.filter((one) => ` ${one.dish.name} `.includes(` ${dish.name} `)).length === 1;
  return apart.length > 1 && apart.length === clauses.length && apart.every(isAlone) ? apart : [];
}

/** The words with this dish in the place of the other one that they name: customers would look for that. */
export function wordsAbout(dish: KioskMenu, words: string, menus: Menus): string {
  const own = pricedApart(words, menus).find((apart) => apart.dish.name === dish.name);
  if (own) return own.words;
  if (namesDish(dish, words, menus)) return words;
  const { name } = dish;
  // What is given stays what it is, and so does what has to be bought for it.
  if (giftIn(words)) return words;
  const [named, ...others] = dishesIn(words, menus);
  if (!named || !name || others.length > 0) return words;
  const behind = words.slice(named.index + named.length);
  // "케이크 사면 커피 반값" sells another thing than has to be bought.
  const isBought = isCondition(/^\S+(?:\s+\S+)?/.exec(words.slice(named.index))?.[0] ?? '');
  return isBought || IS_LEFT_OUT.test(behind) ? words : words.slice(0, named.index) + name + behind;
}

/** An offer for some stands beside what all others pay, and a gift beside both. */
function besideFormer(offer: Offer, former: Offer): Offer {
  if (nameOf(former) !== '' && nameOf(former) !== nameOf(offer)) return offer;
  const { off = former.off, who, words } = offer;
  // What was told with another price isn't true any more.
  const before = offer.off !== undefined && who === 'all' ? besidePrice(former) : former.words;
  const isForSome = who === 'some' || former.who === 'some';
  const whole: Offer = { ...offer, ...(off !== undefined && { off }), who: isForSome ? 'some' : 'all' };
  return withLines(whole, [...before.split('\n'), ...words.split('\n')]);
}

/** It counts, on whatever conditions were said of it meanwhile. */
export function settled({ conditions = [], ...said }: Words, reading: Reading, offer: Offer): SaidOffer {
  const whole = conditions.reduce(onCondition, besideFormer(offer, said.former));
  return { ...said, reading, open: lacksPrice(whole) ? 'regular' : '', isGift: false, offer: whole };
}

/** An offer that counts now, whatever was said before. */
export const counting = (words: string, former: Offer, offer: Offer): SaidOffer => ({
  words,
  former,
  picked: null,
  reading: { offer, open: '', fitting: [], others: [] },
  open: lacksPrice(offer) ? 'regular' : '',
  offer,
});

/** Nothing is taken off for anybody, whatever was promised or asked before. Gifts stay. */
export function atFullPrice(former: Offer, about = former.about): SaidOffer {
  const isSame = nameOf(former) === '' || nameOf(former) === nameOf({ ...former, about });
  const offer: Offer = { ...atRegularPrice(former), about, ...(!isSame && { words: '' }) };
  return counting(nameOf(offer), offer, offer);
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
  const [, free, behind = ''] = /^(.+?)\s+(?:무료|공짜)로?([^.!?]*)/.exec(words) ?? [];
  // "타이어 무료 점검" gives no tyres away.
  const name = free && saysNothingBeside(behind) ? nameOf(readOffer(`${free} 10%`, []).offer) : '';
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
  const apart = said.picked || isNews ? [] : pricedApart(words, menus).map(({ dish }) => dish);
  if (apart.length > 0)
    return { ...said, reading: { ...readOffer(words, []), fitting: apart }, open: 'about', offer: null };
  // "두 개 사면 쿠키 드려요" sells no cookies.
  const isGift = !isNews && giftIn(words) !== '' && (offer.off === undefined || amountsIn(words).length > 0);
  if (isGift) return readGift(said, menus);
  // "네, 소금빵 2천원이요" says once more what is paid already.
  const isSame = nameOf(former) === nameOf(offer) && offer.words === '' && amountsIn(words).length === 1;
  if (open === 'price' && isSame && former.off && repeats(words, former)) {
    return { ...said, reading, open: '', offer: former };
  }
  const figures = amountsIn(words);
  // "학생만 반값" is said of whatever is sold, and "둘째는 한 달 십만원" of one thing.
  const isOfOne = figures.some(({ role }) => role === 'open') || fitting.length > 0 || nameOf(offer) !== '';
  const isOfAny = open === 'about' && offer.who === 'some' && !isOfOne && !isNews;
  if (open !== '' && open !== 'regular' && !isOfAny) {
    // Nobody can say yes to a figure that may mean anything: what it costs has to be known before.
    const lacksAll = open === 'price' && priceOf(offer) === '';
    // What has to be spent for free delivery is no price, and neither is a fee.
    const isNote = figures.every(({ role }) => role === 'beside') && rateIn(words) === null && !REDUCED.test(words);
    if (lacksAll && isNote && nameOf(offer)) return settled(said, reading, { ...offer, off: null });
    return { ...said, reading, open: lacksAll ? (nameOf(offer) ? 'regular' : 'about') : open, offer: null };
  }
  // "첫 방문 손님만 6만원" speaks of the price that all customers pay so far.
  const isOfPresent = offer.who === 'some' && former.off && repeats(words, former);
  if (isOfPresent) return settled({ ...said, former: { ...former, off: null } }, reading, offer);
  return settled(said, reading, isOfAny ? { ...offer, about: former.about, words: said.words } : offer);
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
  return settled(said, said.reading, offer);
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
