/*
 * Checks the geometry of the crop: how large picture and frame are shown, and which pixels the
 * frame covers in pictures of different sizes. The window is 390 wide throughout, which leaves 350
 * after the margins.
 */
import { type CropRatioId, cropPixels, displaySizeOf, frameSizeOf } from './cropFrame';

const landscape = { width: 4032, height: 3024 };
const portrait = { width: 3024, height: 4032 };

// Expected are the picture's width and height, then the frame's. A landscape photo fills the
// width, 350 / (4 / 3) = 262.5; a portrait one meets the height limit of 400 and is 300 wide.
test.each<[{ width: number; height: number }, CropRatioId, number[]]>([
  [landscape, '16:9', [350, 262.5, 350, 196.875]],
  [landscape, '1:1', [350, 262.5, 262.5, 262.5]],
  [landscape, '4:5', [350, 262.5, 210, 262.5]],
  [portrait, '16:9', [300, 400, 300, 168.75]],
  [portrait, '4:5', [300, 400, 300, 375]],
  [{ width: 1920, height: 1080 }, '16:9', [350, 196.875, 350, 196.875]],
  [{ width: 0, height: 0 }, '1:1', [350, 300, 300, 300]],
])('of %j, %s is framed as large as the screen allows', (picture, ratio, expected) => {
  const display = displaySizeOf(picture, 390);
  const frame = frameSizeOf(display, ratio);
  [display.width, display.height, frame.width, frame.height].forEach((side, place) => {
    expect(side).toBeCloseTo(expected[place] ?? 0);
  });
});

test('the framed part is found again in a picture of another size, and never beyond its edge', () => {
  const display = displaySizeOf(landscape, 390);
  const frame = frameSizeOf(display, '1:1');
  const crop = { x: 87.5, y: 0, ...frame, aspectRatio: '1:1', displaySize: display, originalSize: landscape } as const;
  // One shown point is 4032 / 350 = 11.52 pixels, so 87.5 becomes 1008.
  expect(cropPixels(crop, landscape)).toEqual({ left: 1008, top: 0, width: 3024, height: 3024 });
  // Here 87.5 scales to 399.75 and rounds to 400, which leaves exactly 1199 of the 1599 pixels for
  // the width.
  expect(cropPixels(crop, { width: 1599, height: 1199 })).toEqual({ left: 400, top: 0, width: 1199, height: 1199 });
});
