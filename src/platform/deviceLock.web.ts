import type { DeviceLock } from './deviceLock';

/** A page can't ask the device who holds it. */
export const deviceLock: DeviceLock = {
  isSetUp: async () => false,
  marks: async () => [],
  authenticate: async () => ({ success: false, error: 'not_available' }),
};
