import type { Coordinate } from '@/core/records/place';
import { isRow } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';

/** The first place that can be one. Only numbers count: a text may be anything that somebody typed. */
export function confirmedKioskCoordinate(...candidates: unknown[]): Coordinate | null {
  for (const candidate of candidates) {
    const { latitude, longitude } = isRow(candidate) ? candidate : {};
    const areNumbers = typeof latitude === 'number' && typeof longitude === 'number';
    const place = areNumbers ? readCoordinate({ latitude, longitude }) : null;
    if (place) return place;
  }
  return null;
}
