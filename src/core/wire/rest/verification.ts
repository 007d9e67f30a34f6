import type { MemberId } from '@/core/records/member';
import { type Row, readFlag, readText } from '@/core/values/read';
import { named, needs } from '../refusals';
import { answersWhere, anySuccess, byStatus, type Rule, type RulesOf, says } from '../reply';
import type { Call } from './call';

interface Told {
  ok: boolean;
  success: boolean;
  message: string;
  /** Why a code was refused. */
  error: string;
}

interface FriendsDecision {
  requestId: string;
  signedToken: string;
}

export interface CSRequestVerification {
  targetUserId: number;
  requestUserId?: MemberId;
  requesterName: string;
  requesterPhone: string;
  deviceUuid: string;
}

interface VerificationCalls {
  'auth/messenger-otp/request': Call<{ phone: string }, Told & { requestId: number | string }>;
  'auth/messenger-otp/verify': Call<{ requestId: number | string; code: string }, Told>;
  'auth/messenger/requestVerification': Call<
    CSRequestVerification,
    Told & { requestId: number | string; pollKey: string }
  >;
  'auth/messenger/verificationStatus/:requestId': Call<object, Told & { status: string; otpCode: string }>;
  'auth/messenger/markOpened': Call<FriendsDecision, Told>;
  'auth/messenger/approveVerification': Call<FriendsDecision, Told>;
  'auth/messenger/rejectVerification': Call<FriendsDecision, Told>;
}

/** A request that waits for the friend, and the key that its status is told for. */
export interface OpenRequest {
  requestId: string;
  pollKey: string;
}

export type Decision = { status: 'approved'; otpCode: string } | { status: 'rejected' | 'expired' };

/** Each of these codes counts with its own status alone. */
const OTP_REFUSALS = {
  RATE_LIMIT_60S: 429,
  APP_NOT_INSTALLED_OR_DEVICE_NOT_REGISTERED: 400,
  OTP_EXPIRED: 400,
  OTP_INVALID: 400,
  RATE_LIMIT_5_FAILS: 429,
} as const;

export type OtpRefusal = keyof typeof OTP_REFUSALS;

const otpRefusals = Object.entries(OTP_REFUSALS) as [OtpRefusal, number][];

/** "INVALID_STATE": there is nothing left to verify. */
const answersOtp = <Said>(read: (data: Row) => Said | null): Rule<Said, OtpRefusal | 'INVALID_STATE' | 'incomplete'> =>
  named('error', ['INVALID_STATE'], (answer) =>
    named(
      'error',
      otpRefusals.flatMap(([code, status]) => (status === answer.status ? [code] : [])),
      needs(read),
    )(answer),
  );

function readOpenRequest(data: Row): OpenRequest | null {
  const open = { requestId: readText(data, 'requestId'), pollKey: readText(data, 'pollKey') };
  return open.requestId && open.pollKey ? open : null;
}

const isEnded = (data: Row) => ['rejected', 'expired'].includes(readText(data, 'status'));

/** Null while the friend hasn't decided. */
function readDecision(data: Row): Decision | null {
  const status = readText(data, 'status');
  const otpCode = readText(data, 'otpCode');
  if (status === 'approved' && otpCode) return { status, otpCode };
  return status === 'rejected' || status === 'expired' ? { status } : null;
}

const saysYes = (data: Row) => readFlag(data, 'ok') || readFlag(data, 'success') || null;

/** What the member is told of a refusal that the server has no words for. */
const orStatus =
  <Said, Why extends string>(rule: Rule<Said, Why>): Rule<Said, Why> =>
  (answer) => {
    const reply = rule(answer);
    return { ...reply, told: reply.told || `요청 실패 (${answer.status})` };
  };

export const verificationRules = {
  'auth/messenger-otp/request': answersOtp((answer) => readText(answer, 'requestId') || null),
  'auth/messenger-otp/verify': answersOtp((answer) => readFlag(answer, 'success') || null),
  'auth/messenger/requestVerification': orStatus((answer) => needs(readOpenRequest)(anySuccess(answer))),
  'auth/messenger/verificationStatus/:requestId': (answer) =>
    answersWhere(isEnded, says(readDecision))(anySuccess(answer)),
  'auth/messenger/markOpened': byStatus(),
  'auth/messenger/approveVerification': (answer) => needs(saysYes)(anySuccess(answer)),
  'auth/messenger/rejectVerification': (answer) => byStatus()(anySuccess(answer)),
} satisfies RulesOf<VerificationCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends VerificationCalls {}
}
