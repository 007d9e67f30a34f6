import { isSignupPassword } from '@/auth/signup/passwordRule';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

export interface PasswordSetup {
  step: 'send' | 'verify' | 'password';
  code: string;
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

const NEXT: Record<PasswordSetup['step'], PasswordSetup['step']> = {
  send: 'verify',
  verify: 'password',
  password: 'password',
};

const isGoodPassword = (text: string) => text.length <= 128 && isSignupPassword(text);

function findMistake({ step, code, password, passwordCheck }: PasswordSetup): string | undefined {
  if (step === 'verify' && !/^\d{6}$/.test(code)) return '문자로 받은 6자리 번호를 입력해주세요.';
  if (step === 'password' && !(isGoodPassword(password) && password === passwordCheck)) {
    return '영문·숫자를 포함한 8자 이상의 비밀번호를 동일하게 입력해주세요.';
  }
  return undefined;
}

function send(phoneNumber: string, { step, code, password, passwordCheck }: PasswordSetup) {
  switch (step) {
    case 'send':
      return APIfetchNotAuthorization('sendSignUpPhoneAuth', {
        phoneNumber,
        purpose: 'signup',
        preferredChannel: 'sms',
      });
    case 'verify':
      return APIfetchNotAuthorization('verifyPhoneAuth', { phoneNumber, code });
    case 'password':
      return APIfetchNotAuthorization('phonePasswordSetup', { phoneNumber, password, passwordCheck });
  }
}

/** Does what the main button of the current step promises. */
export async function takeStep(phone: string, setup: PasswordSetup): Promise<SetupResult> {
  const mistake = findMistake(setup);
  if (mistake) return { setup, message: mistake };

  const answer = await send(phone, setup).catch(() => null);
  if (!answer) return { setup, message: '서버에 연결하지 못했습니다. 다시 시도해주세요.' };

  const { ok, code } = isRow(answer.data) ? answer.data : {};
  if (answer.status === httpStatusCode.SUCCESS && ok === true) {
    const isLast = setup.step === 'password';
    return { setup: { ...NEW_SETUP, step: NEXT[setup.step] }, done: isLast ? 'set' : undefined };
  }
  if (code === 'PASSWORD_ALREADY_SET') return { setup: NEW_SETUP, done: 'alreadySet' };
  const mustStartAgain = code === 'OTP_EXPIRED' || code === 'PHONE_NOT_VERIFIED';
  return {
    setup: mustStartAgain ? NEW_SETUP : setup,
    message:
      answer.status === 429
        ? '요청이 많습니다. 잠시 후 다시 시도해주세요.'
        : '인증 또는 설정에 실패했습니다. 잠시 후 다시 시도해주세요.',
  };
}
