import type { MemberId } from '@/core/records/member';
import { named } from '../refusals';
import { anySuccess, byStatus, type RulesOf } from '../reply';
import type { Call } from './call';

/** For the number to which points are paid out. A refusal says why in `message`. */
export interface CSSendOtp {
  /** Digits alone. */
  phone: string;
}

export interface CSOnboardingComplete {
  userId: MemberId;
  address: string;
  latitude: number | null;
  longitude: number | null;
  interests: string[];
}

interface OnboardingCalls {
  'api/auth/send-otp': Call<CSSendOtp>;
  'api/auth/verify-otp': Call<CSSendOtp & { code: string }>;
  'complete-onboarding': Call<CSOnboardingComplete>;
}

const PAYOUT_REFUSALS = [
  'cooldown',
  'daily_limit',
  'phone_mismatch',
  'otp_mismatch',
  'otp_expired_or_missing',
  'locked',
  'redis_unavailable',
  'sms_not_configured',
] as const;

export type PayoutRefusal = (typeof PAYOUT_REFUSALS)[number];

const provesPayoutPhone = named('message', PAYOUT_REFUSALS, (answer) => byStatus()(anySuccess(answer)));

export const onboardingRules = {
  'api/auth/send-otp': provesPayoutPhone,
  'api/auth/verify-otp': provesPayoutPhone,
  'complete-onboarding': byStatus(),
} satisfies RulesOf<OnboardingCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends OnboardingCalls {}
}
