import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { hasPassingAddress } from '@/core/storage/eventDraft';
import type { KioskMenu } from '@/menu/miniHome';
import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';
import { forgetWithRegistration } from '../besideForm';
import { readForm, writeForm } from '../formFields';
import { type EventImageEntry, MADE_HERE } from '../mediaItem';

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

const marked = (images: readonly EventImageEntry[]): EventImageEntry[] =>
  images.map((image) => ({ ...image, isOfMenu: true }));

export function noteMenuPictures(): void {
  const images = marked(readForm().images);
  writeForm({ images });
  writeAtom(proposedState, images);
}

/** Knows them again in a draft, which doesn't say what a picture was cut out of: those leave with them. */
export function recogniseMenuPictures(): void {
  const { images } = readForm();
  const isAny = images.some(({ isOfMenu }) => isOfMenu);
  writeAtom(proposedState, isAny ? images.filter(({ isOfMenu, kind }) => isOfMenu || kind === MADE_HERE) : []);
}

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

/** Its cuttings are made anew, and an address that dies with the page would keep the draft from being saved. */
function lastingPhotos(images: readonly EventImageEntry[]): EventImageEntry[] {
  const photos = images.filter((image) => image.kind !== MADE_HERE && !hasPassingAddress(image));
  return images.some(({ kind }) => kind === MADE_HERE) ? photos.map(({ isCut, ...photo }) => photo) : photos;
}

/** Another dish is shown by its own picture, where the former one was, and a dish that is chosen again as it was left. */
export function changeMenuPictures(menu: KioskMenu, formerId: string): void {
  const hadPictures = readAtom(proposedState).length > 0;
  withdrawMenuPictures();
  const left = readAtom(proposedState);
  const photos = lastingPhotos(left);
  const isKept = photos.length > 0 || left.length === 0;
  const formerPictures = { ...readForm().formerPictures, ...(isKept && { [formerId]: photos }) };
  writeForm({ formerPictures });
  // Who has taken one out doesn't get the next one either; a dish without any has only nothing to show.
  const isShown = left.length > 0 || (!hadPictures && Object.values(formerPictures).some(({ length }) => length > 0));
  writeAtom(proposedState, formerPictures[menu.id] ?? (isShown ? marked(picturesOfMenu(menu)) : []));
  returnMenuPictures();
}
