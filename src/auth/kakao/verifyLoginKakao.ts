import { commitVerifiedSession } from '@/auth/session/commitSession';
import { isAccepted, type RestoreOutcome, refusedRestore } from '@/auth/session/restoreSession';
import { APIfetchVerify } from '@/core/http/verification';
import { clearAuthSessionOnly } from '@/core/storage/lastLogin';
import { loadStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** The server knows the session and wants no more of it. A server in trouble says nothing about the session. */
const REFUSALS: number[] = [httpStatusCode.FORBIDDEN, httpStatusCode.NOTFOUND];

/** Logs a Kakao member in with the stored session, where a screen names them to the login. */
export async function verifyLoginKakao(login: Row): Promise<RestoreOutcome> {
  const stored = await loadStoredSession();
  if (!stored) return { state: 'none' };
  const { accessToken, refreshToken } = stored;
  try {
    const identity = { email: readText(login, 'email'), kakaoId: readText(login, 'kakaoId') };
    const answer = await APIfetchVerify('verifyLoginKakao', identity, accessToken, refreshToken);
    if (REFUSALS.includes(answer.status)) {
      await clearAuthSessionOnly();
      return { state: 'failed', status: answer.status, message: '존재하지 않는 휴대폰 번호입니다.' };
    }
    if (!isAccepted(answer)) return refusedRestore(answer, 'kakao');
    const verified = { accessToken, refreshToken, ...answer.data };
    const member = await commitVerifiedSession(verified, 'kakao', accessToken);
    return member ? { state: 'restored', userId: member.mb_id } : { state: 'none' };
  } catch (error) {
    console.log('[verifyLoginKakao]', messageOf(error));
    return { state: 'failed', message: messageOf(error) };
  }
}
