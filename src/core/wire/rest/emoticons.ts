import type { MirvoInfo } from '@/core/records/chat';
import type { EventId } from '@/core/records/event';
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
