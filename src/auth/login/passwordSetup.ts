/*
 * Sets a first password for a phone number in three steps: a code is sent, the code is checked,
 * the password goes to the server. All state travels in the PasswordSetup value: takeStep picks
 * the function for setup.step, which returns the next setup with a message or a done mark. The
 * caller must keep that setup and pass it to the next call, since nothing is stored here and the
 * given one isn't changed in place.
 */
import { PHONE_SIGNUP_TEXTS } from '@/auth/signup/codeTexts';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { checkSmsCode, sendSmsCode } from '@/auth/verification/smsCode';
import { callAsGuest } from '@/core/http/callServer';
import { isSignupPassword } from '@/core/values/validate';

export interface PasswordSetup {
  step: 'send' | 'verify' | 'password';
  code: string;
  /** What the right code was worth. */
  receipt?: PhoneVerificationReceipt;
  password: string;
  passwordCheck: string;
}

interface SetupResult {
  setup: PasswordSetup;
  message?: string;
  /** The password stands: by this setup, or by an earlier one that nobody here knows. */
  done?: 'set' | 'alreadySet';
}

export const NEW_SETUP: PasswordSetup = { step: 'send', code: '', password: '', passwordCheck: '' };

const { sendProblems, checkProblems } = PHONE_SIGNUP_TEXTS;

/**
 * The upper limit comes on top of what isSignupPassword asks: 128 characters can pass, 129 can't.
 */
const isGoodPassword = (text: string) => text.length <= 128 && isSignupPassword(text);

async function send(phone: string, setup: PasswordSetup): Promise<SetupResult> {
  const { state } = await sendSmsCode(phone, 'signup');
  // Spreading NEW_SETUP drops the code and receipt of an earlier round.
  if (state === 'sent') return { setup: { ...NEW_SETUP, step: 'verify' } };
  return state === 'duplicate' ? { setup, done: 'alreadySet' } : { setup, message: sendProblems[state].status };
}

async function verify(phone: string, setup: PasswordSetup): Promise<SetupResult> {
  if (!/^\d{6}$/.test(setup.code)) return { setup, message: '문자로 받은 6자리 번호를 입력해주세요.' };
  const outcome = await checkSmsCode(phone, setup.code, 'signup');
  if (outcome.state === 'verified') return { setup: { ...NEW_SETUP, step: 'password', receipt: outcome.receipt } };
  // An expired code leads back to 'send' with everything cleared; the other problems keep the
  // setup, so the member can correct the code.
  if (outcome.state === 'expired') return { setup: NEW_SETUP, message: checkProblems.expired.alert.join('. ') };
  return { setup, message: checkProblems[outcome.state].status };
}

async function setPassword(phoneNumber: string, setup: PasswordSetup): Promise<SetupResult> {
  const { password, passwordCheck, receipt } = setup;
  if (!isGoodPassword(password) || password !== passwordCheck) {
    return { setup, message: '영문·숫자를 포함한 8자 이상의 비밀번호를 동일하게 입력해주세요.' };
  }
  const body = { phoneNumber, password, passwordCheck, verificationProof: receipt?.value };
  const reply = await callAsGuest('phonePasswordSetup', body);
  if (reply.is === 'done') return { setup: NEW_SETUP, done: 'set' };
  // The setup is kept with its receipt, so the member can press again without a new code.
  if (reply.is === 'unknown' && reply.lost) {
    return { setup, message: '서버에 연결하지 못했습니다. 다시 시도해주세요.' };
  }
  const why = reply.is === 'refused' ? reply.why : 'other';
  if (why === 'PASSWORD_ALREADY_SET') return { setup: NEW_SETUP, done: 'alreadySet' };
  // Either reason means the receipt no longer counts, so the member starts over at 'send'. After
  // 'tooMany' or another failure the step and the typed passwords stay.
  const mustStartAgain = why === 'OTP_EXPIRED' || why === 'PHONE_NOT_VERIFIED';
  return {
    setup: mustStartAgain ? NEW_SETUP : setup,
    message:
      why === 'tooMany'
        ? '요청이 많습니다. 잠시 후 다시 시도해주세요.'
        : '인증 또는 설정에 실패했습니다. 잠시 후 다시 시도해주세요.',
  };
}

const STEPS = { send, verify, password: setPassword };

/** Does what the main button of the current step promises. */
export const takeStep = (phone: string, setup: PasswordSetup): Promise<SetupResult> => STEPS[setup.step](phone, setup);
