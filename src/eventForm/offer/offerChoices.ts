import { industrySelling } from '@/core/industries/findIndustry';
import { IS } from '@/core/text/polite';
import { NO, YES } from '@/core/text/yesAndNo';
import { amountAlone, amountsIn } from '@/core/values/amountsIn';
import { wonText } from '@/core/values/money';
import { uniqueBy } from '@/core/values/uniqueBy';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { CommunityTypeId } from '../communityTypes';
import { daysIn, tellDays } from '../period/saidDays';
import { tellsNews } from '../prefill/announcement';
import { readAnswer } from './answer';
import type { Offer } from './offer';
import { nameOf, priceOf, priceUnder, regularOf, soldIn, tellForAll } from './offerOf';
import { readOffer, saysNothingBeside } from './readOffer';
import { refusesDiscount } from './refusesDiscount';
import {
  atFullPrice,
  besideOthers,
  type Choice,
  forSome,
  type Menus,
  namesDish,
  readWords,
  type SaidOffer,
  saysNothing,
  settled,
  wordsAbout,
} from './saidOffer';

const OTHER_DISH = '다른 메뉴';
const ANY_THING = '메뉴·상품';
const NEWS: [label: string, said: RegExp, type: CommunityTypeId][] = [
  ['가게 소식', /^(?:가게\s?)?(?:소식|공지|안내)/, 'notice'],
  ['구인', /^(?:구인|채용|(?:직원|알바|아르바이트)\S*\s?(?:구|채용|모집))/, 'hiring'],
  ['모임', /^(?:모임|수업)/, 'meeting'],
];
/** "네" and no word more: "네, 점심에만요" and "네일 손님이요" agree to no price for all. */
export const AGREES = new RegExp(
  `^(?:(?:${YES}|맞[아습]\\S*|그래\\S*|좋아\\S*|(?:모든|전체)\\s?(?:손님|고객)\\S*|조건\\s?없\\S*|그렇게|해\\s?주세요|(?:할|줄|드릴)게요)(?:[\\s,.!~^ㅎㅋ]+|$))+$`,
);
const labelOf = ({ name, unitPrice }: KioskMenu): string =>
  [name, unitPrice && wonText(unitPrice)].filter(Boolean).join(' · ');

/** "조건이 있어요", "일부 손님만" */
export const IS_SOME = /^(?:(?:아니\S*[\s,]+)?조건(?!\s?없|\S*\s?아[니닌닙])|일부)(?:\s?\S+){0,2}$/;

/** "조건은 아니에요" */
export const IS_NO_CONDITION = /^(?:아니\S*[\s,]+)?조건\S*\s?아[니닌닙]/;
/** "안내예요", "그냥 알려드리는 거예요" */
export const IS_NOTE = new RegExp(`^(?:그냥\\s)?(?:안내|알려\\s?드리)|${IS_NO_CONDITION.source}`);

/** Whether the words name dishes and how they are sold, and nothing that could be news. */
const isSale = (said: SaidOffer): boolean =>
  said.reading.fitting.length > 0 && !tellsNews(said.words) && !saysNothing(said);

/** "아니요", "그대로 둘게요" */
export const DECLINES = new RegExp(`^(?:${NO}[\\s,.!]*)?(?:(?<=.)$|그대로\\s?(?:둘|두|할|해)\\S*|그대로요?$)`);

const EVERYBODY =
  /(?:^|\s)(?:(?:모든|전체)\s?(?:손님|고객|분)|조건\s?없|누구[나든]|모두|전부|다(?=[\s,.!]|요|$))[^\s,.!]*(?=[\s,.!]|$)/;

/** "아니 모든 손님이요", "그냥 누구나 만오천원으로 할게요": whoever names no one and nothing else. */
export function isForEverybody(text: string): boolean {
  const { told } = readAnswer(text);
  return EVERYBODY.test(told) && saysNothingBeside(told.replace(EVERYBODY, ' '));
}
/** The same without another price. */
export const isSameForEverybody = (text: string): boolean => isForEverybody(text) && amountsIn(text).length === 0;

