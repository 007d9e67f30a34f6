/** The digits of a phone number as it is dialled in Korea: "+82 10-1234-5678" is 01012345678. */
export function normalizePhone(value: unknown): string {
  const digits = String(value ?? '').replace(/\D/g, '');
  if (digits.startsWith('82') && digits.length >= 10) return digits.replace(/^820?/, '0');
  return digits.startsWith('10') && digits.length === 10 ? `0${digits}` : digits;
}

/** Mobile and ten-digit Seoul numbers in their usual groups; any other number as its owner wrote it. */
export function formatPhoneDisplay(value: unknown): string {
  const digits = String(value ?? '').replace(/\D/g, '');
  if (digits.length === 11) return digits.replace(/^(...)(....)/, '$1-$2-');
  if (digits.length === 10 && digits.startsWith('02')) return digits.replace(/^(..)(....)/, '$1-$2-');
  return String(value ?? '').trim();
}
