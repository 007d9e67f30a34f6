/*
 * Follows one search from its first hits to the oldest, through older messages that are added
 * later, and on to searches that find nothing.
 */
import type { ChatMessage } from '@/core/records/chat';
import { addOlder, moveHit, NO_SEARCH, searchFor } from './conversationSearch';

/**
 * Without `chatting` it makes a message that has no text, which a search has to pass over.
 */
const chat = (chatId: string, chatting?: string): ChatMessage => ({ type: 'friChat', chatId, chatting });

test('a search leads from the newest hit to older ones, also to those that are loaded later', () => {
  // The newest stands first. '2' holds the word in the middle, so a hit needn't begin with it.
  const chats = [chat('5', '사과 하나'), chat('4'), chat('3', '배'), chat('2', '풋사과')];
  const found = searchFor(NO_SEARCH, chats, '사과');
  expect(found).toEqual({ text: '사과', hits: ['5', '2'], current: 0 });
  // `toBe` asks for the same object: a step past either end changes nothing.
  expect(moveHit(found, -1)).toBe(found);

  const oldest = moveHit(found, 1);
  expect(moveHit(oldest, 1)).toBe(oldest);
  expect(moveHit(addOlder(oldest, [chat('1', '사과')]), 1)).toEqual({
    text: '사과',
    hits: ['5', '2', '1'],
    current: 2,
  });

  // What is nowhere leaves the member where they are.
  expect(searchFor(oldest, chats, '귤')).toEqual({ ...oldest, text: '귤' });
  expect(searchFor(oldest, chats, '')).toEqual(oldest);
});
