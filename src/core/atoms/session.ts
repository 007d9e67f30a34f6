import type { LogoutReason } from '@/core/constants/session';
import { saveRefreshToken, saveToken } from '@/core/storage/tokens';
import { atom } from './store';

/** The store keeps the value even when saving fails; whoever commits a login reads the tokens back. */
const ignoreLogged = () => {};

export const tokenState = atom<string | undefined>({
  key: 'tokenState',
  lasts: 'session',
  default: undefined,
  effects: [({ onSet }) => onSet((token) => saveToken(token).catch(ignoreLogged))],
});

export const refreshTokenState = atom<string | undefined>({
  key: 'refreshTokenState',
  lasts: 'session',
  default: undefined,
  effects: [({ onSet }) => onSet((token) => saveRefreshToken(token).catch(ignoreLogged))],
});

/** The answer of the socket's duplicate-login check; empty while none has come. */
export const isDuplicateLoginState = atom<boolean | ''>({
  key: 'isDuplicateLoginState',
  lasts: 'session',
  default: '',
});

/** A forced logout that Home has yet to carry out. */
export const logOutState = atom<LogoutReason | false>({ key: 'logOutState', lasts: 'session', default: false });
