import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { toast } from '@/core/notice';
import { changeEventFavor } from './changeEventFavor';
import { rewardMarketEventListState } from './eventLists';
import { readEvent } from './eventRecord';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/notice', () => ({ toast: jest.fn() }));

/** The server's heart. Each call turns it over as often as the network delivers it. */
let kept = false;
function serve(...deliveries: number[]): void {
  jest.mocked(APIfetch).mockImplementation((async () => {
    const times = deliveries.shift() ?? 1;
    if (times === 0) throw new Error('offline');
    if (times % 2 === 1) kept = !kept;
    return { ok: true, status: 200, data: { isFavor: kept } };
  }) as never);
}

const shown = () => readAtom(rewardMarketEventListState)[0]?.isFavor;

beforeEach(() => {
  kept = false;
  jest.clearAllMocks();
  writeAtom(rewardMarketEventListState, [readEvent({ rm_id: 7, isFavor: false })]);
});

test('a heart shows the wish at once, and ends there though a call was delivered twice', async () => {
  serve(2);
  const end = changeEventFavor('7', true);
  expect(shown()).toBe(true);
  expect([await end, kept, shown()]).toEqual([true, true, true]);
});

test('who presses again before the answer gets what they wanted last', async () => {
  serve();
  const ends = [changeEventFavor(7, true), changeEventFavor(7, false), changeEventFavor(7, true)];
  expect([await Promise.all(ends), kept, shown()]).toEqual([[true, true, true], true, true]);
});

test('a heart that could not be kept says so and goes back', async () => {
  serve(0);
  expect([await changeEventFavor(7, true), shown()]).toEqual([false, false]);
  expect(toast).toHaveBeenCalledTimes(1);
});
