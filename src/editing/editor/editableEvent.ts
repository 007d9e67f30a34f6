/*
 * Turns a raw server row into the `EditableEvent` that the editor changes and compares.
 * `readEditableEvent` takes each field through a reader for its kind and leaves the election part,
 * pictures, coordinate and period to readers of their own. The type is derived from `CSEditEvent`,
 * so what is read stays in step with what is sent.
 */
import { wonOf } from '@/core/values/money';
import { firstPresent, type Row, readAnswer, readFlag, readText } from '@/core/values/read';
import type { CSEditEvent } from '@/core/wire/rest/registration';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { readEventPeriod } from '@/event/eventPeriod';
import { landlineOf } from '@/event/eventRecord';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { readCoordinate } from '@/location/coordinate';
import { type ElectionPart, readElectionPart } from '../election/electionBlock';
import { type EditedPicture, readPictures } from '../pictures/editedPictures';

/** All that goes back to the server when the event is saved, whether a screen changes it or not. */
export type EditableEvent = ElectionPart & { pictures: EditedPicture[]; logo: string; landline: string } & {
  /**
   * Text that may be null on the wire is plain text here, so screens needn't check for it; other
   * types stay as they are. A required field added to `CSEditEvent` won't compile until it is read
   * below.
   */
  [Field in keyof Omit<
    CSEditEvent,
    'rmId' | 'id' | 'imageNum' | 'imageDisclosures' | keyof ElectionPart
  >]: CSEditEvent[Field] extends string | null ? string : CSEditEvent[Field];
};

/** Null for a price that the server leaves out. Read as 0, it would be saved as a free product. */
function priceOf(row: Row, name: string): number | string | null {
  const price = firstPresent(row, name);
  // A price that `wonOf` can't read keeps its own words if it is text, so saving doesn't lose
  // them. A 0 from `wonOf` is kept, since `??` passes over only null and undefined.
  return wonOf(price) ?? (typeof price === 'string' ? price : null);
}

/** The server has three places for links; an empty one holds nothing. */
export const ensureYoutubeArray = (links: string[]): (string | null)[] =>
  [0, 1, 2].map((place) => links[place] || null);

/**
 * Missing values differ by field: no coordinate gives undefined, which `checkBeforeSaving`
 * refuses, while no logo gives an empty text.
 */
export function readEditableEvent(row: Row): EditableEvent {
  // Takes the name alone, so `map(text)` over the three link fields doesn't hand its index on to
  // `readText`.
  const text = (name: string) => readText(row, name);
  // Where the period yields no date, the row's own text is kept below, so saving doesn't blank it.
  const { startDate, endDate } = readEventPeriod(row);
  return {
    businessName: text('businessName'),
    adress: text('adress'),
    detailAdress: text('detailAdress'),
    coordinate: readCoordinate(row) ?? undefined,
    homepageUrl: text('homepageUrl'),
    youtubeUrl: ensureYoutubeArray(['youtubeUrl1', 'youtubeUrl2', 'youtubeUrl3'].map(text)),
    title: text('title'),
    copywrite: text('copywrite'),
    productName: text('productName'),
    originPrice: priceOf(row, 'originPrice'),
    salePrice: priceOf(row, 'salePrice'),
    name: text('name'),
    target: text('target'),
    method: text('method'),
    host: text('host'),
    organizer: text('organizer'),
    benefit: ensureBenefitFive(row.benefit),
    startDate: startDate || text('startDate'),
    endDate: endDate || text('endDate'),
    introduce: text('introduce'),
    isAllday: readFlag(row, 'isAllday'),
    openHour: text('openHour'),
    closeHour: text('closeHour'),
    isHolidayWeekend: readAnswer(row, 'isHolidayWeekend'),
    weekendOpenHour: text('weekendOpenHour'),
    weekendCloseHour: text('weekendCloseHour'),
    phoneNumber: text('phoneNumber'),
    landline: landlineOf(row),
    isInquirePhone: readFlag(row, 'isInquirePhone'),
    isInquireChat: readFlag(row, 'isInquireChat'),
    ...readElectionPart(row),
    imageKey: text('images'),
    pictures: readPictures(row),
    logo: resolveRewardMarketImageUri(row.logo) ?? '',
  };
}
