import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { countLosses } from '@/core/reconnection';
import { entries } from '@/platform/keyValue.memory';
import { addToRetryQueue, type EventLogEntry, RETRY_STORAGE_KEY } from './retryQueue';
import { drainRetryQueue, flush, flushOnBackground, logEvent } from './usage';

const MINUTE = 60_000;

let statuses: number[] = [];
let sent: { events: EventLogEntry[]; authorization?: string }[] = [];

const names = () => sent.map(({ events }) => events.map(({ event }) => event).join(' '));
const kept = () => (JSON.parse(entries.get(RETRY_STORAGE_KEY) ?? '[]') as EventLogEntry[]).map(({ event }) => event);
const letters = (text: string) => [...text].map((event) => ({ event }) as EventLogEntry);
const later = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  jest.useFakeTimers({ now: 0 });
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  globalThis.fetch = jest.fn(async (_url, options) => {
    const { headers, body } = options as { headers: Record<string, string>; body: string };
    sent.push({ ...JSON.parse(body), authorization: headers.Authorization });
    const status = statuses.shift() ?? 200;
    if (status === 0) throw new TypeError('Failed to fetch');
    return { status, headers: new Map(), text: async () => '' } as unknown as Response;
  });
  // The first event of the process opens a session; every test begins within one.
  logEvent('first');
  await later(1);
  await flush();
  [sent, statuses] = [[], []];
  entries.clear();
});
afterEach(() => jest.useRealTimers());

test('events go out together: after five seconds, when ten are waiting, and when the app leaves the screen', async () => {
  for (const event of 'abcdefghi') logEvent(event);
  await later(4_999);
  expect(sent).toEqual([]);
  await later(1);
  expect(names()).toEqual(['a b c d e f g h i']);

  for (const event of 'abcdefghijk') logEvent(event);
  await later(0);
  expect(names()[1]).toBe('a b c d e f g h i j');
  void flushOnBackground();
  await later(0);
  expect(names()[2]).toBe('k');
});

test('an event says who did what in which session; the caller knows better, but for the name', async () => {
  writeAtom(idState, '17');
  writeAtom(tokenState, ' access ');
  logEvent('quiz', { event: 'other', reward: 40 });
  logEvent('view', { user_id: null });
  await flush();
  const [quiz, view] = sent[0]?.events ?? [];
  expect(quiz).toMatchObject({
    event: 'quiz',
    reward: 40,
    user_id: 17,
    timestamp: expect.stringMatching(/^1970-.*Z$/),
  });
  expect(view).toMatchObject({ user_id: null, session_id: quiz?.session_id });
  expect(sent[0]?.authorization).toBe('Bearer access');
  writeAtom(idState, '');
  writeAtom(tokenState, undefined);
});

test('half an hour without events ends the session, and the next event opens one', async () => {
  logEvent('a');
  await later(30 * MINUTE);
  logEvent('b');
  await later(30 * MINUTE + 1);
  logEvent('c');
  await later(5_000);
  expect(names()).toEqual(['a', 'b', 'c app_open']);
  const [a, b, c, open] = sent.flatMap(({ events }) => events);
  expect(b?.session_id).toBe(a?.session_id);
  expect(c?.session_id).not.toBe(b?.session_id);
  expect(open).toMatchObject({ session_id: c?.session_id, platform: 'android', source: 'organic' });
});

test('a failed batch is kept, the newest 500 entries at most; a server that lacks the endpoint gets none again', async () => {
  statuses = [404, 500, 0];
  logEvent('unwanted');
  expect(await flush()).toBe(true);
  await addToRetryQueue(letters('x'.repeat(499)));
  logEvent('refused');
  const refused = flush();
  logEvent('unheard');
  expect(await Promise.all([refused, flush()])).toEqual([false, false]);
  expect(kept()).toHaveLength(500);
  expect(kept().slice(-3).sort()).toEqual(['refused', 'unheard', 'x']);
  // No screen lacks anything for that.
  expect(countLosses()).toBe(0);
});

test('what is under way when the member leaves is kept until it has arrived', async () => {
  let answer = () => {};
  const arrival = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const send = jest.mocked(fetch).getMockImplementation() as typeof fetch;
  jest.mocked(fetch).mockImplementationOnce((...call) => arrival.then(() => send(...call)));
  logEvent('sent');
  void flush();
  logEvent('last');
  void flushOnBackground();
  void flushOnBackground();
  await later(0);
  expect(kept()).toEqual(['sent']);
  answer();
  await later(0);
  expect([kept(), names().sort()]).toEqual([[], ['last', 'sent']]);
});

test('what was kept is sent again at the next start; only what arrived is forgotten', async () => {
  await addToRetryQueue(letters('abcdefghijklmnopqrstuvwxy'));
  statuses = [200, 500, 200];
  const drained = drainRetryQueue();
  // Another batch fails meanwhile.
  await addToRetryQueue(letters('z'));
  await drained;
  expect(names()).toEqual(['a b c d e f g h i j', 'k l m n o p q r s t', 'u v w x y']);
  expect(kept().join('')).toBe('klmnopqrstz');
  await drainRetryQueue();
  expect(entries.has(RETRY_STORAGE_KEY)).toBe(false);
});

test('an app closed half-way through loses nothing that had not arrived', async () => {
  await addToRetryQueue(letters('abcdefghijkl'));
  jest.mocked(fetch).mockImplementationOnce(() => new Promise(() => {}));
  void drainRetryQueue();
  await later(0);
  expect(kept()).toHaveLength(12);
});

test.each(['{"event":', '{"event":"a"}'])('a damaged store (%s) does not swallow the next batch', async (text) => {
  entries.set(RETRY_STORAGE_KEY, text);
  await drainRetryQueue();
  await addToRetryQueue(letters('a'));
  expect(kept()).toEqual(['a']);
});
