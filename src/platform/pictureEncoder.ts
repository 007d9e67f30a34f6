import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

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
  /** Of the JPEG, from 0 to 1. */
  quality: number;
}

export interface EncodedPicture extends Size {
  uri: string;
  /** In bytes; 0 where the phone doesn't say. */
  size: number;
}

export interface PictureEncoder {
  /** As the picture is seen, turned the way its camera noted. */
  measure(uri: string): Promise<Size>;
  encode(uri: string, encoding: Encoding): Promise<EncodedPicture>;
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

export const pictureEncoder: PictureEncoder = {
  measure: (uri) => render(ImageManipulator.manipulate(uri), ({ width, height }) => ({ width, height })),
  encode: (uri, { crop, width, height = null, quality }) => {
    const context = ImageManipulator.manipulate(uri);
    if (crop) context.crop({ originX: crop.left, originY: crop.top, width: crop.width, height: crop.height });
    return render(context.resize({ width, height }), async (image) => {
      const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: quality });
      return { uri: saved.uri, width: saved.width, height: saved.height, size: new File(saved.uri).size };
    });
  },
};
