import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { whileOpen } from '@/core/http/session';
import { files } from '@/platform/files';
import { pictureEncoder } from '@/platform/pictureEncoder';
import type { Picture } from '@/platform/pictures';
import { typeOfPicture } from './pictureFile';

/** Where a document ends up when its longer side may have so many pixels. It is never enlarged. */
export function documentResize(width: number, height: number, longestEdge = 1600) {
  if (!(width > 0 && height > 0)) throw new Error('DOCUMENT_DIMENSIONS_REQUIRED');
  const scale = Math.min(1, longestEdge / Math.max(width, height));
  return { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
}

/** Adds a picture to a form for the server. */
export async function appendDocumentImage(
  form: FormData,
  field: string,
  uri: string,
  fileName: string,
  type = typeOfPicture(uri),
): Promise<void> {
  const image = await whileOpen(files.formPart(uri, fileName, type)).catch((cause) => {
    throw new Error('DOCUMENT_IMAGE_READ_FAILED', { cause });
  });
  if (image.size === 0 || !image.type.startsWith('image/')) throw new Error('DOCUMENT_IMAGE_INVALID');
  form.append(field, image, fileName);
}

const ownName = (mimeType: string) => `${readAtom(idState)}.${mimeType.split('/')[1]}`;

/** What every browser can draw. A long screenshot has few pixels for its length, and must stay readable. */
const MOST_PIXELS = 16_000_000;
const LONGEST_EDGE = 16_384;

/** These may be moving, which a drawing would end. */
const MAY_MOVE = /^image\/(gif|webp)$/;

/** Whatever a phone's camera writes, friends can open this; and it says only what can be seen. */
async function drawnAnew(uri: string): Promise<string> {
  // Pickers measure some photos before they are turned the right way.
  const { width, height } = await whileOpen(pictureEncoder.measure(uri));
  const [short, long] = [Math.min(width, height), Math.max(width, height)];
  const size = documentResize(width, height, Math.min(LONGEST_EDGE, Math.sqrt((MOST_PIXELS * long) / short)));
  return (await whileOpen(pictureEncoder.encode(uri, { ...size, quality: 0.92 }))).uri;
}

/** A photo of the logged-in member's as the server takes it: named after them, in the part "image". */
export async function ownPhotoForm({ uri, mimeType = 'image/jpeg' }: Picture): Promise<FormData> {
  const form = new FormData();
  const mayMove = MAY_MOVE.test(mimeType);
  const photo = mayMove ? uri : await drawnAnew(uri);
  const type = mayMove ? mimeType : typeOfPicture(photo);
  await appendDocumentImage(form, 'image', photo, ownName(type), type);
  if (photo !== uri) files.release(photo);
  return form;
}

/** The same for a video, in the part "video". */
export async function ownVideoForm({ uri, mimeType = 'video/mp4' }: Picture): Promise<FormData> {
  const form = new FormData();
  const name = ownName(mimeType);
  form.append('video', await whileOpen(files.formPart(uri, name, mimeType)), name);
  return form;
}
