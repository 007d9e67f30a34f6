import type { MemberId } from '@/core/records/member';
import { type Row, readRecord, readText, textOf } from '@/core/values/read';
import type { ReplyOf } from '@/core/wire/rules';

/**
 * Whether what the server says of an advertiser is about this member. A server that names no owner speaks of whoever has
 * asked: its own number of the advertiser tells nothing.
 */
export function isOwnRecord(record: Row, memberId: MemberId | null): boolean {
  const owner = readText(record, 'ownerId') || readText(readRecord(record, 'advertiserInfo'), 'ownerId');
  return owner === '' || owner === textOf(memberId);
}

/** Whether the server has called the member the owner of a shop. */
export const isShopOwner = (reply: ReplyOf<'isSignAdvertiser'>, memberId: MemberId | null): boolean =>
  reply.is === 'done' && reply.said.session.isAdvertiser && isOwnRecord(reply.said.record, memberId);
