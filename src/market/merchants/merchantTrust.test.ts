/*
 * Checks which records are accepted as shops, and with what place, distance and category. One
 * complete record and one bare record serve as patterns; the tables change a field or two at a
 * time, so a result can be traced to that change. The complete one goes through the strict check,
 * which names its reason for refusing, the bare one through the lenient check, which answers null.
 */
import { placeOfUnproven, validateTrustedMerchantContract } from './merchantTrust';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
const area = { origin: JEONGJA, radiusKm: 3 };
/** 1,112 m north of the station. */
const record = {
  source: 'semas_api',
  sourceBusinessId: 'MA0101',
  businessName: '정자백반',
  roadAddress: '경기도 성남시 분당구 정자일로 1',
  canonicalCategory: ' FOOD ',
  industryMajorCode: 'I2',
  industryMajorName: '음식',
  industryMiddleCode: 'I201',
  industryMiddleName: '한식',
  industryMinorCode: 'I20101',
  industryMinorName: '백반/한정식',
  sourceUpdatedAt: '2016-06-30',
  sourceName: '상가(상권)정보',
  latitude: 37.3761,
  longitude: 127.1086,
  airDistanceMeters: 1112,
};

test('a complete record is trusted, and measured here', () => {
  // The reported 1150 m is 38 m off, within both 100 m and 15 percent of 1112, so it passes; the
  // answer still holds the measured 1112.
  expect(validateTrustedMerchantContract({ ...record, airDistanceMeters: 1150 }, area)).toEqual({
    coordinate: { latitude: 37.3761, longitude: 127.1086 },
    airDistanceMeters: 1112,
    canonicalCategory: 'food',
  });
});

// The first failing check gives the reason. For OUT_OF_RADIUS the reported 3013 m agrees with the
// measurement, so the radius of 3000 m alone refuses the record.
test.each([
  [{ roadAddress: ' ' }, 'MISSING_TRUST_FIELDS'],
  [{ canonicalCategory: 'space_travel' }, 'MISSING_TRUST_FIELDS'],
  [{ sourceUpdatedAt: '2025-13-01' }, 'INVALID_UPDATED_AT'],
  [{ source: 'menu_FIXTURE_7' }, 'SYNTHETIC_SOURCE'],
  [{ isSynthetic: true }, 'SYNTHETIC_SOURCE'],
  [{ source: 'partner_upload' }, 'UNKNOWN_SOURCE'],
  [{ source: undefined }, 'UNKNOWN_SOURCE'],
  [{ latitude: 0, longitude: 0 }, 'MISSING_COORD'],
  [{ latitude: 37.3932, airDistanceMeters: 3013 }, 'OUT_OF_RADIUS'],
  [{ airDistanceMeters: undefined }, 'MISSING_AIR_DISTANCE'],
  [{ airDistanceMeters: 1000 }, 'DISTANCE_INVALID'], // 112 m apart
  [{ latitude: 37.36655, airDistanceMeters: 58 }, 'DISTANCE_INVALID'], // 8 m of 50 are 16 percent
  [{ distanceKm: 1 }, 'DISTANCE_INVALID'],
])('a record with %j fails: %s', (change, reason) =>
  expect(validateTrustedMerchantContract({ ...record, ...change }, area)).toBe(reason),
);

test('a metre of rounding hides no shop from the member who stands before it', () => {
  // Measured, the distance is 0, and 15 percent of that allows nothing; only the fixed metre lets
  // the reported 1 through.
  const here = { ...record, ...JEONGJA, airDistanceMeters: 1 };
  expect(validateTrustedMerchantContract(here, area)).toMatchObject({ airDistanceMeters: 0 });
});

test('in a search of the whole country no shop is too far, and the way is told where it can be', () => {
  // Without a radius the reported distance isn't even read, so it may be missing.
  const busan = { ...record, latitude: 35.1631, longitude: 129.1636, airDistanceMeters: undefined };
  const metresFrom = (origin: typeof JEONGJA | null) =>
    validateTrustedMerchantContract(busan, { origin, radiusKm: null });
  expect(metresFrom(null)).toMatchObject({ airDistanceMeters: null });
  expect(metresFrom(JEONGJA)).toMatchObject({ airDistanceMeters: 306496 });
});

test('the category is read by whichever of its keys is known', () => {
  // An unknown value under the first key doesn't end the search; the next known one counts.
  const older = { ...record, canonicalCategory: 'space_travel', categoryKey: 'food_beverage' };
  expect(validateTrustedMerchantContract(older, area)).toMatchObject({ canonicalCategory: 'food' });
});

/**
 * Other field names, coordinates as text, and neither category nor distance: the category has to
 * come from the trade's name.
 */
const bare = {
  ...{ shopSource: 'SEMAS_API', bizesNm: '정자백반', rdnmAdr: '경기도 성남시 분당구 정자일로 1' },
  ...{ indsSclsNm: '백반/한정식', lat: '37.3761', lon: '127.1086' },
};

// The distance is measured but compared with nothing. At latitude 37.3932 it is 3013 m, beyond the
// radius, hence null.
test.each([
  [{}, { coordinate: { latitude: 37.3761, longitude: 127.1086 }, airDistanceMeters: 1112, canonicalCategory: 'food' }],
  [{ isSynthetic: 1 }, null],
  [{ shopSource: 'partner_upload' }, null],
  [{ bizesNm: ' ' }, null],
  [{ lat: null }, null],
  [{ lat: 37.3932 }, null],
])('a record that proves nothing of itself, with %j, can stand in as %j', (change, place) =>
  expect(placeOfUnproven({ ...bare, ...change }, area)).toEqual(place),
);
