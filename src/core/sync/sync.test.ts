/*
 * Drives publishing, bootstrapping, progress saving and the refresh hook through in-memory
 * platform modules, where a test can write an entry, make writes fail, act as another tab or move
 * the app to the front. Listeners, the bootstrap mark and the atoms live in module state, so a
 * test that subscribes or bootstraps has to undo it itself.
 */
import { act, renderHook } from '@testing-library/react';
import { rewardMarketListRefreshNonceState } from '@/core/atoms/browsing';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { deviceKey } from '@/core/storage/entryKey';
import { platformStorageGetJson } from '@/core/storage/platformStorage';
import { moveApp } from '@/platform/foreground.memory';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { changeInOtherTab } from '@/platform/otherTabs.memory';
import { bootstrapWebAppSync, teardownWebAppSync } from './bootstrap';
import { publishRewardMarketDataChange, readRewardMarketDataVersion, subscribeRewardMarketSync } from './dataVersion';
import { loadRegistrationProgress, saveRegistrationProgress, syncRegistrationScreen } from './registrationProgress';
import { useWebAppRealtimeSync } from './useListRefresh';

const VERSION = 'quillora:sync:v1:dataVersion';

beforeEach(() => {
  // Only the stored entries start afresh; an atom such as `idState` keeps what an earlier test
  // wrote.
  entries.clear();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});

test('a change reaches every listener, a broken one or a full phone notwithstanding', async () => {
  const heard: unknown[] = [];
  // The listener that throws is subscribed first and a Set runs in the order of insertion, so the
  // second hears a notice only if each call has its own catch.
  const release = [
    subscribeRewardMarketSync(() => {
      throw new Error('broken screen');
    }),
    subscribeRewardMarketSync((notice) => heard.push(notice.version)),
  ];
  expect(await readRewardMarketDataVersion()).toBe('0');
  // The given version replaces the clock's only in the notice: listeners hear 'mine', while the
  // entry holds the milliseconds, which the next line reads as a number.
  await publishRewardMarketDataChange({ type: 'event_registered', rmId: 5, version: 'mine' });
  expect(Number(await readRewardMarketDataVersion())).toBeGreaterThan(0);
  // One publication writes twice, the version and its meta. Both writes fail here, and the notice
  // must still go out.
  failNextWrites(2);
  await publishRewardMarketDataChange();
  for (const drop of release) drop();
  await publishRewardMarketDataChange();
  expect(heard).toEqual(['mine', expect.stringMatching(/^\d+$/)]);
});

test('other tabs are heard once the app has started, whatever their version', async () => {
  const heard: unknown[] = [];
  const release = subscribeRewardMarketSync((notice) => heard.push(notice.version));
  changeInOtherTab('quillora:sync:v1:dataVersion', 'early');
  expect(await bootstrapWebAppSync()).toEqual({ ok: true, version: '0', progress: { hydrated: false } });
  expect(await bootstrapWebAppSync()).toEqual({ ok: true, skipped: true });
  // A v2 key passes because only the start of the key, up to `sync:`, is compared; `friendList`
  // lacks it. With 'early' before the start and 'late' after the teardown, '7' alone remains.
  changeInOtherTab('quillora:sync:v2:dataVersion', '7');
  changeInOtherTab('friendList', '[]');
  teardownWebAppSync();
  changeInOtherTab('quillora:sync:v1:dataVersion', 'late');
  release();
  expect(heard).toEqual(['7']);
});

test('the registration progress gathers fields, knows its member and survives a full phone', async () => {
  writeAtom(idState, 7);
  // Both saves change one entry at the same time. The stored record must hold the fields of both,
  // so neither merge may start from a state older than the other's write.
  await Promise.all([
    syncRegistrationScreen('EventAdvertiserUpdate2', false, 2, { source: 'focus' }),
    saveRegistrationProgress({ launchSource: 'feed' }),
  ]);
  const expected = { screen: 'EventAdvertiserUpdate2', tab: 'reward', progress: 2, source: 'focus', userId: 7 };
  expect(await loadRegistrationProgress()).toMatchObject({ ...expected, launchSource: 'feed', hasToken: false });
  // If the change is rejected, the record is merged from nothing: the patch gives the screen and
  // the atom gives 7, but earlier fields such as `source` are gone.
  failNextWrites();
  expect(await saveRegistrationProgress({ screen: 'EventAdd1' })).toMatchObject({ screen: 'EventAdd1', userId: 7 });
});

test('an unreadable entry gives the fallback, a stored null itself', async () => {
  // 'null' is valid JSON whose value is null, so it must not be taken for an absent entry; '{'
  // can't be parsed.
  entries.set('empty', '').set('null', 'null').set('damaged', '{');
  const read = (name: string) => platformStorageGetJson(deviceKey(name), 'fallback');
  expect(await Promise.all(['absent', 'empty', 'damaged', 'null'].map(read))).toEqual([
    'fallback',
    'fallback',
    'fallback',
    null,
  ]);
});

test('the lists load again once for each change, and not for the first look', async () => {
  // Has to come before the hook is rendered, or its interval would run on the real clock.
  jest.useFakeTimers();
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  const refreshes = () => readAtom(rewardMarketListRefreshNonceState);
  entries.set(VERSION, '1');
  const { unmount } = renderHook(() => useWebAppRealtimeSync());
  await pass(8000);
  expect(refreshes()).toBe(0);

  // The notice refreshes at once and the hook notes the new version, so the two polls within 16
  // seconds add nothing.
  await act(() => publishRewardMarketDataChange());
  await pass(16_000);
  expect(refreshes()).toBe(1);

  // Written straight into the store, without a notice: the poll finds this one, and the return to
  // the foreground finds the next, which makes 1 + 1 + 1 = 3.
  entries.set(VERSION, 'of another tab');
  await pass(8000);
  entries.set(VERSION, 'while the app was away');
  moveApp(true);
  await pass(0);
  expect(refreshes()).toBe(3);

  unmount();
  entries.set(VERSION, 'too late');
  await pass(8000);
  expect(refreshes()).toBe(3);
  jest.useRealTimers();
});
