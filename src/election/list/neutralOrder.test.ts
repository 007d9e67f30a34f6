/*
 * Checks the order of candidates by region, race, ballot number and name, and that the
 * commission's record leads among equals.
 */
import { inNeutralOrder } from './neutralOrder';

/**
 * Without a giho the candidate has no ballot number and sorts behind those who do.
 */
const row = (candidateName: string, region: string, sgTypecode: string, giho?: number, approvedAt = '2026-01-01') => ({
  approvedAt,
  election_meta: { candidateName, region, sgTypecode, giho },
});

/**
 * The first row has the latest approval, which must not move it forward.
 */
const rows = [
  row('하나', '서울특별시 강남구', '6', 1, '2026-05-30'),
  row('도가람', '경기도 성남시', '4', 2),
  row('나래', '경기도 성남시', '4'),
  row('가온', '경기도 성남시', '6', 1),
  row('한누리', '경기도 성남시', '4', 1),
  row('다온', '경기도 성남시', '4'),
];

test('of the same candidate the commission’s record comes before what they have registered', () => {
  const own = row('한누리', '경기도 성남시', '4', 1);
  const official = { ...own, rm_submit_source: 'nec_api' };
  expect(inNeutralOrder([own, official], '')).toEqual([official, own]);
});

// Without an address, race 4 gives numbers 1 and 2, then the unnumbered by name; race 6 follows,
// where both have number 1 and 가온 precedes 하나.
test.each([
  ['경기도 성남시 분당구 정자동', ['한누리', '도가람', '나래', '다온', '가온', '하나']],
  ['서울특별시 강남구 역삼동', ['하나', '한누리', '도가람', '나래', '다온', '가온']],
  ['', ['한누리', '도가람', '나래', '다온', '가온', '하나']],
])('voters of "%s" read of their own candidates first, in the order of the ballot', (address, names) =>
  expect(
    inNeutralOrder(rows, address).map(
      ({ election_meta }) => (election_meta as { candidateName: string }).candidateName,
    ),
  ).toEqual(names),
);
