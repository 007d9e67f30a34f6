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

/** What the event has shown of each dish before it was about another one. */
const formerState = atom<Readonly<Record<string, readonly EventImageEntry[]>>>({ lasts: 'member', default: {} });
forgetWithRegistration(() => resetAtom(formerState));

/** Another dish is shown by its own picture, where the former one was, and a dish that is chosen again as it was left. */
export function changeMenuPictures(menu: KioskMenu, formerId: string): void {
  const hadPictures = readAtom(proposedState).length > 0;
  withdrawMenuPictures();
  const left = readAtom(proposedState);
  const former = { ...readAtom(formerState), [formerId]: left };
  writeAtom(formerState, former);
  const isTakenOut = hadPictures && left.length === 0;
  const isShown = !isTakenOut && Object.values(former).some((pictures) => pictures.length > 0);
  writeAtom(proposedState, former[menu.id] ?? (isShown ? picturesOfMenu(menu) : []));
  returnMenuPictures();
}