/** Nothing of what was misread stays. */
export const sayAnew = (said: SaidOffer): SaidOffer => ({
  ...said,
  open: 'anew',
  beside: undefined,
  conditions: [],
  wasAsked: false,
  offer: null,
});

const anew = (said: SaidOffer): Choice => ({
  label: '다시 적을게요',
  said: /^다시/,
  take: () => sayAnew(said),
});

/** News sell nothing. */
const newsOf = (said: SaidOffer): Choice[] =>
  NEWS.map(([label, shape, communityType]) => ({
    label,
    said: shape,
    take: () => ({
      ...settled(said, said.reading, { ...said.reading.offer, about: { news: said.words }, words: '' }),
      communityType,
    }),
  }));

/** How it is sold. Where nobody has said how much is taken off, its step asks. */
const tellSale = (offer: Offer): string => (offer.off === undefined ? `${nameOf(offer)} 할인` : tellForAll(offer));

/** What the event may be about: of several things its owner chooses one. */
function subjectsOf(said: SaidOffer): Choice[] {
  const { reading, open, former } = said;
  const { offer, fitting } = reading;
  const sold = soldIn(former);
  const dishes = fitting
    .filter(({ name }) => name)
    .map((dish) => ({
      // Nothing that was said changes what it costs already.
      label: dish.id !== '' && dish.id === sold?.id && offer.off === undefined ? tellForAll(former) : labelOf(dish),
      take: (menus: Menus) => readWords({ ...said, words: wordsAbout(dish, said.words, menus), picked: dish }, menus),
    }));
  const news = newsOf(said);
  if (open === 'name') return [...dishes, ...(isSale(said) ? news : [])];
  const isKnown = (name: string) => fitting.some((dish) => dish.name === name);
  // "굽갈이 만원이요" behind "구두 닦기 6천원" names something new.
  const about = isKnown(nameOf(offer)) ? readOffer(said.words, []).offer.about : offer.about;
  const item = 'item' in offer.about && 'item' in about && !isKnown(about.item) ? about.item : '';
  const typed: Choice = {
    label: `새 메뉴 「${item}」`,
    said: /^새/,
    take: (menus) => readWords({ ...said, picked: { id: '', name: item, unitPrice: null } }, menus),
  };
  const other: Choice = {
    label: fitting.length + item.length > 0 ? OTHER_DISH : ANY_THING,
    said: new RegExp(`^(?:다른|메뉴|상품|할인(?:이요|${IS}|행사|$))`),
    take: (menus) => {
      const rest = menus.filter(({ id }) => !fitting.some((dish) => dish.id === id));
      return { ...said, open: 'name', wasAsked: false, reading: { ...reading, fitting: rest } };
    },
  };
  const sales = [...dishes, ...(item ? [typed] : []), other];
  // A job at the shop is no dish, whatever the event sold before.
  if (tellsNews(said.words)) return [...news, ...sales];
  return [...sales, ...(isSale(said) ? news.slice(0, 1) : news)];
}

/**
 * What the kiosk shows where the words name more: "소금빵 이제 3,500원" can't be sold so. It is news, another dish, or a wrong price
 * on the kiosk. Else null, as for "소금빵 3개 만원".
 */
function kioskPriceUnder({ words, reading: { offer, isOfSeveral } }: SaidOffer): number | null {
  const sold = soldIn(offer);
  const regular = sold?.id && !offer.off && !isOfSeveral ? sold.unitPrice : null;
  const isLess = regular && amountsIn(words).some(({ role, figure }) => role === 'open' && figure > regular);
  return isLess ? regular : null;
}

