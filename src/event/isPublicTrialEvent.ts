import { showsTrialEvents } from '@/core/config/abilities';
import { PUBLIC_TRIAL_EVENTS } from '@/core/config/flags';

/** A few events of the real service are there for everybody to try, and say so. */
export const isPublicTrialEvent = (rmId: unknown, apiUrl: string): boolean =>
  showsTrialEvents(apiUrl) && PUBLIC_TRIAL_EVENTS.includes(String(rmId));
