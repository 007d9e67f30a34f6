import { serverEnvironment } from '@/core/config/abilities';
import { APIfetchMedia } from '@/core/http/upload';
import { appendDocumentImage } from '@/core/images/documents';
import { extensionOf } from '@/core/images/pictureFile';
import { type MemberId, sameMember } from '@/core/records/member';
import { isRow } from '@/core/values/read';
import { pickMenuBoardFromCamera, pickMenuPhotos } from '@/menu/menuPhotos';
import type { PictureSource } from '@/platform/pictures';
import { isSourceMenu } from '../loadKioskSourceDraft';
import type { SourceResult } from './boardSources';
import { photoAnalysisFailureCode } from './photoAnalysisFailure';

const SERVER_CODE = /^[A-Z][A-Z_]{1,60}$/;

/** Lets the server read a photo of a menu board. Fails with a code. */
export async function analyzePhoto(
  source: PictureSource,
  ownerId: MemberId | null,
  checkOwner: () => Promise<unknown>,
): Promise<SourceResult> {
  if (!ownerId) throw new Error('AUTH_REQUIRED');
  const [photo] = await (source === 'camera' ? pickMenuBoardFromCamera() : pickMenuPhotos(source));
  if (!photo) return { message: '사진 선택을 취소했습니다. 기존 초안은 유지됩니다.' };
  const failAt = (phase: 'owner' | 'analysis') => (cause: unknown) => {
    throw new Error(photoAnalysisFailureCode(cause, phase), { cause });
  };
  await checkOwner().catch(failAt('owner'));
  const form = new FormData();
  form.append('myId', String(ownerId));
  await appendDocumentImage(form, 'photo', photo, `menu-source.${extensionOf(photo)}`);
  const { ok, status, data } = await APIfetchMedia('merchant/kiosk-source/photo', form).catch(failAt('analysis'));
  if (!ok) {
    const code = data?.code && SERVER_CODE.test(data.code) ? data.code : 'REJECTED';
    throw new Error(`PHOTO_API_${status}_${code}`);
  }
  if (!isRow(data)) throw new Error('PHOTO_ANALYSIS_FAILED');
  const isOwned = data.environment === serverEnvironment && sameMember(data.ownerId, ownerId);
  if (!isOwned) throw new Error('PHOTO_OWNER_RESPONSE_MISMATCH');
  const { menuItems } = data;
  if (!Array.isArray(menuItems) || !menuItems.every(isSourceMenu)) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  return { ...data, menuItems };
}
