import { APIfetch } from './calls';

/** The address of a point, from the server's map service; false when there is none to be had. */
export async function reverseGeocodingNaver(latitude: number, longitude: number): Promise<string | false> {
  try {
    const point = { latitude, longitude };
    const answer = await APIfetch('reverseGeocodingNaver', point, { silentNetworkAlert: true });
    const address = answer.status === 200 ? answer.data?.adress : undefined;
    if (typeof address === 'string' && address.trim()) return address;
    const reason = answer.status === 200 ? '(empty adress in JSON)' : `(HTTP ${answer.status})`;
    console.log('[MAP] reverse geocoding result', reason);
    return false;
  } catch {
    return false;
  }
}
