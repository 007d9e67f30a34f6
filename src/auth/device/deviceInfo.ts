import { PUSH_PROJECT_ID } from '@/core/config/push';
import { KEYS } from '@/core/storage/keys';
import { loadText, saveText } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { device } from '@/platform/device';
import { installationId } from '@/platform/installation';
import { notificationService } from '@/platform/push';

/** What the server notes of the phone on which somebody signs up. */
export interface DeviceInfo {
  deviceModel: string;
  osVersion: string;
  deviceUuid: string;
  /** Null when the member wants no pushes, or none can arrive. */
  fcmToken: string | null;
}

const isUsable = (id: string | null): id is string => Boolean(id) && id !== 'unknown';

const makeId = () => `quillora_${Date.now().toString(36)}_${Math.random().toString(36).slice(2)}`;

/** The same at every start: the phone's own id where it has one, else one that is made once and stored. */
export async function loadDeviceUuid(): Promise<string> {
  const own = await installationId().catch(() => null);
  if (isUsable(own)) return own;
  const made = makeId();
  try {
    const stored = await loadText(KEYS.deviceUuid);
    if (isUsable(stored)) return stored;
    await saveText(KEYS.deviceUuid, made);
  } catch (error) {
    console.log('[getDeviceInfo]', messageOf(error));
  }
  return made;
}

async function loadPushToken(): Promise<string | null> {
  try {
    const known = await notificationService.getNotificationPermission();
    const { status } = known.status === 'granted' ? known : await notificationService.requestNotificationPermission();
    if (status !== 'granted') return null;
    return (await notificationService.getProjectPushToken({ projectId: PUSH_PROJECT_ID })).data || null;
  } catch (error) {
    console.log('[getDeviceInfo]', messageOf(error));
    return null;
  }
}

/** Never fails; it may ask the member to allow pushes. */
export const getDeviceInfo = async (): Promise<DeviceInfo> => ({
  deviceModel: device.model || 'Unknown',
  osVersion: device.osVersion || 'Unknown',
  deviceUuid: await loadDeviceUuid(),
  fcmToken: await loadPushToken(),
});
