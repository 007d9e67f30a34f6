import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { Image } from 'react-native';
import { isSeeThrough } from './seeThrough';

export interface Size {
  width: number;
  height: number;
}

export interface Crop extends Size {
  left: number;
  top: number;
}

export interface Encoding {
  width: number;
  /** Follows from the picture's shape unless given. */
  height?: number;
  /** The part of the source that is kept; all of it unless given. */
  crop?: Crop;
  /** Of a JPEG, from 0 to 1. */
  quality: number;
}

export interface EncodedPicture extends Size {
  uri: string;
  /** In bytes; 0 where the phone doesn't say. */
  size: number;
}

export type Encode = (encoding: Encoding) => Promise<EncodedPicture>;

export interface PictureEncoder {
  /** As the picture is seen, turned the way its camera noted. */
  measure(uri: string): Promise<Size>;
  /** A JPEG. On a phone a picture with a transparent ground becomes a PNG, and its address says so. */
  encode(uri: string, encoding: Encoding): Promise<EncodedPicture>;
  /** Reads a picture once for several tries, of which the first is the largest. */
  open<T>(uri: string, first: Encoding, use: (encode: Encode) => Promise<T>): Promise<T>;
}

type Context = ReturnType<typeof ImageManipulator.manipulate>;
type Rendered = Awaited<ReturnType<Context['renderAsync']>>;

/** Frees the picture at once: a row of large photos would fill the memory before the collector comes by. */
async function render<T>(context: Context, use: (image: Rendered) => T | Promise<T>): Promise<T> {
  try {
    const image = await context.renderAsync();
    try {
      return await use(image);
    } finally {
      image.release();
    }
  } finally {
    context.release();
  }
}

/** From the file's first bytes. What they don't tell takes reading it whole. */
const measure = (uri: string): Promise<Size> =>
  Image.getSize(uri).catch(() => render(ImageManipulator.manipulate(uri), ({ width, height }) => ({ width, height })));

/** How far a picture may shrink while it is read: a photo of 200 megapixels would take 800 MB. */
function boundsFor({ crop, width, height = 0 }: Encoding, whole: Size): Size {
  const part = crop ?? whole;
  const scale = Math.min(1, Math.max(width / part.width, height / part.height));
  return { width: Math.ceil(whole.width * scale), height: Math.ceil(whole.height * scale) };
}

/** The part of the whole picture where it lies on one that was read smaller. */
function cropOn({ width, height }: Size, crop: Crop, whole: Size) {
  const [across, down] = [width / whole.width, height / whole.height];
  const [originX, originY] = [Math.floor(crop.left * across), Math.floor(crop.top * down)];
  return {
    originX,
    originY,
    width: Math.max(1, Math.min(Math.round(crop.width * across), width - originX)),
    height: Math.max(1, Math.min(Math.round(crop.height * down), height - originY)),
  };
}

const open: PictureEncoder['open'] = async (uri, first, use) => {
  const [whole, seeThrough] = await Promise.all([measure(uri), isSeeThrough(uri)]);
  const bounds = boundsFor(first, whole);
  const source = ImageManipulator.manipulate(uri, { maxWidth: bounds.width, maxHeight: bounds.height });
  // Nothing here can paint a ground, and without one a JPEG of a logo stands on black.
  const format = seeThrough ? SaveFormat.PNG : SaveFormat.JPEG;
  return render(source, (read) =>
    use(({ crop, width, height = null, quality }) => {
      const context = ImageManipulator.manipulate(read);
      if (crop) context.crop(cropOn(read, crop, whole));
      return render(context.resize({ width, height }), async (image) => {
        const saved = await image.saveAsync({ format, compress: quality });
        return { uri: saved.uri, width: saved.width, height: saved.height, size: new File(saved.uri).size };
      });
    }),
  );
};

export const pictureEncoder: PictureEncoder = {
  measure,
  open,
  encode: (uri, encoding) => open(uri, encoding, (encode) => encode(encoding)),
};
