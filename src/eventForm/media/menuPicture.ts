import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';
import type { EventImageEntry } from '../mediaItem';

/** What an example takes along from the menu into an event: it stays one there. */
export const markOfMenuPicture = ({
  imageSource,
  imageDisclosure,
}: Pick<KioskMenuItem, 'imageSource' | 'imageDisclosure'>): Pick<EventImageEntry, 'kind' | 'imageDisclosure'> =>
  imageSource ? { kind: 'ai_generated', imageDisclosure: imageDisclosure || AI_PICTURE.imageDisclosure } : {};

/** What the kiosk shows of a menu item, as the first picture of an event about it. */
export const picturesOfMenu = ({ imageUri, ...origin }: MiniHomeMenuItem): EventImageEntry[] =>
  imageUri ? [{ uri: imageUri, ...markOfMenuPicture(origin) }] : [];
