export interface WebPage {
  /** Where it was found in the end. */
  address: string;
  html: string;
}

const PATIENCE_MS = 5000;
const MOST_BYTES = 512 * 1024;
const MOST_REDIRECTS = 5;

const INNER_NAME = /^[^.]*$|\.(localhost|local|internal|intranet|lan|home|arpa)$/;
const INNER_NUMBER =
  /^(0|10|127|169\.254|192\.168|172\.(1[6-9]|2\d|3[01])|100\.(6[4-9]|[7-9]\d|1[01]\d|12[0-7])|22[4-9]|2[3-5]\d)\./;

/** This device and the network around it. Expects the host as `URL` writes it, which knows numbers in all spellings. */
export function isInnerHost(host: string): boolean {
  if (host.startsWith('[')) return !/^\[[23]/.test(host);
  const name = host.replace(/\.$/, '').toLowerCase();
  return /^[\d.]+$/.test(name) ? INNER_NUMBER.test(name) : INNER_NAME.test(name);
}

const isOpenPage = ({ protocol, hostname }: URL) => /^https?:$/.test(protocol) && !isInnerHost(hostname);

async function readBeginning(response: Response): Promise<string> {
  const reader = response.body?.getReader();
  const beginning = new Uint8Array(MOST_BYTES);
  let size = 0;
  while (reader && size < MOST_BYTES) {
    const { done, value } = await reader.read();
    if (done) break;
    const part = value.subarray(0, MOST_BYTES - size);
    beginning.set(part, size);
    size += part.length;
  }
  return new TextDecoder().decode(beginning.slice(0, size));
}

/**
 * Reads a page whose address anybody may have written: only a web page that is open to all, only for a while, and only
 * its beginning. Imports nothing, because the local server reads pages for browsers with it.
 */
export async function readWebPage(address: string, load: typeof fetch = fetch): Promise<WebPage> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), PATIENCE_MS);
  try {
    let page = new URL(address);
    for (let redirects = 0; redirects <= MOST_REDIRECTS; redirects++) {
      if (!isOpenPage(page)) throw new Error('page_refused');
      const response = await load(page.href, { redirect: 'manual', credentials: 'omit', signal: stop.signal });
      const next = response.status >= 300 && response.status < 400 && response.headers.get('location');
      if (next) {
        page = new URL(next, page);
        continue;
      }
      const isPage = response.ok && /html/i.test(response.headers.get('content-type') ?? '');
      if (!isPage) throw new Error('page_unreadable');
      return { address: page.href, html: await readBeginning(response) };
    }
    throw new Error('page_unreadable');
  } finally {
    clearTimeout(timer);
    // Whatever is still on its way is wanted no more.
    stop.abort();
  }
}
