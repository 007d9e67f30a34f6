import type { EventForm } from '@/kiosk/eventForm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { endRegistration } from '../funnel/flowContext';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { readEventAddParams, writeEventAddParams } from '../funnel/routeParams';
import { takeMiniHome } from '../menuReview/takeMiniHome';
import { applyAiOnboardingPrefill } from './aiOnboardingPrefill';
import { applyKioskMenuItemToEventAtoms } from './fromMiniHome';

function beginKioskEvent(params: EventAddRouteParams): void {
  endRegistration();
  applyAiOnboardingPrefill(params);
  writeEventAddParams(params);
}

export const eventForm: EventForm = {
  takeMiniHome,
  applyKioskMenuItemToEventAtoms,
  beginKioskEvent,
  readEventAddParams,
  giveUpRegistration,
};
