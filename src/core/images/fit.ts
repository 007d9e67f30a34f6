/** One try: the side of the result in pixels and the quality of its JPEG. */
export interface Step {
  edge: number;
  quality: number;
}

/** The first try that fits, else the last one. */
export async function firstFitting<T>(
  steps: Step[],
  encode: (step: Step) => Promise<T>,
  fits: (picture: T, step: Step) => boolean,
): Promise<{ picture: T; step: Step; fits: boolean } | null> {
  let last = null;
  for (const step of steps) {
    const picture = await encode(step);
    last = { picture, step, fits: fits(picture, step) };
    if (last.fits) break;
  }
  return last;
}

const LOGO_EDGES = [640, 576, 512, 448, 400, 360, 320, 280, 256];
const LOGO_QUALITIES = [0.9, 0.845, 0.79, 0.735, 0.68, 0.625, 0.57, 0.515];

/** A logo is looked at closely: quality goes first, then size. */
export const logoSteps = (edges: number[] = []): Step[] =>
  (edges.length > 0 ? edges : LOGO_EDGES).flatMap((edge) => LOGO_QUALITIES.map((quality) => ({ edge, quality })));

const PHOTO_EDGES = [960, 900, 840, 800, 720, 640];

/** A photo loses both together, until neither may go any lower. */
export function photoSteps(edge: number, quality: number): Step[] {
  const step = { edge, quality };
  if (edge <= 640 && quality <= 0.6) return [step];
  const next = PHOTO_EDGES.find((smaller) => smaller < edge) ?? Math.min(edge, 640);
  return [step, ...photoSteps(next, Math.max(0.58, Math.round(quality * 100 - 5) / 100))];
}

/** Nine tenths of the side at quality 0.9, eight tenths at 0.8, down to one. */
export const tenthSteps = (side: number): Step[] =>
  [9, 8, 7, 6, 5, 4, 3, 2, 1].map((tenths) => ({
    edge: Math.max(1, Math.round((side * tenths) / 10)),
    quality: tenths / 10,
  }));

/** The largest square around the middle of a picture. */
export function centerCropSquare(width: number, height: number) {
  const side = Math.min(width, height);
  return {
    left: Math.floor((width - side) / 2),
    top: Math.floor((height - side) / 2),
    width: Math.floor(side),
    height: Math.floor(side),
  };
}
