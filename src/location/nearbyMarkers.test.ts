/*
 * Tests the search for nearby places from the request to the values drawn on the map. A stubbed
 * fetch hands out queued answers and notes each request, so a case can state what the server says
 * and then compare what was shown, in which order and with which headers. The remaining tests call
 * the readers directly with rows.
 */
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import {
  fetchNearbyMapMarkersStaged,
  formatRewardPointBadge,
  type NearbyMarkersResponse,
  readNearbyMarkers,
  resolveMarkerType,
} from './nearbyMarkers';

/**
 * Latitude is a text and longitude a number, so both forms have to be read for a marker to count.
 */
const shops = (count: number) => ({
  markers: Array.from({ length: count }, (_, id) => ({ id, latitude: '37.5', longitude: 127 })),
});

const asked: { url: string; headers: unknown }[] = [];
let answers: (object | number | 'no connection')[] = [];
globalThis.fetch = (async (url: string, { headers }: RequestInit) => {
  asked.push({ url, headers });
  // One answer is used up for each request: a number becomes a status with an error, an object a
  // reply with status 200.
  const answer = answers.shift();
  if (answer === 'no connection') throw new TypeError('Failed to fetch');
  const status = typeof answer === 'number' ? answer : 200;
  return { ok: status === 200, status, headers: new Headers(), text: async () => JSON.stringify(answer) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Emptied in place, because the stub keeps writing to this same array.
  asked.length = 0;
});

async function search(...given: typeof answers) {
  answers = given;
  const shown: number[] = [];
  const show = ({ markers }: NearbyMarkersResponse) => shown.push(markers.length);
  // The final result goes through show as well, so a sparse search records twice: first the near
  // places, then what the promise gives.
  const end = fetchNearbyMapMarkersStaged({ lat: 37.5, lng: 127 }, show).then(show);
  return { shown, failed: await end.then(() => false).catch(() => true) };
}

// 100 markers reach the near limit and end the search; 99 don't. When the wider search fails, the
// near result is returned after it was shown, hence 60 twice.
test.each<[string, typeof answers, number[], boolean]>([
  ['a full near area needs no second look', [shops(100)], [100], false],
  ['a sparse one is shown first, then the wider one', [shops(99), shops(3)], [99, 3], false],
  ['the near places outlive a refusal', [shops(60), 500], [60, 60], false],
  ['the near places outlive a lost connection', [shops(60), 'no connection'], [60, 60], false],
  ['without the near places there is nothing to show', [500], [], true],
  ['a page in place of an answer is a failure', ['<html>' as never], [], true],
])('%s', async (_name, given, shown, failed) => {
  expect(await search(...given)).toEqual({ shown, failed });
  // An answer left over would mean that an expected request was never made.
  expect(answers).toEqual([]);
});

test('the search tells where, how far and who', async () => {
  await search(shops(100));
  writeAtom(tokenState, 'access');
  // Only now is there a token, so the first request went out as a guest's. The empty near area
  // then causes two requests, which makes three in all.
  await search(shops(0), shops(0));
  expect(asked.map(({ url }) => url.split('?')[1])).toEqual([
    'lat=37.5&lng=127&radiusKm=2&limit=100&mode=town',
    'lat=37.5&lng=127&radiusKm=2&limit=100&mode=town',
    'lat=37.5&lng=127&radiusKm=5&limit=500&mode=town',
  ]);
  const tokens = asked.map(({ headers }) => (headers as Record<string, string> | undefined)?.Authorization);
  expect(tokens).toEqual([undefined, 'Bearer access', 'Bearer access']);
});

// A type that is given decides alone, even an unknown one. Without it the flags count in order:
// event, local currency, reservation; markerType comes last.
test.each([
  [{}, 'shop'],
  [{ type: 'cafe', hasEvent: true }, 'shop'],
  [{ type: 'reservation', hasEvent: true }, 'reservation'],
  [{ hasEvent: 1, acceptsLocalCurrency: true }, 'event'],
  [{ acceptsLocalCurrency: true, isReservationEnabled: true }, 'local_currency'],
  [{ markerType: 'region_news' }, 'region_news'],
])('%j is drawn as %s', (row, type) => expect(resolveMarkerType(row)).toBe(type));

test('places without numbers are counted by what they are, and those without a point are left out', () => {
  const point = { latitude: 37.5, longitude: 127 };
  const markers = [{ ...point, hasEvent: true }, { ...point, markerType: 'region_news' }, point, { title: '어딘가' }];
  // Counts that are all zero give way to counting the markers: three have a point, and 3 - 1 event
  // - 1 news leaves 1 shop.
  expect(readNearbyMarkers({ markers, counts: { events: 0 } }, 2).counts).toEqual({ events: 1, shops: 1, news: 1 });
  // A single count above zero is enough for the server's numbers to stand, with the absent ones as
  // 0.
  expect(readNearbyMarkers({ markers, counts: { shops: '7' } }, 2).counts).toEqual({ events: 0, shops: 7, news: 0 });
  expect(readNearbyMarkers({ markers: null }, 2)).toMatchObject({ markers: [], clusters: [], events: [] });
});

// Fractions are rounded, and zero is treated like no reward.
test.each([
  [40, '+40P'],
  [12.4, '+12P'],
  [0, undefined],
  [null, undefined],
])('%s points make the badge %s', (points, badge) => expect(formatRewardPointBadge(points)).toBe(badge));
