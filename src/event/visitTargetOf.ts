import type { EventPageModel } from './eventRecord';

/** The event as the functions that call a shop and lead to it read a place. */
export const visitTargetOf = (event: EventPageModel) => ({
  ...event.coordinate,
  address: event.adress || event.detailAdress,
  businessName: event.businessName || event.title,
  phone: event.phoneNumber,
});
