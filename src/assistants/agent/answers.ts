import { industryOfName } from '@/core/industries/findIndustry';
import { IS, POLITE } from '@/core/text/polite';
import { isRemark } from '@/core/text/remark';
import { NO } from '@/core/text/yesAndNo';
import { amountsIn } from '@/core/values/amountsIn';
import { AMOUNT, DISCOUNT, REDUCTION, TAKES_OFF } from '@/core/values/money';
import { NATIVE_COUNT } from '@/core/values/numerals';
import { readAnswer } from '@/eventForm/offer/answer';
import { giftIn } from '@/eventForm/offer/giftIn';
import { saysNothingBeside } from '@/eventForm/offer/readOffer';
import { isCondition } from '@/eventForm/offer/saidOffer';
import { withHoursInFigures } from '../said/hours';
import { isWholeAddress, namesPlace } from '../said/places';
import type { Fact } from './factNames';

/** "아니요, 행운떡집이요" */
export const REFUSES = new RegExp(`^${NO}[\\s,.]+`);

/** The advertiser leaves the answer to the agent. */
export const VAGUE = /알아서|대충|적당히|아무거나|맡겨|모르겠/;

/** "ㅋㅋㅋㅋ", "?" */
const hasWords = (text: string): boolean => /[가-힣a-z\d]/i.test(text);

const QUESTION =
  /(?:^|\s)(?:뭐|뭘|무엇|무슨|어떤|어떻게|어디(?!서나|든)|어느|왜|언제(?!나)|몇|얼마)(?:.*)(?:요|까|죠|지)\s*[?？]?$|[?？]\s*$/;
const FIGURE = new RegExp(
  String.raw`^(?:[\d,.\s만천원%]+|${AMOUNT}|(?:${NATIVE_COUNT}|\d+)\s*(?:개|가지|종류))${POLITE}?[.!]*$`,
);
const KIND = new RegExp(String.raw`^${REDUCTION}${POLITE}?[\s.!]*$`);
/** "11시부터 9시까지 해요" */
const HOURS = new RegExp(
  String.raw`^(?:\S+\s)?\d{1,2}시.*\d{1,2}시(?:까지)?(?:만)?\s*(?:해요|합니다|${POLITE})?[\s.!]*$`,
);
/** "3,000원에 팔아", "2,000원 싸게요", "반값" */
const OFFER = new RegExp(
  String.raw`^${AMOUNT}(?:에|으로|부터|이상|\s*(?:${TAKES_OFF}|싸))|^(?:${REDUCTION}|공짜|무료|\d\s*\+\s*\d|${DISCOUNT}(?:\s*${REDUCTION})?)${POLITE}?[\s.!]*$`,
);
/** "맛있어요", "팔아요", "드립니다": a shop and a thing have names, and a name is no sentence. */
const SENTENCE = new RegExp(
  String.raw`(?:\s중(?:${IS}|입니다)|(?<!입)니다|[세해줘돼네려져]요|[할갈줄]게요|거든요|잖아요|는데요?|죠|[었았였했겠뀌쉬띄뛰]어요)[\s.!]*$`,
);
/** Fish end like verbs: 연어, 장어. */
const PREDICATE = /(?![연장문북복방홍민농전붕청숭]어)([가-힣])[아어]요[\s.!]*$/;

/** "좋아요" says something, and "온드레비아요" names somebody: verbs end in a consonant before 아요. */
function isSentence(answer: string): boolean {
  const text = answer.replace(/(?:라고|로)\s*(?:합니다|해요|불러요|해\s?주세요|할게요)[\s.!]*$/, '');
  const stem = PREDICATE.exec(text)?.[1];
  return SENTENCE.test(text) || (stem !== undefined && (stem.charCodeAt(0) - 0xac00) % 28 > 0);
}

const IS_THERE = /에\s*(?:있|위치)\S*[\s.!]*$/;

const TEXTS: readonly Fact[] = ['title', 'copywrite', 'introduce', 'benefit'];
const SOUNDS_SAID = /(?:요|네|고|든|까|대로|게나|해|나|지|죠|서)[\s.!~…]*$/;

/**
 * "바빠서요", "생각이 안 나네": what is short, sounds spoken and names nothing that a shop sells or gives is more often said to
 * the agent than to customers.
 */
const saysLittle = (text: string): boolean =>
  text.split(/\s+/).length <= 3 &&
  SOUNDS_SAID.test(text) &&
  !/\d/.test(text) &&
  industryOfName(text) === null &&
  giftIn(text) === '';

const NAMES: readonly Fact[] = ['businessName', 'productName', 'host', 'organizer'];

/** "그런 건 없어요", "할인은 없습니다", but not "말이 필요 없어요". */
const HAS_NONE = /^(?:\S+\s+)?(?:\S*[은는도건]\s+)?없(?:어요?|습니다|음|는데요?|네요|을\S*)[\s.!]*$/;

