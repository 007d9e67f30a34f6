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
