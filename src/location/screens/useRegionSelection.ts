import { useEffect, useState } from 'react';
import type { DiscoveryFilter } from '@/core/atoms/browsing';
import { FORCE_MAP_ONLY_TEST } from '@/core/config/flags';
import { ask, tell } from '@/core/notice';
import type { Coordinate, RegionMode } from '@/core/records/place';
import { useTurn } from '@/core/turn';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { applyEventAddRegionSelection, applyRewardMarketRegionSelection } from '../applyRegion';
import { DEFAULT_COORDINATE } from '../browsedPlace';
import { regionModeOf, useBrowsedRegion } from '../browsedRegion';
import { readCoordinate } from '../coordinate';
import { resolveAddressToCoordinateNaver, reverseGeocodeWithTimeout } from '../geocoding';
import { findMember } from '../position';
import { getShortRegionLabel, loadRecentRegions, type RecentRegionEntry, resolveTownSelection } from '../regionChoice';
import { REGION_MODE_TOWN } from '../regionMode';
import type { Drill, DrillStep } from './nationwideDrill';
import { CHOSEN_POINT_LABEL, firstSelection, townAround } from './regionSelectLabels';

/** The one town of a build that tries the map alone. */
const TEST_TOWN = resolveTownSelection({
  address: '경기도 용인시 수지구 상현동',
  coordinate: { latitude: 37.2975, longitude: 127.069 },
});

/** A point of an address; null when there is none, or none to be had, and the member has been told which. */
async function findPoint(address: string, refusal: string): Promise<Coordinate | null> {
  for (;;) {
    const found = await resolveAddressToCoordinateNaver(address, { tellsLoss: true });
    if (found.ok) return { latitude: found.latitude, longitude: found.longitude };
    if (found.code === 'coords') void tell('안내', refusal);
    if (found.code === 'coords' || found.code === 'network') return null;
    const buttons = [{ text: '닫기', style: 'cancel' as const }, { text: '다시 시도' }];
    if ((await ask('안내', '지금은 위치를 찾을 수 없어요.', buttons)) !== 1) return null;
  }
}

async function findMemberTown() {
  const { isAllowed, position } = await findMember('RegionSelect');
  return { isAllowed, position, address: position && (await reverseGeocodeWithTimeout(position)) };
}

