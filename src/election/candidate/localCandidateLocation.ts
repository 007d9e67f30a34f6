/*
 * Turns a browsed town or the phone's position into a province, a district and a point, or into
 * one of three refusals with a text to show. A browsed town comes first and its own address is
 * used where it can be parsed; otherwise the point is reverse-geocoded. Callers branch on ok.
 */
import type { Coordinate } from '@/core/records/place';
import { type AddressParts, parseSdSggEmdFromKoreanAddress } from '@/location/address';
import { readBrowsedRegion } from '@/location/browsedRegion';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { findMember } from '@/location/position';

const FAILURES = {
  PERMISSION_DENIED:
    '우리동네 후보를 보려면 위치 권한이 필요합니다.\n설정에서 위치 권한을 허용하거나 지역을 직접 선택해 주세요.',
  GPS_UNAVAILABLE: '현재 위치를 찾지 못했습니다.\n지역 선택으로 다시 확인해 주세요.',
  REGION_UNAVAILABLE: '행정구역을 확인하지 못했습니다.\n상단 지역 선택에서 주소를 지정한 뒤 다시 시도해 주세요.',
};

export type LocalCandidateLocation =
  | ({ ok: true; address: string } & AddressParts & Coordinate)
  | { ok: false; errorCode: keyof typeof FAILURES; errorMessage: string };

const fail = (errorCode: keyof typeof FAILURES): LocalCandidateLocation => ({
  ok: false,
  errorCode,
  errorMessage: FAILURES[errorCode],
});

/** The district whose candidates are the member's own: where they browse, or else where they are. */
export async function resolveLocalCandidateLocation(): Promise<LocalCandidateLocation> {
  const { town } = readBrowsedRegion();
  // With a town the phone isn't asked at all, so a member who denies the location permission still
  // gets candidates there.
  const { isAllowed, position } = town
    ? { isAllowed: true, position: town.coordinate }
    : await findMember('LOCAL_CANDIDATE_MVP');
  if (!isAllowed) return fail('PERMISSION_DENIED');
  if (!position) return fail('GPS_UNAVAILABLE');
  const known = town?.address ?? '';
  const isKnown = parseSdSggEmdFromKoreanAddress(known).sdName !== '';
  // A geocoder that answers null gives an empty address, which ends as REGION_UNAVAILABLE below.
  const address = isKnown ? known : ((await reverseGeocodeWithTimeout(position)) ?? '');
  const parts = parseSdSggEmdFromKoreanAddress(address);
  return parts.sdName ? { ok: true, address, ...parts, ...position } : fail('REGION_UNAVAILABLE');
}
