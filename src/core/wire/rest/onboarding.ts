import type { MemberId } from '@/core/records/member';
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

declare module '@/core/wire/payload' {
  interface RestCalls extends OnboardingCalls {}
}
