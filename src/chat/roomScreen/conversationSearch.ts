import type { ChatMessage } from '@/core/records/chat';

export interface ConversationSearch {
  text: string;
  /** The ids of the messages that hold the text, the newest first. */
  hits: string[];
  /** The place among them of the one that is shown. */
  current: number;
}

export const NO_SEARCH: ConversationSearch = { text: '', hits: [], current: 0 };

const findChats = (chats: ChatMessage[], text: string): string[] =>
  text ? chats.filter(({ chatting }) => chatting?.includes(text)).map(({ chatId }) => chatId) : [];

/** Without a hit what was found before stays. */
export function searchFor(search: ConversationSearch, chats: ChatMessage[], text: string): ConversationSearch {
  const hits = findChats(chats, text);
  return hits.length > 0 ? { text, hits, current: 0 } : { ...search, text: text || search.text };
}

export const addOlder = (search: ConversationSearch, older: ChatMessage[]): ConversationSearch => ({
  ...search,
  hits: [...search.hits, ...findChats(older, search.text)],
});

/** One step towards older hits, or back with -1. */
export function moveHit(search: ConversationSearch, step: 1 | -1): ConversationSearch {
  const current = search.current + step;
  return current in search.hits ? { ...search, current } : search;
}
