import { useEffect, useState } from 'react';
import type { KakaoIdentity } from '@/auth/kakao/kakaoMember';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import type { Agreements } from './agreements';

/** What is already known of somebody who signs up. */
export interface Newcomer {
  name?: string;
  phone?: string;
  /** Of an account that stands already: `SignUpEnd` logs in with it. */
  password?: string;
  receipt?: PhoneVerificationReceipt;
  /** YYYY-MM-DD */
  birthDate?: string;
  gender?: string;
  mobileCarrier?: string;
  /** Only what the person has agreed to on a screen that said so. */
  agreements?: Agreements;
  /** Where somebody signs up by Kakao: they log in with it later, and need no password. */
  kakao?: KakaoIdentity;
}

let handedOn: Newcomer = {};

/** For the signup screen that opens next. Route parameters may end up in an address bar, so they carry none of it. */
export function handOnNewcomer(newcomer: Newcomer): void {
  handedOn = newcomer;
}

/** What the screen before knew. It counts once: whoever signs up later is somebody else. */
export function useNewcomer(): Newcomer {
  const [newcomer] = useState(() => handedOn);
  useEffect(() => handOnNewcomer({}), []);
  return newcomer;
}
