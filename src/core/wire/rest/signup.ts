import { toldReason } from '@/core/http/toldReason';
import type { AuthSessionResponse } from '@/core/records/session';
import { isRow, type Row, readNumber, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { readOpenedSession } from '../openedSession';
import { named, needs } from '../refusals';
import { type Answer, affirms, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';

export interface CSSendPhoneAuth {
  phoneNumber: string;
  purpose?: string;
  preferredChannel?: string;
  email?: string;
}

export interface CSVerifyPhoneAuth {
  phoneNumber: string;
  code: string;
  purpose?: string;
}

export interface CSVerifyResetPasswordPhoneAuth extends CSVerifyPhoneAuth {
  email?: string;
}

export interface CSResetPassword {
  email?: string;
  phoneNumber: string;
  changedPassword: string;
  changedPasswordCheck: string;
  /** What the verified code was exchanged for. */
  verificationProof?: string;
}

/** For a member who has no password yet; the number was verified just before. */
export interface CSPhonePasswordSetup {
  phoneNumber: string;
  password: string;
  passwordCheck: string;
  verificationProof?: string;
}

/** How the code reached the person. Only a server in test mode hands it back. */
export interface SCSendPhoneAuth {
  ok: boolean;
  success: boolean;
  channel: string;
  bypass: boolean;
  code: string;
  expiresIn: number;
  retryAfterSec: number;
}

export interface SCVerifyPhoneAuth {
  ok: boolean;
  verified: boolean;
  /** What the next request shows for the number. */
  verificationProof: string;
  code: string;
}

export interface SCFindId {
  ok: boolean;
  id: string;
  idType: 'phone' | 'email' | 'maskedPhone';
  createdAt: string;
}

/** Opens an account for a proved number. Servers of different age read the same things under different names. */
export interface CSSignupQuick {
  verificationProof: string;
  phoneNumber: string;
  password: string;
  passwordCheck: string;
  name: string;
  email: string;
  /** YYYY-MM-DD */
  birthDate?: string;
  gender?: string;
  mobileCarrier?: string;
  signupType: 'phone';
  deviceModel: string;
  deviceUuid: string;
  device: string;
  deviceId: string;
  fcmToken: string;
  osVersion: string;
  termsService: boolean;
  termsPrivacy: boolean;
  termsLocation: boolean;
  termsMarketing: boolean;
  privacy: boolean;
  location: boolean;
  marketing: boolean;
  phoneVerified: boolean;
}

/** A code that is on its way. */
export interface SentCode {
  /** "sms", "quilloraChat" for the member's chat with the service, or "devBypass" when the code comes back itself. */
  channel: string;
  bypass: boolean;
  /** Only ever there in the server's test mode. */
  code: string;
}

function readSentCode(data: Row): SentCode {
  const unnamed = data.sent !== true && data.bypass === true ? 'devBypass' : 'sms';
  return { channel: readText(data, 'channel') || unnamed, bypass: data.bypass === true, code: readText(data, 'code') };
}

type NumberKnown = 'duplicate' | 'unregistered';
export type SendRefusal = NumberKnown | 'rate' | 'invalid' | 'delivery' | 'notOffered';

/** Servers of different age put it into their own words. */
function sendRefusalIn(words: string): SendRefusal | null {
  if (words.includes('rate')) return 'rate';
  if (words.includes('invalid')) return 'invalid';
  if (words.includes('delivery') || words.includes('sms_')) return 'delivery';
  return null;
}

/** The code is on its way unless something says no. `known` is what it means that the server knows the number. */
const parseLegacySendAuthResponse =
  (known: NumberKnown) =>
  (answer: Answer): Reply<SentCode, SendRefusal> & { retryAfterSec?: number } => {
    const { status, data } = answer;
    const words = readText(data, 'message').toLowerCase();
    const told = toldReason(data);
    if (words === 'phone_not_registered') return { is: 'refused', why: 'unregistered', told };
    if (words === 'duplicate_phone' || status === httpStatusCode.CONFLICT) return { is: 'refused', why: known, told };
    const reply = says(readSentCode, { 403: 'rate', 429: 'rate', notOffered: 'notOffered' })(answer);
    if (reply.is === 'done') return reply;
    const retryAfterSec = readNumber(data, 'retryAfterSec') ?? undefined;
    const byStatus = reply.is === 'refused' ? reply.why : 'other';
    const why = byStatus === 'rate' ? byStatus : (sendRefusalIn(words) ?? byStatus);
    return { is: 'refused', why, told, retryAfterSec };
  };

/** What a code is exchanged for. */
export interface CheckedCode {
  /** What the next request shows for the number. Empty where the server gives none. */
  proof: string;
  /** Whether the server calls the number verified, and doesn't leave that to be understood. */
  isVerified: boolean;
  /** The mail address that an older account may have as well. */
  email: string;
  /** Whom the number belongs to, where the server tells that at once. */
  account: FoundAccount;
}

/** All empty where the server names nobody. */
export interface FoundAccount {
  id: string;
  idType: string;
  createdAt: string;
}

const readAccount = (data: Row): FoundAccount => ({
  id: readText(data, 'id'),
  idType: readText(data, 'idType'),
  createdAt: readText(data, 'createdAt'),
});

const readCheckedCode = (data: Row): CheckedCode => ({
  // Exactly as received.
  proof: typeof data.verificationProof === 'string' && data.verificationProof.trim() ? data.verificationProof : '',
  isVerified: data.ok === true && data.verified === true,
  email: readText(data, 'email'),
  account: readAccount(data),
});

/** A guest has no login that could be in trouble: a 401 refuses like any other. */
const GUEST = { 401: 'other' } as const;

function checksCode(answer: Answer): Reply<CheckedCode, 'barred' | 'expired' | 'wrong'> {
  const reply = says(readCheckedCode, { ...GUEST, 403: 'barred', 404: 'expired', 409: 'wrong', 429: 'barred' })(answer);
  const isDenied = isRow(answer.data) && answer.data.verified === false;
  return reply.is === 'done' && isDenied ? { is: 'refused', why: 'other', told: reply.told } : reply;
}

const SETUP_REFUSALS = ['PASSWORD_ALREADY_SET', 'OTP_EXPIRED', 'PHONE_NOT_VERIFIED'] as const;

interface SignupCalls {
  signupQuick: Call<CSSignupQuick, AuthSessionResponse>;
  phonePasswordSetup: Call<CSPhonePasswordSetup, { ok: boolean; code: string }>;
  'auth/send-verification': Call<CSSendPhoneAuth, SCSendPhoneAuth>;
  sendSignUpPhoneAuth: Call<CSSendPhoneAuth, SCSendPhoneAuth>;
  sendFindIDPhoneAuth: Call<CSSendPhoneAuth, SCSendPhoneAuth>;
  sendResetPasswordPhoneAuth: Call<CSSendPhoneAuth, SCSendPhoneAuth>;
  verifyPhoneAuth: Call<CSVerifyPhoneAuth, SCVerifyPhoneAuth>;
  verifyFindIdPhoneAuth: Call<CSVerifyPhoneAuth, SCVerifyPhoneAuth>;
  verifyResetPasswordPhoneAuth: Call<CSVerifyResetPasswordPhoneAuth, SCVerifyPhoneAuth>;
  resetPassword: Call<CSResetPassword>;
  'auth/find-id': Call<{ phoneNumber: string; verificationProof: string }, SCFindId>;
}

export const signupRules = {
  signupQuick: needs(
    (answer) => {
      const session = readOpenedSession(answer);
      return session?.refreshToken ? session : null;
    },
    { ...GUEST, 403: 'unproved', 409: 'isMember', 429: 'other' },
  ),
  phonePasswordSetup: named('code', SETUP_REFUSALS, affirms('ok', { 429: 'tooMany' })),
  'auth/send-verification': parseLegacySendAuthResponse('duplicate'),
  sendSignUpPhoneAuth: parseLegacySendAuthResponse('duplicate'),
  sendFindIDPhoneAuth: parseLegacySendAuthResponse('unregistered'),
  sendResetPasswordPhoneAuth: parseLegacySendAuthResponse('unregistered'),
  verifyPhoneAuth: checksCode,
  verifyFindIdPhoneAuth: checksCode,
  verifyResetPasswordPhoneAuth: checksCode,
  resetPassword: named('message', ['same_as_current_password'], affirms('ok', { ...GUEST, 404: 'expired' })),
  'auth/find-id': says(readAccount, GUEST),
} satisfies RulesOf<SignupCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends SignupCalls {}
}

// The server offers these as well; the app does without them.

export interface CSConfirmVersion {
  os: string;
}

export interface SCConfirmVersion {
  version: string;
  buildNumber: number;
}

export interface CSSignUp {
  email: string;
  name: string;
  password: string;
  passwordCheck: string;
  mobileCarrier: string;
  phoneNumber: string;
  gender: string;
}

export interface SCSignUp {
  message: string;
}

export interface SCFindEmail {
  email: string;
  createdAt: string;
}

export interface SCGetInfoForResetPassword {
  email: string;
  phoneNumber: string;
}
