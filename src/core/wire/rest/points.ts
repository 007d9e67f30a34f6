import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

export interface CSLoadPointLog {
  myId?: MemberId;
}

export interface SCLoadPointLog {
  pointLog: Row[];
}

export type CSLoadWithdrawLog = CSLoadPointLog;

export interface SCLoadWithdrawLog {
  withdrawLog: Row[];
}

export interface CSRegistAccount {
  /** `name` is the bank's. */
  bankInfo: { name: string; number: string };
}

export interface CSConfirmPassword {
  /** The password of payouts, not of the login. */
  password: string;
}

export type CSIsExistAccountInfo = object;

export interface SCIsExistAccountInfo {
  isExistPwd: boolean;
}

export interface CSSNSLoginPasswordRegist extends CSConfirmPassword {
  passwordCheck: string;
}

export interface CSWithdraw {
  /** With the fee. */
  point: number;
}

export type SCWithdraw = object;

interface PointCalls {
  loadPointLog: Call<CSLoadPointLog, SCLoadPointLog>;
  loadRecentPointLog: Call<CSLoadPointLog, SCLoadPointLog>;
  loadWithdrawLog: Call<CSLoadWithdrawLog, SCLoadWithdrawLog>;
  loadRecentWithdrawLog: Call<CSLoadWithdrawLog, SCLoadWithdrawLog>;
  registAccount: Call<CSRegistAccount>;
  confirmPassword: Call<CSConfirmPassword>;
  isExistAccountPwd: Call<CSIsExistAccountInfo, SCIsExistAccountInfo>;
  snsLoginPasswordRegist: Call<CSSNSLoginPasswordRegist>;
  withdrawPoint: Call<CSWithdraw, SCWithdraw>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends PointCalls {}
}

// The server offers these as well; the app does without them.

export type CSLoadExpectedWithdraw = object;

export interface SCLoadExpectedWithdraw {
  expectedWithdraw: number;
}

export type CSRegistAutoWithdraw = object;
export type SCRegistAutoWithdraw = object;
