import { installedConfig } from '@/platform/installedConfig';
import { runtime } from '@/platform/runtime';
import { PACKAGE_ID } from './packageId';
import { buildVariables } from './services';

function pluginKey(): string {
  const entry = installedConfig.plugins?.find(
    (plugin): plugin is [string, { nativeAppKey?: string }] =>
      Array.isArray(plugin) && /kakao/i.test(String(plugin[0])),
  );
  return entry?.[1]?.nativeAppKey ?? '';
}

export const KAKAO_NATIVE_APP_KEY = String(installedConfig.extra?.KAKAO_NATIVE_APP_KEY || pluginKey());

/** Whether members can log in by Kakao here. In browsers only the local server has something that stands in for it. */
export const isKakaoThere = () =>
  runtime.native ? KAKAO_NATIVE_APP_KEY !== '' : buildVariables.ENV_E2E_ISOLATION === 'true';

export const KAKAO_OAUTH_SCHEME = `kakao${KAKAO_NATIVE_APP_KEY}`;

export const KAKAO_ANDROID_PACKAGES = { release: PACKAGE_ID, debug: `${PACKAGE_ID}.debug` };

/** The build in which new features are tried out against the test server. */
export const PREVIEW_DEBUG_PACKAGE = `${PACKAGE_ID}.preview.debug`;

/** Where an app's package and key hashes are registered. */
export const KAKAO_CONSOLE = 'https://developers.kakao.com/console/app';

/** Hashes of the signing keys that are registered for the two packages. */
export const KAKAO_KEY_HASH_HINT = {
  release: process.env.EXPO_PUBLIC_KAKAO_KEY_HASH_RELEASE ?? '',
  debug: process.env.EXPO_PUBLIC_KAKAO_KEY_HASH_DEBUG ?? '',
};
