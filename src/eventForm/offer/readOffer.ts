import { industrySelling } from '@/core/industries/findIndustry';
import { POLITE } from '@/core/text/polite';
import { COMES, VERB_END } from '@/core/text/verbs';
import { amountsIn, type SaidAmount, without } from '@/core/values/amountsIn';
import { FROM, REDUCTION, TAKES_OFF } from '@/core/values/money';
import { COUNTERS, NATIVE_COUNT } from '@/core/values/numerals';
import { normalizeText } from '@/core/values/read';
import { withoutParticle } from '@/core/values/withParticle';
import { dishesIn, type NamedDish } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import { namesDay } from '../period/saidPeriod';
import { tellsNews } from '../prefill/announcement';
import { type Figure, type MeantPrices, pricesAt, pricesIn } from './meantPrices';
import type { Offer } from './offer';
import { isPlain, PLAIN_TOGETHER } from './plainWords';
import { refusesDiscount } from './refusesDiscount';

export interface Reading {
  /** What was most likely meant. It counts once nothing is open. */
  offer: Offer;
  /** What only its owner can say: what it is about, which price is paid and by whom, or the regular price. */
  open: '' | 'about' | 'price' | 'regular' | 'who';
  /** The dishes that the words may speak of, where that is open. */
  fitting: KioskMenu[];
  /** What else the figures may mean. */
  others: Offer[];
  /** Whether a price is that of several together: "김밥 3줄 만원", "국수랑 김밥 9천원". */
  isOfSeveral?: boolean;
}

/** Signs, emoji and laughter limit nobody, but "2천원~" may be the least that is paid. */
const WORD = /(?:(?![ㄱ-ㆎ])[\p{L}\p{N}])+|(?<=◆)~(?!~|\s?[◆\d])/gu;
/** "3900원으로내렸어요" */
const BEHIND_FIGURE = /^(?:으?로|에|을)(?=..)/;

/** Whom an offer is for: "학생", "첫 방문 손님만". Without a word before them, customers may be all. */
const GROUP =
  /(?:회원|학생|어르신|군인|장병)들?(?:[은는]|만|께|께만|에게만?|한테만?)?$|(?:어린이|어른|여성|남성|직장인|주민|임산부|단골|신규|방문|이용)들?(?:[은는]|만|께만?|에게만?)$|(?<!\d)(?:분|사람|손님|고객)들?(?:께|에게|한테)?만$/;
const GUEST = /^(?:분|손님|고객)님?들?(?:[은는께]|에게|한테)?$/;
/** On what it depends: "염색 하시면", "결제 시". */
const CONDITION = new RegExp(
  `(?<!${REDUCTION}하|깎으|낮추)(?<=[시으하사오가키쓰주되내리기이르니꾸누갈걸열들풀달팔]|배우|채우|맞추|고치|마치|합치)면요?$|^(?:주문|구매|구입|결제|이용|방문|예약)?시$`,
);
/** "점심에만", but neither "소금빵만" nor "만원이었지만". */
const ONLY = /(?:까지|[가-힣](?!지)[가-힣])만$/;

export const REDUCED = new RegExp(`${REDUCTION}|${TAKES_OFF}|특가|행사가`);
/** What customers are given beside what they buy. "만들어 줘요" and "보여 줘요" ask the agent for something. */
const GIVES = new RegExp(
  [
    String.raw`(?<!부탁\s?|(?<![가-힣])[못안]\s?|(?:${REDUCTION}|부터\s)(?:해|을)?\s?|(?:깎아|빼|싸게|저렴하게|내려|낮춰)\s?)(?:드(?:려요|립니다|릴게요|림)|줍니다|줄게요|(?<!(?:${VERB_END}|[러좀])\s?)줘요)`,
    '증정|서비스|무료|공짜|쿠폰|적립|덤으로',
    // "한 분 더 오시면" and "한 번 더 말해 주세요" give nothing.
    String.raw`(?:하나|[한\d]\s?(?!명|분|사람|번)${COUNTERS})\s?더|\d\s?\+\s?\d`,
  ].join('|'),
);

