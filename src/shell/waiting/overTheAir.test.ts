/*
 * Runs the update steps and the start counter against an in-memory platform store.
 */
import { store } from '@/platform/updates.memory';
import { applyUpdate, bootGuard, checkAndFetchUpdate, markAppReady } from './overTheAir';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));

test('a downloaded update is started once, and starts are counted until one succeeds', async () => {
  // Nothing is marked as ready yet, so this call must not restart.
  await applyUpdate();
  store.available = true;
  expect(await checkAndFetchUpdate({ silent: false })).toEqual({ available: true, fetched: true });
  await applyUpdate();
  // The call before cleared the mark, so this one adds no second restart.
  await applyUpdate();
  expect(store.done).toEqual(['download', 'restart']);
  store.available = new Error('offline');
  expect(await checkAndFetchUpdate()).toEqual({ available: false });

  await markAppReady();
  expect([await bootGuard(), await bootGuard()]).toEqual([1, 2]);
});
