import type { EventForm } from '@/kiosk/eventForm';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { readEventAddParams } from '../funnel/routeParams';
import { takeMiniHome } from '../menuReview/takeMiniHome';
import { applyKioskMenuItemToEventAtoms } from './fromMiniHome';

export const eventForm: EventForm = {
  takeMiniHome,
  applyKioskMenuItemToEventAtoms,
  readEventAddParams,
  giveUpRegistration,
};
