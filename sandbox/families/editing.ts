/*
 * Lets owners list, open, change, delete and extend their own events. Every request for a single
 * event goes through `ownEvent` first, and what isn't found there is answered as not registered.
 * An edit is checked completely, texts and pictures, before anything is stored; then the pictures
 * are kept, the changed event is built from the old one, and it is saved as pending. The review
 * status that owners see is always derived from the stored state and is never stored itself.
 */
import type { DatabaseSync } from 'node:sqlite';
import type { OwnEventRow } from '../../src/core/wire/rest/eventRow.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import { drawingByName } from '../pictures/eventDrawing.ts';
import { listRow, submitSourceOf } from '../records/eventRow.ts';
import { asPayable, atItsPlace, faultIn, isUsedUp } from '../records/eventRules.ts';
import {
  dayFromNow,
  drawingKey,
  dropPictures,
  eventsOf,
  homepageOf,
  isPeriod,
  keepLogo,
  keepPicture,
  ownEvent,
  pictureUrls,
  removeEvent,
  roomForPhotos,
  type StoredEvent,
  saveEvent,
} from '../records/events.ts';
import { SAME_SHOP_M } from '../records/marketEvents.ts';
import { SHOWN_ANYWHERE } from '../records/photos.ts';
import { metresBetween, pointOf } from '../records/places.ts';
import { priceIn } from '../records/prices.ts';
import { ownWords } from '../records/promotions.ts';
import { type Family, ok, post, recordIn, refuse, type SandboxFile, saidOf, sentText } from '../server/family.ts';

type Review = Pick<OwnEventRow, 'status' | 'review_status' | 'reject_reason' | 'isRewardUsedUp'>;

/**
 * A reason for rejection outweighs the state, so an event that has one shows as rejected even
 * while its state is pending. Whether the reward is used up is worked out only for approved
 * events.
 */
function reviewOf(db: DatabaseSync, event: StoredEvent): Review {
  const { state, rejectReason } = event;
  if (rejectReason) return { status: 'rejected', review_status: 'rejected', reject_reason: rejectReason };
  const isWaiting = state === 'pending' || state === 'judge';
  return isWaiting
    ? { status: 'pending', review_status: 'pending_review' }
    : { status: 'approved', review_status: 'approved', isRewardUsedUp: isUsedUp(db, event) };
}

/** The event as its owner's editor asks for it. */
function editorPageOf(db: DatabaseSync, event: StoredEvent, origin: string) {
  // The fields taken out here go out under other names or as text; the rest passes through
  // unchanged.
  const { latitude, longitude, promotionLabel, audienceLimit, candidate, formerCandidate, ...rest } = event;
  // The details of a former candidate are shown too, so the editor can offer them again when
  // election mode is off.
  const known = candidate ?? formerCandidate;
  return {
    ...rest,
    ...reviewOf(db, event),
    rm_promotion_label: promotionLabel,
    rm_submit_source: submitSourceOf(event),
    benefitAudienceLimit: audienceLimit,
    imageUrls: pictureUrls(event, origin),
    homepageUrl: homepageOf(event, origin),
    latitude: String(latitude),
    longitude: String(longitude),
    election_mode: candidate !== undefined,
    election_meta: known?.meta ?? null,
    quiz_json: known?.quiz ?? null,
  };
}

const MOST_PICTURES = 10;

/** Drawings can hold scripts: only those that the event came with are taken back. Empty for what is no picture. */
function pictureType({ rmId }: StoredEvent, { bytes, type }: SandboxFile): string {
  // Rebuilds the drawings that could belong to this event, places 1 to 10, to compare the upload
  // with them byte for byte.
  const drawings = Array.from({ length: MOST_PICTURES }, (_, place) =>
    drawingByName(`${drawingKey(rmId)}_${place + 1}`),
  );
  const isOwn = drawings.some((drawing) => drawing !== undefined && bytes.equals(Buffer.from(drawing)));
  if (isOwn) return 'image/svg+xml';
  // Anything else is judged by its declared type alone. The empty result makes `photosIn` turn
  // down the whole upload.
  return SHOWN_ANYWHERE.test(type) ? type : '';
}

