/*
 * Answers for the member's position through the browser's geolocation, whose callbacks locate
 * turns into a promise. The permission request, the remembered fix and the new fix all go through
 * it, and differ in their options and in what they make of a failure.
 */
import type { LocationPermission, LocationService, Position } from './location';

const locate = (options: PositionOptions): Promise<Position> =>
  new Promise((resolve, reject) => {
    if (!globalThis.navigator?.geolocation) return reject(new Error('no geolocation in this browser'));
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      reject,
      options,
    );
  });

/**
 * Code 1 is the refusal. An unavailable position (2) or a timeout (3) still lets requestPermission
 * answer 'granted'.
 */
const isRefusal = (error: unknown) => (error as GeolocationPositionError).code === 1;

async function permission(): Promise<LocationPermission> {
  if (!globalThis.navigator?.geolocation) return { status: 'denied' };
  // Without the permissions API, or when the query fails, the answer is 'undetermined', so
  // requestPermission goes on to ask.
  const answer = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
  return { status: !answer || answer.state === 'prompt' ? 'undetermined' : answer.state };
}

export const locationService: LocationService = {
  permission,
  async requestPermission() {
    const { status } = await permission();
    if (status !== 'undetermined') return { status };
    // A browser asks its question only when a page wants a position.
    return locate({ maximumAge: Number.POSITIVE_INFINITY }).then(
      () => ({ status: 'granted' }),
      (error) => ({ status: isRefusal(error) ? 'denied' : 'granted' }),
    );
  },
  switchOn: async () => {},
  // Without time for a new fix the browser answers from what it remembers, or not at all.
  lastKnown: (maximumAge) => locate({ maximumAge, timeout: 0 }).catch(() => null),
  current: (accuracy) => locate({ maximumAge: 0, enableHighAccuracy: accuracy === 'High' || accuracy === 'Highest' }),
};
