import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { tell } from '@/core/notice';
import { savedRecord } from '@/core/storage/savedRecord';
import { flag } from '@/core/storage/storedShapes';
import { readText } from '@/core/values/read';
import { wait, withTimeout } from '@/core/wait';
import {
  type BrowsedRegion,
  browseRegion,
  keepBrowsedRegion,
  loadBrowsedRegion,
  NOWHERE,
  readBrowsedRegion,
  type Town,
} from '@/location/browsedRegion';
import { haversineMeters, readCoordinate } from '@/location/coordinate';
import { findAddress } from '@/location/geocoding';
import { ensureForegroundLocationPermission, getCurrentPositionRobust } from '@/location/position';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { restoreMarketView } from '@/market/restoreMarketView';

const POSITION_LIMIT_MS = 8000;
/**
 * How long Home waits for the first position of a member without a known place. If it comes in time, they aren't shown
 * the whole country first.
 */
const FIRST_POSITION_MS = 1000;
/** A member who has moved less than this counts as being in the same place. */
const SAME_PLACE_M = 100;

const COUNTRY: BrowsedRegion = { area: NATIONWIDE_REGION_HINT, town: null };

/** Where this phone last found the member, which isn't a place that they chose. */
const foundTown = savedRecord<Town, null>(
  'quillora:foundTown',
  (stored) => {
    const coordinate = readCoordinate(stored);
    return coordinate && { address: readText(stored, 'address'), coordinate };
  },
  null,
  { save: 'Save FoundTown Error', load: 'Load FoundTown Error' },
);

/** Whether the member was asked to let themselves be located after all. Who has refused that, too, has decided. */
const refusal = savedRecord('quillora:positionRefused', flag, false, {
  save: 'Save PositionRefused Error',
  load: 'Load PositionRefused Error',
});

/** Gives the town on show its name, which came when nobody waited for it any more. */
async function nameTown(town: Town, address: string | null): Promise<void> {
  const shown = readBrowsedRegion();
  if (!address || shown.town !== town) return;
  const named = { ...town, address };
  browseRegion({ ...shown, town: named });
  await foundTown.save(named);
  if (await loadBrowsedRegion()) await keepBrowsedRegion();
}

/** Brings the list to where the member is now, unless they chose a place or left in the meantime. */
async function followMember(last: Town | null): Promise<void> {
  const [memberId, begun] = [String(readAtom(idState)), readBrowsedRegion()];
  const isHere = () => String(readAtom(idState)) === memberId && readBrowsedRegion() === begun;
  const isOver = async () => (await loadBrowsedRegion()) != null || !isHere();

  const search = getCurrentPositionRobust('Load');
  const coordinate = await withTimeout(search, POSITION_LIMIT_MS, 'position_timeout').catch(() => null);
  if (!coordinate) {
    if (await isOver()) return;
    if (!last) browseRegion(NOWHERE);
    void tell('현재 위치를 가져오지 못했습니다.', '위치 서비스가 불안정합니다. 위치 서비스를 껐다 켜주세요.');
    return;
  }
  if (last?.address && haversineMeters(last.coordinate, coordinate) < SAME_PLACE_M) return;
  const { inTime, atLast } = findAddress(coordinate);
  const town = { address: (await inTime) ?? '', coordinate };
  if (await isOver()) return;
  browseRegion({ area: null, town });
  await foundTown.save(town);
  if (!town.address) await nameTown(town, await atLast);
}

/**
 * Lets the member browse where they did last, else where they are. It ends when they have answered the phone's
 * question: until then they see the whole country. Their position may come later, at Home.
 */
export async function settleBrowsingLocation(): Promise<void> {
  const left = await restoreMarketView();
  const region = (await loadBrowsedRegion()) ?? left;
  if (region) return browseRegion(region);
  browseRegion(COUNTRY);
  const memberId = String(readAtom(idState));
  const { status } = await ensureForegroundLocationPermission();
  const last = (await foundTown.load()) ?? null;
  if (String(readAtom(idState)) !== memberId || (await loadBrowsedRegion())) return;
  if (status === 'denied' && !(await refusal.load())) {
    void tell('', '위치 정보를 동의해주세요.');
    await refusal.save(true);
  }
  if (status !== 'granted') return;
  if (last) browseRegion({ area: null, town: last });
  const arrival = followMember(last);
  if (!last) await Promise.race([arrival, wait(FIRST_POSITION_MS)]);
}
