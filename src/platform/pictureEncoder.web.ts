import type { PictureEncoder } from './pictureEncoder';

async function load(uri: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.crossOrigin = 'anonymous';
  image.src = uri;
  await image.decode();
  return image;
}

export const pictureEncoder: PictureEncoder = {
  async measure(uri) {
    const image = await load(uri);
    return { width: image.naturalWidth, height: image.naturalHeight };
  },
  async encode(uri, { crop, width, height, quality }) {
    const image = await load(uri);
    const from = crop ?? { left: 0, top: 0, width: image.naturalWidth, height: image.naturalHeight };
    const canvas = document.createElement('canvas');
    canvas.width = width;
    canvas.height = height;
    const context = canvas.getContext('2d');
    if (!context) throw new Error('IMAGE_ENCODE_FAILED');
    // A JPEG has no transparency: without this a logo would stand on black.
    context.fillStyle = '#fff';
    context.fillRect(0, 0, width, height);
    context.imageSmoothingQuality = 'high';
    context.drawImage(image, from.left, from.top, from.width, from.height, 0, 0, width, height);
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
    if (!blob) throw new Error('IMAGE_ENCODE_FAILED');
    return { uri: URL.createObjectURL(blob), width, height, size: blob.size };
  },
};
