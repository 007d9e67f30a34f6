/*
 * Town names alone must give false; a road, a house number, a landmark or even an empty address
 * gives true.
 */
import { hasShopToVisit } from './shopToVisit';

test.each([
  [false, ['분당구 정자동', '경기도 성남시 분당구', '종로구 종로3가', '강남구 역삼1동', '양평군 서종면 문호리']],
  [
    true,
    [
      '분당구 정자일로 95',
      '정자동 178-1',
      '정자일로 95 관리동',
      '판교 현대백화점 지하',
      '정자역 2번 출구',
      '정자동 카페거리',
      '',
    ],
  ],
])('there is a shop to visit: %s', (isShop, addresses) =>
  expect(addresses.filter((address) => hasShopToVisit(address) !== isShop)).toEqual([]),
);
