import { entries } from '@/platform/keyValue.memory';
import { chatRoomListState, unconfirmChatIdsState } from './chat';
import { idState } from './member';

import { tokenState } from './session';
import { isSetGlobalNoticeState, lockPasswordState } from './settings';
import { forgetMember, readAtom, resetSessionAtoms, writeAtom } from './store';

const stored = (key: string) => JSON.parse(entries.get(key) ?? 'null');
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('a logout ends the session and leaves the member what only this device holds; another member finds nothing', async () => {
  writeAtom(tokenState, 'access');
  writeAtom(idState, 7);
  writeAtom(lockPasswordState, [1, 2, 3, 4]);
  writeAtom(unconfirmChatIdsState, { room: ['c1'] });
  writeAtom(isSetGlobalNoticeState, false);
  resetSessionAtoms();
  await settle();
  expect([readAtom(idState), readAtom(tokenState), readAtom(chatRoomListState)]).toEqual(['', undefined, {}]);
  expect([readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([{ room: ['c1'] }, [1, 2, 3, 4]]);

  forgetMember();
  await settle();
  expect([readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([{}, []]);
  expect(readAtom(isSetGlobalNoticeState)).toBe(true);
  expect([stored('unconfirmChatIds'), stored('isSetGlobalNotice')]).toEqual([{ room: ['c1'] }, false]);
});
