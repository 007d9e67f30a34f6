import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { textOf } from '@/core/values/read';
import { answersIn, anySuccess, byStatus, mustList, type RulesOf, says } from '../reply';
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
export interface MarkerRow extends Coordinate {
  id: string;
  title: string;
  category?: string;
  address?: string;
  advertiserId?: MemberId;
  distanceMeters?: number;
  /** What a visit pays. */
  rewardPoint?: number;
  /** What there is at the place; the first that is set decides on its look. */
  hasEvent?: boolean;
  acceptsLocalCurrency?: boolean;
  isReservationEnabled?: boolean;
  /** "region_news" for news of the neighbourhood. */
  markerType?: string;
}

/** An event of the town in a few words, for the strip beneath the map. */
export interface RegionInventoryRow {
  id: EventId;
  title: string;
  businessName: string;
  advertiserId: MemberId;
  /** In words, as it is shown: "3월 31일까지". */
  endDate: string;
  rewardPoint: number;
}

export interface SCNearbyMarkers {
  stage: string;
  markers: MarkerRow[];
  clusters: (MarkerRow & { count: number })[];
  events: RegionInventoryRow[];
  counts: { events: number; shops: number; news: number };
  /** How far it has looked, which may be less than it was asked to. */
  radiusKm?: number;
}

interface LocationCalls {
  searchPostalAddress: Call<{ keyword: string }, SCSearchPostalAddress>;
  'map/nearby-markers': Call<object, SCNearbyMarkers>;
  reverseGeocodingNaver: Call<CSReverseGeocodingNaver, SCReverseGeocodingNaver>;
  geocodingNaver: Call<{ address: string }, { x: number | string; y: number | string }>;
  setLocation: Call<CSSetLocation>;
}

export const locationRules = {
  searchPostalAddress: answersIn(['addresses'], mustList<SCSearchPostalAddress['addresses'][number]>('addresses')),
  'map/nearby-markers': (answer) => says((found) => found)(anySuccess(answer)),
  // Nobody lives at some points: their address is empty, or the server knows none.
  reverseGeocodingNaver: answersIn(
    ['adress'],
    says(({ adress }) => (typeof adress === 'string' ? textOf(adress) : undefined), { 404: 'nowhere' }),
  ),
  geocodingNaver: says((point) => point, { 404: 'nowhere' }),
  setLocation: byStatus(),
} satisfies RulesOf<LocationCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends LocationCalls {}
}
