/*
 * Pins down how Korean addresses are split, matched with a region and shortened for display, with
 * tables of an input and what each function makes of it. The strict split and the tolerant
 * registration parser run on the same inputs, so their differences stand side by side.
 */
import {
  buildEventAddRegionPayload,
  extractDongLabel,
  extractLbsNeighborhoodName,
  extractTownDisplayParts,
  isInRegion,
  parseSdSggEmdFromKoreanAddress,
  sanitizeRewardMarketAddressBody,
} from './address';

// Columns: the address, its strict split, its town, its province and district for registration.
// "서울 강남구 역삼동" has no strict parts, since that pattern wants the province in full, yet it
// registers as 서울특별시/강남구.
test.each([
  ['서울특별시 강남구 역삼동 123', '서울특별시/강남구/역삼동', '역삼동', '서울특별시/강남구'],
  ['경기도 성남시 분당구 정자동 178-1', '경기도/성남시/분당구 정자동', '정자동', '경기도/성남시 분당구'],
  ['서울특별시 강남구 테헤란로 1 (역삼동)', '서울특별시/강남구/', '', '서울특별시/강남구'],
  ['세종특별자치시 한누리대로 1', '//', '', '세종특별자치시/세종시'],
  ['서울 강남구 역삼동', '//', '역삼동', '서울특별시/강남구'],
  ['서울특별시강남구 역삼동', '//', '역삼동', '서울특별시/강남구'],
  ['대한민국 경기도 성남시 분당구', '대한민국 경기도/성남시/', '', '경기도/성남시 분당구'],
  ['강원도 춘천시 효자동', '강원도/춘천시/효자동', '효자동', '강원특별자치도/춘천시'],
  ['전라남도 여수시 돌산읍 우두리 1', '전라남도/여수시/돌산읍', '우두리', '전라남도/여수시'],
  ['서울특별시 종로구 종로1가 1', '서울특별시/종로구/', '', '서울특별시/종로구'],
  ['역삼동', '//', '역삼동', '/'],
  ['', '//', '', '/'],
])('reads "%s"', (address, split, town, registered) => {
  // Joins the parts in the order in which the parser's object lists them, so reordering its fields
  // breaks this; no parts at all give "//".
  expect(Object.values(parseSdSggEmdFromKoreanAddress(address)).join('/')).toBe(split);
  expect(extractDongLabel(address)).toBe(town);
  const { sido, sigungu } = buildEventAddRegionPayload(address, null);
  expect(`${sido}/${sigungu}`).toBe(registered);
});

// Every place of the region must be among those of the address. 광주시 is the metropolis only where a
// district follows, as in "광주시 북구".
test.each([
  ['성남시 분당구 정자일로 95', '경기도 성남시', true],
  ['분당구 정자일로 35', '경기도 성남시', true],
  ['성남 분당구 정자일로 35', '경기도', true],
  ['성남시분당구 정자일로 95', '경기도 성남시', true],
  ['경기 광주 경안로 1', '경기도 광주시', true],
  ['경북 포항 남구 포스코대로 10', '경상북도 포항시', true],
  ['서울시 테헤란로 1', '서울특별시', true],
  ['강원도 춘천시 효자동', '강원특별자치도 춘천시', true],
  ['세종시 한누리대로 1', '세종특별자치시 세종시', true],
  ['광주시 송정동 1', '경기도 광주시', true],
  ['광주시 북구 용봉로 1', '광주광역시 북구', true],
  // Several cities have one, and none of them is more likely.
  ['중구 중앙로 1', '서울특별시', false],
  ['고성군 간성읍 1', '강원특별자치도', false],
  ['정자일로 95', '경기도', false],
])('whether "%s" lies in "%s"', (address, region, isWithin) => expect(isInRegion(address, region)).toBe(isWithin));

// The pattern needs a Hangul letter before the final 동, which "101동" lacks.
test('the number of a building is no town', () =>
  expect(extractDongLabel('경기도 성남시 분당구 정자동 178-1 101동')).toBe('정자동'));

test.each([
  ['경기도 성남시 분당구 정자동 178-1', '정자동', '성남시 분당구'],
  ['경기도 성남시 분당구 정자일로 95', '', '성남시 분당구'],
  ['경기도 성남시 분당구 정자일로', '', '성남시 분당구'],
  ['정자동', '정자동', '정자동'],
  ['서울특별시', '', '서울특별시'],
])('shows "%s" as "%s" in "%s"', (full, dong, secondary) =>
  expect(extractTownDisplayParts(full)).toEqual({ dong, secondary, full }),
);

test.each([
  [' 경기도 성남시 ', '경기도 성남시'],
  ['주소를 불러오지 못했습니다. 주소 검색을 이용해주세요.', '현재 위치'],
  ['위치를 설정해 주세요.', '지도에서 위치 선택하기'],
  ['', '지도에서 위치 선택하기'],
])('"%s" is kept as "%s"', (stored, address) => expect(sanitizeRewardMarketAddressBody(stored)).toBe(address));

test.each([
  ['경기도 성남시 분당구 정자동 178-1', '분당구 정자동'],
  ['역삼동', '역삼동'],
  ['서울특별시', '내 동네'],
  ['현재 위치', '내 동네'],
  ['', '내 동네'],
])('"%s" is called "%s"', (address, name) => {
  expect(extractLbsNeighborhoodName(address)).toBe(name);
  // A known town wins over whatever the address says, even an empty one.
  expect(extractLbsNeighborhoodName(address, { emdName: '역삼1동' })).toBe('역삼1동');
});
