import { API_URL, CHAT_URL, STT_URL } from '@/core/config/services';
import { logMapKeyCheck } from '@/location/mapKeyCheck';
import { appInfo } from '@/platform/appInfo';

/** Names the build in the log and in the reports of starts. */
export const BUILD_MARK = '2026-08-20-v207-kakao-reward';

const PRIVATE_ADDRESS = /127\.0\.0\.1|localhost|\b10\.\d+\.\d+\.\d+|192\.168\.\d+\.\d+/i;

export const isPrivateAddress = (url: string): boolean => PRIVATE_ADDRESS.test(url);

/** Which services this build talks to: the first question when a start fails on somebody's phone. */
export function logStartupDiagnostics(): void {
  console.log('[SERVER_CONFIG]', `API_URL=${API_URL}`);
  console.log('[SERVER_CONFIG]', `BUILD_MARK=${BUILD_MARK}`);
  const { developmentHost: host } = appInfo;
  console.log('[APP_SERVER_CONFIG]', { host, apiUrl: API_URL, socketUrl: CHAT_URL, sttUrl: STT_URL });
  logMapKeyCheck();
  if (isPrivateAddress(API_URL)) {
    console.log('[APP_START_ERROR]', `release server config uses a loopback/private IP: API_URL=${API_URL}`);
  }
}
