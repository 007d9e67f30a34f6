import { loadOutdatedLists } from '@/chat/serverLists';
import { useAskOnReturn } from '@/core/loading';

/** Whenever the member comes to see their friends or rooms, what the server didn't tell last time is asked for again. */
export function useOutdatedLists(): void {
  useAskOnReturn('lists', () => void loadOutdatedLists());
}
