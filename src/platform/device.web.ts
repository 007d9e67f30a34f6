import type { DeviceFacts } from './device';

/** Browsers keep the device to themselves. */
export const device: DeviceFacts = { model: null, osVersion: null };
