import type { AuthSessionResponse } from '@/core/records/session';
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
