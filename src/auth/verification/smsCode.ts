import { callAsGuest } from '@/core/http/callServer';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { CheckedCode, SendRefusal } from '@/core/wire/rest/signup';
import { type PhoneVerificationReceipt, phoneVerificationReceipt } from './phoneProof';
import { SEND_PATHS, type SendVerificationResult, sendVerificationCode } from './verificationCodes';

/** What somebody proves their number for. The server is asked in another way for each, and answers in its own. */
export type CodeRoad = 'signup' | 'quickSignup' | 'identity' | 'kakaoSignup' | 'findId' | 'resetPassword';

const isOfMember = (road: CodeRoad): road is 'findId' | 'resetPassword' =>
  road === 'findId' || road === 'resetPassword';

export type SendProblem = Exclude<SendRefusal, 'notOffered'> | 'offline' | 'failed';

export type SendOutcome = { state: 'sent'; channel: string } | { state: SendProblem; retryAfterSec?: number };

export type CheckProblem = 'wrong' | 'expired' | 'barred' | 'serverError' | 'unreadable' | 'offline';

export type CheckOutcome =
  { state: 'verified'; receipt: PhoneVerificationReceipt; checked: CheckedCode } | { state: CheckProblem };

/** Asking again would change nothing, or send a second code where only the answer got lost. */
const isSettled = (result: SendVerificationResult) =>
  result.is === 'refused' ? ['duplicate', 'unregistered', 'rate'].includes(result.why) : true;

async function askFor(road: CodeRoad, phoneNumber: string): Promise<SendVerificationResult> {
  if (road === 'signup') return sendVerificationCode({ phoneNumber, purpose: road });
  const path = SEND_PATHS[isOfMember(road) ? road : 'signup'];
  if (road === 'resetPassword') return callAsGuest(path, { phoneNumber, purpose: road, preferredChannel: 'sms' });
  if (road === 'quickSignup') {
    const body = { phoneNumber, purpose: 'signup', preferredChannel: 'sms' };
    const first = await callAsGuest('auth/send-verification', body);
    return first.is === 'refused' && first.why === 'notOffered' ? callAsGuest(path, { phoneNumber }) : first;
  }
  const first = await sendVerificationCode({ phoneNumber, purpose: road === 'identity' ? 'signup' : road });
  return isSettled(first) ? first : callAsGuest(path, { phoneNumber });
}

/** Has a code sent to a number, and says what came of it. Never fails. */
export async function sendSmsCode(phoneNumber: string, road: CodeRoad): Promise<SendOutcome> {
  const result = await askFor(road, normalizePhone(phoneNumber));
  if (result.is === 'done') return { state: 'sent', channel: result.said.channel };
  if (result.is === 'unknown') return { state: 'offline' };
  const { why, retryAfterSec } = result;
  return { state: why === 'notOffered' || why === 'other' ? 'failed' : why, retryAfterSec };
}

const CHECK_PATHS = { findId: 'verifyFindIdPhoneAuth', resetPassword: 'verifyResetPasswordPhoneAuth' } as const;

/** Exchanges a code for the proof that the number is the member's. Never fails. */
export async function checkSmsCode(phoneNumber: string, code: string, road: CodeRoad): Promise<CheckOutcome> {
  const phone = normalizePhone(phoneNumber);
  const body = { phoneNumber: phone, code: code.trim() };
  const reply = await (isOfMember(road)
    ? callAsGuest(CHECK_PATHS[road], { ...body, purpose: road })
    : callAsGuest('verifyPhoneAuth', body));
  if (reply.is === 'unknown') return { state: reply.lost ? 'offline' : 'serverError' };
  if (reply.is === 'refused') {
    if (reply.why !== 'other') return { state: reply.why };
    return { state: hasStatusForWrong(road) ? 'unreadable' : 'wrong' };
  }
  const receipt = receiptFor(road, phone, reply.said);
  return receipt ? { state: 'verified', receipt, checked: reply.said } : { state: 'unreadable' };
}

function receiptFor(road: CodeRoad, phone: string, checked: CheckedCode): PhoneVerificationReceipt | null {
  if (road === 'signup') return phoneVerificationReceipt(checked, phone);
  // For an account by Kakao the server may remember by itself which number it has verified.
  return checked.proof || road === 'kakaoSignup' ? { phone, value: checked.proof } : null;
}

/** At a signup the server has a status of its own for a wrong code; elsewhere it may refuse one with any. */
const hasStatusForWrong = (road: CodeRoad) => road === 'signup' || road === 'kakaoSignup';
