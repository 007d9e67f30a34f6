import type { MemberId } from '@/core/records/member';
import { numberOf } from '@/core/values/read';
import { needs } from '../refusals';
import { anySuccess, byStatus, type Rule, type RulesOf } from '../reply';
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

/** A balance as a server sends it; null for anything that is none. */
function parseRewardWalletBalance(value: unknown): number | null {
  const balance = numberOf(value);
  return balance !== null && balance >= 0 ? balance : null;
}

const changesText: Rule<null, never> = (answer) => byStatus()(anySuccess(answer));

export const profileRules = {
  loadMyPoint: needs(({ myPoint }) => parseRewardWalletBalance(myPoint)),
  changeNickName: changesText,
  changeStateMessage: changesText,
  changeProfileImage: byStatus(),
  changeBackgroundImage: byStatus(),
  changeToBasicProfileImage: byStatus(),
  changeToBasicBackgroundImage: byStatus(),
} satisfies RulesOf<ProfileCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends ProfileCalls {}
}
