import type { Encoding, PictureEncoder, Size } from './pictureEncoder';

/** What was encoded so far, the size of pictures that are measured, and how many bytes an encoding comes to. */
export const studio = {
  encoded: [] as (Encoding & { uri: string })[],
  measured: { width: 0, height: 0 } as Size,
  bytes: (_encoding: Encoding): number => 1000,
};

export const pictureEncoder: PictureEncoder = {
  measure: async () => studio.measured,
  async encode(uri, encoding) {
    studio.encoded.push({ uri, ...encoding });
    const { width, height } = encoding;
    return { uri: `file:///cache/${studio.encoded.length}.jpg`, width, height, size: studio.bytes(encoding) };
  },
};
