/*
 * Hands seven functions of the registration over as one object of the kiosk's `EventForm` type,
 * without logic of its own.
 */
import type { EventForm } from '@/kiosk/eventForm';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { readEventAddParams } from '../funnel/routeParams';
import { beginKioskEvent, startFromCompanySite, startFromOrderboard } from '../intake/startFromOrderboard';
import { takeMiniHome } from '../menuReview/takeMiniHome';
import { applyKioskMenuItemToEventAtoms } from './fromMiniHome';

/**
 * The type annotation makes compiling fail when a member is absent or no longer fits.
 */
export const eventForm: EventForm = {
  takeMiniHome,
  applyKioskMenuItemToEventAtoms,
  beginKioskEvent,
  startFromOrderboard,
  startFromCompanySite,
  readEventAddParams,
  giveUpRegistration,
};
