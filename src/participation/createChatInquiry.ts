import { settleRoom } from '@/chat/rooms/openRoom';
import { callServer } from '@/core/http/callServer';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
import type { SaidBy } from '@/core/wire/rules';

type Inquiry = SaidBy<'createChatInquiry'>;

function newRoom({ advertiserId, name, nick, about, createdAt, namedByPost, isNeighbour }: Inquiry): ChatRoomInfo {
  // A neighbour's picture would tell who they are.
  const photo = isNeighbour ? null : advertiserId;
  const teller = { mb_id: advertiserId, mb_message: about, mb_name: name, mb_nick: nick, mb_photo: photo };
  return {
    memberListObj: { [advertiserId]: namedByPost ? { ...teller, namedByPost } : teller },
    exitMemberListObj: {},
    roomName: nick,
    roomPhoto: photo,
    roomType: 'private',
    roomNoty: true,
    createdAt,
  };
}

const REFUSED = '요청을 처리할 수 없습니다.';
const TRY_LATER = '일시적인 오류가 발생했습니다. 잠시 후 다시 시도해 주세요.';

/** Finds or opens the member's chat with an event's advertiser, or says in words for the member why there is none. */
export async function createChatInquiry(rmId: EventId | null): Promise<{ topic: Topic } | { refusal: string }> {
  if (rmId === null) return { refusal: '이벤트 정보를 찾을 수 없습니다.' };
  const reply = await callServer('createChatInquiry', { rmId }, { tellsLoss: true });
  if (reply.is === 'unknown') return { refusal: reply.lost ? TRY_LATER : REFUSED };
  if (reply.is === 'refused') return { refusal: (reply.why === 'told' && reply.told) || REFUSED };
  const { topic: opened, isKnown, advertiserId: mb_id } = reply.said;
  const chatRoomInfoObj = !isKnown && mb_id ? { [opened]: newRoom(reply.said) } : {};
  const topic = await settleRoom({ topic: opened, chatRoomInfoObj }, [{ mb_id }]).catch(() => null);
  return topic ? { topic } : { refusal: TRY_LATER };
}
