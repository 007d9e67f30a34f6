import type { EventPart } from '@/kiosk/eventPart';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { beginKioskEvent, startFromCompanySite, startFromOrderboard } from './startFromOrderboard';
import { takeMiniHome, takeMiniHomeItem } from './takeMiniHome';

export const eventPart: EventPart = {
  takeMiniHome,
  takeMiniHomeItem,
  beginKioskEvent,
  startFromOrderboard,
  startFromCompanySite,
  giveUpRegistration,
};
