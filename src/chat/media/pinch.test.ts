import { type Point, pinch, UNZOOMED } from './pinch';

const FRAME = { width: 400, height: 800 };
const at = (x: number, y: number): Point => ({ x, y });

test('what lies under the fingers stays there, and the photo fills its frame', () => {
  const twice = pinch(UNZOOMED, [at(50, 0), at(150, 0)], [at(0, 0), at(200, 0)], FRAME);
  expect(twice).toEqual({ scale: 2, x: -100, y: 0 });
  expect(pinch(twice, [at(0, 0)], [at(60, 900)], FRAME)).toEqual({ scale: 2, x: -40, y: 400 });
  expect(pinch(twice, [at(0, 0), at(200, 0)], [at(99, 0), at(100, 0)], FRAME).scale).toBe(1);
});
