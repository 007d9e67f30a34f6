import { textOf } from '@/core/values/read';

/** Pictures that stand for "no picture yet" somewhere else, and one event's that never loads. */
const BLOCKED = /nec_default|default_candidate|placeholder|null\.jpg|app_push_icon|1779495084/i;

export function isBlockedElectionFallback(address: unknown): boolean {
  const text = textOf(address);
  return !text || BLOCKED.test(text);
}

export const filterElectionPhotoUrls = (addresses: readonly unknown[]): string[] =>
  addresses.filter((address) => !isBlockedElectionFallback(address)).map(textOf);
