import { setUserInfo } from '@/auth/session/commitSession';
import type { Agreements } from '@/auth/signup/agreements';
import type { Newcomer } from '@/auth/signup/newcomer';
import { sanitizeSignupFailMessage } from '@/auth/signup/requestSignup';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { ApiError } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { type KakaoIdentity, proofOf } from './kakaoMember';

export type KakaoSignupOutcome =
  | { userId: MemberId }
  | {
      alert: [title: string, text: string];
      /** Whether only a new Kakao login can help. */
      isOver?: boolean;
      /** Whether the number has to be proved anew. */
      isUnproved?: boolean;
    };

/** Opens the account of somebody who came by Kakao, and logs in. Never fails. */
export async function signupKakao(
  kakao: KakaoIdentity,
  { name = '', gender = '', birthDate = '' }: Newcomer,
  receipt: PhoneVerificationReceipt,
  { service, privacy, location, marketing }: Agreements,
): Promise<KakaoSignupOutcome> {
  try {
    const { status, data } = await APIfetchNotAuthorization('signupKakao', {
      kakaoId: kakao.profile.id,
      ...proofOf(kakao.token),
      email: kakao.profile.email,
      name,
      phoneNumber: receipt.phone,
      verificationProof: receipt.value,
      phoneVerified: true,
      gender,
      birthDate,
      termsService: service,
      termsPrivacy: privacy,
      termsLocation: location,
      termsMarketing: marketing,
    });
    console.log('[KAKAO] signupKakao', status);
    if (status !== httpStatusCode.SUCCESS) return describeRefusal(status, readText(data, 'message'));
    const member = await setUserInfo(data, 'kakao');
    return { userId: member.mb_id };
  } catch (error) {
    const reason = messageOf(error);
    console.log('[SIGNUP_ERROR]', reason);
    if (reason === 'SESSION_RESPONSE_INVALID') {
      return { alert: ['가입 실패', '가입 응답에 로그인 정보가 없습니다. 다시 시도해주세요.'] };
    }
    return {
      alert:
        error instanceof ApiError
          ? ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.']
          : ['일시적 오류', '가입 정보를 저장하지 못했어요. 다시 시도해주세요.'],
    };
  }
}

function describeRefusal(status: number, message: string): KakaoSignupOutcome {
  // Most often the answer to a first try got lost: Kakao leads into the account then.
  if (status === httpStatusCode.CONFLICT) {
    return { alert: ['이미 가입된 계정', sanitizeSignupFailMessage(message, '이미 가입된 계정입니다.')], isOver: true };
  }
  if (status >= httpStatusCode.SERVERERROR) return { alert: ['서버 오류', '잠시 후 다시 시도해주세요.'] };
  const text = sanitizeSignupFailMessage(message, '회원가입에 실패했습니다.');
  return {
    alert: ['가입 실패', text],
    isOver: status === httpStatusCode.UNAUTHORIZED,
    isUnproved: status === httpStatusCode.FORBIDDEN,
  };
}
