import type { Microphone } from './microphone';

/** A test puts in what the device can do. */
export const microphone: Microphone = { record: null, recognize: null };
