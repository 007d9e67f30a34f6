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
