import type { MemberId } from '@/core/records/member';
import { type Row, readRecord, readText, textOf } from '@/core/values/read';

/**
 * Whether what the server says of an advertiser is about this member. A server that names no owner speaks of whoever has
 * asked: its own number of the advertiser tells nothing.
 */
export function isOwnRecord(record: Row, memberId: MemberId | null): boolean {
  const owner = readText(record, 'ownerId') || readText(readRecord(record, 'advertiserInfo'), 'ownerId');
  return owner === '' || owner === textOf(memberId);
}
