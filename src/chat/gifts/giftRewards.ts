import { updateChatList2 } from '@/chat/history/messageStore';
import { chatListState } from '@/chat/history/shownChats';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { chatType } from '@/core/constants/chat';
import { callServer } from '@/core/http/callServer';
import type { ChatMessage, MirvoInfo } from '@/core/records/chat';
import type { CSCPSR, LeftToCollect } from '@/core/wire/rest/emoticons';
import { isExistMirvoInfo } from './gift';

/** What a member has had already: true leaves nothing to collect. An answer that doesn't say leaves its flag out. */
export interface Received {
  isRecvMirvoPoint?: boolean;
  isRecvEventPoint?: boolean;
}

const receivedOf = ({ ofGift, ofEvent }: LeftToCollect): Received => ({
  ...(ofGift !== null && { isRecvMirvoPoint: !ofGift }),
  ...(ofEvent !== null && { isRecvEventPoint: !ofEvent }),
});

type Check = 'isRewardableMirvo' | 'isRewardableMirvoWithEvent' | 'isRewardableEvent';

/** Rows ask this by themselves, so a failure is nothing to tell the member. */
async function check(path: Check, mirvoInfo: MirvoInfo): Promise<Received | undefined> {
  const reply = await callServer(path, { mirvoInfo });
  return reply.is === 'done' ? receivedOf(reply.said) : undefined;
}

export const setIsRecvMirvoPoint = (mirvoInfo: MirvoInfo) => check('isRewardableMirvo', mirvoInfo);
export const setIsRecvMirvoWithEventPoint = (mirvoInfo: MirvoInfo) => check('isRewardableMirvoWithEvent', mirvoInfo);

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

/** What came of collecting a gift's points. */
export type Collected = 'paid' | 'nothingLeft' | 'refused' | 'unknown';

export async function sendMirvoPoint(mirvoInfo: MirvoInfo, type: Side = 'CPS'): Promise<Collected> {
  const reply = await callServer('cpsr', { mirvoInfo, type });
  if (reply.is === 'unknown' || (reply.is === 'refused' && reply.why === 'other')) return reply.is;
  await markReceived(mirvoInfo, type);
  return reply.is === 'done' ? 'paid' : 'nothingLeft';
}

export const collectGift = (chat: ChatMessage): Promise<Collected> =>
  sendMirvoPoint(chat.mirvoInfo ?? {}, sideOf(chat));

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
  const reply = await callServer('cpsrWithGetIsRecvPoint', { mirvoInfo, type: 'CPS' }, { tellsLoss: true });
  if (reply.is !== 'done') return undefined;
  if (reply.said.isPaid) await markReceived(mirvoInfo, 'CPS');
  return receivedOf(reply.said);
}

export const setIsRecvEventPoint = (mirvoInfo: MirvoInfo) => check('isRewardableEvent', mirvoInfo);
