import { isRemark } from '@/core/text/remark';
import { amountsIn } from '@/core/values/amountsIn';
import { AMOUNT } from '@/core/values/money';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { giftIn } from '@/eventForm/offer/giftIn';
import type { Offer } from '@/eventForm/offer/offer';
import { offerOf } from '@/eventForm/offer/offerOf';
import { atFullPrice } from '@/eventForm/offer/saidOffer';
import { REFUSES } from './answers';
import { ABOUT_ADVERTISING } from './extractAgentFields';
import { valueSaid } from './facts';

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
  const fee = valueSaid('benefit', parts.join(' '));
  const isOnlySum = fee !== '' && fee.replace(SUM, '').trim() === '';
  return isOnlySum ? (known.benefit.findLast((line) => SUM.test(line)) ?? '').replace(SUM, fee) : fee;
}

/** "참가비는 6천원" and "참가비는 5천원" can't both be true. */
const isSameFee = (fee: string, line: string): boolean =>
  SUM.test(fee) && SUM.test(line) && fee.split(SUM)[0] === line.split(SUM)[0];

/** What the guests of a gathering are told of its fee and of what they get: one more line. */
export function tellGuests(sentence: string, known: RegistrationForm): Guests {
  const said = sentence.replace(REFUSES, '');
  const promise = valueSaid('benefit', giftIn(said)) || feeIn(said, known);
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

/** "취소할게요", "방금 말한 거 지워 주세요": only what was said before tells what it means. */
export const takesLastBack = (text: string): boolean => TAKES_BACK.test(text) && isRemark(text);

export interface TakenBack {
  form: Guests;
  offer?: Offer;
  /** The line for customers that is gone. */
  withdrawn?: string;
}

/**
 * What is left once a sentence has taken back a promise; null where it doesn't. `rest` names no text, and "취소할게요" alone
 * speaks of the discount where that was told last.
 */
export function takeBack(
  sentence: string,
  rest: string,
  known: RegistrationForm,
  isOfferLast: boolean,
): TakenBack | null {
  const offer = offerOf(known);
  const isSale = !isGathering(known);
  const figures = amountsIn(sentence);
  if (!TAKES_BACK.test(sentence) || figures.some(({ role }) => role === 'takenOff')) return null;
  const lines = (isSale ? offer.words.split('\n') : known.benefit).filter(Boolean);
  const withdrawn = findWithdrawn(sentence, lines);
  const others = lines.filter((line) => line !== withdrawn);
  if (withdrawn && !isSale) return { form: { benefit: ensureBenefitFive(others) }, withdrawn };
  if (withdrawn) {
    const who = others.some((line) => giftIn(line) === '') ? offer.who : 'all';
    return { form: {}, offer: { ...offer, who, words: others.join('\n') }, withdrawn };
  }
  // "주말은 빼고요" may limit the offer.
  if (!takesLastBack(rest)) return null;
  return { form: {}, ...(isOfferLast && isSale && { offer: atFullPrice(offer).offer ?? offer }) };
}
