import * as Device from 'expo-device';
import { Platform } from 'react-native';

export interface DeviceFacts {
  /** Such as "SM-S911N", or the name that its owner gave it; null where neither is known. */
  model: string | null;
  /** On Android the number of the API level. */
  osVersion: string | null;
}

export const device: DeviceFacts = {
  model: Device.modelName || Device.deviceName,
  osVersion: String(Platform.Version),
};
