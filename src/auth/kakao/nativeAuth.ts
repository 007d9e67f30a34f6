import {
  KAKAO_ANDROID_PACKAGES,
  KAKAO_KEY_HASH_HINT,
  KAKAO_NATIVE_APP_KEY,
  KAKAO_OAUTH_SCHEME,
} from '@/core/config/kakao';
import { isTypedLoginWanted } from '@/core/storage/lastLogin';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { appInfo } from '@/platform/appInfo';
import { type KakaoToken, kakao } from '@/platform/kakao';

export interface KakaoLoginResult {
  token: KakaoToken;
  /** The member's profile as Kakao tells it. */
  me: Row;
}

const isDebug = appInfo.applicationId === KAKAO_ANDROID_PACKAGES.debug;

export const initKakao = (): Promise<void> =>
  kakao.initialise({
    nativeAppKey: KAKAO_NATIVE_APP_KEY,
    scheme: KAKAO_OAUTH_SCHEME,
    keyHash: isDebug ? KAKAO_KEY_HASH_HINT.debug : KAKAO_KEY_HASH_HINT.release,
  });

async function logged<T>(operation: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (error) {
    console.log(`[NativeAuth] ${operation} error:`, messageOf(error));
    throw error;
  }
}

const signIn = (operation: string, ask: () => Promise<KakaoToken>): Promise<KakaoLoginResult> =>
  logged(operation, async () => {
    await initKakao();
    const token = await ask();
    return { token, me: await kakao.readProfile() };
  });

/** Failures reach the caller as Kakao reports them, with their code. */
export const kakaoLogin = () => signIn('kakaoLogin', async () => kakao.signIn(await isTypedLoginWanted()));

/** Asks the member to share more than at the login. */
export const kakaoRequestAdditionalConsent = (scopes: string[]) =>
  signIn('kakaoRequestAdditionalConsent', () => kakao.requestConsent(scopes));

const drop = () => {};

/** Both clean up after a login that led nowhere, and never fail. */
export const kakaoLogout = () => logged('kakaoLogout', () => kakao.logOut()).catch(drop);
export const kakaoUnlink = () => logged('kakaoUnlink', () => kakao.unlink()).catch(drop);
