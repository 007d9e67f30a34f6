/*
 * Keeps the login for quick start in two parts: number and password together in one secret, and
 * the number alone in open entries. Loading prefers the secret and falls back to the open number,
 * so a forgotten password still leaves the number to offer. Each storage step may fail on its own
 * without stopping the others.
 */
import { messageOf } from '@/core/values/messageOf';
import { runtime } from '@/platform/runtime';
import { KEYS, SECRETS } from './keys';
import { loadText, saveJson } from './keyValueStore';
import { normalizePhoneLoginId } from './loginIdentity';
import { loadSecret, saveSecret } from './secrets';

/** The login that one tap repeats. */
export interface PhoneQuickStart {
  phoneLoginId: string;
  /** Empty when only the number is known. */
  password: string;
}

/** Quick start is a comfort: a part of it that can't be kept or read is done without. */
async function orWarn<T>(warning: string, work: Promise<T>): Promise<T | null> {
  try {
    return await work;
  } catch (error) {
    console.warn(warning, messageOf(error));
    return null;
  }
}

export async function savePhoneQuickStart({ phoneLoginId, password }: PhoneQuickStart): Promise<void> {
  const id = normalizePhoneLoginId(phoneLoginId);
  // A mail address gives an empty id. Half a login is not saved, and what was kept before stays as
  // it is.
  if (!id || !password) return;
  const secret = JSON.stringify({ phoneLoginId: id, password });
  const registered = { phoneLoginId: id, registered: true };
  await orWarn('[PHONE_QUICK_START_SECURESTORE_UNAVAILABLE]', saveSecret(SECRETS.quickStart, secret));
  await orWarn('Save PhoneQuickStart Meta Error', saveJson(KEYS.quickStartMeta, registered));
  // The second open copy is written in a browser only.
  if (runtime.native) return;
  await orWarn('[PHONE_SIGNUP_MARKER_SAVE_FAILED]', saveJson(KEYS.quickStartMarker, registered));
}

export async function loadPhoneQuickStart(): Promise<PhoneQuickStart | null> {
  const secret = await orWarn('[PHONE_QUICK_START_SECURESTORE_READ_UNAVAILABLE]', loadSecret(SECRETS.quickStart));
  // The marker is read only when the meta entry is absent, empty or unreadable.
  const registered =
    (await orWarn('Load PhoneQuickStart Meta Error', loadText(KEYS.quickStartMeta))) ||
    (await orWarn('[PHONE_SIGNUP_MARKER_READ_FAILED]', loadText(KEYS.quickStartMarker)));
  try {
    const saved: Partial<PhoneQuickStart> = JSON.parse(secret || '{}');
    const known: Partial<PhoneQuickStart> = JSON.parse(registered || '{}');
    // With the secret emptied and "010" in the open entry, saved is {} and the result is "010"
    // with an empty password. With no number in either, the result is null.
    const phoneLoginId = normalizePhoneLoginId(saved.phoneLoginId || known.phoneLoginId);
    return phoneLoginId ? { phoneLoginId, password: saved.password ?? '' } : null;
  } catch (error) {
    // Both texts are parsed in one try, so damage in one of them gives up the other as well.
    console.log('Parse PhoneQuickStart Error', error);
    return null;
  }
}
