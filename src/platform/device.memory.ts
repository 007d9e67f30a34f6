/*
 * Constant device facts, the same whatever machine the code runs on.
 */
import type { DeviceFacts } from './device';

export const device: DeviceFacts = { model: 'SM-S911N', osVersion: '35' };
