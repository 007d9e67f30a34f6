import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import type { FriendRecord, MemberId } from '@/core/records/member';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { ReplyOf } from '@/core/wire/rules';
import { contacts } from '@/platform/contacts';
import { visibleMemberFriends } from './visibleFriends';

const MOBILE = /^01[016789]\d{7,8}$/;

/** A number as the address book has it, as the server knows it; null for one that no member can have. */
export function normalizeContactMobile(number: unknown): string | null {
  // From abroad one also dials 0082.
  const dialled = normalizePhone(String(number ?? '').replace(/^\s*00(?=\s*82)/, '+'));
  return MOBILE.test(dialled) ? dialled : null;
}

export const contactMobileNumbers = (numbers: readonly unknown[]): string[] => [
  ...new Set(numbers.flatMap((number) => normalizeContactMobile(number) ?? [])),
];

export interface FoundFriends {
  friends: FriendRecord[];
  /** Members who stand in the address book and are no friends yet. */
  candidates: FriendRecord[];
}

const NUMBERS_AT_ONCE = 200;

/** What the server says of friends and candidates. One that names either of them not at all can't recommend anybody. */
function listsOf(reply: ReplyOf<'loadFriendList'>, failure: string) {
  const { friends, candidates, ...lists } = saidOrFail(reply, failure);
  if (!friends || !candidates) throw new Error(failure);
  return { ...lists, friends, candidates };
}

/** The lists as the server keeps them: an answer that doesn't say so proves nothing. */
export async function readBackFriends(myId: MemberId): Promise<FoundFriends> {
  const told = listsOf(await callServer('loadFriendList', { myId }), 'FRIEND_READBACK_FAILED');
  if (!told.areSaved) throw new Error('FRIEND_READBACK_FAILED');
  const friends = visibleMemberFriends(told.friends, myId, told.blocked);
  const known = new Set(friends.map(({ mb_id }) => String(mb_id)));
  const candidates = visibleMemberFriends(told.candidates, myId, told.blocked);
  return { friends, candidates: candidates.filter(({ mb_id }) => !known.has(String(mb_id))) };
}

interface Discovery {
  myId: MemberId;
  /** Whether the member still wants to know; asked after every wait. */
  isCurrent: () => boolean;
  /** Hears of the members found so far. */
  onCandidates: (candidates: FriendRecord[]) => void;
}

/** Compares the numbers of the address book with the server's members. Null when the answer isn't wanted any more. */
export async function discoverContactFriends({
  myId,
  isCurrent,
  onCandidates,
}: Discovery): Promise<FoundFriends | null> {
  // No number leaves the phone for a server that makes nothing of it.
  listsOf(await callServer('loadFriendList', { myId }), 'FRIEND_RECOMMENDATION_UNSUPPORTED');
  if (!isCurrent()) return null;
  const numbers = contactMobileNumbers(await contacts.phoneNumbers());
  let candidates: FriendRecord[] = [];
  // Without any number the server still says whom it knows from before.
  for (let start = 0; start < Math.max(numbers.length, 1); start += NUMBERS_AT_ONCE) {
    if (!isCurrent()) return null;
    const some = numbers.slice(start, start + NUMBERS_AT_ONCE);
    const reply = await callServer('syncFriend', { myId, autoAddConsent: true, numbers: some });
    if (!isCurrent()) return null;
    const told = listsOf(reply, 'FRIEND_SYNC_INVALID');
    candidates = visibleMemberFriends([...candidates, ...told.candidates], myId, told.blocked);
    onCandidates(candidates);
  }
  const found = await readBackFriends(myId);
  return isCurrent() ? found : null;
}
