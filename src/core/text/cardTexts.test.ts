/*
 * Feeds lines as they stand on business cards to the finders of telephone numbers, mail and web
 * addresses, registration numbers and places. Each finder gets the whole text, so the rows mix in
 * what it must pass over, such as fax and account numbers or a person's name.
 */
import { extractBizNumberFromText } from './businessNumber';
import { findAddresses, isAddressLikeText } from './koreanAddress';
import {
  extractBrandFromDomain,
  extractBrandFromEmail,
  extractEmailFromText,
  extractHomepageFromText,
} from './mailAndWeb';
import { splitPhoneNumbers } from './phoneNumbers';

test.each([
  ['TEL 02)555-1234  FAX 02)555-1235\nM. 010.1234.5678', '01012345678', '025551234'],
  ['팩스 031-123-9999 전화 031-123-4567', '', '0311234567'],
  ['팩스번호 02-555-1235\n팩 스 : 02-555-1236\nFax No. 02-555-1237\nTel 02-555-1234', '', '025551234'],
  ['+82 (0)10 1234 5678 / +82-2-3456-7890', '01012345678', '0234567890'],
  ['T 070 4567 8901\nH 01198765432', '01198765432', '07045678901'],
  ['사업자등록번호 120-81-01234 계좌 110-123-456789', '', ''],
])('%j can be called', (text, mobile, landline) => expect(splitPhoneNumbers(text)).toEqual({ mobile, landline }));

test('a number that is known already comes before the one on the card', () => {
  expect(splitPhoneNumbers('010-1111-2222', '', 'M 010-3333-4444').mobile).toBe('01011112222');
});

test.each([
  [
    'hana@hana-bakery.co.kr www.hana-bakery.co.kr/shop',
    'hana@hana-bakery.co.kr',
    'www.hana-bakery.co.kr/shop',
    'HANA-BAKERY',
  ],
  ['E. hana @ naver . com\ninstagram.com/hana_bakery', 'hana@naver.com', 'instagram.com/hana_bakery', ''],
  ['Hana Co.Ltd, https://hana.kr.', '', 'hana.kr', 'HANA'],
  ['sales@hana.com. Tel 02', 'sales@hana.com', '', ''],
])('%j can be written to and visited', (text, mail, page, brand) => {
  expect([extractEmailFromText(text), extractHomepageFromText(text)]).toEqual([mail, page]);
  expect(extractBrandFromDomain(page)).toBe(brand);
});

// A mail service counts at any label of the host: 'mail' is no service by itself, but 'naver'
// behind it empties the brand.
test('a mail address at a firm names the firm, one at a mail service nobody', () => {
  expect(['kim@mail.naver.com', 'kim@hana.co.kr'].map(extractBrandFromEmail)).toEqual(['', 'HANA']);
});

// In the third row the bare 번호 is no label, so the unlabelled pattern decides: 01012345678 begins
// with 0 and can't be entered at its second digit. In the last row 678901 is one digit too long
// for the final group of five.
test.each([
  ['사업자 등록번호 : 123 45 67890', '123-45-67890'],
  ['BUSINESS REG. NO. 123.45.67890', '123-45-67890'],
  ['대표 01012345678 번호 1234567890', '123-45-67890'],
  ['대표 010-1234-5678, 0212345678, 계좌 123-45-678901', ''],
])('%j holds the registration number %j', (text, number) => expect(extractBizNumberFromText(text)).toBe(number));

// An address may run over a line break, which becomes one blank, but the detail ends with its
// line. A quarter in brackets is dropped from the detail, while a telephone number on the same
// line stays in it.
test.each([
  ['06234 서울특별시 강남구 테헤란로 123, 4층 401호', '서울 강남구 테헤란로 123', '4층 401호'],
  [
    '김하나 대표 경기도 성남시 분당구 판교역로 10번길 5-3 (백현동) 하나빌딩',
    '경기도 성남시 분당구 판교역로 10번길 5-3',
    '하나빌딩',
  ],
  ['(주)하나\n부산광역시 해운대구\n센텀중앙로 97', '부산 해운대구 센텀중앙로 97', ''],
  ['서울 마포구 서교동 395-12 1층', '서울 마포구 서교동 395-12', '1층'],
  ['서울 강남구 역삼동 테헤란로 123, 4층', '서울 강남구 역삼동 테헤란로 123', '4층'],
  ['성남시 분당구 정자동 정자일로 95', '성남시 분당구 정자동 정자일로 95', ''],
  ['대표 홍길동 테헤란로14길 5', '테헤란로14길 5', ''],
  ['달빛식당 포항 남구 포스코대로 10 2층', '포항 남구 포스코대로 10', '2층'],
  ['창원시마산합포구 해안대로 5', '창원시마산합포구 해안대로 5', ''],
  ['전남 담양군 담양읍 죽녹원로 119 02-555-1234', '전남 담양군 담양읍 죽녹원로 119', '02-555-1234'],
])('%j leads to a place', (text, road, detail) => expect(findAddresses(text)).toEqual([{ road, detail }]));

test('an address that stands twice is one', () => {
  // Both spellings shorten to "서울 중구 을지로 12", the key under which an address is kept once.
  expect(findAddresses('서울특별시 중구 을지로 12 서울 중구 을지로 12')).toHaveLength(1);
  // A house number must stand on the street's line and can't begin with 0.
  expect(findAddresses('테헤란로\n02-555-1234')).toEqual([]);
});

// A counting word rules a number out, and 24시 can't pass as 2 either, since no digit may follow.
// 1977 does match as a lot, but 포차 after it marks a name.
test.each([
  '서울식당',
  '하나스시',
  '부산어묵',
  '종로3가 떡볶이',
  '강남구 대표 맛집',
  '길 24시',
  '정자동 24시 해장국',
  '신림동 1977 포차',
  '대구 동인동 3대 찜갈비',
  '서울 명동 1등 칼국수',
  '항아리 24시 국밥',
  '전주 한옥 3대 비빔밥',
])('%s is a name', (name) => expect(isAddressLikeText(name)).toBe(false));
test.each(['서울 강남구 테헤란로 123', '테헤란로14길 5', '서울 마포구 서교동 395-12'])('%s is an address', (text) =>
  expect(isAddressLikeText(text)).toBe(true),
);
