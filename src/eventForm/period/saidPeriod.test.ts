import { periodIn } from './saidPeriod';

test.each([
  ['5월 1일부터 10일까지예요', { startDate: '2027-05-01', endDate: '2027-05-10' }],
  ['12월 20일부터 1월 5일까지', { startDate: '2027-12-20', endDate: '2028-01-05' }],
  ['1월 2일부터요', { startDate: '2028-01-02' }],
  ['2027년 5월 31일까지', { endDate: '2027-05-31' }],
  ['내년 5월 31일까지', { endDate: '2028-05-31' }],
  ['내년 5월까지', {}],
  ['2월 30일부터 3일 동안', {}],
  ['하루 한 잔, 1일 1잔', {}],
  ['내일부터 일주일 동안이요', { startDate: '2027-03-02', endDate: '2027-03-08' }],
  ['오늘부터 이번 달 말까지', { startDate: '2027-03-01', endDate: '2027-03-31' }],
  ['다음 주 월요일부터 금요일까지', { startDate: '2027-03-08', endDate: '2027-03-12' }],
  ['일주일 뒤까지요', { endDate: '2027-03-08' }],
  ['오늘부터 일주일 단팥빵 1+1', { startDate: '2027-03-01', endDate: '2027-03-07' }],
  ['3월 말까지', { endDate: '2027-03-31' }],
  ['내일부터 2월 말까지', { startDate: '2027-03-02', endDate: '2028-02-29' }],
  ['모레부터 20일까지', { startDate: '2027-03-03', endDate: '2027-03-20' }],
  ['오늘부터 일요일까지', { startDate: '2027-03-01', endDate: '2027-03-07' }],
  ['내일부터 월요일까지', { startDate: '2027-03-02', endDate: '2027-03-08' }],
  // That month has begun.
  ['3월 1일부터 3월 31일까지', { startDate: '2027-03-01', endDate: '2027-03-31' }],
  ['2월 15일부터 3월 15일까지', { endDate: '2027-03-15' }],
  ['25일부터 2일까지', { startDate: '2027-03-25', endDate: '2027-04-02' }],
  // Until the fifth, or for five days.
  ['오늘부터 5일', {}],
  ['3월 20일부터 다음 주 금요일까지', {}],
  ['오늘 사면 내일 하나 더', {}],
  ['내일까지 반값, 모레부터 정가', {}],
  ['3월 5일 말고 3월 6일부터', {}],
  ['월요일부터 금요일까지 9시부터 10시까지', {}],
])('on 1 March 2027, "%s" names the days %j', (sentence, days) =>
  expect(periodIn(sentence, '2027-03-01')).toEqual(days),
);

test.each([
  ['20일까지요', '2027-05-20'],
  ['5일까지요', '2027-06-05'],
  ['일주일이요', '2027-05-16'],
  ['10일 동안만요', '2027-05-19'],
  ['한 달이요', '2027-06-09'],
])('an event that begins on 10 May lasts until the day that "%s" names', (sentence, endDate) =>
  expect(periodIn(sentence, '2027-03-01', '2027-05-10')).toEqual({ endDate }),
);

test.each([
  ['2027-01-03', { endDate: '2027-01-09' }],
  ['2027-12-30', { endDate: '2028-01-09' }],
  ['2027-12-20', { startDate: '2027-12-28', endDate: '2028-01-09' }],
  ['2027-02-01', { startDate: '2027-12-28', endDate: '2028-01-09' }],
])('on %s, a sale over New Year lasts %j', (today, days) =>
  expect(periodIn('12월 28일부터 1월 9일까지', today)).toEqual(days),
);

test('no sale ends on a day that its year lacks', () =>
  expect(periodIn('12월 30일부터 2월 29일까지', '2027-01-03')).toEqual({}));
