import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { askQuietly } from './askQuietly';

/** The address of a point, from the server's map service; null where there is none. Fails when it can't be told. */
export async function findAddressAt({ latitude, longitude }: Coordinate, timeoutMs?: number): Promise<string | null> {
  const { status, data } = await askQuietly('reverseGeocodingNaver', { latitude, longitude }, timeoutMs);
  if (status === httpStatusCode.NOTFOUND) return null;
  if (status !== httpStatusCode.SUCCESS || typeof data?.adress !== 'string')
    throw new Error(`no address, status ${status}`);
  return data.adress.trim() ? data.adress : null;
}

/** The same where the caller needs no reason: false when there is no address to be had. */
export async function reverseGeocodingNaver(latitude: number, longitude: number): Promise<string | false> {
  try {
    return (await findAddressAt({ latitude, longitude })) ?? false;
  } catch (error) {
    console.log('[MAP] reverse geocoding result', messageOf(error));
    return false;
  }
}
