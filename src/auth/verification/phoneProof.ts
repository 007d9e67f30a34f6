import type { ApiResult } from '@/core/http/answer';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

/** What stays of a code that the server has accepted. It never goes into route parameters, storage or logs. */
export interface PhoneVerificationReceipt {
  /** The digits of the number that was proved. */
  phone: string;
  /** The server's own proof, exactly as received. */
  value: string;
  mode?: 'proof';
}

/** None unless the server says that the number is verified, and gives a proof of it. */
export function phoneVerificationReceipt({ status, data }: ApiResult, phone: string): PhoneVerificationReceipt | null {
  if (status !== httpStatusCode.SUCCESS || !isRow(data) || data.ok !== true || data.verified !== true) return null;
  const value = data.verificationProof;
  return typeof value === 'string' && readText(data, 'verificationProof') ? { phone, value, mode: 'proof' } : null;
}

export const canSubmitVerifiedPhone = (receipt: PhoneVerificationReceipt | null | undefined, phone: string): boolean =>
  receipt?.phone === phone && receipt.value !== '';

/** Hands a proof from the screen that got it to the next one, past the route and its address. It can be taken once. */
function createProofSlot<Known extends object>() {
  let held: (PhoneVerificationReceipt & Known) | null = null;
  return {
    put(receipt: PhoneVerificationReceipt & Known): void {
      if (!receipt.phone || !receipt.value) throw new Error('PROOF_REQUIRED');
      held = receipt;
    },
    take(): (PhoneVerificationReceipt & Known) | null {
      const taken = held;
      held = null;
      return taken;
    },
  };
}

/** With the mail address that an older account may have as well. */
export const { put: putResetProof, take: takeResetProof } = createProofSlot<{ email?: string }>();

/** For a signup whose number was proved on another screen, with what is known of the person. */
export const { put: putSignupProof, take: takeSignupProof } = createProofSlot<{ name?: string }>();