/** Who pays which price. */
function pricesOf(said: SaidOffer): Choice[] {
  const { reading, conditions = [] } = said;
  const { offer, others } = reading;
  const sold = soldIn(offer);
  const regular = sold?.unitPrice ?? 0;
  const isReduced = (priceUnder(offer.off, regular)?.paid ?? regular) < regular;
  // Nobody pays the price that such words name, or they ask the agent: "만원으로 할까요".
  const isUntrue = kioskPriceUnder(said) !== null || /까요?[\s.?？]*$/.test(offer.words);
  const hasNote = offer.words !== '' && !isUntrue;
  const forAll: Choice = {
    label: conditions.length > 0 ? '네, 맞아요' : '네, 조건 없이',
    said: {
      test: (text) => (!hasNote && IS_NO_CONDITION.test(text)) || isSameForEverybody(text) || AGREES.test(text),
    },
    take: () => settled(said, reading, isUntrue ? { ...offer, words: '' } : offer),
  };
  const some: Choice = {
    label: '조건이 있어요',
    said: IS_SOME,
    take: () => (offer.words ? forSome(said, offer.words) : { ...said, open: 'who', wasAsked: false }),
  };
  const note: Choice = {
    label: '조건이 아니라 안내예요',
    said: IS_NOTE,
    take: () => ({ ...settled(said, reading, { ...offer, who: 'all' }), isNoted: true }),
  };
  const atRegular: Choice = {
    label: `할인 없음 · ${wonText(regular)}`,
    take: () => atFullPrice(said.former, offer.about),
  };
  // "후라이드 반마리 9천원" may be a size that the kiosk doesn't sell.
  const other: Choice = {
    label: '다른 메뉴예요',
    said: /^다른\s?메뉴/,
    take: (menus) => {
      const fitting = menus.filter(({ id }) => id !== sold?.id);
      return { ...said, open: 'name', wasAsked: false, reading: { ...reading, fitting } };
    },
  };
  const otherPrices = uniqueBy([offer, ...others], tellForAll)
    .slice(1)
    .map(
      (one): Choice => ({
        label: tellForAll(one),
        said: { test: (text) => amountAlone(readAnswer(text).name)?.figure === paidFor(one) },
        // Which price is meant doesn't say yet who pays it.
        take: () => {
          const rest = [offer, ...others].filter((left) => left !== one);
          return one.words
            ? { ...said, reading: { ...reading, offer: one, others: rest } }
            : settled(said, reading, one);
        },
      }),
    );
  const otherwise: Choice = {
    label: '다르게 이해했어요',
    said: /^다르/,
    take: () => ({ ...said, isUnfolded: true }),
  };
  // Words beside the price limit it more often than not: who presses without reading sells nothing cheaper than they meant.
  const likely = conditions.length > 0 ? [forAll] : hasNote ? [some, forAll] : [forAll, some];
  if (hasNote && !said.isUnfolded) return [...likely, otherwise];
  return [
    ...likely,
    ...(hasNote ? [note] : []),
    ...otherPrices,
    ...(isReduced ? [atRegular] : []),
    ...(offer.words !== '' && sold?.id ? [other] : []),
    // "가게 옮겼어요 정자로 100", but nothing that names what costs less now.
    ...(isReduced && sold && namesDish(sold, said.words, []) ? [] : newsOf(said).slice(0, 1)),
  ];
}

const paidFor = (offer: Offer): number | null => {
  const regular = regularOf(offer);
  return regular && (priceUnder(offer.off, regular)?.paid ?? regular);
};

/** What all others pay, where some pay one of several prices. */
function othersOf(said: SaidOffer): Choice[] {
  const { former, reading } = said;
  const { offer, others } = reading;
  const before = nameOf(former) === nameOf(offer) ? [former] : [];
  return uniqueBy([{ ...offer, off: null }, ...before, offer, ...others], priceOf)
    .filter((one) => priceOf(one) !== '')
    .map((one) => ({
      label: priceOf(one),
      said: {
        test: (text) =>
          (!one.off && refusesDiscount(text)) || amountAlone(readAnswer(text).name)?.figure === paidFor(one),
      },
      take: () => besideOthers(said, offer.words, one.off, regularOf(one)),
    }));
}

/** What can be answered by a press, or aloud in so many words. */
export function choicesOf(said: SaidOffer): readonly Choice[] {
  const { open, wasAsked, beside } = said;
  const isDishOpen = open === 'about' || open === 'name';
  const choices =
    beside?.choices ??
    (open === 'price' ? pricesOf(said) : open === 'others' ? othersOf(said) : isDishOpen ? subjectsOf(said) : []);
  return choices.length > 0 && wasAsked ? [...choices, anew(said)] : choices;
}

