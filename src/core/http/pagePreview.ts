import { fetchWithTimeout } from './request';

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
const PATIENCE_MS = 8000;

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

const decode = (text: string) =>
  text
    .replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (written, decimal, hex, name) => {
      if (name) return ENTITIES[name] ?? written;
      const code = decimal ? Number(decimal) : Number.parseInt(hex, 16);
      return code <= 0x10ffff ? String.fromCodePoint(code) : written;
    })
    .trim();

function wholeAddress(path: string, page: string): string {
  try {
    return new URL(path, page).href;
  } catch {
    return path;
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
      if (found) return decode(found.content ?? found.href ?? '');
    }
    return '';
  };
  const title = say('property=og:title') || decode(/<title\b[^>]*>([^<]*)/i.exec(head)?.[1] ?? '');
  const image = say('property=og:image', 'name=twitter:image', 'rel=image_src', 'itemprop=image');
  return {
    title: title || '제목 없음',
    description: say('name=description', 'property=og:description', 'name=twitter:description'),
    image: image && wholeAddress(image, page),
  };
}

/** What a web page says about itself. Fails when the page can't be read; browsers allow that of few pages. */
export async function loadPagePreview(page: string): Promise<PagePreview> {
  const response = await fetchWithTimeout(page, {}, PATIENCE_MS);
  if (!response.ok) throw new Error(String(response.status));
  return readPagePreview(await response.text(), page);
}
