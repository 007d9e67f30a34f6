import type { EventId } from '@/core/records/event';
import type { Coordinate } from '@/core/records/place';
import { leadsHome } from '@/core/text/koreanAddress';
import { recordCreatedTime } from '@/core/values/createdTime';
import { toValidDate } from '@/core/values/dates';
import {
  type FieldNames,
  firstPresent,
  isRow,
  type Row,
  readAnswer,
  readFlag,
  readList,
  readNumber,
  readRecord,
  readText,
  textOf,
} from '@/core/values/read';
import type { EventFieldName } from '@/core/wire/rest/eventRow';
import { isWithinBuilding } from '@/location/address';
import { readCoordinate } from '@/location/coordinate';
import { type MiniHomeCategory, type MiniHomeMenuItem, normalizeMiniHomePayload } from '@/menu/miniHome';
import { type Candidacy, readCandidacy } from './candidates/candidacy';
import { parseElectionMetaLoose } from './candidates/electionRow';
import { REWARD_HARDLOCK } from './candidates/rewardLock';
import { normalizeRewardMarketImage } from './eventImages';
import { isCommunityConsumerEvent } from './eventKind';
import { type EventPeriod, eventEndTime, readEventPeriod } from './eventPeriod';
import { type EventPictures, readEventPictures } from './eventPictures';
import { type EventPrice, readEventPrice } from './eventPrice';
import { lastNight } from './lastNight';
import { isNeighbours } from './neighbours';
import { type EventReview, readEventReview } from './reviewStatus';
import { NO_REWARD, parseRewardConfig, type RewardConfig } from './rewardConfig';

/** A question that came with an election promotion, with at most four choices in the server's order. */
export interface ElectionQuiz {
  question: string;
  choices: string[];
  /** Only a practice quiz brings its answer along. */
  correctIndex?: number;
}

/**
 * One event, wherever it came from: lists hold it, cards draw it, and its page shows all of it. A text that isn't known
 * is empty.
 */
export interface EventPageModel extends EventPictures, EventPeriod, EventPrice {
  /** A registration has none yet. */
  rmId: EventId | undefined;
  title: string;
  copywrite: string;
  introduce: string;
  /** What a promotion's own summaries say of it in a few words. */
  summary: { title: string; pledge: string };
  /** What a candidate promises, in full, and who they are. */
  pledge: string;
  /** Some candidates say what they stand for without a pledge. */
  isPromise: boolean;
  profile: string;
  rm_type: string;
  /** "run" is live, "pending" waits for its review; empty where it isn't told. */
  rm_state: string;
  review: EventReview;
  /** A notice, a gathering or an introduction, which belongs to the community tab. */
  isCommunity: boolean;
  /** "company" for introductions of companies and products. */
  communityType: string;

  /** An event without a product has a name and terms instead of a price. */
  isExceptProduct: boolean;
  productName: string;
  name: string;
  /** Stands in for the discount, such as "1+1". */
  promotionLabel: string;
  /** How many customers the offer is for, first come, first served; null where it is for all. */
  audienceLimit: number | null;
  target: string;
  method: string;
  host: string;
  organizer: string;
  /** In the advertiser's order; an empty place keeps the numbers of the others. */
  benefit: string[];

  isAllday: boolean;
  openHour: string;
  closeHour: string;
  /** Null where it isn't told. */
  isHolidayWeekend: boolean | null;
  weekendOpenHour: string;
  weekendCloseHour: string;

  businessName: string;
  logo: string;
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | null;
  phoneNumber: string;
  /** A second number, of the shop's own line. */
  landline: string;
  isInquirePhone: boolean;
  isInquireChat: boolean;
  /** An assistant answers in the event's chat. */
  hasChatbot: boolean;
  /** Where customers may write to; empty where the shop doesn't want that. */
  email: string;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
  /** Shown to members everywhere, not only around the shop. */
  isNationwide: boolean;
  /** How far around the shop its advertiser wants it shown; null where that is left to the market. */
  reachKm: number | null;
  category: MiniHomeCategory;
  /** With whatever else the shop says of each. */
  menuItems: (Row & MiniHomeMenuItem)[];
  /** The key of the category under which the event was filed, and what that is called. */
  tag: string;
  categoryName: string;

  reward: RewardConfig;
  /** Whether the member marked the event; null where it isn't told, and then cards draw no heart. */
  isFavor: boolean | null;
  /** The server paid this member for this event. */
  isRecvPoint: boolean;
  isMyAd: boolean;
  electionMode: boolean;
  /** Who stands for election, and for what; null for all other events. */
  candidacy: Candidacy | null;
  electionQuiz: ElectionQuiz | null;

