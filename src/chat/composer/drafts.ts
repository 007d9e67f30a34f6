/*
 * Holds unsent texts for the session and hands out each room's in the shape of `useState`.
 */
import { useAtomValue } from '@/core/atoms/hooks';
import { atom, writeAtom } from '@/core/atoms/store';
import type { Topic } from '@/core/records/chat';

/** What is written and not sent yet, by its room. */
const draftsState = atom<Record<Topic, string>>({ key: 'draftsState', lasts: 'session', default: {} });

/**
 * Writing copies the latest drafts and replaces one room's, so the others stay.
 */
export function useDraft(topic: Topic): [text: string, setText: (text: string) => void] {
  const text = useAtomValue(draftsState)[topic] ?? '';
  return [text, (written) => writeAtom(draftsState, (drafts) => ({ ...drafts, [topic]: written }))];
}
