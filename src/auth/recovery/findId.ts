import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';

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

export function normalizeFoundLoginId(rawId: unknown, idType?: unknown): FoundLoginId | null {
  const text = String(rawId ?? '').trim();
  if (!text) return null;
  if (idType === 'maskedPhone') return { id: '', idType: 'phone', masked: text };
  if (idType === 'email') return { id: text, idType, masked: '등록된 이메일 로그인' };
  const masked = maskPhoneLoginId(text);
  return masked ? { id: text.replace(/\D/g, ''), idType: 'phone', masked } : null;
}

function readFoundId(data: unknown): FoundLoginId | null {
  if (!isRow(data)) return null;
  const found = normalizeFoundLoginId(data.id, data.idType);
  return found && { ...found, createdAt: readText(data, 'createdAt') || undefined };
}

export type LookupProblem = 'unknown' | 'expired' | 'unreadable' | 'serverError' | 'offline';

/**
 * Asks for the id that goes with a proved number, unless the answer to the code has named it already. Without that
 * answer the proof is an older one, which the server may not accept any more. Never fails.
 */
export async function findIdByPhone(
  { phone, value }: PhoneVerificationReceipt,
  checked?: unknown,
): Promise<FoundLoginId | LookupProblem> {
  const known = readFoundId(checked);
  if (known) return known;
  const body = { phoneNumber: phone, verificationProof: value };
  const answer = await APIfetchNotAuthorization('auth/find-id', body).catch(() => null);
  if (!answer) return 'offline';
  const { status, data } = answer;
  if (status >= httpStatusCode.SERVERERROR) return 'serverError';
  if (status !== httpStatusCode.SUCCESS || data?.ok === false) {
    return checked === undefined ? 'expired' : 'unknown';
  }
  return readFoundId(data) ?? (readText(data, 'id') ? 'unreadable' : 'serverError');
}
