import * as Location from 'expo-location';
import { answerTo } from './question';

export interface Position {
  latitude: number;
  longitude: number;
}

export type Accuracy = 'Low' | 'Balanced' | 'High' | 'Highest';

export interface LocationPermission {
  status: 'granted' | 'denied' | 'undetermined';
}

export interface LocationService {
  permission(): Promise<LocationPermission>;
  /** Shows the system's question where it may still be asked. */
  requestPermission(): Promise<LocationPermission>;
  /** Asks the member to switch the phone's location on where it is off. It may stay off: nothing fails here. */
  switchOn(): Promise<void>;
  /** A fix that somebody has already got, at most so old; null when there is none. */
  lastKnown(maxAgeMs: number): Promise<Position | null>;
  /** A new fix. It may take for ever: the caller sets the limit. */
  current(accuracy: Accuracy): Promise<Position>;
}

const pointOf = ({ coords }: Location.LocationObject): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
});

export const locationService: LocationService = {
  permission: async () => ({ status: (await Location.getForegroundPermissionsAsync()).status }),
  requestPermission: async () => ({ status: (await answerTo(Location.requestForegroundPermissionsAsync())).status }),
  switchOn: () => answerTo(Location.enableNetworkProviderAsync()).catch(() => {}),
  lastKnown: async (maxAge) => {
    const fix = await Location.getLastKnownPositionAsync({ maxAge });
    return fix && pointOf(fix);
  },
  async current(accuracy) {
    const options = { accuracy: Location.Accuracy[accuracy], mayShowUserSettingsDialog: false };
    return pointOf(await Location.getCurrentPositionAsync(options));
  },
};
