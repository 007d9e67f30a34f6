import { doubtOwner } from '@/auth/login/quickStart';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { ApiError, type ApiResult } from '@/core/http/answer';
import { gotNoAnswer } from '@/core/http/request';
import { currentSession } from '@/core/http/session';
import { APIfetchVerifyLoginInfo } from '@/core/http/verification';
import type { MemberId } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import { KEYS } from '@/core/storage/keys';
import { loadText } from '@/core/storage/keyValueStore';
import { loadLoginInfo } from '@/core/storage/loginIdentity';
import { loadStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { commitVerifiedSession, type LoginType } from './commitSession';

export type RestoreOutcome =
  /** The member is logged in. */
  | { state: 'restored'; userId: MemberId }
  /** Nothing is stored, or a login by hand was quicker. */
  | { state: 'none' }
  /** The server no longer accepts the session; another device may have taken it over. */
  | { state: 'refused'; myId?: MemberId; type: LoginType }
  /** Nothing is decided: the stored session stays for the next try. */
  | { state: 'failed'; message: string; status?: number }
  /** The same, and nothing is known against the session: the server couldn't be reached, or is in trouble. */
  | { state: 'unanswered' };

let underWay: Promise<RestoreOutcome> | undefined;

function standingMember(): MemberId | undefined {
  const { token, closed } = currentSession();
  return token && !closed ? readAtom(idState) || undefined : undefined;
}

let isMemberKnown = false;

/** Whether the member is logged in already, or may be in a moment. */
export const isMemberExpected = (): boolean =>
  (underWay !== undefined && isMemberKnown) || standingMember() !== undefined;

/** Logs the member of the last time in again. A further call while this is under way gets the same outcome. */
export function restoreSession(): Promise<RestoreOutcome> {
  underWay ??= restore().finally(() => {
    underWay = undefined;
  });
  return underWay;
}

const log = (record: object) => console.log('[SESSION_RESTORE_STATUS]', record);

async function restore(): Promise<RestoreOutcome> {
  const userId = standingMember();
  if (userId) return { state: 'restored', userId };

  // The plain entry answers long before the secure store does.
  void loadText(KEYS.userId).then((id) => {
    isMemberKnown = id !== null;
  });
  const [stored, login] = await Promise.all([loadStoredSession(), loadLoginInfo()]);
  log({ stage: 'credentials', accessPresent: Boolean(stored), refreshPresent: Boolean(stored) });
  if (!stored) return { state: 'none' };

  const type = login?.type ?? 'native';
  let failedStage = 'server_verify';
  try {
    const answer = await APIfetchVerifyLoginInfo({}, stored.accessToken, stored.refreshToken, { timeoutMs: 10_000 });
    log({ stage: 'server_verify', status: answer.status });
    if (answer.status >= httpStatusCode.SERVERERROR) return { state: 'unanswered' };
    if (!isAccepted(answer)) {
      const refusal = refusedRestore(answer, type);
      // Its tokens were renewed, and yet it counts no more: another device has it.
      if (refusal.state === 'refused') await doubtOwner();
      return refusal;
    }
    failedStage = 'storage_readback';
    const verified = { token: answer.sentToken, ...answer.data };
    const member = await commitVerifiedSession(verified, type, answer.sentToken);
    log({ stage: 'restored', restored: Boolean(member) });
    return member ? { state: 'restored', userId: member.mb_id } : { state: 'none' };
  } catch (error) {
    const status = error instanceof ApiError ? error.status : 0;
    console.warn('[SESSION_RESTORE_STATUS]', { stage: 'failed', failedStage, status, code: codeOf(error) });
    const isUnanswered = gotNoAnswer(error) || status >= httpStatusCode.SERVERERROR;
    return isUnanswered ? { state: 'unanswered' } : { state: 'failed', message: messageOf(error) };
  }
}

export const isAccepted = ({ status, data }: ApiResult<AuthSessionResponse>) =>
  status === httpStatusCode.SUCCESS && data?.ok !== false;

export function refusedRestore({ status, data }: ApiResult<AuthSessionResponse>, type: LoginType): RestoreOutcome {
  if (status === httpStatusCode.UNAUTHORIZED) return { state: 'refused', myId: data?.myId, type };
  return { state: 'failed', status, message: data?.message ?? '' };
}

const CODES = [
  'SESSION_SAVE_FAILED',
  'SESSION_RESPONSE_INVALID',
  'REFRESH_IDENTITY_INVALID',
  'REFRESH_IDENTITY_MISMATCH',
  'REFRESH_SESSION_INVALID',
  'REFRESH_USER_NOT_FOUND',
];

/** Only known codes reach the log: a server's own words may name the member. */
function codeOf(error: unknown): string | undefined {
  const { code } = (error instanceof ApiError && (error.data as { code?: unknown } | null)) || {};
  return CODES.find((known) => known === code || known === messageOf(error));
}
