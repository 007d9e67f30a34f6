/*
 * Carries a signup by phone from proving the number through the password to the terms, and then
 * sends it. The proof lives in usePhoneProof, which calls back here to open step 2 or to offer the
 * login; name, passwords, consent and agreements are held here. Each render works out which steps
 * are ready, and goOn uses that to move on or to submit. A failed submit leaves the form filled in
 * and may lead back to step 1 or over to the login.
 */
import { useEffect, useRef, useState } from 'react';
import { confirm, tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isSignupPassword } from '@/core/values/validate';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { type Agreements, areTermsReady, NOTHING_AGREED } from './agreements';
import { PHONE_SIGNUP_TEXTS } from './codeTexts';
import { useNewcomer } from './newcomer';
import { requestSignup, type SignupForm } from './requestSignup';
import { forgetUnfinishedSignup, keepUnfinishedSignup, readUnfinishedSignup } from './unfinishedSignup';
import { usePhoneProof } from './usePhoneProof';
import { useSignupExit } from './useSignupExit';
import { useSignupStep } from './useSignupStep';

export const SIGNUP_STEPS = ['휴대폰 인증', '비밀번호', '약관 동의'] as const;

/** The three steps of a signup by phone. What was typed stays through all of them. */
export function usePhoneSignup(startStep = 1) {
  const navigation = useNavigation();
  const { leave } = useSignupExit();
  const newcomer = useNewcomer();
  // Put together once, when the hook mounts. The stored signup is read only if the newcomer brings
  // no receipt, and fields that the newcomer has win over stored ones.
  const [known] = useState(() => ({ ...(newcomer.receipt ? {} : readUnfinishedSignup()), ...newcomer }));
  // The later steps are of use only to somebody who has already proved their number.
  const { step, setStep, goOnFrom, isSecondTap } = useSignupStep(startStep > 1 && known.receipt ? 2 : 1);
  const [banner, setBanner] = useState('');
  const proof = usePhoneProof(known, PHONE_SIGNUP_TEXTS, startPassword, 'signup', offerLogin);
  const [hasConsent, setConsent] = useState(known.hasConsent ?? false);
  const [typed, setTyped] = useState({ name: known.name ?? '', password: '', passwordCheck: '' });
  const [agreements, setAgreements] = useState<Agreements>(known.agreements ?? NOTHING_AGREED);
  const [isSubmitting, setSubmitting] = useState(false);
  const isSent = useRef(false);
  /** The number of an account that may stand without this phone having heard of it. */
  const unheard = useRef('');

  const { birthDate, gender, mobileCarrier } = known;
  const person = { birthDate, gender, mobileCarrier };
  const form: SignupForm = { ...typed, phone: proof.phone, agreements, person };
  const isPasswordReady = isSignupPassword(typed.password) && typed.password === typed.passwordCheck;
  const areReady = areTermsReady(agreements);
  // Indexed from 0 while step counts from 1: on step 2, readySteps[1] is the step itself and
  // readySteps[2] the one after it.
  const readySteps = [hasConsent && proof.isVerified, typed.name.trim() !== '' && isPasswordReady, areReady];
  const isStepReady = readySteps[step - 1] === true;
  const isBegun = typed.name.trim() !== '' || proof.phone.trim() !== '';

  function startPassword(): void {
    setBanner('');
    setStep(2);
  }

  const goToLogin = () =>
    navigation.reset('Login', { loginInfo: { phoneLoginId: normalizePhone(form.phone), type: 'phone' } });

  async function offerLogin(title: string, text?: string): Promise<void> {
    if (await confirm(title, text, { yes: '로그인하기', no: '확인' })) goToLogin();
  }

  async function goBack(): Promise<void> {
    // Back does nothing while a submit runs, since its answer still decides where the member goes.
    if (isSent.current) return;
    if (step > 1) return setStep(step - 1);
    const choices = { yes: '그만하기', no: '계속 가입하기', destructive: true };
    if (!isBegun || (await confirm('회원가입을 그만할까요?', '지금까지 입력한 내용은 저장되지 않아요.', choices)))
      leave();
  }

  // A stop for every press of Back that leads somewhere else than out of the signup.
  const stops = step - 1 + (isBegun ? 1 : 0);
  // On step 3 with a name typed, stops is 2 + 1 = 3 and all three are active; on step 1 with
  // nothing typed it is 0 and Back isn't held up. The calls are written out because the number of
  // hooks must stay the same in every render.
  useBackStop(stops > 0, goBack);
  useBackStop(stops > 1, goBack);
  useBackStop(stops > 2, goBack);

  const { name } = typed;
  const { phone, codeSentTo } = proof;
  // The passwords aren't among what is kept, so they start empty after a reload.
  useEffect(() => keepUnfinishedSignup({ name, phone, hasConsent, codeSentTo }), [name, phone, hasConsent, codeSentTo]);
  // A reload doesn't come by here, every other way out does.
  useEffect(() => forgetUnfinishedSignup, []);

  async function submit(): Promise<void> {
    // Set before anything is waited for: a second press must not open a second account.
    if (isSent.current) return;
    // A ref and not state, because a second press can come before the next render. It goes back to
    // false only after a failure; after a success it stays set while Load takes over.
    isSent.current = true;
    setBanner('');
    setSubmitting(true);
    const number = normalizePhone(form.phone);
    // The last argument is true only if an earlier try with this same number ended unclear. After
    // a change of number it is false again.
    const outcome = await requestSignup(form, proof.receipt, unheard.current === number);
    if ('userId' in outcome) return navigation.reset('Load', { userId: outcome.userId });
    if (outcome.isUnclear) unheard.current = number;
    isSent.current = false;
    setSubmitting(false);
    setBanner(outcome.banner);
    void tell(...outcome.alert);
    // The proof has to go before step 1 shows, or the number would still count as verified there
    // and send would return at once.
    if (outcome.isUnproved) {
      proof.dropProof();
      setStep(1);
    }
    if (outcome.isMember) goToLogin();
  }

  return {
    step,
    proof,
    form,
    hasConsent,
    toggleConsent(): void {
      // Taking consent back also drops the proof, so the number must be proved again after consent
      // is given anew.
      if (hasConsent) proof.dropProof();
      setConsent(!hasConsent);
    },
    sendCode: (): Promise<void> =>
      typed.name.trim() ? proof.send() : tell('이름을 넣어 주세요', '가입할 이름을 먼저 입력해 주세요.'),
    change({ name, password, passwordCheck }: Partial<SignupForm>): void {
      // An empty string is a value and clears its field; only a field left out keeps what it had.
      setTyped((now) => ({
        name: name ?? now.name,
        password: password ?? now.password,
        passwordCheck: passwordCheck ?? now.passwordCheck,
      }));
      setBanner('');
    },
    setAgreements,
    isPasswordReady,
    areTermsReady: areReady,
    isStepReady: isStepReady && !isSubmitting,
    isSubmitting,
    banner,
    goBack,
    goOn(): void {
      if (!isStepReady || isSecondTap()) return;
      // Here readySteps[step] is the following step. If that one is ready already, goOnFrom notes
      // the time, and isSecondTap then ignores the rest of a double tap.
      if (step < SIGNUP_STEPS.length) goOnFrom(step, readySteps[step] === true);
      else void submit();
    },
  };
}

export type PhoneSignup = ReturnType<typeof usePhoneSignup>;
