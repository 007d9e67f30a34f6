import { POLITE } from '@/core/text/polite';
import { isRemark } from '@/core/text/remark';
import { AMOUNT, DISCOUNT, HALF_PRICE, RATE, rateIn, wonOf, wonText } from '@/core/values/money';
import { isMissing } from '@/core/values/read';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { givesAway } from '@/eventForm/offer/freeProduct';
import { isConditional, promiseIn } from '@/eventForm/offer/offerConditions';
import { ABOUT_ADVERTISING } from '../said/offer';
import { withoutEnding } from './facts';

type Told = Partial<Pick<RegistrationForm, 'copywrite' | 'benefit'>>;

export const isGathering = ({ eventKind }: Pick<RegistrationForm, 'eventKind'>) => eventKind === 'community';

const linesFor = (known: RegistrationForm): string[] =>
  (isGathering(known) ? known.benefit : known.copywrite.split('\n')).filter((line) => !isMissing(line));

const asLines = (lines: string[], known: RegistrationForm): Told =>
  isGathering(known) ? { benefit: ensureBenefitFive(lines) } : { copywrite: lines.join('\n') };

const SUM = new RegExp(AMOUNT);
const CLAUSE_ENDS = /(?<=[,.!요]|니다|이고|[는인]데)\s+/;
const NAMES_FEE = /참[가여]비|회비(?!빔)/;

/** "독서 모임 열어요, 참가비는 5천원" without its fee, which would pass for a price; null where it names none. */
export function withoutFee(sentence: string): string | null {
  const parts = sentence.split(CLAUSE_ENDS);
  const others = parts.filter((part) => !(NAMES_FEE.test(part) && SUM.test(part)));
  return others.length < parts.length ? others.join(' ') || sentence : null;
}

/**
 * What taking part in a gathering costs, or a job pays: "참가비는 5천원", "시급 12,000원". A sum alone only puts right the one
 * that was told before.
 */
export function feeIn(said: string, known: RegistrationForm): string {
  if (!isGathering(known) || ABOUT_ADVERTISING.test(said)) return '';
  const parts = said.split(CLAUSE_ENDS).filter((part) => SUM.test(part));
  const fee = withoutEnding('benefit', parts.join(' '));
  const isOnlySum = fee !== '' && fee.replace(SUM, '').trim() === '';
  return isOnlySum ? (linesFor(known).findLast((line) => SUM.test(line)) ?? '').replace(SUM, fee) : fee;
}

/** "참가비는 6천원" and "참가비는 5천원" can't both be true. */
const isSameFee = (fee: string, line: string): boolean =>
  SUM.test(fee) && SUM.test(line) && fee.split(SUM)[0] === line.split(SUM)[0];

/**
 * What no price tells: customers read it in the feature of a sale, and among the benefits of a gathering. It is one more
 * line, or takes the place of the last where that was wrong.
 */
export function tellPromise(promise: string, known: RegistrationForm, isCorrected: boolean): Told {
  const told = linesFor(known);
  if (!promise || told.includes(promise)) return {};
  const others = told.filter((line) => !(isGathering(known) && isSameFee(promise, line)));
  const isOver = isCorrected && others.length === told.length && promiseIn(told.at(-1) ?? '') !== '';
  return asLines([...(isOver ? told.slice(0, -1) : others), promise], known);
}

const IS_MORE = /추가|쿠폰|적립|(?<!\S)더(?!\S)/;
/** "6만원 이상 쓰시면 쿠키 드려요" names no price. */
const PAID = new RegExp(`${AMOUNT}(?!\\s*(?:이상|어치|넘))`, 'g');

/** "첫 방문 손님만 6만원에 해드려요" says who gets what seemed to be for all; "학생은 20% 더" comes on top of it. */
export function narrowsOffer(promise: string, { salePercent, salePrice }: RegistrationForm): boolean {
  if (!(Number(salePercent) > 0) || IS_MORE.test(promise)) return false;
  const amounts = promise.match(PAID) ?? [];
  return rateIn(promise) === Number(salePercent) || amounts.some((amount) => wonOf(amount) === wonOf(salePrice));
}

const ONLY_SOME = new RegExp(
  `^(.*[^\\s일말]만)(?:\\s*(?:해당|가능|적용|돼요|됩니다|(?:해\\s?)?드려요)\\S*)?${POLITE}?[\\s.!]*$`,
);

/** "학생만요" behind a discount says whom it is for; "평일만요" may as well be when the shop is open. */
export function offerForSome(said: string, known: RegistrationForm): string {
  const who = ONLY_SOME.exec(said)?.[1] ?? '';
  const rate = Number(known.salePercent);
  const paid = wonOf(known.salePrice);
  if (isGathering(known) || !isConditional(who) || !(rate > 0)) return '';
  const isNamed = paid !== null && paid === wonOf(known.submissionMeta.ownerConfirmedFields.salePrice);
  return `${who} ${isNamed ? wonText(paid) : `${rate}% 할인`}`;
}

