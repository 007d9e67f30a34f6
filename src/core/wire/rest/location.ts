import type { Coordinate } from '@/core/records/place';
import type { Call } from './call';

export type CSReverseGeocodingNaver = Coordinate;

export interface SCReverseGeocodingNaver {
  adress: string;
}

export type CSSetLocation = Coordinate;

export interface LocationCalls {
  reverseGeocodingNaver: Call<CSReverseGeocodingNaver, SCReverseGeocodingNaver>;
  geocodingNaver: Call<{ address: string }, { x: number | string; y: number | string }>;
  setLocation: Call<CSSetLocation>;
}
