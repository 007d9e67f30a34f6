import {
  isElectionEventCard,
  normalizeElectionRowToEventCard,
} from '@/event/candidates/normalizeElectionRowToEventCard';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { incentivePackageName } from '@/eventForm/offer/incentivePackages';
import { buildCompactEventTitle } from '@/eventForm/title/compactTitle';
import type { EventAddPreviewData } from './previewRecord';

/** The registration as the lists will hold it, so that their own cards can draw it. */
export function buildEventAddListPreviewItem(preview: EventAddPreviewData): EventPageModel {
  const event = preview.election_mode ? normalizeElectionRowToEventCard(preview) : readEvent(preview);
  // Until there is a picture, the shop's logo or the candidate's symbol stands for the event.
  const cover = { ...event.cover, address: event.cover.address ?? (event.logo || null) };
  if (isElectionEventCard(event)) return { ...event, cover };
  if (event.isCommunity) {
    const { title, copywrite, businessName, host } = event;
    return { ...event, cover, title: title || copywrite, businessName: businessName || host };
  }
  const { title, productName, discount, sale, promotionLabel } = event;
  // The price of a 1+1 is the regular one, and nothing special.
  const salePrice = promotionLabel ? '' : String(sale ?? '');
  const offer = { title, productName, salePercent: String(discount), salePrice };
  return { ...event, cover, productName: incentivePackageName(productName), title: buildCompactEventTitle(offer) };
}
