import { moveApp } from '@/platform/foreground.memory';
import { moveOutOfReach } from '@/platform/network.memory';
import { askOnceBack, noteLoss } from './reconnection';

let asked: string[];
let releases: (() => void)[];
let hour = 0;

const wait = (name: string, isMissing?: boolean) => releases.push(askOnceBack(() => asked.push(name), isMissing));
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  // Long after the last loss.
  hour += 1;
  jest.useFakeTimers({ now: Date.now() + hour * 3_600_000 });
  asked = [];
  releases = [];
});
afterEach(() => {
  for (const release of releases) release();
  moveOutOfReach(false);
  moveApp(true);
  jest.useRealTimers();
});

test('after a loss everything is asked for again once the server answers, and nobody is disturbed before', async () => {
  wait('list');
  wait('card');
  await pass(600);
  expect(asked).toEqual([]);
  moveOutOfReach(true);
  noteLoss();
  await pass(600);
  expect(asked).toEqual([]);
  moveOutOfReach(false);
  await pass(1);
  expect(asked).toEqual(['list', 'card']);
  await pass(600);
  expect(asked).toHaveLength(2);
});

test('what is still missing is asked for soon at first, and then about every half minute', async () => {
  wait('page', true);
  const counts: number[] = [];
  for (const seconds of [2, 8, 50, 300]) {
    await pass(seconds);
    counts.push(asked.splice(0).length);
  }
  expect(counts).toEqual([1, 2, 2, 10]);
  // Another page, opened meanwhile, doesn't wait as long.
  wait('next page', true);
  await pass(2);
  expect(asked).toContain('next page');
});

test('nothing is asked in the background, and at once when the member returns', async () => {
  wait('page', true);
  moveApp(false);
  noteLoss();
  await pass(600);
  expect(asked).toEqual([]);
  moveApp(true);
  await pass(0);
  expect(asked).toEqual(['page']);
});
