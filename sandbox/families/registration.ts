/*
 * Takes in events that members send: offers of shops, public news and promotions of candidates. A
 * request passes the check for an earlier answer, the advertiser check and the content checks
 * before anything is written; then the event is stored as pending, and its logo and kiosk dish
 * follow from the stored event. Whether candidateOf finds a candidate steers the prices, the
 * points, the checks and the need to be an advertiser. The answer is kept under member and trace
 * id for repeated requests.
 */
import type { DatabaseSync } from 'node:sqlite';
import { POINT_PER_PARTICIPANT } from '../../src/core/constants/adPackages.ts';
import { isRow } from '../../src/core/values/read.ts';
import type { KioskSourceDraft } from '../../src/core/wire/rest/kioskSource.ts';
import type { SCRegistEvent } from '../../src/core/wire/rest/registration.ts';
import type { ReceivedEvent } from '../../src/core/wire/rest/sentEvent.ts';
import { isNeighbours } from '../../src/event/neighbours.ts';
import { advertiserOf } from '../records/advertisers.ts';
import { atItsPlace, faultIn, faultInPeriod, quizAbout } from '../records/eventRules.ts';
import {
  addEvent,
  keepLogo,
  pictureUrls,
  type StoredCandidate,
  type StoredEvent,
  saveEvent,
  waitingEvents,
} from '../records/events.ts';
import { findBoard } from '../records/orderBoards.ts';
import { addToKiosk } from '../records/ownedKiosks.ts';
import { SHOWN_ANYWHERE } from '../records/photos.ts';
import { pointOf } from '../records/places.ts';
import { priceIn } from '../records/prices.ts';
import { ownWords } from '../records/promotions.ts';
import { type Family, ok, post, recordIn, refuse, type SandboxRequest, saidOf, sentText } from '../server/family.ts';

/**
 * Text of nothing but spaces becomes null, so that a stored field is either real text or null.
 */
const optional = (value: unknown) => sentText(value).trim() || null;
const texts = (value: unknown) => (Array.isArray(value) ? value.map((text) => sentText(text).trim()) : []);

/** What a customer pays in regular prices, where a percentage can't say it. */
const PROMOTIONS: Record<string, { label: string; prices: number }> = {
  one_plus_one: { label: '1+1', prices: 1 },
  two_plus_one: { label: '2+1', prices: 2 },
  free: { label: '무료', prices: 0 },
};

function offerOf(sent: ReceivedEvent) {
  // A candidate's form has their pledge in the place of the price.
  if (candidateOf(sent)) return { originPrice: null, salePrice: null, promotionLabel: '', audienceLimit: null };
  const confirmed = isRow(sent.ownerConfirmedFields) ? sent.ownerConfirmedFields : {};
  // An unknown or missing type gives undefined, and the offer then keeps the sale price that was
  // sent.
  const promotion = PROMOTIONS[sentText(confirmed.promotionType)];
  const originPrice = priceIn(sent.originPrice);
  // The sale price is what the customer pays in total: with a regular price of 5,000, 1+1 costs
  // 5,000, 2+1 costs 10,000 and free costs 0. Without a readable regular price there is nothing to
  // multiply, so the sent sale price is used.
  const salePrice = promotion && originPrice !== null ? promotion.prices * originPrice : priceIn(sent.salePrice);
  // Only a positive number is a limit: 50 stays 50, while -3 becomes 0 and missing input becomes
  // NaN, and both end as null.
  const audienceLimit = Math.max(0, Number(confirmed.benefitAudienceLimit)) || null;
  return { originPrice, salePrice, promotionLabel: promotion?.label ?? '', audienceLimit };
}

/** Whom a promotion is for; nobody for the event of a shop. */
function candidateOf(sent: ReceivedEvent): StoredCandidate | undefined {
  const { election_mode, election_meta: meta, quiz_json: quiz } = sent;
  // All three conditions have to hold, and the mode has to be the number 1. Anything else is
  // treated as the event of a shop, with its prices and its need for an approved advertiser.
  if (election_mode !== 1 || !isRow(meta) || !isRow(quiz)) return undefined;
  const { source } = ownWords({ source: sent.rm_submit_source });
  return { meta: ownWords(meta), quiz, source: sentText(source) };
}

const MOST_POINTS = 100;

/** News and candidates pay nothing; a shop decides what it does, as far as an event may. */
function pointsIn(sent: ReceivedEvent): number | null {
  // Zero and null differ here: zero is an event that rightly pays nothing, null is a number of
  // points that refusalOf turns down.
  if (sent.reward_enabled !== true || sent.rmType === 'public' || candidateOf(sent)) return 0;
  const points = sent.reward_point ?? POINT_PER_PARTICIPANT;
  // Whole numbers from 1 to 100 pass. 0, 2.5, 101 and the text "50" all give null, since
  // Number.isInteger is false for text.
  return Number.isInteger(points) && Number(points) > 0 && Number(points) <= MOST_POINTS ? Number(points) : null;
}

