import type { MemberId, UserInfo } from './member';

export interface SessionTokens {
  accessToken: string;
  /** Empty where the server gives none: the session then ends with its access token. */
  refreshToken: string;
}

/** A login that the server has opened or confirmed. */
export interface OpenedSession extends SessionTokens {
  userInfo: UserInfo;
}

/** The answer of every login, verification and signup call. */
export interface AuthSessionResponse {
  /** False marks a refusal, whatever else the answer holds. */
  ok?: boolean;
  accessToken?: string;
  refreshToken?: string;
  userInfo?: UserInfo;
  code?: string;
  message?: string;
  /** Names the member of a refused session, for the question whether another device is logged in. */
  myId?: MemberId;
  retryAfterSec?: number;
  retryAfterSeconds?: number;
}
