/*
 * Follows two members through storage in memory to check that forgetting one clears their data,
 * spares the other's, and is finished at a later start.
 */
import { mergeChatList, selectMaxListId } from '@/chat/history/messageStore';
import { addToRetryQueue, loadRetryQueue } from '@/core/analytics/retryQueue';
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { ownKey } from '@/core/storage/entryKey';
import { entries } from '@/platform/keyValue.memory';
import { finishForgetting, forgetLeftMember } from './leftMembers';

const event = (user_id: number) => ({ event: 'app_open', event_id: user_id, timestamp: '', session_id: '', user_id });

/**
 * The id has to be set first: the entry and the chat are then stored as this member's.
 */
async function hold(memberId: number): Promise<void> {
  writeAtom(idState, memberId);
  entries.set(ownKey('friendList'), '[]');
  await mergeChatList('room', [{ type: 'friChat', chatId: 'a' }]);
}

test('whoever leaves takes their chats and reports along, and what another tab writes late goes at the next start', async () => {
  for (const memberId of [7, 8]) await hold(memberId);
  await addToRetryQueue([event(7), event(8)]);
  await forgetLeftMember(7);
  // Member 8 was held last, so the 1 is the newest chat of member 8, who stays.
  expect([await selectMaxListId('room'), (await loadRetryQueue()).map(({ user_id }) => user_id)]).toEqual([1, [8]]);
  expect(entries.has(ownKey('friendList', 7))).toBe(false);

  // Plays the other tab that writes after the member has left.
  await hold(7);
  await finishForgetting();
  expect([await selectMaxListId('room'), entries.has(ownKey('friendList', 7))]).toEqual([0, false]);
  expect(entries.get('quillora:left-members')).toBe('[]');

  // The number is another member's by now.
  await forgetLeftMember(7);
  // With userId naming 7 as well, finishing must leave the entry alone.
  await hold(7);
  entries.set('userId', '7');
  await finishForgetting();
  expect(entries.has(ownKey('friendList', 7))).toBe(true);
});
