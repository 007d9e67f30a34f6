import type { Encoding, PictureEncoder } from './pictureEncoder';

/** Reads no more than the size: the rest is work for when the picture is used. */
function load(uri: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('IMAGE_UNREADABLE'));
    image.src = uri;
  });
}

/** The wanted part in its new size. A photo is read beside the page's own work; drawings have to be loaded by it. */
async function cut(uri: string, { crop, width, height }: Encoding): Promise<ImageBitmap> {
  const file = await (await fetch(uri)).blob();
  const source = file.type.startsWith('image/svg') ? await load(uri) : file;
  const size: ImageBitmapOptions = { resizeWidth: width, resizeHeight: height, resizeQuality: 'high' };
  return crop
    ? createImageBitmap(source, crop.left, crop.top, crop.width, crop.height, size)
    : createImageBitmap(source, size);
}

const encode: PictureEncoder['encode'] = async (uri, encoding) => {
  const part = await cut(uri, encoding);
  const { width, height } = part;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!context) throw new Error('IMAGE_ENCODE_FAILED');
  // A JPEG has no transparency: without this a logo would stand on black.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  context.drawImage(part, 0, 0);
  part.close();
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', encoding.quality));
  if (!blob) throw new Error('IMAGE_ENCODE_FAILED');
  return { uri: URL.createObjectURL(blob), width, height, size: blob.size };
};

export const pictureEncoder: PictureEncoder = {
  async measure(uri) {
    const image = await load(uri);
    return { width: image.naturalWidth, height: image.naturalHeight };
  },
  encode,
  open: (uri, _first, use) => use((encoding) => encode(uri, encoding)),
};
