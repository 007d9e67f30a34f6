import { type RefObject, useRef, useState } from 'react';
import { findAddressAt } from '@/core/http/reverseGeocodingNaver';
import { tell } from '@/core/notice';
import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import { resolveAddressToCoordinateNaver } from '@/location/geocoding';
import { zoomOfSpan } from '@/location/map/mapGeometry';
import { ensureForegroundLocationPermission, getCurrentPositionRobust, getFreshPosition } from '@/location/position';
import type { MapCamera, MapHandle } from '@/platform/mapView';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { formatAddressOrCoords, isSamePlace, nextZoom, pendingAddress } from './storePoint';

const TAG = 'AdvertiserLocation';
const CLOSE_ZOOM = 17;
const MOVE_MS = 300;
const REACH_ZOOM = 13;

/** The middle of Seoul, until more is known. */
const MAP_START: MapCamera = { latitude: 37.5665, longitude: 126.978, zoom: zoomOfSpan(0.01) };

/** A shop that only moves. */
export interface KnownShop {
  address: string;
  /** Null where only its address is known. */
  point: Coordinate | null;
}

interface StorePlace {
  point: Coordinate;
  address: string;
  /** "asked" and "unanswered": nobody has said yet whether an address stands there, and customers need it. */
  status: 'settled' | 'asked' | 'unanswered';
}

export const LOOKING = '위치를 불러오는 중입니다.';
const UNANSWERED = '이곳의 주소를 확인하지 못했어요.\n다시 확인하거나 주소를 검색해 주세요.';
const ADDRESS_TIMEOUT_MS = 5000;

async function findAdvertiser(): Promise<Coordinate | null> {
  const { status } = await ensureForegroundLocationPermission();
  if (status === 'granted') return (await getFreshPosition(TAG)) ?? getCurrentPositionRobust(TAG);
  await tell('안내', '위치 권한이 필요합니다');
  return null;
}

/** The shop's place as its owner finds it: by where they stand, by its address, or by moving the map under the pin. */
export function useStorePlace(map: RefObject<MapHandle | null>, shop?: KnownShop) {
  const navigation = useNavigation();
  const [start] = useState<MapCamera>(shop?.point ? { ...shop.point, zoom: CLOSE_ZOOM } : MAP_START);
  const [place, setPlace] = useState<StorePlace | null>(
    shop?.point ? { point: shop.point, address: shop.address, status: 'settled' } : null,
  );
  const [isLocating, setIsLocating] = useState(false);
  const [isMoving, setIsMoving] = useState(false);
  /** Chosen addresses whose points are on their way: until they are there, the place is still the former one. */
  const [searches, setSearches] = useState(0);
  const [sight, setSight] = useState(start);
  /** Counts the places that were taken: what was being looked up for an earlier one must not replace a later one. */
  const taken = useRef(0);
  /** Where the place is: a busy phone's map may come to rest before the page is drawn anew. */
  const pin = useRef(shop?.point ?? null);
  /** A map that is sent on while it moves tells where it was just then: nobody means that place. */
  const isSentOn = useRef(false);

  function take(point: Coordinate, address: string, status: StorePlace['status'] = 'settled'): void {
    taken.current += 1;
    pin.current = point;
    setPlace({ point, address, status });
  }

  async function takeWithAddress(point: Coordinate, meanwhile: string): Promise<void> {
    take(point, meanwhile, 'asked');
    const own = taken.current;
    const address = await findAddressAt(point, ADDRESS_TIMEOUT_MS).catch((error) => {
      console.log('[GEOCODING ERROR]', messageOf(error));
      return undefined;
    });
    if (own !== taken.current) return;
    if (address === undefined) take(point, UNANSWERED, 'unanswered');
    else take(point, formatAddressOrCoords(address, point));
  }

  function show({ latitude, longitude }: Coordinate): void {
    isSentOn.current = true;
    map.current?.moveTo({ latitude, longitude, zoom: CLOSE_ZOOM }, MOVE_MS);
    isSentOn.current = false;
  }

  async function locate(): Promise<void> {
    if (isLocating) return;
    const before = taken.current;
    setIsLocating(true);
    const point = await findAdvertiser();
    setIsLocating(false);
    if (before !== taken.current || !navigation.isFocused()) return;
    if (!point) return tell('안내', '현재 위치를 찾지 못했습니다. 주소 검색을 이용해주세요.');
    show(point);
    await takeWithAddress(point, pendingAddress(point));
  }

  async function search(address: string): Promise<void> {
    taken.current += 1;
    const own = taken.current;
    setSearches((count) => count + 1);
    const found = await resolveAddressToCoordinateNaver(address);
    setSearches((count) => count - 1);
    if (own !== taken.current || !navigation.isFocused()) return;
    if (found.ok) {
      const { latitude, longitude } = found;
      show(found);
      return take({ latitude, longitude }, address);
    }
    if (found.code === 'coords') return tell('안내', '정확하지 않은 주소입니다. 다시 검색해 주세요.');
    await tell(
      '주소 검색',
      '주소를 좌표로 변환하는 서버에 연결할 수 없습니다.\n네트워크를 확인하거나 잠시 후 다시 시도해 주세요.',
    );
  }

  return {
    start,
    place: place && searches > 0 ? { ...place, address: LOOKING } : place,
    isLocating,
    isMoving,
    /** Whether the map shows so much that the shop's reach has its edge in it. */
    seesReach: sight.zoom < REACH_ZOOM && !isMoving,
    canConfirm: place?.status === 'settled' && !isMoving && searches === 0,
    /** Where the server owes the address of the place. */
    askAgain: place?.status === 'unanswered' ? () => takeWithAddress(place.point, LOOKING) : null,

    locate,
    search,

    /** Once the map can be moved. */
    async begin(): Promise<void> {
      // The advertiser has chosen an address before the map was drawn: it stays.
      if (taken.current > 0) return pin.current ? show(pin.current) : undefined;
      if (!shop) return locate();
      if (!shop.point) await search(shop.address);
    },

    zoom(step: 1 | -1): void {
      const zoom = nextZoom(sight.zoom, step);
      if (zoom !== sight.zoom) map.current?.moveTo({ ...sight, zoom }, MOVE_MS);
    },

    startMove(byMember: boolean): void {
      if (byMember) setIsMoving(true);
    },

    /** What the pin stands on counts, also where the advertiser stopped the map on its way to somewhere else. */
    endMove({ latitude, longitude, zoom }: MapCamera, byMember: boolean): void {
      if (isSentOn.current) return;
      const middle = { latitude, longitude };
      setSight({ ...middle, zoom });
      setIsMoving(false);
      const isElsewhere = pin.current ? !isSamePlace(middle, pin.current) : byMember;
      if (isElsewhere) void takeWithAddress(middle, LOOKING);
    },
  };
}
