import { deviceKey } from '@/core/storage/entryKey';

export const V207_ROLE_STATES = {
  /** Whether the member is an advertiser hasn't been settled yet. */
  HYDRATING: 'hydrating',
  CONSUMER: 'consumer',
  ADVERTISER: 'advertiser',
  /** The advertiser's workspace as an invitation to a member who isn't one. */
  ADVERTISER_PREVIEW: 'advertiser_preview',
} as const;

export type WorkspaceRole = (typeof V207_ROLE_STATES)[keyof typeof V207_ROLE_STATES];
export const V207_MIN_TOUCH_TARGET = 48;
export const V207_WORKSPACE_STORAGE_KEY = deviceKey('quillora:v207:workspace');

/** The role after a restart. A stored choice never makes anyone an advertiser: only the server's word does. */
export function resolveRehydratedRole(input: {
  storedRole: string | null;
  advertiserEligibility: boolean | '' | null | undefined;
}): WorkspaceRole {
  const { storedRole, advertiserEligibility } = input;
  if (advertiserEligibility === '' || advertiserEligibility == null) return V207_ROLE_STATES.HYDRATING;
  const kept = advertiserEligibility === true ? V207_ROLE_STATES.ADVERTISER : V207_ROLE_STATES.ADVERTISER_PREVIEW;
  return storedRole === kept ? kept : V207_ROLE_STATES.CONSUMER;
}
