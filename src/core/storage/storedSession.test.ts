/*
 * Checks that the stored session survives refused writes, overlapping changes and old or damaged
 * entries. The stores live in memory, so a test can plant entries by hand and have the next writes
 * of secrets refused.
 */
import { entries } from '@/platform/keyValue.memory';
import { failNextSecretWrites, secrets } from '@/platform/secureStore.memory';
import { loadStoredSession, withStoredSession } from './storedSession';

const of = (member: string) => ({
  accessToken: `access-${member}`,
  refreshToken: `refresh-${member}`,
  memberId: member,
});
const keep = (member: string | null) => withStoredSession((_stored, save) => save(member === null ? null : of(member)));

beforeEach(() => {
  secrets.clear();
  entries.clear();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a session that can not be kept leaves the one from before', async () => {
  await keep('7');
  // One refusal hits the new session; the write in `replace` that puts the old one back comes
  // later and succeeds.
  failNextSecretWrites(1);
  await expect(keep('8')).rejects.toThrow('SESSION_SAVE_FAILED');
  expect(await loadStoredSession()).toEqual(of('7'));
  failNextSecretWrites(1);
  await expect(keep(null)).rejects.toThrow('SESSION_SAVE_FAILED');
  expect(await loadStoredSession()).toEqual(of('7'));
});

test('a session that is kept already needs no room', async () => {
  await keep('7');
  // `replace` returns early when the same text is stored, so this refusal meets no write.
  failNextSecretWrites(1);
  await keep('7');
  // Takes back the refusal that nothing has used up.
  failNextSecretWrites(0);
  expect(await loadStoredSession()).toEqual(of('7'));
});

test('whoever changes the session sees what the one before made of it', async () => {
  const seen: unknown[] = [];
  const add = (member: string) =>
    withStoredSession(async (stored, save) => {
      seen.push(stored?.memberId);
      // Leaves time for the other turns to start. If they overlapped, all three would see
      // undefined.
      await new Promise((resolve) => setTimeout(resolve));
      await save(of(member));
    });
  await Promise.all(['1', '2', '3'].map(add));
  expect(seen).toEqual([undefined, '1', '2']);
});

test('the two tokens of an older version are a session, until the first change', async () => {
  secrets.set('token', 'access-7').set('refreshToken', 'refresh-7');
  entries.set('userId', '7');
  expect(await loadStoredSession()).toEqual(of('7'));
  // Ending the session must delete the old tokens too, or the next read would make a session of
  // them again.
  await keep(null);
  expect([secrets.size, await loadStoredSession()]).toEqual([0, null]);
});

test('a damaged session is none, and can be replaced', async () => {
  secrets.set('quillora_session_v1', '{"accessToken"');
  expect(await loadStoredSession()).toBeNull();
  await keep('7');
  expect(await loadStoredSession()).toEqual(of('7'));
});
