import { closeSession, currentSession, showTokens } from './http/session';
import { inOrder, inSessionOrder } from './inOrder';

const steps: string[] = [];
const step = (name: string) => async () => void steps.push(name);

beforeEach(() => {
  steps.length = 0;
});

test('work under one name waits for what came before it, also where that fails', async () => {
  let fail = () => {};
  const first = inOrder('name', () => new Promise((_, reject) => (fail = () => reject(new Error('full')))));
  const second = inOrder('name', step('second'));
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
