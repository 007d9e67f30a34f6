import { messageOf } from '@/core/values/messageOf';

/** Some browsers keep no files for a private window, and older ones none that a database can use: it never helps to wait. */
const keepsNothing = (error: unknown): boolean => /NO_FILES_KEPT|OPFS API is too old/.test(messageOf(error));

const ELSEWHERE = '이 창은 메시지를 저장하지 않아 대화할 수 없어요. 비공개(시크릿) 창이라면 일반 창에서 열어 주세요.';

/** Phones and browsers word it differently; in a browser a full disk shows as a write that failed. */
const hasNoRoom = (error: unknown) => /full|quota|disk i\/o|ioerr/i.test(messageOf(error));

/** Why a message that couldn't be stored was not sent, and what helps. */
export function whyUnsent(error: unknown): string {
  if (keepsNothing(error)) return ELSEWHERE;
  return hasNoRoom(error)
    ? '저장 공간이 부족해 보내지 못했습니다. 공간을 비운 뒤 다시 보내 주세요.'
    : '메시지를 기기에 저장하지 못해 보내지 않았어요. 잠시 후 다시 보내 주세요.';
}

export const whyUnread = (error: unknown): string =>
  keepsNothing(error) ? ELSEWHERE : '이 기기에 저장된 메시지를 불러오지 못했어요.';
