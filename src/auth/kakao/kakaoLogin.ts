import type { Newcomer } from '@/auth/signup/newcomer';
import { KAKAO_CONSOLE, KAKAO_KEY_HASH_HINT } from '@/core/config/kakao';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import { formattedKakaoGender } from '@/core/values/validate';
import { appInfo } from '@/platform/appInfo';
import { isKaKaoMember, type KakaoIdentity, type KakaoRefusal, loginKakao } from './kakaoMember';
import { buildKakaoBirthDate, getKakaoAdditionalConsentScopes, normalizeKakaoProfile } from './kakaoProfile';
import { type KakaoLoginResult, kakaoLogin, kakaoRequestAdditionalConsent, kakaoUnlink } from './nativeAuth';

/** A member who logs in by phone number, and may want to go on with Kakao. */
interface KnownMember {
  knownPhone: string;
  /** For one who doesn't: Kakao keeps no consent that serves nothing. */
  forget: () => Promise<void>;
}

/** Where a Kakao login leads: Home, the signup, the login by phone number, or nowhere. */
export type KakaoOutcome = { userId: MemberId } | { signup: Newcomer } | KnownMember | KakaoRefusal;

export async function loginWithKakao(): Promise<KakaoOutcome> {
  let login: KakaoLoginResult;
  try {
    login = await requestMissingKakaoProfileConsent(await kakaoLogin());
  } catch (error) {
    return describeKakaoFailure(error);
  }
  const profile = normalizeKakaoProfile(login.me);
  const identity = { profile, token: login.token };
  const membership = await isKaKaoMember(identity);
  if (membership === true) return loginKakao(identity);
  if (membership === false) return { signup: newcomerOf(identity) };
  return membership === 'NEED_LINK' ? { knownPhone: profile.phoneNumber, forget: kakaoUnlink } : membership;
}

/** What the signup takes over, so that the new member need not type it. */
const newcomerOf = (kakao: KakaoIdentity): Newcomer => ({
  kakao,
  name: kakao.profile.name,
  phone: kakao.profile.phoneNumber,
  birthDate: buildKakaoBirthDate(kakao.profile),
  gender: formattedKakaoGender(kakao.profile.gender),
});

/** Asks once for what the signup could use. A member who keeps it to themselves logs in all the same. */
export async function requestMissingKakaoProfileConsent(login: KakaoLoginResult): Promise<KakaoLoginResult> {
  const scopes = getKakaoAdditionalConsentScopes(login.me);
  if (scopes.length === 0) return login;
  console.log('[KAKAO_ADDITIONAL_CONSENT_REQUEST]', scopes);
  try {
    const more = await kakaoRequestAdditionalConsent(scopes);
    return Object.keys(more.me).length > 0 ? more : login;
  } catch {
    console.log('[KAKAO_ADDITIONAL_CONSENT_SKIPPED]', scopes);
    return login;
  }
}

function describeKakaoFailure(error: unknown): KakaoRefusal {
  const reason = messageOf(error);
  const code = readText(error, 'code') || reason || JSON.stringify(error);
  if (/cancel/i.test(code)) return { message: '카카오 로그인이 취소되었습니다. 다시 시도할 수 있습니다.' };
  return {
    message: '카카오 로그인을 시작하지 못했습니다. 인증창 차단 여부와 로그인 설정을 확인해 주세요.',
    alert: { title: '카카오 로그인 실패', text: `오류: ${code}\n\n${hintFor(code, reason)}` },
  };
}

function hintFor(code: string, reason: string): string {
  if (code === 'KAKAO_JS_KEY_MISSING') {
    return '웹 카카오 로그인 설정이 아직 연결되지 않았습니다. KAKAO_JS_APP_KEY를 설정한 뒤 웹 번들을 다시 빌드해 주세요.';
  }
  if (!/misconfigured/i.test(`${code} ${reason}`)) return '카카오톡 설치·업데이트 후 다시 시도해 주세요.';
  return [
    '[원인] 앱 서명·패키지가 카카오 개발자 콘솔에 없음',
    `• 이 단말 패키지: ${appInfo.applicationId ?? 'unknown'}`,
    `• Release 키해시: ${KAKAO_KEY_HASH_HINT.release}`,
    `• Debug 키해시: ${KAKAO_KEY_HASH_HINT.debug}`,
    `→ ${KAKAO_CONSOLE} → 앱 → Android → 위 패키지·해시 등록 후 앱 재설치`,
  ].join('\n');
}