const PROMOTIONS: [Figure['role'], RegExp][] = [
  ['one_plus_one', /(?<![\d+])1\s?\+\s?1(?![\d+])|원\s?플러스\s?원/],
  ['two_plus_one', /(?<![\d+])2\s?\+\s?1(?![\d+])|투\s?플러스\s?원/],
  // Behind anything but what is sold, it is a gift.
  [
    'free',
    new RegExp(
      String.raw`(?<=◆[은는이가을를]?\s?)(?:무료|공짜)로?(?![가-힣])|(?:(?<=◆[은는이가을를]?\s?)|^)(?:무료|공짜)(?:${POLITE}|(?=\s?◆)|[\s.!]*$)`,
    ),
  ],
];

interface Place {
  index: number;
  length: number;
}

interface Word {
  text: string;
  index: number;
  isCondition: boolean;
}

const endOf = ({ index, length }: Place): number => index + length;
const touches = (one: Place, other: Place): boolean => one.index < endOf(other) && other.index < endOf(one);

/** "4천원 ~1.31" names a day. */
const IS_LEAST = new RegExp(`^${FROM}(?!\\s*\\d)`);

/** Whether words name this price as the least that is paid: "액정 교체 7만원부터". */
export const isLeastIn = (words: string, won: number): boolean =>
  amountsIn(words).some((said) => said.figure === won && IS_LEAST.test(words.slice(endOf(said))));

const OF_ONE = new RegExp(
  `(?:하나|낱개|개당|(?:한|(?<!\\d)1)\\s?${COUNTERS})(?:[은는에]|\\s?[사살]\\S*(?:\\s?[때땐]\\S*)?)?\\s*$`,
);
const OF_SEVERAL = new RegExp(
  `\\s*(?:두|세|네|다섯|여섯|열|[2-9]|\\d{2,})\\s?${COUNTERS}(?:[은는에]|\\s?(?:사|시키|드시|하)\\S*면)?\\s*$`,
);

/** "두 마리에 3만원, 한 마리는 만7천원": what one costs is the price. */
function besideSingle(text: string, amounts: readonly SaidAmount[]): Figure[] {
  const isFor = (shape: RegExp) => (said: SaidAmount) => said.role === 'open' && shape.test(text.slice(0, said.index));
  if (!amounts.some(isFor(OF_ONE))) return [...amounts];
  return amounts.map((said) => (isFor(OF_SEVERAL)(said) ? { ...said, role: 'aside' } : said));
}

function figuresIn(text: string): Figure[] {
  const promotions = PROMOTIONS.flatMap(([role, shape]) => {
    const said = shape.exec(text);
    return said ? [{ role, figure: 0, index: said.index, length: said[0].length }] : [];
  });
  const amounts = besideSingle(text, amountsIn(text)).map((said): Figure => {
    if (said.role === 'open' && said.figure === 0) return { ...said, role: 'free' };
    // The words behind it have its owner asked.
    return said.role === 'about' ? { ...said, role: 'open' } : said;
  });
  return [...amounts, ...promotions].sort((one, other) => one.index - other.index);
}

/** "콩국수 빼고 다 10% 할인" is said of all others. */
export const IS_LEFT_OUT = /^[은는이가도만을를]?\s*(?:빼고|제외|말고)/;

interface Said {
  named: NamedDish<KioskMenu>[];
  /** "우유식빵 빼고 다 20%" */
  leftOut: KioskMenu[];
  figures: Figure[];
  /** The words that may mean anything. */
  unclear: Word[];
}

