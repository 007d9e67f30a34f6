import type { Coordinate } from '@/core/records/place';
import { isRow, readNumber } from '@/core/values/read';

/** The names under which rows of the server, of saved drafts and of the phone carry one point. */
const NAMES = [
  ['latitude', 'longitude'],
  ['ad_latitude', 'ad_longitude'],
  ['adLatitude', 'adLongitude'],
  ['lat', 'lng'],
  ['lat', 'lon'],
  ['y', 'x'],
] as const;

const EARTH_DIAMETER_M = 12_742_000;

/** 0/0 is what an unset point looks like once somebody has turned it into numbers, never a place in Korea. */
function pointOf(latitude: number | null, longitude: number | null): Coordinate | null {
  if (latitude === null || longitude === null || (latitude === 0 && longitude === 0)) return null;
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : null;
}

/** The point that a row carries, also inside its own `coordinate`; null when it has none. */
export function readCoordinate(row: unknown): Coordinate | null {
  if (!isRow(row)) return null;
  const pairs = NAMES.map((names) => names.map((name) => readNumber(row, name)) as [number | null, number | null]);
  const paired = pairs.map((pair) => pointOf(...pair)).find(Boolean);
  if (paired) return paired;
  // Some rows mix the names.
  const [latitude, longitude] = [0, 1].map((side) => pairs.map((pair) => pair[side]).find(Boolean) ?? null);
  return pointOf(latitude ?? null, longitude ?? null) ?? readCoordinate(row.coordinate);
}

/** The way through the air; infinite when a point is missing, so that it sorts last and is near nothing. */
export function haversineMeters(from: Coordinate | null, to: Coordinate | null): number {
  if (!from || !to) return Number.POSITIVE_INFINITY;
  const radians = (angle: number) => (angle * Math.PI) / 180;
  const halfSine = (one: number, other: number) => Math.sin(radians(other - one) / 2) ** 2;
  const root =
    halfSine(from.latitude, to.latitude) +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * halfSine(from.longitude, to.longitude);
  return EARTH_DIAMETER_M * Math.asin(Math.min(1, Math.sqrt(root)));
}

/** "850m", "1.2km", "12km"; nothing for a distance that isn't known. */
export function formatDistanceMeters(metres: number): string {
  if (!Number.isFinite(metres)) return '';
  if (metres < 1000) return `${Math.round(metres)}m`;
  const kilometres = Math.round(metres / 100) / 10;
  return `${kilometres < 10 ? kilometres.toFixed(1) : Math.round(metres / 1000)}km`;
}
