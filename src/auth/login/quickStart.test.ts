/*
 * Checks how a login is completed from stored data and when the phone's owner is asked for.
 * completeLogin gets plain values, while isOwnerPresent runs against the in-memory device lock,
 * whose shared owner object the last test changes step by step.
 */
import { owner } from '@/platform/deviceLock.memory';
import { completeLogin, isOwnerPresent } from './quickStart';

/**
 * Two numbers with different passwords, so a result shows which entry its password came from.
 */
const saved = {
  phoneLoginId: '010-1000-0001',
  password: 'quick',
  last: { phoneLoginId: '01010000002', password: 'last' },
};

test.each<[string, string, string, string, string]>([
  ['nothing', '', '', '010-1000-0001', 'quick'],
  ['the same number in another spelling', '+82 10-1000-0001', '', '+82 10-1000-0001', 'quick'],
  ['the number of the last login', '010 1000 0002', '', '010 1000 0002', 'last'],
  ['a strange number', '01010000003', '', '01010000003', ''],
  ['only a password', '', ' typed ', '010-1000-0001', ' typed '],
])('%s typed is completed from this phone', (_case, phoneLoginId, password, phone, used) => {
  const login = completeLogin({ phoneLoginId, password }, saved);
  // The phone is expected as typed: '010 1000 0002' finds 'last' by its normalized form but keeps
  // its spaces.
  expect(login).toEqual({ phoneLoginId: phone, password: used, isStored: used !== '' && password === '' });
});

test('a password that was refused is not taken from the phone again', () => {
  const login = completeLogin({ phoneLoginId: '', password: '' }, saved, { requirePassword: true });
  expect(login).toMatchObject({ phoneLoginId: '010-1000-0001', password: '' });
});

test('a phone that knows its owner asks for them; another one lets the login go on', async () => {
  // The array is evaluated left to right, so owner.asked is read after the check has finished.
  expect([await isOwnerPresent(), owner.asked]).toEqual([true, 0]);
  owner.isSetUp = true;
  expect([await isOwnerPresent(), owner.asked]).toEqual([true, 1]);
  owner.reply = { success: false, error: 'user_cancel' };
  expect(await isOwnerPresent()).toBe(false);
});
