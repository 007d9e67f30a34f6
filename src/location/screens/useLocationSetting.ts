/*
 * Keeps a pin and its address together with a map, and saves them as the browsed region. The
 * member's own drag, the search for their position and a picked postal address all end in
 * `movePin`, which sets the pin and looks its address up. Where the code moves the map itself it
 * deals with the pin on its own, so `endMove` reacts only to the member's moves. Town or country
 * is not held here but read from the browsed region, and `chooseMode` changes it there.
 */
import { type RefObject, useState } from 'react';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import type { Coordinate, RegionMode } from '@/core/records/place';
import type { MapHandle, MapSight } from '@/platform/mapView';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { applyRewardMarketRegionSelection } from '../applyRegion';
import { DEFAULT_COORDINATE } from '../browsedPlace';
import { readBrowsedRegion, regionModeOf, syncRewardMarketRegionMode, useBrowsedRegion } from '../browsedRegion';
import { resolveAddressToCoordinateNaver, reverseGeocodeWithTimeout } from '../geocoding';
import { findMember } from '../position';
import { isNationwideRegionMode, KOREA_MAP_CENTER, NATIONWIDE_REGION_HINT } from '../regionMode';

const TOWN_ZOOM = 17;
const COUNTRY_ZOOM = 7;
const MOVE_MS = 300;

/** A place under the pin in the middle of a map. With `showsCountry` the map follows the choice of town or country. */
export function useLocationSetting(map: RefObject<MapHandle | null>, showsCountry: boolean) {
  const navigation = useNavigation();
  const regionMode = regionModeOf(useBrowsedRegion());
  const isNationwide = isNationwideRegionMode(regionMode);
  const isCountryShown = showsCountry && isNationwide;
  // Read once, so that later changes to the browsed region do not pull the pin away from where the
  // member put it.
  const [town] = useState(() => readBrowsedRegion().town);
  const [pin, setPin] = useState(town?.coordinate ?? DEFAULT_COORDINATE);
  /** Null once a search for it has failed. */
  const [address, setAddress] = useState<string | null>(town?.address ?? '');
  const [isDragging, setDragging] = useState(false);
  const addressOfPin = useLoader((found: string | null) => {
    setAddress(found);
    setDragging(false);
  });

  const movePin = ({ latitude, longitude }: Coordinate, knownAddress: string | null = null) => {
    // A `MapSight` also comes in here, with its zoom and edges; only the two numbers are kept, so
    // that the key of the look-up depends on the place alone.
    const place = { latitude, longitude };
    setPin(place);
    return addressOfPin.load(
      JSON.stringify(place),
      async () => (await reverseGeocodeWithTimeout(place)) ?? knownAddress,
    );
  };

  const showTown = (place: Coordinate) => map.current?.moveTo({ ...place, zoom: TOWN_ZOOM }, MOVE_MS);

  const [findCurrentPosition, isFinding] = useOnceAtATime(async () => {
    const { isAllowed, position } = await findMember('LocationSetting');
    // The search may end after the member has left the screen; then nothing moves and no notice
    // appears.
    if (!navigation.isFocused()) return;
    if (position) {
      showTown(position);
      await movePin(position);
    } else {
      void tell('안내', t(isAllowed ? 'RM_LOCATIONSETTING_13128FE3' : 'RM_LOCATIONSETTING_6005F6CE'));
    }
  });
  const [save, isSaving] = useOnceAtATime(async () => {
    // For the whole country the address becomes the country's name, while the pin goes along
    // unchanged.
    const choice = { address: isNationwide ? NATIONWIDE_REGION_HINT : (address ?? ''), coordinate: pin, regionMode };
    if ((await applyRewardMarketRegionSelection(choice)) && navigation.isFocused()) navigation.goBack();
  });

  return {
    pin,
    address,
    isNationwide,
    isCountryShown,
    isFinding,
    isDragging,
    isSaving,
    findCurrentPosition,
    // While the map shows the country its middle is not the pin, so a move there neither counts as
    // dragging nor, in `endMove`, sets a new pin.
    startMove: (byMember: boolean) => setDragging(byMember && !isCountryShown),
    endMove(sight: MapSight, byMember: boolean) {
      if (byMember && !isCountryShown) void movePin(sight);
    },
    chooseMode(mode: RegionMode) {
      void syncRewardMarketRegionMode(mode);
      if (!showsCountry) return;
      // Only the map moves out. The pin is left where it was, which is how the town branch finds
      // its way back.
      if (isNationwideRegionMode(mode)) map.current?.moveTo({ ...KOREA_MAP_CENTER, zoom: COUNTRY_ZOOM }, MOVE_MS);
      else showTown(pin);
    },
    // The picked text stands in when the point found for it yields no address. A failed network
    // gets no notice from this method.
    async choosePostalAddress(picked: string) {
      const place = await resolveAddressToCoordinateNaver(picked, { tellsLoss: true });
      if (place.ok) {
        showTown(place);
        await movePin(place, picked);
      } else if (place.code === 'coords') {
        void tell('정확하지 않은 주소');
      } else if (place.code !== 'network') {
        void tell('안내', '주소를 확인하지 못했어요. 잠시 후 다시 시도해 주세요.');
      }
    },
    save,
  };
}
