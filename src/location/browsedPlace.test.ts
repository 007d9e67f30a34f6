import { buildLocationChipMainLabel } from './browsedPlace';

const town = (address: string) => ({
  area: null,
  town: { address, coordinate: { latitude: 37.37, longitude: 127.11 } },
});

test.each([
  [town('서울특별시 강남구 역삼동 12'), '역삼동'],
  [town('경기도 성남시 분당구 정자동로 10'), '성남시 분당구'],
  [town('정자동'), '정자동'],
  [town(''), '현재 위치'],
  // The list then shows a place that the member never chose: the chip asks for one instead of naming theirs.
  [{ area: null, town: null }, '지도에서 위치 선택하기'],
  [{ ...town('정자동'), area: '부산광역시' }, '부산광역시'],
])('the chip of %j reads "%s"', (region, label) => expect(buildLocationChipMainLabel(region)).toBe(label));
