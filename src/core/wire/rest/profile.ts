import type { MemberId } from '@/core/records/member';
import type { Call } from './call';

export interface CSLoadMyPoint {
  myId?: MemberId;
}

export interface SCLoadMyPoint {
  myPoint: number;
}

export interface CSChangeNickName {
  nickName: string;
}

export interface CSChangeStateMessage {
  stateMessage: string;
}

interface ProfileCalls {
  loadMyPoint: Call<CSLoadMyPoint, SCLoadMyPoint>;
  changeNickName: Call<CSChangeNickName>;
  changeStateMessage: Call<CSChangeStateMessage>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends ProfileCalls {}
}
