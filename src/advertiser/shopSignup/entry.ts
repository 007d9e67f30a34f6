import { flagOf } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

interface Standing {
  /** By the server's word. */
  isAdvertiser: boolean;
  /** Whether this phone has seen the registration through. */
  isApprovedHere: boolean;
}

/**
 * How the registration opens. `passed`: there is nothing left to do here. `capture`: the business is new. `review`: what
 * is known of the business is looked through, if there is anything.
 */
export type Opening = 'passed' | 'capture' | 'review';

export function openingOf(params: EventAddRouteParams, { isAdvertiser, isApprovedHere }: Standing): Opening {
  if (params.openAdvertiserEdit) return 'review';
  const isPassed = isAdvertiser && (isApprovedHere || params.skipAdvertiserReview === true);
  if (isPassed && !params.allowAdvertiserRescan) return 'passed';
  // An advertiser sees what is registered instead of an empty form.
  const isNew = !isAdvertiser || params.allowAdvertiserRescan === true;
  return isNew && flagOf(params.forceAdvertiserRegistration) && !params.checkpointRecovery ? 'capture' : 'review';
}
