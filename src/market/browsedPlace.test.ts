import { NO_PLACE_LABEL } from '@/location/address';
import { buildLocationChipMainLabel } from './browsedPlace';

test.each([
  ['서울특별시 강남구 역삼동 12', '역삼동'],
  ['경기도 성남시 분당구 정자동로 10', '성남시 분당구'],
  ['정자동', '정자동'],
  ['현재 위치', '현재 위치'],
  ['', '현재 위치'],
  // The list then shows a place that the member never chose: the chip asks for one instead of naming theirs.
  [NO_PLACE_LABEL, NO_PLACE_LABEL],
])('in the town of "%s" the chip reads "%s"', (adress, label) =>
  expect(buildLocationChipMainLabel(false, adress)).toBe(label),
);

test.each([
  ['부산광역시', '부산광역시'],
  ['', '전국'],
  [NO_PLACE_LABEL, '전국'],
])('across the country, with "%s" chosen, it reads "%s"', (adress, label) =>
  expect(buildLocationChipMainLabel(true, adress)).toBe(label),
);
