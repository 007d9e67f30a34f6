import type { MemberId } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import type { Call } from './call';

export interface CSLogin {
  /** The phone login id; the name is older than it. */
  email: string;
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
  isKakaoMember: boolean;
  needSignup: boolean;
}

export interface CSSignupKakao {
  kakaoId: string;
  email: string;
  name: string;
  gender: string;
  birthDate: string;
  phoneNumber: string;
}

export type SCSignupKakao = AuthSessionResponse;

export interface CSLoginKakao {
  email: string;
  kakaoId: string;
  kakaoAccessToken?: string;
}

export type SCLoginKakao = AuthSessionResponse;

export interface CSVerifyLoginKakao {
  email: string;
  kakaoId: string;
}

export type SCVerifyLoginKakao = AuthSessionResponse;

export interface CSWithdrawal {
  myId: MemberId;
  userId: MemberId;
}

export interface LoginCalls {
  login: Call<CSLogin, SCLogin>;
  verifyLoginInfo: Call<CSVerifyLoginInfo, SCVerifyLoginInfo>;
  isKaKaoMember: Call<CSIsKaKaoMember, SCIsKaKaoMember>;
  signupKakao: Call<CSSignupKakao, SCSignupKakao>;
  loginKakao: Call<CSLoginKakao, SCLoginKakao>;
  verifyLoginKakao: Call<CSVerifyLoginKakao, SCVerifyLoginKakao>;
  withdrawal: Call<CSWithdrawal>;
}
