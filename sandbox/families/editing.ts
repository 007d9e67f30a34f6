import type { OwnEventRow } from '../../src/core/wire/rest/eventRow.ts';
import { listRow } from '../eventRow.ts';
import {
  eventsOf,
  homepageOf,
  isPeriod,
  keepLogo,
  keepPicture,
  ownEvent,
  pictureUrls,
  removeEvent,
  type StoredEvent,
  saveEvent,
} from '../events.ts';
import { type Family, ok, post, refuse, textOf } from '../family.ts';
import { drawingByName } from '../pictures/eventDrawing.ts';
import { pointOf } from '../places.ts';

function reviewOf({
  state,
  rejectReason,
}: StoredEvent): Pick<OwnEventRow, 'status' | 'review_status' | 'reject_reason'> {
  if (rejectReason) return { status: 'rejected', review_status: 'rejected', reject_reason: rejectReason };
  const isWaiting = state === 'pending' || state === 'judge';
  return isWaiting
    ? { status: 'pending', review_status: 'pending_review' }
    : { status: 'approved', review_status: 'approved' };
}

/** The event as its owner's editor asks for it. */
function editorPageOf(event: StoredEvent, origin: string) {
  const { latitude, longitude, promotionLabel, audienceLimit, candidate, formerCandidate, ...rest } = event;
  const known = candidate ?? formerCandidate;
  return {
    ...rest,
    ...reviewOf(event),
    rm_promotion_label: promotionLabel,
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
const PHOTO = /^image\/(jpeg|png|webp|gif)$/;

/** Drawings can hold scripts: only those that the event came with are taken back. */
const isDrawing = ({ images }: StoredEvent, bytes: Buffer) =>
  Array.from({ length: MOST_PICTURES }, (_, place) => drawingByName(`${images}_${place + 1}`)).some(
    (drawing) => drawing !== undefined && bytes.equals(Buffer.from(drawing)),
  );

const NOT_FOUND = { message: '등록된 이벤트가 아닙니다.' };

function readChange(sent: unknown): Record<string, unknown> {
  try {
    return Object(JSON.parse(textOf(sent)));
  } catch {
    return {};
  }
}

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
const OPTIONAL_TEXTS = [
  ...['productName', 'name', 'target', 'method', 'host', 'organizer'],
  ...['weekendOpenHour', 'weekendCloseHour', 'phoneNumber', 'detailAdress', 'homepageUrl'],
];
const FLAGS = ['isAllday', 'isHolidayWeekend', 'isInquirePhone', 'isInquireChat'];
const PRICES = ['originPrice', 'salePrice'] as const;

function candidatesOf(event: StoredEvent, change: Record<string, unknown>) {
  const known = event.candidate ?? event.formerCandidate;
  if (!known || change.election_mode !== true) return { candidate: undefined, formerCandidate: known };
  const meta = { ...known.meta, ...Object(change.election_meta) };
  return {
    candidate: { ...known, meta, quiz: { ...known.quiz, ...Object(change.quiz_json) } },
    formerCandidate: undefined,
  };
}

function changedEvent(event: StoredEvent, change: Record<string, unknown>): StoredEvent {
  const each = (names: readonly string[], read: (value: unknown) => unknown) =>
    Object.fromEntries(names.map((name) => [name, read(change[name])]));
  const optional = (value: unknown) => textOf(value).trim() || null;
  const links = Array.isArray(change.youtubeUrl) ? change.youtubeUrl.map(optional) : [];
  const changed: StoredEvent = {
    ...event,
    ...each(TEXTS, (value) => textOf(value).trim()),
    ...each(OPTIONAL_TEXTS, optional),
    ...each(FLAGS, (value) => value === true),
    ...each(PRICES, (value) => (optional(value) === null ? null : Number(value))),
    benefit: Array.isArray(change.benefit) ? change.benefit.map(textOf).filter(Boolean) : event.benefit,
    youtubeUrl1: links[0] ?? null,
    youtubeUrl2: links[1] ?? null,
    youtubeUrl3: links[2] ?? null,
    ...pointOf(change.coordinate),
    ...candidatesOf(event, change),
    state: 'pending',
    rejectReason: undefined,
    changedAt: new Date().toISOString(),
  };
  const isPriced = PRICES.some((name) => changed[name] !== event[name]);
  if (isPriced) changed.promotionLabel = '';
  const { quiz, productName } = changed;
  // The answer to the question is the product's name.
  return quiz && productName
    ? { ...changed, quiz: { ...quiz, choices: quiz.choices.with(quiz.answer, productName) } }
    : changed;
}

export const family: Family = {
  endpoints: [
    post('loadMyEventList', ({ db, member, origin }) => {
      const own = eventsOf(db, member?.mb_id ?? 0);
      return ok({
        myEventList: own.map(
          (event): OwnEventRow => ({
            ...listRow(event, origin),
            ...reviewOf(event),
            rm_host: event.host,
            createdAt: event.registeredAt,
          }),
        ),
      });
    }),
    post('loadAdvertiserEditEvent', (request) => {
      const event = ownEvent(request, request.body.rmId);
      if (!event) return refuse(404, NOT_FOUND);
      return ok(editorPageOf(event, request.origin));
    }),
    post('editEvent', (request) => {
      const change = readChange(request.body.CSEditEvent);
      const event = ownEvent(request, change.rmId);
      if (!event) return refuse(404, NOT_FOUND);
      const isWhole = textOf(change.title).trim() && isPeriod(textOf(change.startDate), textOf(change.endDate));
      if (!isWhole || !pointOf(change.coordinate)) return refuse(400, { message: '이벤트 내용을 확인해 주세요.' });
      const imageNum = Number(change.imageNum);
      // An event can have been registered without any.
      const fewest = Math.min(1, event.imageNum);
      if (!(imageNum >= fewest && imageNum <= MOST_PICTURES)) return refuse(400, { message: '사진을 확인해 주세요.' });
      const photos = request.files.filter(({ field }) => field === 'image');
      for (const { name, bytes, type } of photos) {
        const place = Number(/_(\d+)\.\w+$/.exec(name)?.[1]);
        const kept = isDrawing(event, bytes) ? 'image/svg+xml' : PHOTO.test(type) && type;
        if (!kept || !(place >= 1 && place <= imageNum)) return refuse(400, { message: '사진을 확인해 주세요.' });
        keepPicture(request.db, event, place, kept, bytes);
      }
      const logo = request.files.find(({ field, type }) => field === 'logo' && PHOTO.test(type));
      const changed = { ...changedEvent(event, change), imageNum };
      if (photos.length > 0) changed.picturesChangedAt = changed.changedAt;
      saveEvent(request.db, logo ? { ...changed, logo: keepLogo(request.db, event, logo) } : changed);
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
      const [startDate, endDate] = [textOf(request.body.startDate), textOf(request.body.endDate)];
      if (!event) return refuse(404, NOT_FOUND);
      if (!isPeriod(startDate, endDate)) return refuse(400, { message: '이벤트 기간을 확인해 주세요.' });
      saveEvent(request.db, { ...event, startDate, endDate, state: 'run' });
      return ok({});
    }),
  ],
};
