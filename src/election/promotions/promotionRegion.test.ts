/*
 * Checks which districts count as the member's own, across short and old province names, cities
 * with several districts and constituencies that join districts.
 */
import { getElectionVisibilityLabel } from './promotionRegion';

test.each([
  ['서울특별시 중구', '서울특별시', '중구', true],
  ['서울특별시 중구', '서울', '중구성동구갑', true],
  ['서울특별시 중구', '서울특별시', '중랑구', false],
  ['대구광역시 서구', '대구광역시', '달서구', false],
  ['부산광역시 중구', '서울특별시', '중구', false],
  ['경기도 성남시', '경기도', '성남시 분당구', true],
  ['경기도 성남시', '경기도', '', true],
  ['경기도 성남시 분당구', '경기도', '성남시라선거구', true],
  ['경기도 수원시 팔달구', '경기도', '성남시라선거구', false],
  ['경기도 성남시 분당구', '경기도', '성남시', true],
  ['경기도 성남시 분당구', '경기', '성남시분당구갑', true],
  ['경기도 성남시 분당구', '경기도', '성남시 수정구', false],
  ['충청남도 천안시', '충남', '천안시', true],
  ['충청남도 천안시', '충청북도', '', false],
  ['전북특별자치도 전주시', '전라북도', '', true],
  ['세종특별자치시 세종시', '세종', '', true],
])('who lives in %s votes in %s %s: %s', (home, sdName, sggName, isOwn) => {
  // The first word is the province and the rest the district: 경기도 성남시 분당구 gives 경기도 and 성남시 분당구.
  const [province = '', ...district] = home.split(' ');
  const row = { election_meta: { sgTypecode: '4', sdName, sggName } };
  const label = getElectionVisibilityLabel(row, { sdName: province, sggName: district.join(' '), emdName: '' });
  expect(label === '내 동네 후보').toBe(isOwn);
});
