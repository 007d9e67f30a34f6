import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { readAsGuest, readFromServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import type { Coordinate } from '@/core/records/place';
import { type Row, readFlag, readNumber, readRecord, readRows, readText } from '@/core/values/read';
import { readCoordinate } from './coordinate';

export const MAP_MARKER_EMOJI = { shop: '🏪', event: '🎁', local_currency: '💳', reservation: '📅', region_news: '📢' };

export type MarkerType = keyof typeof MAP_MARKER_EMOJI;

const SHOP_COLORS = { bg: '#2563EB', border: '#1D4ED8' };

export const MAP_MARKER_COLORS: Record<MarkerType, { bg: string; border: string }> = {
  shop: SHOP_COLORS,
  event: { bg: '#FF3AA5', border: '#EC168C' },
  local_currency: SHOP_COLORS,
  reservation: { bg: '#7C3AED', border: '#6D28D9' },
  region_news: { bg: '#F97316', border: '#EA580C' },
};

export const MAP_CLUSTER_COLOR = { bg: '#2563EB', border: '#FFFFFF' };

export interface MapMarker extends Coordinate {
  id: string;
  type: MarkerType;
  title: string;
  category: string;
  address: string;
  advertiserId: string;
  /** From the middle of the search. */
  distanceMeters: number | null;
  rewardPoint: number | null;
}

/** Markers that the server drew together because they lie too close to each other. */
export interface MapCluster extends Coordinate {
  id: string;
  count: number;
}

/** An event in a few words, as the map's answer has it: this is no event of the market, and its last day is a text. */
export interface RegionInventoryEvent {
  id: string;
  title: string;
  businessName: string;
  advertiserId: string;
  endDate: string;
  rewardPoint: number | null;
}

export interface NearbyCounts {
  events: number;
  shops: number;
  news: number;
}

export interface NearbyMarkersResponse {
  markers: MapMarker[];
  clusters: MapCluster[];
  events: RegionInventoryEvent[];
  counts: NearbyCounts;
  /** How far around the middle they lie. */
  radiusKm: number;
}

/** A type that the app doesn't know yet is drawn as a shop. */
export function resolveMarkerType(row: Row): MarkerType {
  const type = readText(row, 'type');
  if (type) return Object.hasOwn(MAP_MARKER_EMOJI, type) ? (type as MarkerType) : 'shop';
  if (readFlag(row, 'hasEvent')) return 'event';
  if (readFlag(row, 'acceptsLocalCurrency')) return 'local_currency';
  if (readFlag(row, 'isReservationEnabled')) return 'reservation';
  return readText(row, 'markerType') === 'region_news' ? 'region_news' : 'shop';
}

/** "+40P"; nothing for a place without a reward. */
export function formatRewardPointBadge(points: number | null): string | undefined {
  return points !== null && points > 0 ? `+${Math.round(points)}P` : undefined;
}

/** What can't be put on the map is left out. */
const placed = <T>(rows: Row[], read: (row: Row, point: Coordinate) => T): T[] =>
  rows.flatMap((row) => {
    const point = readCoordinate(row);
    return point ? [read(row, point)] : [];
  });

const readMarker = (row: Row, point: Coordinate): MapMarker => ({
  ...point,
  id: readText(row, 'id'),
  type: resolveMarkerType(row),
  title: readText(row, 'title', 'businessName'),
  category: readText(row, 'category', 'categoryName'),
  address: readText(row, 'address'),
  advertiserId: readText(row, 'advertiserId'),
  distanceMeters: readNumber(row, 'distanceMeters'),
  rewardPoint: readNumber(row, 'rewardPoint'),
});

const readInventoryEvent = (row: Row): RegionInventoryEvent => ({
  id: readText(row, 'id', 'eventId'),
  title: readText(row, 'title'),
  businessName: readText(row, 'businessName'),
  advertiserId: readText(row, 'advertiserId'),
  endDate: readText(row, 'endDate'),
  rewardPoint: readNumber(row, 'rewardPoint'),
});

function countByType(markers: MapMarker[]): NearbyCounts {
  const events = markers.filter(({ type }) => type === 'event').length;
  const news = markers.filter(({ type }) => type === 'region_news').length;
  return { events, shops: markers.length - events - news, news };
}

export function readNearbyMarkers(answer: unknown, radiusKm: number): NearbyMarkersResponse {
  const markers = placed(readRows(answer, 'markers'), readMarker);
  const count = (name: keyof NearbyCounts) => readNumber(readRecord(answer, 'counts'), name) ?? 0;
  const counts = { events: count('events'), shops: count('shops'), news: count('news') };
  return {
    markers,
    clusters: placed(readRows(answer, 'clusters'), (row, point) => ({
      ...point,
      id: readText(row, 'id'),
      count: readNumber(row, 'count') ?? 0,
    })),
    events: readRows(answer, 'events').map(readInventoryEvent),
    counts: counts.events || counts.shops || counts.news ? counts : countByType(markers),
    // Some servers look less far than they were asked to.
    radiusKm: readNumber(answer, 'radiusKm') ?? radiusKm,
  };
}

/** The part of the map that the member has moved to. */
export interface MapWindow {
  zoom: number;
  northEastLat: number;
  northEastLng: number;
  southWestLat: number;
  southWestLng: number;
}

export interface NearbySearch extends Partial<MapWindow> {
  lat: number;
  lng: number;
}

export const MAP_FETCH_STAGE = { NEAR: { radiusKm: 2, limit: 100 }, WIDE: { radiusKm: 5, limit: 500 } };
type Stage = (typeof MAP_FETCH_STAGE)['NEAR'];

const TIMEOUT_MS = 15_000;

async function fetchNearbyMapMarkers(search: NearbySearch, stage: Stage): Promise<NearbyMarkersResponse> {
  const fields = Object.entries({ ...search, ...stage, mode: 'town' });
  const query = Object.fromEntries(fields.map(([name, value]) => [name, String(value)]));
  const read = readAtom(tokenState) ? readFromServer : readAsGuest;
  const reply = await read('map/nearby-markers', query, { timeoutMs: TIMEOUT_MS });
  const found = readNearbyMarkers(saidOrFail(reply, 'nearby_markers_failed'), stage.radiusKm);
  console.log('[MAP_MARKERS_CLIENT]', { ...found.counts, markers: found.markers.length, radiusKm: found.radiusKm });
  return found;
}

/**
 * What lies around a point. It shows the near places at once and looks further only where they are few; when that
 * second search fails, the near ones stand.
 */
export async function fetchNearbyMapMarkersStaged(
  search: NearbySearch,
  showNear: (found: NearbyMarkersResponse) => void,
): Promise<NearbyMarkersResponse> {
  const near = await fetchNearbyMapMarkers(search, MAP_FETCH_STAGE.NEAR);
  if (near.markers.length >= MAP_FETCH_STAGE.NEAR.limit) return near;
  showNear(near);
  return fetchNearbyMapMarkers(search, MAP_FETCH_STAGE.WIDE).catch((error) => {
    console.warn('[fetchNearbyMapMarkers] failed', error);
    return near;
  });
}
