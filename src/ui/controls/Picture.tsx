import { IMAGE_CACHE_POLICY } from '@/core/constants/limits';
import { Image, type ImageProps } from '@/platform/image';

/** Any picture from the app or the network. A member's new photo has the address of the old one, so none is kept. */
export function Picture(props: ImageProps) {
  return <Image cachePolicy={IMAGE_CACHE_POLICY} {...props} />;
}
