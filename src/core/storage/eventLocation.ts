/*
 * Pairs the save and load of one event location, with its type stated outright instead of coming
 * from a reader.
 */
import type { EventLocation } from '@/core/records/place';
import { KEYS } from './keys';
import { savedRecord } from './savedRecord';

export const { save: saveEventLocation, load: loadEventLocation } = savedRecord<EventLocation, null>(
  KEYS.eventLocation,
  null,
  { save: 'Save EventLocation Error', load: 'Load EventLocation Error' },
);
