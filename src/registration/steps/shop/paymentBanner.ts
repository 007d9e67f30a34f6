import type { PaymentBannerType } from '@/core/constants/adPackages';
import type { MemberId } from '@/core/records/member';

export const PAYMENT_BANNER_STORAGE_KEY = (memberId: MemberId, type: PaymentBannerType): string =>
  `eventAdvUpdate1_payBannerDismissed_${memberId}_${type}`;
