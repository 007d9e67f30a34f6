type Colour = readonly [red: number, green: number, blue: number];

interface Animation {
  width: number;
  height: number;
  /** Four of them; a frame names one for each of its points. */
  colours: readonly Colour[];
  frames: readonly Uint8Array[];
  frameMs: number;
}

const COLOUR_BITS = 2;

/** The codes of one frame, each as long as the dictionary has grown. */
function pack(points: Uint8Array): Buffer {
  const clear = 1 << COLOUR_BITS;
  const bytes: number[] = [];
  let [held, count] = [0, 0];
  let [size, next] = [COLOUR_BITS + 1, clear + 2];
  let known = new Map<number, number>();
  const put = (code: number) => {
    held |= code << count;
    count += size;
    for (; count >= 8; count -= 8) {
      bytes.push(held & 255);
      held >>>= 8;
    }
  };
  put(clear);
  let prefix = points[0] ?? 0;
  for (const point of points.subarray(1)) {
    const key = prefix * clear + point;
    const code = known.get(key);
    if (code !== undefined) {
      prefix = code;
      continue;
    }
    put(prefix);
    if (next === 4096) {
      put(clear);
      [size, next, known] = [COLOUR_BITS + 1, clear + 2, new Map()];
    } else {
      if (next === 1 << size) size += 1;
      known.set(key, next);
      next += 1;
    }
    prefix = point;
  }
  put(prefix);
  put(clear + 1);
  if (count > 0) bytes.push(held & 255);
  return Buffer.from(bytes);
}

/** Files hold the codes in pieces of at most 255 bytes, each behind its length. */
function inPieces(data: Buffer): Buffer {
  const pieces: Buffer[] = [];
  for (let start = 0; start < data.length; start += 255) {
    const piece = data.subarray(start, start + 255);
    pieces.push(Buffer.from([piece.length]), piece);
  }
  return Buffer.concat([...pieces, Buffer.from([0])]);
}

const short = (value: number) => [value & 255, value >> 8];

/** An animation that runs for ever. */
export function encodeGif({ width, height, colours, frames, frameMs }: Animation): Buffer {
  const size = [...short(width), ...short(height)];
  const head = [...size, 0x80 | (COLOUR_BITS - 1), 0, 0, ...colours.flat()];
  const loop = [0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0];
  const drawn = frames.flatMap((points) => [
    Buffer.from([0x21, 0xf9, 4, 0, ...short(frameMs / 10), 0, 0]),
    Buffer.from([0x2c, 0, 0, 0, 0, ...size, 0, COLOUR_BITS]),
    inPieces(pack(points)),
  ]);
  return Buffer.concat([Buffer.from('GIF89a'), Buffer.from([...head, ...loop]), ...drawn, Buffer.from([0x3b])]);
}
