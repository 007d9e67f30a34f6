import { textOf } from '@/core/values/read';

/** The first of several values that says something, without blanks around it. */
export function firstFilled(...values: unknown[]): string {
  for (const value of values) {
    const text = typeof value === 'boolean' ? '' : textOf(value);
    if (text) return text;
  }
  return '';
}

const PLACEHOLDER = /^(스캔|scan|unknown|n\/a|null|undefined|테스트)$/i;

/** What a reader wrote into a field; the words that it puts where it read nothing count as nothing. */
export function sanitizeFieldValue(value: unknown): string {
  const text = firstFilled(value);
  return PLACEHOLDER.test(text) ? '' : text;
}
