import type { MarkerRow, RegionInventoryRow, SCNearbyMarkers } from '../../src/core/wire/rest/location.ts';
import type { StoredEvent } from '../records/events.ts';
import { metresBetween, type Point } from '../records/places.ts';
import { SHOPS } from './shops.ts';

interface Search {
  from: Point;
  radiusKm: number;
  limit: number;
  /** At zoom 0 the world is 256 units wide. */
  zoom: number;
}

/** How far two markers must be apart not to cover each other. */
const MARKER_UNITS = 50;
const EQUATOR_M = 40_075_000;

const lastDay = (event: StoredEvent) => {
  const [, month, day] = event.endDate.split('-').map(Number);
  return `${month}월 ${day}일까지`;
};

/** A business stands on the map once, however many events it runs. */
function placesOf(events: StoredEvent[]): MarkerRow[] {
  const businesses = new Map(events.map((event) => [event.communityType ? event.rmId : event.ownerId, event]));
  return [...businesses.values()].map(
    (event): MarkerRow => ({
      id: `event-${event.rmId}`,
      title: event.communityType ? event.title : event.businessName,
      hasEvent: !event.communityType,
      markerType: event.communityType ? 'region_news' : undefined,
      category: event.communityType ? '동네 소식' : '이벤트 진행 중',
      latitude: event.latitude,
      longitude: event.longitude,
      address: event.adress,
      advertiserId: event.ownerId,
      rewardPoint: event.rewardPoint,
    }),
  );
}

const shopPlaces: MarkerRow[] = SHOPS.map(
  (shop, index): MarkerRow => ({
    id: shop.id,
    title: shop.name,
    category: shop.trade.minor[1],
    latitude: shop.latitude,
    longitude: shop.longitude,
    address: shop.roadAddress,
    acceptsLocalCurrency: shop.localCurrencyRate > 0,
    isReservationEnabled: index % 9 === 4,
  }),
);

/** Gathers what would lie on top of each other around the first that comes. */
function gather(places: MarkerRow[], { from, zoom }: Search): MarkerRow[][] {
  const metresToUnit = (EQUATOR_M * Math.cos((from.latitude * Math.PI) / 180)) / (256 * 2 ** zoom);
  const groups: MarkerRow[][] = [];
  for (const place of places) {
    const near = groups.find(([first]) => first && metresBetween(first, place) < MARKER_UNITS * metresToUnit);
    if (near) near.push(place);
    else groups.push([place]);
  }
  return groups;
}

export function mapAround(search: Search, running: StoredEvent[]): SCNearbyMarkers {
  const isNear = (place: Point) => metresBetween(search.from, place) <= search.radiusKm * 1000;
  const events = running.filter(isNear);
  const hosts = placesOf(events);
  const hostNames = new Set(hosts.map(({ title }) => title));
  const shops = shopPlaces.filter((shop) => isNear(shop) && !hostNames.has(shop.title));
  const groups = gather([...hosts, ...shops], search).slice(0, search.limit);
  // An event keeps its marker: what stands around it shows when the member comes closer.
  const isCluster = ([first, ...others]: MarkerRow[]) => others.length > 0 && !hosts.includes(first as MarkerRow);
  const news = events.filter(({ communityType }) => communityType);
  return {
    stage: search.radiusKm > 2 ? 'wide' : 'near',
    markers: groups
      .filter((group) => !isCluster(group))
      .flatMap(([place]) => (place ? { ...place, distanceMeters: metresBetween(search.from, place) } : [])),
    clusters: groups
      .filter(isCluster)
      .flatMap(([place, ...others]) => (place ? { ...place, id: `near-${place.id}`, count: others.length + 1 } : [])),
    events: events
      .filter(({ communityType }) => !communityType)
      .toSorted((one, other) => metresBetween(search.from, one) - metresBetween(search.from, other))
      .map(
        (event): RegionInventoryRow => ({
          id: event.rmId,
          title: event.title,
          businessName: event.businessName,
          advertiserId: event.ownerId,
          rewardPoint: event.rewardPoint,
          endDate: lastDay(event),
        }),
      ),
    counts: { events: events.length - news.length, shops: SHOPS.filter(isNear).length, news: news.length },
  };
}
