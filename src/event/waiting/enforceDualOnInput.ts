import { createDualContent, ELECTION_FIELD_LIMITS, type ElectionField } from '../summaries';

/** The same for a text that is being typed, which may be longer than what is kept of it. */
export const enforceDualOnInput = (text: string, field: ElectionField = 'generic') => ({
  ...createDualContent(text, field),
  exceeded: text.trim().length > ELECTION_FIELD_LIMITS[field].full,
});
