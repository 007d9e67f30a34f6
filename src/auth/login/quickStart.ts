import { authenticateDevice, getDeviceAuthCapability } from '@/auth/device/deviceAuth';
import { wantTypedLogin } from '@/core/storage/lastLogin';
import { loadLoginInfo, loadLoginPassword } from '@/core/storage/loginIdentity';
import { loadPhoneQuickStart } from '@/core/storage/quickStart';
import { normalizePhone } from '@/core/text/phoneNumbers';
import type { LoginFormValue } from './loginForm';

interface SavedLogin extends LoginFormValue {
  /** The member who logged in last, perhaps by another way. */
  last: LoginFormValue;
}

export async function loadSavedLogin(): Promise<SavedLogin> {
  const [quickStart, info, password] = await Promise.all([loadPhoneQuickStart(), loadLoginInfo(), loadLoginPassword()]);
  const last = { phoneLoginId: info?.phoneLoginId ?? '', password };
  return { phoneLoginId: quickStart?.phoneLoginId || last.phoneLoginId, password: quickStart?.password ?? '', last };
}

const isSamePhone = (one: string, other: string) => one !== '' && normalizePhone(one) === normalizePhone(other);

/** Completes what the member typed. A stored password only ever goes with its own number. */
export function completeLogin(
  typed: LoginFormValue,
  saved: SavedLogin,
  { requirePassword = false } = {},
): LoginFormValue & { isStored: boolean } {
  const phoneLoginId = typed.phoneLoginId.trim() || saved.phoneLoginId;
  if (typed.password || requirePassword) return { phoneLoginId, password: typed.password, isStored: false };
  const fitting = [saved, saved.last].find((login) => login.password && isSamePhone(phoneLoginId, login.phoneLoginId));
  return { phoneLoginId, password: fitting?.password ?? '', isStored: Boolean(fitting) };
}

/** A stored password is for the phone's owner alone. Where the phone can't tell, having it in hand must do. */
export async function isOwnerPresent(): Promise<boolean> {
  const { available } = await getDeviceAuthCapability();
  return !available || (await authenticateDevice()).ok;
}

/**
 * The member has logged in on another device, so this one may be lost. Where it can't recognise them, it lets nobody in
 * by what it knows of their login.
 */
export async function doubtOwner(): Promise<void> {
  const { available } = await getDeviceAuthCapability();
  if (!available) await wantTypedLogin();
}
