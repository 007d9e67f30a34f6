/*
 * Checks the order of days within a period, and what an extension leaves for the advertiser to
 * look over. The table runs whole events through readEditedEvent and extendPeriod, and reads both
 * the review and the changed fields.
 */
import { readEditedEvent } from '../editor/editedEvent';
import { earliestEnd, editedPeriodRefusal, extendPeriod, startOn } from './periodRules';

test('a period never ends before it begins', () => {
  expect(startOn('2027-03-05', { start: '2027-03-01', end: '2027-03-04' }).end).toBe('');
  expect(startOn('2027-03-04', { start: '2027-03-01', end: '2027-03-04' }).end).toBe('2027-03-04');
  expect(editedPeriodRefusal({ start: '2027-03-04', end: '' })).toBe('이벤트 종료일시를 입력해주세요.');
  expect(editedPeriodRefusal({ start: '2027-03-05', end: '2027-03-04' })).toBe(
    '종료일시는 시작일시 이후로 입력해주세요.',
  );
  expect(editedPeriodRefusal({ start: '2027-03-04', end: '2027-03-04' })).toBe('');
  expect(earliestEnd('2027-01-01', '2027-03-01')).toBe('2027-03-01');
});

// The fixed clock holds for the whole file, so results that depend on today don't change with the
// day of the run.
beforeAll(() => jest.useFakeTimers({ now: new Date('2027-01-09T12:00:00+09:00') }));
afterAll(() => jest.useRealTimers());

/**
 * Repeats the figures of the data below: 30% off 10,000 is 7,000, and the last day and the hours
 * are those held. After an extension just the day in it is expected to differ.
 */
const OWN = '쿠키 상자, 30% 할인으로 7,000원. 2027-01-08까지 평일 10:00–20:00에 이용해 보세요.';
const SHOP = {
  title: '쿠키 상자',
  productName: '쿠키 상자',
  originPrice: 10_000,
  salePrice: 7000,
  isHolidayWeekend: false,
};
const HELD = { startDate: '2027-01-04', endDate: '2027-01-08', openHour: '10:00', closeHour: '20:00' };

test.each([
  ['바삭한 쿠키', '2027-01-15', /^$/, '바삭한 쿠키'],
  [OWN, '2028-01-15', /새 날짜로 고쳤어요/, OWN.replace('2027-01-08', '2028년 1월 15일')],
  // A Saturday and a Sunday.
  ['바삭한 쿠키', '2027-01-10', /주말에만 열려요/, '바삭한 쿠키'],
])('an event that says "%s" and goes on until %s is reviewed for %s', (copywrite, end, review, told) => {
  const edited = readEditedEvent(7, { ...SHOP, ...HELD, copywrite });
  if (!edited) throw new Error('unreadable');
  const extension = extendPeriod(edited, { start: '2027-01-09', end });
  expect(extension.review).toMatch(review);
  expect(extension.event.changed).toMatchObject({ startDate: '2027-01-09', endDate: end, copywrite: told });
});
