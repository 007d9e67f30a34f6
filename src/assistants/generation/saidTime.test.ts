import { timeIn } from './saidTime';

const on = (startDate: string, endDate = startDate) => ({ startDate, endDate });

const ASKED = { openHour: '', closeHour: '' };

test.each([
  ['다음 주 월요일부터 금요일까지 소금빵 20% 할인', on('2027-01-11', '2027-01-15')],
  ['봄맞이 카페 할인 이벤트, 30% 할인, 4월 한 달간', on('2027-04-01', '2027-04-30')],
  ['1월 한 달 동안 소금빵 10% 할인', on('2027-01-06', '2027-01-31')],
  ['1/10~1/20 소금빵 20% 할인', on('2027-01-10', '2027-01-20')],
  ['이번 주말 라떼 20% 할인', on('2027-01-09', '2027-01-10')],
  ['오늘 하루 소금빵 반값', on('2027-01-06')],
  ['1월 10일 오후 3시 요가 체험', { ...on('2027-01-10'), ...ASKED }],
  ['토요일 오후 두 시 독서 모임, 스무 명만', { ...on('2027-01-09'), ...ASKED }],
  ['화요일 저녁 7시 요가', { ...on('2027-01-12'), ...ASKED }],
  ['일주일간 소금빵 20% 할인', on('2027-01-06', '2027-01-12')],
  ['이번 달 말까지 펌 30% 할인', on('', '2027-01-31')],
  ['평일 오후 2시부터 5시까지 라떼 반값', { openHour: '14:00', closeHour: '17:00' }],
  ['저녁 일곱 시부터 아홉 시까지 라떼 반값', { openHour: '19:00', closeHour: '21:00' }],
  ['1월 10일부터 여섯 달 동안 펌 10% 할인', on('2027-01-10', '2027-07-09')],
  ['매주 토요일 소금빵 반값', {}],
  ['3일간 숙성한 삼겹살 20% 할인', {}],
  ['오늘 구운 소금빵 20% 할인', {}],
])('on Wednesday, 6 January 2027, "%s" is an event of %j', (idea, time) =>
  expect(timeIn(idea, '2027-01-06').time).toEqual(time),
);

test('the hours of an event are no condition of its offer, unless nobody can tell them', () => {
  expect(timeIn('평일 오후 2시부터 5시까지 라떼 반값').rest).toBe('평일  라떼 반값');
  expect(timeIn('1시부터 4시까지 라떼 반값')).toEqual({ time: ASKED, rest: '1시부터 4시까지 라떼 반값' });
});
