/** A browser draws these by itself. */
export default 'svg';
export const G = 'g';
export const Path = 'path';
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const Rect = 'rect';
