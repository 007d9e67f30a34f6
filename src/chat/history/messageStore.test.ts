/*
 * Runs the message store against its table through the exported calls alone, so bundle borders
 * show only in what comes back. Room calls act for the member in `idState`, which has to be set
 * before them. Messages are merged in rising order, and lists come back with the highest order
 * first.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import type { ChatMessage } from '@/core/records/chat';
import {
  confirmPrevChatListBundleAndUpdate,
  createTableChatList,
  deleteAllChatList,
  deleteChatList,
  findReadChatOrder,
  mergeChatList,
  selectChatList,
  selectLastestChatList,
  selectLastestChatListBundle,
  selectMaxListId,
  selectPrevChatListBundle,
  updateChatList,
  updateChatList2,
} from './messageStore';

const chat = (order: number, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  type: 'friChat',
  chatId: `${order}`,
  order,
  ...changes,
});
const dateRow: ChatMessage = { type: 'dateMessage', chatId: 'day', time: '2027년 3월 5일' };
const idsOf = (chats: ChatMessage[]) => chats.map(({ chatId }) => chatId).join(' ');

/**
 * Merges one at a time, since each merge puts its messages in front of those already stored.
 */
async function fill(topic: string, count: number): Promise<void> {
  for (let order = 1; order <= count; order += 1) await mergeChatList(topic, [chat(order)]);
}

// The last test also writes as member 2, so both histories are emptied and member 1 is logged in
// again.
beforeEach(async () => {
  writeAtom(idState, 1);
  for (const member of [1, 2]) await deleteAllChatList(member);
});

test('a room is cut into bundles of twenty and read back from its end', async () => {
  expect([await selectLastestChatListBundle('room'), await selectMaxListId('room')]).toEqual([[], 0]);
  await fill('room', 19);
  // The date row is the twentieth entry, and message 20 still joins it: a bundle whose top is a
  // date row isn't closed. Bundle 1 thus holds 21 entries.
  await mergeChatList('room', [chat(20), dateRow]);
  await fill('other', 3);
  expect(await selectMaxListId('room')).toBe(1);
  for (let order = 21; order <= 45; order += 1) await mergeChatList('room', [chat(order)]);

  expect(await selectMaxListId('room')).toBe(3);
  const opened = await selectLastestChatListBundle('room');
  // Bundle 3 holds 45 to 41 and bundle 2 holds 40 to 21: 5 + 20 = 25.
  expect([opened[0]?.chatId, opened.at(-1)?.chatId, opened.length]).toEqual(['45', '21', 25]);
  const older = await selectPrevChatListBundle('room', 1);
  expect(idsOf(older)).toMatch(/^20 day 19 18 .* 1$/);
  expect(idsOf(await selectLastestChatList('room', 0))).toBe(idsOf([...opened, ...older]));
  expect((await selectChatList('room')).length).toBe(46);
});

test('a message that comes again, from whatever time, changes nothing', async () => {
  await fill('room', 25);
  const before = await selectLastestChatList('room', 0);
  // Message 3 is known, so the date row behind it is dropped too, though its own id isn't stored.
  await mergeChatList('room', [chat(3, { chatting: 'again' }), dateRow]);
  await mergeChatList('room', [chat(25, { chatting: 'again' })]);
  expect(await selectLastestChatList('room', 0)).toEqual(before);
});

test('stored messages are found and changed where they lie', async () => {
  await fill('room', 45);
  expect(await Promise.all(['2', '45', 'none'].map((id) => findReadChatOrder('room', id)))).toEqual([2, 45, -1]);
  await updateChatList2('room', chat(2, { chatting: 'changed' }));
  expect((await selectPrevChatListBundle('room', 1)).at(-2)?.chatting).toBe('changed');
  // Message 2 lies in bundle 1, so naming bundle 2 changes nothing.
  expect(await confirmPrevChatListBundleAndUpdate('room', 2, chat(2))).toBe(false);
  expect(await confirmPrevChatListBundleAndUpdate('room', 1, chat(2))).toBe(true);

  const all = await selectLastestChatList('room', 0);
  // Of the 45 messages only the first 45 % 20 = 5 are written, as bundle 3.
  await updateChatList(
    'room',
    all.map((one) => ({ ...one, isOverlapped: true })),
  );
  expect((await selectPrevChatListBundle('room', 3)).map(({ isOverlapped }) => isOverlapped)).toEqual(
    Array(5).fill(true),
  );
  // Without a newest bundle nothing is written, so no room comes into being.
  await updateChatList('none', all);
  expect(await selectMaxListId('none')).toBe(0);
});

test('a room is forgotten alone, and so is a member: others of the device keep their history', async () => {
  await fill('room', 2);
  await fill('other', 2);
  await deleteChatList('room');
  expect([await selectMaxListId('room'), idsOf(await selectChatList('other'))]).toEqual([0, '2 1']);

  writeAtom(idState, 2);
  await createTableChatList();
  expect(await selectChatList('other')).toEqual([]);
  await fill('other', 1);
  await deleteAllChatList(2);
  expect(await selectMaxListId('other')).toBe(0);
  writeAtom(idState, 1);
  expect(idsOf(await selectChatList('other'))).toBe('2 1');
});
