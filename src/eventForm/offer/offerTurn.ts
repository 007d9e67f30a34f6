import { industryCalled, industrySelling } from '@/core/industries/findIndustry';
import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { wonText } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { CommunityTypeId } from '../communityTypes';
import type { RegistrationForm } from '../formFields';
import { announcedIn } from '../prefill/announcement';
import type { Offer } from './offer';
import { offerOf, priceUnder, tellOffer } from './offerOf';
import { type Reading, readOffer } from './readOffer';

/** What an owner has said of one offer so far. */
export interface SaidOffer {
  /** Each answer goes into these words, and they are read anew. */
  words: string;
  /** What the form offered before them. */
  former: Offer;
  /** What they are about, once their owner has said so. */
  picked: KioskMenu | null;
  reading: Reading;
  /** What is to be asked; beside what a reading leaves open, the name of another dish, and an offer that was misread. */
  open: Reading['open'] | 'name' | 'anew';
  /** What counts; null while somebody could pay another price than was meant. A regular price may follow later. */
  offer: Offer | null;
  /** Whether it tells what customers are given, and no price. */
  isGift?: boolean;
  /** Which kind of news it is, where nothing is sold. */
  communityType?: CommunityTypeId;
}

type Words = Pick<SaidOffer, 'words' | 'former' | 'picked'>;
type Menus = readonly KioskMenu[];

const NEWS: [label: string, said: RegExp, type: CommunityTypeId][] = [
  ['가게 소식', /소식|공지|안내/, 'notice'],
  ['구인', /구인|채용|직원|알바|아르바이트/, 'hiring'],
  ['모임', /모임|행사|수업/, 'meeting'],
];
const FOR_ALL = '네, 모든 손님';
const FOR_SOME = '일부 손님만';

const TAKES_NOTHING_OFF = /^(?:할인|세일)[은도을]?\s*(?:없|안\s?[하할해])|^(?:그냥\s*)?정가(?:로|대로|에)/;
const AGREES = /^(?:네|예|응|넵|맞[아습]|그래|좋아)/;
/** "할인 안 할래요" agrees to a price at which nothing is taken off. */
const AGREES_AT_REGULAR = new RegExp(`${AGREES.source}|${TAKES_NOTHING_OFF.source}`);
const REFUSES = /^(?:아(?=\s)|아니\S*|아뇨)[\s,.]*/;
const ENDING =
  /(?:\s*(?:(?<![볶구])이요|요|이에요|예요|입니다|이?라고요|으?로\s*(?:할게요|해\s?주세요|바꿀게요|바꿔\s?주세요)))?[\s.!]*$/;
const withoutEnding = (text: string): string => text.replace(ENDING, '');
/** The end of an answer that customers needn't read: "학생만 반값이에요". */
const FOR_AGENT = /(?:이요|이에요|예요|입니다)[\s.!]*$/;

const soldIn = ({ about }: Offer): KioskMenu | null => {
  if ('dish' in about) return about.dish;
  return 'item' in about && (about.item || about.regular)
    ? { id: '', name: about.item, unitPrice: about.regular }
    : null;
};
const nameOf = (offer: Offer): string => soldIn(offer)?.name ?? '';

/** What customers are given, in so many words: "두 개 사면 쿠키 드려요", "3만원 이상 쓰시면 음료 무료". */
export function giftIn(text: string): string {
  const figures = amountsIn(text);
  if (figures.some(({ role }) => role !== 'beside')) return '';
  const rest = figures.reduceRight(
    (left, { index, length }) => left.slice(0, index) + left.slice(index + length),
    text,
  );
  // Whatever is named here is given, and not sold.
  return readOffer(rest, [], { id: '', name: '', unitPrice: null }, true).offer.words && text;
}

/** Whether words say on whom or on what an offer depends: "학생만", "두 개 사면", but not "냉면". */
export const isCondition = (words: string): boolean => readOffer(`${words} 10%`, []).offer.who === 'some';

/** An offer for some stands beside what all others pay, and a gift beside both. */
function besideFormer(offer: Offer, former: Offer): Offer {
  if (nameOf(former) !== '' && nameOf(former) !== nameOf(offer)) return offer;
  const { off = former.off, who, words } = offer;
  const isForSome = who === 'some' || former.who === 'some';
  const lines = [former.words, words.replace(FOR_AGENT, '')].filter(Boolean).join('\n');
  return { ...offer, ...(off !== undefined && { off }), who: isForSome ? 'some' : 'all', words: lines };
}

