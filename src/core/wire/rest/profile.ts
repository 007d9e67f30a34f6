import type { MemberId } from '@/core/records/member';
import { byStatus, type RulesOf } from '../reply';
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

export interface CSChangeToBasicImage {
  myId: MemberId;
}

interface ProfileCalls {
  loadMyPoint: Call<CSLoadMyPoint, SCLoadMyPoint>;
  changeNickName: Call<CSChangeNickName>;
  changeStateMessage: Call<CSChangeStateMessage>;
  changeProfileImage: Call<FormData>;
  changeBackgroundImage: Call<FormData>;
  changeToBasicProfileImage: Call<CSChangeToBasicImage>;
  changeToBasicBackgroundImage: Call<CSChangeToBasicImage>;
}

export const profileRules = {
  changeProfileImage: byStatus(),
  changeBackgroundImage: byStatus(),
  changeToBasicProfileImage: byStatus(),
  changeToBasicBackgroundImage: byStatus(),
} satisfies Partial<RulesOf<ProfileCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends ProfileCalls {}
}
