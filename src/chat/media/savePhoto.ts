import { MEDIA_REFUSED } from '@/core/images/pickPictures';
import { tell, toast } from '@/core/notice';
import { photoAlbum } from '@/platform/photoAlbum';
import { photoAddress } from './mediaAddress';

const PATIENCE_MS = 60_000;

/** Only these are photos: a server may answer with a page that says why there is none. */
const ENDINGS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/heic': 'heic',
};

async function readPhoto(address: string): Promise<[ending: string, photo: ArrayBuffer]> {
  const stop = new AbortController();
  const timer = setTimeout(() => stop.abort(), PATIENCE_MS);
  try {
    const answer = await fetch(address, { signal: stop.signal });
    const ending = ENDINGS[answer.headers.get('content-type')?.split(';')[0] ?? ''];
    if (!answer.ok || !ending) throw new Error('NOT_A_PHOTO');
    const photo = await answer.arrayBuffer();
    // Where the connection broke, a phone hands on what has come as if it were all.
    const isWhole = photo.byteLength >= Number(answer.headers.get('content-length'));
    if (!isWhole || stop.signal.aborted) throw new Error('HALF_A_PHOTO');
    return [ending, photo];
  } finally {
    clearTimeout(timer);
  }
}

/** Keeps a photo of a chat on the member's device, and says what became of it. */
export async function downloadImage(chatId: string): Promise<void> {
  try {
    if (!(await photoAlbum.mayAdd())) return await tell(MEDIA_REFUSED.title, MEDIA_REFUSED.message);
    const [ending, photo] = await readPhoto(photoAddress(chatId));
    await photoAlbum.add(`${Date.now()}.${ending}`, photo);
    toast('사진 다운로드 완료');
  } catch (error) {
    console.log('Save Photo Error', error);
    await tell('사진을 저장하지 못했어요', '잠시 후 다시 시도해 주세요.');
  }
}
