import { MAX_SCALE, MIN_SCALE } from '@/core/constants/limits';
import type { Coordinate } from '@/core/records/place';
import { haversineMeters } from '@/location/coordinate';

const degrees = ({ latitude, longitude }: Coordinate) => `${latitude.toFixed(4)}, ${longitude.toFixed(4)}`;

/** Not every shop stands at an address: then its point says where it is. */
export const formatAddressOrCoords = (address: string | null, point: Coordinate): string =>
  address?.trim() || `현재 위치 (좌표 기준 · 도로명 자동확인 불가)\n${degrees(point)}`;

export const pendingAddress = (point: Coordinate): string => `현재 위치 저장됨 (주소 확인 중)\n${degrees(point)}`;

/** The next whole zoom in a direction, within what the map can show. */
export const nextZoom = (zoom: number, step: 1 | -1): number =>
  Math.max(MIN_SCALE, Math.min(MAX_SCALE, Math.round(zoom) + step));

/** A map that comes to rest gives its middle back a little rounded. */
const SAME_PLACE_M = 5;

export const isSamePlace = (one: Coordinate | null, other: Coordinate | null): boolean =>
  haversineMeters(one, other) < SAME_PLACE_M;
