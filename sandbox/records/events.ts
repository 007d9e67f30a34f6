import { randomUUID } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { POINT_PER_PARTICIPANT } from '../../src/core/constants/adPackages.ts';
import { onKoreanClock, toValidDate } from '../../src/core/values/dates.ts';
import type { LoadedEvent } from '../../src/core/wire/rest/eventFields.ts';
import { lastNight } from '../../src/event/lastNight.ts';
import { drawingByName } from '../pictures/eventDrawing.ts';
import type { SandboxFile, SandboxRequest } from '../server/family.ts';
import { BUSINESSES, type Business } from '../town/businesses.ts';
import { FIRST_EVENT_ID, OFFERS, type Offer } from '../town/offers.ts';
import { addPoints } from './members.ts';
import { tellApproval } from './reviewNews.ts';

export interface StoredQuiz {
  /** The list field that is asked for, such as `rm_product_name`. */
  subject: string;
  right: string;
  wrong: string[];
}

/** Who stands for election, for an event that promotes them. */
export interface StoredCandidate {
  meta: Record<string, unknown>;
  quiz: Record<string, unknown>;
  /** Where the promotion was begun. */
  source: string;
}

export interface EventMenu {
  id: string;
  name: string;
  /** Null for what a company names its price for when asked. */
  price?: number | null;
  unitPrice?: number;
  /** 0 once it is sold out. */
  qtyAvailable?: number;
  storeEnabled?: boolean;
  pickupEnabled?: boolean;
}

/** One registered event. Every family of endpoints reads and writes these same records. */
export interface StoredEvent extends Omit<LoadedEvent, 'latitude' | 'longitude' | 'originPrice' | 'salePrice'> {
  rmId: number;
  ownerId: number;
  state: 'run' | 'pending' | 'judge' | 'stop' | 'end';
  latitude: number;
  longitude: number;
  originPrice: number | null;
  salePrice: number | null;
  category: string;
  locationShowRange: 'town' | 'nationwide';
  /** How far around the shop its town's event is shown; missing where the advertiser hasn't decided. */
  radiusKm?: number;
  /** Where customers may write to; missing where the shop doesn't want that. */
  email?: string;
  isInquireEmail?: boolean;
  /** An assistant answers customers in the shop's name. */
  aiChatbotPaid?: boolean;
  communityType: string | null;
  candidate?: StoredCandidate;
  /** Of a promotion that its candidate has taken out of the election. Nobody else sees it until they turn it back. */
  formerCandidate?: StoredCandidate;
  rewardType: 'quiz' | 'visit';
  rewardPoint: number;
  quiz: StoredQuiz | null;
  /** What a percentage can't say, such as "1+1"; the sale price is then that of the whole offer. */
  promotionLabel: string;
  /** How many customers it is for; null for all. */
  audienceLimit: number | null;
  /** The demonstration events have drawings, all others the photos that came with them. */
  pictureType: 'svg' | 'jpg';
  /** The shop's own line beside the event's number. */
  landline?: string;
  /** What a company introduces with it. */
  products?: EventMenu[];
  /** The order board on which they stand. */
  boardId?: unknown;
  registeredAt: string;
  /** When its owner changed it last: its review begins anew. */
  changedAt?: string;
  /** When its pictures were changed last. */
  picturesChangedAt?: string;
  /** Null until its first approval, and again once it is told of another shop. */
  approvedAt: string | null;
  heldSince?: string;
  /** Why its reviewers sent it back; only with the state "judge". */
  rejectReason?: string;
}

/** A state that only the table knows. */
const DELETED = 'deleted';

const DAY_MS = 86_400_000;

/** Not the 30th of February, either. */
const isDay = (text: string) => /^\d{4}-\d{2}-\d{2}$/.test(text) && toValidDate(text) !== null;

export const isPeriod = (start: string, end: string) => isDay(start) && isDay(end) && start <= end;

/** The day in Korea, so many days from today. */
export const dayFromNow = (days: number) =>
  onKoreanClock(new Date(Date.now() + days * DAY_MS))
    .toISOString()
    .slice(0, 10);

export const PICTURES = 'uploads/eventimg';

/** Where the drawings of the demonstration lie: anybody can count these addresses. */
export const drawingKey = (rmId: number) => `event${rmId}`;

