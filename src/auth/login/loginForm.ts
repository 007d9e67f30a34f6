import { isEmailLike, LOGIN_ID_FIELDS, normalizePhoneLoginId } from '@/core/storage/loginIdentity';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isEmptyString, isRow, type Row, textOf } from '@/core/values/read';

/**
 * What other screens and links may hand to the route "Login". With none of it the screen
 * waits for the stored session, which it reads itself: no token ever travels in a route.
 */
export interface LoginRouteParams {
  /** The identity to show in the form; a link carries it as JSON text. */
  loginInfo?: Row | string;
  /** Asks for a login although a session is stored. */
  forceLoginScreen?: boolean | 'true';
  /** The password was just reset: what the form holds is outdated. */
  clearedAfterReset?: boolean;
}

export interface LoginFormValue {
  phoneLoginId: string;
  /** Only ever what the member typed: a stored password never comes into view. */
  password: string;
}

export const getLoginIdCandidate = (record: Row): unknown =>
  LOGIN_ID_FIELDS.map((field) => record[field]).find((value) => value != null) ?? '';

export function parseRouteLoginInfo(value: unknown): Row {
  if (typeof value !== 'string') return isRow(value) ? value : {};
  try {
    const parsed: unknown = JSON.parse(value);
    return isRow(parsed) ? parsed : {};
  } catch {
    return {};
  }
}

export function getLoginSubmitPolicy({ phoneLoginId, password }: LoginFormValue) {
  const rawLoginId = textOf(phoneLoginId);
  const id = normalizePhoneLoginId(rawLoginId);
  return {
    rawLoginId,
    phoneLoginId: id,
    hasLoginId: id !== '',
    hasPassword: !isEmptyString(password),
    loginIdType: isEmailLike(rawLoginId) ? 'email_blocked' : rawLoginId ? 'phone' : 'empty',
  };
}

/** Servers of different age look for the number under different names. */
export function buildLoginPayload({ phoneLoginId, password }: LoginFormValue) {
  const phone = normalizePhone(normalizePhoneLoginId(phoneLoginId));
  return { id: phone, phone, mb_phonenumber: phone, email: phone, password };
}
