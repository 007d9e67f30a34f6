import { updateChatList2 } from '@/chat/history/messageStore';
import { chatListState, nowSeeChatRoomState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { MirvoInfo } from '@/core/records/chat';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSCPSR } from '@/core/wire/rest/emoticons';

/** What a member has had already: true leaves nothing to collect. An answer that doesn't say leaves its flag out. */
export interface Received {
  isRecvMirvoPoint?: boolean;
  isRecvEventPoint?: boolean;
}

function readReceived(answer: Record<string, unknown> | null): Received {
  const { isRewardableMirvo, isRewardableEvent } = answer ?? {};
  return {
    ...(typeof isRewardableMirvo === 'boolean' && { isRecvMirvoPoint: !isRewardableMirvo }),
    ...(typeof isRewardableEvent === 'boolean' && { isRecvEventPoint: !isRewardableEvent }),
  };
}

type Check = 'isRewardableMirvo' | 'isRewardableMirvoWithEvent' | 'isRewardableEvent';

async function check(path: Check, mirvoInfo: MirvoInfo): Promise<Received | undefined> {
  const { status, data } = await APIfetch(path, { mirvoInfo }, { silentNetworkAlert: true });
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
export const setIsRecvEventPoint = (mirvoInfo: MirvoInfo) => check('isRewardableEvent', mirvoInfo);

/** Marks every message of the open room that carries the gift, on screen and in the history. */
async function markReceived({ ad_mirvo }: MirvoInfo): Promise<void> {
  const topic = readAtom(nowSeeChatRoomState);
  const marked = readAtom(chatListState).map((chat) =>
    ad_mirvo != null && chat.mirvoInfo?.ad_mirvo === ad_mirvo
      ? { ...chat, mirvoInfo: { ...chat.mirvoInfo, isRecvMirvoPoint: true } }
      : chat,
  );
  const changed = marked.filter((chat, index) => chat !== readAtom(chatListState)[index]);
  writeAtom(chatListState, marked);
  if (topic) await Promise.all(changed.map((chat) => updateChatList2(topic, chat)));
}

/** Collects a gift's points: "CPS" for having sent it, "CPR" for having got it. True once they are paid. */
export async function sendMirvoPoint(mirvoInfo: MirvoInfo, type: CSCPSR['type'] = 'CPS'): Promise<boolean> {
  const { status } = await APIfetch('cpsr', { mirvoInfo, type });
  if (status !== httpStatusCode.SUCCESS) return false;
  await markReceived(mirvoInfo);
  return true;
}

/** The same for a sent gift, and says what is left to collect; also when there was nothing. */
export async function cpsrWithGetIsRecvPoint(mirvoInfo: MirvoInfo): Promise<Received | undefined> {
  const { status, data } = await APIfetch('cpsrWithGetIsRecvPoint', { mirvoInfo, type: 'CPS' });
  if (status === httpStatusCode.SUCCESS) await markReceived(mirvoInfo);
  return status === httpStatusCode.SUCCESS || status === httpStatusCode.NOTFOUND ? readReceived(data) : undefined;
}