const ONLY_FIGURE = new RegExp(`^(?:(${AMOUNT})|(${DISCOUNT}))(?:으?로)?${POLITE}?[\\s.!]*$`);

/**
 * "아니 8천원이요" behind "점심에만 7천원에 드려요" puts right that line, and no price for all. A rate that nobody calls
 * wrong may answer the question for the discount.
 */
export function rectifiedPromise(said: string, known: RegistrationForm, isCorrected: boolean): string {
  const [, amount, rate] = ONLY_FIGURE.exec(said) ?? [];
  const last = linesFor(known).at(-1) ?? '';
  const figure = amount ?? rate;
  const isAnswer = amount ? isMissing(known.originPrice) : !isCorrected;
  if (!figure || isAnswer || isGathering(known) || Number(known.salePercent) > 0 || !isConditional(last)) return '';
  const former = [...last.matchAll(amount ? PAID : new RegExp(DISCOUNT, 'g'))].at(-1);
  if (!former) return '';
  return last.slice(0, former.index) + figure + last.slice(former.index + former[0].length);
}

/** "소금빵 공짜로 드려요" passes for a gift until 소금빵 is what is sold: then it is a price, and no line of the feature. */
export function takeForPrice(productName: string | undefined, known: RegistrationForm): { said: string; form: Told } {
  const said = productName && linesFor(known).find((line) => givesAway(line, productName));
  if (!said) return { said: '', form: {} };
  const lines = linesFor(known).filter((line) => line !== said);
  return { said: `${said}, `, form: asLines(lines, known) };
}

/** "첫 방문 반값 취소할게요", "쿠키는 빼 주세요", but not "천원 빼 주세요". */
const TAKES_BACK = new RegExp(
  `(?:취소|삭제|지워|지울|없던\\s*(?:걸|일)|(?<!(?:${AMOUNT}|${RATE})[을를]?\\s*)빼\\s?(?:줘|주|고))\\S*(?:\\s*(?:주세요|줘요?))?[\\s.!]*$`,
);

/** The line for customers that a sentence takes back: the one that it speaks of, or the last. */
function findWithdrawn(sentence: string, known: RegistrationForm): string | undefined {
  const isFee = (line: string) => isGathering(known) && SUM.test(line);
  const lines = linesFor(known).filter((line) => promiseIn(line) !== '' || isFee(line));
  const words = sentence.replace(TAKES_BACK, '').split(/\s+/).filter(Boolean);
  const names = words.map((word) => word.replace(/(?<=..)[은는을를이가도]$/, ''));
  return (
    lines.findLast((line) => names.some((name) => line.includes(name))) ?? (isRemark(sentence) ? lines.at(-1) : '')
  );
}

const NAMES_DISCOUNT = new RegExp(`할인|세일|${HALF_PRICE}`);

/** "할인 안 할래요", "그냥 정가로 팔게요"; "중복 할인은 안 돼요" is for customers. */
const AT_FULL_PRICE =
  /^(?:(?:아니\S*|그냥|이번엔|오늘은)[\s,.]+)*(?:(?:할인|세일)[은도을]?\s*(?:안\s?[하할해]|없이|없[어던]|하지\s?[않말마])|(?:정가|원래\s*가격|제값)(?:으?로|에|대로)\s*(?:해|팔|할|받))/;

/** "정가로 팔던 거 반값에 드려요" */
const NAMES_FIGURE = new RegExp(`${AMOUNT}|${DISCOUNT}`);

interface TakenBack {
  form: Partial<RegistrationForm>;
  /** The line for customers that is gone. */
  withdrawn?: string;
}

/** What is left once a sentence has taken back a promise or the discount; null where it doesn't. `rest` names no text. */
export function takeBack(sentence: string, rest: string, known: RegistrationForm): TakenBack | null {
  const salePrice = known.originPrice;
  if (AT_FULL_PRICE.test(rest) && !NAMES_FIGURE.test(rest) && !isGathering(known)) {
    const promised = tellPromise(promiseIn(rest, known.productName), known, false);
    return { form: { ...promised, salePercent: '0', salePrice } };
  }
  if (!TAKES_BACK.test(sentence)) return null;
  const withdrawn = findWithdrawn(sentence, known);
  if (withdrawn) {
    const lines = linesFor(known).filter((line) => line !== withdrawn);
    return { form: asLines(lines, known), withdrawn };
  }
  if (!TAKES_BACK.test(rest)) return null;
  const isDiscount = NAMES_DISCOUNT.test(rest) && !isMissing(known.salePercent);
  return { form: isDiscount ? { salePercent: '0', salePrice } : {} };
}
