import type { LogoutReason } from '@/core/constants/session';
import { atom } from './store';

/** The tokens of the session as it is stored; only `core/http/session` writes them. */
export const tokenState = atom<string | undefined>({ key: 'tokenState', lasts: 'session', default: undefined });
export const refreshTokenState = atom<string | undefined>({
  key: 'refreshTokenState',
  lasts: 'session',
  default: undefined,
});

/** The answer of the socket's duplicate-login check; empty while none has come. */
export const isDuplicateLoginState = atom<boolean | ''>({
  key: 'isDuplicateLoginState',
  lasts: 'session',
  default: '',
});

/** A forced logout that Home has yet to carry out. */
export const logOutState = atom<LogoutReason | false>({ key: 'logOutState', lasts: 'session', default: false });
