/*
 * Opens an account from a Kakao identity, the newcomer's details and a phone receipt, and answers
 * with a user id or an alert to show. The age check stands before any request. A new session is
 * stored here, while an existing account, or a new one without member data, goes through
 * `loginKakao`, which stores its own. The flags beside an alert tell the caller which step has to
 * be repeated.
 */
import { setUserInfo } from '@/auth/session/commitSession';
import type { Agreements } from '@/auth/signup/agreements';
import { TOO_YOUNG } from '@/auth/signup/identityForm';
import type { Newcomer } from '@/auth/signup/newcomer';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { callAsGuest } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { isUnder14 } from '@/core/values/validate';
import type { ReplyOf } from '@/core/wire/rules';
import { type KakaoIdentity, loginKakao, proofOf } from './kakaoMember';

export type KakaoSignupOutcome =
  | { userId: MemberId }
  | {
      alert: [title: string, text: string];
      /** Whether only a new Kakao login can help. */
      isOver?: boolean;
      /** Whether the number has to be proved anew. */
      isUnproved?: boolean;
    };

/**
 * Opens the account of somebody who came by Kakao, and logs in. Where it stands already, most often because the answer
 * to a first try got lost, Kakao leads into it. Never fails.
 */
export async function signupKakao(
  kakao: KakaoIdentity,
  { name = '', gender = '', birthDate = '' }: Newcomer,
  receipt: PhoneVerificationReceipt,
  { service, privacy, location, marketing }: Agreements,
): Promise<KakaoSignupOutcome> {
  // Kakao has told it, and nobody was asked.
  if (isUnder14(birthDate)) return { alert: ['가입할 수 없어요', TOO_YOUNG], isOver: true };
  // The number and its proof come from the same receipt; the number in the Kakao profile isn't
  // used, since the proof needn't belong to it.
  const reply = await callAsGuest('signupKakao', {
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
  console.log('[KAKAO] signupKakao', reply.is);
  const isMember = reply.is === 'refused' && reply.why === 'isMember';
  // In both cases an account exists but no usable session came along, so a login has to fetch one.
  if (isMember || (reply.is === 'done' && !reply.said.userInfo)) {
    const login = await loginKakao(kakao);
    // A refused login isn't returned. Its text is dropped, and the code below describes the
    // signup's own answer.
    if ('userId' in login) return login;
  }
  if (reply.is !== 'done') return describeRefusal(reply);
  const { userInfo, ...tokens } = reply.said;
  // Reached only after the login above has failed too.
  if (!userInfo) return { alert: ['가입 실패', NO_SESSION], isOver: true };
  try {
    const member = await setUserInfo({ ...tokens, userInfo }, 'kakao');
    return { userId: member.mb_id };
  } catch (error) {
    // The account exists at the server by now. `isOver` stays unset, so the caller may try again,
    // and an `isMember` answer then leads into the login.
    console.log('[SIGNUP_ERROR]', messageOf(error));
    return { alert: ['일시적 오류', '가입 정보를 저장하지 못했어요. 다시 시도해주세요.'] };
  }
}

const NO_SESSION = '가입 응답에 로그인 정보가 없습니다. 다시 시도해주세요.';

function describeRefusal(reply: Exclude<ReplyOf<'signupKakao'>, { is: 'done' }>): KakaoSignupOutcome {
  if (reply.is === 'unknown') {
    return {
      alert: reply.lost
        ? ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.']
        : ['서버 오류', '잠시 후 다시 시도해주세요.'],
    };
  }
  // Unknown answers have returned above, so only a refusal with its reason is left.
  const { why, told } = reply;
  if (why === 'incomplete') return { alert: ['가입 실패', NO_SESSION] };
  if (why === 'isMember') return { alert: ['이미 가입된 계정', told || '이미 가입된 계정입니다.'], isOver: true };
  return { alert: ['가입 실패', told || '회원가입에 실패했습니다.'], isUnproved: why === 'unproved' };
}
