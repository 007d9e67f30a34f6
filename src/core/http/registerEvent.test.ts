import { APIfetchMediaRegistEvent } from './registerEvent';

const answer = (status: number) => ({ status, headers: new Headers(), text: async () => '{"rmId":7}' });

/** What becomes of each send in turn: a status, or no answer at all. */
async function register(...outcomes: (number | 'lost')[]) {
  const traceIds: unknown[] = [];
  globalThis.fetch = (async (_url: string, { body }: { body: FormData }) => {
    traceIds.push(body.get('traceId'));
    const outcome = outcomes[traceIds.length - 1];
    if (typeof outcome !== 'number') throw new TypeError('Failed to fetch');
    return answer(outcome);
  }) as unknown as typeof fetch;
  const result = APIfetchMediaRegistEvent(() => {
    const form = new FormData();
    form.append('traceId', 'evt_1');
    return form;
  }).catch((error) => error);
  await jest.advanceTimersByTimeAsync(1500);
  expect(new Set(traceIds)).toEqual(new Set(['evt_1']));
  return { ...(await result), sends: traceIds.length };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test.each<[string, (number | 'lost')[], object]>([
  ['an accepted event is never sent again', [200], { status: 200, transport: 'files', sends: 1 }],
  ['a refusal is an answer', [400], { status: 400, sends: 1 }],
  ['a gateway in trouble is asked once more', [503, 200], { status: 200, transport: 'plain', sends: 2 }],
  ['but only once', [503, 503], { status: 503, sends: 2 }],
  ['a lost answer is asked for again', ['lost', 'lost', 500], { status: 500, sends: 3 }],
  ['until nobody seems to be there', ['lost', 'lost', 'lost', 'lost'], { name: 'ApiError', status: 0, sends: 4 }],
])('%s', async (_rule, outcomes, expected) => {
  expect(await register(...outcomes)).toMatchObject(expected);
});
