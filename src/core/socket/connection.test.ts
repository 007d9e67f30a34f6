import { tokenState } from '@/core/atoms/session';
import { resetAtom, writeAtom } from '@/core/atoms/store';
import { openedSockets } from '@/platform/socketClient.memory';
import { changeToken, reconnectAuthSocket, reconnectNonAuthSocket } from './connection';
import { LoginSocketEmit, sendLastMessageCnt, withdrawalSocketEmit } from './emit';

const current = () => openedSockets.at(-1);

test('one connection at a time, and each knows only its own member', () => {
  expect(current()?.headers).toBeUndefined();
  reconnectAuthSocket('first');
  LoginSocketEmit('first@example.kr', 'android');
  reconnectAuthSocket('second');
  expect(openedSockets.map((socket) => socket.connected)).toEqual([false, false, true]);
  expect(current()?.headers?.authorization).toBe('bearer second');
  current()?.connect();
  expect(current()?.emitted).toEqual([]);

  LoginSocketEmit('second@example.kr', 'android');
  current()?.connect();
  sendLastMessageCnt({ one: ['a', 'b'], other: ['c', 'd', 'e'] });
  const greeting = [
    ['Login', { myEmail: 'second@example.kr', platform: 'android' }],
    ['setGlobalNotication', { noty: 1 }],
  ];
  expect(current()?.emitted).toEqual([...greeting, ...greeting, ['SendLastMessageCnt', { lastMessageCnt: 5 }]]);

  reconnectNonAuthSocket();
  current()?.connect();
  expect([current()?.headers, current()?.emitted]).toEqual([undefined, []]);
});

test('after a withdrawal nothing more is heard on its connection, and the next login gets a fresh one', () => {
  writeAtom(tokenState, 'token');
  reconnectAuthSocket('token');
  LoginSocketEmit('first@example.kr', 'android');
  withdrawalSocketEmit(['room'], { room: [2] });
  expect(current()?.emitted.at(-1)).toEqual(['Withdrawal', { topics: ['room'], recvIds: { room: [2] } }]);
  const said = current()?.emitted.length;
  current()?.connect();
  expect(current()?.emitted).toHaveLength(said ?? 0);

  const withdrawn = current();
  resetAtom(tokenState);
  expect(withdrawn?.connected).toBe(false);
  expect(current()?.headers).toBeUndefined();
});

test('without a login there is no token to renew', async () => expect(await changeToken()).toBe(false));
