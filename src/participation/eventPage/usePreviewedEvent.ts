import { useAnswer } from '@/core/loading';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { introducesCompany } from '@/eventForm/introducesCompany';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { readKioskRows } from '@/kiosk/readKioskItem';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { withoutPromotionPrice } from '@/registration/preview/previewData';
import type { EventPageParams } from './pageParams';

const TYPES = { region: 'public', community: 'public', election: 'campaign', reward: 'commercial' } as const;

/** The registration as the event that it will be; null where the page shows none. */
export function usePreviewedEvent({ isPreview, isPractice, previewData }: EventPageParams): EventPageModel | null {
  const params = readEventAddParams();
  const row = isPreview && previewData ? withoutPromotionPrice(previewData, params) : null;
  // What its review will say of it stands on the page of customers, too.
  const approved = { rm_state: 'run', rmType: TYPES[registrationKindOf(params)] };
  const event = row && readEvent(isPractice ? row : { ...approved, ...row });
  // Customers find all that the shop sells, from wherever the event was begun.
  const isOfShop = event !== null && !event.electionMode && !isPractice && !introducesCompany(params);
  const lacksMenu = isOfShop && event.menuItems.length === 0;
  const [kiosk = null] = useAnswer(lacksMenu ? 'kiosk' : null, loadOwnedKioskMenu);
  return kiosk ? readEvent({ ...approved, ...row, menuItems: readKioskRows(kiosk) }) : event;
}
