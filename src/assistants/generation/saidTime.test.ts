/*
 * Checks timeIn on ideas heard on one fixed Wednesday: the first table covers the days, the second
 * the hours and what is left of the idea once they are cut out.
 */
import { timeIn } from './saidTime';

const on = (startDate: string, endDate = startDate) => ({ startDate, endDate });

// Two empty dates mean that days were named but couldn't be settled; an empty object means that
// none were taken from the idea. A week counts today, so it runs from 6 to 12 January.
test.each([
  ['다음 주 월요일부터 금요일까지 소금빵 20% 할인', on('2027-01-11', '2027-01-15')],
  ['봄맞이 카페 할인 이벤트, 30% 할인, 4월 한 달간', on('2027-04-01', '2027-04-30')],
  ['1월 한 달 동안 소금빵 10% 할인', on('2027-01-06', '2027-01-31')],
  ['1/10~1/20 소금빵 20% 할인', on('2027-01-10', '2027-01-20')],
  ['이번 주말 라떼 20% 할인', on('2027-01-09', '2027-01-10')],
  ['오늘 하루 소금빵 반값', on('2027-01-06')],
  ['1월 10일 오후 3시 요가 체험', on('2027-01-10')],
  ['토요일 오후 두 시 독서 모임, 스무 명만', on('2027-01-09')],
  ['화요일 저녁 7시 요가', on('2027-01-12')],
  ['일주일간 소금빵 20% 할인', on('2027-01-06', '2027-01-12')],
  ['이번 달 말까지 펌 30% 할인', on('', '2027-01-31')],
  ['1월 10일부터 여섯 달 동안 펌 10% 할인', on('2027-01-10', '2027-07-09')],
  ['소금빵 반값, 1월 말까지', on('', '2027-01-31')],
  // Its step asks.
  ['이번 주 화요일까지 소금빵 반값', on('')],
  ['설날까지 소금빵 반값', on('')],
  ['매주 토요일 소금빵 반값', {}],
  ['3일간 숙성한 삼겹살 20% 할인', {}],
  ['오늘 구운 소금빵 20% 할인', {}],
])('on Wednesday, 6 January 2027, "%s" is an event of %j', (idea, days) =>
  expect(timeIn(idea, '2027-01-06').days).toEqual(days),
);

const AFTERNOON = { isAllday: false, openHour: '14:00', closeHour: '17:00' };
const weekend = (weekendOpenHour: string, weekendCloseHour: string) => ({
  ...{ isHolidayWeekend: true, weekendOpenHour, weekendCloseHour },
});

// The third entry is the expected rest; where it is undefined, the parameter's default takes over
// and the idea has to come back whole.
test.each([
  ['오후 2시부터 5시까지 라떼 반값', AFTERNOON, '라떼 반값'],
  ['평일 오후 2시부터 5시까지 라떼 반값', AFTERNOON, undefined],
  ['토요일 오후 2시부터 5시까지 라떼 반값', { ...AFTERNOON, ...weekend('14:00', '17:00') }, '라떼 반값'],
  ['주말 10시부터 6시까지 노트북 청소 만오천원', { isAllday: false, ...weekend('10:00', '18:00') }, undefined],
  ['주말 노트북 청소, 10시부터 6시까지', {}, undefined],
  ['매주 토요일 10시부터 5시까지 소금빵 반값', {}, undefined],
  ['토요일 오후 두 시 독서 모임', {}, undefined],
  ['낮 11시부터 2시까지 라떼 반값', { isAllday: false, openHour: '11:00', closeHour: '14:00' }, '라떼 반값'],
  ['아침 8시부터 10시까지 라떼 반값', {}, undefined],
  // Nobody can say which half of the day is meant: it stays a condition of the offer.
  ['1시부터 4시까지 라떼 반값', {}, undefined],
])('"%s" is open at %j', (idea, hours, rest = idea) => {
  expect(timeIn(idea, '2027-01-06')).toMatchObject({ hours, rest });
  // An empty object matches any hours in toMatchObject, so the count of keys catches extra ones.
  expect(Object.keys(timeIn(idea, '2027-01-06').hours)).toHaveLength(Object.keys(hours).length);
});
