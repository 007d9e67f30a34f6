import { isRow, type Row } from '@/core/values/read';
import { KEYS, SECRETS } from './keys';
import { loadJson, saveJson } from './keyValueStore';
import { loadSecret, saveSecret } from './secrets';

/** Who logged in last on this phone. Never holds a password or a mail address. */
export interface LoginInfo {
  /** The phone number that the member logs in with; empty when none is known. */
  phoneLoginId: string;
  loginId: string;
  phoneNumber?: string;
  type?: 'phone' | 'kakao' | 'native';
  mb_name?: string;
  mb_birth_date?: string;
  mb_gender?: string;
  mb_mobile_carrier?: string;
  kakaoId?: string;
  [field: string]: unknown;
}

export interface LoginMeta {
  lastLoginAt: string;
}

export const isEmailLike = (value: unknown) => typeof value === 'string' && value.includes('@');

/** The phone number as it was typed; a mail address is no login id. */
export function normalizePhoneLoginId(value: unknown): string {
  const text = typeof value === 'string' ? value.trim() : '';
  return isEmailLike(text) ? '' : text;
}

/** Where callers and older records put the number, in this order. */
export const LOGIN_ID_FIELDS = [
  'phoneLoginId',
  'phoneNumber',
  'mb_phonenumber',
  'phone',
  'loginId',
  'mb_id',
  'email',
  'mb_email',
] as const;

export function sanitizeLoginInfo(record: Row = {}): LoginInfo {
  const ids = LOGIN_ID_FIELDS.map((field) => normalizePhoneLoginId(String(record[field] ?? '')));
  const id = ids.find(Boolean) ?? '';
  const { email, mb_email, password, mb_password, phoneNumber, ...kept } = record;
  return { ...kept, phoneLoginId: id, loginId: id, ...(id && { phoneNumber: id }) };
}

export async function saveLoginPassword(password: string): Promise<void> {
  try {
    await saveSecret(SECRETS.loginPassword, password);
  } catch (error) {
    console.log('Save LoginPassword Error', error);
  }
}

export async function loadLoginPassword(): Promise<string> {
  try {
    return (await loadSecret(SECRETS.loginPassword)) ?? '';
  } catch (error) {
    console.log('Load LoginPassword Error', error);
    return '';
  }
}

/** A password that comes along goes to the secrets. A failure is passed on: the login isn't finished without it. */
export async function saveLoginInfo(info: Row): Promise<void> {
  const password = String(info.password ?? info.mb_password ?? '');
  if (password) await saveLoginPassword(password);
  const record = sanitizeLoginInfo(info);
  try {
    await saveJson(KEYS.loginInfo, record);
    await saveJson(KEYS.loginMeta, { lastLoginAt: new Date().toISOString() } satisfies LoginMeta);
  } catch (error) {
    console.log('Save LoginInfo Error', error);
    throw error;
  }
  console.log('[SAVE_LOGIN_INFO]', { savedFields: Object.keys(record), passwordStoredSecure: password !== '' });
}

export async function loadLoginInfo(): Promise<LoginInfo | undefined> {
  try {
    const stored = await loadJson(KEYS.loginInfo);
    return isRow(stored) ? sanitizeLoginInfo(stored) : undefined;
  } catch (error) {
    console.log('Load LoginInfo Error', error);
    return undefined;
  }
}
