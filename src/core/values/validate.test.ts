import {
  checkValidExtension,
  formattedKakaoDate,
  formattedKakaoGender,
  isSignupPassword,
  isValidBirth,
  isValidEmail,
  isValidName,
  isValidPassword,
  isValidPhone,
  isValidPhoneAuth,
} from './validate';

const cases: [(text: string) => boolean, valid: string[], invalid: string[]][] = [
  [isValidName, ['김하', '남궁민수'], ['', '김', '김 하', 'Kim', '김하a']],
  [isValidBirth, ['1999-12-31', '2000-02-29'], ['2001-02-31', '2100-01-01', '1999-00-10', '1999-1-01', '19990101']],
  [isValidPhone, ['010-1234-5678', '010-12345678', '01612345678'], ['012-1234-5678', '010-123-4567', '010 1234 5678']],
  [isValidPhoneAuth, ['012345'], ['12345', '1234567', '12345a']],
  [isValidEmail, ['kim.ha@shop.co.kr'], ['a', 'kim@shop', 'kim@shop.kr 님']],
  [isSignupPassword, ['abcdefg1', 'abcdefgh-1234567'], ['abcdef1', 'abcdefgh', '12345678']],
  [
    isValidPassword,
    ['quillora-2027!', 'a1\\가나다라마'],
    ['a1!', 'abcdefg1', '12345678!', 'Abcdefgh!', 'abcdefgh-1234567'],
  ],
  [
    checkValidExtension,
    ['photo.JPG', 'a.png?b=1', 'cache.v2/abc.jpeg'],
    ['photo.gif', 'photo.heic', 'photo', 'x.jpg.exe'],
  ],
];

test.each(cases)('%p', (check, valid, invalid) => {
  expect(valid.filter((text) => !check(text))).toEqual([]);
  expect(invalid.filter(check)).toEqual([]);
});

test('a Kakao profile names the gender in any case, and an unknown one is left open', () => {
  expect(['MALE', 'male', 'Female', 'other', ''].map(formattedKakaoGender)).toEqual(['남성', '남성', '여성', '', '']);
  expect(formattedKakaoDate('0315')).toBe('03-15');
});
