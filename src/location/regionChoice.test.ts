/*
 * Checks how a chosen region gets its label, address, mode and coordinate, and how recent regions
 * are stored and read back. The first tests call plain functions; the last two go through an
 * in-memory store, which is emptied before each test because pushes add to what is already there.
 */
import { ownKey } from '@/core/storage/entryKey';
import { entries } from '@/platform/keyValue.memory';
import {
  buildNationwideDrillEntry,
  getShortRegionLabel,
  loadRecentRegions,
  pushRecentRegion,
  resolveNationwideSelection,
  resolveTownSelection,
} from './regionChoice';

/**
 * The same name that the module stores its list under, so a test can plant raw JSON there.
 */
const KEY = ownKey('rewardMarketRecentRegions');
const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
const town = (label: string, address = label) => resolveTownSelection({ label, address, coordinate: JEONGJA });

beforeEach(() => {
  entries.clear();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

// A centre comes from the table of provinces; "경기도 성남시" isn't in it and falls back to the middle
// of the country, 36.5. Only Seoul and Incheon have a short label.
test.each([
  ['서울', '서울', '서울특별시', 37.5663],
  ['경기', '경기도', '경기도', 37.2752],
  ['부산광역시', '부산광역시', '부산광역시', 35.1796],
  ['경기도 성남시', '경기도 성남시', '경기도 성남시', 36.5],
  [undefined, '전국', '전국', 36.5],
])('the whole of %s', (name, label, address, latitude) =>
  expect(resolveNationwideSelection(name)).toMatchObject({
    label,
    address,
    regionMode: 'nationwide',
    coordinate: { latitude },
  }),
);

// A 동 in the address wins over the given label. Without one, a bare number such as "95" gives way
// to the whole address, and a word such as "회사" stays.
test('a town is named by its town, never by a house number', () => {
  const address = '경기도 성남시 분당구 정자일로 95';
  expect(town('95', address).label).toBe(address);
  expect(town('회사', address).label).toBe('회사');
  expect(town('95', '경기도 성남시 분당구 정자동 95').label).toBe('정자동');
  expect(getShortRegionLabel(null)).toBe('');
});

test('a district is browsed as a whole, a town from its own point', () => {
  expect(buildNationwideDrillEntry({ sido: '경기', sigungu: '성남시' })).toEqual({
    label: '성남시',
    address: '경기도 성남시',
    regionMode: 'nationwide',
    coordinate: { latitude: 37.2752, longitude: 127.0095 },
  });
  expect(buildNationwideDrillEntry({ sido: '경기', sigungu: '성남시', emd: '정자동' })).toEqual({
    label: '정자동',
    address: '경기도 성남시 정자동',
    regionMode: 'town',
    coordinate: null,
  });
  // A blank province is trimmed to nothing, and without a province there is no entry.
  expect(buildNationwideDrillEntry({ sido: ' ' })).toBeNull();
});

// The second 정자동 replaces the first and moves to the front; 상현동, the oldest, drops out as the
// sixth.
test('the five newest regions are kept, each once', async () => {
  for (const name of ['상현동', '죽전동', '정자동', '서현동', '야탑동', '정자동', '판교동']) {
    await pushRecentRegion(town(name, `경기도 ${name}`));
  }
  const labels = async () => (await loadRecentRegions()).map(({ label }) => label);
  expect(await labels()).toEqual(['판교동', '정자동', '야탑동', '서현동', '죽전동']);
  // The address decides the label, so this is pushed as 서현동: that entry moves up, and 야탑동 keeps
  // its place.
  await pushRecentRegion(town('야탑동', '경기도 서현동'));
  expect(await labels()).toEqual(['서현동', '판교동', '정자동', '야탑동', '죽전동']);
});

test('regions that older versions stored are still read', async () => {
  // A bare string is read as an address, and a blank row is dropped. Latitude 91 is out of range,
  // which costs the entry its coordinate but not its place in the list.
  const stored = ['서울', '정자동', { label: '', address: ' ' }, { label: '회사', coordinate: { lat: 91, lng: 127 } }];
  entries.set(KEY, JSON.stringify(stored));
  expect(await loadRecentRegions()).toMatchObject([
    { label: '서울', address: '서울특별시', regionMode: 'nationwide' },
    { label: '정자동', regionMode: 'town', coordinate: null },
    { label: '회사', address: '회사', coordinate: null },
  ]);
  entries.set(KEY, '{damaged');
  expect(await loadRecentRegions()).toEqual([]);
});
