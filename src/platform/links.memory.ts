/*
 * Plays the phone's links in memory: `outside` sets the starting link and the schemes that open,
 * and records what was opened, while receiveLink passes a link to the current watchers.
 */
import { schemeOf } from './linkScheme';

/** What the phone in memory was started with and can open. */
export const outside = {
  startLink: null as string | null,
  schemes: ['https'],
  opened: [] as string[],
};

const listeners = new Set<(url: string) => void>();

export const receiveLink = (url: string) => {
  for (const listener of listeners) listener(url);
};

export const startLink = async (): Promise<string | null> => outside.startLink;

export function watchLinks(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const canOpenLink = async (url: string): Promise<boolean> => outside.schemes.includes(schemeOf(url));

export async function openLink(url: string, schemes: readonly string[]): Promise<boolean> {
  // Both lists must hold the scheme: with the default `outside`, "tel:1" stays unopened even where
  // the caller allows tel.
  const opens = schemes.includes(schemeOf(url)) && (await canOpenLink(url));
  if (opens) outside.opened.push(url);
  return opens;
}
