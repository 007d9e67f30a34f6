import { updateChatList2 } from '@/chat/history/messageStore';
import { chatListState } from '@/chat/history/shownChats';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType } from '@/core/constants/chat';
import { askQuietly } from '@/core/http/askQuietly';
import { APIfetch } from '@/core/http/calls';
import { isDone } from '@/core/http/isDone';
import type { ChatMessage, MirvoInfo } from '@/core/records/chat';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSCPSR, SCIsRewardableMirvoWithEvent } from '@/core/wire/rest/emoticons';
import { isExistMirvoInfo } from './gift';

/** What a member has had already: true leaves nothing to collect. An answer that doesn't say leaves its flag out. */
export interface Received {
  isRecvMirvoPoint?: boolean;
  isRecvEventPoint?: boolean;
}

function readReceived(answer: Partial<SCIsRewardableMirvoWithEvent> | null): Received {
  const { isRewardableMirvo, isRewardableEvent } = answer ?? {};
  return {
    ...(typeof isRewardableMirvo === 'boolean' && { isRecvMirvoPoint: !isRewardableMirvo }),
    ...(typeof isRewardableEvent === 'boolean' && { isRecvEventPoint: !isRewardableEvent }),
  };
}

type Check = 'isRewardableMirvo' | 'isRewardableMirvoWithEvent' | 'isRewardableEvent';

async function check(path: Check, mirvoInfo: MirvoInfo): Promise<Received | undefined> {
  const { status, data } = await askQuietly(path, { mirvoInfo });
  return status === httpStatusCode.SUCCESS ? readReceived(data) : undefined;
}

/** Rows ask this by themselves, so a failure is nothing to tell the member. */
const checkQuietly = (path: Check, mirvoInfo: MirvoInfo) =>
  check(path, mirvoInfo).catch((error) => {
    console.log('Check Gift Error', error);
    return undefined;
  });

export const setIsRecvMirvoPoint = (mirvoInfo: MirvoInfo) => checkQuietly('isRewardableMirvo', mirvoInfo);
export const setIsRecvMirvoWithEventPoint = (mirvoInfo: MirvoInfo) =>
  checkQuietly('isRewardableMirvoWithEvent', mirvoInfo);

/** "CPS" for having sent a gift, "CPR" for having got it: each side has points of its own. */
type Side = CSCPSR['type'];
const sideOf = ({ type }: ChatMessage): Side => (type === chatType.myChat ? 'CPS' : 'CPR');

/** Marks every message of the open room that carries the gift the same way, on screen and in the history. */
async function markReceived({ ad_mirvo }: MirvoInfo, side: Side): Promise<void> {
  const topic = readAtom(nowSeeChatRoomState);
  const shown = readAtom(chatListState);
  const isMeant = (chat: ChatMessage) =>
    ad_mirvo != null && chat.mirvoInfo?.ad_mirvo === ad_mirvo && sideOf(chat) === side;
  const marked = shown.map((chat) =>
    isMeant(chat) ? { ...chat, mirvoInfo: { ...chat.mirvoInfo, isRecvMirvoPoint: true } } : chat,
  );
  writeAtom(chatListState, marked);
  if (topic) await Promise.all(marked.filter(isMeant).map((chat) => updateChatList2(topic, chat)));
}

/** Collects a gift's points: true once they are paid, false when there were none left. Fails without an answer. */
export async function sendMirvoPoint(mirvoInfo: MirvoInfo, type: Side = 'CPS'): Promise<boolean> {
  const answer = await askQuietly('cpsr', { mirvoInfo, type });
  const isPaid = isDone(answer);
  if (!isPaid && answer.status !== httpStatusCode.NOTFOUND) throw new Error('GIFT_POINTS_UNKNOWN');
  await markReceived(mirvoInfo, type);
  return isPaid;
}

export const collectGift = (chat: ChatMessage): Promise<boolean> => sendMirvoPoint(chat.mirvoInfo ?? {}, sideOf(chat));

/** Asks what is left to collect of a gift on screen, and marks its message with the answer. */
export async function checkGift(chat: ChatMessage): Promise<void> {
  const ask = isExistMirvoInfo(chat) ? setIsRecvMirvoWithEventPoint : setIsRecvMirvoPoint;
  const received = await ask(chat.mirvoInfo ?? {});
  if (!received) return;
  writeAtom(chatListState, (shown) =>
    shown.map((one) => (one.chatId === chat.chatId ? { ...one, mirvoInfo: { ...one.mirvoInfo, ...received } } : one)),
  );
}

/** The same for a sent gift, and says what is left to collect; also when there was nothing. */
export async function cpsrWithGetIsRecvPoint(mirvoInfo: MirvoInfo): Promise<Received | undefined> {
  const answer = await APIfetch('cpsrWithGetIsRecvPoint', { mirvoInfo, type: 'CPS' });
  const isPaid = isDone(answer);
  if (isPaid) await markReceived(mirvoInfo, 'CPS');
  return isPaid || answer.status === httpStatusCode.NOTFOUND ? readReceived(answer.data) : undefined;
}

export const setIsRecvEventPoint = (mirvoInfo: MirvoInfo) => check('isRewardableEvent', mirvoInfo);
