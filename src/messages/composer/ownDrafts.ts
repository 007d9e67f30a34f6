import { useAtomValue } from '@/core/atoms/hooks';
import { atom, writeAtom } from '@/core/atoms/store';
import { type Draft, EMPTY_DRAFT } from './draft';

/** What is written and not sent yet, by what its composer opens with. The tab that holds it may close meanwhile. */
const ownDraftsState = atom<Record<string, Draft>>({ key: 'ownDraftsState', lasts: 'session', default: {} });

export function useOwnDraft(place: string): [draft: Draft, setDraft: (draft: Draft) => void] {
  const draft = useAtomValue(ownDraftsState)[place] ?? EMPTY_DRAFT;
  return [draft, (written) => writeAtom(ownDraftsState, (drafts) => ({ ...drafts, [place]: written }))];
}
