/*
 * Checks the two things the gate remembers: how long logins are held back, and whether the
 * password must be typed. The first test moves a clock of its own, so no real time has to pass.
 */
import { createPhoneLoginRequestGate } from './requestGate';

let now = Date.parse('2027-01-04T09:00:00Z');
const refused = (why: 'LOGIN_INVALID' | 'SESSION_INVALID' | 'other', waitSec?: number) =>
  ({ is: 'refused', why, told: '', waitSec }) as const;

test('one login goes at a time, and a wait never gets shorter', () => {
  const gate = createPhoneLoginRequestGate(() => now);
  expect([gate.begin(), gate.begin()]).toEqual([true, false]);
  // The lock ends 30 s from now; the later 5 s would end sooner and changes nothing. After 29,800
  // ms the remaining 200 ms round up to 1, and at exactly 30,000 ms begin() succeeds.
  gate.observe(refused('other', 30));
  gate.observe(refused('other', 5));
  gate.finish();
  now += 29_800;
  expect([gate.remainingSeconds(), gate.begin()]).toEqual([1, false]);
  now += 200;
  expect([gate.remainingSeconds(), gate.begin()]).toEqual([0, true]);
});

test('a refused password is asked for until a login succeeds', () => {
  const gate = createPhoneLoginRequestGate();
  const after = (reply: Parameters<typeof gate.observe>[0]) => {
    gate.observe(reply);
    return gate.requiresManualPassword();
  };
  const opened = { accessToken: 'a', refreshToken: '', userInfo: { mb_id: 1 } };
  expect(after(refused('SESSION_INVALID'))).toBe(false);
  expect(after(refused('LOGIN_INVALID'))).toBe(true);
  // A refusal for another reason says nothing about the password, so the flag stays on.
  expect(after(refused('other'))).toBe(true);
  expect(after({ is: 'done', said: opened, told: '' })).toBe(false);
});
