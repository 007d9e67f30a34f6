import { ApiError, toApiError } from './answer';
import { fetchWithTimeout, gotNoAnswer } from './request';

const failureOf = (send: () => Promise<never>) =>
  fetchWithTimeout('https://api.test/x', {}, 20, send).catch((error) => toApiError(error, 'call_failed'));

test('however a phone words it, a lost connection is known from all other failures', async () => {
  const lost = await failureOf(() => Promise.reject(new Error('SSL handshake aborted')));
  const late = await failureOf(() => new Promise((_, reject) => setTimeout(reject, 40)));
  const wrapped = new ApiError('registEvent_transport_failed', { cause: lost });
  expect([lost, late, wrapped].map(gotNoAnswer)).toEqual([true, true, true]);
  const refused = new ApiError('session_refresh_failed', { status: 401 });
  expect([refused, new Error('SESSION_SAVE_FAILED')].map(gotNoAnswer)).toEqual([false, false]);
});

test('half an answer is none: where the connection breaks, a phone hands on what has come as if it were all', async () => {
  const headers = new Headers({ 'content-type': 'application/json; charset=utf-8' });
  const answer = (text: string, afterMs = 0) => ({
    status: 200,
    headers,
    text: () => new Promise<string>((resolve) => setTimeout(resolve, afterMs, text)),
  });
  const ask = (text: string, afterMs?: number) =>
    fetchWithTimeout('https://api.test/x', {}, 20, async () => answer(text, afterMs)).then(
      ({ data }) => data,
      gotNoAnswer,
    );
  expect(await ask('{"paid":true}')).toEqual({ paid: true });
  expect(await ask('')).toBe('');
  expect(await ask('{"paid":tr')).toBe(true);
  expect(await ask('{"list":[]}', 40)).toBe(true);
});

test("the login page of a Wi-Fi is no answer, a server's own error page is one", async () => {
  const ask = (status: number, text: string) =>
    fetchWithTimeout('https://api.test/x', {}, 20, async () => ({
      status,
      headers: new Headers({ 'content-type': 'text/html' }),
      text: async () => text,
    })).then(({ data }) => data, gotNoAnswer);
  expect(await ask(200, '\n<!DOCTYPE html><title>Wi-Fi</title>')).toBe(true);
  expect(await ask(200, 'OK')).toBe('OK');
  expect(await ask(404, '<pre>Cannot POST /x</pre>')).toBe('<pre>Cannot POST /x</pre>');
});
