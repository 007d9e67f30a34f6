import { firstFilled } from './firstFilled';

/** The digits of a phone number as it is dialled in Korea: "+82 10-1234-5678" is 01012345678. */
export function normalizePhone(value: unknown): string {
  const digits = String(value ?? '').replace(/\D/g, '');
  if (digits.startsWith('82') && digits.length >= 10) return digits.replace(/^820?/, '0');
  return digits.startsWith('10') && digits.length === 10 ? `0${digits}` : digits;
}

/**
 * Mobile and ten-digit Seoul numbers in their usual groups. Any other number stays as its owner wrote it,
 * unless they wrote bare digits.
 */
export function formatPhoneDisplay(value: unknown): string {
  const text = String(value ?? '').trim();
  const digits = text.replace(/\D/g, '');
  if (digits.length === 11) return digits.replace(/^(...)(....)/, '$1-$2-');
  const isSeoul = digits.startsWith('02');
  if (digits !== text && !(isSeoul && digits.length === 10)) return text;
  return digits.replace(isSeoul ? /^(02)(\d{3,4})(\d{4})$/ : /^(0\d\d)(\d{3,4})(\d{4})$/, '$1-$2-$3');
}

// Cards write 02)123-4567, +82 (0)10 1234 5678 and 010.1234.5678.
const GAP = '[^\\S\\n]?[-–—.)]?[^\\S\\n]?';
const START = '(?<!\\d|\\d[-.])(?:\\+?82[^\\S\\n]?[-.]?[^\\S\\n]?(?:\\(0\\)|0)?[^\\S\\n]?|\\(?0)';
const REST = `${GAP}\\d{3,4}${GAP}\\d{4}(?!\\d)`;
const MOBILE = `${START}1[016789]${REST}`;
const LANDLINE = `${START}(?:2|[3-6]\\d|70)${REST}`;
/** 1588-1234, 080-123-4567 and 0507-1234-5678 lead on to a shop's own number. */
const FORWARDED = `(?<!\\d|\\d[-.])(?:1[568]\\d\\d-?\\d{4}|0(?:50\\d|80)${REST})(?![-\\d])`;
const ANY_PHONE = new RegExp(`${MOBILE}|${LANDLINE}|${FORWARDED}`, 'g');
const SIGNS = '[ \\t.:)：]*';
const FAX = new RegExp(`(?:fax|팩\\s?스|\\bF)${SIGNS}(?:번\\s?호|no|number)?${SIGNS}(?:${LANDLINE})`, 'gi');

const first = (shape: string, text: string) => normalizePhone(new RegExp(shape).exec(text)?.[0]);

/** The first mobile and the first other number, as digits. What is known already goes before the text it came with. */
export function splitPhoneNumbers(...values: unknown[]): { mobile: string; landline: string } {
  const text = values
    .map((value) => firstFilled(value))
    .join('\n')
    .replace(FAX, ' ');
  return { mobile: first(MOBILE, text), landline: first(LANDLINE, text) };
}

export const hasPhone = (text: string): boolean => text.search(ANY_PHONE) >= 0;

export const withoutPhones = (text: string): string => text.replace(ANY_PHONE, ' ');

/** Whether a text is a number, or several: shops have one for the counter and one for their owner. */
export function isPhoneNumber(text: string): boolean {
  // Nationwide numbers such as 1588-1234 have eight digits and no area code.
  const { length } = normalizePhone(text);
  const isOne = length >= 8 && length <= 12 && /^[\d\s+().~–—-]+$/.test(text);
  return isOne || (hasPhone(text) && /^[\s,/·|]*$/.test(withoutPhones(text)));
}

/** The one that is dialled where a shop has written several. */
export const firstPhone = (text: string): string => text.match(ANY_PHONE)?.[0] ?? text;

/** How a shop is reached, in one line. */
export const formatDisplayContact = (contact: { phone?: string; landlinePhone?: string; email?: string }): string =>
  formatPhoneDisplay(contact.phone) || formatPhoneDisplay(contact.landlinePhone) || firstFilled(contact.email);
