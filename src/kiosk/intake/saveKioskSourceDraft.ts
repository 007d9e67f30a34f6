/*
 * Sends an order board to the server and counts it as saved only once a second request has read it
 * back. It goes as a plain body, or as a form when one menu has a photo that only this device can
 * show. What is loaded then has to agree with the save's answer in its menus and pictures, and
 * with the owner's draft in its texts and representative menu.
 */
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { whileOpen } from '@/core/http/session';
import { extensionOf, typeOfPicture } from '@/core/images/pictureFile';
import type { CSSaveKioskSourceDraft, KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { files } from '@/platform/files';
import { type BoardOwner, isAbout, loadKioskSourceDraft } from '../loadKioskSourceDraft';
import { menuTexts } from './menuCandidates';
import { webPhotoAssetBlob } from './webPhotoAssetBlob';

const PATH = 'merchant/kiosk-source/draft/save';

/** A photo that only this device can show. */
const isLocalPhoto = (address: string | undefined): address is string =>
  /^(file|content|blob|data):/.test(address ?? '');

const isInBrowser = (address: string) => /^(blob|data):/.test(address);

async function photoForm(body: CSSaveKioskSourceDraft, uri: string): Promise<FormData> {
  const form = new FormData();
  form.append('draft', JSON.stringify(body));
  const name = `menu-photo.${extensionOf(uri)}`;
  const photo = isInBrowser(uri) ? await webPhotoAssetBlob(uri) : await files.formPart(uri, name, typeOfPicture(uri));
  form.append('photo', photo, name);
  return form;
}

/** What a menu is known by. The server may move a photo to another address while its key stays. */
const fingerprint = (menus: readonly KioskSourceMenu[]): string =>
  JSON.stringify(
    menus.map(({ id, name, price, imageKey, imageUrl }) => [
      id,
      name,
      price ?? null,
      imageKey || null,
      imageKey ? null : imageUrl,
    ]),
  );

/**
 * Saves an order board on the server, with at most one new photo, and loads it again: what comes back is the board as
 * it was kept. Fails with a code, and whoever asked keeps what they had.
 */
export async function saveKioskSourceDraft(
  draft: OrderboardWorkflowDraft,
  owner: BoardOwner,
): Promise<OrderboardWorkflowDraft> {
  if (!owner.ownerId) throw new Error('LOGIN_REQUIRED');
  const [pictured, another] = draft.menus.filter(({ imageUrl }) => isLocalPhoto(imageUrl));
  if (another) throw new Error('ONE_CHANGED_PHOTO_REQUIRED');
  // The photo's device address and old key would mean nothing to the server, so both are blanked;
  // photoMenuId below says which menu the photo belongs to. Without a local photo, pictured is
  // undefined and each menu goes as it is.
  const menus = draft.menus.map((menu) => (menu === pictured ? { ...menu, imageUrl: '', imageKey: null } : menu));
  // savedMenus and knownDishes stay out of the request, yet return with the draft at the end.
  const { savedMenus, knownDishes, ...sent } = draft;
  const body = { myId: owner.ownerId, draft: { ...sent, menus }, ...(pictured && { photoMenuId: pictured.id }) };
  const sentBody = pictured?.imageUrl ? await whileOpen(photoForm(body, pictured.imageUrl)) : body;
  const failed = 'SERVER_DRAFT_SAVE_FAILED';
  const { environment, draft: saved } = saidOrFail(await callServer(PATH, sentBody, { tellsLoss: true }), failed);
  if (!isAbout(owner, { environment, ownerId: saved.ownerId })) throw new Error(failed);

  const mismatch = new Error('SERVER_DRAFT_READBACK_MISMATCH');
  const kept = await loadKioskSourceDraft(saved.draftId, owner, { tellsLoss: true }).catch((error: Error) => {
    throw error.message === 'SERVER_DRAFT_READBACK_FAILED' ? mismatch : error;
  });
  // The menus are compared with the save's answer and not with the draft, as a new photo gets its
  // key from the server. A menu "a" at 5000 with key "k" gives ["a", name, 5000, "k", null], so
  // its address doesn't count.
  const isSame =
    fingerprint(kept.menus) === fingerprint(saved.menus) && kept.representativeMenuId === draft.representativeMenuId;
  if (!isSame) throw mismatch;
  if (menuTexts(kept.menus) !== menuTexts(draft.menus)) throw new Error('SERVER_MENU_READBACK_MISMATCH');
  // Save and load can agree on a menu without a key, so the menu that was sent with a photo is
  // also checked for having one.
  if (pictured && !kept.menus.find(({ id }) => id === pictured.id)?.imageKey) {
    throw new Error('PHOTO_LINK_READBACK_FAILED');
  }
  const { menus: keptMenus, draftId: serverDraftId, version: serverVersion } = kept;
  return { ...draft, menus: keptMenus, serverDraftId, serverVersion, serverSaved: true, readbackVerified: true };
}
