import { lookup } from 'node:dns/promises';
import { isInnerHost } from '../../src/core/http/readWebPage.ts';

/** A name that is open to all may still lead into the network around this machine. */
export const fetchFromOutside = (async (address: string, options: RequestInit) => {
  const found = await lookup(new URL(address).hostname);
  if (isInnerHost(found.family === 6 ? `[${found.address}]` : found.address)) throw new Error('page_refused');
  return fetch(address, options);
}) as typeof fetch;
