import type { VisitTarget } from '@/location/visitTarget';
import type { EventPageModel } from './eventRecord';

/** Where an event takes place, for whoever goes there or calls. A number that nobody offered isn't dialled. */
export const visitTargetOf = (event: EventPageModel): VisitTarget => ({
  ...event.coordinate,
  address: event.adress || event.detailAdress,
  businessName: event.businessName || event.title,
  phone: event.isInquirePhone ? event.phoneNumber : '',
  landline: event.isInquirePhone ? event.landline : '',
});
