import { type MemberId, readMember, type UserInfo } from '@/core/records/member';
import type { AuthSessionResponse, OpenedSession, SessionTokens } from '@/core/records/session';
import { isRow, numberOf, type Row, readFlag, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { mapLoginFailureMessage } from '../loginFailure';
import { readOpenedSession, readTokens } from '../openedSession';
import { named, needs } from '../refusals';
import { type Answer, affirms, answersIn, anySuccess, byStatus, type Reply, type RulesOf, says } from '../reply';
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

const TOO_MANY_REQUESTS = 429;
const DEFAULT_WAIT_S = 300;

/** How long the server wants to be left alone. The header holds seconds or a date. */
function waitOf({ data, headers }: Answer): number {
  const header = headers?.get('retry-after') ?? null;
  const record: Row = isRow(data) ? data : {};
  const seconds = numberOf(record.retryAfterSec ?? record.retryAfterSeconds ?? header);
  if (seconds && seconds > 0) return seconds;
  const until = Date.parse(header ?? '');
  return Number.isNaN(until) ? DEFAULT_WAIT_S : Math.max(1, (until - Date.now()) / 1000);
}

const LOGIN_REFUSALS = ['LOGIN_INVALID', 'LOGIN_RATE_LIMITED', 'SESSION_INVALID', 'PASSWORD_SETUP_REQUIRED'] as const;

export type LoginRefusal = (typeof LOGIN_REFUSALS)[number];

/** A refused login is told in one of the app's own texts: servers word it as they like. */
function tellFailure<Said, Why extends string>(reply: Reply<Said, Why>, { status, data }: Answer): Reply<Said, Why> {
  if (reply.is === 'done') return reply;
  const isProxy = !isRow(data) && status >= httpStatusCode.SERVERERROR;
  return { ...reply, told: mapLoginFailureMessage(isRow(data) ? data.message : isProxy ? '' : data, status) };
}

const opensLogin = named('code', LOGIN_REFUSALS, named('message', ['TEST_LOGIN_INVALID'], needs(readOpenedSession)));

/** "noRecord": a proxy or a broken server answered in place of the login. */
const readLogin = (answer: Answer): ReturnType<typeof opensLogin> | Reply<never, 'noRecord'> =>
  isRow(answer.data) ? opensLogin(answer) : { is: 'refused', why: 'noRecord', told: '' };

/** `waitSec`: for so long no further login may be tried. */
const answersLogin = (answer: Answer): ReturnType<typeof readLogin> & { waitSec?: number } => ({
  ...tellFailure(readLogin(answer), answer),
  waitSec: answer.status === TOO_MANY_REQUESTS ? waitOf(answer) : undefined,
});

/** A stored session that the server knows again. Either token is empty where it stays as it was. */
function readVerified(answer: Row): OpenedSession | null {
  const userInfo = readMember(answer.userInfo);
  return userInfo && { ...readTokens(answer), userInfo };
}

/** "ended": another device may have the session. `myId` then names the member for whom that can be asked. */
type VerifyReply<Why extends string = never> = Reply<OpenedSession, Why | 'ended' | 'incomplete'> & {
  myId?: MemberId;
};

const verifies =
  <Why extends string = never>(refusals = {} as Record<number, Why>) =>
  (answer: Answer): VerifyReply<NoInfer<Why>> => {
    const known: Record<number, Why | 'ended'> = { ...refusals, 401: 'ended' };
    const myId = isRow(answer.data) ? (answer.data.myId as MemberId | undefined) : undefined;
    return { ...tellFailure(needs(readVerified, known)(answer), answer), myId };
  };

const readRenewed = (answer: Row) => {
  const tokens = readTokens(answer);
  return tokens.accessToken ? tokens : null;
};

/** Both tokens have to be there. Who the member is may be left to the next login. */
function readKakaoSignup(answer: Row): (SessionTokens & { userInfo: UserInfo | null }) | null {
  const tokens = readTokens(answer);
  return tokens.accessToken && tokens.refreshToken ? { ...tokens, userInfo: readMember(answer.userInfo) } : null;
}

/** The phone forgets all that it keeps of the member then, so a 404 counts only where a code says who isn't there. */
function readWithdrawal(answer: Answer): Reply {
  const reply = byStatus({ 404: 'gone' })(anySuccess(answer));
  if (reply.is !== 'refused') return reply;
  const isGone = reply.why === 'gone' && /not_found/i.test(readText(answer.data, 'code', 'message'));
  return isGone ? { is: 'done', said: null, told: '' } : { ...reply, why: 'other' };
}

export const loginRules = {
  logout: affirms('ok'),
  refresh: needs(readRenewed, { 401: 'ended' }),
  login: answersLogin,
  verifyLoginInfo: verifies(),
  isKaKaoMember: answersIn(
    ['isMember', 'isKakaoMember', 'needSignup'],
    says(
      (answer) => ({
        isMember: readFlag(answer, 'isMember') || readFlag(answer, 'isKakaoMember'),
        enrollmentCode: answer.needSignup === true ? readText(answer, 'enrollmentCode') : '',
      }),
      { 401: 'unconfirmed', 409: 'needsLink', 500: 'unconfirmed', notOffered: 'notOffered' },
    ),
  ),
  // Nobody is logged in yet: a 401 refuses like any other.
  signupKakao: needs(readKakaoSignup, { 401: 'other', 403: 'unproved', 409: 'isMember' }),
  loginKakao: needs(readOpenedSession),
  syncKakaoAccountProfile: says((answer) => readMember(answer.userInfo)),
  verifyLoginKakao: verifies({ 403: 'noMember', 404: 'noMember' }),
  withdrawal: readWithdrawal,
} satisfies RulesOf<LoginCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends LoginCalls {}
}
