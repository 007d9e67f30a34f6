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
export const phoneVerificationReceipt = (answer: ApiResult, phone: string): PhoneVerificationReceipt | null =>
  isRow(answer.data) && answer.data.ok === true && answer.data.verified === true ? readProof(answer, phone) : null;

/** Whether the server says that the number isn't proved. */
export const deniesProof = (data: unknown): boolean => isRow(data) && (data.ok === false || data.verified === false);

/** For servers that may say no more than the proof: it counts unless something says no. */
export function readProof({ status, data }: ApiResult, phone: string): PhoneVerificationReceipt | null {
  if (status !== httpStatusCode.SUCCESS || !isRow(data) || deniesProof(data)) return null;
  const value = data.verificationProof;
  return typeof value === 'string' && readText(data, 'verificationProof') ? { phone, value, mode: 'proof' } : null;
}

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
