import type { ApiResult } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { type PhoneVerificationReceipt, phoneVerificationReceipt } from './phoneProof';
import { sendVerificationCode, type VerificationPurpose } from './verificationCodes';

export type CodePurpose = Extract<VerificationPurpose, 'signup' | 'findId' | 'resetPassword'>;

export type SendProblem = 'duplicate' | 'unregistered' | 'rate' | 'invalid' | 'delivery' | 'offline' | 'failed';

export type SendOutcome =
  | { state: 'sent'; channel: string }
  | { state: SendProblem; retryAfterSec?: number /** The server's own words, if any. */; message?: string };

export type CheckProblem = 'wrong' | 'expired' | 'refused' | 'serverError' | 'unreadable' | 'offline';

export type CheckOutcome =
  | { state: 'verified'; receipt: PhoneVerificationReceipt /** Whatever else the server tells. */; data: unknown }
  | { state: CheckProblem };

/** Has a code sent to a number, and says what came of it. Never fails. */
export async function sendSmsCode(phoneNumber: string, purpose: CodePurpose): Promise<SendOutcome> {
  const result = await sendVerificationCode({ phoneNumber, purpose });
  if (result.ok) return { state: 'sent', channel: result.channel };
  const { status, reason = '', retryAfterSec } = result;
  return { state: sendProblemOf(status, reason.toLowerCase(), purpose), retryAfterSec, message: reason };
}

function sendProblemOf(status: number, reason: string, purpose: CodePurpose): SendProblem {
  if (status === 0) return 'offline';
  if (reason === 'duplicate_phone') return 'duplicate';
  if (reason === 'phone_not_registered') return 'unregistered';
  if (reason.includes('rate') || status === 429) return 'rate';
  // Older servers say no more than this.
  if (status === 409) return purpose === 'signup' ? 'duplicate' : 'unregistered';
  if (reason.includes('invalid')) return 'invalid';
  return reason.includes('delivery') || reason.includes('sms_') ? 'delivery' : 'failed';
}

const CHECK_PATHS = {
  signup: 'verifyPhoneAuth',
  findId: 'verifyFindIdPhoneAuth',
  resetPassword: 'verifyResetPasswordPhoneAuth',
} as const satisfies Record<CodePurpose, string>;

/** Exchanges a code for the proof that the number is the member's. Never fails. */
export async function checkSmsCode(phoneNumber: string, code: string, purpose: CodePurpose): Promise<CheckOutcome> {
  const phone = normalizePhone(phoneNumber);
  const body = { phoneNumber: phone, code: code.trim(), ...(purpose !== 'signup' && { purpose }) };
  const answer: ApiResult | null = await APIfetchNotAuthorization(CHECK_PATHS[purpose], body).catch(() => null);
  if (!answer) return { state: 'offline' };
  const receipt = phoneVerificationReceipt(answer, phone);
  return receipt ? { state: 'verified', receipt, data: answer.data } : { state: checkProblemOf(answer.status) };
}

function checkProblemOf(status: number): CheckProblem {
  if (status === 409) return 'wrong';
  if (status === 404) return 'expired';
  if (status === 403 || status === 429) return 'refused';
  return status >= 500 ? 'serverError' : 'unreadable';
}
