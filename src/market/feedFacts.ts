import { toValidDate } from '@/core/values/dates';
import { numberOf, readNumber, textOf } from '@/core/values/read';

/** What the orders of the reward market compare. The rows are events or shops, and few of them hold everything. */
type Fields = Record<string, unknown>;

const joined = (row: object, ...names: string[]) => names.map((name) => textOf((row as Fields)[name])).join(' ');

export function parseDistanceMeters(row: object): number | null {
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
export function parseDateMs(row: object, ...names: string[]): number | null {
  for (const name of names) {
    const date = toValidDate((row as Fields)[name]);
    if (date) return date.getTime();
  }
  return null;
}

const COUNTS = [
  'participantCount',
  'participants',
  'viewCount',
  'views',
  'clickCount',
  'favoriteCount',
  'favorCount',
  'rm_view_count',
];

export const parsePopularity = (row: object): number =>
  COUNTS.reduce((sum, name) => sum + Math.max(0, readNumber(row, name) ?? 0), 0);

const USUAL_LOCAL_RATE = 10;

/** Percent that paying with the local currency saves; some rows only say so in words. */
export function parseLocalCurrencyRate(row: object): number {
  const rate = readNumber(row, 'localCurrencyRate', 'localPayRate', 'local_currency_rate');
  if (rate !== null && rate > 0) return rate;
  const text = joined(row, 'rm_method', 'method', 'benefit', 'rm_benefit1', 'rm_benefit2', 'rm_benefit3');
  const written = /(\d+(?:\.\d+)?)\s*%/.exec(text)?.[1];
  if (written && /지역|화폐|local/i.test(text)) return Number(written);
  return /지역\s*화폐|local\s*pay/i.test(text) ? USUAL_LOCAL_RATE : 0;
}

export function hasPointReward(row: object): boolean {
  const points = readNumber(row, 'reward_point', 'rm_reward_point', 'pointReward', 'point_reward');
  const text = joined(row, 'rm_method', 'method', 'rm_copywrite', 'rm_benefit1', 'rm_benefit2');
  return (points !== null && points >= 40) || /(?<!\d)40\s*(p|포인트|원)/i.test(text);
}

export const hasRealtimeDiscount = (row: object): boolean =>
  /(실시간|즉시|오늘)\s*할인|DC\s*메뉴/i.test(
    joined(row, 'rm_method', 'method', 'rm_benefit1', 'rm_benefit2', 'rm_benefit3', 'rm_title'),
  );
