import type { KioskMenu } from '@/menu/miniHome';
import type { Terms } from '../offer/offer';
import { REDUCED, readOffer } from '../offer/readOffer';
import { daysIn } from '../period/saidDays';

/**
 * Whether what holds for all may be meant for some: "학생만 할인", "비 오는 날 소금빵 할인". Where nothing is taken off, the second
 * promises nobody a price.
 */
export function mayBeForSome(title: string, sold: KioskMenu, off?: Terms['off']): boolean {
  const words = daysIn(title).rest;
  const { offer, open } = readOffer(`${words} 10%`, [], sold, true);
  const isReduced = REDUCED.test(words);
  // "비 오면 생각나는 칼국수" limits nobody.
  return offer.who === 'some' ? isReduced || /만(?=\s|$)/.test(words) : isReduced && off !== null && open === 'price';
}