/** Nobody can guess where the photos lie that still wait for their review. */
const photoKey = (rmId: number) => `${drawingKey(rmId)}_${randomUUID()}`;

const pictureName = ({ images, pictureType }: StoredEvent, place: number) => `${images}_${place}.${pictureType}`;

/** There may be another picture under the same name: browsers have to ask for it anew. */
export const pictureUrls = (event: StoredEvent, origin: string) =>
  Array.from({ length: event.imageNum }, (_, index) => {
    const version = event.picturesChangedAt ? `?v=${Date.parse(event.picturesChangedAt)}` : '';
    return `${origin}/${PICTURES}/${pictureName(event, index + 1)}${version}`;
  });

/** The demonstration shops have their pages on this server. */
export const homepageOf = ({ homepageUrl }: StoredEvent, origin: string) =>
  homepageUrl?.startsWith('/') ? origin + homepageUrl : homepageUrl;

const quizOf = ({ sale, quiz }: Offer): StoredQuiz | null =>
  sale && quiz ? { subject: 'rm_product_name', right: sale[0], wrong: quiz } : null;

function eventOf(offer: Offer, index: number): StoredEvent {
  const rmId = FIRST_EVENT_ID + index;
  const business: Business = BUSINESSES[offer.by];
  const { sale, state = 'run', days, community, rejectReason } = offer;
  const registeredAt = new Date(Date.now() + (days[0] - 2) * DAY_MS - index * 3_600_000).toISOString();
  return {
    rmId,
    ownerId: business.ownerId,
    state,
    title: offer.title,
    copywrite: offer.copywrite,
    introduce: offer.introduce,
    isExceptProduct: !sale,
    productName: sale?.[0] ?? null,
    originPrice: sale?.[1] ?? null,
    salePrice: sale?.[2] ?? null,
    name: sale ? null : offer.title,
    target: sale ? null : '누구나',
    method: sale ? null : '현장 참여',
    host: sale ? null : business.name,
    organizer: null,
    benefit: [],
    startDate: dayFromNow(days[0]),
    endDate: dayFromNow(days[1]),
    isAllday: false,
    openHour: business.hours[0],
    closeHour: business.hours[1],
    isHolidayWeekend: Boolean(business.weekend),
    weekendOpenHour: business.weekend?.[0] ?? null,
    weekendCloseHour: business.weekend?.[1] ?? null,
    businessName: business.name,
    logo: '',
    adress: business.adress,
    detailAdress: business.detailAdress,
    latitude: business.latitude,
    longitude: business.longitude,
    homepageUrl: business.page ? `/shops/${business.page}` : null,
    youtubeUrl1: null,
    youtubeUrl2: null,
    youtubeUrl3: null,
    purchaseMethod: '',
    phoneNumber: business.phone,
    isInquirePhone: true,
    isInquireChat: true,
    images: drawingKey(rmId),
    imageNum: 3,
    category: business.category,
    locationShowRange: offer.nationwide ? 'nationwide' : 'town',
    communityType: community ?? null,
    rewardType: offer.quiz ? 'quiz' : 'visit',
    rewardPoint: community ? 0 : POINT_PER_PARTICIPANT,
    quiz: quizOf(offer),
    promotionLabel: '',
    audienceLimit: null,
    pictureType: 'svg',
    registeredAt,
    approvedAt: state === 'judge' ? null : new Date(Date.parse(registeredAt) + DAY_MS / 2).toISOString(),
    rejectReason,
  };
}

export function seedEvents(db: DatabaseSync): void {
  db.exec(`
    CREATE TABLE event (rm_id INTEGER PRIMARY KEY AUTOINCREMENT, owner_id INTEGER, state TEXT, record TEXT);
    CREATE TABLE event_picture (name TEXT PRIMARY KEY, type TEXT, bytes BLOB);
    -- Whoever has seen one knows its address. A member who leaves takes their events along.
    CREATE TRIGGER event_left AFTER DELETE ON event BEGIN
      DELETE FROM event_picture WHERE name GLOB 'event' || OLD.rm_id || '[_l]*';
    END;
    CREATE TRIGGER event_deleted AFTER UPDATE OF state ON event WHEN NEW.state = '${DELETED}' BEGIN
      DELETE FROM event_picture WHERE name GLOB 'event' || NEW.rm_id || '[_l]*';
    END;
  `);
  OFFERS.forEach((offer, index) => {
    saveEvent(db, eventOf(offer, index));
  });
}

