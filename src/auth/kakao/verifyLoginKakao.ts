/*
 * Has the server verify the stored session for the email and Kakao id that a screen passed on, and
 * turns the answer into a `RestoreOutcome`. Without a stored session no request is made. A
 * verified answer is committed together with the token that was sent, and errors on the way become
 * a failed outcome.
 */
import { commitVerifiedSession } from '@/auth/session/commitSession';
import { type RestoreOutcome, refusedRestore } from '@/auth/session/restoreSession';
import { APIfetchVerify } from '@/core/http/verification';
import { clearAuthSessionOnly } from '@/core/storage/lastLogin';
import { loadStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readText } from '@/core/values/read';
import { mapLoginFailureMessage, UNKNOWN_PHONE } from '@/core/wire/loginFailure';

/** Logs a Kakao member in with the stored session, where a screen names them to the login. */
export async function verifyLoginKakao(login: Row): Promise<RestoreOutcome> {
  const stored = await loadStoredSession();
  if (!stored) return { state: 'none' };
  try {
    const identity = { email: readText(login, 'email'), kakaoId: readText(login, 'kakaoId') };
    const { reply, sentToken } = await APIfetchVerify('verifyLoginKakao', identity, stored);
    // No verdict was given, so this branch leaves the stored session alone.
    if (reply.is === 'unknown') return { state: 'failed', told: reply.told };
    // Has to come before the general refusal below, which would otherwise take this case.
    if (reply.is === 'refused' && reply.why === 'noMember') {
      // The server knows the session and wants no more of it.
      await clearAuthSessionOnly();
      return { state: 'failed', told: UNKNOWN_PHONE };
    }
    if (reply.is === 'refused') return refusedRestore(reply, 'kakao');
    const member = await commitVerifiedSession(reply.said, 'kakao', sentToken);
    // The commit may yield no member, and then nothing counts as restored.
    return member ? { state: 'restored', userId: member.mb_id } : { state: 'none' };
  } catch (error) {
    console.log('[verifyLoginKakao]', messageOf(error));
    // The error's own text goes to the log only; the member gets the message for an empty reason.
    return { state: 'failed', told: mapLoginFailureMessage('') };
  }
}