function takeApart(text: string, menus: readonly KioskMenu[]): Said {
  const dishes = dishesIn(text, menus);
  const whole = dishes.filter(({ isPart }) => !isPart);
  const figures = figuresIn(without(text, whole, '◆'));
  const isLeftOut = (place: Place) => IS_LEFT_OUT.test(text.slice(endOf(place)));
  const named = dishes.filter(({ isPart, ...place }) => {
    const said = text.slice(place.index, endOf(place));
    const word = /^\S*/.exec(text.slice(place.index))?.[0] ?? '';
    if (isLeftOut(place)) return false;
    return !isPart || !(isPlain(said) || GROUP.test(word) || figures.some((figure) => touches(figure, place)));
  });
  const known = [...dishes.filter((dish) => !dish.isPart || named.includes(dish)), ...figures];
  const rest = without(text, known, '◆').replace(PLAIN_TOGETHER, (said) => ' '.repeat(said.length));
  const unclear = [...rest.matchAll(WORD)].filter(
    ({ 0: word, index }) => !isPlain(word) && !(rest[index - 1] === '◆' && isPlain(word.replace(BEHIND_FIGURE, ''))),
  );
  const isBehind = (index: number) => unclear.some((word) => word.index + word[0].length + 1 === index);
  return {
    named,
    leftOut: dishes.filter(isLeftOut).flatMap(({ dishes }) => dishes),
    figures,
    unclear: unclear.map(({ 0: word, index }) => ({
      text: word,
      index,
      isCondition:
        GROUP.test(word) ||
        CONDITION.test(word) ||
        (ONLY.test(word) && industrySelling(word) === null) ||
        (GUEST.test(word) && isBehind(index)),
    })),
  };
}

/** The words that stand with this one, without a gap or one that `ends` what was said before. */
function runTo(last: Word, all: readonly Word[], ends = (_word: Word) => false): Word[] {
  const words = all.slice(0, all.indexOf(last));
  const isApart = (word: Word, place: number) => word.index + word.text.length + 1 !== (words[place + 1] ?? last).index;
  return [...words.slice(words.findLastIndex((word, place) => ends(word) || isApart(word, place)) + 1), last];
}

/** The one condition that words name, from its first word on: "화요일이랑 목요일만"; empty where there is none or more than one. */
export function conditionSaidIn(words: string, menus: readonly KioskMenu[]): string {
  const text = normalizeText(words);
  const { unclear } = takeApart(text, menus);
  const conditions = unclear.filter(({ isCondition }) => isCondition);
  const last = conditions[0] ?? unclear.at(-1);
  if (!last || conditions.length > 1) return '';
  const run = runTo(last, unclear);
  // "비 오는 날" is known for one only where no other words stand apart from it.
  const isOnly = conditions.length > 0 || run.length === unclear.length;
  return isOnly ? text.slice(run[0]?.index, last.index + last.text.length) : '';
}

/** Whether an answer plainly says who pays: "학생만", "염색 하시면", but not "잠깐만". */
export const namesCustomers = (words: string): boolean => GROUP.test(words) || CONDITION.test(words);

/** Whether no word could limit customers or name a thing: "감사합니다", "ㅋㅋㅋ". */
export const saysNothingBeside = (text: string): boolean => takeApart(text, []).unclear.length === 0;

/** Something that is known to be sold, without what follows its name: "소금빵이랑", "펌은", "젤네일이요". */
const soldAs = (word: string): string | undefined => {
  const name = word.replace(new RegExp(`(?:랑|하고|[만과와]|${POLITE})$`), '');
  // A letter that stands alone tells too little: "빵 만원어치 사면" is no new dish.
  const isKnown = (one: string) => (one.length > 1 || one !== word) && industrySelling(one) !== null;
  return [withoutParticle(name), name, word].find(isKnown);
};

/** "프리지아 한 단이", "모둠회 중이"; the "먹이" of a dog has no particle. */
const COUNT_OR_SIZE = new RegExp(`^(?:${COUNTERS}|[대중소])$`);
/** "한송이", "10송이" */
const IS_COUNT = new RegExp(`^(?:\\d+|${NATIVE_COUNT})${COUNTERS}$`);
function nameIn(word: string): string {
  if (IS_COUNT.test(word)) return word;
  const name = withoutParticle(word);
  return soldAs(word) ?? (word.length > 2 || COUNT_OR_SIZE.test(name) ? name : word);
}