/** What the advertiser still has to say; empty when nothing is missing. */
function refusalOf(sent: ReceivedEvent): string {
  // Only the first fault is reported, and the period is looked at once the fields have none.
  const fault = faultIn(sent, candidateOf(sent) !== undefined) || faultInPeriod(sent);
  if (fault) return fault;
  if (pointsIn(sent) === null) return '보상 포인트를 확인해 주세요.';
  return '';
}

function eventOf(
  sent: ReceivedEvent,
  ownerId: number,
  photos: number,
  board: KioskSourceDraft | undefined,
): Omit<StoredEvent, 'rmId' | 'images'> {
  // Takes the first three addresses by position. An empty one becomes null without moving the
  // others up, and the defaults fill in when fewer are sent.
  const [youtubeUrl1 = null, youtubeUrl2 = null, youtubeUrl3 = null] = texts(sent.youtubeUrl).map(optional);
  const { latitude, longitude } = pointOf(sent.coordinate) ?? { latitude: 0, longitude: 0 };
  const isCommunity = sent.event_kind === 'community' || sent.rmType === 'public';
  const productName = optional(sent.productName);
  const candidate = candidateOf(sent);
  const rewardType = sentText(sent.reward_type) === 'visit' ? 'visit' : 'quiz';
  // By the time this runs in registEvent, refusalOf has turned down null points, so the fallback
  // to 0 just satisfies the type. Object() turns a missing election_meta or contact into an empty
  // object, so that reading the landline gives undefined instead of throwing. A radius of 0 or one
  // that isn't a number is left undefined.
  return {
    ownerId,
    state: 'pending',
    title: sentText(sent.title).trim(),
    copywrite: sentText(sent.copywrite),
    introduce: sentText(sent.introduce),
    isExceptProduct: candidate !== undefined || productName === null,
    productName,
    ...offerOf(sent),
    name: optional(sent.name),
    target: optional(sent.target),
    method: optional(sent.method),
    host: optional(sent.host),
    organizer: optional(sent.organizer),
    benefit: texts(sent.benefit).filter(Boolean),
    startDate: sentText(sent.startDate),
    endDate: sentText(sent.endDate),
    isAllday: sent.isAllday === true,
    openHour: sentText(sent.openHour),
    closeHour: sentText(sent.closeHour),
    isHolidayWeekend: saidOf(sent.isHolidayWeekend),
    weekendOpenHour: optional(sent.weekendOpenHour),
    weekendCloseHour: optional(sent.weekendCloseHour),
    businessName: sentText(sent.businessName).trim(),
    logo: '',
    adress: sentText(sent.adress),
    detailAdress: sentText(sent.detailAdress),
    latitude,
    longitude,
    homepageUrl: optional(sent.homepageUrl),
    youtubeUrl1,
    youtubeUrl2,
    youtubeUrl3,
    purchaseMethod: '',
    phoneNumber: optional(sent.phoneNumber),
    landline: sentText(Object(Object(sent.election_meta).quillora_contact).landline) || undefined,
    isInquirePhone: sent.isInquirePhone === true,
    isInquireChat: sent.isInquireChat === true,
    ...(sent.isInquireEmail === true && { isInquireEmail: true, email: sentText(sent.email) }),
    aiChatbotPaid: sent.aiChatbotPaid === true,
    imageNum: photos,
    imageDisclosures: texts(sent.imageDisclosures),
    category: sentText(sent.tag),
    locationShowRange: sent.locationShowRange === 'nationwide' ? 'nationwide' : 'town',
    radiusKm: Number(sent.radiusKm) || undefined,
    communityType: isCommunity ? sentText(sent.community_type) || 'notice' : null,
    candidate,
    rewardType,
    rewardPoint: pointsIn(sent) ?? 0,
    quiz: rewardType === 'quiz' ? quizAbout(productName) : null,
    pictureType: 'jpg',
    products: board?.menus,
    boardId: board?.draftId,
    registeredAt: new Date().toISOString(),
    approvedAt: null,
  };
}

function answerOf(db: DatabaseSync, event: StoredEvent, requested: number, origin: string): SCRegistEvent {
  const { rmId, title, businessName, isExceptProduct, productName, originPrice, salePrice, imageNum } = event;
  // Read after the event was added, so the queue can contain the event itself. Its position counts
  // from 1; an event that isn't in the list gets 0, as findIndex gives -1.
  const waiting = waitingEvents(db);
  // No saved picture is TEXT_ONLY_FALLBACK, even if none was requested. With three requested, two
  // saved give PARTIAL_IMAGE and three give MULTIPART_IMAGE.
  const code =
    imageNum === 0 ? 'TEXT_ONLY_FALLBACK' : imageNum < requested ? 'PARTIAL_IMAGE' : ('MULTIPART_IMAGE' as const);
  return {
    success: true,
    rmId,
    rm_state: event.state,
    code: `${code}_SUCCESS_PENDING`,
    message: '',
    ...{ title, businessName, isExceptProduct, productName, originPrice, salePrice, imageNum },
    image: event.images,
    rm_promotion_label: event.promotionLabel,
    startDate: event.startDate,
    endDate: event.endDate,
    rm_images: pictureUrls(event, origin),
    requestedImageCount: requested,
    savedImageCount: imageNum,
    pendingReview: true,
    reviewQueuePosition: waiting.findIndex((one) => one.rmId === rmId) + 1,
    pendingReviewTotal: waiting.length,
  };
}

