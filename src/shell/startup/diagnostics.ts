import { API_URL, CHAT_URL, STT_URL } from '@/core/config/services';
import { checkMapKey, logMapRuntime } from '@/location/map/mapDiagnostics';
import { appInfo } from '@/platform/appInfo';
import { updates } from '@/platform/updates';

/** Names the build in the log and in the reports of starts. */
export const BUILD_MARK = '2026-08-20-v207-kakao-reward';

const PRIVATE_ADDRESS = /127\.0\.0\.1|localhost|\b10\.\d+\.\d+\.\d+|192\.168\.\d+\.\d+/i;

export const isPrivateAddress = (url: string): boolean => PRIVATE_ADDRESS.test(url);

/** Korean that was read in another encoding than it was written in turns into Chinese letters and question marks. */
const GARBLED = /[\u4e00-\u9fff\ufffd]|\?\?/;

export const readableTitle = (title: string): string => (GARBLED.test(title) ? '퀼로라 DEBUG' : title);

/** Which build this is and which services it talks to: the first questions when a start fails on somebody's phone. */
export function logStartupDiagnostics(): void {
  console.log('[APP_BOOT_7]', 'startup async begin');
  console.log('[SERVER_CONFIG]', `API_URL=${API_URL}`);
  console.log('[SERVER_CONFIG]', `BUILD_MARK=${BUILD_MARK}`);
  const { developmentHost: host } = appInfo;
  console.log('[APP_SERVER_CONFIG]', { host, apiUrl: API_URL, socketUrl: CHAT_URL, sttUrl: STT_URL });
  console.log('[OTA_COMPAT]', JSON.stringify(updates.status));
  if (isPrivateAddress(API_URL)) {
    console.log('[APP_START_ERROR]', `release server config uses a loopback/private IP: API_URL=${API_URL}`);
  }
  console.log('[MAP_API_KEY_CHECK]', checkMapKey());
  logMapRuntime('AppBoot');
  console.log('[APP_BOOT_8]', 'startup async success');
}
