import { encodeGif } from './gif.ts';
import { type Colour, encodePng } from './photo.ts';

export const COMPUTER_PHOTO = { width: 1536, height: 864 };
export const COMPUTER_FILM = { gifWidth: 768, gifHeight: 432, gifFrames: 4, gifDurationMs: 2000 };

const ROOMS: Colour[] = [
  [226, 232, 246],
  [244, 230, 222],
  [224, 240, 232],
  [238, 228, 244],
  [246, 240, 218],
];
const CASE: Colour = [44, 50, 68];
const SCREEN: Colour = [104, 140, 246];
const LIGHT: Colour = [255, 255, 255];

/** Which of the four colours a point has. Places are parts of the picture's width and height. */
function partAt(x: number, y: number, number: number, shift: number): number {
  const isIn = (left: number, top: number, right: number, bottom: number) =>
    x > left && x < right && y > top && y < bottom;
  const monitor = 0.14 + (number % 3) * 0.05;
  if (isIn(monitor + 0.02, 0.2, monitor + 0.4, 0.6)) {
    // What stands on the screen: bars of different lengths, which move in a film.
    const bar = Math.floor((y - 0.2) / 0.08);
    return isIn(monitor + 0.05, 0.24, monitor + 0.12 + ((bar * 3 + number + shift) % 5) * 0.05, 0.56) && bar % 2
      ? 3
      : 2;
  }
  const isMonitor = isIn(monitor, 0.17, monitor + 0.42, 0.63) || isIn(monitor + 0.18, 0.63, monitor + 0.24, 0.76);
  if (isMonitor || isIn(monitor + 0.12, 0.76, monitor + 0.3, 0.79)) return 1;
  if (isIn(0.74, 0.34 - (number % 4) * 0.03, 0.88, 0.79)) return Math.hypot(x - 0.81, (y - 0.68) * 0.56) < 0.02 ? 2 : 1;
  return 0;
}

const coloursOf = (number: number): Colour[] => [ROOMS[number % ROOMS.length] ?? LIGHT, CASE, SCREEN, LIGHT];

/** A computer on its desk; each number has another. */
export function drawComputer(number: number, width = COMPUTER_PHOTO.width): Buffer {
  const height = (width * 9) / 16;
  const colours = coloursOf(number);
  return encodePng(width, height, (x, y) => colours[partAt(x / width, y / height, number, 0)] ?? LIGHT);
}

/** The same at work. */
export function filmComputer(number: number): Buffer {
  const { gifWidth: width, gifHeight: height, gifFrames, gifDurationMs } = COMPUTER_FILM;
  const frames = Array.from({ length: gifFrames }, (_, shift) =>
    Uint8Array.from({ length: width * height }, (_point, place) =>
      partAt((place % width) / width, Math.floor(place / width) / height, number, shift),
    ),
  );
  return encodeGif({ width, height, colours: coloursOf(number), frames, frameMs: gifDurationMs / gifFrames });
}