export function saveEvent(db: DatabaseSync, event: StoredEvent): void {
  db.prepare('INSERT OR REPLACE INTO event VALUES (?, ?, ?, ?)').run(
    event.rmId,
    event.ownerId,
    event.state,
    JSON.stringify(event),
  );
}

/** Puts a photo in the place of the event's picture of that number. */
export function keepPicture(db: DatabaseSync, event: StoredEvent, place: number, type: string, bytes: Buffer): void {
  db.prepare('INSERT OR REPLACE INTO event_picture VALUES (?, ?, ?)').run(pictureName(event, place), type, bytes);
}

/** The event with room for its owner's photos: one that began with drawings takes them along to where nobody counts. */
export function roomForPhotos(db: DatabaseSync, event: StoredEvent): StoredEvent {
  if (event.images !== drawingKey(event.rmId)) return event;
  const moved = { ...event, images: photoKey(event.rmId) };
  for (let place = 1; place <= event.imageNum; place += 1) {
    const picture = pictureByName(db, pictureName(event, place));
    if (picture) keepPicture(db, moved, place, picture.type, picture.bytes);
  }
  dropPictures(db, { ...event, imageNum: 0 }, event.imageNum);
  return moved;
}

/** Photos that an event shows no more are nowhere to be found, either. */
export function dropPictures(db: DatabaseSync, event: StoredEvent, former: number): void {
  const drop = db.prepare('DELETE FROM event_picture WHERE name = ?');
  for (let place = event.imageNum + 1; place <= former; place += 1) drop.run(pictureName(event, place));
}

/** The path under which the event's new logo lies from now on. */
export function keepLogo(
  db: DatabaseSync,
  { images }: StoredEvent,
  { type, bytes }: Pick<SandboxFile, 'type' | 'bytes'>,
): string {
  const name = `${images}logo${Date.now()}.jpg`;
  db.prepare('DELETE FROM event_picture WHERE name GLOB ?').run(`${images}logo*`);
  db.prepare('INSERT INTO event_picture VALUES (?, ?, ?)').run(name, type, bytes);
  return `${PICTURES}/${name}`;
}

/** The event disappears from every list. What it has paid stays spent, and the members' histories go on naming it. */
export function removeEvent(db: DatabaseSync, { rmId }: StoredEvent): void {
  db.prepare('UPDATE event SET state = ? WHERE rm_id = ?').run(DELETED, rmId);
}

/** Takes up what an advertiser has registered, under the next number. */
export function addEvent(db: DatabaseSync, event: Omit<StoredEvent, 'rmId' | 'images'>, photos: SandboxFile[]) {
  // No number comes twice: members were paid for the event that had it.
  const { last } = db.prepare("SELECT seq AS last FROM sqlite_sequence WHERE name = 'event'").get() as { last: number };
  const rmId = last + 1;
  const added = { ...event, rmId, images: photoKey(rmId) };
  saveEvent(db, added);
  photos.forEach(({ type, bytes }, index) => {
    keepPicture(db, added, index + 1, type, bytes);
  });
  return added;
}

export function pictureByName(db: DatabaseSync, name: string): Pick<SandboxFile, 'type' | 'bytes'> | undefined {
  const photo = db.prepare('SELECT type, bytes FROM event_picture WHERE name = ?').get(name);
  if (photo) return { type: String(photo.type), bytes: Buffer.from(photo.bytes as Uint8Array) };
  const drawing = drawingByName(name);
  return drawing === undefined ? undefined : { type: 'image/svg+xml', bytes: Buffer.from(drawing) };
}

/** How long a registration waits for its review. Advertisers are told of days; nobody tries this out for so long. */
const REVIEW_MS = 60_000;

export const waitingEvents = (db: DatabaseSync): StoredEvent[] =>
  db.prepare("SELECT record FROM event WHERE state = 'pending' ORDER BY rm_id").all().map(parse);