  /** When the server wrote the event down, and when members could first see it, in milliseconds. */
  createdAt: number | null;
  listedAt: number | null;
  /** When its pictures were last changed or approved, as far as it says. */
  mediaChangedAt: number | null;
}

/** Registrations keep their point as a record or as its JSON text. */
function coordinateOf(row: unknown): Coordinate | null {
  const written = firstPresent(row, 'coordinate');
  if (typeof written !== 'string') return readCoordinate(row);
  try {
    return readCoordinate(JSON.parse(written));
  } catch {
    return null;
  }
}

type PhoneField = EventFieldName | 'phoneNumber' | 'phone';

/** The first number that was sent counts, also when it is empty: that is how an event takes its shop's away. */
function phoneOf(row: unknown): string {
  const numbers = ['phoneNumber', 'rm_phonenumber', 'ad_phone', 'phone', 'rm_phone'] satisfies PhoneField[];
  return isRow(row) ? textOf(numbers.map((name) => row[name]).find((number) => number != null)) : '';
}

export function readElectionQuiz(value: unknown): ElectionQuiz | null {
  const question = readText(value, 'question');
  const choices = readList(value, 'choices').slice(0, 4).map(textOf);
  if (!question || choices.filter(Boolean).length < 2) return null;
  const correctIndex = readNumber(value, 'correctIndex') ?? undefined;
  return { question, choices, correctIndex };
}

function menuOf(row: unknown) {
  const own = readList(row, 'menuItems');
  const menuItems = own.length > 0 ? own : readList(readRecord(row, 'kioskDraft'), 'items');
  const menu = normalizeMiniHomePayload({ menuItems, categoryKey: firstPresent(row, 'category', 'categoryKey') });
  const withDetails = menu.menuItems.map((item, place) => ({
    ...(isRow(menuItems[place]) && menuItems[place]),
    ...item,
  }));
  return { categoryKey: menu.categoryKey, menuItems: withDetails };
}

function candidateTextsOf(row: unknown): Pick<EventPageModel, 'summary' | 'pledge' | 'isPromise' | 'profile'> {
  const meta = parseElectionMetaLoose(row);
  const texts = readRecord(meta, 'executive_summaries') ?? readRecord(row, 'executive_summaries', 'executiveSummaries');
  const summaryOf = (field: string) => readText(readRecord(texts, field), 'summary_content');
  return {
    summary: { title: summaryOf('title'), pledge: summaryOf('pledge') },
    pledge: readText(meta, 'pledgeFull'),
    isPromise: !Array.isArray(meta?.pledges) || meta.pledges.length > 0,
    profile: readText(readRecord(texts, 'profile'), 'full_content'),
  };
}

function listedTime(row: unknown, { startDate }: EventPeriod): number | null {
  const told = ['approvedAt', 'createdAt', 'rm_reg_date'].map((field) => toValidDate(firstPresent(row, field)));
  return [...told, toValidDate(startDate)].find((date) => date !== null)?.getTime() ?? null;
}

/** The shop's telephone beside the first number. */
export const landlineOf = (row: unknown): string =>
  readText(readRecord(parseElectionMetaLoose(row), 'quillora_contact'), 'landline') || readText(row, 'landline');

/** Servers know a neighbour's shop as well, and some of their news name a door: neither is for readers. */
const withoutShop = (meetingPlace: string) => ({
  ...{ logo: '', landline: '', homepageUrl: '', youtubeUrl1: '', youtubeUrl2: '', youtubeUrl3: '' },
  menuItems: [],
  detailAdress: leadsHome(meetingPlace) ? '' : meetingPlace,
});

