/*
 * Checks that an id added while the stored list is still being read ends up in front of it, once,
 * both in the atom and in storage.
 */
import { restoreKeptAtoms } from '@/core/atoms/kept';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { ownKey } from '@/core/storage/entryKey';
import { entries } from '@/platform/keyValue.memory';
import { recentEmoticonListState } from './ownEmoticons';

test('a gift sent before the stored ones were read joins them', async () => {
  const entry = ownKey('recentEmoticonList');
  entries.set(entry, '["heart","cake"]');
  const restored = restoreKeptAtoms();
  writeAtom(recentEmoticonListState, (ids) => ['cake', ...ids]);
  await restored;
  // Lets pending promise work finish before storage is compared.
  await new Promise((resolve) => setTimeout(resolve));
  expect(readAtom(recentEmoticonListState)).toEqual(['cake', 'heart']);
  expect(entries.get(entry)).toBe('["cake","heart"]');
});
