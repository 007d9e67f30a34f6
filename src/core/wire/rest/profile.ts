import type { MemberId } from '@/core/records/member';
import { numberOf } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { needs } from '../refusals';
import { type Answer, byStatus, type Reply, type RulesOf } from '../reply';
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

/** Taken under 204 alone. */
const changesText = (answer: Answer): Reply =>
  answer.status === httpStatusCode.NOCONTENT
    ? { is: 'done', said: null, told: '' }
    : byStatus({ 200: 'other' })(answer);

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
