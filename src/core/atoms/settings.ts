import {
  loadIsSetAutoAddFriend,
  loadIsSetGlobalNotice,
  loadIsSetScreenLock,
  loadLockPassword,
  loadWrongPins,
  saveIsSetAutoAddFriend,
  saveIsSetGlobalNotice,
  saveIsSetScreenLock,
  saveLockPassword,
  saveWrongPins,
} from '@/core/storage/settings';
import { keptAtom } from './kept';
import { atom } from './store';

export const lockPasswordState = keptAtom<number[]>({
  key: 'lockPasswordState',
  record: 'lockPassword',
  default: [],
  load: loadLockPassword,
  save: saveLockPassword,
});

/** Kept over a restart, or whoever tries one PIN after the other would begin anew with each. */
export const wrongPinsState = keptAtom({
  key: 'wrongPinsState',
  record: 'wrongPins',
  default: { count: 0, at: 0 },
  load: loadWrongPins,
  save: saveWrongPins,
});

/** Whether the screen lock has been passed since the app last came to the front. */
export const isPassPasswordState = atom<boolean>({
  key: 'isPassPasswordState',
  lasts: 'session',
  default: false,
  effects: [({ setSelf, onSet }) => onSet((passed) => passed ?? setSelf(true))],
});

/** Whether the lock lies over everything: on a phone whatever opened after it would lie over the lock. */
export const isLockShownState = atom({ key: 'isLockShownState', lasts: 'app', default: false });

/** Set just before the member is handed to a picker or another app, so that coming back doesn't lock. */
export const isPassableLockPasswordState = atom({
  key: 'isPassableLockPasswordState',
  lasts: 'session',
  default: false,
});

/** While it holds, the splash covers the app and no PIN is asked for. Nothing sets it yet. */
export const isReloadSplashState = atom({ key: 'isReloadSplashState', lasts: 'session', default: false });

export const isSetGlobalNoticeState = keptAtom({
  key: 'isSetGlobalNoticeState',
  record: 'isSetGlobalNotice',
  default: true,
  load: loadIsSetGlobalNotice,
  save: saveIsSetGlobalNotice,
});

export const isSetScreenLockState = keptAtom({
  key: 'isSetScreenLockState',
  record: 'isSetScreenLock',
  default: false,
  load: loadIsSetScreenLock,
  save: saveIsSetScreenLock,
});

export const isSetAutoAddFriendState = keptAtom({
  key: 'isSetAutoAddFriendState',
  record: 'isSetAutoAddFriend',
  default: false,
  load: loadIsSetAutoAddFriend,
  save: saveIsSetAutoAddFriend,
});

/** How much of the screen the keyboard covers, 0 while there is none. */
export const keyboardHeightState = atom({ key: 'keyboardHeightState', lasts: 'app', default: 0 });
/** The height of the keyboard that was up last, for what takes its place. */
export const lastKeyboardHeightState = atom({ key: 'lastKeyboardHeightState', lasts: 'app', default: 0 });
/** The address under which pushes reach this device. The server is told by itself; nobody else reads it yet. */
export const pushTokenState = atom({ key: 'pushTokenState', lasts: 'session', default: '' });