export interface Question {
  text: string;
  /** What its buttons say; each is an answer. */
  answers: string[];
  /** What its owner may answer in words of their own, such as a dish that the kiosk doesn't sell yet; else empty. */
  example: string;
}

/** A teacher sells no dumplings: what was told so far may have been misread, but for what is known to be sold. */
function exampleFor({ reading, former }: SaidOffer): string {
  const name = [nameOf(reading.offer), nameOf(former)].find((one) => one && industrySelling(one) !== null);
  return ['학생만', name, '20% 할인'].filter(Boolean).join(' ');
}

const wholeOf = ({ words, conditions = [] }: SaidOffer): string => [words, ...conditions].join(', ');

const TYPED: Partial<Record<SaidOffer['open'], { ask: (said: SaidOffer) => string; example: string }>> = {
  name: { ask: () => '어떤 메뉴인가요? 메뉴 이름을 말씀해 주세요.', example: '딸기 케이크' },
  who: {
    ask: () => '어떤 조건인가요? 「첫 방문 손님」이나 「수요일에만」처럼 말씀해 주세요.',
    example: '첫 방문 손님',
  },
  rate: { ask: (said) => `「${wholeOf(said)}」, 얼마나 할인해 드리나요?`, example: '20%' },
  others: { ask: () => '다른 손님께는 얼마에 드리나요?', example: '18,000원' },
  regular: { ask: ({ reading }) => `${nameOf(reading.offer)}의 정가가 얼마인가요?`, example: '12,000원' },
  anew: {
    ask: (said) =>
      said.wasAsked
        ? `「${exampleFor(said)}」처럼 한 문장으로 말씀해 주세요.`
        : '그러면 무엇을 누구에게 얼마에 드리는지 다시 말씀해 주세요.',
    example: '학생만 20% 할인',
  },
};

/** What is asked of a price: whether all pay it, or whether it is the one for whom they have named meanwhile. */
function askPrice(said: SaidOffer): string {
  const { offer } = said.reading;
  const { conditions = [], setsDays, words } = said;
  const isPriced = amountsIn(words).length > 0;
  const days = setsDays && tellDays(daysIn(words).days);
  const price = [(isPriced ? tellForAll : tellSale)(offer), days].filter(Boolean).join(' · ');
  if (conditions.length > 0) return `「${wholeOf(said)}」\n${price}, 이 가격이 맞나요?`;
  const regular = kioskPriceUnder(said);
  const asked = regular
    ? `${nameOf(offer)}, 키오스크 가격은 ${wonText(regular)}이에요. 이 가격으로 모든 손님께 드리나요?`
    : `${price}, 조건 없이 모든 손님께 드리나요?`;
  return offer.words ? `「${words}」\n${asked}` : asked;
}

function askSubject(said: SaidOffer): string {
  const isDish = isSale(said);
  const asked = isDish ? '어느 메뉴인가요?' : '무엇을 알리나요?';
  const { fitting } = said.reading;
  const onlyOne = `이벤트에는 하나만 올릴 수 있어요. ${asked}`;
  // What is said of the others isn't sold.
  const isOfSeveral = isDish && dishesIn(said.words, fitting).filter(({ isPart }) => !isPart).length > 1;
  const again = isOfSeveral || fitting.length === 1 ? '아래에서 메뉴를 골라 주세요.' : onlyOne;
  return `「${wholeOf(said)}」, ${said.wasAsked ? again : isOfSeveral ? onlyOne : asked}`;
}

/** What is still to be asked; null where nothing is open. */
export function questionOf(said: SaidOffer): Question | null {
  const { open, beside } = said;
  if (open === '') return null;
  const typed = TYPED[open];
  const text = beside?.text ?? (typed ?? { ask: open === 'about' ? askSubject : askPrice }).ask(said);
  return { text, answers: choicesOf(said).map(({ label }) => label), example: typed?.example ?? '' };
}

/** The question after an answer that hasn't settled it: once more, and then the words anew. */
export const askOnceMore = (said: SaidOffer): SaidOffer =>
  said.open !== 'anew' && said.wasAsked ? sayAnew(said) : { ...said, wasAsked: true };
