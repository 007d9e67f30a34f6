import { readNumber } from '../../src/core/values/read.ts';

export interface Point {
  latitude: number;
  longitude: number;
}

/** A point as the client sends it; null when it sent none. */
export function pointOf(value: unknown): Point | null {
  const [latitude, longitude] = [readNumber(value, 'latitude'), readNumber(value, 'longitude')];
  if (latitude === null || longitude === null) return null;
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 ? { latitude, longitude } : null;
}

/** The way through the air, in whole metres. */
export function metresBetween(from: Point, to: Point): number {
  const radians = (angle: number) => (angle * Math.PI) / 180;
  const halfSine = (one: number, other: number) => Math.sin(radians(other - one) / 2) ** 2;
  const root =
    halfSine(from.latitude, to.latitude) +
    Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * halfSine(from.longitude, to.longitude);
  return Math.round(12_742_000 * Math.asin(Math.sqrt(root)));
}
