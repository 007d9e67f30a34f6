import { daysIn } from './saidDays';

const on = (startDate: string, endDate = startDate) => ({ startDate, endDate });

test.each([
  ['소금빵 오늘만 2천원에 팔아요', on('2027-01-06'), '소금빵 2천원에 팔아요'],
  ['소금빵 반값 오늘만요', on('2027-01-06'), '소금빵 반값'],
  ['오늘 소금빵 반값', on('2027-01-06'), '소금빵 반값'],
  ['이번 주말 소금빵 2천원', on('2027-01-09', '2027-01-10'), '소금빵 2천원'],
  ['이번 주말까지 소금빵 2천원', { endDate: '2027-01-10' }, '소금빵 2천원'],
  ['이번 주 소금빵 2천원', on('2027-01-06', '2027-01-10'), '소금빵 2천원'],
  ['오늘 갓 구운 소금빵 반값', {}, undefined],
  ['매주 토요일 소금빵 반값', {}, undefined],
  ['오늘의 특가 소금빵 2천원', {}, undefined],
])('on Wednesday, 6 January 2027, "%s" lasts %j', (words, days, rest = words) => {
  const found = daysIn(words, '2027-01-06');
  expect([found.days, found.rest]).toEqual([days, rest]);
});
