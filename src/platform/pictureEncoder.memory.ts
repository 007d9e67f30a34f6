import type { Encoding, PictureEncoder, Size } from './pictureEncoder';

/** What was encoded so far, the size of pictures that are measured, and how many bytes an encoding comes to. */
export const studio = {
  encoded: [] as (Encoding & { uri: string })[],
  measured: { width: 0, height: 0 } as Size,
  bytes: (_encoding: Encoding): number => 1000,
  /** Files that are no pictures, and pictures that can be seen but not worked on. */
  unreadable: new Set<string>(),
  stubborn: new Set<string>(),
};

export const pictureEncoder: PictureEncoder = {
  async measure(uri) {
    if (studio.unreadable.has(uri)) throw new Error('IMAGE_UNREADABLE');
    return studio.measured;
  },
  async encode(uri, encoding) {
    studio.encoded.push({ uri, ...encoding });
    if (studio.stubborn.has(uri) || studio.unreadable.has(uri)) throw new Error('IMAGE_ENCODE_FAILED');
    const { measured } = studio;
    const { width, height = Math.round((width * measured.height) / measured.width) } = encoding;
    return { uri: `file:///cache/${studio.encoded.length}.jpg`, width, height, size: studio.bytes(encoding) };
  },
  open: (uri, _first, use) => use((encoding) => pictureEncoder.encode(uri, encoding)),
};