/** The member's way to a region. For a shop it leads to an address, else to what they browse. */
export function useRegionSelection(isForShop: boolean) {
  const navigation = useNavigation();
  const browsed = useBrowsedRegion();
  /** Until the member chooses one it is that of what they browse, which may not be known at once. */
  const [chosenTab, setChosenTab] = useState<RegionMode | null>(null);
  const tab = chosenTab ?? (isForShop ? REGION_MODE_TOWN : regionModeOf(browsed));
  const [chosen, setChosen] = useState<RecentRegionEntry | null>(null);
  const [center, setCenter] = useState<Coordinate | null>(null);
  const [typed, setTyped] = useState<string | null>(null);
  const [drill, setDrill] = useState<Drill>({});
  const [recent, setRecent] = useState<RecentRegionEntry[]>([]);
  const [isLocating, setLocating] = useState(false);
  /** Where they were seen last, whatever they look at now. */
  const [member, setMember] = useState<Coordinate | null>(null);
  /** With each wish of the member, answers to older ones come too late to change anything. */
  const startWish = useTurn();

  const isTown = tab === REGION_MODE_TOWN;
  const selected = chosen ?? firstSelection(tab, browsed);

  const take = (entry: RecentRegionEntry | null) => {
    startWish();
    setChosen(entry);
    if (entry?.coordinate) setCenter(entry.coordinate);
  };
  const choose = (entry: RecentRegionEntry | null) => {
    take(entry);
    setTyped(null);
  };

  const [whileBusy, isBusy] = useOnceAtATime(async (work: () => Promise<void>) => {
    startWish();
    await work();
  });

  /** Only a member who asks for their place gives up what they have typed: `given` is the text of that moment. */
  const locate = async (given: string | null) => {
    if (isLocating || isBusy) return;
    if (FORCE_MAP_ONLY_TEST) return choose(TEST_TOWN);
    const isWanted = startWish();
    setLocating(true);
    const { isAllowed, position, address } = await findMemberTown().finally(() => setLocating(false));
    if (position) setMember(position);
    if (!isWanted()) return;
    if (position) {
      take(townAround(position, address));
      setTyped((now) => (now === given ? null : now));
    } else if (isAllowed) void tell('안내', '현재 위치를 찾지 못했습니다. 잠시 후 다시 시도해 주세요.');
    else void tell('안내', '위치 권한이 필요합니다. 설정에서 허용해 주세요.');
  };

  const searchTown = (given: string) =>
    whileBusy(async () => {
      const name = given.trim();
      if (!name) return;
      setTyped(name);
      const point = await findPoint(name, '동네를 찾지 못했습니다. 다른 이름으로 검색해 주세요.');
      if (point) choose(townAround(point, (await reverseGeocodeWithTimeout(point)) ?? name));
    });

  const choosePostalAddress = (address: string) =>
    whileBusy(async () => {
      const point = await findPoint(address, '정확하지 않은 주소입니다.');
      // A shop stands at the very address that was picked, not somewhere in the town around it.
      const town = point && !isForShop && (await reverseGeocodeWithTimeout(point));
      if (point) choose(townAround(point, town || address));
    });

  const choosePoint = async ({ latitude, longitude }: Coordinate) => {
    if (FORCE_MAP_ONLY_TEST) return;
    const isWanted = startWish();
    const point = { latitude, longitude };
    const address = await reverseGeocodeWithTimeout(point);
    // The map stays where the member has moved it.
    if (isWanted()) setChosen(townAround(point, address, CHOSEN_POINT_LABEL));
  };

  const apply = (intent: NonNullable<DiscoveryFilter['intent']> = 'events', discoveryFilter?: DiscoveryFilter) =>
    whileBusy(async () => {
      if (!selected) return void tell('안내', '동네를 먼저 선택해 주세요.');
      const { address, regionMode } = selected;
      const coordinate =
        selected.coordinate ??
        (await findPoint(address, '주소를 좌표로 변환하지 못했습니다. 다른 주소를 선택해 주세요.'));
      if (!coordinate) return;
      const entry = { ...selected, coordinate };
      const place = { address, coordinate, recentEntry: address ? entry : undefined };
      const isApplied = isForShop
        ? await applyEventAddRegionSelection(place)
        : await applyRewardMarketRegionSelection({ ...place, regionMode, intent, discoveryFilter });
      if (!isApplied || !navigation.isFocused()) return;
      // Local news have a tab of Home's own, which the choice has already asked for.
      if (!isForShop && intent === 'news') return navigation.navigate('Home');
      navigation.goBack();
      if (!isForShop) navigation.navigate('RewardMarketEventList');
    });

  useEffect(() => void loadRecentRegions().then(setRecent), []);

  useEffect(() => {
    if (isTown) return void locate(null);
    // A town that was still being looked for is no choice among provinces.
    startWish();
    setLocating(false);
    setChosen(null);
  }, [isTown]);

  return {
    tab,
    isTown,
    selected,
    /** What is selected is the town that the member browses already, or nothing yet. */
    isBrowsed: selected === null || selected.address === firstSelection(tab, browsed)?.address,
    recent,
    typed,
    setTyped,
    drill,
    isBusy,
    isLocating,
    member,
    dongLabel: getShortRegionLabel(isTown ? selected : null),
    center: center ?? browsed.town?.coordinate ?? readCoordinate(DEFAULT_COORDINATE),
    showTab(next: RegionMode) {
      startWish();
      setLocating(false);
      setChosenTab(next);
      setChosen(null);
      setTyped(null);
      setCenter(null);
      setDrill({});
    },
    goTo({ selects, opens }: DrillStep) {
      choose(selects);
      setDrill(opens);
    },
    choose,
    choosePoint,
    choosePostalAddress,
    searchTown,
    locate: () => locate(typed),
    apply,
  };
}

export type RegionSelection = ReturnType<typeof useRegionSelection>;
