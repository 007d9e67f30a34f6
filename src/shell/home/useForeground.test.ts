/*
 * Drives useForeground through in-memory platform modules: moveApp reports leaving and returning,
 * fake timers move the clock in between, and the tests read the atoms and the socket that the hook
 * has changed.
 */
import { renderHook } from '@testing-library/react';
import { unconfirmChatIdsState } from '@/core/atoms/chat';
import { isPassableLockPasswordState, isPassPasswordState } from '@/core/atoms/settings';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { moveApp } from '@/platform/foreground.memory';
import { answerTo } from '@/platform/question';
import { openedSockets } from '@/platform/socketClient.memory';
import { useForeground } from './useForeground';

beforeEach(() => {
  // Has to come before an absence begins, because the hook measures with Date.now, which
  // advanceTimersByTime moves along with the timers.
  jest.useFakeTimers();
  writeAtom(isPassPasswordState, true);
  renderHook(useForeground);
});
afterEach(() => jest.useRealTimers());

/** Leaves the app for a while; says whether the PIN is still passed afterwards. */
function leaveFor(milliseconds: number): boolean {
  moveApp(false);
  jest.advanceTimersByTime(milliseconds);
  moveApp(true);
  return readAtom(isPassPasswordState);
}

test('only an absence of more than three seconds locks the screen', () => {
  // The limit itself still passes: 3000 isn't greater than 3000, but 3001 is.
  expect([leaveFor(3000), leaveFor(3001)]).toEqual([true, false]);
});

test('who was sent to a picker comes back unlocked, once', () => {
  writeAtom(isPassableLockPasswordState, true);
  // The first return uses up the flag instead of locking; the second finds it false and locks.
  expect([leaveFor(60_000), leaveFor(60_000)]).toEqual([true, false]);
});

test('a question of the phone itself is no absence, however long the member thinks about it', async () => {
  let allow = () => {};
  const answer = answerTo(
    new Promise<void>((resolve) => {
      allow = resolve;
    }),
  );
  // The promise is still pending, so the hook notes no time of leaving and has nothing to measure
  // on the return.
  expect(leaveFor(60_000)).toBe(true);
  allow();
  await answer;
  expect(leaveFor(60_000)).toBe(false);
});

test('while the app is away the chat server sends pushes, and knows how many messages wait', () => {
  writeAtom(unconfirmChatIdsState, { one: ['a', 'b'], other: ['c', 'd', 'e'] });
  const socket = openedSockets.at(-1);
  moveApp(false);
  // The 2 and 3 waiting messages make 5. The count has to go out before the hook disconnects the
  // socket.
  expect([socket?.emitted.at(-1), socket?.connected]).toEqual([['SendLastMessageCnt', { lastMessageCnt: 5 }], false]);
  moveApp(true);
  expect(socket?.connected).toBe(true);
});
