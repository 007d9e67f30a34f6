import { confirm } from '@/core/notice';
import { ownKey } from '@/core/storage/entryKey';
import { loadText, removeItem, saveText } from '@/core/storage/keyValueStore';
import { type PickOptions, type Picture, pictures } from '@/platform/pictures';
import { forgetPlaces } from './notedPlace';

/** That the member is busy in a picker or the camera. */
const entry = () => ownKey('quillora_awaited_pictures_v1');

/** Remembers for as long as the member picks that they do: Android may close the app behind its camera. */
export async function whileAwaited<T>(pick: () => Promise<T>): Promise<T> {
  const awaited = entry();
  await saveText(awaited, 'true').catch(() => {});
  try {
    return await pick();
  } finally {
    await removeItem(awaited);
  }
}

/** What was picked when the phone closed the app; it has it for one call alone. */
export const takeLeftOver = (): Promise<Picture[]> => pictures.leftOver().then(forgetPlaces, () => []);

async function takeLeft(): Promise<Picture[]> {
  if ((await loadText(entry()).catch(() => null)) === null) return [];
  await removeItem(entry());
  return takeLeftOver();
}

/** Offers once what the member had picked when the phone closed the app. None where there is nothing, or they pick anew. */
export async function offerLeftPictures({ videos = false }: PickOptions): Promise<Picture[]> {
  const left = (await takeLeft()).filter(({ mimeType }) => videos || !mimeType?.startsWith('video/'));
  if (left.length === 0) return [];
  const answers = { yes: '이 사진 넣기', no: '새로 고르기' };
  const isWanted = await confirm('고르던 사진이 있어요', '앱이 닫히기 전에 고른 사진을 넣을까요?', answers);
  return isWanted ? left : [];
}
