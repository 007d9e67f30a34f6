/*
 * Checks the three queues: for the whole app, for one session and across tabs. Work that never
 * settles stands for a call cut off by a logout, and the steps array records which work ran and in
 * what order.
 */
import { closeSession, currentSession, showTokens } from './http/session';
import { inOrder, inOrderOfTabs, inSessionOrder } from './inOrder';

// Jest lifts this call above the imports, so the lock has to live inside the factory. Names are
// ignored here: all turns share one chain.
jest.mock('@/platform/otherTabs', () => {
  // The browser's, which all tabs share.
  let lock = Promise.resolve<unknown>(null);
  const lockAcrossTabs = (_name: string, work: () => Promise<unknown>) => {
    lock = lock.then(work);
    return lock;
  };
  return { lockAcrossTabs };
});

const steps: string[] = [];
const step = (name: string) => async () => void steps.push(name);

beforeEach(() => {
  steps.length = 0;
});

test('work under one name waits for what came before it, also where that fails', async () => {
  let fail = () => {};
  const first = inOrder('name', () => new Promise((_, reject) => (fail = () => reject(new Error('full')))));
  const second = inOrder('name', step('second'));
  // Awaiting this also gives the first work time to start; until then fail does nothing.
  await inOrder('other', step('other'));
  expect(steps).toEqual(['other']);
  fail();
  await expect(first).rejects.toThrow('full');
  await second;
  expect(steps).toEqual(['other', 'second']);
});

test('a call that a logout cut off holds up nothing in the next session', async () => {
  showTokens({ accessToken: 'first', refreshToken: '' });
  void inSessionOrder('name', () => new Promise(() => {}));
  closeSession(currentSession());
  showTokens({ accessToken: 'second', refreshToken: '' });
  await inSessionOrder('name', step('next member'));
  expect(steps).toEqual(['next member']);
});

test('nor does one hold up the other tabs, and who has left while they waited does nothing more', async () => {
  showTokens({ accessToken: 'first', refreshToken: '' });
  void inOrderOfTabs('name', () => new Promise(() => {}));
  void inOrderOfTabs('name', step('left'));
  // Lets the first turn begin before the logout. Otherwise it would find its session ended and
  // never hold the lock, and nothing would show that a logout frees it.
  await null;
  closeSession(currentSession());
  showTokens({ accessToken: 'second', refreshToken: '' });
  await inOrderOfTabs('name', step('next member'));
  expect(steps).toEqual(['next member']);
});
