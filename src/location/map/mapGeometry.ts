import type { Coordinate } from '@/core/records/place';

/** The zoom at which a phone's width shows about so many degrees. */
export const zoomOfSpan = (degrees: number): number => Math.log2(360 / degrees);

const METRES_TO_A_DEGREE = 111_195;
const CORNERS = 72;

/** From here on a phone's screen lies inside the circle, and its fill would only tint the map. */
export const zoomInsideCircle = (radiusM: number): number => zoomOfSpan(radiusM / METRES_TO_A_DEGREE);

/** A circle on the ground, closed, as pairs of longitude and latitude. */
export function circleOutline({ latitude, longitude }: Coordinate, radiusM: number): [number, number][] {
  const reach = radiusM / METRES_TO_A_DEGREE;
  const narrowing = Math.cos((latitude * Math.PI) / 180);
  return Array.from({ length: CORNERS + 1 }, (_, corner) => {
    const angle = ((corner % CORNERS) / CORNERS) * 2 * Math.PI;
    return [longitude + (reach * Math.sin(angle)) / narrowing, latitude + reach * Math.cos(angle)];
  });
}
