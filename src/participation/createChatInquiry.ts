import { settleRoom } from '@/chat/rooms/openRoom';
import { APIfetch } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
import { readRows, readText } from '@/core/values/read';
import type { AnswerOf } from '@/core/wire/payload';

function newRoom(answer: AnswerOf<'createChatInquiry'>, mb_id: string): ChatRoomInfo {
  const nick = readText(answer, 'nick', 'name');
  return {
    memberListObj: {
      [mb_id]: {
        mb_id,
        mb_message: readText(answer, 'message'),
        mb_name: readText(answer, 'name'),
        mb_nick: nick,
        mb_photo: mb_id,
      },
    },
    exitMemberListObj: {},
    roomName: nick,
    roomPhoto: mb_id,
    roomType: 'private',
    roomNoty: true,
    createdAt: readText(readRows(answer, 'chatRoomInfo')[0], 'createdAt'),
  };
}

const TRY_LATER = '일시적인 오류가 발생했습니다. 잠시 후 다시 시도해 주세요.';

/** Finds or opens the member's chat with an event's advertiser, or says in words for the member why there is none. */
export async function createChatInquiry(rmId: EventId | null): Promise<{ topic: Topic } | { refusal: string }> {
  if (rmId === null) return { refusal: '이벤트 정보를 찾을 수 없습니다.' };
  try {
    const { status, data } = await APIfetch('createChatInquiry', { rmId });
    const opened = readText(data, 'topic');
    if (status === 400) return { refusal: toldReason(data) || '요청을 처리할 수 없습니다.' };
    if (!data || !opened || (status !== 200 && status !== 404)) return { refusal: '요청을 처리할 수 없습니다.' };
    const mb_id = readText(data, 'advertiserId');
    const chatRoomInfoObj = status === 200 && mb_id ? { [opened]: newRoom(data, mb_id) } : {};
    const topic = await settleRoom({ topic: opened, chatRoomInfoObj }, [{ mb_id }]);
    return topic ? { topic } : { refusal: TRY_LATER };
  } catch {
    return { refusal: TRY_LATER };
  }
}
