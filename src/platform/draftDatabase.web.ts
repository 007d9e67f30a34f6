/*
 * Gives null where the runtime has no IndexedDB; `typeof` asks without a ReferenceError.
 */
import type { DraftDatabase } from './draftDatabase';
import { IndexedStore } from './indexedStore.web';

export const draftDatabase: DraftDatabase | null =
  typeof indexedDB === 'undefined' ? null : new IndexedStore('quillora-event-drafts', 'drafts');
