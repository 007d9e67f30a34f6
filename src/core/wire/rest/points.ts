import { isPage } from '@/core/http/answer';
import type { MemberId } from '@/core/records/member';
import { readFlag } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { answersIn, byStatus, lists, mustList, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** A credit. The full list names its time `rdatetime`, the short one perhaps `reg_dt`. */
export interface PointLogRow {
  id?: number | string;
  rdatetime?: string;
  reg_dt?: string;
  /** "CPS" for a gift that was sent in the chat, "CPR" for one that was got, "VIEW" for a page. */
  ad_gb?: string | null;
  ad_title?: string | null;
  rm?: { title?: string | null } | null;
  camp_title?: string | null;
  u_point?: number | null;
  camp_point?: number | null;
}

/** A request to be paid out. The full list has `datetime` and `point`, the short one perhaps `reg_dt` and `wd_point`. */
export interface WithdrawLogRow {
  id?: number | string;
  datetime?: string;
  reg_dt?: string;
  acct_bank?: string;
  acct_number?: string;
  point?: number;
  wd_point?: number;
  state?: string;
}

export interface CSLoadPointLog {
  myId?: MemberId;
}

export interface SCLoadPointLog {
  pointLog: PointLogRow[];
}

export type CSLoadWithdrawLog = CSLoadPointLog;

export interface SCLoadWithdrawLog {
  withdrawLog: WithdrawLogRow[];
}

export interface CSRegistAccount {
  /** `name` is the bank's. */
  bankInfo: { name: string; number: string };
}

export interface CSConfirmPassword {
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
  /** The same however often this withdrawal is sent. A server that knows it makes the withdrawal once. */
  requestId: string;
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

export const pointRules = {
  loadPointLog: lists<PointLogRow>('pointLog'),
  loadRecentPointLog: mustList<PointLogRow>('pointLog'),
  loadWithdrawLog: lists<WithdrawLogRow>('withdrawLog'),
  loadRecentWithdrawLog: mustList<WithdrawLogRow>('withdrawLog'),
  registAccount: byStatus(),
  confirmPassword: byStatus({ 400: 'wrong' }),
  isExistAccountPwd: answersIn(
    ['isExistPwd'],
    says((answer) => readFlag(answer, 'isExistPwd')),
  ),
  snsLoginPasswordRegist: byStatus({ 409: 'different' }),
  withdrawPoint: (answer): Reply<null, 'balance' | 'failed'> => {
    const reply = byStatus({ 403: 'balance' })(answer);
    // The server's own no, unless it failed only after the points were paid out: whoever asked has to look.
    const hasFailed = answer.status === httpStatusCode.SERVERERROR && !isPage(answer.data);
    return hasFailed ? { is: 'refused', why: 'failed', told: reply.told } : reply;
  },
} satisfies RulesOf<PointCalls>;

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
