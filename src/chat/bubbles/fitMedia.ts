export interface Size {
  width: number;
  height: number;
}

const HEIGHT = 200;

/**
 * The size at which a picture stands in a room. All are equally high: a row that grew when its picture came would push
 * the newest messages out of sight.
 */
export const fitMedia = ({ width, height }: Size): Size => ({
  width: Math.min(Math.max((HEIGHT * width) / height || 0, 120), 220),
  height: HEIGHT,
});