/** The new pictures and their places; null when one is none, or the event would have too few or too many. */
function photosIn(files: SandboxFile[], event: StoredEvent, imageNum: number) {
  // An event can have been registered without any.
  const fewest = Math.min(1, event.imageNum);
  // An event that has pictures must keep at least one; one that has none may stay at 0.
  if (!Number.isInteger(imageNum) || imageNum < fewest || imageNum > MOST_PICTURES) return null;
  // The place comes from the end of the file name: `photo_3.jpg` goes to place 3. A name without a
  // number gives NaN, which fails the range check below.
  const photos = files
    .filter(({ field }) => field === 'image')
    .map((file) => ({
      place: Number(/_(\d+)\.\w+$/.exec(file.name)?.[1]),
      type: pictureType(event, file),
      bytes: file.bytes,
    }));
  // One bad file refuses them all. No files at all pass as an empty list, which means that the
  // pictures stay as they are.
  return photos.every(({ place, type }) => type && place >= 1 && place <= imageNum) ? photos : null;
}

const NOT_FOUND = { message: '등록된 이벤트가 아닙니다.' };

const TEXTS = [
  'title',
  'copywrite',
  'introduce',
  'startDate',
  'endDate',
  'openHour',
  'closeHour',
  'businessName',
  'adress',
] as const;
/**
 * Left empty, these become null, while those in `TEXTS` become an empty text.
 */
const OPTIONAL_TEXTS = [
  ...['productName', 'name', 'target', 'method', 'host', 'organizer'],
  ...['weekendOpenHour', 'weekendCloseHour', 'phoneNumber', 'detailAdress', 'homepageUrl'],
];
const FLAGS = ['isAllday', 'isInquirePhone', 'isInquireChat'];
const PRICES = ['originPrice', 'salePrice'] as const;

/**
 * Moves the candidate's details between two fields: switching election mode off parks them as
 * `formerCandidate`, and switching it on again brings them back. An event that never had any can't
 * become a candidate's by an edit.
 */
function candidatesOf(event: StoredEvent, change: Record<string, unknown>) {
  const known = event.candidate ?? event.formerCandidate;
  if (!known || change.election_mode !== true) return { candidate: undefined, formerCandidate: known };
  // New values are laid over the known ones, so whatever the editor didn't send is kept. `Object`
  // turns a missing value into an empty object.
  const meta = ownWords({ ...known.meta, ...Object(change.election_meta) });
  return {
    candidate: { ...known, meta, quiz: { ...known.quiz, ...Object(change.quiz_json) } },
    formerCandidate: undefined,
  };
}

/** An editor that doesn't know the second number leaves it alone. */
function landlineAfter({ landline }: StoredEvent, { election_meta }: Record<string, unknown>): string | undefined {
  const contact = Object(Object(election_meta).quillora_contact);
  // Sending an empty number removes it; leaving the field out keeps the old one.
  return 'landline' in contact ? sentText(contact.landline).trim() || undefined : landline;
}

/**
 * Builds the event after an edit without touching the database. The order of the spreads matters:
 * the old event comes first and everything the editor governs overwrites it.
 */
function changedEvent(event: StoredEvent, change: Record<string, unknown>): StoredEvent {
  // A name missing from the change is read as undefined, so texts become empty and flags false:
  // the editor has to send the full form, not just what changed.
  const each = (names: readonly string[], read: (value: unknown) => unknown) =>
    Object.fromEntries(names.map((name) => [name, read(change[name])]));
  const optional = (value: unknown) => sentText(value).trim() || null;
  const { candidate, formerCandidate } = candidatesOf(event, change);
  const links = Array.isArray(change.youtubeUrl) ? change.youtubeUrl.map(optional) : [];
  const changed: StoredEvent = {
    ...event,
    ...each(TEXTS, (value) => sentText(value).trim()),
    ...each(OPTIONAL_TEXTS, optional),
    ...each(FLAGS, (value) => value === true),
    isHolidayWeekend: saidOf(change.isHolidayWeekend),
    ...each(PRICES, candidate ? () => null : priceIn),
    benefit: Array.isArray(change.benefit) ? change.benefit.map(sentText).filter(Boolean) : event.benefit,
    youtubeUrl1: links[0] ?? null,
    youtubeUrl2: links[1] ?? null,
    youtubeUrl3: links[2] ?? null,
    ...pointOf(change.coordinate),
    candidate,
    formerCandidate,
    landline: landlineAfter(event, change),
    state: 'pending',
    rejectReason: undefined,
    changedAt: new Date().toISOString(),
  };
  // It counts as the same shop only if the name is unchanged and the new point lies within
  // `SAME_SHOP_M` of the old one. Otherwise the earlier approval and `heldSince` are dropped.
  const isOfShop = changed.businessName === event.businessName && metresBetween(changed, event) <= SAME_SHOP_M;
  if (!isOfShop) Object.assign(changed, { approvedAt: null, heldSince: undefined });
  // A promotion label belongs to the prices it was given for and is cleared when either of them
  // changes. A candidate's event has null for both.
  const isPriced = PRICES.some((name) => changed[name] !== event[name]);
  if (isPriced) changed.promotionLabel = '';
  const { quiz, productName } = changed;
  // The answer to the question is the product's name.
  return quiz && productName ? { ...changed, quiz: { ...quiz, right: productName } } : changed;
}