/** Reads an event out of the server's answer, a row of a list or the preview of a registration. */
export function readEvent(row: unknown): EventPageModel {
  const text = <Name extends string>(...names: FieldNames<Name>) => readText<string>(row, ...names);
  const flag = <Name extends string>(...names: FieldNames<Name>) => readFlag<string>(row, ...names);
  const { menuItems, categoryKey } = menuOf(row);
  const detail = text('detailAdress', 'detail_address', 'ad_detail_address', 'ad_adress_detail');
  const period = readEventPeriod(row);
  const rmId = firstPresent(row, 'rm_id', 'rmId');
  const title = text('rm_title', 'title');
  const introduce = text('introduce', 'rm_introduce', 'description', 'rm_copywrite');
  const candidateTexts = candidateTextsOf(row);
  const isCommunity = isCommunityConsumerEvent(row);
  const teller = {
    businessName: text('ad_business_name', 'businessName', 'business_name', 'adv.name', 'brand', 'merchantName'),
    adress: text('adress', 'address', 'ad_adress', 'ad_address'),
  };
  return {
    rmId: typeof rmId === 'number' || typeof rmId === 'string' ? rmId : undefined,
    title,
    copywrite: text('copywrite', 'rm_copywrite', 'rm_subtitle'),
    introduce,
    ...candidateTexts,
    rm_type: text('rm_type', 'rmType', 'type'),
    rm_state: text('rm_state', 'state'),
    review: readEventReview(row),
    isCommunity,
    communityType: text('communityType', 'rm_community_type', 'community_type'),

    isExceptProduct: flag('isExceptProduct', 'rm_is_except_product'),
    productName: text('rm_product_name', 'productName', 'rm_goods_name', 'menuName'),
    name: text('name', 'rm_name'),
    promotionLabel: text('rm_promotion_label'),
    audienceLimit: readNumber(row, 'benefitAudienceLimit') || null,
    target: text('target', 'rm_target'),
    method: text('method', 'rm_method'),
    host: text('host', 'rm_host'),
    organizer: text('organizer', 'rm_organizer'),
    benefit: readList(row, 'benefit').map(textOf),
    ...period,
    ...readEventPrice(row),
    ...readEventPictures(row),

    isAllday: flag('isAllday', 'rm_is_allday'),
    openHour: text('openHour', 'rm_open_hour'),
    closeHour: text('closeHour', 'rm_close_hour'),
    isHolidayWeekend: readAnswer(row, 'isHolidayWeekend', 'rm_is_holiday_weekend'),
    weekendOpenHour: text('weekendOpenHour', 'rm_weekend_open_hour'),
    weekendCloseHour: text('weekendCloseHour', 'rm_weekend_close_hour'),

    ...teller,
    logo: normalizeRewardMarketImage(firstPresent(row, 'logo', 'ad_logo')),
    // Candidates mostly name their constituency there, which leads nobody to their office.
    detailAdress: flag('election_mode') && !isWithinBuilding(detail) ? '' : detail,
    coordinate: coordinateOf(row),
    phoneNumber: phoneOf(row),
    landline: landlineOf(row),
    isInquirePhone: flag('isInquirePhone', 'rm_is_inquire_phone'),
    isInquireChat: flag('isInquireChat', 'rm_is_inquire_chat'),
    hasChatbot: flag('aiChatbotPaid'),
    email: flag('isInquireEmail') ? text('email') : '',
    homepageUrl: text('homepageUrl', 'homepage_url'),
    youtubeUrl1: text('youtubeUrl1', 'youtube_url1'),
    youtubeUrl2: text('youtubeUrl2', 'youtube_url2'),
    youtubeUrl3: text('youtubeUrl3', 'youtube_url3'),
    isNationwide:
      text('locationShowRange', 'location_show_range', 'rm_location_show_range') === 'nationwide' ||
      flag('isNationwide', 'is_nationwide'),
    reachKm: readNumber(row, 'rm_radius_km', 'radiusKm') || null,
    category: categoryKey,
    menuItems,
    tag: text('rm_tag', 'rmTag'),
    categoryName: text('rm_category', 'categoryName'),

    reward: { ...parseRewardConfig(row), ...(flag('election_mode') && REWARD_HARDLOCK && NO_REWARD) },
    isFavor: readAnswer(row, 'isFavor'),
    isRecvPoint: flag('isRecvPoint', 'is_recv_point'),
    isMyAd: flag('isMyAd', 'is_my_ad'),
    electionMode: flag('election_mode'),
    candidacy: flag('election_mode') ? readCandidacy(row, { title, introduce, ...candidateTexts }) : null,
    electionQuiz: isRow(row) ? readElectionQuiz(row.electionQuiz) : null,

    createdAt: recordCreatedTime(row),
    listedAt: listedTime(row, period),
    mediaChangedAt:
      toValidDate(firstPresent(row, 'mediaUpdatedAt', 'updatedAt', 'approvedAt', 'createdAt'))?.getTime() ?? null,
    ...(isNeighbours(teller) && withoutShop(detail)),
  };
}

/** The moment at which its last night is over too; null where no day is told. */
export function eventEnd(event: EventPageModel): number | null {
  const end = eventEndTime(event);
  return end === null ? null : end + lastNight(event);
}

/** Whether nobody can take part any more. */
export const isEventOver = (event: EventPageModel, now = Date.now()): boolean =>
  ['end', 'stop'].includes(event.rm_state) || (eventEnd(event) ?? Number.POSITIVE_INFINITY) < now;
