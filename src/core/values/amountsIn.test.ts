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
