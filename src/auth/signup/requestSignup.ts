import { getDeviceInfo } from '@/auth/device/deviceInfo';
import { commitAuthSession } from '@/auth/session/commitSession';
import { canSubmitVerifiedPhone, type PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { ApiError } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { toldReason } from '@/core/http/toldReason';
import type { MemberId } from '@/core/records/member';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { Agreements } from './agreements';
import type { Newcomer } from './newcomer';

export interface SignupForm {
  name: string;
  phone: string;
  password: string;
  passwordCheck: string;
  agreements: Agreements;
  /** What is known beyond the name of those who were asked who they are. */
  person?: Pick<Newcomer, 'birthDate' | 'gender' | 'mobileCarrier'>;
}

export type SignupOutcome =
  | { userId: MemberId }
  | {
      /** Stays on the screen. */
      banner: string;
      alert: [title: string, text: string];
      /** Somebody has an account with this number already. */
      isMember?: boolean;
      /** The server doesn't accept the proof of the number, which lives only for minutes. */
      isUnproved?: boolean;
    };

/** Opens the account and logs in. Never fails. */
export async function requestSignup(
  form: SignupForm,
  receipt: PhoneVerificationReceipt | null,
): Promise<SignupOutcome> {
  const { password, passwordCheck, agreements } = form;
  const phoneNumber = normalizePhone(form.phone);
  const name = form.name.trim();
  if (!name || !phoneNumber || !receipt || !canSubmitVerifiedPhone(receipt, phoneNumber)) {
    return {
      banner: '가입 정보를 다시 확인해주세요.',
      alert: ['가입 정보 확인', '이름과 휴대폰으로 시작 상태를 다시 확인해주세요.'],
    };
  }
  try {
    const { deviceModel, deviceUuid, fcmToken, osVersion } = await getDeviceInfo();
    const device = deviceUuid.trim();
    const { service, privacy, location, marketing } = agreements;
    const answer = await APIfetchNotAuthorization('signupQuick', {
      verificationProof: receipt.value,
      phoneNumber,
      password,
      passwordCheck,
      name,
      email: '',
      ...form.person,
      signupType: 'phone',
      deviceModel,
      deviceUuid: device,
      device,
      deviceId: device,
      fcmToken: fcmToken ?? '',
      osVersion,
      termsService: service,
      termsPrivacy: privacy,
      termsLocation: location,
      termsMarketing: marketing,
      privacy,
      location,
      marketing,
      phoneVerified: true,
    });
    const { status, data } = answer;
    if (status !== httpStatusCode.SUCCESS) return describeRefusal(status, readText(data, 'message'));
    const member = await commitAuthSession(data, { phoneLoginId: phoneNumber, password });
    return { userId: member.mb_id };
  } catch (error) {
    const reason = messageOf(error);
    console.log('[PHONE_SIGNUP_ERROR]', reason);
    if (reason === 'SESSION_RESPONSE_INVALID') return NO_SESSION;
    return {
      banner: '가입 처리 중 문제가 발생했습니다. 입력을 확인하고 다시 시도해주세요.',
      alert: describeFailure(error),
    };
  }
}

const NO_SESSION: SignupOutcome = {
  banner: '가입 응답에 세션 정보가 없어 가입을 완료하지 못했습니다.',
  alert: ['가입 실패', '가입 응답에 로그인 정보가 없습니다.'],
};

const FAILED = '가입 처리 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.';

/** What the server says in codes, or about its own access rules, is no word for members. */
export const sanitizeSignupFailMessage = (message: string, otherwise = FAILED): string =>
  toldReason({ message }) || otherwise;

function describeRefusal(status: number, message: string): SignupOutcome {
  if (status === httpStatusCode.CONFLICT) {
    return {
      banner: '이 휴대폰 번호는 이미 가입된 계정입니다. 로그인 화면으로 이동해 주세요.',
      alert: ['이미 가입된 계정', '이미 가입된 휴대폰 번호입니다. 로그인 화면으로 이동합니다.'],
      isMember: true,
    };
  }
  if (status >= httpStatusCode.SERVERERROR) {
    return {
      banner: '서버 오류로 가입을 완료하지 못했습니다.',
      alert: ['서버 오류', '잠시 후 다시 시도해주세요.'],
    };
  }
  const text = sanitizeSignupFailMessage(message);
  return { banner: text, alert: ['일시적 오류', text], isUnproved: status === httpStatusCode.FORBIDDEN };
}

function describeFailure(error: unknown): [title: string, text: string] {
  if (!(error instanceof ApiError)) return ['일시적 오류', FAILED];
  return messageOf(error).includes('timeout')
    ? ['연결 시간 초과', '네트워크가 불안정합니다.\n잠시 후 다시 시도해주세요.']
    : ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.'];
}
