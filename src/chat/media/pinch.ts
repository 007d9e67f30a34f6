import { clamp } from '@/core/values/clamp';

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** How a photo lies in its frame: enlarged around the middle, then moved. */
export interface Zoom extends Point {
  scale: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };
const MAX_ZOOM = 4;
const DOUBLE_TAP_ZOOM = 2.5;

/** The whole photo in its frame. */
export function fitInto(frame: Size, photo: Size): Size {
  const scale = Math.min(frame.width / photo.width, frame.height / photo.height);
  return { width: photo.width * scale, height: photo.height * scale };
}

/** At this scale nothing of the frame is empty. */
export const fillingZoom = (frame: Size, fitted: Size): number =>
  Math.max(frame.width / fitted.width, frame.height / fitted.height);

const middleOf = (points: Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
});

const spreadOf = ([one, other]: Point[]) => (one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 1);

/**
 * Where a photo lies once its fingers have moved, seen from the middle of the frame: what was under them stays there,
 * as far as the photo fills the frame. A long screenshot begins as a thin strip, and may grow until it can be read.
 */
export function pinch(start: Zoom, from: Point[], to: Point[], frame: Size, fitted = frame): Zoom {
  const mostZoom = Math.max(MAX_ZOOM, 2 * fillingZoom(frame, fitted));
  const scale = clamp((start.scale * spreadOf(to)) / Math.max(spreadOf(from), 1), 1, mostZoom);
  const [held, now] = [middleOf(from), middleOf(to)];
  const place = (axis: 'x' | 'y', side: 'width' | 'height') => {
    const room = Math.max(0, scale * fitted[side] - frame[side]) / 2;
    return clamp(now[axis] - ((held[axis] - start[axis]) * scale) / start.scale, -room, room);
  };
  return { scale, x: place('x', 'width'), y: place('y', 'height') };
}

/** Enlarges what was tapped, a long screenshot until it is as wide as its frame. */
export function zoomTo({ x, y }: Point, frame: Size, fitted: Size): Zoom {
  const reach = Math.max(DOUBLE_TAP_ZOOM, fillingZoom(frame, fitted)) / 2;
  const around = (distance: number) => [
    { x: x - distance, y },
    { x: x + distance, y },
  ];
  return pinch(UNZOOMED, around(0.5), around(reach), frame, fitted);
}
