import { PUBLIC_TRIAL_EVENTS } from '@/core/config/flags';
import { PRODUCTION_API_URL } from '@/core/config/services';

/** A few events of the real service are there for everybody to try, and say so. */
export const isPublicTrialEvent = (rmId: unknown, apiUrl: string): boolean =>
  apiUrl !== '' && apiUrl === PRODUCTION_API_URL && PUBLIC_TRIAL_EVENTS.includes(String(rmId));
