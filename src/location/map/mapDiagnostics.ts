import { Platform } from 'react-native';
import { MAP_STYLE_URL } from '@/core/config/map';
import type { Coordinate } from '@/core/records/place';
import { appInfo } from '@/platform/appInfo';

const KEY = /[?&](?:key|api_?key|access_token)=([^&]+)/i;

/** Why a map shows no streets: whether this build names a map service, and which key it brings. */
export function checkMapKey(styleUrl = MAP_STYLE_URL) {
  const key = KEY.exec(styleUrl)?.[1] ?? '';
  // The end of a key tells two apart; of a short one it would give too much away.
  return { hasStyle: styleUrl !== '', hasKey: key !== '', keyTail: key.length > 20 ? key.slice(-4) : null };
}

/** What a map of this build is drawn with. The tag says who asks. */
export function logMapRuntime(tag: string): void {
  const { applicationId } = appInfo;
  console.log('[MAP_RUNTIME_DIAG]', { tag, platform: Platform.OS, applicationId, ...checkMapKey() });
}

/** The questions to ask about a map that stays empty. */
export function logMapMount(tag: string, coordinate: Coordinate): void {
  console.log('[MAP_RENDER_CHECK]', { tag, platform: Platform.OS, isDevelopment: __DEV__ });
  console.log('[MAP_COORDINATE_CHECK]', { tag, ...coordinate });
  console.log('[MAP_API_KEY_CHECK]', { tag, ...checkMapKey() });
}
