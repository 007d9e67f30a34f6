import { toApiResult } from '@/core/http/answer';
import { createPhoneLoginRequestGate } from './requestGate';

let now = Date.parse('2027-01-04T09:00:00Z');
const answer = (status: number, data: object, retryAfter: string | null = null) =>
  toApiResult({ status, data, headers: { get: () => retryAfter } });

test.each<[string, object, string | null, number]>([
  ['the body says', { retryAfterSec: 30 }, '120', 30],
  ['the header says in seconds', {}, '120', 120],
  ['the header says as a date', {}, new Date(now + 90_000).toUTCString(), 90],
  ['a date that has passed says', {}, new Date(now - 5000).toUTCString(), 1],
  ['nobody says', {}, null, 300],
  ['makes no sense', { retryAfterSec: 0, retryAfterSeconds: 30 }, null, 300],
])('too many logins wait as long as %s', (_case, body, header, seconds) => {
  const gate = createPhoneLoginRequestGate(() => now);
  gate.observe(answer(429, body, header));
  expect([gate.remainingSeconds(), gate.begin()]).toEqual([seconds, false]);
});

test('one login goes at a time, and a wait never gets shorter', () => {
  const gate = createPhoneLoginRequestGate(() => now);
  expect([gate.begin(), gate.begin()]).toEqual([true, false]);
  gate.observe(answer(429, { retryAfterSec: 30 }));
  gate.observe(answer(429, { retryAfterSec: 5 }));
  gate.finish();
  now += 29_800;
  expect([gate.remainingSeconds(), gate.begin()]).toEqual([1, false]);
  now += 200;
  expect([gate.remainingSeconds(), gate.begin()]).toEqual([0, true]);
});

test('a refused password is asked for until a login succeeds', () => {
  const gate = createPhoneLoginRequestGate();
  const after = (status: number, body: object) => {
    gate.observe(answer(status, body));
    return gate.requiresManualPassword();
  };
  expect(after(401, { code: 'SESSION_INVALID' })).toBe(false);
  expect(after(401, { code: 'LOGIN_INVALID' })).toBe(true);
  expect(after(200, { accessToken: 'a' })).toBe(true);
  expect(after(200, { accessToken: 'a', userInfo: { mb_id: 1 } })).toBe(false);
});
