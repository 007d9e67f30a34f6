export interface Coordinate {
  latitude: number;
  longitude: number;
}

export type RegionMode = 'town' | 'nationwide';
