import { callAsGuest } from '@/core/http/callServer';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { ApiPath } from '@/core/wire/payload';
import type { ReplyOf } from '@/core/wire/rules';

export const VERIFICATION_PURPOSE = {
  SIGNUP: 'signup',
  FIND_ID: 'findId',
  RESET_PASSWORD: 'resetPassword',
  KAKAO_SIGNUP: 'kakaoSignup',
} as const;

export type VerificationPurpose = (typeof VERIFICATION_PURPOSE)[keyof typeof VERIFICATION_PURPOSE];

export const SEND_PATHS = {
  signup: 'sendSignUpPhoneAuth',
  findId: 'sendFindIDPhoneAuth',
  resetPassword: 'sendResetPasswordPhoneAuth',
} as const satisfies Partial<Record<VerificationPurpose, ApiPath>>;

export type SendVerificationResult = ReplyOf<(typeof SEND_PATHS)[keyof typeof SEND_PATHS]>;

const SEND_LIMIT_MS = 30_000;

/** Has a code sent to a phone. Never fails and says nothing to the member. */
export async function sendVerificationCode({
  phoneNumber,
  purpose,
  preferredChannel = 'sms',
}: {
  phoneNumber: string;
  purpose: VerificationPurpose;
  preferredChannel?: string;
}): Promise<SendVerificationResult> {
  const phone = normalizePhone(phoneNumber);
  console.log('[SEND_VERIFICATION_CLIENT]', { purpose, digits: phone.length, preferredChannel });
  // The server sends no code for a signup by Kakao: its screens ask for one of an ordinary signup.
  if (purpose === 'kakaoSignup') return { is: 'refused', why: 'notOffered', told: '' };
  const body = { phoneNumber: phone, purpose, preferredChannel };
  return callAsGuest(SEND_PATHS[purpose], body, { timeoutMs: SEND_LIMIT_MS, query: `cors=${Date.now()}` });
}

/** The code is not in the text messages then, but in the member's chat with the service. */
export const isQuilloraChatChannel = (channel: unknown): boolean => channel === 'quilloraChat';
