import { isRemark } from '@/core/text/remark';
import { amountsIn } from '@/core/values/amountsIn';
import { AMOUNT, HALF_PRICE } from '@/core/values/money';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { giftIn } from '@/eventForm/offer/giftIn';
import type { Offer } from '@/eventForm/offer/offer';
import { offerOf } from '@/eventForm/offer/offerOf';
import { readOffer, WITHOUT_DISCOUNT } from '@/eventForm/offer/readOffer';
import { REFUSES } from './answers';
import { ABOUT_ADVERTISING } from './extractAgentFields';
import { withoutEnding } from './facts';

type Guests = Partial<Pick<RegistrationForm, 'benefit'>>;

export const isGathering = ({ eventKind }: Pick<RegistrationForm, 'eventKind'>) => eventKind === 'community';

const SUM = new RegExp(AMOUNT);
const CLAUSE_ENDS = /(?<=[,.!요]|니다|이고|[는인]데)\s+/;
const NAMES_FEE = /참[가여]비|회비(?!빔)/;

/** "독서 모임 열어요, 참가비는 5천원" without its fee, which would pass for a price. */
export function withoutFee(sentence: string): string {
  const parts = sentence.split(CLAUSE_ENDS);
  return parts.filter((part) => !(NAMES_FEE.test(part) && SUM.test(part))).join(' ');
}

/**
 * What taking part in a gathering costs, or a job pays: "참가비는 5천원", "시급 12,000원". A sum alone only puts right the one
 * that was told before.
 */
function feeIn(said: string, known: RegistrationForm): string {
  if (ABOUT_ADVERTISING.test(said)) return '';
  const parts = said.split(CLAUSE_ENDS).filter((part) => SUM.test(part));
  const fee = withoutEnding('benefit', parts.join(' '));
  const isOnlySum = fee !== '' && fee.replace(SUM, '').trim() === '';
  return isOnlySum ? (known.benefit.findLast((line) => SUM.test(line)) ?? '').replace(SUM, fee) : fee;
}

/** "참가비는 6천원" and "참가비는 5천원" can't both be true. */
const isSameFee = (fee: string, line: string): boolean =>
  SUM.test(fee) && SUM.test(line) && fee.split(SUM)[0] === line.split(SUM)[0];

/** What the guests of a gathering are told of its fee and of what they get: one more line. */
export function tellGuests(sentence: string, known: RegistrationForm): Guests {
  const said = sentence.replace(REFUSES, '');
  const promise = withoutEnding('benefit', giftIn(said)) || feeIn(said, known);
  const told = known.benefit.filter(Boolean);
  if (!promise || told.includes(promise)) return {};
  return { benefit: ensureBenefitFive([...told.filter((line) => !isSameFee(promise, line)), promise]) };
}

/** "첫 방문 반값 취소할게요", "쿠키는 빼 주세요", but not "천원 빼 주세요". */
const TAKES_BACK = /(?:취소|삭제|지워|지울|없던\s*(?:걸|일)|빼\s?(?:줘|주|고))\S*(?:\s*(?:주세요|줘요?))?[\s.!]*$/;

/** The line that a sentence takes back: the one that it speaks of, or the last. */
function findWithdrawn(sentence: string, lines: readonly string[]): string {
  const words = sentence.replace(TAKES_BACK, '').split(/\s+/).filter(Boolean);
  const names = words.map((word) => word.replace(/(?<=..)[은는을를이가도]$/, ''));
  const named = lines.findLast((line) => names.some((name) => line.includes(name)));
  return named ?? (isRemark(sentence) ? (lines.at(-1) ?? '') : '');
}

const NAMES_DISCOUNT = new RegExp(`할인|세일|${HALF_PRICE}`);

/** "할인 안 할래요", "그냥 정가로 팔게요"; "중복 할인은 안 돼요" is for customers. */
const AT_FULL_PRICE =
  /^(?:(?:아니\S*|그냥|이번엔|오늘은)[\s,.]+)*(?:(?:할인|세일)[은도을]?\s*(?:안\s?[하할해]|없이|없[어던]|하지\s?[않말마])|(?:정가|원래\s*가격|제값)(?:으?로|에|대로)\s*(?:해|팔|할|받))/;

interface TakenBack {
  form: Guests;
  offer?: Offer;
  /** The line for customers that is gone. */
  withdrawn?: string;
}

/**
 * What is left once a sentence has taken back a promise or the discount; null where it doesn't. `rest` names no text, and
 * "취소할게요" alone speaks of the offer where that was told last.
 */
export function takeBack(
  sentence: string,
  rest: string,
  known: RegistrationForm,
  isOfferLast = false,
): TakenBack | null {
  const offer = offerOf(known);
  const isSale = !isGathering(known);
  const figures = amountsIn(sentence);
  const isPlain = figures.length === 0 && readOffer(rest, []).offer.off === undefined;
  if (isSale && isPlain && AT_FULL_PRICE.test(rest)) return { form: {}, offer: { ...offer, off: null } };
  if (!TAKES_BACK.test(sentence) || figures.some(({ role }) => role === 'takenOff')) return null;
  const lines = (isSale ? offer.words.split('\n') : known.benefit).filter(Boolean);
  const withdrawn = findWithdrawn(sentence, lines);
  if (!withdrawn && isSale && figures.length > 0 && WITHOUT_DISCOUNT.test(sentence))
    return { form: {}, offer: { ...offer, off: null } };
  // "염색 20% 할인인데 뿌리만 하시는 분은 빼고요" takes nothing back.
  if (!withdrawn && figures.length > 0 && /빼\S*(?:\s\S+)?$/.test(sentence)) return null;
  const others = lines.filter((line) => line !== withdrawn);
  if (withdrawn && !isSale) return { form: { benefit: ensureBenefitFive(others) }, withdrawn };
  if (withdrawn) {
    const who = others.some((line) => giftIn(line) === '') ? offer.who : 'all';
    return { form: {}, offer: { ...offer, who, words: others.join('\n') }, withdrawn };
  }
  if (!TAKES_BACK.test(rest)) return null;
  const isMeant = NAMES_DISCOUNT.test(rest) || (isOfferLast && isRemark(rest));
  if (isMeant && isSale) return { form: {}, offer: { ...offer, off: null } };
  // "주말은 빼고요" may limit the offer.
  return isRemark(rest) ? { form: {} } : null;
}
