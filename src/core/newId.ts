import { randomUuid } from '@/platform/randomUuid';

/** An id that is never made twice. The prefix tells what it names where the device can't make a UUID. */
export const newId = (prefix: string): string =>
  randomUuid() ?? `${prefix}_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;
