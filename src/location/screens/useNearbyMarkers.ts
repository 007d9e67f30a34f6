import { useEffect, useRef, useState } from 'react';
import { FORCE_MAP_ONLY_TEST } from '@/core/config/flags';
import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import type { MapSight } from '@/platform/mapView';
import { fetchNearbyMapMarkersStaged, type MapWindow, type NearbyMarkersResponse } from '../nearbyMarkers';

const NOTHING: NearbyMarkersResponse = {
  markers: [],
  clusters: [],
  events: [],
  counts: { events: 0, shops: 0, news: 0 },
};

const windowOf = ({ zoom, north, east, south, west }: MapSight): MapWindow => ({
  zoom: Math.round(zoom),
  northEastLat: north,
  northEastLng: east,
  southWestLat: south,
  southWestLng: west,
});

/** What lies around a town, and around whatever the member moves the map to. `nearby` is null while nobody knows. */
export function useNearbyMarkers(center: Coordinate | null) {
  const [nearby, setNearby] = useState<NearbyMarkersResponse | null>(null);
  const [isLoading, setLoading] = useState(false);
  const latest = useRef(0);

  const load = async ({ latitude, longitude }: Coordinate, window?: MapWindow) => {
    latest.current += 1;
    const request = latest.current;
    const isLatest = () => request === latest.current;
    if (FORCE_MAP_ONLY_TEST) return setNearby(NOTHING);
    setLoading(true);
    try {
      await fetchNearbyMapMarkersStaged({ lat: latitude, lng: longitude, ...window }, (found) => {
        if (isLatest()) setNearby(found);
      });
    } catch (error) {
      console.warn('[RegionSelect] map markers load failed', messageOf(error));
      // The last answer told of another place.
      if (isLatest()) setNearby(null);
    }
    if (isLatest()) setLoading(false);
  };

  useEffect(() => {
    if (center) load(center);
    return () => {
      latest.current += 1;
    };
  }, [center?.latitude, center?.longitude]);

  return { nearby, isLoading, lookAround: (sight: MapSight) => load(sight, windowOf(sight)) };
}
