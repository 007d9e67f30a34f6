import type { Row } from '@/core/values/read';
import { readNumber, readRecord } from '@/core/values/read';

export type OrderMode = 'store' | 'pickup' | 'delivery' | 'reserve';

/** What may be stated as available of one product: only what its shop said in so many words. */
export type CheckoutClaims = Record<OrderMode | 'like' | 'comment', boolean>;

export function verifiedCheckoutClaims(item: Row): CheckoutClaims {
  const rewards = readRecord(item, 'engagementRewards');
  const pays = (what: 'like' | 'comment') =>
    rewards?.verified === true && rewards[`${what}Enabled`] === true && (readNumber(rewards, `${what}Point`) ?? 0) > 0;
  return {
    store: item.storeEnabled === true,
    pickup: item.pickupEnabled === true,
    delivery: item.deliveryEnabled === true,
    reserve: item.reserveEnabled === true,
    like: pays('like'),
    comment: pays('comment'),
  };
}

/** How a rehearsed payment ended. It says itself that nothing was ordered, charged or credited. */
export interface VirtualCheckoutResult {
  readonly mode: 'simulation';
  readonly status: 'SIMULATED' | 'SIMULATED_PRICE_PENDING';
  readonly amount: number | null;
  readonly itemCount: number;
  readonly chargedAmount: 0;
  readonly orderSubmitted: false;
  readonly pointsChanged: 0;
  readonly fulfillmentRequested: false;
}

interface VirtualCart {
  /** Null where prices are still to be told. */
  amount: number | null;
  itemCount: number;
}

export function virtualCheckoutReview({ amount, itemCount }: VirtualCart): VirtualCheckoutResult {
  if (!Number.isInteger(itemCount) || itemCount < 1) throw new Error('EMPTY_VIRTUAL_CART');
  const known = amount !== null && Number.isFinite(amount) && amount > 0 ? amount : null;
  return Object.freeze({
    mode: 'simulation',
    status: known === null ? 'SIMULATED_PRICE_PENDING' : 'SIMULATED',
    amount: known,
    itemCount,
    chargedAmount: 0,
    orderSubmitted: false,
    pointsChanged: 0,
    fulfillmentRequested: false,
  });
}
