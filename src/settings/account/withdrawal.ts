import { leaveChat } from '@/auth/session/logout';
import { deleteAllChatList } from '@/chat/history/messageStore';
import { chatRoomListState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { forgetMember, readAtom } from '@/core/atoms/store';
import type { ApiResult } from '@/core/http/answer';
import { saysYes } from '@/core/http/isDone';
import { failWith, sendWithRefresh, withoutRenewal } from '@/core/http/refresh';
import { bearer, CLIENT_HEADER, postJson } from '@/core/http/request';
import { closeSession, currentSession, isOpen } from '@/core/http/session';
import { type MemberId, sameMember } from '@/core/records/member';
import { withdrawalSocketEmit } from '@/core/socket/emit';
import { type KnownSession, type SaveSession, withStoredSession } from '@/core/storage/storedSession';
import { clearRegistrationDataAfterWithdrawal, removeAllItem } from '@/core/storage/wipes';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { BodyOf } from '@/core/wire/payload';
import { resetRoot } from '@/ui/navigation/rootNavigation';

const GONE = ['WITHDRAWAL_ACCOUNT_NOT_FOUND', 'ACCOUNT_NOT_FOUND'];

/** Whether there is no account any more. A 404 without such a code comes from a server that doesn't know the question. */
export const isWithdrawn = ({ ok, status, data }: Pick<ApiResult, 'ok' | 'status' | 'data'>): boolean =>
  ok
    ? saysYes(data) || status === httpStatusCode.NOCONTENT
    : status === httpStatusCode.NOTFOUND && GONE.includes(readText(data, 'code'));

const NO_ANSWER = '네트워크 오류로 탈퇴 요청을 처리하지 못했습니다. 다시 시도해 주세요.';

/** Once the server has deleted the account nothing of it stays on this phone. */
async function forgetAccount(myId: MemberId): Promise<void> {
  const rooms = Object.entries(readAtom(chatRoomListState) ?? {});
  closeSession(currentSession());
  withdrawalSocketEmit(
    rooms.map(([topic]) => topic),
    Object.fromEntries(rooms.map(([topic, { memberListObj }]) => [topic, Object.keys(memberListObj ?? {})])),
  );
  leaveChat();
  // Before the atoms are empty: they tell whose records these are.
  await withStoredSession((stored, save) => wipe(myId, stored, save));
  forgetMember();
  resetRoot('Login', { forceLoginScreen: true });
}

/** All of it in one turn: who logs in from another tab waits, or has done so before and keeps what is theirs. */
async function wipe(myId: MemberId, stored: KnownSession, save: SaveSession): Promise<void> {
  if (stored?.memberId && !sameMember(stored.memberId, myId)) return;
  await save(null).catch((error) => console.warn('[WITHDRAWAL_SESSION_CLEAR_FAILED]', messageOf(error)));
  await clearRegistrationDataAfterWithdrawal();
  await Promise.all([deleteAllChatList(), removeAllItem()]);
}

/**
 * Has the server delete the account, then everything of it on this phone. Another tab that tried to renew the session in
 * between would be refused, and tell its member that the login has expired.
 */
function deleteAccount(myId: MemberId, token: string): Promise<ApiResult> {
  const session = currentSession();
  return withoutRenewal(async () => {
    const body: BodyOf<'withdrawal'> = { myId, userId: myId };
    const answer = await postJson('withdrawal', body, 10_000, { headers: { ...CLIENT_HEADER, ...bearer(token) } });
    if (isWithdrawn(answer) && isOpen(session)) await forgetAccount(myId);
    return answer;
  });
}

/** Answers with what the member must be told. Once their account is gone nobody is there to be told anything. */
export async function withdraw(): Promise<string> {
  const myId = readAtom(idState);
  if (!myId) return '회원 식별 정보를 확인하지 못했습니다. 다시 로그인한 후 시도해 주세요.';
  try {
    await sendWithRefresh((token) => deleteAccount(myId, token), failWith('session_refresh_failed'));
    return '탈퇴 요청을 처리하지 못했습니다.';
  } catch (error) {
    console.warn('[ACCOUNT_WITHDRAWAL_FAILED]', messageOf(error));
    return NO_ANSWER;
  }
}