/** Opens the registrations to everybody whose review is over, or all that wait. */
export function approveEvents(db: DatabaseSync, registeredBefore = Date.now() - REVIEW_MS): number {
  const reviewed = waitingEvents(db).filter(
    ({ registeredAt, changedAt = registeredAt }) => Date.parse(changedAt) <= registeredBefore,
  );
  for (const event of reviewed) {
    const approvedAt = new Date().toISOString();
    saveEvent(db, { ...event, state: 'run', approvedAt, heldSince: shopSince(event) ?? approvedAt });
    tellApproval(db, event);
  }
  return reviewed.length;
}

/** Whether its last evening is over, which may go on past midnight. */
export const isOver = (event: StoredEvent): boolean => event.endDate < dayFromNow(-lastNight(event) / DAY_MS);

/** A running event ends with its last day. */
function parse(row: Record<string, unknown>): StoredEvent {
  const event = JSON.parse(String(row.record)) as StoredEvent;
  return event.state === 'run' && isOver(event) ? { ...event, state: 'end' } : event;
}

export function eventById(db: DatabaseSync, rmId: unknown): StoredEvent | undefined {
  approveEvents(db);
  const row = db.prepare('SELECT record FROM event WHERE rm_id = ? AND state <> ?').get(Number(rmId) || 0, DELETED);
  return row && parse(row);
}

/** The event if it is the member's own: nobody reads or changes another's. */
export function ownEvent({ db, member }: Pick<SandboxRequest, 'db' | 'member'>, rmId: unknown) {
  const event = eventById(db, rmId);
  return event && event.ownerId === member?.mb_id ? event : undefined;
}

/** The event as this member may read it: before its approval only its owner does. */
export function eventFor(db: DatabaseSync, rmId: unknown, memberId: number | undefined): StoredEvent | undefined {
  const event = eventById(db, rmId);
  const isOpen = event?.state !== 'judge' && event?.state !== 'pending' && !event?.formerCandidate;
  return isOpen || event?.ownerId === memberId ? event : undefined;
}

/** All that an advertiser has registered, the latest first. */
export function eventsOf(db: DatabaseSync, ownerId: number): StoredEvent[] {
  approveEvents(db);
  return db
    .prepare('SELECT record FROM event WHERE owner_id = ? AND state <> ? ORDER BY rm_id DESC')
    .all(ownerId, DELETED)
    .map(parse);
}

export const byApproval = (one: StoredEvent, other: StoredEvent): number =>
  (other.approvedAt ?? '').localeCompare(one.approvedAt ?? '');

/** Since when members have known the event under the name of this shop, whatever else was changed and approved anew. */
export const shopSince = ({ heldSince, approvedAt }: StoredEvent): string | null => heldSince ?? approvedAt;

/** Whatever members could ever see of those who are still here, the first that named their shop first. */
export const approvedEvents = (db: DatabaseSync): StoredEvent[] =>
  db
    .prepare('SELECT record FROM event')
    .all()
    .map(parse)
    .filter(({ approvedAt }) => approvedAt !== null)
    .sort((one, other) => String(shopSince(one)).localeCompare(String(shopSince(other))));

/** The approved events whose last day isn't over, the last approved first. */
export function runningEvents(db: DatabaseSync): StoredEvent[] {
  approveEvents(db);
  return db
    .prepare("SELECT record FROM event WHERE state = 'run'")
    .all()
    .map(parse)
    .filter(({ state, formerCandidate }) => state === 'run' && !formerCandidate)
    .sort(byApproval);
}

/** Why the ledger paid a reward; its reference is then the event's number. */
export const REWARD = '이벤트 참여';

/** Pays a member for an event, once; false when that was done before. */
export const payReward = (db: DatabaseSync, memberId: number, event: StoredEvent): boolean =>
  addPoints(db, memberId, event.rewardPoint, REWARD, String(event.rmId));

export const isRewarded = (db: DatabaseSync, memberId: number, rmId: number): boolean =>
  db
    .prepare('SELECT 1 FROM ledger WHERE mb_id = ? AND reason = ? AND reference = ?')
    .get(memberId, REWARD, String(rmId)) !== undefined;

/** The events that a member has marked. */
export function favourites(db: DatabaseSync, memberId: number): number[] {
  return db
    .prepare('SELECT rm_id FROM favourite WHERE mb_id = ?')
    .all(memberId)
    .map((row) => Number(row.rm_id));
}
