/*
 * Checks that a stored form reads back equal to what saving answered, with the token left out.
 */
import { loadTempRewardMarketInfo } from '@/core/storage/eventDraft';
import { saveRegistrationForm } from './saveRegistrationForm';

test('a form is stored as it stands, without the token', async () => {
  const images = [{ uri: 'file:///cache/a.jpg' }];
  const stored = await saveRegistrationForm({ title: '소금빵', images }, { myId: 7, token: 'secret' });
  expect(stored).toMatchObject({ title: '소금빵', images, flowParams: { myId: 7 } });
  expect(await loadTempRewardMarketInfo()).toEqual(stored);
  // Searching the whole record as text finds the token at any depth.
  expect(JSON.stringify(stored)).not.toContain('secret');
  // Missing parameters are stored as null, not as an empty object.
  expect((await saveRegistrationForm({}, null)).flowParams).toBeNull();
});
