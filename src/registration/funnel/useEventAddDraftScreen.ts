import { useState } from 'react';
import { syncRegistrationScreen } from '@/core/sync/registrationProgress';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { followOffer } from '../copy/ownTexts';
import { candidateDraftKeeper } from './candidateDraft';
import { registrationKindOf, writeEventAddParams } from './routeParams';
import { getRegistrationStepIndex } from './stepOrder';

/** While a registration screen is in front, its parameters are the registration's and a candidate's draft is kept. */
export function useEventAddDraftScreen(screen: string, params: EventAddRouteParams): void {
  const [keepDraft] = useState(() => candidateDraftKeeper(screen));
  useWhileInFront(() => {
    writeEventAddParams(params);
    const kind = registrationKindOf(params);
    const isElection = kind === 'election';
    if (isElection || params.source === 'reward_market') {
      void syncRegistrationScreen(screen, isElection, getRegistrationStepIndex(screen, kind) || 1, { source: 'focus' });
    }
    // The browser's own Back leaves a step without a move.
    return isElection ? keepDraft() : followOffer;
  });
}
