import { thousandsSeparator, wonOf } from '@/core/values/money';
import { retellOffer, type ToldOffer } from '@/eventForm/copy/featureCopy';
import { type OfferTexts, otherOfferIn } from '@/eventForm/copy/offerInTexts';
import { shownRate } from '@/eventForm/offer/discountRate';
import { rateOfSale } from '@/eventForm/offer/eventPricing';
import type { OfferAmounts } from '@/eventForm/offer/promotion';

/** An event's offer, and what its advertiser has written of it. */
interface AdvertisedOffer extends Omit<ToldOffer, keyof OfferAmounts>, OfferTexts {
  originPrice: unknown;
  salePrice: unknown;
}

/** A running event tells its rate by its prices alone. `label` names a promotion such as "1+1". */
function amountsOf({ originPrice, salePrice }: AdvertisedOffer, label = ''): OfferAmounts {
  const [origin, price] = [wonOf(originPrice), wonOf(salePrice)];
  const isDiscount = !label && origin !== null && price !== null;
  return { origin, price, rate: isDiscount ? shownRate(rateOfSale(origin, price)) : null, label };
}

/** The event's feature after a change of its offer. The labels name a promotion such as "1+1". */
export function featureAfter(
  [former, formerLabel]: [AdvertisedOffer, string],
  [event, label]: [AdvertisedOffer, string],
): string {
  const then = { ...former, ...amountsOf(former, formerLabel) };
  return retellOffer(event.copywrite, then, { ...event, ...amountsOf(event, label) });
}

const TEXTS = ['title', 'copywrite', 'introduce'] as const;

/**
 * The texts that name another price or discount than the event has. One that stood there before, beside the same offer,
 * keeps nobody from changing the rest.
 */
export function findUntrueOffers(former: AdvertisedOffer, event: AdvertisedOffer, label: string) {
  const [then, now] = [amountsOf(former), amountsOf(event, label)];
  const isNewOffer = then.origin !== now.origin || then.price !== now.price;
  return TEXTS.flatMap((field) => {
    const words = (isNewOffer || former[field] !== event[field]) && otherOfferIn(event, field, now);
    return words ? [{ field, words }] : [];
  });
}

/** The first text that still names a price or a discount which the event no longer has, and how it names it. */
export function findFormerOffer(former: AdvertisedOffer, event: AdvertisedOffer) {
  const [then, now] = [amountsOf(former), amountsOf(event)];
  const won = [then.origin, then.price].flatMap((price) =>
    price === null || price === now.origin || price === now.price
      ? []
      : [`${thousandsSeparator(price)}원`, `${price}원`],
  );
  const gone = then.rate && then.rate !== now.rate ? [...won, `${then.rate}%`] : won;
  if (gone.length === 0) return null;
  for (const field of TEXTS) {
    // A new price ends a promotion.
    const words = otherOfferIn(event, field, now, gone);
    if (words) return { field, words };
  }
  return null;
}
