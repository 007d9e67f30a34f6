import { POINT_PER_PARTICIPANT } from './adPackages';

/** Image controls keep no cache of their own. */
export const IMAGE_CACHE_POLICY = 'none';
export const MAX_UPLOADABLE_IMAGE = 10;
export const MAX_IMAGE_SIZE = 2 * 1024 * 1024;
export const MAX_SCALE = 18;
export const MIN_SCALE = 7;
/** Milliseconds between two requests for a verification code. */
export const RESEND_WAIT_TIME = 10_000;
export const EVENT_REWARD_INFO = { USER_GET_POINT: POINT_PER_PARTICIPANT } as const;
