import type { EventForm } from '@/kiosk/eventForm';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { beginKioskEvent, startFromCompanySite, startFromOrderboard } from '../intake/startFromOrderboard';
import { takeMiniHome, takeMiniHomeItem } from '../menuReview/takeMiniHome';

export const eventForm: EventForm = {
  takeMiniHome,
  takeMiniHomeItem,
  beginKioskEvent,
  startFromOrderboard,
  startFromCompanySite,
  giveUpRegistration,
};
