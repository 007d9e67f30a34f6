/*
 * Runs the kept atoms against storage and a tab channel held in memory. The first test takes two
 * members through login, logout and return; the second plays a change made in another tab. Both
 * rest on the order in `logIn`, since `takeUp` notes the owner from `idState` before it loads.
 */
import { ownKey } from '@/core/storage/entryKey';
import { entries } from '@/platform/keyValue.memory';
import { changeInOtherTab } from '@/platform/otherTabs.memory';
import { chatRoomListState, unconfirmChatIdsState } from './chat';
import { followKeptAtoms, restoreKeptAtoms, watchTakenUp } from './kept';
import { idState } from './member';
import { tokenState } from './session';
import { isSetGlobalNoticeState, isSetScreenLockState, lockPasswordState } from './settings';
import { forgetMember, readAtom, resetSessionAtoms, writeAtom } from './store';

/**
 * A timer fires only after the pending promise callbacks, which lets the chain in `follow` run out
 * first.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

async function logIn(id: number): Promise<void> {
  forgetMember();
  writeAtom(idState, id);
  await restoreKeptAtoms();
}

test('a logout ends the session and leaves each member what only this device holds', async () => {
  await logIn(7);
  writeAtom(tokenState, 'access');
  writeAtom(lockPasswordState, [1, 2, 3, 4]);
  writeAtom(isSetScreenLockState, true);
  writeAtom(unconfirmChatIdsState, { room: ['c1'] });
  writeAtom(isSetGlobalNoticeState, false);
  resetSessionAtoms();
  // The reset writes undefined to the room list, and its own write handler turns that into {}.
  expect([readAtom(idState), readAtom(tokenState), readAtom(chatRoomListState)]).toEqual(['', undefined, {}]);
  expect([readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([{ room: ['c1'] }, [1, 2, 3, 4]]);

  await logIn(8);
  expect([readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([{}, []]);
  expect([readAtom(isSetGlobalNoticeState), readAtom(isSetScreenLockState)]).toEqual([true, false]);
  // Saves an empty record for member 8, which must leave that of member 7 as it was.
  writeAtom(unconfirmChatIdsState, {});

  await logIn(7);
  expect([readAtom(unconfirmChatIdsState), readAtom(lockPasswordState)]).toEqual([{ room: ['c1'] }, [1, 2, 3, 4]]);
  expect([readAtom(isSetGlobalNoticeState), readAtom(isSetScreenLockState)]).toEqual([false, true]);
});

test('what another tab changes shows here, and only what is the member’s', async () => {
  await logIn(9);
  const heard = jest.fn();
  const stops = [followKeptAtoms(), watchTakenUp(heard)];
  const change = async (owner: number) => {
    // The entry has to be there before the change is announced, because `takeUp` loads from
    // storage.
    entries.set(ownKey('isSetScreenLock', owner), 'true');
    changeInOtherTab(ownKey('isSetScreenLock', owner), 'true');
    await settle();
    return [readAtom(isSetScreenLockState), heard.mock.calls.length];
  };
  // Member 10's key matches no record of member 9, so nothing is taken up and no listener runs;
  // the second change counts as the first call.
  expect([await change(10), await change(9)]).toEqual([
    [false, 0],
    [true, 1],
  ]);
  for (const stop of stops) stop();
});
