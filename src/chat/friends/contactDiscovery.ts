import { askQuietly } from '@/core/http/askQuietly';
import type { FriendRecord, MemberId } from '@/core/records/member';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { readNumber } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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

/** The lists as the server keeps them: an answer that doesn't say so proves nothing. */
export async function readBackFriends(myId: MemberId): Promise<FoundFriends> {
  const { status, data } = await askQuietly('loadFriendList', { myId });
  const revision = readNumber(data, 'revision') ?? 0;
  const isConfirmed = data?.saved === true && Number.isInteger(revision) && revision >= 1;
  if (status !== httpStatusCode.SUCCESS || !isConfirmed) throw new Error('FRIEND_READBACK_FAILED');
  const friends = visibleMemberFriends(data.friendList, myId, data.blockFriendList);
  const known = new Set(friends.map(({ mb_id }) => String(mb_id)));
  const candidates = visibleMemberFriends(data.candidateList, myId, data.blockFriendList);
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
  const numbers = contactMobileNumbers(await contacts.phoneNumbers());
  let candidates: FriendRecord[] = [];
  // Without any number the server still says whom it knows from before.
  for (let start = 0; start < Math.max(numbers.length, 1); start += NUMBERS_AT_ONCE) {
    if (!isCurrent()) return null;
    const some = numbers.slice(start, start + NUMBERS_AT_ONCE);
    const { status, data } = await askQuietly('syncFriend', { myId, autoAddConsent: true, numbers: some });
    if (!isCurrent()) return null;
    if (status !== httpStatusCode.SUCCESS || !Array.isArray(data?.candidateList))
      throw new Error('FRIEND_SYNC_INVALID');
    candidates = visibleMemberFriends([...candidates, ...data.candidateList], myId, data.blockFriendList);
    onCandidates(candidates);
  }
  const found = await readBackFriends(myId);
  return isCurrent() ? found : null;
}
