/*
 * Finds out from the server whether a Kakao account belongs to a member, and logs that member in.
 * Requests go out as a guest with the access token that `proofOf` has checked, and the answers are
 * sorted by `is`: done, refused or unknown. An answer that leads nowhere comes back as a
 * `KakaoRefusal` and isn't thrown, so callers tell it from success by its keys. `loginKakao`
 * stores the session before it hands out the user id, and only after that may the shared profile
 * be synced in the background.
 */
import { explainFailure } from '@/auth/login/loginMessages';
import { commitVerifiedSession, setUserInfo } from '@/auth/session/commitSession';
import { API_URL } from '@/core/config/services';
import { callAsGuest, callServer } from '@/core/http/callServer';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import type { MemberId } from '@/core/records/member';
import type { OpenedSession } from '@/core/records/session';
import { messageOf } from '@/core/values/messageOf';
import { appInfo } from '@/platform/appInfo';
import type { KakaoToken } from '@/platform/kakao';
import { buildKakaoBirthDate, type KakaoProfile } from './kakaoProfile';
import { isPreviewDebug, kakaoAccessTokenOf, previewKakaoProof } from './previewProof';

/** Why a Kakao login ends at the login screen: the line under the form, a dialog, or both. */
export interface KakaoRefusal {
  /**
   * Empty where the dialog says it alone, as in `isKnownToLogin`.
   */
  message: string;
  alert?: { title: string; text: string };
}

export interface KakaoIdentity {
  profile: KakaoProfile;
  token: KakaoToken;
}

/**
 * Read once as the module loads, so every function below sees the same kind of build.
 */
const isPreview = isPreviewDebug(appInfo.applicationId);

const RETRY = '잠시 후 다시 시도해 주세요.';

/** What lets the server ask Kakao who this is. */
export const proofOf = (token: KakaoToken) => ({
  ...previewKakaoProof(appInfo.applicationId, API_URL, token),
  kakaoAccessToken: kakaoAccessTokenOf(token),
});

/**
 * The one body for both uses of `loginKakao` on the server, the real login and the probe in
 * `isKnownToLogin`, so the two can't drift apart.
 */
const loginBody = ({ profile, token }: KakaoIdentity) => ({
  email: profile.email,
  kakaoId: profile.id,
  ...proofOf(token),
});

const describeError = (text: string, message: string): KakaoRefusal => ({
  message,
  alert: { title: '카카오 로그인 오류', text },
});

const NO_ANSWER = `서버에 연결할 수 없습니다.\n${CHECK_CONNECTION}.`;
const unkept = (error: unknown) => `오류: ${explainFailure(messageOf(error))}`;

const UNCONFIRMED = '카카오 회원 확인 서버에 연결하지 못했습니다. 연결 상태를 확인한 뒤 다시 시도해 주세요.';

/** Whether a member logs in with this Kakao account. "NEED_LINK" when they do so by phone number alone. */
export async function isKaKaoMember(identity: KakaoIdentity): Promise<boolean | 'NEED_LINK' | KakaoRefusal> {
  const { id, email, phoneNumber } = identity.profile;
  let proof: ReturnType<typeof proofOf>;
  try {
    // Throws before anything is sent if the token is missing, holds white space or is longer than
    // 4096 characters, or if a preview build points at another server than the test one.
    proof = proofOf(identity.token);
  } catch (error) {
    return describeError(unkept(error), UNCONFIRMED);
  }
  // Outside a preview `isPreview && ...` is false, and spreading false adds no field.
  const reply = await callAsGuest('isKaKaoMember', {
    kakaoId: id,
    email,
    phoneNumber,
    ...proof,
    ...(isPreview && { requestTestEnrollment: true }),
  });
  console.log('[KAKAO] isKaKaoMember', reply.is);
  // Only a lost answer is told as a connection problem. An unknown one that wasn't lost goes on
  // with `why` as "other" and ends in `refuseMembership`.
  if (reply.is === 'unknown' && reply.lost) return describeError(NO_ANSWER, UNCONFIRMED);
  const why = reply.is === 'refused' ? reply.why : 'other';
  // These two reasons are refusals as well, so they have to be picked out before everything that
  // isn't "done" is turned into a failure.
  if (why === 'needsLink') return 'NEED_LINK';
  if (why === 'notOffered') return isKnownToLogin(identity);
  if (reply.is !== 'done') return refuseMembership(why === 'unconfirmed', reply.told);

  const { isMember, enrollmentCode } = reply.said;
  // Exactly 16 digits of 0-9 and a-f count as a code: "0123456789abcdef" does, the same in
  // capitals or one digit shorter doesn't. This goes before `isMember`, so a code is shown
  // whatever that says.
  if (isPreview && /^[\da-f]{16}$/.test(enrollmentCode)) {
    return {
      message: `TEST 등록 코드: ${enrollmentCode}\n관리자 등록 후 카카오 로그인을 다시 눌러 주세요. (10분 유효)`,
    };
  }
  // A preview never answers false: somebody unknown gets the message below instead.
  if (isMember || !isPreview) return isMember;
  return { message: '승인된 test Kakao 계정 등록이 필요합니다. 관리자에게 문의해 주세요.' };
}

