import { explainFailure } from '@/auth/login/loginMessages';
import { commitVerifiedSession, setUserInfo } from '@/auth/session/commitSession';
import { isAccepted } from '@/auth/session/restoreSession';
import { API_URL } from '@/core/config/services';
import { askQuietly } from '@/core/http/askQuietly';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { gotNoAnswer } from '@/core/http/request';
import { toldReason } from '@/core/http/toldReason';
import type { MemberId } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { appInfo } from '@/platform/appInfo';
import type { KakaoToken } from '@/platform/kakao';
import { buildKakaoBirthDate, type KakaoProfile } from './kakaoProfile';
import { isPreviewDebug, kakaoAccessTokenOf, previewKakaoProof } from './previewProof';

/** Why a Kakao login ends at the login screen: the line under the form, a dialog, or both. */
export interface KakaoRefusal {
  message: string;
  alert?: { title: string; text: string };
}

export interface KakaoIdentity {
  profile: KakaoProfile;
  token: KakaoToken;
}

const isPreview = isPreviewDebug(appInfo.applicationId);

const RETRY = '잠시 후 다시 시도해 주세요.';

/** What lets the server ask Kakao who this is. */
export const proofOf = (token: KakaoToken) => ({
  ...previewKakaoProof(appInfo.applicationId, API_URL, token),
  kakaoAccessToken: kakaoAccessTokenOf(token),
});

const loginBody = ({ profile, token }: KakaoIdentity) => ({
  email: profile.email,
  kakaoId: profile.id,
  ...proofOf(token),
});

function describeError(error: unknown, message: string): KakaoRefusal {
  const text = gotNoAnswer(error)
    ? `서버에 연결할 수 없습니다.\n${CHECK_CONNECTION}.`
    : `오류: ${explainFailure(messageOf(error))}`;
  return { message, alert: { title: '카카오 로그인 오류', text } };
}

/** Whether a member logs in with this Kakao account. "NEED_LINK" when they do so by phone number alone. */
export async function isKaKaoMember(identity: KakaoIdentity): Promise<boolean | 'NEED_LINK' | KakaoRefusal> {
  const { id, email, phoneNumber } = identity.profile;
  try {
    const answer = await APIfetchNotAuthorization('isKaKaoMember', {
      kakaoId: id,
      email,
      phoneNumber,
      ...proofOf(identity.token),
      ...(isPreview && { requestTestEnrollment: true }),
    });
    console.log('[KAKAO] isKaKaoMember', answer.status);
    const { status, data } = answer;
    if (status === httpStatusCode.CONFLICT) return 'NEED_LINK';
    if (status === httpStatusCode.NOTFOUND) return await isKnownToLogin(identity);
    if (status !== httpStatusCode.SUCCESS) return refuseMembership(status, toldReason(data));

    const code = readText(data, 'enrollmentCode');
    if (isPreview && data?.needSignup === true && /^[\da-f]{16}$/.test(code)) {
      return {
        message: `TEST 등록 코드: ${code}\n관리자 등록 후 카카오 로그인을 다시 눌러 주세요. (10분 유효)`,
      };
    }
    const told = [data?.isMember, data?.isKakaoMember].filter((word) => typeof word === 'boolean');
    // A new account must not be made for a member because an answer got damaged.
    if (told.length === 0 && data?.needSignup !== true) return refuseMembership(httpStatusCode.SERVERERROR, '');
    const isMember = told.includes(true);
    if (isMember || !isPreview) return isMember;
    return { message: '승인된 test Kakao 계정 등록이 필요합니다. 관리자에게 문의해 주세요.' };
  } catch (error) {
    console.log('[KAKAO] isKaKaoMember', messageOf(error));
    return describeError(
      error,
      '카카오 회원 확인 서버에 연결하지 못했습니다. 연결 상태를 확인한 뒤 다시 시도해 주세요.',
    );
  }
}

function refuseMembership(status: number, reason: string): KakaoRefusal {
  const isPlain = status === httpStatusCode.UNAUTHORIZED || status === httpStatusCode.SERVERERROR;
  return {
    message: '카카오 회원 확인에 실패했습니다. 로그인 API 연결 또는 계정 연결 상태를 확인해 주세요.',
    alert: isPlain
      ? { title: '카카오 회원 확인 실패', text: `회원 확인에 실패했습니다.\n${RETRY}` }
      : { title: '카카오 로그인 실패', text: reason || `서버 오류가 발생했습니다.\n${RETRY}` },
  };
}

/** Older servers can't tell who is a member, except by logging them in. */
async function isKnownToLogin(identity: KakaoIdentity): Promise<true | KakaoRefusal> {
  if (isPreview) return { message: 'test 인증 API 배포 상태를 확인해 주세요.' };
  if (isAccepted(await APIfetchNotAuthorization('loginKakao', loginBody(identity)))) return true;
  const text = `카카오 인증 서버 응답을 확인할 수 없습니다. ${RETRY}`;
  return { message: '', alert: { title: '카카오 회원 확인 실패', text } };
}

export async function loginKakao(identity: KakaoIdentity): Promise<{ userId: MemberId } | KakaoRefusal> {
  try {
    const answer = await APIfetchNotAuthorization('loginKakao', loginBody(identity));
    if (answer.status !== httpStatusCode.SUCCESS) {
      const message = `카카오 로그인 서버가 요청을 처리하지 못했습니다. ${RETRY}`;
      return { message, alert: { title: '로그인 실패', text: toldReason(answer.data) || message } };
    }
    const member = await setUserInfo(answer.data, 'kakao');
    if (!isPreview) void syncKakaoAccountProfile(answer.data, identity.profile);
    return { userId: member.mb_id };
  } catch (error) {
    console.log('[KAKAO] loginKakao', messageOf(error));
    return describeError(
      error,
      '카카오 로그인 서버에 연결하거나 로그인 세션을 저장하지 못했습니다. 연결 상태를 확인한 뒤 다시 시도해 주세요.',
    );
  }
}

/** Tells the server what the member shares by now. No caller waits for it, and it never spoils a login. */
async function syncKakaoAccountProfile(session: AuthSessionResponse | null, profile: KakaoProfile): Promise<void> {
  const { id: kakaoId, name, gender } = profile;
  const birthDate = buildKakaoBirthDate(profile);
  const token = session?.accessToken;
  if (!token || !(name || gender || birthDate)) return;
  try {
    const { data } = await askQuietly('syncKakaoAccountProfile', { kakaoId, name, gender, birthDate });
    if (data?.userInfo) await commitVerifiedSession({ ...session, userInfo: data.userInfo }, 'kakao', token);
    console.log('[KAKAO_ACCOUNT_PROFILE_SYNCED]', Boolean(data?.userInfo));
  } catch (error) {
    console.log('[KAKAO_ACCOUNT_PROFILE_SYNC_FAILED]', messageOf(error));
  }
}
