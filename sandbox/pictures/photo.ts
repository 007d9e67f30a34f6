/*
 * Makes PNG photos of a dish without an image library. `drawPhoto` decides the colour of a pixel
 * from its distance to the middle, `encodePng` asks for that colour pixel by pixel and packs the
 * rows, and `chunk` wraps each part of the file with its length and checksum. The result depends
 * on the number and the size alone, so the same call paints the same picture again.
 */
import { crc32, deflateSync } from 'node:zlib';

/**
 * Read as latin1 so that \x89 stays one byte; as UTF-8 it would become two and the signature would
 * no longer be that of a PNG.
 */
const SIGNATURE = Buffer.from('\x89PNG\r\n\x1a\n', 'latin1');

export type Colour = [red: number, green: number, blue: number];

/** Table, plate and what lies on it. */
const DISHES: [Colour, Colour, Colour][] = [
  [
    [240, 214, 190],
    [255, 252, 246],
    [214, 144, 72],
  ],
  [
    [205, 222, 232],
    [250, 250, 252],
    [150, 92, 60],
  ],
  [
    [214, 228, 205],
    [255, 255, 250],
    [226, 92, 96],
  ],
  [
    [236, 220, 236],
    [252, 250, 255],
    [240, 190, 84],
  ],
  [
    [228, 224, 214],
    [246, 244, 238],
    [96, 138, 84],
  ],
];

/**
 * The length counts the data alone, while the checksum covers the type and the data. An empty
 * chunk such as IEND therefore has length 0 but still a checksum over its four letters.
 */
function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}

/** A picture of flat colours: registrations take photos and no drawings. */
export function encodePng(width: number, height: number, colourAt: (x: number, y: number) => Colour): Buffer {
  // Every row starts with one byte that names its filter, followed by three bytes per pixel: a
  // width of 640 gives 1921 bytes.
  const line = width * 3 + 1;
  // `Buffer.alloc` fills with zeros, and the filter byte of each row keeps that 0, which means
  // unfiltered. The `+ 1` below skips it; pixel 2 of row 1 at width 640 starts at 1921 + 1 + 6 =
  // 1928.
  const rows = Buffer.alloc(height * line);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) rows.set(colourAt(x, y), y * line + 1 + x * 3);
  }
  // Thirteen bytes: width, height, bit depth, colour type, and three more for compression, filter
  // method and interlacing, which stay 0.
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  // Eight bits each for red, green and blue.
  header.set([8, 2], 8);
  // IHDR has to come first and IEND last. The rows are deflated as a whole, filter bytes included.
  const parts = [chunk('IHDR', header), chunk('IDAT', deflateSync(rows)), chunk('IEND', Buffer.alloc(0))];
  return Buffer.concat([SIGNATURE, ...parts]);
}

/** A dish from above. Each number has another. */
export function drawPhoto(number: number, size = 640): Buffer {
  // The colours repeat after five numbers, and the portion grows with each round. Number 7 takes
  // the third set and a portion of 0.17 + 0.06 = 0.23, a radius of 147.2 at size 640.
  const [table, plate, food] = DISHES[number % DISHES.length] ?? DISHES[0] ?? [];
  const portion = (0.17 + Math.floor(number / DISHES.length) * 0.06) * size;
  return encodePng(size, size, (x, y) => {
    // Measured from the middle of the picture. The food is tested before the plate and so wins
    // where both reach: the plate's radius is 0.39 of the size, and from number 20 on the portion
    // is 0.41 and covers it.
    const distance = Math.hypot(x - size / 2, y - size / 2);
    return (distance < portion ? food : distance < size * 0.39 ? plate : table) ?? [0, 0, 0];
  });
}
