import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { reverseGeocodingNaver } from '@/core/http/reverseGeocodingNaver';
import { whileOpen } from '@/core/http/session';
import type { Coordinate } from '@/core/records/place';
import { splitAddress } from '@/core/text/koreanAddress';
import { messageOf } from '@/core/values/messageOf';
import { withTimeout } from '@/core/wait';
import { readCoordinate } from './coordinate';

export type GeocodeResult =
  | ({ ok: true } & Coordinate)
  /** "coords": there is no such place; with every other code nobody knows. */
  | { ok: false; code: 'empty' | 'no_token' | 'network' | 'http' | 'coords' };

/** Where an address is. It never fails; without `tellsLoss` the caller says what went wrong. */
export async function resolveAddressToCoordinateNaver(
  address: string,
  { tellsLoss = false } = {},
): Promise<GeocodeResult> {
  const asked = splitAddress(address).road;
  const token = readAtom(tokenState);
  if (!asked) return { ok: false, code: 'empty' };
  if (!token) return { ok: false, code: 'no_token' };
  const reply = await callServer('geocodingNaver', { address: asked }, { tellsLoss });
  if (reply.is === 'unknown' && reply.lost) return { ok: false, code: 'network' };
  const isTold = reply.is === 'done' || (reply.is === 'refused' && reply.why === 'nowhere');
  if (!isTold) return { ok: false, code: 'http' };
  const point = reply.is === 'done' ? readCoordinate(reply.said) : null;
  return point ? { ok: true, ...point } : { ok: false, code: 'coords' };
}

/** The point alone: null when there is no such address, and when nobody knows. */
export async function pointOfAddress(address: string): Promise<Coordinate | null> {
  const place = await resolveAddressToCoordinateNaver(address);
  return place.ok ? { latitude: place.latitude, longitude: place.longitude } : null;
}

const ADDRESS_TIMEOUT_MS = 5000;

/** Looks for the address of a point. Either promise gives null when there is none, `inTime` also when it comes late. */
export function findAddress({ latitude, longitude }: Coordinate) {
  const search = reverseGeocodingNaver(latitude, longitude).then((address) => address || null);
  const inTime = withTimeout(search, ADDRESS_TIMEOUT_MS, 'reverse_geocode_timeout').catch((error) => {
    console.log('[GEOCODING ERROR]', messageOf(error));
    return null;
  });
  return { inTime: whileOpen(inTime), atLast: whileOpen(search) };
}

/** The address of a point while the member looks at it; null when there is none, or none in time. */
export const reverseGeocodeWithTimeout = (point: Coordinate): Promise<string | null> => findAddress(point).inTime;
