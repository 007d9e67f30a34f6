import type { MiniHomeMenuItem } from '@/menu/miniHome';
import type { EventImageEntry } from '../mediaItem';

/** What the kiosk shows of a menu item, as the first picture of an event about it. An example stays one there. */
export const picturesOfMenu = ({ imageUri, imageSource }: MiniHomeMenuItem): EventImageEntry[] =>
  imageUri ? [{ uri: imageUri, ...(imageSource && { kind: 'ai_generated' }) }] : [];
