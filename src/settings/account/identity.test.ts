/*
 * Pins down how birthdays and genders of many spellings are shown, and which source wins when an
 * identity is put together.
 */
import { formatIdentityBirthDate, formatIdentityGender, identityOf, missingInProfile } from './identity';

// Only eight digits in groups of 4, 2 and 2 are rewritten. 1990/1/1 and 900101 don't fit and stay
// as they are, while 0 counts as no value.
test.each([
  ['19900101', '1990-01-01'],
  [19900101, '1990-01-01'],
  ['1990.01-01', '1990-01-01'],
  ['1990-01-01T09:00:00Z', '1990-01-01'],
  ['1990/1/1', '1990/1/1'],
  ['900101', '900101'],
  [0, ''],
  ['  ', ''],
])('%j is the birthday %j', (value, shown) => expect(formatIdentityBirthDate(value)).toBe(shown));

test.each([
  [' Male ', '남자'],
  [1, '남자'],
  ['WOMAN', '여자'],
  ['4', '여자'],
  ['Other', 'Other'],
  [null, ''],
])('%j is the gender %j', (value, shown) => expect(formatIdentityGender(value)).toBe(shown));

test('what the phone has kept fills the gaps, and nothing that is stored is written over', () => {
  const profile = { ownerName: '빵집 주인', phone: '01099990000', identityProfile: { gender: 'F' } };
  const login = { phoneLoginId: '01010000001', loginId: '01010000001', mb_birth_date: '1994-05-12' };
  const identity = identityOf({ ownerName: '김하늘', phone: '', email: '1@quillora.invalid' }, profile, login);
  expect(identity).toMatchObject({ ownerName: '김하늘', phone: '01099990000', birthDate: '1994-05-12', gender: 'F' });
  // The gender counts as missing although the profile has it, because it lies nested in
  // identityProfile and not in the profile itself.
  expect(missingInProfile(profile, { ...identity, email: '' })).toEqual({ birthDate: '1994-05-12', gender: 'F' });
});
