import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const LENGTH = 32;

/** As a password is stored: whoever reads it there can't log in with it. */
export function seal(password: string): string {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scryptSync(password, salt, LENGTH).toString('hex')}`;
}

export function isSealed(password: unknown, sealed: string): boolean {
  const [salt = '', key = ''] = sealed.split(':');
  const known = Buffer.from(key, 'hex');
  if (typeof password !== 'string' || known.length !== LENGTH) return false;
  return timingSafeEqual(scryptSync(password, salt, LENGTH), known);
}
