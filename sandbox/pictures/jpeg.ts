export interface Photo {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each pixel. */
  data: Buffer;
}

/** Comes with the first photo: most runs of the server see none, and it would slow the start of all. */
const loadJimp = async () => (await import('jimp')).Jimp;

/** What a photo becomes here is shown on a phone. */
const LONGEST_SIDE = 1280;

interface SentPhoto extends Photo {
  sentSize: { width: number; height: number };
}

/**
 * Fails for what is no picture. A large one comes out smaller: whoever works on its pixels holds up all other requests
 * meanwhile.
 */
export async function decodePhoto(file: Buffer): Promise<SentPhoto> {
  const photo = await (await loadJimp()).read(file);
  const sentSize = { width: photo.width, height: photo.height };
  if (Math.max(photo.width, photo.height) > LONGEST_SIDE) photo.scaleToFit({ w: LONGEST_SIDE, h: LONGEST_SIDE });
  return { ...photo.bitmap, sentSize };
}

export const encodeJpeg = async (photo: Photo): Promise<Buffer> =>
  (await loadJimp()).fromBitmap(photo).getBuffer('image/jpeg', { quality: 90 });
