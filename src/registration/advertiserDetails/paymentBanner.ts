import type { MemberId } from '@/core/records/member';
import { PAYMENT_BANNER_PREFIX } from '@/core/storage/keys';

/** What the advertiser has just bought. */
export type PaymentBannerType = 'starter' | 'basic_or_more';

export function getPaymentBannerType(paidAmount = 0): PaymentBannerType | null {
  if (paidAmount === 1000) return 'starter';
  return paidAmount >= 5000 ? 'basic_or_more' : null;
}

export const PAYMENT_BANNER_STORAGE_KEY = (memberId: MemberId, type: PaymentBannerType): string =>
  `${PAYMENT_BANNER_PREFIX}${memberId}_${type}`;
