import { amountsIn } from '@/core/values/amountsIn';
import type { Offer } from './offer';
import { nameOf, priceUnder, regularOf } from './offerOf';
import type { Reading } from './readOffer';

/** "만원 더 빼드릴게요" behind 80,000 → 60,000 rather starts from the price that is paid now. */
export function fromPresentPrice(words: string, reading: Reading, former: Offer): Reading {
  const [said, ...others] = amountsIn(words);
  const regular = regularOf(former);
  const present = former.off && regular && priceUnder(former.off, regular)?.paid;
  const isChange = said?.role === 'raisedBy' || said?.role === 'loweredBy';
  // "포장하면 천원 더 빼드려요" changes nobody else's price.
  if (reading.offer.who === 'some') return reading;
  if (!isChange || others.length > 0 || !present || nameOf(former) !== nameOf(reading.offer)) return reading;
  const paid = said.role === 'raisedBy' ? present + said.figure : present - said.figure;
  if (paid <= 0 || paid >= regular) return reading;
  const offer: Offer = { ...reading.offer, about: former.about, off: { paid } };
  return { ...reading, offer, others: [reading.offer, ...reading.others] };
}
