import { settleRoom } from '@/chat/rooms/openRoom';
import { APIfetch } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import { tell } from '@/core/notice';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
import { type Row, readRows, readText } from '@/core/values/read';

function newRoom(answer: Row, mb_id: string): ChatRoomInfo {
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

const fail = (message: string) => {
  void tell('채팅 문의', message);
  return null;
};

/** Finds or opens the member's chat with an event's advertiser. Null when there is none; the member then knows why. */
export async function createChatInquiry(rmId: EventId | null): Promise<Topic | null> {
  if (rmId === null) return fail('이벤트 정보를 찾을 수 없습니다.');
  try {
    const { status, data } = await APIfetch('createChatInquiry', { rmId });
    const topic = readText(data, 'topic');
    if (status === 400) return fail(toldReason(data) || '요청을 처리할 수 없습니다.');
    if (!data || !topic || (status !== 200 && status !== 404)) return fail('요청을 처리할 수 없습니다.');
    const mb_id = readText(data, 'advertiserId');
    const chatRoomInfoObj = status === 200 && mb_id ? { [topic]: newRoom(data, mb_id) } : {};
    return (await settleRoom({ topic, chatRoomInfoObj }, [{ mb_id }])) ?? fail(TRY_LATER);
  } catch {
    return fail(TRY_LATER);
  }
}
