import { clamp } from '@/core/values/clamp';

export interface Point {
  x: number;
  y: number;
}

/** How a photo lies in its frame: enlarged around the middle, then moved. */
export interface Zoom extends Point {
  scale: number;
}

export const UNZOOMED: Zoom = { scale: 1, x: 0, y: 0 };
const MAX_ZOOM = 4;

const middleOf = (points: Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
});

const spreadOf = ([one, other]: Point[]) => (one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 1);

/**
 * Where a photo lies once its fingers have moved, seen from the middle of the frame: what was under them stays there,
 * as far as the frame remains filled.
 */
export function pinch(start: Zoom, from: Point[], to: Point[], frame: { width: number; height: number }): Zoom {
  const scale = clamp((start.scale * spreadOf(to)) / Math.max(spreadOf(from), 1), 1, MAX_ZOOM);
  const [held, now] = [middleOf(from), middleOf(to)];
  const place = (axis: 'x' | 'y', side: number) => {
    const room = ((scale - 1) * side) / 2;
    return clamp(now[axis] - ((held[axis] - start[axis]) * scale) / start.scale, -room, room);
  };
  return { scale, x: place('x', frame.width), y: place('y', frame.height) };
}
