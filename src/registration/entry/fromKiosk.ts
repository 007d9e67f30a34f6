/*
 * Gives the kiosk one object through which it starts, feeds or gives up a registration.
 */
import type { EventPart } from '@/kiosk/eventPart';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { loadCompanyPart } from '../parts/companyPart';
import { beginKioskEvent, startFromOrderboard } from './startFromOrderboard';
import { takeMiniHome, takeMiniHomeItem } from './takeMiniHome';

export const eventPart: EventPart = {
  takeMiniHome,
  takeMiniHomeItem,
  beginKioskEvent,
  startFromOrderboard,
  // The company code is loaded only when a site is really started from.
  startFromCompanySite: async (site) => (await loadCompanyPart()).startFromSite(site),
  giveUpRegistration,
};
