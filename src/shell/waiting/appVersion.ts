/*
 * Fetches an update policy and turns it, with the installed version, into one decision.
 * `decideAppUpdate` trims the version, lets `decide` choose and logs the inputs with the result.
 */
import { appInfo } from '@/platform/appInfo';
import { getPolicy, isOlder } from '../startup/versionPolicy';

/**
 * An unknown version becomes empty text, which `decide` answers with skip if the policy is
 * readable.
 */
export const getNativeApplicationVersionTrimmed = (): string => appInfo.version?.trim() ?? '';

export interface AppVersionPolicy {
  latestVersion?: unknown;
  minimumVersion?: unknown;
  forceUpdate?: unknown;
  [field: string]: unknown;
}

export const fetchAppVersionPolicy = (baseUrl: string): Promise<AppVersionPolicy | null> =>
  getPolicy(baseUrl, '/app-version?platform=android', 5000);

export interface AppUpdateDecision {
  decision: 'latest' | 'optional' | 'force' | 'skip' | 'error';
  policy: AppVersionPolicy | null;
  current?: string;
}

export function decideAppUpdate(currentVersion?: string | null, policy?: AppVersionPolicy | null): AppUpdateDecision {
  const decided = decide(currentVersion?.trim() ?? '', policy);
  const { latestVersion, minimumVersion, forceUpdate } = policy ?? {};
  console.log('[APP_VERSION]', {
    currentVersion,
    latestVersion,
    minimumVersion,
    forceUpdate,
    decision: decided.decision,
  });
  return decided;
}

function decide(current: string, policy?: AppVersionPolicy | null): AppUpdateDecision {
  if (typeof policy?.latestVersion !== 'string') return { decision: 'error', policy: null };
  if (!current) return { decision: 'skip', policy: null };
  // This comes before the force check, so `forceUpdate` can't hold up a version that is already
  // the latest.
  if (!isOlder(current, policy.latestVersion)) return { decision: 'latest', policy, current };
  // 1.4.9 under a minimum of 1.5.0 is forced; a minimum that isn't a text forces nothing by
  // itself.
  const isForced = isOlder(current, policy.minimumVersion) || Boolean(policy.forceUpdate);
  return { decision: isForced ? 'force' : 'optional', policy, current };
}
