import type { DeviceLock } from './deviceLock';

/** A web page can't use the device's fingerprint or PIN. */
export const deviceLock: DeviceLock = {
  isSetUp: async () => false,
  marks: async () => [],
  authenticate: async () => ({ success: false, error: 'not_available' }),
};
