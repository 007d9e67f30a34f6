/*
 * Checks the zoom arithmetic with points measured from the middle of the frame.
 */
import { fitInto, type Point, pinch, UNZOOMED, zoomTo } from './pinch';

const FRAME = { width: 400, height: 800 };
const at = (x: number, y: number): Point => ({ x, y });

test('what lies under the fingers stays there, and the photo fills its frame', () => {
  // The spread grows from 100 to 200, so the scale is 2; the middle stays at 100, which gives x =
  // 100 - 100 * 2 = -100.
  const twice = pinch(UNZOOMED, [at(50, 0), at(150, 0)], [at(0, 0), at(200, 0)], FRAME);
  expect(twice).toEqual({ scale: 2, x: -100, y: 0 });
  expect(pinch(twice, [at(0, 0)], [at(60, 900)], FRAME)).toEqual({ scale: 2, x: -40, y: 400 });
  expect(pinch(twice, [at(0, 0), at(200, 0)], [at(99, 0), at(100, 0)], FRAME).scale).toBe(1);
});

test('a long screenshot grows until it can be read, from where it was tapped', () => {
  const fitted = fitInto(FRAME, { width: 1000, height: 16_000 });
  expect(fitted).toEqual({ width: 50, height: 800 });
  // Filling the width takes 400 / 50 = 8, more than the usual 2.5, and y = -400 + 400 * 8 = 2800.
  const top = zoomTo(at(0, -400), FRAME, fitted);
  expect(top).toEqual({ scale: 8, x: 0, y: 2800 });
  expect(pinch(top, [at(0, 0)], [at(90, -100)], FRAME, fitted)).toEqual({ scale: 8, x: 0, y: 2700 });
  expect(pinch(top, [at(-1, 0), at(1, 0)], [at(-99, 0), at(99, 0)], FRAME, fitted).scale).toBe(16);
});
