/*
 * Checks drafts kept in the key-value store: of two saves at once the later must win, and lines
 * that waited for each other would hang the test.
 */
import { dropDraft, findDraft, keepDraftRecord } from './draftRecords';
import { deviceKey } from './entryKey';

jest.mock('@/platform/draftDatabase', () => ({ draftDatabase: null }));

const DRAFT = deviceKey('draft');

test('phones keep drafts among their other entries, without waiting for themselves', async () => {
  void keepDraftRecord(DRAFT, { step: 1 }, 'mismatch');
  await keepDraftRecord(DRAFT, { step: 2 }, 'mismatch');
  expect(await findDraft(DRAFT)).toEqual({ step: 2 });
  await dropDraft(DRAFT);
  expect(await findDraft(DRAFT)).toBeNull();
});
