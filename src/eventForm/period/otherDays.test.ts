import { nameOwnDays, otherDaysIn } from './otherDays';

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-06T12:00:00+09:00') }));
afterEach(() => jest.useRealTimers());

const WEEK = { startDate: '2027-01-06', endDate: '2027-01-12' };
const MONTH = { startDate: '2027-01-06', endDate: '2027-02-04' };

test.each([
  ['대표 메뉴 소금빵, 한 달 동안 10% 할인합니다.', WEEK, '한 달 동안', '대표 메뉴 소금빵, 7일 동안 10% 할인합니다.'],
  ['대표 메뉴 소금빵, 한 달 동안 10% 할인합니다.', MONTH, '', undefined],
  ['일주일 동안 반값이에요.', WEEK, '', undefined],
  ['1월 31일까지 반값이에요.', WEEK, '1월 31일까지', '1월 12일까지 반값이에요.'],
  ['소금빵이 오늘만 반값이에요.', WEEK, '오늘만', undefined],
  ['3일 동안 숙성한 반죽으로 오늘 구웠어요. 내일 또 오세요.', WEEK, '', undefined],
  [
    '6개월 동안 무료로 고쳐 드려요. 한 달 동안 할인!',
    WEEK,
    '한 달 동안',
    '6개월 동안 무료로 고쳐 드려요. 7일 동안 할인!',
  ],
  ['월요일부터 금요일까지 열어요.', WEEK, '', undefined],
  ['한 달 동안 반값이에요.', { startDate: '', endDate: '' }, '', undefined],
])('"%s" beside %j names other days with "%s"', (text, period, words, own = text) => {
  expect(otherDaysIn(text, period, false)).toBe(words);
  expect(nameOwnDays(text, period, false)).toBe(own);
});

test.each([
  ['내일 소금빵 반값', '내일'],
  ['이번 주말의 빵', ''],
])('the title "%s" names other days with "%s"', (title, words) => expect(otherDaysIn(title, WEEK, true)).toBe(words));
