import { toValidDate } from '@/core/values/dates';
import { type FieldNames, numberOf, readNumber, readText, textOf } from '@/core/values/read';
import { eventIdOf } from '@/event/eventKind';
import { eventEndTime, readEventPeriod } from '@/event/eventPeriod';
import { readEventPrice } from '@/event/eventPrice';

/** What the orders of the reward market compare and its labels say. Few events and shops tell everything. */
export interface FeedFacts {
  distanceMeters: number | null;
  /** In milliseconds, like the next one. */
  listedAt: number | null;
  endsAt: number | null;
  /** Whole percent. */
  discount: number;
  participants: number;
  views: number;
  popularity: number;
  /** Percent that paying with the local currency saves. */
  localCurrencyRate: number;
  hasPointReward: boolean;
  hasRealtimeDiscount: boolean;
  isApprovedReward: boolean;
}

type Fields = Record<string, unknown>;

const joined = <Name extends string>(row: object, ...names: FieldNames<Name>) =>
  names.map((name) => textOf((row as Fields)[name])).join(' ');

function parseDistanceMeters(row: object): number | null {
  const metres = readNumber(
    row,
    'airDistanceMeters',
    'distanceMeters',
    'distance_meters',
    'distance',
    'walkingDistanceMeters',
  );
  if (metres !== null && metres >= 0) return metres;
  const kilometres = readNumber(row, 'distanceKm', 'distance_km');
  if (kilometres !== null && kilometres >= 0) return kilometres * 1000;
  const [, number = '', unit] = /([\d.]+)\s*(km|m(?!i))/i.exec(joined(row, 'distanceText', 'walkingDistance')) ?? [];
  const written = numberOf(number);
  return written === null ? null : written * (unit?.toLowerCase() === 'km' ? 1000 : 1);
}

/** The first of the fields that holds a date. */
const parseDateMs = <Name extends string>(row: object, ...names: FieldNames<Name>): number | null =>
  names
    .map((name) => toValidDate((row as Fields)[name]))
    .find((date) => date !== null)
    ?.getTime() ?? null;

const COUNTS = [
  'participantCount',
  'participants',
  'viewCount',
  'views',
  'clickCount',
  'favoriteCount',
  'favorCount',
  'rm_view_count',
] as const;

const parsePopularity = (row: object): number =>
  COUNTS.reduce((sum, name) => sum + Math.max(0, readNumber(row, name) ?? 0), 0);

const USUAL_LOCAL_RATE = 10;

/** Some rows only say so in words. */
function parseLocalCurrencyRate(row: object): number {
  const rate = readNumber(row, 'localCurrencyRate', 'localPayRate', 'local_currency_rate');
  if (rate !== null && rate > 0) return rate;
  const text = joined(row, 'rm_method', 'method', 'benefit', 'rm_benefit1', 'rm_benefit2', 'rm_benefit3');
  const written = /(\d+(?:\.\d+)?)\s*%/.exec(text)?.[1];
  if (written && /지역|화폐|local/i.test(text)) return Number(written);
  return /지역\s*화폐|local\s*pay/i.test(text) ? USUAL_LOCAL_RATE : 0;
}

/** Events keep what they pay when the usual pay of a visit changes, and count as rewarded from here on all the same. */
const LEAST_REWARD = 40;
const SAYS_POINTS = new RegExp(String.raw`(?<!\d)${LEAST_REWARD}\s*(p|포인트|원)`, 'i');

function hasPointReward(row: object): boolean {
  const points = readNumber(row, 'reward_point', 'rm_reward_point', 'pointReward', 'point_reward');
  const text = joined(row, 'rm_method', 'method', 'rm_copywrite', 'rm_benefit1', 'rm_benefit2');
  return (points !== null && points >= LEAST_REWARD) || SAYS_POINTS.test(text);
}

const hasRealtimeDiscount = (row: object): boolean =>
  /(실시간|즉시|오늘)\s*할인|DC\s*메뉴/i.test(
    joined(row, 'rm_method', 'method', 'rm_benefit1', 'rm_benefit2', 'rm_benefit3', 'rm_title'),
  );

const LIVE = /^(run|active|open|live|published|approved)$/i;
const APPROVED = /^(approved|run|active|published)$/i;
const STATES = [
  'rm_state',
  'state',
  'status',
  'event_status',
  'eventStatus',
  'approval_status',
  'approvalStatus',
  'advertiser_status',
  'advertiserStatus',
] as const;

/** A running event that pays and that no reviewer holds back. */
function isApprovedRewardEventCard(row: object): boolean {
  const review = readText(row, 'review_status', 'reviewStatus');
  return (
    Boolean(eventIdOf(row)) &&
    STATES.some((state) => LIVE.test(readText(row, state))) &&
    (!review || APPROVED.test(review)) &&
    hasPointReward(row)
  );
}

/** Reads them once per row: reading costs far more than comparing. */
export const readFeedFacts = (row: object): FeedFacts => ({
  distanceMeters: parseDistanceMeters(row),
  listedAt: parseDateMs(row, 'createdAt', 'updatedAt', 'rm_sdate', 'startDate', 'regDate'),
  endsAt: eventEndTime(readEventPeriod(row)),
  discount: readEventPrice(row).discount,
  participants: readNumber(row, 'participantCount', 'participants') ?? 0,
  views: readNumber(row, 'viewCount', 'views', 'rm_view_count') ?? 0,
  popularity: parsePopularity(row),
  localCurrencyRate: parseLocalCurrencyRate(row),
  hasPointReward: hasPointReward(row),
  hasRealtimeDiscount: hasRealtimeDiscount(row),
  isApprovedReward: isApprovedRewardEventCard(row),
});
