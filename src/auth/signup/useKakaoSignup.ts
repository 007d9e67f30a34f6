/*
 * Leads a Kakao newcomer through the terms and the proof of their number, then opens the account.
 * `useNewcomer` gives the starting values, `useSignupStep` and `usePhoneProof` keep the progress,
 * and `submit` sends everything to `signupKakao`. Success leads to 'Load'; a failure is told and
 * leaves the member here, unless the outcome is over.
 */
import { useEffect, useRef, useState } from 'react';
import { signupKakao } from '@/auth/kakao/signupKakao';
import { tell } from '@/core/notice';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { areTermsReady, NOTHING_AGREED } from './agreements';
import { KAKAO_SIGNUP_TEXTS } from './codeTexts';
import { useNewcomer } from './newcomer';
import { usePhoneProof } from './usePhoneProof';
import { useSignupExit } from './useSignupExit';
import { useSignupStep } from './useSignupStep';

/** The two steps of a signup by Kakao. Where the screens before have done both, the account is opened at once. */
export function useKakaoSignup() {
  const navigation = useNavigation();
  const { leave, askToLeave } = useSignupExit();
  const known = useNewcomer();
  const [agreements, setAgreements] = useState(known.agreements ?? NOTHING_AGREED);
  const areReady = areTermsReady(agreements);
  // Terms agreed to on an earlier screen are not asked for again: the signup then starts at step
  // 2.
  const { step, setStep, goOnFrom, isSecondTap } = useSignupStep(areReady ? 2 : 1);
  const proof = usePhoneProof(known, KAKAO_SIGNUP_TEXTS, () => {}, 'kakaoSignup');
  const [name, setName] = useState(known.name ?? '');
  const isComplete = areReady && proof.isVerified && name.trim() !== '';
  // True from the first render if nothing is left to ask, so the form isn't open to input before
  // the effect below submits.
  const [isSubmitting, setSubmitting] = useState(isComplete);
  // A ref changes at once, while `isSubmitting` changes only with the next render; two calls in
  // between would both be sent.
  const isSent = useRef(false);

  useBackStop(true, askToLeave);

  async function submit(): Promise<void> {
    if (isSent.current || !known.kakao || !proof.receipt) return;
    isSent.current = true;
    setSubmitting(true);
    const outcome = await signupKakao(known.kakao, { ...known, name: name.trim() }, proof.receipt, agreements);
    // `isSent` stays true here, so nothing is sent twice while the screen goes away.
    if ('userId' in outcome) return navigation.reset('Load', { userId: outcome.userId });
    isSent.current = false;
    setSubmitting(false);
    void tell(...outcome.alert);
    // A refused proof would fail again, so the number has to be proved anew before the next try.
    if (outcome.isUnproved) proof.dropProof();
    if (outcome.isOver) navigation.reset('Login');
  }

  // Runs on mount only: details completed later wait for `goOn`.
  useEffect(() => {
    if (!known.kakao) {
      void tell('가입 오류', '카카오 계정 정보가 없습니다.\n처음부터 카카오 로그인을 다시 시도해주세요.');
      navigation.reset('Login');
    } else if (isComplete) void submit();
  }, []);

  return {
    step,
    agreements,
    setAgreements,
    /** Kakao names nobody who keeps their nickname to themselves. */
    name,
    setName,
    proof,
    /** Kakao's own number stands: it is the one that the member has there. */
    isPhoneGiven: Boolean(known.phone),
    isSubmitting,
    isStepReady: !isSubmitting && (step === 1 ? areReady : isComplete),
    askToLeave,
    // Going back to step 1 loses nothing, since the agreements, name and proof are held by this
    // hook.
    goBack: (): void => (step === 1 ? leave() : setStep(1)),
    goOn(): void {
      if (isSecondTap()) return;
      if (step === 1) goOnFrom(step, isComplete);
      else void submit();
    },
  };
}