/** "나중에 정할게요", "패스", "잠깐만요" */
const LATER = /나중|모르|몰라|아직|패스|건너|넘어(?!서)|글쎄|딱히|잠[깐시]/;
/** "방금 말씀드렸어요", "하나만 골라 주세요" */
const OF_TALK = /말[한했씀]|물어|추천|골라|정해/;

/** "평일만" limits an offer, and "우동만" is a shop. "오직너만" may be either. */
export const mayLimit = (fact: Fact, text: string): boolean =>
  NAMES.includes(fact) && isCondition(readAnswer(text).words) && industryOfName(text) === null;

/** "더 좋아졌어요" may be said to customers as well as to the agent. */
const mayBeText = (text: string): boolean =>
  ![LATER, OF_TALK, VAGUE, REFUSES, HAS_NONE].some((shape) => shape.test(`${text} `)) && !asksAgain(text);

export type Judgement = 'value' | 'remark' | 'unsure';

/**
 * Whether words say what a fact is, or are a question or a remark of their own. A text for customers may ask something as
 * well: then nobody but its advertiser can tell.
 */
export function judge(fact: Fact, text: string): Judgement {
  const isName = NAMES.includes(fact);
  if (HOURS.test(withHoursInFigures(text)) && fact !== 'target' && fact !== 'method') return 'remark';
  // "두 개 사면 반값" and "전부 다요" name no dish, and "할인이요" tells customers nothing.
  if (
    fact === 'productName'
      ? saysNothingBeside(readAnswer(text).name) ||
        amountsIn(text).length > 0 ||
        giftIn(text) !== '' ||
        isCondition(text) ||
        /없고/.test(text)
      : fact === 'copywrite' && KIND.test(text)
  )
    return 'remark';
  if (isName && isWholeAddress(text)) return 'remark';
  // "온라인으로만 팔아요" is no place, and "정자동에 있어요" is one.
  if (fact === 'adress' && !namesPlace(text) && !IS_THERE.test(text) && isSentence(text)) return 'remark';
  if (
    !hasWords(text) ||
    (isRemark(text) && !(TEXTS.includes(fact) && mayBeText(text))) ||
    (fact !== 'target' && HAS_NONE.test(text)) ||
    ((isName || fact === 'title') && FIGURE.test(text))
  )
    return 'remark';
  if (isName) return [QUESTION, OFFER].some((shape) => shape.test(text)) || isSentence(text) ? 'remark' : 'value';
  return QUESTION.test(text) || (TEXTS.includes(fact) && (isRemark(text) || saysLittle(text))) ? 'unsure' : 'value';
}

/** "못 들었어요", "다시 말해 주세요", or no word at all. */
export const asksAgain = (text: string): boolean =>
  !hasWords(text) ||
  (isRemark(text) && /다시\s*(?:한\s*번\s*)?(?:말|얘기|물어)|한\s*번\s*더|[못안]\s*들|뭐라고/.test(text));

/** "이대로 보여 주세요", "빨리 올려 주세요" */
const REQUESTS = /^[이그]대로|(?:보여|적어|올려|넣어|써|알려|도와)\s?(?:주(?:세요|실래요|면\s?돼요)|줘요?)[\s.!]*$/;

/** Whether only the agent is meant: "사진은 어떻게 올려요?" */
export const isForAgent = (text: string): boolean => REQUESTS.test(text) || QUESTION.test(text);

const SEEKS = [
  /(?:^|\s)(?:뭐|뭘|무엇|무슨|어떤|어떻게|어디|어느|왜|언제|몇|얼마).*[?？]\s*$/,
  /(?:^|\s)(?:어떻게|어디서?|왜|얼마나?)\s(?!.*[도든]\s).*(?:[아어해돼야니냐까죠]|[아어해돼나가]요)[\s.!]*$/,
  /(?:^|\s)(?:있|없)(?:어|나|니|을까)요?\s*[?？]\s*$/,
  /(?<!고\s?)(?:알려|찾아|가르쳐|추천해|소개해)\s?(?:줘|줄래|줄\s수)\S*\s*$|(?:찾아|추천해)\s?주(?:세요|실)\S*\s*$/,
];

/** "포인트는 어떻게 받아?", "갈 만한 카페 알려줘": nobody tells their own shop like this. */
export const isSeeking = (text: string): boolean => !isRemark(text) && SEEKS.some((shape) => shape.test(text));

/** "배달은 안 해요", "저녁에는 안 해요", but not "그건 안 해요" */
export const leavesOut = (text: string): boolean =>
  /\S(?:[은는엔도]|에)\s(?:\S+\s)?안\s?[하해할합되돼됩]/.test(text) && !isRemark(text);

/** "할인은 없어요", "나중에 정할게요" */
export const passesBy = (text: string): boolean =>
  isRemark(text) || LATER.test(text) || /없[어는이습]|안\s?[하해할합]|않/.test(text);
