import type { ComponentPropsWithRef } from 'react';
import { IMAGE_CACHE_POLICY } from '@/core/constants/limits';
import { loadableAddress } from '@/core/images/loadableAddress';
import { Image } from '@/platform/image';

/**
 * Any picture from the app or the network. A member's new photo has the address of the old one, so none is kept.
 * Without an address only its box is drawn, where browsers would show the outline of a broken picture.
 */
export function Picture({ source, ...props }: ComponentPropsWithRef<typeof Image>) {
  return <Image accessibilityLabel="" cachePolicy={IMAGE_CACHE_POLICY} source={loadable(source)} {...props} />;
}

type Source = ComponentPropsWithRef<typeof Image>['source'];

function loadable(source: Source): Source {
  if (typeof source === 'string') return loadableAddress(source) || null;
  if (!source || typeof source !== 'object' || !('uri' in source) || !source.uri) return source;
  return { ...source, uri: loadableAddress(source.uri) };
}
