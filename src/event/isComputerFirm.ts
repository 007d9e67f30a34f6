import { QZ_COMPANY_WEB_HOST } from '@/core/config/flags';

/** Whether a web address is that of the computer firm that sells by consultation. */
export function isComputerFirm(address: unknown): boolean {
  if (!QZ_COMPANY_WEB_HOST) return false;
  try {
    return new URL(String(address)).hostname.replace(/^www\./, '') === QZ_COMPANY_WEB_HOST;
  } catch {
    return false;
  }
}
