import { isPageAddress, PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { tell } from './notice';

/** People write addresses without "https://". Null for what leads anywhere but to a web page. */
export function webAddressOf(written: string): string | null {
  const address = written.trim();
  if (isPageAddress(address)) return address;
  if (/^localhost:\d+(\/|$)/.test(address)) return `http://${address}`;
  return /^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]|$)/.test(address) ? `https://${address}` : null;
}

/** Opens a page whose address somebody wrote, and tells the member when that isn't possible. */
export async function openWebAddress(written: string): Promise<void> {
  const address = webAddressOf(written);
  const isOpen = address !== null && (await openLink(address, PAGE_SCHEMES));
  if (!isOpen) await tell('링크 열기', '이 링크를 열 수 없습니다.');
}
