import {
  getAdvertisingIdAsync,
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { answerTo } from './question';

/** Whether the member allows the app to recognise the phone across apps. Android doesn't ask and says yes. */
export const isTrackingAllowed = async (): Promise<boolean> => (await getTrackingPermissionsAsync()).granted;

export const askForTracking = async (): Promise<boolean> => (await answerTo(requestTrackingPermissionsAsync())).granted;

/** By which partners recognise the phone; undefined where it gives none. */
export const advertisingId = async (): Promise<string | undefined> => {
  const id = await getAdvertisingIdAsync().catch(() => null);
  // A member who has deleted their advertising id has one of zeros, like everybody else who did: partners would take
  // them all for one phone.
  return id && /[^0-]/.test(id) ? id : undefined;
};
