import type { ComponentPropsWithRef } from 'react';
import { IMAGE_CACHE_POLICY } from '@/core/constants/limits';
import { Image } from '@/platform/image';

/** Any picture from the app or the network. A member's new photo has the address of the old one, so none is kept. */
export function Picture(props: ComponentPropsWithRef<typeof Image>) {
  return <Image cachePolicy={IMAGE_CACHE_POLICY} {...props} />;
}
