import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import { changeIntake, type ImageFill, type Intake, intakeState, sameBoard } from './intakeState';
import { type SaveDraft, savePhoto } from './saveBoard';
import { runStep3MenuImageFill, type SquareImage } from './squareImageFill';

/** Has an example picture made for a menu. Fails with a code. */
export type PrepareMenuImage = (menu: KioskSourceMenu) => Promise<SquareImage>;

/** A menu under another name, or with another description, gets another picture. */
export const fillKey = (ownerId: MemberId | null, { id, name, description = '' }: KioskSourceMenu): string =>
  JSON.stringify([ownerId, id, name, description]);

/** The next menu that gets a picture; none while another one does, or its name is still being written. */
export function nextToFill({ draft, step, isBusy, ownerId, imageFills, editedMenuId }: Intake): KioskSourceMenu | null {
  if (!draft || step !== 3 || isBusy || Object.values(imageFills).includes('PREPARING')) return null;
  const isOpen = (menu: KioskSourceMenu) =>
    !menu.imageKey && !menu.imageUrl && menu.id !== editedMenuId && !imageFills[fillKey(ownerId, menu)];
  return draft.menus.find(isOpen) ?? null;
}

/** Has a picture made for one menu, and puts it into the board unless the merchant has changed the menu meanwhile. */
export async function fillMenuImage(menu: KioskSourceMenu, prepare: PrepareMenuImage, save: SaveDraft): Promise<void> {
  const isWanted = sameBoard();
  const { ownerId } = readAtom(intakeState);
  const key = fillKey(ownerId, menu);
  const settle = (outcome: ImageFill) => {
    if (isWanted()) changeIntake({ imageFills: { ...readAtom(intakeState).imageFills, [key]: outcome } });
  };
  const menuNow = () => readAtom(intakeState).draft?.menus.find(({ id }) => id === menu.id);
  let failure = '';
  let stored: KioskSourceMenu | null = null;

  settle('PREPARING');
  const { status } = await runStep3MenuImageFill({
    loadMenus: async () => {
      const now = isWanted() ? menuNow() : undefined;
      return now ? [{ ...now, version: fillKey(ownerId, now) }] : [];
    },
    generateImage: () =>
      prepare(menu).catch((error) => {
        failure = messageOf(error);
        throw error;
      }),
    // The server has kept it as soon as it was made.
    uploadImage: async (image) => image,
    attachImage: async ({ imageKey, imageUrl, imageSource }) => {
      // While this one waited for its turn, the merchant may have given the menu a photo of their own.
      const photoOf = async (now: KioskSourceMenu) =>
        now.imageUrl || now.imageKey || fillKey(ownerId, now) !== key ? null : { imageKey, imageUrl, imageSource };
      stored = await savePhoto(menu.id, photoOf, save);
    },
    readback: async () => stored ?? undefined,
  });
  if (status === 'COMPLETE' && stored) return settle('READY');
  settle(failure === 'IMAGE_API_NOT_ENABLED' ? 'NOT_CONFIGURED' : 'FAILED');
}

/** Lets a menu have another try for its picture. */
export function retryMenuImage(menu: KioskSourceMenu): void {
  const { ownerId, imageFills } = readAtom(intakeState);
  changeIntake({ imageFills: { ...imageFills, [fillKey(ownerId, menu)]: undefined } });
}
