/*
 * Has the merchant take or pick a photo, uploads it and hands back the menus the server read from
 * it. The member id is tested before the picker opens, and `checkOwner` runs after a photo is
 * there but before the upload. The reply counts only if `isAbout` accepts it for the same
 * `ownerId` and it has `menuItems`. A cancelled pick is a normal result: a message without menus,
 * upon which `readFile` leaves the board alone.
 */
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { appendDocumentImage } from '@/core/images/documents';
import { extensionOf } from '@/core/images/pictureFile';
import type { MemberId } from '@/core/records/member';
import { pickMenuBoardFromCamera, pickMenuPhotos } from '@/menu/menuPhotos';
import type { PictureSource } from '@/platform/pictures';
import { isAbout } from '../loadKioskSourceDraft';
import type { SourceResult } from './boardSources';
import { photoAnalysisFailureCode } from './photoAnalysisFailure';

/** Lets the server read a photo of a menu board. Fails with a code. */
export async function analyzePhoto(
  source: PictureSource,
  ownerId: MemberId | null,
  checkOwner: () => Promise<unknown>,
): Promise<SourceResult> {
  if (!ownerId) throw new Error('AUTH_REQUIRED');
  const [photo] = await (source === 'camera' ? pickMenuBoardFromCamera() : pickMenuPhotos(source));
  if (!photo) return { message: '사진 선택을 취소했습니다. 기존 초안은 유지됩니다.' };
  const failAt = (phase: 'owner' | 'analysis', cause: unknown): never => {
    throw new Error(photoAnalysisFailureCode(cause, phase), { cause });
  };
  await checkOwner().catch((cause) => failAt('owner', cause));
  const form = new FormData();
  form.append('myId', String(ownerId));
  await appendDocumentImage(form, 'photo', photo, `menu-source.${extensionOf(photo)}`);
  const reply = await callServer('merchant/kiosk-source/photo', form);
  // A lost answer gets its code by cause and phase, as a failed owner check does; other replies
  // are left to `saidOrFail`.
  if (reply.is === 'unknown' && reply.lost) return failAt('analysis', reply.failure);
  const analysis = saidOrFail(reply, 'PHOTO_ANALYSIS_FAILED');
  if (!isAbout({ ownerId }, analysis)) throw new Error('PHOTO_OWNER_RESPONSE_MISMATCH');
  const { menuItems } = analysis;
  if (!menuItems) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  return { ...analysis, menuItems };
}
