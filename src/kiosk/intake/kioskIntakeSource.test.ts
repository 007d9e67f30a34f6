/*
 * Runs tables of sources through the intake checks. One helper flattens a result to its address,
 * its number of files or its error code, so that accepted and refused input can share a table.
 */
import { type GivenSource, normalizeKioskIntake, siteAround } from './kioskIntakeSource';

const outcome = (source: GivenSource) => {
  try {
    const found = normalizeKioskIntake(source);
    return found.type === 'domain' ? found.domain : found.assets.length;
  } catch (error) {
    return (error as Error).message;
  }
};

const REFUSED = 'PUBLIC_HTTPS_DOMAIN_REQUIRED';

test.each([
  ['cafe.example.kr', 'https://cafe.example.kr'],
  [' HTTPS://Cafe.Example.kr/menu?a=1#b ', 'https://cafe.example.kr'],
  ['http://cafe.example.kr', REFUSED],
  ['https://cafe.example.kr:8443', REFUSED],
  ['https://me@cafe.example.kr', REFUSED],
  ['localhost', REFUSED],
  ['cafe', REFUSED],
  ['127.1', REFUSED],
  ['2130706433', REFUSED],
  ['172.16.0.1', REFUSED],
  ['172.32.0.1', 'https://172.32.0.1'],
  ['https://[2001:db8::1]', REFUSED],
  ['우리 가게', REFUSED],
  ['', REFUSED],
])('the address %j is read from %s', (domain, found) => expect(outcome({ type: 'domain', domain })).toBe(found));

// Empty also stands for what can't be parsed; a query without a path is enough to count as a page.
test.each([
  ['cafe.example.kr', ''],
  ['https://cafe.example.kr/', ''],
  ['', ''],
  ['우리 가게', ''],
  ['store.example.kr/my-shop', 'store.example.kr'],
  [' https://store.example.kr/?shop=5 ', 'store.example.kr'],
])('the page %j lies within the site %j', (address, site) => expect(siteAround(address)).toBe(site));

const files = (count: number, mimeType?: string) =>
  Array.from({ length: count }, () => ({ uri: 'file:///a', mimeType }));

// The count is checked before the kind: 21 images fail as a PDF without assets does, but two PDFs
// are within 20 and fail later. A photo may lack its MIME type.
test.each<[GivenSource, string | number]>([
  [{ type: 'menu_photo', assets: files(20, 'image/png') }, 20],
  [{ type: 'menu_photo', assets: files(21, 'image/png') }, 'SOURCE_FILE_REQUIRED'],
  [{ type: 'menu_photo', assets: files(1) }, 1],
  [{ type: 'menu_photo', assets: [...files(1), ...files(1, 'application/pdf')] }, 'MENU_IMAGE_REQUIRED'],
  [{ type: 'pdf', assets: files(1, 'application/pdf') }, 1],
  [{ type: 'pdf', assets: files(2, 'application/pdf') }, 'PDF_REQUIRED'],
  [{ type: 'pdf', assets: files(1, 'image/png') }, 'PDF_REQUIRED'],
  [{ type: 'pdf' }, 'SOURCE_FILE_REQUIRED'],
])('of the files in %j come %s', (source, found) => expect(outcome(source)).toBe(found));
