import { documentResize } from '@/core/images/documents';
import { withSize } from '@/core/images/prepare';
import type { MemberId } from '@/core/records/member';
import { findDraft, keepDraftRecord } from '@/core/storage/draftRecords';
import { ownKey } from '@/core/storage/entryKey';
import { readText } from '@/core/values/read';
import { pictureEncoder } from '@/platform/pictureEncoder';
import type { Picture } from '@/platform/pictures';

const keyOf = (userId: MemberId) => ownKey('@quillora:miniHomePhoto', userId);

const LONGEST_SIDE = 1280;

/** As it is unless it is larger than its reader needs. */
async function small(picture: Picture): Promise<string> {
  const { uri, width, height } = await withSize(picture.uri, picture);
  if (Math.max(width, height) <= LONGEST_SIDE) return uri;
  return (await pictureEncoder.encode(uri, { ...documentResize(width, height, LONGEST_SIDE), quality: 0.8 })).uri;
}

/** Keeps the one photo of a menu board that the merchant may want read later. Answers its address. */
export async function saveImageToLocal(userId: MemberId, picture: Picture): Promise<string> {
  const photo = await small(picture);
  await keepDraftRecord(keyOf(userId), { photo }, 'MINI_HOME_PHOTO_READBACK_FAILED');
  return photo;
}

/** Empty where there is none, or none that can be read. */
export const loadSavedImage = (userId: MemberId): Promise<string> =>
  findDraft(keyOf(userId)).then(
    (draft) => readText(draft, 'photo'),
    () => '',
  );
