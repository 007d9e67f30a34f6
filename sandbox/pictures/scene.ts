/*
 * Composes square SVG pictures of an offer from a motif, a seed and a view number. The seed
 * settles the hue and the backdrop, the view settles how the motif is staged, and `drawPicture`
 * stacks ground, backdrop and view in that order. No randomness is involved, so the same arguments
 * give the same text. The coordinates in the views are written for a canvas of 800, so changing
 * `SIZE` alone would not rescale them.
 */
import { MOTIFS, type Motif } from './motifs.ts';

const SIZE = 800;
/**
 * Twelve hues in degrees, picked by the seed. Since the four backdrops divide twelve evenly, each
 * hue comes with one fixed pattern; a list whose length isn't a multiple of four would mix them.
 */
const HUES = [345, 28, 205, 45, 265, 165, 12, 225, 320, 185, 80, 292];

/** Patterns behind the thing; the seed moves them, so that no two pictures are alike. */
function backdrop(seed: number, hue: number): string {
  // The same hue as the ground but lighter, 92% against 87%, so the pattern stays faint behind the
  // motif.
  const soft = `hsl(${hue} 80% 92%)`;
  // Spreads values over 0 to `range` - 1 without randomness; `step` tells apart the values drawn
  // from one seed. For seed 1 the first spot gets x = 131, y = 131 + 197 = 328 and r = 14 + 131 %
  // 40 = 25.
  const at = (step: number, range: number) => (seed * 131 + step * 197) % range;
  const spots = Array.from({ length: 9 }, (_, index) => ({
    x: at(index, SIZE),
    y: at(index * 3 + 1, SIZE),
    r: 14 + at(index, 40),
  }));
  // Dots, tilted bars, rings and slanting stripes. The bars reuse x as their angle, the rings
  // share a centre on the upper edge, and for the stripes the seed shifts only the upper ends,
  // which changes their slant.
  const patterns = [
    spots.map(({ x, y, r }) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${soft}"/>`),
    spots.map(
      ({ x, y, r }) =>
        `<rect x="${x}" y="${y}" width="${r * 2}" height="16" rx="8" fill="${soft}" transform="rotate(${x} ${x} ${y})"/>`,
    ),
    [0, 1, 2, 3].map(
      (ring) =>
        `<circle cx="${at(1, SIZE)}" cy="0" r="${170 + ring * 130}" fill="none" stroke="${soft}" stroke-width="34"/>`,
    ),
    [0, 1, 2, 3, 4].map(
      (stripe) =>
        `<path d="M${stripe * 220 - 160 + at(2, 90)} 0h90L${stripe * 220 - 390} ${SIZE}h-90Z" fill="${soft}"/>`,
    ),
  ];
  // Seed 6 takes the third pattern, the rings. A seed that hits no entry, such as -1, leaves the
  // backdrop empty.
  return (patterns[seed % patterns.length] ?? []).join('');
}

/**
 * The scale applies before the shift, so the motif's 0/0 lands exactly on x/y and its reach is 200
 * times the scale. On the shelf, item 4 sits in the second column and second row, at 400/538, and
 * reaches 92 to each side; with columns 220 apart, neighbours stay clear of each other.
 */
const place = (motif: Motif, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${MOTIFS[motif]}</g>`;

/** Three views of one offer: the thing itself, a shelf full of it, and the shop that has it. */
const VIEWS = [
  (motif: Motif, hue: number) =>
    `<circle cx="400" cy="400" r="290" fill="hsl(${hue} 75% 78%)"/>${place(motif, 400, 400, 1.22)}`,
  (motif: Motif, hue: number) =>
    `${[0, 1].map((row) => `<rect x="60" y="${392 + row * 232}" width="680" height="24" rx="12" fill="hsl(${hue} 35% 58%)"/>`).join('')}
     ${[0, 1, 2, 3, 4, 5].map((index) => place(motif, 180 + (index % 3) * 220, 306 + Math.floor(index / 3) * 232, 0.46)).join('')}`,
  (motif: Motif, hue: number) =>
    `<rect x="130" y="250" width="540" height="400" rx="18" fill="hsl(${hue} 40% 96%)"/>
     <rect x="170" y="390" width="290" height="190" rx="14" fill="hsl(${hue} 60% 84%)"/><rect x="500" y="390" width="130" height="260" rx="12" fill="hsl(${hue} 35% 45%)"/><circle cx="520" cy="524" r="9" fill="#FFD873"/>
     ${[0, 1, 2, 3, 4, 5].map((stripe) => `<path d="M${110 + stripe * 97} 250h97v76a48.5 40 0 0 1-97 0Z" fill="${stripe % 2 ? '#FFFFFF' : `hsl(${hue} 65% 58%)`}"/>`).join('')}
     <rect x="90" y="650" width="620" height="22" rx="11" fill="hsl(${hue} 30% 62%)"/>${place(motif, 315, 486, 0.42)}${place(motif, 400, 168, 0.34)}`,
];

/**
 * Taken from the list, so a view added there joins the cycle in `drawPicture` without further
 * changes.
 */
const VIEW_COUNT = VIEWS.length;

/**
 * Views count from 1 and start over after the last: with three of them, view 4 is the first again.
 * View 0 gives the index -1, finds nothing and falls back to the first view.
 */
export function drawPicture(motif: Motif, seed: number, view = 1): string {
  const hue = HUES[seed % HUES.length] ?? 0;
  const draw = VIEWS[(view - 1) % VIEW_COUNT] ?? VIEWS[0];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${SIZE} ${SIZE}">
    <rect width="${SIZE}" height="${SIZE}" fill="hsl(${hue} 75% 87%)"/>${backdrop(seed, hue)}${draw?.(motif, hue)}</svg>`;
}