const isAdvertiser = (db: DatabaseSync, memberId: number) =>
  db.prepare("SELECT 1 FROM advertiser WHERE mb_id = ? AND status = 'approved'").get(memberId) !== undefined;

/** The one that an advertiser's shop has already, and so doesn't send again. */
function logoOf(db: DatabaseSync, memberId: number) {
  const bytes = advertiserOf(db, memberId)?.logo;
  return bytes && { type: 'image/jpeg', bytes: Buffer.from(bytes) };
}

/** What a shop sells for the first time comes to its kiosk along with the event, if its owner said so. */
function sellOnKiosk(
  { db, origin }: Pick<SandboxRequest, 'db' | 'origin'>,
  event: StoredEvent,
  confirmed: unknown,
): void {
  // Only an explicit true adds the dish; the word "true" as text doesn't.
  if (!isRow(confirmed) || confirmed.addToKioskMenu !== true) return;
  const { subject, description, price } = confirmed;
  // The dish borrows the event's first picture, or null when it has none, so the event has to be
  // stored before.
  const [imageUri = null] = pictureUrls(event, origin);
  const dish = { name: sentText(subject), description: sentText(description), price: priceIn(price) ?? 0, imageUri };
  addToKiosk(db, event.ownerId, dish, origin);
}

export const family: Family = {
  seed(db) {
    // The member is part of the key, so two members may send the same trace id without getting
    // each other's answers.
    db.exec('CREATE TABLE registration (mb_id INTEGER, trace_id TEXT, answer TEXT, PRIMARY KEY (mb_id, trace_id))');
  },
  endpoints: [
    post('registEvent', ({ body, files, db, member, origin }) => {
      const memberId = Number(member?.mb_id);
      const sent: ReceivedEvent = recordIn(body.CSRegistEvent);
      const traceId = sentText(sent.traceId);
      // A repeated request gets the same answer and makes no second event, because the first one may have got lost.
      const known = db
        .prepare('SELECT answer FROM registration WHERE mb_id = ? AND trace_id = ?')
        .get(memberId, traceId);
      if (known) return ok(JSON.parse(String(known.answer)));

      const isNews = sent.rmType === 'public';
      // News and candidates come from members who needn't be advertisers; every other event needs
      // an approved one.
      if (!isNews && !candidateOf(sent) && !isAdvertiser(db, memberId)) {
        return refuse(403, { success: false, message: '광고주 등록이 필요합니다.' });
      }
      // All refusals come before the first write and aren't recorded, so a corrected form can be
      // sent again under the same trace id.
      const message = refusalOf(sent);
      if (message) return refuse(400, { success: false, message });

      // Pictures of other types are dropped without an error. The client learns of it from the
      // answer, where fewer saved than requested pictures give PARTIAL_IMAGE.
      const photos = files.filter(({ field, type }) => field === 'image' && SHOWN_ANYWHERE.test(type));
      const sentLogo = files.find(({ field, type }) => field === 'logo' && SHOWN_ANYWHERE.test(type));
      // A logo sent along wins over the stored one, which is used only if the form asks for it.
      // With neither, the value is false or undefined and the event's logo stays empty.
      const logo = sentLogo ?? (sent.isSetLogo === true && logoOf(db, memberId));
      const board = findBoard(db, memberId, sent.sourceDraftId);
      // The count in the event and the list of photos have to agree, so both come from the same
      // filtered list.
      const event = addEvent(db, atItsPlace(db, eventOf(sent, memberId, photos.length, board)), photos);
      // The logo is kept for an event that is already stored, so the event is saved a second time
      // with it. The variable event still has the empty logo afterwards, which doesn't matter to
      // answerOf, as it reports none.
      if (logo && !isNeighbours(event)) saveEvent(db, { ...event, logo: keepLogo(db, event, logo) });
      sellOnKiosk({ db, origin }, event, sent.ownerConfirmedFields);
      const answer = answerOf(db, event, Number(sent.requestedImageCount) || 0, origin);
      // Without this test, all of a member's events without a trace id would share one key, and
      // the second would be answered with the first one's result.
      if (traceId) {
        db.prepare('INSERT INTO registration VALUES (?, ?, ?)').run(memberId, traceId, JSON.stringify(answer));
      }
      return ok(answer);
    }),
  ],
};
