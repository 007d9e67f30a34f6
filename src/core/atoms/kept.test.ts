import { claimRecords } from '@/core/storage/claimRecords';
import { loadToken } from '@/core/storage/tokens';
import { entries } from '@/platform/keyValue.memory';
import { chatRoomListState, recentEmoticonListState, unconfirmChatIdsState } from './chat';
import { idState } from './member';
import { resetSessionAtoms } from './resetSession';
import { tokenState } from './session';
import { isSetGlobalNoticeState, lockPasswordState } from './settings';
import { readAtom, writeAtom } from './store';

const stored = (key: string) => JSON.parse(entries.get(key) ?? 'null');
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a gift sent before the stored ones were read joins them; a logout empties the list for good', async () => {
  entries.set('recentEmoticonList', '["heart","cake"]');
  writeAtom(recentEmoticonListState, (ids) => ['cake', ...ids]);
  await settle();
  expect(readAtom(recentEmoticonListState)).toEqual(['cake', 'heart']);
  expect(stored('recentEmoticonList')).toEqual(['cake', 'heart']);

  resetSessionAtoms();
  await settle();
  expect([readAtom(recentEmoticonListState), stored('recentEmoticonList')]).toEqual([[], []]);
});

test('after a logout neither the atoms nor the phone know the member', async () => {
  await claimRecords(7);
  writeAtom(tokenState, 'access');
  writeAtom(idState, 7);
  writeAtom(lockPasswordState, [1, 2, 3, 4]);
  writeAtom(unconfirmChatIdsState, { room: ['c1'] });
  writeAtom(isSetGlobalNoticeState, false);
  resetSessionAtoms();
  expect([readAtom(idState), readAtom(tokenState), readAtom(isSetGlobalNoticeState)]).toEqual(['', undefined, true]);
  expect([readAtom(chatRoomListState), readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([
    {},
    {},
    [],
  ]);
  await settle();
  expect([await loadToken(), stored('unconfirmChatIds'), stored('isSetGlobalNotice')]).toEqual([undefined, {}, true]);
});
