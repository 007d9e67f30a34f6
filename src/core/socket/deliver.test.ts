import { idState } from '@/core/atoms/member';
import { isDuplicateLoginState, logOutState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { deliver } from './deliver';
import { readServerRecord } from './serverRecord';

test('logins elsewhere', async () => {
  await deliver({ type: 'DuplicateCheck', isDuplicate: false });
  expect(readAtom(isDuplicateLoginState)).toBe(false);
  await deliver({ type: 'DuplicateLogin' });
  expect(readAtom(logOutState)).toBe(false);
  writeAtom(idState, 1);
  await deliver({ type: 'DuplicateLogin' });
  expect(readAtom(logOutState)).toBe('dup');
});

test('the server keeps what this app doesn’t know yet, and nothing that no app can place', async () => {
  const acknowledge = jest.fn();
  for (const type of ['RecvPoll', 'toString', undefined]) await deliver({ type, topic: 'pair' }, acknowledge);
  await deliver(undefined, acknowledge);
  expect(acknowledge).not.toHaveBeenCalled();
  await deliver({ type: 'RecvChat', topic: 'pair' }, acknowledge);
  expect(acknowledge).toHaveBeenCalledTimes(1);
});

test('a server may count its rooms and messages', () => {
  const read = { type: 'ReadChat', topic: 7, readerId: 2, readChatIds: [8] };
  expect(readServerRecord(read)).toEqual({ ...read, topic: '7', readChatIds: ['8'] });
  expect(readServerRecord({ type: 'ChatSent', topic: 7, chatId: 8 })).toMatchObject({ topic: '7', chatId: '8' });
});

test.each([
  [undefined],
  ['RecvChat'],
  [{ type: 'toString' }],
  [{ type: 'RecvChat', topic: 'pair', chatId: 'a' }],
  [{ type: 'RecvChat', topic: 'constructor', chatId: 'a', sendId: 2 }],
  [{ type: 'RecvChat', topic: {}, chatId: 'a', sendId: 2 }],
  [{ type: 'ReadChat', topic: 'pair', readerId: 2, readChatIds: 'a' }],
  [{ type: 'InvitedFriend', topic: 'pair', chatId: 'a', inviterId: 2, memberList: [null] }],
])('%j is no record', (value) => expect(readServerRecord(value)).toBeNull());
