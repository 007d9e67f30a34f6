import Jimp from 'jimp-compact';

export interface Photo {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each pixel. */
  data: Buffer;
}

/** Fails for what is no picture. */
export const decodePhoto = async (file: Buffer): Promise<Photo> => (await Jimp.read(file)).bitmap;

export async function encodeJpeg(photo: Photo): Promise<Buffer> {
  const picture = await Jimp.read(photo);
  return picture.quality(90).getBufferAsync('image/jpeg');
}