/**
 * With `isPlain` the server's own words are dropped for a general text; otherwise they are shown
 * unless empty.
 */
const refuseMembership = (isPlain: boolean, reason: string): KakaoRefusal => ({
  message: '카카오 회원 확인에 실패했습니다. 로그인 API 연결 또는 계정 연결 상태를 확인해 주세요.',
  alert: isPlain
    ? { title: '카카오 회원 확인 실패', text: `회원 확인에 실패했습니다.\n${RETRY}` }
    : { title: '카카오 로그인 실패', text: reason || `서버 오류가 발생했습니다.\n${RETRY}` },
});

/** Older servers can't tell who is a member, except by logging them in. */
async function isKnownToLogin(identity: KakaoIdentity): Promise<true | KakaoRefusal> {
  if (isPreview) return { message: 'test 인증 API 배포 상태를 확인해 주세요.' };
  // Only the fact of success is used: the session in this answer isn't stored, and `loginKakao`
  // asks for its own. Failure can't be read as "no member", so it gives a refusal and not false.
  const reply = await callAsGuest('loginKakao', loginBody(identity));
  if (reply.is === 'done') return true;
  const text = `카카오 인증 서버 응답을 확인할 수 없습니다. ${RETRY}`;
  return { message: '', alert: { title: '카카오 회원 확인 실패', text } };
}

export async function loginKakao(identity: KakaoIdentity): Promise<{ userId: MemberId } | KakaoRefusal> {
  const unopened =
    '카카오 로그인 서버에 연결하거나 로그인 세션을 저장하지 못했습니다. 연결 상태를 확인한 뒤 다시 시도해 주세요.';
  const reply = await callAsGuest('loginKakao', loginBody(identity));
  if (reply.is === 'unknown' && reply.lost) return describeError(NO_ANSWER, unopened);
  if (reply.is === 'refused' && reply.why === 'incomplete') {
    return describeError('오류: 로그인 결과를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.', unopened);
  }
  if (reply.is !== 'done') {
    const message = `카카오 로그인 서버가 요청을 처리하지 못했습니다. ${RETRY}`;
    return { message, alert: { title: '로그인 실패', text: reply.told || message } };
  }
  try {
    const member = await setUserInfo(reply.said, 'kakao');
    // Runs only once the session is stored, because the sync writes to that session again.
    if (!isPreview) void syncKakaoAccountProfile(reply.said, identity.profile);
    return { userId: member.mb_id };
  } catch (error) {
    console.log('[KAKAO] loginKakao', messageOf(error));
    return describeError(unkept(error), unopened);
  }
}

/** Tells the server what the member shares by now. No caller waits for it, and it never spoils a login. */
async function syncKakaoAccountProfile(session: OpenedSession, profile: KakaoProfile): Promise<void> {
  const { id: kakaoId, name, gender } = profile;
  const birthDate = buildKakaoBirthDate(profile);
  // `birthDate` is empty unless both the year and the day are well formed, so a birth year alone
  // causes no request.
  if (!(name || gender || birthDate)) return;
  const body = { kakaoId, name, gender, birthDate };
  const reply = await callServer('syncKakaoAccountProfile', body);
  const userInfo = reply.is === 'done' && reply.said;
  console.log('[KAKAO_ACCOUNT_PROFILE_SYNCED]', Boolean(userInfo));
  // Keeps the tokens of the login and replaces only `userInfo`. A failed write is swallowed, as
  // the login has already been stored.
  if (userInfo) await commitVerifiedSession({ ...session, userInfo }, 'kakao', session.accessToken).catch(() => {});
}
