/*
 * Null, 0/0, a latitude of 91 and texts are passed over, while 0 beside a longitude of 127 is a
 * place.
 */
import { confirmedKioskCoordinate } from './confirmedKioskCoordinate';

test('the first place that can be one is the shop’s', () => {
  const [unset, far, text] = [
    { latitude: 0, longitude: 0 },
    { latitude: 91, longitude: 10 },
    { latitude: '37', longitude: '127' },
  ];
  expect(confirmedKioskCoordinate(null, unset, far, text, { latitude: 0, longitude: 127, name: 'x' })).toEqual({
    latitude: 0,
    longitude: 127,
  });
  expect(confirmedKioskCoordinate(unset, far, text)).toBeNull();
});
