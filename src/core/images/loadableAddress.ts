import { protectedAddress } from '@/platform/linkScheme';

/** Phones read what an address holds as base64 only, while drawings are written as text. */
export function loadableAddress(address: string): string {
  if (!address.startsWith('data:image/svg+xml') || address.includes(';base64,')) return protectedAddress(address);
  const written = address.slice(address.indexOf(',') + 1);
  const bytes = written.replace(/%([0-9A-F]{2})/gi, (_sign, code) => String.fromCharCode(Number.parseInt(code, 16)));
  return `data:image/svg+xml;base64,${btoa(bytes)}`;
}
