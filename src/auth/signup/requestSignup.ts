/*
 * Opens an account with a phone number and a password. `requestSignup` checks the form against the
 * receipt, sends it with the details of the device, and hands a good reply to `commitAuthSession`,
 * which yields the member. A number that is taken is tried as a login if an earlier try may have
 * opened the account. Other endings become texts and flags, and after one with `isUnclear` the
 * next call has to pass `isTriedAgain`.
 */
import { getDeviceInfo } from '@/auth/device/deviceInfo';
import { loginByPhone } from '@/auth/login/loginByPhone';
import { createPhoneLoginRequestGate } from '@/auth/login/requestGate';
import { commitAuthSession } from '@/auth/session/commitSession';
import { canSubmitVerifiedPhone, type PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { callAsGuest } from '@/core/http/callServer';
import { ranOutOfTime } from '@/core/http/request';
import type { MemberId } from '@/core/records/member';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { messageOf } from '@/core/values/messageOf';
import type { ReplyOf } from '@/core/wire/rules';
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
      /** The account may stand all the same. */
      isUnclear?: boolean;
    };

/** Opens the account and logs in. `isTriedAgain`: a former try may have opened it already. Never fails. */
export async function requestSignup(
  form: SignupForm,
  receipt: PhoneVerificationReceipt | null,
  isTriedAgain: boolean,
): Promise<SignupOutcome> {
  const { password, passwordCheck, agreements } = form;
  const phoneNumber = normalizePhone(form.phone);
  const name = form.name.trim();
  // A name of mere spaces, a missing receipt or one that doesn't fit the number ends here, before
  // the device is asked or anything is sent.
  if (!name || !phoneNumber || !receipt || !canSubmitVerifiedPhone(receipt, phoneNumber)) {
    return {
      banner: '가입 정보를 다시 확인해주세요.',
      alert: ['가입 정보 확인', '이름과 휴대폰으로 시작 상태를 다시 확인해주세요.'],
    };
  }
  const { deviceModel, deviceUuid, fcmToken, osVersion } = await getDeviceInfo();
  const device = deviceUuid.trim();
  const { service, privacy, location, marketing } = agreements;
  // The device id goes out under three names, and the consents to privacy, location and marketing
  // under two each, so each set has to change together. An absent `person` adds nothing.
  const reply = await callAsGuest('signupQuick', {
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
  // Only after an earlier try can the account be this person's own, and the password just typed
  // has to open it. If the login fails, the refusal below is told as for anybody else.
  if (reply.is === 'refused' && reply.why === 'isMember' && isTriedAgain) {
    const login = await loginByPhone({ phoneLoginId: phoneNumber, password }, createPhoneLoginRequestGate());
    if (login.userId) return { userId: login.userId };
  }
  if (reply.is !== 'done') return describeRefusal(reply);
  // The server has opened the account by now, so a failure in here is unclear and not a refusal.
  // The next try then meets 'isMember' and gets in through the login.
  try {
    const member = await commitAuthSession(reply.said, { phoneLoginId: phoneNumber, password });
    return { userId: member.mb_id };
  } catch (error) {
    console.log('[PHONE_SIGNUP_ERROR]', messageOf(error));
    return unclear(NOT_FINISHED, '일시적 오류', FAILED);
  }
}

const FAILED = '가입 처리 중 오류가 발생했습니다. 잠시 후 다시 시도해주세요.';
const NOT_FINISHED = '가입 처리 중 문제가 발생했습니다. 입력을 확인하고 다시 시도해주세요.';

/**
 * The first text is the banner; the two after it become the title and text of the alert.
 */
const unclear = (banner: string, ...alert: [title: string, text: string]) => ({ banner, alert, isUnclear: true });

function describeRefusal(reply: Exclude<ReplyOf<'signupQuick'>, { is: 'done' }>): SignupOutcome {
  if (reply.is === 'unknown') {
    // Lost or not, an unknown reply doesn't tell whether the account was opened, so all three ways
    // out are unclear.
    if (!reply.lost)
      return unclear('서버 오류로 가입을 완료하지 못했습니다.', '서버 오류', '잠시 후 다시 시도해주세요.');
    return ranOutOfTime(reply.failure)
      ? unclear(NOT_FINISHED, '연결 시간 초과', '네트워크가 불안정합니다.\n잠시 후 다시 시도해주세요.')
      : unclear(NOT_FINISHED, '인터넷 연결 확인', '인터넷 연결을 확인해주세요.');
  }
  // The server answered, but without a session: the account may stand, and another try can log in
  // to it.
  if (reply.why === 'incomplete') {
    const banner = '가입 응답에 세션 정보가 없어 가입을 완료하지 못했습니다.';
    return unclear(banner, '가입 실패', '가입 응답에 로그인 정보가 없습니다.');
  }
  if (reply.why === 'isMember') {
    return {
      banner: '이 휴대폰 번호는 이미 가입된 계정입니다. 로그인 화면으로 이동해 주세요.',
      alert: ['이미 가입된 계정', '이미 가입된 휴대폰 번호입니다. 로그인 화면으로 이동합니다.'],
      isMember: true,
    };
  }
  // The server's own words come first, and an empty text falls back to `FAILED`. This is a plain
  // refusal, so `isUnclear` is not set.
  const text = reply.told || FAILED;
  return { banner: text, alert: ['일시적 오류', text], isUnproved: reply.why === 'unproved' };
}
