import type { ApiResult } from '@/core/http/answer';
import type { AuthSessionResponse } from '@/core/records/session';
import { numberOf } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

const TOO_MANY_REQUESTS = 429;
const DEFAULT_WAIT_S = 300;

export interface PhoneLoginRequestGate {
  /** False while a request is under way and while the server wants to be left alone. */
  begin(): boolean;
  finish(): void;
  observe(answer: ApiResult<AuthSessionResponse>): void;
  remainingSeconds(): number;
  /** Whether the server refused number and password: a stored password would only be refused again. */
  requiresManualPassword(): boolean;
}

/** Lets one login go at a time, and none while the server's rate limit lasts. */
export function createPhoneLoginRequestGate(clock: () => number = Date.now): PhoneLoginRequestGate {
  let inFlight = false;
  let lockedUntil = 0;
  let manualPasswordRequired = false;

  return {
    begin() {
      if (inFlight || clock() < lockedUntil) return false;
      inFlight = true;
      return true;
    },
    finish() {
      inFlight = false;
    },
    observe(answer) {
      const { status, data } = answer;
      if (status === httpStatusCode.UNAUTHORIZED && data?.code === 'LOGIN_INVALID') manualPasswordRequired = true;
      if (status === httpStatusCode.SUCCESS && data?.accessToken && data.userInfo) manualPasswordRequired = false;
      if (status === TOO_MANY_REQUESTS) lockedUntil = Math.max(lockedUntil, clock() + waitOf(answer, clock()) * 1000);
    },
    remainingSeconds: () => Math.max(0, Math.ceil((lockedUntil - clock()) / 1000)),
    requiresManualPassword: () => manualPasswordRequired,
  };
}

/** The header holds seconds or a date. */
function waitOf({ data, headers }: ApiResult<AuthSessionResponse>, now: number): number {
  const header = headers.get('retry-after');
  const seconds = numberOf(data?.retryAfterSec ?? data?.retryAfterSeconds ?? header);
  if (seconds && seconds > 0) return seconds;
  const until = Date.parse(header ?? '');
  return Number.isNaN(until) ? DEFAULT_WAIT_S : Math.max(1, (until - now) / 1000);
}
