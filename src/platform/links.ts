import { Linking } from 'react-native';
import { schemeOf } from './linkScheme';

/** The link that started the app, if one did. */
export const startLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

/** Tells of links that arrive while the app runs. */
export function watchLinks(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url).catch(() => false);

/**
 * Leaves for another app or page; false when nothing was opened. An address may come from
 * anybody, so the caller names the schemes that it expects.
 */
export async function openLink(url: string, schemes: readonly string[]): Promise<boolean> {
  if (!schemes.includes(schemeOf(url))) return false;
  return Linking.openURL(url).then(
    () => true,
    () => false,
  );
}