export const family: Family = {
  endpoints: [
    post('loadMyEventList', ({ db, member, origin }) => {
      // Without a member the id is 0.
      const own = eventsOf(db, member?.mb_id ?? 0);
      return ok({
        myEventList: own.map(
          (event): OwnEventRow => ({
            ...listRow(asPayable(db, 0, event), origin),
            ...reviewOf(db, event),
            rm_host: event.host,
            createdAt: event.registeredAt,
          }),
        ),
      });
    }),
    post('loadAdvertiserEditEvent', (request) => {
      const event = ownEvent(request, request.body.rmId);
      if (!event) return refuse(404, NOT_FOUND);
      return ok(editorPageOf(request.db, event, request.origin));
    }),
    post('editEvent', (request) => {
      const { db, files } = request;
      const change = recordIn(request.body.CSEditEvent);
      const known = ownEvent(request, change.rmId);
      if (!known) return refuse(404, NOT_FOUND);
      // The rules depend on what the event will be after the edit, not on what it is now, so the
      // change is tried out first.
      const message = faultIn(change, candidatesOf(known, change).candidate !== undefined);
      if (message) return refuse(400, { message });
      const imageNum = Number(change.imageNum);
      // Has to come before the first write: a refused picture must leave the stored event and its
      // pictures as they were.
      const photos = photosIn(files, known, imageNum);
      if (!photos) return refuse(400, { message: '사진을 확인해 주세요.' });
      // Room is made only when pictures arrive, and from here on the event it returns is the one
      // to work with.
      const event = photos.length > 0 ? roomForPhotos(db, known) : known;
      for (const { place, type, bytes } of photos) keepPicture(db, event, place, type, bytes);
      const imageDisclosures = Array.isArray(change.imageDisclosures) ? change.imageDisclosures.map(sentText) : [];
      // The count comes last so that it replaces the one carried over from the old event.
      const changed = { ...atItsPlace(db, changedEvent(event, change)), imageNum, imageDisclosures };
      if (photos.length > 0) changed.picturesChangedAt = changed.changedAt;
      // Gets the new count within `changed` and the old one beside it, so it can tell which places
      // are no longer used.
      dropPictures(db, changed, event.imageNum);
      // A logo of a type that isn't shown is passed over without an error, and so is one for a
      // neighbours' event.
      const logo = files.find(({ field, type }) => field === 'logo' && SHOWN_ANYWHERE.test(type));
      saveEvent(db, logo && !isNeighbours(changed) ? { ...changed, logo: keepLogo(db, event, logo) } : changed);
      return ok({});
    }),
    post('deleteEvent', (request) => {
      const event = ownEvent(request, request.body.rmId);
      if (!event) return refuse(404, NOT_FOUND);
      removeEvent(request.db, event);
      return ok({});
    }),
    post('extendEventDate', (request) => {
      const event = ownEvent(request, request.body.rmId);
      const [startDate, endDate] = [sentText(request.body.startDate), sentText(request.body.endDate)];
      if (!event) return refuse(404, NOT_FOUND);
      // The dates are compared as text. An end date of today is still accepted.
      if (!isPeriod(startDate, endDate) || endDate < dayFromNow(0)) {
        return refuse(400, { message: '이벤트 기간을 확인해 주세요.' });
      }
      // Only what was approved goes on: everything else still waits for its reviewers.
      const state = event.state === 'end' ? 'run' : event.state;
      // An ended event runs again at once, without a new review; a pending or rejected one only
      // gets its new dates.
      saveEvent(request.db, { ...event, startDate, endDate, state });
      return ok({});
    }),
  ],
};
