import { randomUuid } from '@/platform/randomUuid';

/** Nobody else makes the same one. The prefix tells what it names, where the device has no better way. */
export const newId = (prefix: string): string =>
  randomUuid() ?? `${prefix}_${Date.now()}_${Math.random().toString(36).slice(2, 11)}`;
