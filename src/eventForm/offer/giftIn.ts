import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { readOffer } from './readOffer';

/** "만원짜리 화분 사면 5천원짜리 다육이 드려요" tells what each of them is worth, and no price of an offer. */
const BUYS = /(?:사|(?:구매|구입|주문)하)(?:시)?면\s/;
const IS_WORTH = /^짜리/;

/** What customers are given, in so many words: "두 개 사면 쿠키 드려요", "3만원 이상 쓰시면 음료 무료". */
export function giftIn(text: string): string {
  const figures = amountsIn(text);
  const isPrice = ({ role, index, length }: SaidAmount) =>
    role !== 'beside' && !(BUYS.test(text) && IS_WORTH.test(text.slice(index + length)));
  if (figures.some(isPrice)) return '';
  const rest = figures.reduceRight(
    (left, { index, length }) => left.slice(0, index) + left.slice(index + length),
    text,
  );
  // Whatever is named here is given, and not sold.
  return readOffer(rest, [], { id: '', name: '', unitPrice: null }, true).offer.words && text;
}
