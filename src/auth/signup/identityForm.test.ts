/*
 * Pins down how a birth date is shaped while it is typed, when a mistake in a name or date is
 * told, and which fields a complete identity needs.
 */
import { birthProblem, isIdentityReady, maskBirthDate, nameProblem } from './identityForm';

test.each([
  ['19900101', '1990-01-01'],
  ['1990', '1990'],
  ['19901', '1990-1'],
  // A deleted digit takes its hyphen along.
  ['1990-', '1990'],
  ['1990-01-011', '1990-01-01'],
])('%s is shown as %s', (typed, shown) => expect(maskBirthDate(typed)).toBe(shown));

test('a mistake is named once it is one, and not while somebody is typing', () => {
  expect([nameProblem('한ㅅ', false), birthProblem('1990-1', false), nameProblem('', true)]).toEqual(['', '', '']);
  expect(nameProblem('한ㅅ', true)).toMatch('이름');
  expect(birthProblem('1990-1', true)).toMatch('생년월일');
  // These dates have their full length, so they are judged though the field has not been left:
  // there is no month 13 and no 30 February.
  expect(['1990-13-01', '1990-02-30', '1990-02-28'].map((date) => birthProblem(date, false) === '')).toEqual([
    false,
    false,
    true,
  ]);
});

test('nobody joins before they are 14', () => {
  // Half past midnight in Korea is still 28 February in UTC. Reckoned by the UTC date, somebody
  // born on 2013-03-01 would be refused on their 14th birthday.
  jest.useFakeTimers({ now: new Date('2027-03-01T00:30:00+09:00') });
  expect(['2013-03-02', '2013-03-01'].map((date) => birthProblem(date, false))).toEqual([
    expect.stringMatching('14세'),
    '',
  ]);
  jest.useRealTimers();
});

test('everything but the carrier is needed', () => {
  const form = {
    name: '한새롬',
    nationality: '내국인',
    birthDate: '1994-05-12',
    gender: '여성',
    mobileCarrier: '',
  } as const;
  expect(isIdentityReady(form)).toBe(true);
  for (const field of ['name', 'nationality', 'birthDate', 'gender']) {
    // The field stands beside the result so that a failure names it.
    expect([field, isIdentityReady({ ...form, [field]: '' })]).toEqual([field, false]);
  }
});