/**
 * Before what is sold, these say whom, when or how as often as they belong to its name: "신규 젤네일", "평일 낮 커트", "예약
 * 케이크". Only its owner knows.
 */
const MAY_LIMIT = new RegExp(
  `^(?:${[
    '신규|기존|단골|(?:비|정)?회원가?|조합원|주민|임산부|산모|주부|직장인|시니어|경로|신혼부부|다둥이|다자녀|형제|자매|남매|장애인|유공자|외국인|학생증',
    '평일|주중|주말|공휴일|휴일|[월화수목금토일]요일|조조|새벽|아침|오전|점심|낮|오후|저녁|심야|야간|마감',
    '[가-힣]{0,2}(?:방문|등록|예약|결제|주문)|이용|현장|매장|포장|배달|현금가?|네이버|선착순|얼리버드|동반|단체|공구|공동구매|제휴',
  ].join('|')})$`,
);
const isLimit = (word: string): boolean => MAY_LIMIT.test(word);
/** "점심 특선" is called so. */
const NAMES_NOTHING = /^(?:특선|정식|메뉴|세트|뷔페)$/;
/** "어제 만든 케이크", "들어온 장미": it isn't called so, as "구운 계란" is. */
const IS_DONE = new RegExp(`(?:만든|된|낸|${COMES})$`);

/** "핸드폰 케이스 사면" names what is bought, whoever sells it. */
export const BUYS = /(?<![가-힣])(?:사|시키|드|먹으|(?:구매|구입|주문)하)(?:시)?면(?![가-힣])/;
const COUNTS = new RegExp(`^(?:\\d+|[한두세네]|하나|둘|셋|많이)?${COUNTERS}?(?:[를을]|이상)?$`);

/** "비 오는 날 크루아상" is no name, and neither is "1주년이라 모둠초밥". */
const ENDS_PART =
  /(?:[은는을를에로서고도만의요다던엔땐께]|이라|니까|부터|까지|동안|없이|이후|이전|이상|이하|미만|..[님들]|[험입업]생|는날|^(?:날|때|하루|후|뒤|시))$/;
/** 태권도 is one. */
const isSentence = (word: string): boolean =>
  ENDS_PART.test(word) && industrySelling(word) === industrySelling(word.slice(0, -1));

/** "출장비" and "최저가" say what a figure is. */
const tellsFigure = (word: string): boolean => ['beside', 'about'].includes(amountsIn(`${word} 천원`)[0]?.role ?? '');

/**
 * What isn't on the kiosk, as its owner calls it: the words before its price, "에어컨 가스 충전 20% 할인". Beside a kiosk, and behind
 * the price, it has to be something that is known to be sold.
 */
