import { leaveChat } from '@/auth/session/logout';
import { chatRoomListState } from '@/core/atoms/chat';
import { idState } from '@/core/atoms/member';
import { forgetMember, readAtom } from '@/core/atoms/store';
import type { ApiResult } from '@/core/http/answer';
import { failWith, sendWithRefresh, withoutRenewal } from '@/core/http/refresh';
import { bearer, CLIENT_HEADER, postJson } from '@/core/http/request';
import { closeSession, currentSession, type Session } from '@/core/http/session';
import { toldReason } from '@/core/http/toldReason';
import { tell } from '@/core/notice';
import { type MemberId, sameMember } from '@/core/records/member';
import { withdrawalSocketEmit } from '@/core/socket/emit';
import { withStoredSession } from '@/core/storage/storedSession';
import { messageOf } from '@/core/values/messageOf';
import { withTimeout } from '@/core/wait';
import type { BodyOf } from '@/core/wire/payload';
import { RULES } from '@/core/wire/rules';
import { resetRoot } from '@/ui/navigation/rootNavigation';
import { forgetLeftMember } from './leftMembers';

const NO_ANSWER = '네트워크 오류로 탈퇴 요청을 처리하지 못했습니다. 다시 시도해 주세요.';

/**
 * A tab that the browser has put to sleep can hold this up. The member doesn't wait longer; the rest is removed later
 * by itself.
 */
const WIPE_LIMIT_MS = 5000;

/** The session is their member's last. Answers whether somebody else has begun one meanwhile, which stays. */
const endStoredSession = (myId: MemberId) =>
  withStoredSession(async (stored, save) => {
    const isOthers = Boolean(stored?.memberId) && !sameMember(stored?.memberId, myId);
    if (stored !== null && !isOthers) await save(null);
    return isOthers;
  }).catch((error) => {
    console.warn('[WITHDRAWAL_SESSION_CLEAR_FAILED]', messageOf(error));
    return false;
  });

/** Tells the chat server, and hears nothing more from it. */
function leaveRooms(): void {
  const rooms = Object.entries(readAtom(chatRoomListState) ?? {});
  withdrawalSocketEmit(
    rooms.map(([topic]) => topic),
    Object.fromEntries(rooms.map(([topic, { memberListObj }]) => [topic, Object.keys(memberListObj ?? {})])),
  );
  leaveChat();
}

/** Once the server has deleted the account nothing of it stays on this device, also when its session has ended before. */
async function forgetAccount(myId: MemberId, session: Session): Promise<void> {
  const isHere = closeSession(session);
  if (isHere) leaveRooms();
  const wiped = Promise.all([endStoredSession(myId), forgetLeftMember(myId)]);
  const [isOthers] = await withTimeout(wiped, WIPE_LIMIT_MS).catch((error) => {
    console.warn('[WITHDRAWAL_WIPE]', messageOf(error));
    return [false];
  });
  // Another member may have logged in meanwhile, or be about to: their session stays.
  if (!isHere && (isOthers || readAtom(idState))) return;
  forgetMember();
  if (isHere) resetRoot('Login', { forceLoginScreen: true });
  void tell('회원탈퇴 완료', '탈퇴가 완료되었습니다.\n그동안 퀼로라를 이용해 주셔서 감사합니다.');
}

/**
 * Has the server delete the account, then everything of it on this device. Another tab that tried to renew the session
 * in between would be refused, and tell its member that the login has expired.
 */
function deleteAccount(myId: MemberId, token: string): Promise<ApiResult> {
  const session = currentSession();
  return withoutRenewal(async () => {
    const body: BodyOf<'withdrawal'> = { myId, userId: myId };
    const answer = await postJson('withdrawal', body, 10_000, { headers: { ...CLIENT_HEADER, ...bearer(token) } });
    if (RULES.withdrawal(answer).is === 'done') await forgetAccount(myId, session);
    return answer;
  });
}

/** Why the account is still there, as far as the server says. */
export function refusalText({ status, data }: Pick<ApiResult, 'status' | 'data'>): string {
  const reason = toldReason(data);
  return `탈퇴 요청을 처리하지 못했습니다. (HTTP ${status})${reason && `\n${reason}`}`;
}

/**
 * Answers why the account is still there. Once it is deleted the promise never settles, because its session has ended.
 */
export async function withdraw(): Promise<string> {
  const myId = readAtom(idState);
  if (!myId) return '회원 식별 정보를 확인하지 못했습니다. 다시 로그인한 후 시도해 주세요.';
  try {
    return refusalText(
      await sendWithRefresh((token) => deleteAccount(myId, token), failWith('session_refresh_failed')),
    );
  } catch (error) {
    console.warn('[ACCOUNT_WITHDRAWAL_FAILED]', messageOf(error));
    return NO_ANSWER;
  }
}
