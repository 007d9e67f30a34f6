import { textOf } from '@/core/values/read';

/** The ten digits of a business registration number; empty for anything else. */
export function normalizeBusinessNumberDigits(value: unknown): string {
  const digits = textOf(value).replace(/\D/g, '');
  return digits.length === 10 ? digits : '';
}

/** "1234567890" is written 123-45-67890. What is no such number stays as it is. */
export const formatBizNumberDigits = (value: unknown): string =>
  normalizeBusinessNumberDigits(value).replace(/^(...)(..)(.....)$/, '$1-$2-$3') || textOf(value);

const GROUPS = '(\\d{3}[\\s.-]?\\d{2}[\\s.-]?\\d{5})(?!\\d)';
const LABELLED = new RegExp(
  `(?:사\\s*업\\s*자(?:\\s*등\\s*록)?\\s*(?:번\\s*호|No\\.?)?|등\\s*록\\s*번\\s*호|BUSINESS\\s*REG\\.?\\s*NO\\.?)[\\s:：]*${GROUPS}`,
  'i',
);
/** No registration number begins with 0, and phone numbers written without signs do. */
const ALONE = new RegExp(`(?<![\\d+]|\\d[\\s.-])(?=[1-9])${GROUPS}(?![-.]\\d)`);

export const extractBizNumberFromText = (text: string): string =>
  formatBizNumberDigits((LABELLED.exec(text) ?? ALONE.exec(text))?.[1]);