/** Whether some words name the discount that is known already, or the price that comes of it. */
function repeats(words: string, { about, off }: Offer): boolean {
  const regular = 'item' in about ? about.regular : 'dish' in about ? about.dish.unitPrice : null;
  const { rate, paid } = (regular && priceUnder(off, regular)) || {
    rate: off && 'percent' in off ? off.percent : null,
    paid: null,
  };
  return amountsIn(words).some(({ role, figure }) => figure === (role === 'rate' ? rate : paid));
}

const settled = (said: Words, reading: Reading, offer: Offer): SaidOffer => ({
  ...said,
  reading,
  open: '',
  offer: besideFormer(offer, said.former),
});

function read(said: Words, menus: Menus): SaidOffer {
  const { words, former, picked } = said;
  const reading = readOffer(words, menus, picked ?? soldIn(former), picked !== null);
  const { open, offer, fitting } = reading;
  const isNews = announcedIn(words) !== '';
  // "두 개 사면 쿠키 드려요" sells no cookies.
  const isGift = !isNews && giftIn(words) !== '' && (offer.off === undefined || amountsIn(words).length > 0);
  if (isGift && nameOf(former) !== '') {
    return { ...settled(said, reading, { about: former.about, who: 'all', words, by: 'said' }), isGift };
  }
  // "학생만 반값" is said of whatever is sold.
  const isOfAny = open === 'about' && offer.who === 'some' && fitting.length === 0 && !isNews;
  if (open !== '' && open !== 'regular' && !isOfAny) {
    // Nobody can say yes to a figure that may mean anything.
    return { ...said, reading, open: open === 'price' && priceOf(offer) === '' ? 'anew' : open, offer: null };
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
    ...settled(said, reading, isOfAny ? { ...offer, about: former.about, words } : offer),
    open: isOfAny ? '' : open,
    isGift,
  };
}

const labelOf = ({ name, unitPrice }: KioskMenu): string =>
  [name, unitPrice && wonText(unitPrice)].filter(Boolean).join(' · ');
const priceOf = (offer: Offer): string => tellOffer({ ...offer, words: '', who: 'all' });

/** All others pay what they paid before. */
const forSome = ({ reading, former }: SaidOffer, words: string): Offer => ({
  ...reading.offer,
  off: former.off ?? null,
  who: 'some',
  words,
});

interface Choice {
  label: string;
  /** By which the same is known aloud. */
  said?: RegExp;
  take: (menus: Menus) => SaidOffer;
}

