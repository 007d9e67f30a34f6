import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import { callServer } from './callServer';
import { saidOrFail } from './saidOrFail';

/** The address of a point, from the server's map service; null where there is none. Fails when it can't be told. */
export async function findAddressAt({ latitude, longitude }: Coordinate, timeoutMs?: number): Promise<string | null> {
  const options = { silentNetworkAlert: true, timeoutMs };
  const reply = await callServer('reverseGeocodingNaver', { latitude, longitude }, options);
  if (reply.is === 'refused' && reply.why === 'nowhere') return null;
  return saidOrFail(reply, 'no_address') || null;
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
