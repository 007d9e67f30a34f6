/*
 * Compares version texts and asks a server which version the app should have. `checkStoreUpdate`
 * gets the raw policy through `getPolicy` and measures the installed version against its fields
 * with `isOlder`. A failed or unusable request becomes null in `getPolicy`, so its callers need no
 * try of their own.
 */
import { fetchWithTimeout } from '@/core/http/request';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, readText } from '@/core/values/read';
import { appInfo } from '@/platform/appInfo';

/** The first three numbers of a version text; whatever can't be read counts 0. */
export function parseVersion(version?: string | null): [number, number, number] {
  // parseInt stops at the first character that isn't a digit, so '3-beta' gives 3, and NaN from an
  // empty part falls to 0.
  const [major, minor, patch] = (version ?? '').split('.').map((part) => Number.parseInt(part, 10) || 0);
  return [major ?? 0, minor ?? 0, patch ?? 0];
}

export function compareVersions(a?: string | null, b?: string | null): -1 | 0 | 1 {
  const other = parseVersion(b);
  // The first place that differs decides: 1.10.0 against 1.9.9 gives 0, 1, -9, hence 1.
  const difference = parseVersion(a)
    .map((number, place) => number - (other[place] ?? 0))
    .find((value) => value !== 0);
  return Math.sign(difference ?? 0) as -1 | 0 | 1;
}

/**
 * A limit that isn't a text makes no version older, so a missing field forces nothing.
 */
export const isOlder = (version: string, than: unknown) =>
  typeof than === 'string' && compareVersions(version, than) < 0;

export const getCurrentVersion = (): string => appInfo.version ?? '0.0.0';

export interface StoreUpdateCheck {
  shouldForce: boolean;
  shouldUpdate: boolean;
  message?: string;
  storeUrlAndroid?: string;
  storeUrlIOS?: string;
  minSupported?: string;
  latest?: string;
  current?: string;
}

/** Asks which version the store has. No answer never keeps anybody out. */
export async function checkStoreUpdate(baseUrl: string): Promise<StoreUpdateCheck> {
  const info = await getPolicy(baseUrl, '/app/version', 6000);
  if (!info) return { shouldForce: false, shouldUpdate: false };
  const current = getCurrentVersion();
  const minSupported = readText(info, 'minSupportedVersion');
  const latest = readText(info, 'latestVersion');
  // `forceUpdate` counts even at the latest version, so `shouldForce` can be true while
  // `shouldUpdate` is false.
  return {
    shouldForce: isOlder(current, minSupported) || Boolean(info.forceUpdate),
    shouldUpdate: isOlder(current, latest),
    message: readText(info, 'message'),
    storeUrlAndroid: readText(info, 'storeUrlAndroid'),
    storeUrlIOS: readText(info, 'storeUrliOS', 'storeUrlIOS'),
    minSupported,
    latest,
    current,
  };
}

export async function getPolicy(baseUrl: string, path: string, timeoutMs: number): Promise<Row | null> {
  if (!baseUrl) return null;
  try {
    const headers = { Accept: 'application/json' };
    // The path brings its own leading slash, so one at the end of the base is cut off.
    const { ok, status, data } = await fetchWithTimeout(baseUrl.replace(/\/$/, '') + path, { headers }, timeoutMs);
    if (!ok) console.log('[APP_VERSION]', 'http not ok', status);
    return ok && isRow(data) ? data : null;
  } catch (error) {
    console.log('[APP_VERSION]', 'fetch error', messageOf(error));
    return null;
  }
}
