import { amountsIn } from './amountsIn';

test.each([
  ['소금빵 2천5백입니다', [2500]],
  ['소금빵 2천5백씩', [2500]],
  ['아메리카노 2천5백냥', [2500]],
  ['만5천입니다', [15_000]],
  // A number that is no price tells none with its first part, either.
  ['2천5백명이 찾은 빵', []],
  ['1만 2천5백보 걷기', []],
])('"%s" names %j won, read whole or not at all', (text, figures) =>
  expect(amountsIn(text).map(({ figure }) => figure)).toEqual(figures),
);

test.each([
  ['우유식빵 5500→4400', ['former', 'open']],
  ['우유식빵 5500', ['either']],
])('in "%s", what follows an arrow is paid', (text, roles) =>
  expect(amountsIn(text).map(({ role }) => role)).toEqual(roles),
);

test.each([
  ['소금빵 2.500원', ['open'], [2500]],
  ['앙버터 4천원까지 해드릴게요', ['about'], [4000]],
  ['앙버터 4천원~', ['about'], [4000]],
  ['5만원 이하 구매', ['beside'], [50_000]],
  ['10만원까지 무료 보장', ['beside'], [100_000]],
  ['젤네일 예약금 만원', ['beside'], [10_000]],
  ['합격률 95%', ['beside'], [95]],
  ['할인율 10%', ['rate'], [10]],
  // Their owner is asked.
  ['소금빵 2,5천원', ['either'], [2500]],
  ['우유식빵 4.9', ['either'], [4900]],
])('"%s" names %j of %j', (text, roles, figures) => {
  const said = amountsIn(text);
  expect([said.map(({ role }) => role), said.map(({ figure }) => figure)]).toEqual([roles, figures]);
});
