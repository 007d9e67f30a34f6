import { writeShopFields } from '@/core/atoms/advertiser';
import {
  type DiscoveryFilter,
  homeTabSwitchRequestState,
  rewardMarketDiscoveryFilterState,
} from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { callServer, wasDone } from '@/core/http/callServer';
import { tell } from '@/core/notice';
import type { Coordinate, RegionMode } from '@/core/records/place';
import { buildEventAddRegionPayload } from './address';
import { advertiserDongState, advertiserSidoState, advertiserSigunguState } from './advertiserRegion';
import { browseRegion, keepBrowsedRegion, readBrowsedRegion } from './browsedRegion';
import { readCoordinate } from './coordinate';
import { pushRecentRegion, type RecentRegionEntry } from './regionChoice';
import { logMapRegionMode } from './regionLog';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT } from './regionMode';

type Intent = NonNullable<DiscoveryFilter['intent']>;

interface BrowsingChoice {
  /** Empty for a position whose address nobody knows. */
  address: string;
  coordinate: Coordinate | null;
  regionMode: RegionMode;
  recentEntry?: RecentRegionEntry;
  /** What the member wants to see there; without it the market's filter stays as it is. */
  intent?: Intent;
  discoveryFilter?: DiscoveryFilter;
}

export const resolveDiscoveryFilterPatch = (
  intent: Intent | undefined,
  filter: DiscoveryFilter | undefined,
): DiscoveryFilter => ({
  advertiserId: filter?.advertiserId == null ? null : String(filter.advertiserId),
  businessName: filter?.businessName || null,
  intent: intent ?? filter?.intent ?? 'events',
});

/** Local news stand on a tab of Home's own; everything else is found in the market. */
export const resolveHomeTabSwitchForIntent = (intent: DiscoveryFilter['intent']): TabLabel | null =>
  intent === 'news' ? contents.electionPromoBoard : null;

function tellNoCoordinate(): false {
  void tell('안내', '위치 좌표를 확인하지 못했습니다. 다시 선택해 주세요.');
  return false;
}

async function registerWithServer({ latitude, longitude }: Coordinate): Promise<boolean> {
  const isDone = wasDone(await callServer('setLocation', { latitude, longitude }, { tellsLoss: true }));
  if (isDone === false) void tell('위치 등록 실패', '위치 등록 실패, 다시 등록해주세요.');
  return isDone === true;
}

/**
 * Makes a region the one that the member browses. False when it stays the old one; the member has been told why,
 * and the screen stays open.
 */
export async function applyRewardMarketRegionSelection(choice: BrowsingChoice): Promise<boolean> {
  const { regionMode, recentEntry, intent, discoveryFilter } = choice;
  const coordinate = readCoordinate(choice.coordinate);
  if (!coordinate) return tellNoCoordinate();
  if (!(await registerWithServer(coordinate))) return false;

  const address = choice.address.trim();
  browseRegion(
    isNationwideRegionMode(regionMode)
      ? { ...readBrowsedRegion(), area: address || NATIONWIDE_REGION_HINT }
      : { area: null, town: { address, coordinate } },
  );
  await keepBrowsedRegion();
  if (recentEntry) await pushRecentRegion(recentEntry);
  logMapRegionMode(regionMode, address, coordinate);

  if (intent || discoveryFilter) {
    const filter = resolveDiscoveryFilterPatch(intent, discoveryFilter);
    const tab = resolveHomeTabSwitchForIntent(filter.intent);
    writeAtom(rewardMarketDiscoveryFilterState, filter);
    if (tab) writeAtom(homeTabSwitchRequestState, tab);
    console.log('[DISCOVERY_FILTER_APPLIED]', { ...filter, tab });
  }
  return true;
}

interface ShopPlace {
  address: string;
  coordinate: Coordinate | null;
  recentEntry?: RecentRegionEntry;
}

/** Makes a place the shop's address in the registration; false when it isn't one, and the member has been told. */
export async function applyEventAddRegionSelection(place: ShopPlace): Promise<boolean> {
  const coordinate = readCoordinate(place.coordinate);
  if (!coordinate) return tellNoCoordinate();
  const { address, sido, sigungu, dong } = buildEventAddRegionPayload(place.address, coordinate);
  if (!address) {
    void tell('안내', '주소를 확인하지 못했습니다. 다시 선택해 주세요.');
    return false;
  }
  writeShopFields({ adress: address, detailAdress: '', coordinate });
  writeAtom(advertiserSidoState, sido);
  writeAtom(advertiserSigunguState, sigungu);
  writeAtom(advertiserDongState, dong);
  if (place.recentEntry) await pushRecentRegion(place.recentEntry);
  return true;
}
