import { type FriendRecord, type MemberId, sameMember } from '@/core/records/member';
import { holds } from '@/core/values/holds';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { Person } from '@/platform/contacts';

export interface MessageRecipient {
  id: string;
  name: string;
}

/** The friends to whom the member can write. */
export function memberRecipients(
  friends: readonly FriendRecord[],
  blocked: readonly FriendRecord[],
  myId: MemberId,
): MessageRecipient[] {
  const hidden = new Set(blocked.map(({ mb_id }) => String(mb_id)));
  const shown = friends.filter(({ mb_id }) => mb_id && !sameMember(mb_id, myId) && !hidden.has(String(mb_id)));
  const recipients = shown.map(({ mb_id, mb_nick, mb_name }) => ({
    id: String(mb_id),
    name: mb_nick || mb_name || '퀼로라 친구',
  }));
  return uniqueBy(recipients, ({ id }) => id);
}

const NUMBER = /^\+?\d{7,15}$/;

/** Each number of the address book once, as it is dialled. */
export function phoneRecipients(people: readonly Person[]): MessageRecipient[] {
  const numbers = people.flatMap(({ name, numbers }) =>
    numbers.map((number) => ({ id: number.replace(/[^+\d]/g, ''), name: name || '주소록 친구' })),
  );
  return uniqueBy(
    numbers.filter(({ id }) => NUMBER.test(id)),
    ({ id }) => id,
  );
}

/** Those whose name or number holds what the member typed. */
export const recipientsWith = (search: string, recipients: MessageRecipient[]): MessageRecipient[] =>
  recipients.filter(({ id, name }) => holds(name, search) || holds(id, search.replaceAll('-', '')));
