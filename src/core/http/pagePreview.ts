import { readsPagesForBrowsers } from '@/core/config/abilities';
import { decodeEntities } from '@/core/text/entities';
import { protectedAddress } from '@/platform/linkScheme';
import { runtime } from '@/platform/runtime';
import { callServer } from './callServer';
import { readWebPage, type WebPage } from './readWebPage';
import { saidOrFail } from './saidOrFail';

export interface PagePreview {
  title: string;
  description: string;
  /** A whole address; empty for a page without a picture. */
  image: string;
}

const ELEMENTS = /<(meta|link)\b((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const ATTRIBUTES = /([\w:-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;
/** What a page says about itself stands at its beginning. */
const HEAD_LENGTH = 200_000;

/** Empty for what is no picture on the web. */
function pictureAddress(path: string, page: string): string {
  if (!path) return '';
  try {
    const { href } = new URL(path, page);
    return /^https?:/.test(href) ? href : '';
  } catch {
    return '';
  }
}

export function readPagePreview(html: string, page: string): PagePreview {
  const head = html.slice(0, HEAD_LENGTH);
  const elements = [...head.matchAll(ELEMENTS)].map(([, , written = '']) =>
    Object.fromEntries(
      [...written.matchAll(ATTRIBUTES)].map(([, name = '', ...values]) => [name.toLowerCase(), values.find(Boolean)]),
    ),
  );
  /** The first of the named elements that says something, such as "property=og:title". */
  const say = (...marks: string[]) => {
    for (const mark of marks) {
      const [attribute = '', value] = mark.split('=');
      const found = elements.find((element) => element[attribute] === value && (element.content || element.href));
      if (found) return decodeEntities(found.content ?? found.href ?? '');
    }
    return '';
  };
  const title = say('property=og:title') || decodeEntities(/<title\b[^>]*>([^<]*)/i.exec(head)?.[1] ?? '');
  const image = say('property=og:image', 'name=twitter:image', 'rel=image_src', 'itemprop=image');
  return {
    title: title || '제목 없음',
    description: say('name=description', 'property=og:description', 'name=twitter:description'),
    image: pictureAddress(image, page),
  };
}

/** Browsers may not read the pages of others, so there the server does it where it can. */
async function loadPage(address: string): Promise<WebPage> {
  if (runtime.native) return readWebPage(address, (page, options) => fetch(protectedAddress(String(page)), options));
  if (!readsPagesForBrowsers) throw new Error('page_unreadable');
  const reply = await callServer('readWebPage', { address });
  return { address, ...saidOrFail(reply, 'page_unreadable') };
}

/** What a web page says about itself. Fails when the page can't be read. */
export async function loadPagePreview(written: string): Promise<PagePreview> {
  const { html, address } = await loadPage(written);
  return readPagePreview(html, address);
}
