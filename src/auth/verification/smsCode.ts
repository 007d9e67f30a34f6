import type { ApiResult } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { readNumber, readText } from '@/core/values/read';
import type { CSSendPhoneAuth } from '@/core/wire/rest/signup';
import { deniesProof, type PhoneVerificationReceipt, phoneVerificationReceipt, readProof } from './phoneProof';
import { parseLegacySendAuthResponse } from './sentCode';
import {
  ABOUT_PHONE,
  type CodeRefused,
  SEND_PATHS,
  type SendVerificationResult,
  sendVerificationCode,
} from './verificationCodes';

/** What somebody proves their number for. The server is asked in another way for each, and answers in its own. */
export type CodeRoad = 'signup' | 'quickSignup' | 'identity' | 'kakaoSignup' | 'findId' | 'resetPassword';

const isOfMember = (road: CodeRoad): road is 'findId' | 'resetPassword' =>
  road === 'findId' || road === 'resetPassword';

export type SendProblem = 'duplicate' | 'unregistered' | 'rate' | 'invalid' | 'delivery' | 'offline' | 'failed';

export type SendOutcome = { state: 'sent'; channel: string } | { state: SendProblem; retryAfterSec?: number };

export type CheckProblem = 'wrong' | 'expired' | 'refused' | 'serverError' | 'unreadable' | 'offline';

export type CheckOutcome =
  | { state: 'verified'; receipt: PhoneVerificationReceipt /** Whatever else the server tells. */; data: unknown }
  | { state: CheckProblem };

type SendPath = (typeof SEND_PATHS)[keyof typeof SEND_PATHS] | 'auth/send-verification';

async function ask(path: SendPath, body: CSSendPhoneAuth): Promise<SendVerificationResult> {
  const answer = await APIfetchNotAuthorization(path, body).catch(() => null);
  return answer ? parseLegacySendAuthResponse(answer) : { ok: false, status: 0 };
}

/** Asking again would change nothing, or send a second code where only the answer got lost. */
const isSettled = ({ status, reason = '' }: CodeRefused) =>
  (status === 0 && reason !== 'unsupported_purpose') || ABOUT_PHONE.includes(reason) || isTired(status, reason);

const isTired = (status: number, reason: string) =>
  status === 403 || status === 429 || reason.toLowerCase().includes('rate');

async function askFor(road: CodeRoad, phoneNumber: string): Promise<SendVerificationResult> {
  if (road === 'signup') return sendVerificationCode({ phoneNumber, purpose: road });
  const path = SEND_PATHS[isOfMember(road) ? road : 'signup'];
  if (road === 'resetPassword') return ask(path, { phoneNumber, purpose: road, preferredChannel: 'sms' });
  if (road === 'quickSignup') {
    const first = await ask('auth/send-verification', { phoneNumber, purpose: 'signup', preferredChannel: 'sms' });
    return first.status === 404 || first.status === 405 ? ask(path, { phoneNumber }) : first;
  }
  const first = await sendVerificationCode({ phoneNumber, purpose: road === 'identity' ? 'signup' : road });
  if (first.ok || isSettled(first)) return first;
  // A further code would put one out of use that has been sent already.
  const read = parseLegacySendAuthResponse({ status: first.status, data: first.data });
  return read.ok ? read : ask(path, { phoneNumber });
}

/** Has a code sent to a number, and says what came of it. Never fails. */
export async function sendSmsCode(phoneNumber: string, road: CodeRoad): Promise<SendOutcome> {
  const result = await askFor(road, normalizePhone(phoneNumber));
  if (result.ok) return { state: 'sent', channel: result.channel };
  const { status, data, reason = readText(data, 'message') } = result;
  const retryAfterSec = readNumber(data, 'retryAfterSec') ?? undefined;
  return { state: sendProblemOf(status, reason.toLowerCase(), road), retryAfterSec };
}

function sendProblemOf(status: number, reason: string, road: CodeRoad): SendProblem {
  if (status === 0) return 'offline';
  if (reason === 'phone_not_registered') return 'unregistered';
  // Some servers say no more than the status.
  if (reason === 'duplicate_phone' || status === 409) return isOfMember(road) ? 'unregistered' : 'duplicate';
  if (isTired(status, reason)) return 'rate';
  if (reason.includes('invalid')) return 'invalid';
  return reason.includes('delivery') || reason.includes('sms_') ? 'delivery' : 'failed';
}

const CHECK_PATHS = { findId: 'verifyFindIdPhoneAuth', resetPassword: 'verifyResetPasswordPhoneAuth' } as const;

/** Exchanges a code for the proof that the number is the member's. Never fails. */
export async function checkSmsCode(phoneNumber: string, code: string, road: CodeRoad): Promise<CheckOutcome> {
  const phone = normalizePhone(phoneNumber);
  const body = { phoneNumber: phone, code: code.trim() };
  const call: Promise<ApiResult> = isOfMember(road)
    ? APIfetchNotAuthorization(CHECK_PATHS[road], { ...body, purpose: road })
    : APIfetchNotAuthorization('verifyPhoneAuth', body);
  const answer = await call.catch(() => null);
  if (!answer) return { state: 'offline' };
  const receipt = (road === 'signup' ? phoneVerificationReceipt : readProof)(answer, phone);
  return receipt ? { state: 'verified', receipt, data: answer.data } : { state: checkProblemOf(answer, road) };
}

/** At a signup the server has a status of its own for a wrong code; elsewhere it may refuse one with any. */
const hasStatusForWrong = (road: CodeRoad) => road === 'signup' || road === 'kakaoSignup';

function checkProblemOf({ status, data }: ApiResult, road: CodeRoad): CheckProblem {
  if (status === 409) return 'wrong';
  if (status === 404) return 'expired';
  if (status === 403 || status === 429) return 'refused';
  if (status >= 500) return 'serverError';
  const isRefused = status >= 400 || deniesProof(data);
  return isRefused && !hasStatusForWrong(road) ? 'wrong' : 'unreadable';
}
