/*
 * Links a screen's time in front with the registration's shared parameters, a report of its
 * progress and the draft keeper that suits its kind.
 */
import { syncRegistrationScreen } from '@/core/sync/registrationProgress';
import { registrationKindOf, writeEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { getRegistrationStepIndex } from '../parts/stepOrder';
import { keepCandidateDraft } from './keepCandidateDraft';
import { keepShopDraft } from './keepShopDraft';

/** While a registration screen is in front, its parameters are the registration's and its draft is kept. */
export function useEventAddDraftScreen(screen: string, params: EventAddRouteParams): void {
  useWhileInFront(() => {
    writeEventAddParams(params);
    const kind = registrationKindOf(params);
    const isElection = kind === 'election';
    if (isElection || params.source === 'reward_market') {
      // An index that is missing or 0 is reported as 1. Nothing waits for the report, so the
      // keeping of the draft begins without it.
      void syncRegistrationScreen(screen, isElection, getRegistrationStepIndex(screen, kind) || 1, { source: 'focus' });
    }
    return isElection ? keepCandidateDraft(screen) : keepShopDraft(screen);
  });
}
