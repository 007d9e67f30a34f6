import { LONGEST_MESSAGE } from '@/core/chat/messageContent';
import type { MemberId } from '@/core/records/member';
import { isRow } from '@/core/values/read';
import { uniqueBy } from '@/core/values/uniqueBy';

/** A sentence that the member keeps for the next time. */
export interface MessageFavorite {
  id: string;
  label: string;
  body: string;
}

const MOST = 12;
const LONGEST_LABEL = 30;
const UNNAMED = '저장한 문장';

export const messageFavoritesKey = (memberId?: MemberId | null): string =>
  `quillora:message-favorites:${memberId || 'guest'}`;

const asText = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '';

/** What is stored, without the entries that hold nothing or stand there twice. */
export function normalizeMessageFavorites(stored: unknown): MessageFavorite[] {
  const entries = Array.isArray(stored) ? stored.filter(isRow) : [];
  const read = entries.map(({ id, label, body }) => ({
    id: asText(id),
    label: (asText(label) || UNNAMED).slice(0, LONGEST_LABEL),
    body: asText(body).trim(),
  }));
  const usable = read.filter(({ body }) => body && body.length <= LONGEST_MESSAGE);
  return uniqueBy(usable, ({ body }) => body).slice(0, MOST);
}

/** What a text is called by: its first line. */
export const labelOf = (text: string): string => (text.trim().split(/\r?\n/)[0] ?? '').slice(0, LONGEST_LABEL);

/** Puts the sentence first. A blank one fails with EMPTY_FAVORITE. */
export function addMessageFavorite(list: unknown, sentence: string, label = ''): MessageFavorite[] {
  const body = sentence.trim().slice(0, LONGEST_MESSAGE);
  if (!body) throw new Error('EMPTY_FAVORITE');
  const added = { id: `favorite-${Date.now()}`, label: label || labelOf(body), body };
  return normalizeMessageFavorites([added, ...normalizeMessageFavorites(list)]);
}