function choicesOf(said: SaidOffer): Choice[] {
  const { reading, open } = said;
  const { offer, others, fitting } = reading;
  if (open === 'about') {
    const named = 'item' in offer.about && announcedIn(said.words) === '' ? offer.about.item : '';
    const item = fitting.some(({ name }) => name === named) ? '' : named;
    return [
      ...fitting
        .filter(({ name }) => name)
        .map((dish) => ({
          label: labelOf(dish),
          take: (menus: Menus) => read({ ...said, picked: dish }, menus),
        })),
      ...(item
        ? [
            {
              label: `새 메뉴 「${item}」`,
              said: /^새/,
              take: (menus: Menus) => read({ ...said, picked: { id: '', name: item, unitPrice: null } }, menus),
            },
          ]
        : []),
      {
        label: fitting.length + item.length > 0 ? '다른 메뉴' : '메뉴·상품',
        said: /^(?:다른|메뉴|상품|할인)/,
        take: () => ({ ...said, open: 'name' }),
      },
      ...NEWS.map(([label, shape, communityType]) => ({
        label,
        said: shape,
        take: () => ({
          ...settled(said, reading, { ...offer, about: { news: said.words }, words: '' }),
          communityType,
        }),
      })),
    ];
  }
  if (open !== 'price') return [];
  const regular = soldIn(offer)?.unitPrice ?? 0;
  const isReduced = (priceUnder(offer.off, regular)?.paid ?? regular) < regular;
  const atRegular: Choice = {
    label: `할인 없음 · ${wonText(regular)}`,
    said: TAKES_NOTHING_OFF,
    take: () => settled(said, reading, { ...offer, off: null, words: '' }),
  };
  return [
    { label: FOR_ALL, said: isReduced ? AGREES : AGREES_AT_REGULAR, take: () => settled(said, reading, offer) },
    {
      label: FOR_SOME,
      said: /^일부/,
      take: () => (offer.words ? settled(said, reading, forSome(said, offer.words)) : { ...said, open: 'who' }),
    },
    ...others.map((other) => ({ label: priceOf(other), take: () => settled(said, reading, other) })),
    ...(isReduced ? [atRegular] : []),
  ];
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

/** Asks whether an offer counts that was only carried over. */
const unsure = (said: SaidOffer, offer: Offer): SaidOffer => ({
  ...said,
  former: { ...said.former, off: null, who: 'all', words: '' },
  reading: { ...said.reading, offer },
  open: 'price',
  offer: null,
});

/** The words about this dish. Without a kiosk a price belongs to what it was said of, until its owner says otherwise. */
function readAbout(dish: KioskMenu, words: string, former: Offer, menus: Menus): SaidOffer {
  if (dish.id || !('item' in former.about)) return read({ words, former, picked: dish }, menus);
  const { item, regular } = former.about;
  const about = { item: dish.name, regular };
  const said = read({ words, former: { ...former, about }, picked: { ...dish, unitPrice: regular } }, menus);
  const isCarried = item !== '' && item !== dish.name && regular !== null;
  return isCarried && said.offer ? unsure(said, said.offer) : said;
}

/** "아 염색이요" behind "파마 8만원이요": whether the price is that of both, only their owner knows. */
function aboutOther(last: SaidOffer, dish: KioskMenu, menus: Menus): SaidOffer {
  const name = nameOf(last.reading.offer);
  const words = name ? last.words.replace(name, dish.name) : `${dish.name} ${last.words}`;
  const said = readAbout(dish, words, last.former, menus);
  const isMeant = name === '' || last.reading.fitting.some(({ id }) => id === dish.id);
  return said.offer && !isMeant ? unsure(said, said.offer) : said;
}

/** "아니 20%요": the words with this figure in the place of the last one of its kind. */
function withFigure(words: string, text: string): string | null {
  const [figure, ...others] = amountsIn(text);
  if (!figure || others.length > 0) return null;
  const end = figure.index + figure.length;
  if (withoutEnding(text.slice(0, figure.index) + text.slice(end)).trim() !== '') return null;
  const isAlike = ({ role }: SaidAmount) => role !== 'beside' && (role === 'rate') === (figure.role === 'rate');
  const former = amountsIn(words).findLast(isAlike);
  const said = text.slice(figure.index, end);
  return former ? words.slice(0, former.index) + said + words.slice(former.index + former.length) : '';
}

/** What an answer makes of the open offer; null where it says nothing of it. */
function answerTo(said: SaidOffer, text: string, menus: Menus): SaidOffer | null {
  const choices = choicesOf(said);
  const figures = amountsIn(text).map(({ figure }) => figure);
  const isRepeated = figures.every((won) => amountsIn(said.words).some(({ figure }) => figure === won));
  const choice =
    choices.find(({ label }) => label === text) ?? choices.find((one) => isRepeated && one.said?.test(text));
  if (choice) return choice.take(menus);
  const { open, reading, words } = said;
  const [figure] = figures;
  const sold = soldIn(reading.offer);
  if (open === 'about' || open === 'name') {
    const [only, ...others] = reading.fitting;
    const part = withoutEnding(text);
    const [partly, ...more] = reading.fitting.filter(({ name }) => name.includes(part));
    const isOnly = AGREES.test(text) && others.length === 0;
    const dish = (isOnly && only) || (more.length === 0 && partly) || thingNamed(text, menus);
    if (dish) return aboutOther(said, dish, menus);
    return open === 'name' && !figure
      ? aboutOther(said, { id: '', name: withoutEnding(text), unitPrice: null }, menus)
      : null;
  }
  if (open === 'regular' && figure && sold) return read({ ...said, picked: { ...sold, unitPrice: figure } }, menus);
  if (open === 'who') {
    return settled(said, reading, forSome(said, `${withoutEnding(text)} ${words}`));
  }
  if (open === 'anew' && figure) return read({ ...said, words: text, picked: sold }, menus);
  return open === 'price' && REFUSES.test(text) && !figure ? { ...said, open: 'anew' } : null;
}

/** What a short word behind an offer changes of it: its figure, its dish, or whom it is for. */
function amended(last: SaidOffer, text: string, isCorrected: boolean, menus: Menus): SaidOffer | null {
  const words = isCorrected || last.offer === null ? withFigure(last.words, text) : null;
  if (words) return read({ ...last, words }, menus);
  // "20% 할인, 첫 방문이시면" can't be mended by "8만원이요".
  if (words === '' && last.reading.offer.words !== '') return { ...last, open: 'anew', offer: null };
  if (amountsIn(text).length > 0) return null;
  const dish = thingNamed(text, menus);
  if (dish) return aboutOther(last, dish, menus);
  const who = withoutEnding(text);
  if (
    who === FOR_SOME ||
    giftIn(who) !== '' ||
    !isCondition(who) ||
    who.split(' ').length > 3 ||
    amountsIn(last.words).length === 0
  )
    return null;
  return settled(last, last.reading, forSome(last, `${who} ${last.words}`));
}

const saysOffer = (text: string, { offer }: Reading): boolean => {
  const figures = amountsIn(text);
  if (figures.length === 0) return offer.words !== '' || offer.off !== undefined;
  return figures.some(({ role }) => role !== 'beside') || announcedIn(text) !== '' || giftIn(text) !== '';
};

interface Known {
  form: RegistrationForm;
  menus: Menus;
  /** What its owner has called what is sold, in a field or by a label. */
  named?: string;
  /** What was said last, open or not. */
  last: SaidOffer | null;
}

/** What a sentence says of the offer, beside what was said before; null where it says nothing of it. */
export function hearOffer(sentence: string, { form, menus, named, last }: Known): SaidOffer | null {
  const text = normalizeText(sentence);
  if (named) {
    const words = normalizeText(`${named} ${text}`);
    const [first] = dishesIn(named, menus);
    const dish = thingNamed(named, menus) ?? { id: '', name: named, unitPrice: null };
    // Of two sizes its owner chooses.
    return first && !dish.id
      ? read({ words, former: offerOf(form), picked: null }, menus)
      : readAbout(dish, words, offerOf(form), menus);
  }
  const answer = last?.open ? answerTo(last, text, menus) : null;
  if (answer) return answer;
  const told = text.replace(REFUSES, '');
  const changed = last && told ? amended(last, told, told !== text, menus) : null;
  if (changed) return changed;
  const former = last && told !== text ? last.former : offerOf(form);
  const said = read({ words: told, former, picked: null }, menus);
  if (!saysOffer(told, said.reading)) return null;
  // "정가가 4천원이에요" says nothing of the price that is still open.
  const isMore = last?.open === 'price' && said.offer !== null && said.reading.offer.off === undefined;
  if (!isMore) return said;
  const picked = said.offer && nameOf(said.offer) ? soldIn(said.offer) : last.picked;
  return read({ ...last, words: `${last.words}, ${told}`, picked }, menus);
}

/** What words say that speak of the event and of nothing else, as its title does. `former` is what it offers without them. */
export const hearTitle = (title: string, former: Offer, menus: Menus): SaidOffer =>
  read({ words: normalizeText(title), former, picked: null }, menus);

export interface Question {
  text: string;
  /** What its buttons say; each is an answer. */
  answers: string[];
}

/** What is still to be asked; null where nothing is open. */
export function questionOf(said: SaidOffer): Question | null {
  const answers = choicesOf(said).map(({ label }) => label);
  const { offer } = said.reading;
  switch (said.open) {
    case '':
      return null;
    case 'about':
      return { text: '무엇을 알리나요?', answers };
    case 'name':
      return { text: '어떤 메뉴인가요? 메뉴 이름을 말씀해 주세요.', answers };
    case 'price':
      return { text: `${priceOf(offer)}, 모든 손님께 맞나요?`, answers };
    case 'who':
      return { text: '어떤 손님께 드리나요? 「첫 방문 손님」처럼 말씀해 주세요.', answers };
    case 'regular':
      return { text: `${nameOf(offer)}의 정가가 얼마인가요?`, answers };
    case 'anew':
      return { text: '그러면 누구에게 얼마에 드리는지 다시 말씀해 주세요.', answers };
  }
}