function itemIn(text: string, { figures, unclear }: Said, hasKiosk: boolean): { name: string; rest: Word[] } | null {
  const words = unclear.filter(({ isCondition, text }) => !isCondition && !tellsFigure(text));
  const prices = figures.filter(({ role }) => role !== 'beside');
  // "4만원 하던 두피 케어 3만원"
  const priced = prices.find(({ role, index }) => role !== 'former' || index > (words[0]?.index ?? 0)) ?? prices[0];
  const before = words.filter(({ index }) => !priced || index < priced.index);
  const end = (priced ?? unclear.find(({ text }) => BUYS.test(text)))?.index ?? 0;
  const last = unclear.findLast(
    ({ text, index }) => index < end && !tellsFigure(text) && (priced || !COUNTS.test(text)),
  );
  const called = nameIn(last?.text ?? '');
  // "국산은 5천원 수입은 만원" names two kinds of something.
  const kinds = words.filter(({ text, index }) => /[은는]$/.test(text) && figures.some((one) => one.index > index));
  const isName =
    !hasKiosk && !last?.isCondition && kinds.length < 2 && ![isSentence, isLimit, namesDay].some((is) => is(called));
  // "3천원 받던 소금빵"
  const item = isName && last ? last : (before.length > 0 ? before : words).findLast(({ text }) => soldAs(text));
  if (!item) return null;
  // "형제 둘이 다니면 둘째"
  const name = runTo(item, unclear, ({ text, isCondition }) => {
    const isClause = text.endsWith('면') && industrySelling(text) === null;
    const mayLimit = (isLimit(text) && !NAMES_NOTHING.test(item.text)) || IS_DONE.test(text);
    return isCondition || isClause || mayLimit || tellsFigure(text) || isSentence(text) || namesDay(text);
  });
  // "전체 염색 3만원" is no 염색, and "전체 염색 20%" holds for each.
  const [of = ''] = /전체\s$/.exec(text.slice(0, name[0]?.index)) ?? [];
  const whole = of + text.slice(name[0]?.index, item.index) + nameIn(item.text);
  // "한 마리는 만7천원" says how much of something.
  if (OF_ONE.test(whole) && whole.replace(OF_ONE, '') === '') return null;
  return {
    // "크루아상 네 개 만원, 하나는 3천원" sells one.
    name: priced?.role === 'aside' ? whole.replace(OF_SEVERAL, '') : whole,
    rest: unclear.filter((word) => !name.includes(word)),
  };
}

interface Subject {
  menu: KioskMenu | null;
  /** The dishes to choose from. */
  fitting: KioskMenu[];
  isOpen: boolean;
}

const uniqueDishes = (named: readonly NamedDish<KioskMenu>[]) => [...new Set(named.flatMap(({ dishes }) => dishes))];

/** Which dish is sold. With a condition between two of them, it is the second: "염색 하시면 두피 클리닉 반값". */
function subjectOf({ named, figures, unclear }: Said, chosen: KioskMenu | null): Subject {
  const last = named.at(-1);
  if (!last) {
    const isPriced = figures.some(({ role }) => ['open', 'former', 'beside'].includes(role));
    const condition = unclear.findLastIndex(({ isCondition }) => isCondition);
    // "예약하시면 티라미수 2천원", "학생만 마늘빵 반값"
    const isOther = unclear.some(
      (word, place) => !word.isCondition && (soldAs(word.text) || (isPriced && place > condition)),
    );
    return { menu: chosen, fitting: chosen ? [chosen] : [], isOpen: isOther };
  }
  const before = named.at(-2);
  const isBetween =
    before !== undefined &&
    unclear.some((word) => word.isCondition && word.index >= endOf(before) && word.index < last.index) &&
    figures.every(({ index }) => index > last.index);
  const dishes = isBetween ? last.dishes : uniqueDishes(named);
  const [menu = null, ...others] = dishes;
  const isPart = isBetween ? last.isPart : named.some((one) => one.isPart);
  // Which size is meant only matters to a price.
  const isMeant = chosen !== null && dishes.includes(chosen) && (others.length === 0 || figures.length === 0);
  if (isMeant) return { menu: chosen, fitting: [], isOpen: false };
  const isOther = chosen !== null && chosen.id !== '' && menu !== chosen;
  const fitting = isOther && !dishes.includes(chosen) ? [...dishes, chosen] : dishes;
  return { menu, fitting, isOpen: others.length > 0 || isPart || isOther };
}

/**
 * The figures that count for everybody where the one price of a sentence stands behind the condition that it depends on;
 * null where it isn't plainly for some.
 */
function besidesCondition({ named, figures, unclear }: Said, regular: number | null): Figure[] | null {
  const condition = unclear.find(({ isCondition }) => isCondition);
  const last = named.at(-1);
  if (!condition || (named.length > 1 && last && condition.index > last.index)) return null;
  const prices = figures.filter(({ role }) => role !== 'beside');
  const before = prices.filter(({ index }) => index < condition.index);
  const isRegular = ({ role, figure }: Figure) =>
    (role === 'open' || role === 'former') && (regular === null ? before.length === 1 : figure === regular);
  return prices.length === before.length + 1 && before.every(isRegular) ? before : null;
}

