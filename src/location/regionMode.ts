import type { Coordinate } from '@/core/records/place';

export const REGION_MODE_TOWN = 'town';
export const REGION_MODE_NATIONWIDE = 'nationwide';
export const NATIONWIDE_REGION_HINT = '전국';
export const KOREA_MAP_CENTER: Coordinate = { latitude: 36.5, longitude: 127.5 };

/** Everything but exactly "nationwide" is the town, also what older versions stored. */
export const isNationwideRegionMode = (mode: unknown): boolean => mode === REGION_MODE_NATIONWIDE;
