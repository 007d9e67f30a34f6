import type { MirvoInfo } from '@/core/records/chat';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

export interface SCLoadMirvoList {
  mirvoList: Row[];
}

export interface SCLoadMirvoKeywordList {
  mirvoKeywordList: Row[];
}

export interface CSLoadEmoticonListFromData {
  emoticonIdList: unknown[];
}

export interface SCLoadEmoticonListFromData {
  emoticonObjList: Row[];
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
