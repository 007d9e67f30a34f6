/*
 * Holds the state of the screen that asks for a person's details and proves their number. It
 * starts from what `useNewcomer` was handed, lets `usePhoneProof` check the code, and
 * `openAccount` passes the result on to the next signup screen. With a Kakao identity the form is
 * neither required nor handed on.
 */
import { useState } from 'react';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { GENDER_TYPE } from '@/core/constants/inputs';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { IDENTITY_TEXTS, KAKAO_IDENTITY_TEXTS } from './codeTexts';
import { type IdentityForm, isIdentityReady } from './identityForm';
import { handOnNewcomer, useNewcomer } from './newcomer';
import { usePhoneProof } from './usePhoneProof';
import { useSignupExit } from './useSignupExit';

/** Asks who somebody is and has them prove their number; what follows opens the account. */
export function useIdentity() {
  const navigation = useNavigation();
  const { askToLeave, leave } = useSignupExit();
  const known = useNewcomer();
  const { kakao } = known;
  // `known.gender` is any string, so it is taken only if it is one of the offered values;
  // otherwise the question stays open.
  const [form, setForm] = useState<IdentityForm>({
    name: known.name ?? '',
    nationality: '',
    birthDate: known.birthDate ?? '',
    gender: GENDER_TYPE.find((gender) => gender === known.gender) ?? '',
    mobileCarrier: '',
  });

  function openAccount(receipt: PhoneVerificationReceipt): void {
    const proved = { ...known, phone: receipt.phone, receipt };
    if (kakao) {
      // Has to come before the navigation, because the next screen reads it once, in its first
      // render.
      handOnNewcomer(proved);
      navigation.reset('SignUp');
    } else {
      // The nationality is taken out here and goes no further. The other answers replace what was
      // known before.
      const { nationality: _asked, name, ...told } = form;
      handOnNewcomer({ ...proved, ...told, name: name.trim() });
      // An account without Kakao needs a password to come back to.
      navigation.reset('PhoneSignUp', { startStep: 2 });
    }
  }

  const texts = kakao ? KAKAO_IDENTITY_TEXTS : IDENTITY_TEXTS;
  const proof = usePhoneProof(known, texts, openAccount, kakao ? 'kakaoSignup' : 'identity');

  const canGoOn = proof.canCheck && (kakao !== undefined || isIdentityReady(form));

  useBackStop(true, askToLeave);

  return {
    isKakao: kakao !== undefined,
    /** False after a friend's approval, where the terms come last. */
    hasSeenTerms: known.agreements !== undefined,
    isPhoneGiven: Boolean(kakao && known.phone),
    form,
    change: (change: Partial<IdentityForm>): void => setForm((now) => ({ ...now, ...change })),
    proof,
    canGoOn,
    // Does nothing while `canGoOn` is false, even if the button is pressed.
    goOn: (): void => void (canGoOn && proof.check()),
    askToLeave,
    leave,
  };
}
