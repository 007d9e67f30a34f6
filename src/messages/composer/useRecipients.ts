import { useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { blockListState, friendListState } from '@/core/atoms/member';
import type { MemberId } from '@/core/records/member';
import type { MessageSendMode } from '../messageDraft';
import type { BegunBroadcast } from './begunBroadcasts';
import { memberRecipients, recipientsWith } from './recipients';
import { usePhoneBook } from './usePhoneBook';

/**
 * How a message leaves, who can get it that way, and whom its writer picks among them. Once it has begun to go out, they
 * stay.
 */
export function useRecipients(myId: MemberId, begun: BegunBroadcast | null, onProblem: (text: string) => void) {
  const [ownMode, setMode] = useState<MessageSendMode>('member');
  const [ownSelected, select] = useState<string[]>([]);
  const [search, setSearch] = useState('');
  const phoneBook = usePhoneBook(onProblem);
  const members = memberRecipients(useAtomValue(friendListState), useAtomValue(blockListState), myId);

  const mode = begun ? 'member' : ownMode;
  const selected = begun?.recipientIds ?? ownSelected;
  const candidates = mode === 'sms' ? phoneBook.people : members;
  const candidateIds = new Set(candidates.map(({ id }) => id));

  const forgetPhoneBook = () => {
    phoneBook.forget();
    setSearch('');
  };
  return {
    mode,
    members,
    candidates,
    search,
    setSearch,
    found: recipientsWith(search, candidates),
    selected,
    select,
    /** Before it begins: without those who are no friends any more, or were blocked after they had been picked. */
    recipientIds: begun ? selected : selected.filter((id) => candidateIds.has(id)),
    changeMode(chosen: MessageSendMode) {
      setMode(chosen);
      select([]);
      forgetPhoneBook();
      if (chosen === 'sms') phoneBook.load();
    },
    /** The address book is kept no longer than the composer is open, and neither is what was picked in it. */
    leave() {
      forgetPhoneBook();
      if (mode === 'sms') select([]);
    },
  };
}
