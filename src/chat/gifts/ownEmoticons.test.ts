import { readAtom, writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { recentEmoticonListState } from './ownEmoticons';

test('a gift sent before the stored ones were read joins them', async () => {
  entries.set('recentEmoticonList', '["heart","cake"]');
  writeAtom(recentEmoticonListState, (ids) => ['cake', ...ids]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(readAtom(recentEmoticonListState)).toEqual(['cake', 'heart']);
  expect(entries.get('recentEmoticonList')).toBe('["cake","heart"]');
});
