/*
 * Builds round cartoon figures as SVG, either moving or still. A sticker names a face and a move
 * from the tables below, and `drawSticker` layers body, cheeks, face and an optional motif in one
 * group, which the animation moves as a whole. Shadow and word lie outside that group and stay in
 * place. The types of `face` and `move` are derived from the tables, so a new entry there can be
 * used without touching the interface.
 */
import { MOTIFS, type Motif } from './motifs.ts';

/** What a gift emoticon shows: one round fellow in different moods, who may bring something along. */
export interface Sticker {
  /**
   * Written on a single line under the figure; SVG text doesn't wrap, so a long word would run
   * past the edges.
   */
  word: string;
  /**
   * Fills the body only; cheeks, face and word have fixed colours.
   */
  colour: string;
  face: keyof typeof FACES;
  move: keyof typeof MOVES;
  /**
   * Held at the lower right in front of the body. Without it that group is left out.
   */
  brings?: Motif;
}

/**
 * The size in pixels only. The drawing uses its own coordinates from -200 to 200, so 0/0 is the
 * middle, as it is for the motifs.
 */
const SIZE = 400;

/**
 * Without a fill of their own, the eyes take the dark colour of the group that `drawSticker` puts
 * round the face.
 */
const EYES = '<circle cx="-36" cy="-28" r="11"/><circle cx="36" cy="-28" r="11"/>';
/**
 * Strokes for mouths, brows and closed eyes. `fill="none"` is needed because the surrounding group
 * would otherwise fill the curves with its dark colour.
 */
const line = (path: string) =>
  `<path d="${path}" fill="none" stroke="#3B2A30" stroke-width="9" stroke-linecap="round"/>`;

/**
 * Drawn around 0/0 to fit the body. Joy and sleep leave out `EYES` and draw curved lids instead.
 */
const FACES = {
  smile: `${EYES}${line('M-22 4Q0 26 22 4')}`,
  joy: `${line('M-52-24Q-38-44-24-24M24-24Q38-44 52-24')}<path d="M-26 0H26Q24 36 0 36T-26 0Z"/><path d="M-13 26Q0 14 13 26 6 35 0 35T-13 26Z" fill="#FF8FA3"/>`,
  sorry: `${EYES}${line('M-18 16Q0 0 18 16M-58-54L-34-62M58-54L34-62')}<path d="M54-10Q72 18 54 22T54-10Z" fill="#69B8F5"/>`,
  asleep: `${line('M-50-26Q-36-14-22-26M22-26Q36-14 50-26')}<ellipse cx="0" cy="10" rx="9" ry="11"/>`,
};

/**
 * Each animation ends on the value it starts with, so the endless loop doesn't jerk. In the spline
 * mode there has to be one spline per step between values: three values need two. The sway turns
 * around 0/120, near the feet, so the head swings furthest.
 */
const MOVES = {
  jump: '<animateTransform attributeName="transform" type="translate" values="0 0;0 -22;0 0" dur="0.8s" repeatCount="indefinite" calcMode="spline" keySplines="0.2 0.6 0.4 1;0.6 0 0.8 0.4"/>',
  sway: '<animateTransform attributeName="transform" type="rotate" values="-7 0 120;7 0 120;-7 0 120" dur="1.4s" repeatCount="indefinite" calcMode="spline" keySplines="0.4 0 0.6 1;0.4 0 0.6 1"/>',
  breathe:
    '<animateTransform attributeName="transform" type="scale" values="1;1.06;1" dur="1.8s" repeatCount="indefinite" calcMode="spline" keySplines="0.4 0 0.6 1;0.4 0 0.6 1"/>',
};

/**
 * The animation has to be a direct child of the group, because it moves the element it stands in;
 * when `isStill` is set it is left out and the figure rests in its plain pose. The motif at 78/70
 * with scale 0.36 reaches 72 to each side, so it spans 6 to 150 across and stays inside the
 * picture. `paint-order` puts the white outline behind the letters, which would otherwise be
 * thinned by it.
 */
export const drawSticker = ({ word, colour, face, move, brings }: Sticker, isStill: boolean): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="-200 -200 400 400">
    <ellipse cx="0" cy="112" rx="104" ry="14" fill="#0000001A"/>
    <g>${isStill ? '' : MOVES[move]}
      <path d="M-118 30C-128-76-74-140 0-140S128-76 118 30C112 92 62 110 0 110S-112 92-118 30Z" fill="${colour}"/>
      <path d="M-84-70Q-66-110-30-120" fill="none" stroke="#FFFFFF90" stroke-width="14" stroke-linecap="round"/>
      <g fill="#FF6F91" opacity="0.45"><circle cx="-70" cy="4" r="17"/><circle cx="70" cy="4" r="17"/></g>
      <g fill="#3B2A30">${FACES[face]}</g>
      ${brings ? `<g transform="translate(78 70) scale(0.36)">${MOTIFS[brings]}</g>` : ''}
    </g>
    <text x="0" y="178" text-anchor="middle" font-family="Noto Sans KR, Noto Sans CJK KR, sans-serif" font-size="46" font-weight="900"
      fill="#3B2A30" stroke="#FFFFFF" stroke-width="12" stroke-linejoin="round" paint-order="stroke">${word}</text></svg>`;
