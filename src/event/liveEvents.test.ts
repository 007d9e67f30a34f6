/*
 * Runs `loadLiveEvents` against both of its sources with the requests mocked: first the open list
 * for everybody, then the member's home list. A test queues one reply with `answer` and then calls
 * `load`. The source is a field of a shared mock that the last table changes and doesn't set back,
 * so tests of the open list have to stand before it.
 */
import { APIfetch } from '@/core/http/calls';
import { fetchWithTimeout } from '@/core/http/request';
import { loadLiveEvents } from './liveEvents';

jest.mock('@/core/config/abilities', () => ({ liveEventSource: 'everybody' }));
jest.mock('@/core/http/calls');
jest.mock('@/core/http/request');

const row = {
  rmId: 5001,
  title: '소금빵 다섯 개',
  brand: '정자동빵집',
  originPrice: 15000,
  priceNow: '9,900원',
  period: '2026-12-01 ~ 2026-12-31',
  incentive: '+80P',
  isDbApproved: true,
  isLive: true,
  approvalStatus: 'approved',
};
const answer = (data: unknown, status = 200) =>
  jest.mocked(fetchWithTimeout).mockResolvedValueOnce({ status, data } as never);
const load = () => loadLiveEvents({ myId: '' });

test('the test server’s events look like all others, and only approved live ones are shown', async () => {
  // Each change breaks one condition of an otherwise good row. `isDbApproved: 1` is left out
  // because only a strict `true` counts, and the null entry at the end of the list must not make
  // the whole load fail.
  const hidden = [
    { isLive: false },
    { isDbApproved: 1 },
    { approvalStatus: 'pending' },
    { title: ' ' },
    { rmId: null },
  ];
  answer({ ok: true, events: [...hidden.map((change) => ({ ...row, ...change })), row, null] });
  expect(await load()).toEqual([
    expect.objectContaining({
      rmId: 5001,
      sale: 9900,
      businessName: '정자동빵집',
      reward: expect.objectContaining({ reward_point: 80 }),
      endDate: '2026-12-31',
    }),
  ]);
});

// An empty list is a valid answer, so the first case fails for its status alone. In the last one
// there are entries, but none has both an `rmId` and a title, which doesn't prove that nothing is
// on.
test.each([
  [{ ok: true, events: [] }, 500],
  [{ ok: true }, 200],
  [{ ok: true, events: [null, { id: 5001, name: '소금빵' }] }, 200],
])('the answer %j under %s is a failure', async (data, status) => {
  answer(data, status);
  await expect(load()).rejects.toThrow('live_events_unavailable');
});

test.each([
  [{ favorEventIDList: ['1'] }, [true, false]],
  [{ favorEventIDList: [] }, [false, false]],
  // Nobody said: an empty heart would tell members that their mark is gone.
  [{ favorEventIDList: null }, [null, null]],
])('with %j the hearts are %j', async (marks, hearts) => {
  Object.assign(jest.requireMock('@/core/config/abilities'), { liveEventSource: 'member' });
  // Without `rm_state: 'run'` the home list would drop these rows. Their ids are numbers while the
  // marks are strings, and the two must still match.
  const eventList = [1, 2].map((rm_id) => ({ rm_id, rm_title: '소금빵', rm_state: 'run' }));
  jest.mocked(APIfetch).mockResolvedValueOnce({ status: 200, data: { eventList, ...marks } } as never);
  expect((await load()).map(({ isFavor }) => isFavor)).toEqual(hearts);
});
