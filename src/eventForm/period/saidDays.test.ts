import { daysIn, leavesDaysOpen, withLastingDays } from './saidDays';

const on = (startDate: string, endDate = startDate) => ({ startDate, endDate });

test.each([
  ['소금빵 오늘만 2천원에 팔아요', on('2027-01-06'), '소금빵 2천원에 팔아요'],
  ['소금빵 반값 오늘만요', on('2027-01-06'), '소금빵 반값'],
  ['오늘 소금빵 반값', on('2027-01-06'), '소금빵 반값'],
  ['이번 주말 소금빵 2천원', on('2027-01-09', '2027-01-10'), '소금빵 2천원'],
  ['이번 주말까지 소금빵 2천원', { endDate: '2027-01-10' }, '소금빵 2천원'],
  ['이번 주 소금빵 2천원', on('2027-01-06', '2027-01-10'), '소금빵 2천원'],
  ['소금빵 2천원 ~ 1월 10일', { endDate: '2027-01-10' }, '소금빵 2천원'],
  ['1월 9일 토요일 소금빵 반값', on('2027-01-09'), '소금빵 반값'],
  ['다다음주 토요일 소금빵 반값', on('2027-01-23'), '소금빵 반값'],
  ['1월 한 달 동안 소금빵 반값', on('2027-01-06', '2027-01-31'), '소금빵 반값'],
  ['다음 달 5일 소금빵 반값', on('2027-02-05'), '소금빵 반값'],
  ['다음달 첫주 소금빵 반값', {}, undefined],
  ['장미꽃다발 2만5천 19일만', on('2027-01-19'), '장미꽃다발 2만5천'],
  ['소금빵 2천원 9일 하루만', on('2027-01-09'), '소금빵 2천원'],
  ['5일에만 소금빵 반값', on('2027-02-05'), '소금빵 반값'],
  ['매월 19일에만 소금빵 반값', {}, undefined],
  // That has been: it is left to its owner.
  ['이번 주 화요일까지 소금빵 반값', {}, undefined],
  ['낼부터 소금빵 반값', { startDate: '2027-01-07' }, '소금빵 반값'],
  // Which of them are meant, only their owner knows.
  ['내일까지 소금빵 반값 모레부터 정가', {}, undefined],
  ['소금빵 오늘 내일 2천원', {}, undefined],
  ['내일이랑 모레 소금빵 2천원', {}, undefined],
  ['다음 주 월요일이 개업 1주년이라 소금빵 반값', {}, undefined],
  ['다음 주 월요일이랑 화요일 소금빵 반값', {}, undefined],
  ['소금빵 반값, 다음 주 월요일이에요', on('2027-01-11'), '소금빵 반값,'],
  ['소금빵 2천원, 1월 말까지', { endDate: '2027-01-31' }, '소금빵 2천원,'],
  ['소금빵 반값 내일은 안해요', {}, undefined],
  ['오늘 갓 구운 소금빵 반값', {}, undefined],
  ['매주 토요일 소금빵 반값', {}, undefined],
  ['오늘의 특가 소금빵 2천원', {}, undefined],
  ['더 건강한 내일 샐러드 반값', {}, undefined],
])('on Wednesday, 6 January 2027, "%s" lasts %j', (words, days, rest = words) => {
  const found = daysIn(words, '2027-01-06');
  expect([found.days, found.rest]).toEqual([days, rest]);
});

const SUNDAY = '2027-01-03';

test.each([
  // On a Sunday, they may lie in the week to come.
  ['이번 주 토요일 잔치국수 5천원', true],
  ['이번 주말 칼국수 7천원', true],
  ['칼국수 7천원 이번 주 화요일부터 목요일까지', true],
  ['설날까지 칼국수 7천원', true],
  ['다음달 첫주 소금빵 반값', true],
  ['토욜 잔치국수 5천원', true],
  ['칼국수 7천원 (1/5 화)', true],
  ['내일도 모레도 잔치국수 5천원', true],
  ['장미꽃다발 2만5천 3일만', true],
  ['3일 숙성한 삼겹살 만원', false],
  ['수리 3일만에 끝', false],
  ['내일 잔치국수 5천원', false],
  ['매주 토요일 잔치국수 5천원', false],
  ['오늘 구운 소금빵 2천원', false],
  ['꽃다발 3만원부터', false],
  ['소금빵 10개까지 2천원, 아침 8시부터 9시까지', false],
])('whether the days of "%s" have to be asked for: %s', (words, isOpen) =>
  expect(leavesDaysOpen(words, SUNDAY)).toBe(isOpen),
);

test.each([
  ['내일 소금빵 반값', '1월 7일 소금빵 반값'],
  ['소금빵 내일까지 반값', '소금빵 1월 7일까지 반값'],
  ['다음 주 토요일 소금빵 반값', '1월 16일 소금빵 반값'],
  ['다음 주말 소금빵 반값', '1/16~1/17 소금빵 반값'],
  ['다다음주 토요일 소금빵 반값', '1월 23일 소금빵 반값'],
  ['다음달 5일까지 소금빵 반값', '2월 5일까지 소금빵 반값'],
  ['다다음달 소금빵 반값', '3/1~3/31 소금빵 반값'],
  ['이번 주말 소금빵 반값', '이번 주말 소금빵 반값'],
  ['오늘 말고 내일 소금빵 반값', '1월 6일 말고 1월 7일 소금빵 반값'],
  ['모레는 소금빵 반값', '1월 8일은 소금빵 반값'],
  ['내일이랑 모레 소금빵 반값', '1월 7일이랑 1월 8일 소금빵 반값'],
  ['다음 주 월요일이 개업 1주년이라 반값', '1월 11일이 개업 1주년이라 반값'],
  ['소금빵과 함께 여는 내일의 아침', '소금빵과 함께 여는 내일의 아침'],
])('the title "%s" stays true as "%s"', (title, lasting) => {
  const today = '2027-01-06';
  expect(withLastingDays(title, today)).toBe(lasting);
  expect(daysIn(lasting, today).days).toEqual(daysIn(title, today).days);
});
