import { amountsIn } from '@/core/values/amountsIn';
import { readOffer } from './readOffer';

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
