import { readFlag, readText } from '@/core/values/read';

export const eventIdOf = (row: unknown): string => readText(row, 'rm_id', 'rmId');

/** Notices, gatherings and introductions: what the community tab shows and the reward market doesn't. */
export function isCommunityConsumerEvent(row: unknown): boolean {
  const kind = readText(row, 'eventKind', 'rm_event_kind', 'event_kind').toLowerCase();
  return kind === 'community' || kind === 'general' || readFlag(row, 'rm_is_except_product', 'isExceptProduct');
}
