import { warningOf } from './withdrawal';

test.each([
  [1000, 50_000, /^남은 포인트 1,000 P, 남은 광고 잔액 50,000원도 사라지며/],
  [0, 50_000, /^남은 광고 잔액 50,000원도/],
  [0, null, /^남은 광고 잔액도/],
  [0, 0, /^탈퇴하면/],
])('who leaves with %i points and %s won of advertising reads what goes', (points, prepaid, text) =>
  expect(warningOf(points, prepaid)).toMatch(text),
);
