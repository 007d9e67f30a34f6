import type { Coordinate } from '@/core/records/place';
import type { Call } from './call';

export type CSReverseGeocodingNaver = Coordinate;

export interface SCReverseGeocodingNaver {
  adress: string;
}

export type CSSetLocation = Coordinate;

export interface SCSearchPostalAddress {
  addresses: { address: string; building: string }[];
}

/** One place on the map, or several that lie too close to each other. */
interface MarkerRow extends Coordinate {
  id: string;
  title: string;
}

export interface SCNearbyMarkers {
  stage: string;
  markers: MarkerRow[];
  clusters: (MarkerRow & { count: number })[];
  events: object[];
  counts: { events: number; shops: number; news: number };
}

interface LocationCalls {
  searchPostalAddress: Call<{ keyword: string }, SCSearchPostalAddress>;
  'map/nearby-markers': Call<object, SCNearbyMarkers>;
  reverseGeocodingNaver: Call<CSReverseGeocodingNaver, SCReverseGeocodingNaver>;
  geocodingNaver: Call<{ address: string }, { x: number | string; y: number | string }>;
  setLocation: Call<CSSetLocation>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends LocationCalls {}
}