/**
 * Of several dishes, each has the price that stands with it: "앙버터 4천원 소금빵 2,500원". Null where one price may be that of
 * all, of a set, or of another dish.
 */
function ofDish({ figures, named }: Said, sold: KioskMenu | null): Figure[] | null {
  const [first, ...others] = named;
  const isOne = others.every(({ dishes }) => dishes.some((dish) => first?.dishes.includes(dish)));
  if (!sold || !first || isOne) return figures;
  const isBehind = figures.every(({ index }) => index > first.index);
  const nameOf = (figure: Figure) =>
    isBehind
      ? named.findLast((name) => endOf(name) <= figure.index)
      : named.find((name) => name.index >= endOf(figure));
  const isEach = named.every((name) => figures.some((figure) => nameOf(figure) === name));
  if (isEach) return figures.filter((figure) => nameOf(figure)?.dishes.includes(sold));
  return figures.some(({ role }) => role === 'open' || role === 'either') ? null : figures;
}

/**
 * What stands behind other words than the price before it belongs to something else: "식빵 5,500원인데 딸기잼은 1,000원". So does
 * what stands before, where one follows the name of what is sold: "커트 만3천원으로 올랐어요, 염색 5만원이요".
 */
function withoutOthers({ named, figures, unclear }: Said, sold: KioskMenu | null): Figure[] {
  const isBetween = (start: number, end: number) => unclear.some(({ index }) => index >= start && index < end);
  const own = figures.findIndex(({ index }, place) =>
    named.some((name) => {
      const isBehind = endOf(name) <= index && figures.slice(0, place).every((figure) => endOf(figure) <= name.index);
      return isBehind && sold !== null && name.dishes.includes(sold) && !isBetween(endOf(name), index);
    }),
  );
  return figures.map((figure, place) => {
    const [start, end] = place < own ? [figure, figures[own]] : [figures[place - 1], figure];
    const isOther = place !== own && start && end && isBetween(endOf(start), end.index);
    // Behind what several cost stands the price of one.
    return isOther && figure.role === 'open' && start.role !== 'aside' ? { ...figure, role: 'aside' } : figure;
  });
}

/** "강화유리 무료" behind "액정 갈면" is a gift, and no price of the other dish. */
const isGiftBeside = (figure: Figure, text: string, named: Said['named'], sold: KioskMenu | null): boolean =>
  figure.role === 'free' &&
  sold !== null &&
  named.some(
    (name) =>
      endOf(name) <= figure.index &&
      !name.dishes.includes(sold) &&
      /^[은는이가을를]?\s*$/.test(text.slice(endOf(name), figure.index)),
  );

/** The prices that the words may mean for this dish. Without a kiosk its owner may as well name another regular price. */
function pricesOf({ id, unitPrice }: KioskMenu, figures: readonly Figure[], isReduced: boolean): MeantPrices {
  const regular = unitPrice || null;
  const named = figures.filter(({ role }) => role === 'open' || role === 'former');
  const isRenamed = !id && named.some(({ role, figure }) => role === 'former' || figure > (regular ?? 0));
  if (regular === null || isRenamed) return pricesIn(figures, isReduced);
  const meant = pricesAt(regular, figures);
  const [only, ...others] = named;
  if (id || isReduced || !only || others.length > 0 || only.figure === regular) return meant;
  return { prices: [...meant.prices, { regular: only.figure }], isClear: false };
}

const NOTHING: Offer = { about: { item: '', regular: null }, who: 'all', words: '', by: 'said' };

/**
 * What an owner offers in their own words. `chosen` is what the event is about so far, without an ID where no kiosk sells
 * it; once its owner has picked it for these very words, nothing that they name can be another dish.
 */
