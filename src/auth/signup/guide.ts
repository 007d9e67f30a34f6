/**
 * Turns what the signup screen knows of its progress into one stage and one sentence for the
 * member. `SignupProgress` goes in and a `Guide` comes out, worked out afresh on each call without
 * any stored state. Flags left out count as not done.
 */
export interface SignupProgress {
  step: number;
  otpSent?: boolean;
  phoneVerified?: boolean;
  passwordReady?: boolean;
  termsReady?: boolean;
  busy?: boolean;
}

interface Guide {
  stage: 'pending' | 'phone_verified' | 'otp' | 'phone' | 'blocked' | 'password' | 'terms' | 'unknown';
  message: string;
}

/** What the member should do next, in plain words. It says only what the screen knows. */
export function signupGuideState(progress?: SignupProgress): Guide {
  // Without any progress the step is 0, which no case knows, so the answer is 'unknown'.
  const { step, otpSent, phoneVerified, passwordReady, termsReady, busy } = progress ?? { step: 0 };
  // Waiting comes before the step, whatever the other flags say.
  if (busy) return { stage: 'pending', message: '잠깐만 기다려 주세요. 지금 확인하고 있어요.' };
  switch (step) {
    case 1:
      // Asked before `otpSent`, which may still be true once the code has been accepted.
      if (phoneVerified) return { stage: 'phone_verified', message: PHONE_VERIFIED };
      return otpSent ? { stage: 'otp', message: ENTER_CODE } : { stage: 'phone', message: ENTER_PHONE };
    case 2:
      if (!phoneVerified) return { stage: 'blocked', message: PHONE_MISSING };
      return { stage: 'password', message: passwordReady ? '잘했어요. 아래 다음을 눌러 주세요.' : CHOOSE_PASSWORD };
    case 3:
      // Reaching step 3 proves nothing by itself: both earlier results are looked at again.
      if (!phoneVerified || !passwordReady) return { stage: 'blocked', message: STEPS_MISSING };
      return { stage: 'terms', message: termsReady ? FINISH : AGREE };
    default:
      return { stage: 'unknown', message: UNKNOWN };
  }
}

const PHONE_VERIFIED = '휴대폰 인증이 완료되었습니다. 아래 다음 버튼을 눌러 비밀번호 설정으로 이동해 주세요.';
const ENTER_CODE =
  '문자를 열어 숫자 6자리를 확인해 주세요. 이 화면의 인증번호 칸에 넣고 확인을 눌러요. 번호는 다른 사람에게 알려주지 마세요.';
const ENTER_PHONE = '이름과 내 휴대폰 번호를 넣어 주세요. 본인확인 동의 내용을 보고 체크한 뒤 문자 받기를 눌러요.';
const PHONE_MISSING = '휴대폰 인증 완료 상태를 확인할 수 없습니다. 뒤로 이동해 인증 상태를 확인해 주세요.';
const CHOOSE_PASSWORD =
  '이름을 확인하고 비밀번호를 만들어 주세요. 영문과 숫자를 넣어 8자 이상으로 쓰고, 아래에 한 번 더 똑같이 넣어요. 비밀번호는 말하지 말고 입력해 주세요.';
const STEPS_MISSING = '앞 단계의 입력 조건을 확인할 수 없습니다. 뒤로 이동해 인증과 비밀번호 조건을 확인해 주세요.';
const FINISH =
  '마지막이에요. 동의한 내용을 확인하고 가입 완료를 눌러 주세요. 완료 화면이 나오면 퀼로라를 시작할 수 있어요.';
const AGREE =
  '약관 내용을 읽고 동의할 항목을 직접 체크해 주세요. 필수 항목에 동의하면 가입 완료를 누를 수 있어요. 광고 알림 동의는 선택이에요.';
const UNKNOWN = '현재 화면의 완료 또는 오류 안내를 확인해 주세요. 안내 도우미는 가입 성공을 추측하지 않습니다.';
