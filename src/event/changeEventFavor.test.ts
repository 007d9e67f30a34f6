/*
 * Tests changeEventFavor against a small fake server whose call only turns a heart over and never
 * learns which state is wanted. serve() scripts how calls are delivered, `kept` is what the server
 * holds, and shown() reads the heart from the list.
 */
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
let isOffline = false;
function serve(...deliveries: (1 | 2 | 'unanswered' | 'lost')[]): void {
  jest.mocked(APIfetch).mockImplementation((async (path: string) => {
    if (isOffline) throw new Error('offline');
    if (path === 'loadEvent') return { ok: true, status: 200, data: { isFavor: kept } };
    // Once the script is used up, a call counts as delivered once.
    const times = deliveries.shift() ?? 1;
    // Two deliveries cancel each other out and a lost call never arrives. An unanswered one does
    // turn the heart, and fails only afterwards.
    if (times !== 'lost' && times !== 2) kept = !kept;
    if (typeof times === 'string') throw new Error('cut');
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
  // The first call is delivered twice and answers false, so a second one is needed to reach true.
  serve(2);
  const end = changeEventFavor('7', true);
  expect(shown()).toBe(true);
  expect([await end, kept, shown()]).toEqual([true, true, true]);
});

test('who presses again before the answer gets what they wanted last', async () => {
  serve();
  // All three presses share one change, whose last wish is true, so a single turn satisfies them.
  const ends = [changeEventFavor(7, true), changeEventFavor(7, false), changeEventFavor(7, true)];
  expect([await Promise.all(ends), kept, shown()]).toEqual([[true, true, true], true, true]);
});

test.each([
  ['unanswered', true],
  ['lost', false],
] as const)(
  'a call whose answer is %s ends with what the server holds, and turns nothing twice',
  async (call, held) => {
    serve(call);
    expect([await changeEventFavor(7, true), kept, shown()]).toEqual([held, held, held]);
    expect(toast).toHaveBeenCalledTimes(held ? 0 : 1);
  },
);

test('a heart of which nobody can say whether it was kept goes back, and says so', async () => {
  serve();
  isOffline = true;
  expect([await changeEventFavor(7, true), shown()]).toEqual([false, false]);
  expect(toast).toHaveBeenCalledWith(expect.stringContaining('확인하지 못했어요'));
  // beforeEach doesn't reset this flag, so the test has to put it back itself.
  isOffline = false;
});
