export interface Coordinate {
  latitude: number;
  longitude: number;
}

export type RegionMode = 'town' | 'nationwide';

/** Where the member browses, as it is kept for the next start. The misspelt field is what older versions stored. */
export interface EventLocation {
  adress: string;
  coordinate: Coordinate | null;
  regionMode?: RegionMode;
  sdName?: string;
  sggName?: string;
  emdName?: string;
}
