import { PUSH_PROJECT_ID } from '@/core/config/push';
import { loadDeviceUuid } from '@/core/storage/deviceUuid';
import { messageOf } from '@/core/values/messageOf';
import { device } from '@/platform/device';
import { notificationService } from '@/platform/push';

/** What the server notes of the phone on which somebody signs up. */
export interface DeviceInfo {
  deviceModel: string;
  osVersion: string;
  deviceUuid: string;
  /** Null when the member wants no pushes, or none can arrive. */
  fcmToken: string | null;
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
