import { createVerificationSendGate } from './sendGate';
import { type AutofillEnvironment, startSmsAutofill } from './smsAutofill';

test('one code is sent at a time, and the next one only when the wait is over', () => {
  let now = 1000;
  const gate = createVerificationSendGate(() => now);
  expect([gate.begin(), gate.begin()]).toEqual([true, false]);
  gate.end();
  gate.cooldown('30');
  expect([gate.secondsLeft(), gate.begin()]).toEqual([30, false]);
  now += 30_000;
  expect([gate.secondsLeft(), gate.begin()]).toEqual([0, true]);
});

test.each([0, -5, undefined, 'soon'])('a wait of %p is one of a minute', (seconds) => {
  const gate = createVerificationSendGate(() => 0);
  gate.cooldown(seconds);
  expect(gate.secondsLeft()).toBe(60);
});

const browserWith = (code: string): AutofillEnvironment => ({
  isSecureContext: true,
  OTPCredential: class {},
  navigator: { credentials: { get: async () => ({ code }) } },
});

test('only a code of six digits that is still waited for is filled in', async () => {
  const filled: string[] = [];
  const fill = (code: string) => filled.push(code);
  startSmsAutofill(fill, browserWith('12345'));
  startSmsAutofill(fill, browserWith('1234567'));
  startSmsAutofill(fill, browserWith('111111'))();
  startSmsAutofill(fill, browserWith('222222'));
  startSmsAutofill(fill, { ...browserWith('333333'), isSecureContext: false });
  await new Promise((resolve) => setTimeout(resolve));
  expect(filled).toEqual(['222222']);
});
