/*
 * Measures a circle's corners against an independent distance formula.
 */
import { haversineMeters } from '../coordinate';
import { circleOutline } from './mapGeometry';

test('a circle on the map is as wide as it says, in every direction', () => {
  const shop = { latitude: 37.3661, longitude: 127.1086 };
  const outline = circleOutline(shop, 8000);
  // The ring must close exactly: its last corner wraps round to angle 0.
  expect(outline[0]).toEqual(outline.at(-1));
  for (const [longitude, latitude] of outline) {
    expect(Math.abs(haversineMeters(shop, { latitude, longitude }) - 8000)).toBeLessThan(20);
  }
});
