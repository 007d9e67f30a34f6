import type { Coordinate } from '@/core/records/place';
import { firstPresent, isRow, readFlag, readList, readNumber, readRecord, readText, textOf } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';
import { type MiniHomeCategory, type MiniHomeMenuItem, normalizeMiniHomePayload } from '@/menu/miniHome';
import type { EventPictures } from './carouselImages';
import { normalizeRewardMarketImage } from './eventImages';
import { eventEndTime } from './eventPeriod';
import { type EventPrice, readEventPrice } from './eventPrice';
import { parseRewardConfig, type RewardConfig } from './rewardConfig';

/** A question that came with an election promotion, with at most four choices in the server's order. */
export interface ElectionQuiz {
  question: string;
  choices: string[];
  /** Only a practice quiz brings its answer along. */
  correctIndex?: number;
}

/** One event as its page shows it, wherever it came from. A text that isn't known is empty. */
export interface EventPageModel extends EventPictures, EventPrice {
  title: string;
  copywrite: string;
  introduce: string;
  rm_type: string;
  /** "run" is live, "pending" waits for its review; empty where nobody said. */
  rm_state: string;

  /** An event without a product has a name and terms instead of a price. */
  isExceptProduct: boolean;
  productName: string;
  name: string;
  target: string;
  method: string;
  host: string;
  organizer: string;
  /** In the advertiser's order; an empty place keeps the numbers of the others. */
  benefit: string[];
  startDate: string;
  endDate: string;

  isAllday: boolean;
  openHour: string;
  closeHour: string;
  isHolidayWeekend: boolean;
  weekendOpenHour: string;
  weekendCloseHour: string;

  businessName: string;
  logo: string;
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | null;
  phoneNumber: string;
  isInquirePhone: boolean;
  isInquireChat: boolean;
  homepageUrl: string;
  youtubeUrl1: string;
  youtubeUrl2: string;
  youtubeUrl3: string;
  locationShowRange: string;
  category: MiniHomeCategory;
  menuItems: MiniHomeMenuItem[];

  reward: RewardConfig;
  /** What taking part pays; 0 for an event that only announces something. */
  points: number;
  isFavor: boolean;
  /** The server paid this member for this event. */
  isRecvPoint: boolean;
  isMyAd: boolean;
  electionMode: boolean;
  electionQuiz: ElectionQuiz | null;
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
  return normalizeMiniHomePayload({ menuItems, categoryKey: firstPresent(row, 'category', 'categoryKey') });
}

/** Reads an event out of the server's answer, a row of a list or the preview of a registration. */
export function readEventPage(row: unknown): EventPageModel {
  const text = (...names: string[]) => readText(row, ...names);
  const flag = (...names: string[]) => readFlag(row, ...names);
  const imageUrls = readList(row, 'imageUrls').map(normalizeRewardMarketImage).filter(Boolean);
  const { menuItems, categoryKey } = menuOf(row);
  const reward = parseRewardConfig(row);
  // The cards of Home bring both days in one text.
  const [firstDay = '', lastDay = ''] = text('period').split('~');
  return {
    title: text('title', 'rm_title'),
    copywrite: text('copywrite', 'rm_copywrite', 'rm_subtitle'),
    introduce: text('introduce', 'rm_introduce', 'description', 'rm_copywrite'),
    rm_type: text('rm_type', 'rmType', 'type'),
    rm_state: text('rm_state', 'state'),

    isExceptProduct: flag('isExceptProduct', 'rm_is_except_product'),
    productName: text('productName', 'rm_product_name', 'rm_goods_name', 'menuName'),
    name: text('name', 'rm_name'),
    target: text('target', 'rm_target'),
    method: text('method', 'rm_method'),
    host: text('host', 'rm_host'),
    organizer: text('organizer', 'rm_organizer'),
    benefit: readList(row, 'benefit').map(textOf),
    startDate: text('startDate', 'rm_sdate', 'start_date') || firstDay.trim(),
    endDate: text('endDate', 'rm_edate', 'end_date') || lastDay.trim(),
    ...readEventPrice(row),

    images: text('images', 'rm_images'),
    imageNum: readNumber(row, 'imageNum', 'rm_image_num') ?? imageUrls.length,
    imageUrls,
    image_candidates: readList(row, 'image_candidates'),
    image_url: text('image_url', 'imageUrl', 'mainImageUrl', 'thumbnailUrl', 'thumbnail', 'image') || null,
    thumbnailUrl: text('thumbnailUrl', 'thumbnail') || null,

    isAllday: flag('isAllday', 'rm_is_allday'),
    openHour: text('openHour', 'rm_open_hour'),
    closeHour: text('closeHour', 'rm_close_hour'),
    isHolidayWeekend: flag('isHolidayWeekend', 'rm_is_holiday_weekend'),
    weekendOpenHour: text('weekendOpenHour', 'rm_weekend_open_hour'),
    weekendCloseHour: text('weekendCloseHour', 'rm_weekend_close_hour'),

    businessName: text('businessName', 'ad_business_name', 'business_name'),
    logo: normalizeRewardMarketImage(firstPresent(row, 'logo', 'ad_logo')),
    adress: text('adress', 'address', 'ad_adress', 'ad_address'),
    detailAdress: text('detailAdress', 'detail_address', 'ad_detail_address'),
    coordinate: coordinateOf(row),
    phoneNumber: text('phoneNumber', 'ad_phone', 'phone', 'rm_phonenumber'),
    isInquirePhone: flag('isInquirePhone', 'rm_is_inquire_phone'),
    isInquireChat: flag('isInquireChat', 'rm_is_inquire_chat'),
    homepageUrl: text('homepageUrl', 'homepage_url'),
    youtubeUrl1: text('youtubeUrl1', 'youtube_url1'),
    youtubeUrl2: text('youtubeUrl2', 'youtube_url2'),
    youtubeUrl3: text('youtubeUrl3', 'youtube_url3'),
    locationShowRange: text('locationShowRange', 'location_show_range', 'rm_location_show_range'),
    category: categoryKey,
    menuItems,

    reward,
    points: readNumber(row, 'reward_point') === 0 ? 0 : reward.reward_point,
    isFavor: flag('isFavor'),
    isRecvPoint: flag('isRecvPoint', 'is_recv_point'),
    isMyAd: flag('isMyAd', 'is_my_ad'),
    electionMode: flag('election_mode'),
    electionQuiz: isRow(row) ? readElectionQuiz(row.electionQuiz) : null,
  };
}

/** Whether nobody can take part any more. */
export const isEventOver = (event: EventPageModel, now = Date.now()): boolean =>
  ['end', 'stop'].includes(event.rm_state) || (eventEndTime(event) ?? Number.POSITIVE_INFINITY) < now;
