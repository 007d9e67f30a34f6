import { DEFAULT_COORDINATE, eventAdressState, eventCoordinateState } from '@/core/atoms/browsing';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import type { EventLocation } from '@/core/records/place';
import { loadEventLocation } from '@/core/storage/eventLocation';
import { withTimeout } from '@/core/wait';
import { CURRENT_POSITION_LABEL, NO_PLACE_LABEL, sanitizeRewardMarketAddressBody } from '@/location/address';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { ensureForegroundLocationPermission, getCurrentPositionRobust } from '@/location/position';
import { REGION_MODE_NATIONWIDE, REGION_MODE_TOWN, syncRewardMarketRegionMode } from '@/location/regionMode';

const POSITION_LIMIT_MS = 8000;

function browse({ adress, coordinate, regionMode }: EventLocation): void {
  writeAtom(eventAdressState, adress);
  writeAtom(eventCoordinateState, coordinate ?? DEFAULT_COORDINATE);
  syncRewardMarketRegionMode(regionMode, { selectedAddress: adress, hasCoordinate: coordinate !== null });
}

function displayAddress({ adress, coordinate }: EventLocation): string {
  const isPointAlone = !adress?.trim() && coordinate;
  return isPointAlone ? CURRENT_POSITION_LABEL : sanitizeRewardMarketAddressBody(adress);
}

const NOWHERE: EventLocation = { adress: NO_PLACE_LABEL, coordinate: null, regionMode: REGION_MODE_NATIONWIDE };

type Found = EventLocation & { problem?: [title: string, message: string] };

async function findMember(): Promise<Found> {
  const { status } = await ensureForegroundLocationPermission();
  if (status === 'denied') return { ...NOWHERE, problem: ['', '위치 정보를 동의해주세요.'] };
  if (status !== 'granted') return NOWHERE;

  const search = getCurrentPositionRobust('Load');
  const coordinate = await withTimeout(search, POSITION_LIMIT_MS, 'position_timeout').catch(() => null);
  if (coordinate) {
    const adress = (await reverseGeocodeWithTimeout(coordinate)) ?? CURRENT_POSITION_LABEL;
    return { adress, coordinate, regionMode: REGION_MODE_TOWN };
  }
  return {
    adress: NO_PLACE_LABEL,
    coordinate: null,
    regionMode: REGION_MODE_TOWN,
    problem: ['현재 위치를 가져오지 못했습니다.', '위치 서비스가 불안정합니다. 위치 서비스를 껐다 켜주세요.'],
  };
}

/**
 * Lets the member browse where they did last, else where they are. It ends only when they have answered the
 * phone's question: until then they see the whole country, and a choice of their own in the meantime stands.
 */
export async function settleBrowsingLocation(): Promise<void> {
  const stored = await loadEventLocation();
  if (stored) {
    browse({ ...stored, adress: displayAddress(stored) });
    return;
  }
  browse(NOWHERE);
  const memberId = String(readAtom(idState));
  const found = await findMember();
  if (String(readAtom(idState)) !== memberId || (await loadEventLocation())) return;
  browse(found);
  if (found.problem) tell(...found.problem);
}
