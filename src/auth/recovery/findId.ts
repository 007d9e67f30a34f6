import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { callAsGuest } from '@/core/http/callServer';
import type { FoundAccount } from '@/core/wire/rest/signup';

export interface FoundLoginId {
  /** What the login screen is filled in with; empty when the server keeps it to itself. */
  id: string;
  idType: 'phone' | 'email';
  /** What the member sees of it. */
  masked: string;
  createdAt?: string;
}

/** 010-****-5678; nothing for what is no phone number. */
export function maskPhoneLoginId(text: string): string {
  const digits = text.replace(/\D/g, '');
  return digits.length < 8 ? '' : `${digits.slice(0, 3)}-****-${digits.slice(-4)}`;
}

export function normalizeFoundLoginId(rawId: string, idType?: string): FoundLoginId | null {
  const text = rawId.trim();
  if (!text) return null;
  if (idType === 'maskedPhone') return { id: '', idType: 'phone', masked: text };
  if (idType === 'email') return { id: text, idType, masked: '등록된 이메일 로그인' };
  const masked = maskPhoneLoginId(text);
  return masked ? { id: text.replace(/\D/g, ''), idType: 'phone', masked } : null;
}

function shown({ id, idType, createdAt }: FoundAccount): FoundLoginId | null {
  const found = normalizeFoundLoginId(id, idType);
  return found && { ...found, createdAt: createdAt || undefined };
}

export type LookupProblem = 'unknown' | 'expired' | 'unreadable' | 'serverError' | 'offline';

/**
 * Asks for the id that goes with a proved number, unless the answer to the code has named it already. Without that
 * answer the proof is an older one, which the server may not accept any more. Never fails.
 */
export async function findIdByPhone(
  { phone, value }: PhoneVerificationReceipt,
  checked?: FoundAccount,
): Promise<FoundLoginId | LookupProblem> {
  const known = checked && shown(checked);
  if (known) return known;
  const reply = await callAsGuest('auth/find-id', { phoneNumber: phone, verificationProof: value });
  if (reply.is === 'unknown') return reply.lost ? 'offline' : 'serverError';
  if (reply.is === 'refused') return checked ? 'unknown' : 'expired';
  return shown(reply.said) ?? (reply.said.id ? 'unreadable' : 'serverError');
}
