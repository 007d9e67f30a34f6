import { doubtOwner } from '@/auth/login/quickStart';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { ApiError } from '@/core/http/answer';
import { RefreshRejectedError } from '@/core/http/refresh';
import { gotNoAnswer } from '@/core/http/request';
import { currentSession } from '@/core/http/session';
import { APIfetchVerifyLoginInfo } from '@/core/http/verification';
import type { MemberId } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { loadText } from '@/core/storage/keyValueStore';
import { loadLoginInfo } from '@/core/storage/loginIdentity';
import { loadStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { mapLoginFailureMessage } from '@/core/wire/loginFailure';
import type { ReplyOf } from '@/core/wire/rules';
import { commitVerifiedSession, type LoginType } from './commitSession';

export type RestoreOutcome =
  /** The member is logged in. */
  | { state: 'restored'; userId: MemberId }
  /** Nothing is stored, or a login by hand was quicker. */
  | { state: 'none' }
  /** The server no longer accepts the session; another device may have taken it over. */
  | { state: 'refused'; myId?: MemberId; type: LoginType }
  /** The server renews it no more, as after some weeks. */
  | { state: 'expired' }
  /** Nothing is decided: the stored session stays for the next try. */
  | { state: 'failed'; told: string }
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
  log({ stage: 'credentials', accessPresent: Boolean(stored), refreshPresent: Boolean(stored?.refreshToken) });
  // Without a refresh token it was meant for that one start.
  if (!stored?.refreshToken) return { state: 'none' };

  const type = login?.type ?? 'native';
  let failedStage = 'server_verify';
  try {
    const { reply, sentToken } = await APIfetchVerifyLoginInfo(stored, { timeoutMs: 10_000 });
    log({ stage: 'server_verify', reply: reply.is });
    if (reply.is === 'unknown') return { state: 'unanswered' };
    if (reply.is === 'refused') {
      // Its tokens were renewed, and yet it counts no more: another device has it.
      if (reply.why === 'ended') await doubtOwner();
      return refusedRestore(reply, type);
    }
    failedStage = 'storage_readback';
    const member = await commitVerifiedSession(reply.said, type, sentToken);
    log({ stage: 'restored', restored: Boolean(member) });
    return member ? { state: 'restored', userId: member.mb_id } : { state: 'none' };
  } catch (error) {
    const status = error instanceof ApiError ? error.status : 0;
    console.warn('[SESSION_RESTORE_STATUS]', { stage: 'failed', failedStage, status, code: codeOf(error) });
    if (gotNoAnswer(error)) return { state: 'unanswered' };
    const refusal = error instanceof ApiError && error.cause;
    if (refusal instanceof RefreshRejectedError) return { state: refusal.why ? 'expired' : 'unanswered' };
    return { state: 'failed', told: mapLoginFailureMessage('') };
  }
}

type Refused = Extract<ReplyOf<'verifyLoginInfo'> | ReplyOf<'verifyLoginKakao'>, { is: 'refused' }>;

export const refusedRestore = ({ why, told, myId }: Refused, type: LoginType): RestoreOutcome =>
  why === 'ended' ? { state: 'refused', myId, type } : { state: 'failed', told };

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
