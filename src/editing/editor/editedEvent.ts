import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import type { EventId } from '@/core/records/event';
import { isSameData } from '@/core/values/canonicalText';
import { wonOf } from '@/core/values/money';
import { firstPresent, isRow, type Row, readFlag, readText } from '@/core/values/read';
import type { CSEditEvent } from '@/core/wire/rest/registration';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { type EventPageModel, landlineOf, readEvent } from '@/event/eventRecord';
import { readEventReview } from '@/event/reviewStatus';

import { ensureBenefitFive } from '@/eventForm/formFields';
import { readCoordinate } from '@/location/coordinate';
import { joinForms } from '@/registration/drafts/joinForms';
import { type ElectionPart, electionPartOf, readElectionPart } from '../election/electionBlock';
import { quizAfter } from '../election/electionChanges';

import { type EditedPicture, readPictures } from '../pictures/editedPictures';
import { featureAfter } from '../texts/offerInTexts';

/** All that goes back to the server when the event is saved, whether a screen changes it or not. */
export type EditableEvent = ElectionPart & { pictures: EditedPicture[]; logo: string; landline: string } & {
  [Field in keyof Omit<CSEditEvent, 'rmId' | 'id' | 'imageNum' | keyof ElectionPart>]: CSEditEvent[Field] extends
    | string
    | null
    ? string
    : CSEditEvent[Field];
};

interface Changes {
  saved: EditableEvent;
  /** The same with the changes that nobody has saved yet. */
  changed: EditableEvent;
}

export interface EditedEvent extends Changes {
  rmId: EventId;
  /** As the server told it: what can't be changed is drawn from here. */
  loaded: Row;
  /** What went out last, with what it changed: until the event is read again, the server may hold this. */
  sent?: Changes;
}

/** The event in the editor. It lies apart from the form of a registration, whose draft would be lost to it. */
export const editedEventState = atom<EditedEvent | null>({
  key: 'editedEventState',
  lasts: 'session',
  default: null,
});

/** A price that nobody told stays so: 0 would give the product away. */
function priceOf(row: Row, name: string): number | string | null {
  const price = firstPresent(row, name);
  return wonOf(price) ?? (typeof price === 'string' ? price : null);
}

/** The server has three places for links; an empty one holds nothing. */
export const ensureYoutubeArray = (links: string[]): (string | null)[] =>
  [0, 1, 2].map((place) => links[place] || null);

function readEditableEvent(row: Row): EditableEvent {
  const text = (name: string) => readText(row, name);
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
    startDate: text('startDate'),
    endDate: text('endDate'),
    introduce: text('introduce'),
    isAllday: readFlag(row, 'isAllday'),
    openHour: text('openHour'),
    closeHour: text('closeHour'),
    isHolidayWeekend: readFlag(row, 'isHolidayWeekend'),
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

/** Null for what is no event: saving it would empty the one that the server has. */
export function readEditedEvent(rmId: EventId, data: unknown): EditedEvent | null {
  if (!isRow(data) || !readText(data, 'title')) return null;
  const saved = readEditableEvent(data);
  return { rmId, loaded: data, saved, changed: saved };
}

export const hasEditEventChanges = ({ saved, changed }: Changes): boolean => !isSameData(saved, changed);

/** Lays what was changed here over the event as it is by now: it may have been changed elsewhere meanwhile. */
export const changesOver = (present: EditedEvent, { saved, changed }: Changes): EditedEvent => ({
  ...present,
  changed: joinForms(changed, saved, present.saved),
});

/** Whether the server has done what it was sent, which it may have done though no answer came. */
export function hasTaken({ saved: present }: EditedEvent, { saved, changed }: Changes): boolean {
  const names = (Object.keys(changed) as (keyof EditableEvent)[]).filter(
    (name) => !isSameData(saved[name], changed[name]),
  );
  const isThere = (name: keyof EditableEvent) => {
    const text = changed[name];
    // Pictures get other addresses there, and a place or a price may be written in another way.
    return typeof text === 'string' && name !== 'logo'
      ? present[name] === text.trim()
      : !isSameData(present[name], saved[name]);
  };
  return names.every(isThere) && present.pictures.length === changed.pictures.length;
}

/** What is changed still, once the server turns out to have taken what went out last. */
export function changesLeft(present: EditedEvent, { saved, changed, sent }: EditedEvent): Changes {
  if (!sent || !hasTaken(present, sent)) return { saved, changed };
  const { pictures, logo } = present.saved;
  const wentOut = sent.changed;
  const asTaken = (picture: EditedPicture) =>
    pictures[wentOut.pictures.findIndex((one) => isSameData(one, picture))] ?? picture;
  return {
    saved: { ...wentOut, pictures, logo },
    changed: {
      ...changed,
      pictures: changed.pictures.map(asTaken),
      logo: changed.logo === wentOut.logo ? logo : changed.logo,
    },
  };
}

/** Whether pictures were changed here and elsewhere: their numbers don't tell any more which of them are meant. */
export const havePicturesMoved = (present: EditedEvent, { saved, changed }: Changes): boolean =>
  !isSameData(saved.pictures, changed.pictures) && !isSameData(saved.pictures, present.saved.pictures);

const hasNewPrice = ({ saved, changed }: Changes) =>
  !isSameData([saved.originPrice, saved.salePrice], [changed.originPrice, changed.salePrice]);

/** Such as "1+1". A discount takes its place. */
const promotionOf = (edited: EditedEvent): string =>
  hasNewPrice(edited) ? '' : readText(edited.loaded, 'rm_promotion_label');

/** The event as its page will show it. */
export const eventWithChanges = (edited: EditedEvent): EventPageModel => {
  const { loaded, changed, sent } = edited;
  return {
    ...readEvent({ rm_state: loaded.state, ...loaded, ...changed, ...electionPartOf(edited.saved, changed) }),
    promotionLabel: promotionOf(edited),
    // Its review begins anew with each change that the server takes.
    ...(sent && { review: readEventReview(null) }),
    coordinate: changed.coordinate ?? null,
    youtubeUrl1: changed.youtubeUrl[0] ?? '',
    youtubeUrl2: changed.youtubeUrl[1] ?? '',
    youtubeUrl3: changed.youtubeUrl[2] ?? '',
    pictures: changed.pictures.map(({ uri }) => uri).filter(Boolean),
  };
};

/** What the service has written of the offer follows it at once, so that its advertiser sees it before they save. */
export function changeEditedEvent(values: Partial<EditableEvent>): void {
  const edited = readAtom(editedEventState);
  if (!edited) return;
  const next = { ...edited, changed: { ...edited.changed, ...values } };
  const copywrite = featureAfter([edited.changed, promotionOf(edited)], [next.changed, promotionOf(next)]);
  const quiz_json = quizAfter(edited.saved, edited.changed, next.changed);
  writeAtom(editedEventState, { ...next, changed: { ...next.changed, copywrite, quiz_json } });
}
