import { dropDraft, findDraft, keepDraft } from './draftRecords';

jest.mock('@/platform/draftDatabase', () => ({ draftDatabase: null }));

test('phones keep drafts among their other entries, without waiting for themselves', async () => {
  void keepDraft('a', { step: 1 }, 'mismatch');
  await keepDraft('a', { step: 2 }, 'mismatch');
  expect(await findDraft('a')).toEqual({ step: 2 });
  await dropDraft('a');
  expect(await findDraft('a')).toBeNull();
});
