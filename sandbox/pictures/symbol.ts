import { decodePhoto, encodeJpeg, type Photo } from './jpeg.ts';

/** How much a pixel may differ from the background and still belong to it. */
const NEARLY = 48;

/** The square around what stands out from the colour of the first corner; the whole picture where nothing does. */
function squareAround({ width, height, data }: Photo) {
  const isBackground = (place: number) =>
    [0, 1, 2].every((colour) => Math.abs((data[place + colour] ?? 0) - (data[colour] ?? 0)) < NEARLY);
  const inside = Array.from({ length: width * height }, (_, pixel) => pixel).filter(
    (pixel) => !isBackground(pixel * 4),
  );
  const columns = inside.map((pixel) => pixel % width);
  const [first, last] = columns.reduce(([least, most], x) => [Math.min(least, x), Math.max(most, x)], [width, -1]);
  const [top, bottom] = [(inside[0] ?? 0) / width, (inside.at(-1) ?? 0) / width].map(Math.floor) as [number, number];
  const size = Math.min(width, height, Math.max(last - first, bottom - top) + 1);
  if (inside.length === 0) return { left: 0, top: 0, size: Math.min(width, height) };
  const within = (start: number, most: number) => Math.min(Math.max(0, Math.round(start)), most);
  return {
    left: within((first + last - size) / 2, width - size),
    top: within((top + bottom - size) / 2, height - size),
    size,
  };
}

/** A symbol without the empty space around it. Fails for what is no picture. */
export async function cutSymbol(file: Buffer): Promise<{ jpeg: Buffer; size: number }> {
  const photo = await decodePhoto(file);
  const { left, top, size } = squareAround(photo);
  const rows = Array.from({ length: size }, (_, row) => {
    const start = ((top + row) * photo.width + left) * 4;
    return photo.data.subarray(start, start + size * 4);
  });
  return { jpeg: await encodeJpeg({ width: size, height: size, data: Buffer.concat(rows) }), size };
}
