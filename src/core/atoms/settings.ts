import {
  saveIsSetAutoAddFriend,
  saveIsSetGlobalNotice,
  saveIsSetScreenLock,
  saveLockPassword,
} from '@/core/storage/settings';
import { atom } from './store';

export const lockPasswordState = atom<number[]>({
  key: 'lockPasswordState',
  default: [],
  effects: [
    ({ setSelf, onSet }) =>
      onSet((digits) => {
        if (!digits) setSelf([]);
        saveLockPassword(digits ?? []);
      }),
  ],
});

/** Whether the screen lock has been passed since the app last came to the front. */
export const isPassPasswordState = atom<boolean>({
  key: 'isPassPasswordState',
  default: false,
  effects: [({ setSelf, onSet }) => onSet((passed) => passed ?? setSelf(true))],
});

/** Set just before the member is handed to a picker or another app, so that coming back doesn't lock. */
export const isPassableLockPasswordState = atom({ key: 'isPassableLockPasswordState', default: false });

export const isReloadSplashState = atom({ key: 'isReloadSplashState', default: false });

export const isSetGlobalNoticeState = atom({
  key: 'isSetGlobalNoticeState',
  default: true,
  effects: [({ onSet }) => onSet(saveIsSetGlobalNotice)],
});

export const isSetScreenLockState = atom({
  key: 'isSetScreenLockState',
  default: false,
  effects: [({ onSet }) => onSet(saveIsSetScreenLock)],
});

export const isSetAutoAddFriendState = atom({
  key: 'isSetAutoAddFriendState',
  default: false,
  effects: [({ onSet }) => onSet(saveIsSetAutoAddFriend)],
});

export const keyboardHeightState = atom({ key: 'keyboardHeightState', default: 0 });
export const pushTokenState = atom({ key: 'pushTokenState', default: '' });
