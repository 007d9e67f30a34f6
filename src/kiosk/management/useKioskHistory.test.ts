/*
 * Takes the history hook through a loss of connection, with fake timers and a mocked loader that
 * serves 25 records in pages of ten. `isAway` decides whether a load fails, and `shown` sums up
 * how many records are open, where the next page begins and the status. The steps build on one
 * rendered hook, so each starts from what the last one left open.
 */
import { act, renderHook } from '@testing-library/react';
import { noteLoss } from '@/core/reconnection';
import { moveApp } from '@/platform/foreground.memory';
import { loadKioskHistory } from './loadKioskHistory';
import { useKioskHistory } from './useKioskHistory';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
// The hook also takes `joinRecords` and `HistoryRefusal` from this module, so those must stay
// real.
jest.mock('./loadKioskHistory', () => ({ ...jest.requireActual('./loadKioskHistory'), loadKioskHistory: jest.fn() }));

const RECORDS = Array.from({ length: 25 }, (_, place) => ({ draftId: `draft-${place}` }));
const PAGE = 10;

let isAway = false;
/**
 * Wrapped in `act`, so that the state set by timers and promises is rendered before the next
 * check.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

test('what the merchant has open stays: after a loss, when they return, and when that fails', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(loadKioskHistory).mockImplementation(async (offset) => {
    if (isAway) {
      noteLoss();
      throw new Error('away');
    }
    const end = offset + PAGE;
    // Null past the end: offset 10 names 20, and offset 20 would end at 30 and name none.
    const nextOffset = end < RECORDS.length ? end : null;
    return { records: RECORDS.slice(offset, end), nextOffset, isPartial: false } as never;
  });
  const { result } = renderHook(useKioskHistory);
  const shown = () => [result.current.records.length, result.current.nextOffset, result.current.status];
  await pass(0);
  expect(shown()).toEqual([10, 10, 'ready']);
  await act(async () => result.current.readOn());
  expect(shown()).toEqual([20, 20, 'ready']);

  isAway = true;
  noteLoss();
  // A loss by itself reads nothing again, so the status stays ready even though a load would fail
  // now.
  await pass(5);
  expect(shown()).toEqual([20, 20, 'ready']);

  const leaveAndReturn = () =>
    act(async () => {
      moveApp(false);
      moveApp(true);
    });
  await leaveAndReturn();
  // A failed load changes the status and leaves the records alone.
  expect(shown()).toEqual([20, 20, 'error']);
  isAway = false;
  // The retry comes by itself. With 20 records open it reads offsets 0 and 10 and stops, because
  // the next page begins at 20.
  await pass(60);
  expect(shown()).toEqual([20, 20, 'ready']);
  await leaveAndReturn();
  expect(shown()).toEqual([20, 20, 'ready']);
});
