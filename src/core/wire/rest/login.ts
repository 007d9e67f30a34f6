import type { MemberId } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import type { Call } from './call';

export interface CSLogin {
  /** The phone login id; the name is older than it, and the others are what servers of different age call it. */
  email: string;
  id?: string;
  phone?: string;
  mb_phonenumber?: string;
  password: string;
}

export type SCLogin = AuthSessionResponse;

/** All four names hold the phone login id. */
export interface CSVerifyLoginInfo {
  id: string;
  phone: string;
  mb_phonenumber: string;
  email: string;
  password?: string;
}

export type SCVerifyLoginInfo = AuthSessionResponse;

export interface CSIsKaKaoMember {
  kakaoId: string;
  email: string;
  phoneNumber: string;
  kakaoAccessToken?: string;
}

export interface SCIsKaKaoMember {
  isMember: boolean;
  /** What older servers call the same. */
  isKakaoMember: boolean;
  needSignup: boolean;
  /** With this an administrator lets a person into the test server. */
  enrollmentCode: string;
}

/** Opens an account for somebody whom Kakao vouches for, with a proved number. */
export interface CSSignupKakao {
  kakaoId: string;
  kakaoAccessToken?: string;
  email: string;
  name: string;
  gender: string;
  birthDate: string;
  phoneNumber: string;
  verificationProof: string;
  phoneVerified: boolean;
  termsService: boolean;
  termsPrivacy: boolean;
  termsLocation: boolean;
  termsMarketing: boolean;
}

export type SCSignupKakao = AuthSessionResponse;

export interface CSLoginKakao {
  email: string;
  kakaoId: string;
  kakaoAccessToken?: string;
}

export type SCLoginKakao = AuthSessionResponse;

/** Empty where the member shares nothing. */
export interface CSSyncKakaoAccountProfile {
  kakaoId: string;
  name: string;
  /** As Kakao writes it. */
  gender: string;
  /** YYYY-MM-DD */
  birthDate: string;
}

export interface CSVerifyLoginKakao {
  email: string;
  kakaoId: string;
}

export type SCVerifyLoginKakao = AuthSessionResponse;

export interface CSWithdrawal {
  myId: MemberId;
  userId: MemberId;
}

export interface CSRefresh {
  id: MemberId;
  refreshToken: string;
}

interface LoginCalls {
  logout: Call<object>;
  refresh: Call<CSRefresh, Pick<AuthSessionResponse, 'accessToken' | 'refreshToken'>>;
  login: Call<CSLogin, SCLogin>;
  verifyLoginInfo: Call<CSVerifyLoginInfo, SCVerifyLoginInfo>;
  isKaKaoMember: Call<CSIsKaKaoMember, SCIsKaKaoMember>;
  signupKakao: Call<CSSignupKakao, SCSignupKakao>;
  loginKakao: Call<CSLoginKakao, SCLoginKakao>;
  syncKakaoAccountProfile: Call<CSSyncKakaoAccountProfile, Pick<AuthSessionResponse, 'userInfo'>>;
  verifyLoginKakao: Call<CSVerifyLoginKakao, SCVerifyLoginKakao>;
  withdrawal: Call<CSWithdrawal>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends LoginCalls {}
}
