/*
 * Loads the markers around a point and keeps the last answer, a loading flag and the search that
 * failed. A new centre starts a search by itself, and `lookAround` starts one for the window that
 * the map shows; both run through `load`. A failure clears the answer and stores the search, which
 * `askAgain` then repeats as it was, window included.
 */
import { useEffect, useState } from 'react';
import { FORCE_MAP_ONLY_TEST } from '@/core/config/flags';
import { useAskInFront, useLoader } from '@/core/loading';
import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import type { MapSight } from '@/platform/mapView';
import { fetchNearbyMapMarkersStaged, type MapWindow, type NearbyMarkersResponse } from '../nearbyMarkers';

/**
 * A known answer with nothing in it, unlike null, which means that no answer is at hand.
 */
const NOTHING: NearbyMarkersResponse = {
  markers: [],
  clusters: [],
  events: [],
  counts: { events: 0, shops: 0, news: 0 },
  radiusKm: 0,
};

/**
 * The zoom is rounded to a whole number: 14.4 asks for 14, and 14.6 for 15.
 */
const windowOf = ({ zoom, north, east, south, west }: MapSight): MapWindow => ({
  zoom: Math.round(zoom),
  northEastLat: north,
  northEastLng: east,
  southWestLat: south,
  southWestLng: west,
});

interface Search {
  point: Coordinate;
  window?: MapWindow;
}

/** What lies around a town, and around whatever the member moves the map to. `nearby` is null while nobody knows. */
export function useNearbyMarkers(center: Coordinate | null) {
  const [nearby, setNearby] = useState<NearbyMarkersResponse | null>(null);
  const [isLoading, setLoading] = useState(false);
  /** What got no answer, and waits to be asked again. */
  const [failed, setFailed] = useState<Search | null>(null);
  const loader = useLoader(setNearby);

  // With `isSeen` false a repeat runs quietly: the loading flag is not raised, and the failure
  // stays on show until an answer comes.
  const load = async (asked: Search, isSeen = true) => {
    if (FORCE_MAP_ONLY_TEST) return setNearby(NOTHING);
    const { latitude, longitude } = asked.point;
    const search = { lat: latitude, lng: longitude, ...asked.window };
    if (isSeen) {
      setLoading(true);
      setFailed(null);
    }
    try {
      await loader.load(JSON.stringify(search), (early) => fetchNearbyMapMarkersStaged(search, early));
      setFailed(null);
    } catch (error) {
      console.warn('[RegionSelect] map markers load failed', messageOf(error));
      // The last answer told of another place.
      setNearby(null);
      setFailed(asked);
    }
    setLoading(false);
  };

  // The two numbers are compared and not the object, so a new `center` at the same place does not
  // search again.
  useEffect(() => {
    if (center) void load({ point: center });
  }, [center?.latitude, center?.longitude]);

  const askAgain = (isSeen = true) => {
    if (failed) void load(failed, isSeen);
  };
  useAskInFront('failed', askAgain);

  return {
    nearby,
    isLoading,
    hasFailed: failed !== null,
    // The wrapper keeps whatever a caller passes, such as a press event, from being taken for
    // `isSeen`.
    askAgain: () => askAgain(),
    lookAround: (sight: MapSight) => load({ point: sight, window: windowOf(sight) }),
  };
}
