/*
 * Checks how a region is worked out from an address or a point, and how rows are sorted by
 * closeness to it. No case has a point without an address while logged in, so no lookup is awaited
 * from the network.
 */
import { type RegionScope, resolveRegionScope, sortByRegionAffinity } from './regionScope';

const YEOKSAM = '서울특별시 강남구 역삼동';

// "서울" is no full province name, so the second label begins with the district.
test.each([
  [{ address: `${YEOKSAM} 1` }, '서울특별시 > 강남구 > 역삼동'],
  [{ address: ' 서울  강남구 역삼동 ' }, '강남구 > 역삼동'],
  [{ fallbackAddress: '서울특별시 종로구 종로1가 1' }, '서울특별시 > 종로구'],
  [{ mode: 'nationwide' }, '전국'],
  [{}, ''],
])('%j is the region "%s"', async (known, label) => expect((await resolveRegionScope(known)).regionLabel).toBe(label));

test('a point out of this world gives way to the next one', async () => {
  const scope = await resolveRegionScope({
    coordinate: { latitude: 95, longitude: 127 },
    fallbackCoordinate: { lat: '37.5', lng: '127' },
  });
  expect(scope).toMatchObject({ latitude: 37.5, longitude: 127, coordinate: { latitude: 37.5 }, address: '' });
});

describe('rows by region', () => {
  let scope: RegionScope;
  beforeAll(async () => {
    scope = await resolveRegionScope({ address: YEOKSAM });
  });
  // Rows are named by their index unless they bring a name, so the result reads as the old
  // positions in their new order.
  const order = (rows: object[], by: RegionScope | null = scope) =>
    sortByRegionAffinity(
      rows.map((row, index) => ({ name: String(index), ...row })),
      by,
    )
      .map(({ name }) => name)
      .join(' ');

  test('the closer the region, the earlier', () => {
    // The scores are 0, 20, 90, 30, 100 and 0: town 40, district 30, province 20, the whole key
    // 10. Rows 0 and 5 tie and fall back to their names.
    const rows = [
      { region: '부산광역시' },
      { address: '서울 마포구' },
      { address: YEOKSAM },
      { region: '강남구' },
      { region: '서울특별시 > 강남구 > 역삼동' },
      {},
    ];
    expect(order(rows)).toBe('4 2 3 1 0 5');
    expect(order(rows, null)).toBe('0 1 2 3 4 5');
  });

  test('among equals the nearest, the newest, then the title', () => {
    expect(order([{ distance: 900 }, { distanceKm: '300' }])).toBe('1 0');
    // Distances count only when both rows have one; here the second has none, so the newer date
    // decides.
    expect(order([{ distance: 300, createdAt: '2027-01-01' }, { createdAt: '2027-01-02' }])).toBe('1 0');
    expect(order([{ name: '하늘' }, { name: '바다' }])).toBe('바다 하늘');
  });
});
