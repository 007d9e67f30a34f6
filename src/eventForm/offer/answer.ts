import { industryCalled, industrySelling } from '@/core/industries/findIndustry';
import { isRemark } from '@/core/text/remark';
import { mayEndInVerb } from '@/core/text/verbs';
import { AS_TOLD, withoutEnding } from '@/core/text/withoutEnding';
import { NO, YES } from '@/core/text/yesAndNo';
import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import { COUNTERS, COUNTS_ALONE } from '@/core/values/numerals';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { Offer } from './offer';
import { soldIn } from './offerOf';
import { readOffer, saysNothingBeside } from './readOffer';
import { limits } from './saidOffer';

/** "아 염색이요", "잠깐만요 4천원이요", "아니요, 8만원이요", "그거 말고 두피케어요" */
const REFUSES = new RegExp(`^(?:(?:아(?=\\s)|잠[깐시]만요?(?=\\s|,)|${NO}|그[게거건]\\s?(?:${NO}|말고요?))[\\s,.]*)+`);
/** "메뉴는 아메리카노예요" */
const LABEL = /^(?:(?:메뉴|상품)(?:명|\s?이름)?|이름)[은는]\s+/;
/** "4천원이라니까요", "만원이라고요", but not "해드리려고요" */
const INSISTS = /(?:(?<![을할줄팔])[라다]고|니까)요[\s.!]*$/;
/** "2만원이라고 했는데요", "2만원이라고 말씀드렸잖아요" */
const REMINDS = /이?[라다]고\s?(?:했|말했|말씀\s?드렸|그랬)(?:는데|잖아|거든|어)?요[\s.!]*$/;
/** "네, 점심에만요", but not "네 개에 만원이요" */
const BEGINS_WITH_YES = new RegExp(
  `^(?:(?:(?!네\\s${COUNTERS}${COUNTS_ALONE})${YES}|맞[아다습]\\S*|그래요?|그리고|또|근데|그런데|그러니까|참|음+|잠깐|[그이][거건])[\\s,.!]+)+`,
);
/** Behind a condition they say it to the agent alone: "평일만 해당돼요", "주말에만 드린다고요". */
const COUNTS = /(?<=만)\s*(?:해요|돼요|해당\S*|적용\S*|가능\S*|드[려리린]\S*)[\s.!]*$/;

/** What somebody says to a question about their offer. */
export interface Answer {
  /** Without what only answers: "맞아요 예약한 사람만요". */
  told: string;
  /** What it names, if it names one thing and no more. */
  name: string;
  /** As customers may read it: "평일만", "쿠키 드려요". */
  words: string;
  /** Whether it puts right what was said before. */
  isCorrected: boolean;
}

export function readAnswer(sentence: string): Answer {
  const text = normalizeText(sentence);
  const told = text.replace(REFUSES, '').replace(BEGINS_WITH_YES, '').replace(REMINDS, '');
  const condition = told.replace(COUNTS, '');
  const nameOf = (words: string) => withoutEnding(words.replace(AS_TOLD, '')).replace(/[\s.!]+$/, '');
  return {
    told,
    name: nameOf(told.replace(LABEL, '')),
    words: mayEndInVerb(condition) ? condition : nameOf(condition),
    isCorrected: REFUSES.test(text) || INSISTS.test(text) || REMINDS.test(text),
  };
}

/** "소금빵이요", "손만두": the thing that an answer names. A trade is none. */
export function thingIn({ told, name: said }: Answer, menus: readonly KioskMenu[]): KioskMenu | null {
  // "염색만요"
  const only = said.replace(/만$/, '');
  const name = industrySelling(only) === null ? said : only;
  const [named] = dishesIn(name, menus);
  const [dish, ...sizes] = named?.dishes ?? [];
  if (dish && sizes.length === 0 && named?.length === name.length) return dish;
  const [first = '', last = first, ...more] = name.split(' ');
  // "소금빵은 공짜예요" says something of it, "라떼도요" adds one, and "삶은 달걀이요" names one.
  const isTopic = /[은는이가도]$/.test(first) && industrySelling(first.slice(0, -1)) !== null;
  const isThing = name !== told && more.length === 0 && !isTopic && industrySelling(last) !== null;
  return isThing && industryCalled(name) === null ? { id: '', name, unitPrice: null } : null;
}

/** "펌만요" where the kiosk sells a "디지털펌" and a "볼륨펌". */
export function kindsIn({ name }: Answer, menus: readonly KioskMenu[]): KioskMenu[] {
  const kind = name.replace(/(?<=.)만$/, '');
  const isKind = kind.length === 1 && industrySelling(kind) !== null;
  return isKind ? menus.filter((dish) => dish.name.endsWith(kind)) : [];
}

/** The one figure of an answer that says nothing besides: "20%요", "칼국수 6천원에 드려요". */
export function figureIn({ words }: Answer, sold: KioskMenu | null): SaidAmount | null {
  const [figure, ...others] = amountsIn(words);
  const isOther = figure && ['former', 'beside', 'raisedBy', 'loweredBy'].includes(figure.role);
  if (!figure || others.length > 0 || isOther) return null;
  const { offer } = readOffer(words, [], sold ?? { id: '', name: '', unitPrice: null }, true);
  return offer.words === '' ? figure : null;
}

/** What is said to the agent, and limits nobody: "잠깐만요", "질문 하나만요", "감사합니다", "언제 올라가나요?" */
export const isAside = (words: string): boolean =>
  saysNothingBeside(words) || isRemark(`${words} 해요`) || /(?:(?<![끝만어])나요|까요|[?？])$/.test(words);

/** Whether an answer names a condition and no more. "재료 소진되면 끝나요" may only be good to know. */
export const isLimit = (words: string): boolean =>
  amountsIn(words).length === 0 && limits(words) && !mayEndInVerb(words) && !isAside(words);

const REDUCES = new RegExp(REDUCTION);
/** Around the price that was asked for: "원래 3천원이에요". */
const IS_REGULAR = /^(?:(?:원래|정가|정상가|기존|보통|가격)[은는이가]?\s*)*(?:인데요?|이고요?)?$/;

/** The regular price that an answer names, and nothing besides. "4천원에 드려요" may as well say what is paid. */
export function regularIn({ told, isCorrected }: Answer, sold: KioskMenu): { regular: number; isSure: boolean } | null {
  const [said, ...others] = amountsIn(told);
  const isPrice = said !== undefined && others.length === 0 && ['open', 'former', 'either'].includes(said.role);
  if (!isPrice || REDUCES.test(told) || readOffer(told, [], sold, true).offer.words !== '') return null;
  const around = told.slice(0, said.index) + told.slice(said.index + said.length);
  const rest = withoutEnding(around.replace(sold.name, '').replace(/^[은는이가\s]+/, '')).trim();
  return { regular: said.figure, isSure: said.role === 'former' || (!isCorrected && IS_REGULAR.test(rest)) };
}

/** "원래 9천원이에요" behind "칼국수 8천원" says from which price that is reduced; a kiosk tells its price itself. */
export function fromFormer(offer: Offer, answer: Answer): Offer | null {
  const sold = soldIn(offer);
  const named = sold?.name && amountsIn(answer.told)[0]?.role === 'former' ? regularIn(answer, sold) : null;
  if (!sold || !named || sold.id) return named && offer;
  const { unitPrice: paid } = sold;
  const isReduced = offer.who === 'all' && !offer.off && paid !== null && paid < named.regular;
  return { ...offer, about: { item: sold.name, regular: named.regular }, ...(isReduced && { off: { paid } }) };
}
