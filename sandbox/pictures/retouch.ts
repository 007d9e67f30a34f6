/*
 * Opens a JPEG from a `data:` address, rates its light and detail, and makes a brighter version of
 * it. Rating and retouching both work on decoded pixels of four bytes and share one measure of
 * lightness, `lightAt`. The rating only reads, and the retouching writes to a copy, so the same
 * decoded photo can go through both in either order.
 */
import { decodePhoto, encodeJpeg, type Photo } from './jpeg.ts';

/** All from 0 to 1. */
export interface Rating {
  brightness: number;
  contrast: number;
  sharpness: number;
  noise: number;
}

/**
 * `place` is the index of a pixel's first byte, not the number of the pixel. The weights for red,
 * green and blue add up to 1, so the result stays between 0 and 255 like the bytes themselves.
 */
const lightAt = (data: Buffer, place: number) =>
  0.299 * (data[place] ?? 0) + 0.587 * (data[place + 1] ?? 0) + 0.114 * (data[place + 2] ?? 0);

/** The photo in a `data:` address; null for anything else. */
export async function openPhoto(address: string) {
  // Only base64 JPEG matches. Any other address leaves `base64` empty and ends in null, and so
  // does a photo whose decoding is rejected; callers need to check for null but not to catch that
  // rejection.
  const [, base64 = ''] = /^data:image\/jpeg;base64,(.+)$/.exec(address) ?? [];
  return base64 ? decodePhoto(Buffer.from(base64, 'base64')).catch(() => null) : null;
}

/**
 * Keeps a rating within 0 to 1 and rounds it to two places: 1.3 becomes 1 and 0.666 becomes 0.67.
 */
const share = (value: number) => Math.round(Math.min(1, Math.max(0, value)) * 100) / 100;

/**
 * The divisors set which measurement counts as a full 1: a mean light of 170, a standard deviation
 * of 64. A mean of 85 therefore gives a brightness of 0.5. The photo needs at least one pixel,
 * because all measurements are divided by the pixel count.
 */
export function ratePhoto({ width, height, data }: Photo): Rating {
  const lights = Array.from({ length: width * height }, (_, pixel) => lightAt(data, pixel * 4));
  const mean = lights.reduce((sum, light) => sum + light, 0) / lights.length;
  // The standard deviation of the light: 0 for an evenly grey photo, larger the further dark and
  // bright parts lie apart.
  const spread = Math.sqrt(lights.reduce((sum, light) => sum + (light - mean) ** 2, 0) / lights.length);
  // Adds up the steps in light between neighbours in the flat list. It runs across row ends too,
  // so the last pixel of a row is compared with the first of the next.
  let edges = 0;
  for (let pixel = 1; pixel < lights.length; pixel += 1)
    edges += Math.abs((lights[pixel] ?? 0) - (lights[pixel - 1] ?? 0));
  // One average step feeds two ratings on different scales: a step of 4 gives a sharpness of 0.67
  // and a noise of 0.1.
  const edge = edges / lights.length;
  return {
    brightness: share(mean / 170),
    contrast: share(spread / 64),
    sharpness: share(edge / 6),
    noise: share(edge / 40),
  };
}

/** Lifts what is dark, spreads the light and freshens the colours a little. Each pixel keeps its hue. */
export function retouchPhoto({ width, height, data }: Photo): Promise<Buffer> {
  // A histogram with one slot for each rounded light from 0 to 255.
  const counts = new Array<number>(256).fill(0);
  for (let place = 0; place < data.length; place += 4) {
    const light = Math.round(lightAt(data, place));
    counts[light] = (counts[light] ?? 0) + 1;
  }
  // Finds the lowest light at which the given part of all pixels is reached, so 0.5 gives the
  // median. It counts against `width * height`, which must therefore match the number of pixels in
  // `data`.
  const lightBelow = (part: number) => {
    let sum = 0;
    return counts.findIndex((count) => {
      sum += count;
      return sum >= part * width * height;
    });
  };
  // Leaves out the brightest hundredth, so that a few glints don't decide the range. The floor of
  // 96 keeps a nearly black photo from being stretched all the way to white.
  const lightest = Math.max(96, lightBelow(0.99));
  // The median as a part of the range. Its limits keep the logarithm below away from 0, where it
  // is infinite, and from 1, where it is 0 and would be a divisor.
  const middle = Math.min(0.9, Math.max(0.1, lightBelow(0.5) / lightest));
  // The exponent that would bring the median to half: with a median of 80 and a lightest of 200,
  // `middle` is 0.4 and gamma about 0.76. The cap of 1 means the curve itself never darkens the
  // middle, and the floor of 0.6 limits how far shadows are raised.
  const gamma = Math.min(1, Math.max(0.6, Math.log(0.5) / Math.log(middle)));

  // A copy, so the caller's pixels stay as they are. The loop changes three bytes of each pixel
  // and leaves the fourth as copied.
  const retouched = Buffer.from(data);
  for (let place = 0; place < data.length; place += 4) {
    // At least 1, because `lifted` is divided by it below and a black pixel would otherwise divide
    // by 0.
    const light = Math.max(1, lightAt(data, place));
    // Everything at or above `lightest` lands on 250, just short of full white. In the example
    // above, a light of 80 becomes 250 * 0.5 = 125.
    const lifted = 250 * Math.min(1, light / lightest) ** gamma;
    for (let colour = place; colour < place + 3; colour += 1) {
      // Moves the pixel to its new light and scales each channel's distance from the old light by
      // one common factor, which is what keeps the hue. With light 80 lifted to 125, a red of 100
      // becomes 125 + 20 * 1.5625 * 1.1, about 159. The cap of 1.6 holds back colour speckles in
      // strongly lifted shadows.
      const tone = lifted + ((data[colour] ?? 0) - light) * Math.min(1.6, lifted / light) * 1.1;
      // The limits are needed because a byte in a buffer wraps round: 260 would be stored as 4.
      retouched[colour] = Math.min(255, Math.max(0, tone));
    }
  }
  return encodeJpeg({ width, height, data: retouched });
}