export function readOffer(
  words: string,
  menus: readonly KioskMenu[],
  chosen: KioskMenu | null = null,
  isPicked = false,
): Reading {
  const text = normalizeText(words).normalize('NFC');
  const known = menus.find(({ id }) => id === chosen?.id) ?? chosen;
  const dishes = known && !menus.includes(known) ? [...menus, known] : menus;
  const whole = takeApart(text, dishes);
  const former = known && !isPicked && whole.leftOut.includes(known) ? null : known;
  const item = whole.named.length === 0 && !former ? itemIn(text, whole, menus.length > 0) : null;
  const unclear = item?.rest ?? whole.unclear;
  const subject =
    isPicked || item ? { menu: former, fitting: [], isOpen: false } : subjectOf({ ...whole, unclear }, former);
  const isPrice = (figure: Figure) => !isGiftBeside(figure, text, whole.named, subject.menu);
  const said = { ...whole, figures: whole.figures.filter(isPrice) };
  const sold = subject.menu ?? { id: '', name: item?.name ?? '', unitPrice: null };
  const forAll = besidesCondition({ ...said, unclear }, sold.unitPrice || null);
  const own = ofDish(said, subject.menu);
  const figures = forAll ?? withoutOthers({ ...said, unclear, figures: own ?? said.figures }, subject.menu);
  const { prices, isClear } = pricesOf(sold, figures, forAll === null && REDUCED.test(text));

  if (refusesDiscount(text, [...dishes, sold])) {
    const { id, name, unitPrice } = sold;
    const about = id ? { dish: { id, name, unitPrice } } : { item: name, regular: unitPrice };
    const offer: Offer = { about, off: null, who: 'all', words: '', by: 'said' };
    return { offer, open: subject.isOpen ? 'about' : '', fitting: subject.fitting, others: [] };
  }

  const hasPrice = said.figures.length > 0;
  // Less than a third, beside words that may mean anything, is rather a charge than the price.
  const [{ off: first } = { off: null }] = prices;
  const isSmall = first && 'paid' in first && sold.unitPrice && first.paid * 3 < sold.unitPrice;
  const likeliest = isSmall && unclear.length > 0 ? [{ regular: sold.unitPrice, off: null }, ...prices] : prices;
  const offers = likeliest.map(({ regular, off }): Offer => {
    const about = sold.id
      ? { dish: { id: sold.id, name: sold.name, unitPrice: sold.unitPrice } }
      : { item: sold.name, regular };
    const isTold = unclear.length > 0 && (hasPrice || GIVES.test(text));
    return {
      about,
      ...(figures.length > 0 && off !== undefined && { off }),
      who: forAll ? 'some' : 'all',
      words: isTold ? text : '',
      by: 'said',
    };
  });
  const [offer = NOTHING, ...others] = offers;

  // What isn't on the kiosk may be news, a dish that is called otherwise there, or a new one.
  const isUnknown = said.named.length === 0 && !former && unclear.length > 0 && hasPrice;
  const isNews = said.named.length === 0 && tellsNews(text);
  // Nobody knows whether "둘째" behind "형제 둘이 다니면" is sold.
  const isGuess =
    item !== null &&
    industrySelling(item.name) === null &&
    unclear.some(({ index }) => index < text.indexOf(item.name));
  const isNew = item !== null && hasPrice && (menus.length > 0 || isGuess);
  if (!isPicked && (subject.isOpen || isNews || isNew || (isUnknown && !item)))
    return { offer, open: 'about', fitting: subject.fitting, others };
  const isOpen = hasPrice && !forAll && (unclear.length > 0 || !isClear || own === null);
  const lacksPrice = hasPrice && 'item' in offer.about && offer.about.item !== '' && offer.about.regular === null;
  const isOfSeveral =
    own === null || figures.some(({ role, index }) => role === 'open' && OF_SEVERAL.test(text.slice(0, index)));
  return { offer, open: isOpen ? 'price' : lacksPrice ? 'regular' : '', fitting: [], others, isOfSeveral };
}
