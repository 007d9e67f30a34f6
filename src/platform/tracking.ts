import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Whether the member allows the app to recognise the phone across apps. Android doesn't ask and says yes. */
export const isTrackingAllowed = async (): Promise<boolean> => (await getTrackingPermissionsAsync()).granted;

export const askForTracking = async (): Promise<boolean> => (await requestTrackingPermissionsAsync()).granted;
