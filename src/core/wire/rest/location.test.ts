/*
 * Pairs answers about addresses and the map with the outcome that each location rule must reach.
 */
import { BY_STATUS, exampleAnswers, PAGE } from '../exampleAnswers';

// An empty list or address is a result, even beside `"ok":false`, while a missing field is
// unknown. Only a 404 means that the point or address leads nowhere.
exampleAnswers({
  searchPostalAddress: [
    [200, '{"addresses":[{"address":"정자일로 140"}]}', [{ address: '정자일로 140' }]],
    [200, '{"addresses":[]}', []],
    [200, '{"ok":false,"addresses":[]}', []],
    [200, '{}', 'unknown'],
    [500, '{}', 'unknown'],
  ],
  'map/nearby-markers': [
    [200, '{}', {}],
    [201, '{"markers":[]}', { markers: [] }],
    [500, '{}', 'unknown'],
  ],
  reverseGeocodingNaver: [
    [200, '{"adress":" 정자일로 140 "}', '정자일로 140'],
    [200, '{"adress":""}', ''],
    [200, '{"ok":false,"adress":""}', ''],
    [200, '{}', 'unknown'],
    [404, '{}', 'nowhere'],
    [500, '{}', 'unknown'],
  ],
  geocodingNaver: [
    [200, '{"x":"127.1","y":"37.4"}', { x: '127.1', y: '37.4' }],
    [404, '{}', 'nowhere'],
    [403, PAGE, 'unknown'],
  ],
  setLocation: BY_STATUS,
});
