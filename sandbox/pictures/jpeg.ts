export interface Photo {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each pixel. */
  data: Buffer;
}

/** Comes with the first photo: most runs of the server see none, and it would slow the start of all. */
const loadJimp = async () => (await import('jimp')).Jimp;

/** Fails for what is no picture. */
export const decodePhoto = async (file: Buffer): Promise<Photo> => (await (await loadJimp()).read(file)).bitmap;

export const encodeJpeg = async (photo: Photo): Promise<Buffer> =>
  (await loadJimp()).fromBitmap(photo).getBuffer('image/jpeg', { quality: 90 });
