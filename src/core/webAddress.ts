import { PAGE_SCHEMES } from '@/platform/linkScheme';
import { openLink } from '@/platform/links';
import { tell } from './notice';

/** Where a page lies. Korean names end in one of few endings: "정자빵집.한국" is one, "정자동.빵집" is none. */
const SITE = /^(?:[\p{L}\d_-]+\.)+(?:[a-z][a-z\d-]+|한국|닷컴|닷넷|삼성)(?::\d+)?(?:[/?#]|$)/iu;
const OWN_NETWORK = /^(?:localhost|\d+(?:\.\d+){3})(?::\d+)?(?:[/?#]|$)/;

/** People write addresses without "https://". Null for what leads anywhere but to a web page. */
export function webAddressOf(written: string): string | null {
  const address = written.trim();
  const place = address.replace(/^https?:\/\//i, '');
  const isOwn = OWN_NETWORK.test(place);
  if (!isOwn && !SITE.test(place)) return null;
  return place === address ? `${isOwn ? 'http' : 'https'}://${place}` : address;
}

/** Opens a page whose address somebody wrote, and tells the member when that isn't possible. */
export async function openWebAddress(written: string): Promise<void> {
  const address = webAddressOf(written);
  const isOpen = address !== null && (await openLink(address, PAGE_SCHEMES));
  if (!isOpen) await tell('링크 열기', '이 링크를 열 수 없습니다.');
}
