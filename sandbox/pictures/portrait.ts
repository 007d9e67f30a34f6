/**
 * Draws a portrait as SVG text, with colours and hair length worked out from a number alone, so
 * nothing has to be stored to get the same face again. The four palettes below are walked at
 * different paces, which keeps their colours from changing in one fixed combination. The shapes
 * are written from back to front: paper, long hair, coat, neck, collar, face, fringe, eyes and
 * mouth.
 */
const SKIN = ['#F2C9A5', '#E8B78E', '#F6D5B8'];
const HAIR = ['#2B2320', '#4A3A32', '#6B6B70', '#1D1D22'];
const COAT = ['#2F4B7C', '#3F6F5F', '#5A4A78', '#7A3E48', '#44505E'];
const PAPER = ['#DCE8F5', '#E6F0E4', '#F3E9DC', '#ECE4F3'];

/** Somebody who doesn't exist, always the same one for a number. */
export function drawPortrait(number: number): string {
  // The index goes up by one with each number and by one more whenever another `step` is full, so
  // palettes with different steps drift apart. For number 8 the hair gets floor(8/7 + 8) = 9, and
  // 9 % 4 = 1 is the second colour. Parts that must match use the same step: 7 for both pieces of
  // hair, 11 for face and neck. Numbers have to be 0 or more, since a negative index finds no
  // colour.
  const pick = (colours: string[], step: number) => colours[Math.floor(number / step + number) % colours.length];
  const hasLongHair = number % 2 === 0;
  // Even numbers get hair down to the shoulders. It is inserted straight after the paper, so that
  // coat, neck and face cover its middle.
  const back = hasLongHair ? `<path d="M56 88q0-52 44-52t44 52v44H56z" fill="${pick(HAIR, 7)}"/>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 200 200">
    <path d="M0 0h200v200H0z" fill="${pick(PAPER, 3)}"/>${back}
    <path d="M24 200q4-54 54-60h44q50 6 54 60z" fill="${pick(COAT, 5)}"/>
    <path d="M82 118h36v26l-18 22-18-22z" fill="${pick(SKIN, 11)}"/><path d="M78 140l22 26 22-26 8 6-30 40-30-40z" fill="#fff"/>
    <ellipse cx="100" cy="88" rx="34" ry="41" fill="${pick(SKIN, 11)}"/>
    <path d="M64 86q-4-48 36-48t36 48q-8-26-30-28-28 2-42 28z" fill="${pick(HAIR, 7)}"/>
    <circle cx="87" cy="90" r="3.4"/><circle cx="113" cy="90" r="3.4"/>
    <path d="M88 109q12 9 24 0" fill="none" stroke="#9B4A3C" stroke-width="3" stroke-linecap="round"/></svg>`;
}
