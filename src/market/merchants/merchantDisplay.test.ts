import { exampleShop } from './exampleShop';
import {
  resolveMerchantBusinessHours,
  resolveMerchantDetailBenefitBlock,
  resolveMerchantDisplayKey,
} from './merchantDisplay';
import { distanceFromMember, formatTrustedMerchantDistance, nearnessFrom } from './merchantDistance';
import { inferSmallMerchantSubcategory } from './merchantSubcategory';

const unknownTrade = { industryMajorName: '', industryMiddleName: '', industryMinorName: '' };

test.each([
  [{ industryMinorName: '치킨', businessName: '모퉁이카페' }, 'chicken'],
  [{ industryMinorName: '미용실', businessName: '세븐헤어', canonicalCategory: 'health' }, 'beauty'],
  [{ industryMinorName: '약국', businessName: '정자약국', canonicalCategory: 'health' }, 'pharmacy'],
  [
    { industryMinorName: '건축 설계', businessName: '여백', canonicalCategory: 'professional_services' },
    'architecture',
  ],
  [{ ...unknownTrade, businessName: '명품의류수선', canonicalCategory: 'life' }, 'laundry'],
  [{ ...unknownTrade, businessName: 'GS 25 정자점', canonicalCategory: 'life' }, 'mart'],
  [{ ...unknownTrade, businessName: '다정한동물병원', canonicalCategory: 'pet' }, 'pet'],
  [{ ...unknownTrade, businessName: '커피 향 미용실', canonicalCategory: 'food' }, 'food'],
  [{ ...unknownTrade, businessName: '만물상회', canonicalCategory: 'construction_tools' }, 'construction'],
  [{ ...unknownTrade, businessName: '가나다', canonicalCategory: 'other' }, 'life'],
] as const)('%j looks like %s', (shop, key) => expect(resolveMerchantDisplayKey(exampleShop(shop))).toBe(key));

test('a shop shows what its record holds, and nothing made up', () => {
  expect(resolveMerchantBusinessHours(exampleShop({ openHour: '10:30' }))).toBe('');
  expect(resolveMerchantBusinessHours(exampleShop({ openHour: '10:30', closeHour: '21:00' }))).toBe('10:30 ~ 21:00');
  expect(resolveMerchantDetailBenefitBlock(exampleShop({})).mode).toBe('free');
  const partner = { isRegistered: true, hasLocalCurrency: true };
  expect(resolveMerchantDetailBenefitBlock(exampleShop(partner))).toMatchObject({
    benefits: ['🎁 지역화폐 결제 가능'],
  });
  expect(resolveMerchantDetailBenefitBlock(exampleShop({ isRegistered: true }))).toMatchObject({
    benefits: ['지금은 적립되는 포인트가 없어요.'],
  });
});

test.each([
  [850, 600, 900, '도보 10분 · 850m'],
  [1500, 1200, 900, '도보 20분 · 1.5km'],
  [2500, 1800, 800, '직선 800m'],
  [850, 0, 900, '직선 900m'],
  [null, null, 1250, '직선 1.3km'],
  [null, null, null, ''],
])('%s m in %s s, %s m through the air: "%s"', (routeDistanceM, routeDurationSec, airDistanceMeters, text) =>
  expect(formatTrustedMerchantDistance({ routeDistanceM, routeDurationSec, airDistanceMeters })).toBe(text),
);

test('a shop says how far it is from the member, or from where it was measured', () => {
  const [jeongja, seoul] = [
    { latitude: 37.3661, longitude: 127.1086 },
    { latitude: 37.5665, longitude: 126.978 },
  ];
  const shop = exampleShop({ ...jeongja, routeDistanceM: 73, routeDurationSec: 80 });
  const town = { isNationwide: false, label: '정자동', address: '', coordinate: jeongja, isStandIn: false };
  expect(distanceFromMember(shop, town, jeongja)).toBe('도보 2분 · 73m');
  expect(distanceFromMember(shop, town, seoul)).toBe('현재 위치에서 직선 25km');
  expect(distanceFromMember(shop, town, null)).toBe('정자동 중심에서 도보 2분 · 73m');
  expect(distanceFromMember(shop, { ...town, isStandIn: true }, null)).toBe('');
});

test('shops count as near from the member only in the town that they look at, and not from the next one', () => {
  const centre = { latitude: 37.3661, longitude: 127.1086 };
  const [inTown, nextTown] = [
    { latitude: 37.3701, longitude: 127.1086 },
    { latitude: 37.3783, longitude: 127.1145 },
  ];
  const seoul = { latitude: 37.5665, longitude: 126.978 };
  const address = '경기도 성남시 분당구 정자동';
  const town = { isNationwide: false, label: '정자동', address, coordinate: centre, isStandIn: false };
  const shops = [exampleShop(centre), exampleShop(inTown), exampleShop({ ...nextTown, legalDongName: '수내동' })];
  expect([centre, inTown, nextTown, seoul, null].map((member) => nearnessFrom(member, town, shops))).toEqual([
    null,
    inTown,
    null,
    null,
    null,
  ]);
});

test.each([
  [{ industryMinorName: '한식' }, '한식'],
  [{ businessCategoryLabel: '맛집', businessName: '순대 한 그릇' }, '국밥/탕'],
  [{ businessName: '가나다' }, '업종 확인 필요'],
])('%j is a case of %s', (record, label) => expect(inferSmallMerchantSubcategory(record, 'food')).toBe(label));
