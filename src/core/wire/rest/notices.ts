import type { MemberId } from '@/core/records/member';
import { byStatus, mustList, type RulesOf } from '../reply';
import type { Call } from './call';

export interface CSLoadOperatorNotice {
  myId: MemberId;
}

export interface OperatorNoticeRow {
  type: string;
  title: string;
  contents: string;
  timestamp: string;
}

/** The answer itself is the list. */
export type SCLoadOperatorNotice = OperatorNoticeRow[];

export interface CSSavePushNotiToken {
  /** Left out where no push can reach the member. */
  pushNotiToken?: string;
  platform: string;
}

export interface SCSavePushNotiToken {
  message: string;
}

interface NoticeCalls {
  loadOperatorNotice: Call<CSLoadOperatorNotice, SCLoadOperatorNotice>;
  savePushNotiToken: Call<CSSavePushNotiToken, SCSavePushNotiToken>;
}

export const noticeRules = {
  loadOperatorNotice: mustList<OperatorNoticeRow>(),
  savePushNotiToken: byStatus(),
} satisfies RulesOf<NoticeCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends NoticeCalls {}
}

// The server offers this as well; the app does without it.

export type CSDeletePushToken = object;
export type SCDeletePushToken = SCSavePushNotiToken;
