import type { DocumentPicker, PickedDocument } from './documentPicker';

/** What the member picks next. */
export const cabinet = { document: null as PickedDocument | null };

export const documentPicker: DocumentPicker = { pick: async () => cabinet.document };
