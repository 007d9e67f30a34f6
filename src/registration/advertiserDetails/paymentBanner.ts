/*
 * Builds a storage key from member and banner type, so each pair has its own entry.
 */
import type { PaymentBannerType } from '@/core/constants/adPackages';
import type { MemberId } from '@/core/records/member';
import { PAYMENT_BANNER_PREFIX } from '@/core/storage/keys';

export const PAYMENT_BANNER_STORAGE_KEY = (memberId: MemberId, type: PaymentBannerType): string =>
  `${PAYMENT_BANNER_PREFIX}${memberId}_${type}`;
