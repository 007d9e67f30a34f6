import * as Application from 'expo-application';
import { Platform } from 'react-native';

/** What tells this phone's copy of the app from all others; null where nothing does. */
export const installationId = async (): Promise<string | null> =>
  Platform.OS === 'android' ? Application.getAndroidId() : Application.getIosIdForVendorAsync();
