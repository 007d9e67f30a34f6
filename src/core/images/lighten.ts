import { whileOpen } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { pictureEncoder } from '@/platform/pictureEncoder';
import type { Picture } from '@/platform/pictures';
import { documentResize } from './documents';
import { typeOfPicture } from './pictureFile';

/** In pixels: no menu needs more to be read, and no photo takes more than 70 MB of a phone's memory. */
const LONGEST_EDGE = 4096;

/** Videos, what would stand still if it were drawn anew, and drawings, which are light already. */
const KEPT = /^(video\/|image\/(gif|svg))/;

export async function lighten(picture: Picture, quality: number): Promise<Picture> {
  if (KEPT.test(picture.mimeType ?? '')) return picture;
  try {
    const { width, height } = await whileOpen(pictureEncoder.measure(picture.uri));
    const size = documentResize(width, height, LONGEST_EDGE);
    const { uri, size: fileSize } = await whileOpen(pictureEncoder.encode(picture.uri, { ...size, quality }));
    return { ...size, uri, mimeType: typeOfPicture(uri), fileSize };
  } catch (error) {
    console.warn('[PICTURE_LIGHTEN]', messageOf(error));
    return picture;
  }
}

/**
 * The pictures for who sends them as they come, one after the other. A phone's picker would do the same, but reads each
 * photo whole for it, however large, and puts what is see-through on black.
 */
export async function lightenEach(pictures: Picture[], quality: number): Promise<Picture[]> {
  const light: Picture[] = [];
  for (const picture of pictures) light.push(await lighten(picture, quality));
  return light;
}
