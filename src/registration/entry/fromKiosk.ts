import type { EventPart } from '@/kiosk/eventPart';
import { loadCompanyPart } from '../funnel/companyPart';
import { giveUpRegistration } from '../funnel/giveUpRegistration';
import { beginKioskEvent, startFromOrderboard } from './startFromOrderboard';
import { takeMiniHome, takeMiniHomeItem } from './takeMiniHome';

export const eventPart: EventPart = {
  takeMiniHome,
  takeMiniHomeItem,
  beginKioskEvent,
  startFromOrderboard,
  startFromCompanySite: async (site) => (await loadCompanyPart()).startFromSite(site),
  giveUpRegistration,
};
