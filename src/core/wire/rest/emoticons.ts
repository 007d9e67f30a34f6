import type { MirvoInfo } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
import { type Row, readAnswer, readList, readRows, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { answersIn, byStatus, lists, mustList, type Reply, type RulesOf, says, saysNo } from '../reply';
import type { Call } from './call';

/** One gift emoticon. */
export interface MirvoRow {
  ad_mirvo: string;
  a_idx: number;
  c_idx: number;
  /** "Y" for one that invites to an event. */
  ad_event_gb: 'Y' | 'N';
  rm_id?: EventId;
  /** What is written on it, where the server says so. */
  ad_word?: string;
}

export interface SCLoadMirvoList {
  mirvoList: MirvoRow[];
}

export interface SCLoadMirvoKeywordList {
  /** Not every server says which gifts are found by a keyword. */
  mirvoKeywordList: { keyword: string; emoticonIdList?: string[] }[];
}

export interface CSLoadEmoticonListFromData {
  emoticonIdList: unknown[];
}

export interface SCLoadEmoticonListFromData {
  emoticonObjList: MirvoRow[];
}

export interface CSIsRewardable {
  /** The gift emoticon with its advertisement, as the chat message carries it. */
  mirvoInfo: MirvoInfo;
}

export interface CSCPSR extends CSIsRewardable {
  /** "CPR" collects the receiver's reward, "CPS" the sender's. */
  type: 'CPR' | 'CPS';
}

export interface SCCPSR {
  message: string;
}

export interface SCIsRewardableMirvo {
  isRewardableMirvo: boolean;
}

export interface SCIsRewardableEvent {
  isRewardableEvent: boolean;
}

export type SCIsRewardableMirvoWithEvent = SCIsRewardableMirvo & SCIsRewardableEvent;

interface EmoticonCalls {
  loadMirvoList: Call<object, SCLoadMirvoList>;
  loadMirvoKeywordList: Call<object, SCLoadMirvoKeywordList>;
  loadEmoticonListFromData: Call<CSLoadEmoticonListFromData, SCLoadEmoticonListFromData>;
  cpsr: Call<CSCPSR, SCCPSR>;
  cpsrWithGetIsRecvPoint: Call<CSCPSR, SCCPSR & SCIsRewardableMirvoWithEvent>;
  isRewardableMirvo: Call<CSIsRewardable, SCIsRewardableMirvo>;
  isRewardableEvent: Call<CSIsRewardable, SCIsRewardableEvent>;
  isRewardableMirvoWithEvent: Call<CSIsRewardable, SCIsRewardableMirvoWithEvent>;
}

/** Whether there are points left to collect; null where the server doesn't say. */
export interface LeftToCollect {
  ofGift: boolean | null;
  ofEvent: boolean | null;
}

const readLeft = (answer: Row): LeftToCollect => ({
  ofGift: readAnswer(answer, 'isRewardableMirvo'),
  ofEvent: readAnswer(answer, 'isRewardableEvent'),
});

const tellsLeft = answersIn(['isRewardableMirvo', 'isRewardableEvent'], says(readLeft));

export const emoticonRules = {
  loadMirvoList: lists<MirvoInfo>('mirvoList'),
  loadMirvoKeywordList: says((answer) =>
    readRows(answer, 'mirvoKeywordList').map((row) => ({
      keyword: readText(row, 'keyword'),
      giftIds: readList(row, 'emoticonIdList').map(textOf),
    })),
  ),
  /** Gifts that the member keeps and that aren't listed any more are forgotten: an answer without the list says nothing. */
  loadEmoticonListFromData: mustList<MirvoInfo>('emoticonObjList'),
  cpsr: byStatus({ 404: 'nothingLeft' }),
  /** What is left is told either way; a 404 says that nothing was paid now. */
  cpsrWithGetIsRecvPoint: (answer): Reply<LeftToCollect & { isPaid: boolean }> => {
    const reply = tellsLeft(answer);
    const isPaid = answer.status === httpStatusCode.SUCCESS && !saysNo(answer.data);
    return reply.is === 'done' ? { ...reply, said: { isPaid, ...reply.said } } : reply;
  },
  isRewardableMirvo: tellsLeft,
  isRewardableEvent: tellsLeft,
  isRewardableMirvoWithEvent: tellsLeft,
} satisfies RulesOf<EmoticonCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends EmoticonCalls {}
}

// The server offers these as well; the app does without them.

export type CSCPSC = object;
export type SCCPSC = SCCPSR;
export type CSMirvoLatestUseTime = CSIsRewardable;

export interface SCMirvoLatestUseTime {
  LatestUseTime: string;
}
