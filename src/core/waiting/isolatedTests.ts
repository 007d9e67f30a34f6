/**
 * What a test run would need to skip a phone verification or to bring its own session. No build allows it, so no screen
 * asks: everybody takes the ordinary way.
 */
export const isPr18IsolatedRuntime = () => false;
export const isPhoneVerificationBypassed = () => false;
export const isTestAuthBypassEnabled = () => false;
export const shouldSkipPhoneCodeInput = () => false;
export const getTestPhoneAuthCode = () => '';

/** Nothing ever fills in the code; the answer releases the field. */
export const bindIsolatedOtpInput = (_phone: string, _purpose: string, _setCode: (code: string) => void) => () => {};

export const persistPr18IsolatedSession = async () => false;
export const loadPr18IsolatedSession = async () => ({ ok: false, code: 'ISOLATED_RUNTIME_REQUIRED' }) as const;

interface KioskRecord {
  advertiserId?: string | number;
  kioskId?: string | number;
  menuItems?: { id?: string | number; name?: string }[];
}

/** A test run compares the kiosk with its own; without one, no kiosk is that. */
export function validatePr18CanonicalSubject({ advertiserId, kioskId, menuItems = [] }: KioskRecord) {
  const [first] = menuItems;
  const actual = { advertiserId, kioskId, menuId: first?.id, menuCount: menuItems.length, menuLabel: first?.name };
  return { ok: false, code: 'SUBJECT_INVALID', actual } as const;
}
