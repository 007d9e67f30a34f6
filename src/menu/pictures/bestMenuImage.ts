import { textOf } from '@/core/values/read';
import type { ContextSource } from '../industry/merchantImageContext';
import { resolveCuratedMenuPhotoUri } from './curatedPhoto';
import { buildGeneratedMenuArtUri } from './menuArt';

export const isGeneratedMenuArtUri = (address: unknown): boolean => textOf(address).startsWith('data:image/svg+xml');

/** Whether customers elsewhere can load it too: addresses of this device or this page lead nowhere for them. */
export const isStableMenuPhotoUri = (address: unknown): boolean =>
  /^(?:https?:\/\/|data:image\/(?!svg\+xml))/i.test(textOf(address));

/** What to show for one item: its own picture, a photograph of the dish, or a drawing. Never empty. */
export function resolveBestMenuImageUri(menuName: unknown, current?: string | null, context?: ContextSource): string {
  const own = textOf(current);
  if (isStableMenuPhotoUri(own)) return own;
  const curated = resolveCuratedMenuPhotoUri(menuName);
  if (curated) return curated;
  return own && !isGeneratedMenuArtUri(own) ? own : buildGeneratedMenuArtUri(menuName, context);
}
