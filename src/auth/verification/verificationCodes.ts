import type { ApiResult } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isRow, type Row, readNumber, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { ApiPath } from '@/core/wire/payload';

export const VERIFICATION_PURPOSE = {
  SIGNUP: 'signup',
  FIND_ID: 'findId',
  RESET_PASSWORD: 'resetPassword',
  KAKAO_SIGNUP: 'kakaoSignup',
} as const;

export type VerificationPurpose = (typeof VERIFICATION_PURPOSE)[keyof typeof VERIFICATION_PURPOSE];

/** The server sends no code for a signup by Kakao: its screens ask for one of an ordinary signup. */
export const SEND_PATHS = {
  signup: 'sendSignUpPhoneAuth',
  findId: 'sendFindIDPhoneAuth',
  resetPassword: 'sendResetPasswordPhoneAuth',
} as const satisfies Partial<Record<VerificationPurpose, ApiPath>>;

interface CodeSent {
  ok: true;
  status: number;
  /** "sms", "quilloraChat" for the member's chat with the service, or "devBypass" when the code comes back itself. */
  channel: string;
  chatTopic: string | null;
  expiresIn?: unknown;
  bypass: boolean;
  /** Only ever there in the server's test mode. */
  code?: string;
  data: Row;
}

export interface CodeRefused {
  ok: false;
  /** 0 when no answer came or nothing was asked. */
  status: number;
  /** A known code such as "duplicate_phone" or "network_error", else the server's own words. */
  reason?: string;
  retryAfterSec?: number;
  /** The answer's body as it came: an empty one says something else than a proxy's page. */
  data?: unknown;
}

export type SendVerificationResult = CodeSent | CodeRefused;

/** What a member can do something about, whatever status it comes with. */
export const ABOUT_PHONE = ['duplicate_phone', 'phone_not_registered'];

const SEND_LIMIT_MS = 30_000;

/** Has a code sent to a phone. Never fails and says nothing to the member: the result tells the screen what to say. */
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
  if (purpose === 'kakaoSignup') return { ok: false, status: 0, reason: 'unsupported_purpose' };
  try {
    const body = { phoneNumber: phone, purpose, preferredChannel };
    const address = `${SEND_PATHS[purpose]}?cors=${Date.now()}` as (typeof SEND_PATHS)[typeof purpose];
    const answer = await APIfetchNotAuthorization(address, body, { timeoutMs: SEND_LIMIT_MS });
    return sendingResult(answer);
  } catch {
    console.log('[SEND_VERIFICATION_ERROR]', { phase: 'transport' });
    return { ok: false, status: 0, reason: 'network_error' };
  }
}

function sendingResult({ status, data: body }: ApiResult): SendVerificationResult {
  const data = isRow(body) ? body : null;
  const message = readText(data, 'message');
  if (ABOUT_PHONE.includes(message)) return { ok: false, status, reason: message, data: body };
  if (status === httpStatusCode.SUCCESS && data?.ok === true && data.success !== false) {
    const sent = codeSent(status, data, readText(data, 'channel'));
    console.log('[SEND_VERIFICATION_SUCCESS]', { channel: sent.channel, hasChatTopic: sent.chatTopic !== null });
    return sent;
  }
  const isBareRefusal = status === httpStatusCode.FORBIDDEN && !data;
  return {
    ok: false,
    status,
    reason: isBareRefusal ? 'rate_limited' : message || 'send_failed',
    retryAfterSec: readNumber(data, 'retryAfterSec') ?? undefined,
    data: body,
  };
}

export const codeSent = (status: number, data: Row, channel: string): CodeSent => ({
  ok: true,
  status,
  channel,
  chatTopic: readText(data, 'chatTopic') || null,
  expiresIn: data.expiresIn,
  bypass: Boolean(data.bypass),
  code: readText(data, 'code') || undefined,
  data,
});

/** The code is not in the text messages then, but in the member's chat with the service. */
export const isQuilloraChatChannel = (channel: unknown): boolean => channel === 'quilloraChat';
