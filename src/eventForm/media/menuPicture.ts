import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskMenu } from '@/menu/miniHome';
import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';
import { forgetWithRegistration } from '../besideForm';
import { readForm, writeForm } from '../formFields';
import type { EventImageEntry } from '../mediaItem';

/** What an example takes along from the menu into an event: it stays one there. */
export const markOfMenuPicture = ({
  imageSource,
  imageDisclosure,
}: Pick<KioskMenuItem, 'imageSource' | 'imageDisclosure'>): Pick<EventImageEntry, 'kind' | 'imageDisclosure'> =>
  imageSource ? { kind: 'ai_generated', imageDisclosure: imageDisclosure || AI_PICTURE.imageDisclosure } : {};

/** What the kiosk shows of a menu item, as the first picture of an event about it. */
export const picturesOfMenu = ({ imageUri, ...origin }: KioskMenu): EventImageEntry[] =>
  imageUri ? [{ uri: imageUri, ...markOfMenuPicture(origin) }] : [];

/** The pictures that came along with what the kiosk proposed to sell. */
const proposedState = atom<readonly EventImageEntry[]>({ lasts: 'member', default: [] });
forgetWithRegistration(() => resetAtom(proposedState));

export const noteMenuPictures = (): void => writeAtom(proposedState, readForm().images);

/** News show no dish that they don't sell; the advertiser's own pictures stay. */
export function withdrawMenuPictures(): void {
  const proposed = new Set(readAtom(proposedState).map(({ uri }) => uri));
  const isOfMenu = ({ uri, sourceUri }: EventImageEntry) =>
    proposed.has(uri) || (!!sourceUri && proposed.has(sourceUri));
  const { images } = readForm();
  // Who has taken one out doesn't get it again.
  writeAtom(proposedState, images.filter(isOfMenu));
  writeForm({ images: images.filter((image) => !isOfMenu(image)) });
}

/** Once the event sells something again, they stand before what its advertiser has added since. */
export function returnMenuPictures(): void {
  const { images } = readForm();
  const known = new Set(images.map(({ uri }) => uri));
  writeForm({ images: [...readAtom(proposedState).filter(({ uri }) => !known.has(uri)), ...images] });
}

/** Another dish is shown by its own picture, where the former one was. */
export function changeMenuPictures(menu: KioskMenu): void {
  withdrawMenuPictures();
  if (readAtom(proposedState).length === 0) return;
  writeAtom(proposedState, picturesOfMenu(menu));
  returnMenuPictures();
}
