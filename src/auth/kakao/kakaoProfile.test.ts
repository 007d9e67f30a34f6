/*
 * Checks that nested, camel-cased and flat answers from Kakao all end in the same flat profile,
 * and that consent is asked for by strict flags only. The cases reuse one `account` and compare
 * with `SAEROM`, so an override shows just what that case changes.
 */
import type { Row } from '@/core/values/read';
import { getKakaoAdditionalConsentScopes, normalizeKakaoProfile } from './kakaoProfile';

/**
 * The country code gives way to a 0: "+82 10-2000-0007" is expected as "01020000007".
 */
const account = {
  email: 'saerom@example.com',
  phone_number: '+82 10-2000-0007',
  gender: 'female',
  birthyear: '1994',
  birthday: '0512',
  profile: { nickname: '새롬이' },
};
const SAEROM = {
  id: '7',
  email: 'saerom@example.com',
  name: '새롬이',
  gender: 'female',
  birthyear: '1994',
  birthday: '0512',
  phoneNumber: '01020000007',
};

test.each<[string, Row, object]>([
  ['a nested account', { id: 7, kakao_account: account }, SAEROM],
  ['an account in the other spelling', { id: 7, kakaoAccount: account }, SAEROM],
  ['flat fields', { kakaoId: 7, ...account, name: '한새롬' }, { ...SAEROM, name: '한새롬' }],
  [
    'the real name before a nickname',
    { id: 7, kakao_account: { ...account, name: '한새롬' }, properties: { nickname: '롬' } },
    { ...SAEROM, name: '한새롬' },
  ],
  ['nothing', {}, { id: '', email: '', name: '', gender: '', birthyear: '', birthday: '', phoneNumber: '' }],
])('a profile is read from %s', (_where, me, expected) => expect(normalizeKakaoProfile(me)).toEqual(expected));

test('the member is asked for what Kakao keeps back, and for nothing else', () => {
  // `gender` is left out because its flag is 1 and not true. The result follows the order of the
  // scopes, not that of these keys.
  const me = { kakao_account: { birthdayNeedsAgreement: true, name_needs_agreement: true, gender_needs_agreement: 1 } };
  expect(getKakaoAdditionalConsentScopes(me)).toEqual(['name', 'birthday']);
  expect(getKakaoAdditionalConsentScopes({ genderNeedsAgreement: true })).toEqual(['gender']);
});
