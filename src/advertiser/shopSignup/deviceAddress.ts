import type { Coordinate } from '@/core/records/place';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { findMember } from '@/location/position';

export type DeviceLocationCandidate =
  | { ok: true; address: string; coordinate: Coordinate }
  | { ok: false; reason: 'permission_denied' | 'position_unavailable' | 'address_unavailable' };

/** Where the phone is: most members register in their shop. */
export async function getAdvertiserDeviceLocationCandidate(): Promise<DeviceLocationCandidate> {
  const { isAllowed, position } = await findMember('AdvertiserRegistration');
  if (!isAllowed) return { ok: false, reason: 'permission_denied' };
  if (!position) return { ok: false, reason: 'position_unavailable' };
  const address = await reverseGeocodeWithTimeout(position);
  return address ? { ok: true, address, coordinate: position } : { ok: false, reason: 'address_unavailable' };
}
