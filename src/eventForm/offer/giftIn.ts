import { amountsIn, type SaidAmount, without } from '@/core/values/amountsIn';
import { BUYS, readOffer } from './readOffer';

/** "만원짜리 화분 사면 5천원짜리 다육이 드려요" tells what each of them is worth, and no price of an offer. */
const IS_WORTH = /^짜리/;

/** What customers are given, in so many words: "두 개 사면 쿠키 드려요", "3만원 이상 쓰시면 음료 무료". */
export function giftIn(text: string): string {
  const figures = amountsIn(text);
  const isPrice = ({ role, index, length }: SaidAmount) =>
    role !== 'beside' && !(BUYS.test(text) && IS_WORTH.test(text.slice(index + length)));
  if (figures.some(isPrice)) return '';
  // Whatever is named here is given, and not sold.
  return readOffer(without(text, figures), [], { id: '', name: '', unitPrice: null }, true).offer.words && text;
}
