/*
 * Tests what counts as a house number, a private door or a named town, setting texts that must
 * pass beside near misses. Filtering a whole list shows in a failure which entries were judged
 * wrongly.
 */
import { isInOneTown, leadsHome, namesHouse, splitAddress } from './koreanAddress';

test('an address leads to a door only with the number of its house', () => {
  const whole = [
    '정자일로 95',
    '세종대로110',
    '느티로 51번길9',
    '종로 33길 15',
    '종로3가 15',
    '정자동178-1',
    '봉성리 산 12-3',
  ];
  // The 51 in 느티로51번길 and the 33 in 종로 33길 belong to the street's name, and 3층 is a floor.
  const half = [
    '정자동',
    '정자1동',
    '정자일로',
    '느티로51번길',
    '종로 33길',
    '종로3가',
    '성남대로 3층',
    '정자역 5번 출구',
  ];
  expect(whole.filter(namesHouse)).toEqual(whole);
  expect(half.filter(namesHouse)).toEqual([]);
});

test('people meet in many places, but never at a door', () => {
  const doors = [
    '느티마을 305동 1202호',
    '느티마을 305-1202',
    '305동 1202',
    'A동 302',
    '502호 앞',
    '정자로 5',
    '정자동 178-1',
  ];
  const places = [
    ...['정자동 3단지 놀이터', '정자역 4번 출구', '2호선 강남역 앞', '느티마을 305동 앞 벤치', '정자1동 3번 출구'],
    ...['스타벅스 정자 2호점', '정자동 24시 카페', '문의 010-1234-5678'],
  ];
  expect(doors.filter(leadsHome)).toEqual(doors);
  expect(places.filter(leadsHome)).toEqual([]);
});

// Brackets alone leave no detail, so the typed address stays whole. In 정자동 3층 no place is found,
// and everything goes to `road`.
test.each([
  ['성남시 분당구 정자일로 45 1층', '성남시 분당구 정자일로 45', '1층'],
  [
    '경기도 성남시 분당구 정자동 정자일로 95, 정자빌딩 3층 301호',
    '경기도 성남시 분당구 정자동 정자일로 95',
    '정자빌딩 3층 301호',
  ],
  ['서울특별시 중구 세종대로 110', '서울특별시 중구 세종대로 110', ''],
  ['경기도 성남시 분당구 정자로 5 (정자동)', '경기도 성남시 분당구 정자로 5 (정자동)', ''],
  ['정자동 3층', '정자동 3층', ''],
])('"%s" stands at "%s", and there "%s"', (address, road, detail) =>
  expect(splitAddress(address)).toEqual({ road, detail }),
);

// 서울 settles the town even without a district. 중구 begins with no region, so there the answer rests
// on `placesAbove`.
test.each([
  ['서울 강남구 역삼동 테헤란로 123', true],
  ['서울 역삼동 테헤란로 123', true],
  ['성남시 분당구 정자동 정자일로 95', true],
  ['포항 대잠동 포스코대로 10', true],
  ['역삼동 테헤란로 123', false],
  ['중구 을지로동 을지로 12', false],
])('"%s" says which town it is in: %s', (address, isTold) => expect(isInOneTown(address)).toBe(isTold));
