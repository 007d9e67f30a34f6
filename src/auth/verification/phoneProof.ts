import type { CheckedCode } from '@/core/wire/rest/signup';

/** What stays of a code that the server has accepted. It never goes into route parameters, storage or logs. */
export interface PhoneVerificationReceipt {
  /** The digits of the number that was proved. */
  phone: string;
  /** The server's own proof, exactly as received. */
  value: string;
  mode?: 'proof';
}

/** None unless the server says that the number is verified, and gives a proof of it. */
export const phoneVerificationReceipt = (
  { proof, isVerified }: CheckedCode,
  phone: string,
): PhoneVerificationReceipt | null => (isVerified && proof ? { phone, value: proof, mode: 'proof' } : null);

export const canSubmitVerifiedPhone = (receipt: PhoneVerificationReceipt | null | undefined, phone: string): boolean =>
  receipt?.phone === phone && receipt.value !== '';

/** With the mail address that an older account may have as well. */
export interface ResetProof extends PhoneVerificationReceipt {
  email?: string;
}

let held: ResetProof | null = null;

/** Hands a proof to the next screen past the route, whose parameters may end up in an address bar. */
export function putResetProof(proof: ResetProof): void {
  if (!proof.phone || !proof.value) throw new Error('PROOF_REQUIRED');
  held = proof;
}

/** It can be taken once. */
export function takeResetProof(): ResetProof | null {
  const taken = held;
  held = null;
  return taken;
}
