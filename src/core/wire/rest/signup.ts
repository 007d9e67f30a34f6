import type { Call } from './call';

export interface CSSendPhoneAuth {
  phoneNumber: string;
  email?: string;
}

export interface CSVerifyPhoneAuth {
  phoneNumber: string;
  code: string;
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

export interface SignupCalls {
  sendSignUpPhoneAuth: Call<CSSendPhoneAuth>;
  sendFindIDPhoneAuth: Call<CSSendPhoneAuth>;
  verifyPhoneAuth: Call<CSVerifyPhoneAuth>;
  verifyFindIdPhoneAuth: Call<CSVerifyPhoneAuth>;
  verifyResetPasswordPhoneAuth: Call<CSVerifyResetPasswordPhoneAuth>;
  resetPassword: Call<CSResetPassword>;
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
