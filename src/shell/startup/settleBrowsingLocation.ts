import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { withTimeout } from '@/core/wait';
import { type BrowsedRegion, browseRegion, loadBrowsedRegion, NOWHERE } from '@/location/browsedRegion';
import { reverseGeocodeWithTimeout } from '@/location/geocoding';
import { ensureForegroundLocationPermission, getCurrentPositionRobust } from '@/location/position';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { restoreMarketView } from '@/market/restoreMarketView';

const POSITION_LIMIT_MS = 8000;

const COUNTRY: BrowsedRegion = { area: NATIONWIDE_REGION_HINT, town: null };

interface Found {
  region: BrowsedRegion;
  problem?: [title: string, message: string];
}

async function findMember(): Promise<Found> {
  const { status } = await ensureForegroundLocationPermission();
  if (status === 'denied') return { region: COUNTRY, problem: ['', '위치 정보를 동의해주세요.'] };
  if (status !== 'granted') return { region: COUNTRY };

  const search = getCurrentPositionRobust('Load');
  const coordinate = await withTimeout(search, POSITION_LIMIT_MS, 'position_timeout').catch(() => null);
  if (coordinate) {
    const address = (await reverseGeocodeWithTimeout(coordinate)) ?? '';
    return { region: { area: null, town: { address, coordinate } } };
  }
  const message = '위치 서비스가 불안정합니다. 위치 서비스를 껐다 켜주세요.';
  return { region: NOWHERE, problem: ['현재 위치를 가져오지 못했습니다.', message] };
}

/**
 * Lets the member browse where they did last, else where they are. It ends only when they have answered the
 * phone's question: until then they see the whole country, and a choice of their own in the meantime stands.
 */
export async function settleBrowsingLocation(): Promise<void> {
  const left = await restoreMarketView();
  const region = (await loadBrowsedRegion()) ?? left;
  if (region) return browseRegion(region);
  browseRegion(COUNTRY);
  const memberId = String(readAtom(idState));
  const found = await findMember();
  if (String(readAtom(idState)) !== memberId || (await loadBrowsedRegion())) return;
  browseRegion(found.region);
  if (found.problem) tell(...found.problem);
}
