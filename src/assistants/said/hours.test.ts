/*
 * Compares the hours that hoursIn reads from spoken sentences with the expected fields, starting
 * from the form that readForm gives without arguments. An empty object means that the sentence
 * settles nothing.
 */
import { readForm } from '@/eventForm/formFields';
import { hoursIn } from './hours';

/**
 * A bare closing hour after a morning opening is moved to the evening: 10 % 12 + 12 is 22.
 */
const NINE_TO_TEN = { isAllday: false, openHour: '09:00', closeHour: '22:00' };

// Hours past midnight are counted on from 24 and wrapped when written: "밤 1시" is 25 and becomes
// 01:00. After an opening at 17, a bare 12 becomes 24, hence 00:00.
test.each([
  ['9시부터 10시까지요', NINE_TO_TEN],
  ['오전 9시에서 밤 10시까지 해요', NINE_TO_TEN],
  ['오후 5시 반부터 새벽 2시까지', { isAllday: false, openHour: '17:30', closeHour: '02:00' }],
  ['9시부터 10시까지고 주말은 쉬어요', { ...NINE_TO_TEN, isHolidayWeekend: false }],
  ['24시간 영업해요', { isAllday: true, openHour: '00:00', closeHour: '00:00' }],
  ['주말은 쉬어요', { isHolidayWeekend: false }],
  [
    '주말은 11시부터 5시까지',
    { isAllday: false, isHolidayWeekend: true, weekendOpenHour: '11:00', weekendCloseHour: '17:00' },
  ],
  ['3시에 오시면 드려요', {}],
  ['1시부터 4시까지 20명만 받아요', {}],
  ['저녁 7시부터 9시까지 전 품목 30%', {}],
  // Nobody can say which half of the day is meant.
  ['5시부터 12시까지요', {}],
  ['열시부터 여덟시 삼십분까지', { isAllday: false, openHour: '10:00', closeHour: '20:30' }],
  ['정오부터 자정까지요', { isAllday: false, openHour: '12:00', closeHour: '00:00' }],
  ['10:00~21:00', { isAllday: false, openHour: '10:00', closeHour: '21:00' }],
  ['주말은 월요일에 쉬어요', {}],
  ['주말은 토요일은 열고 일요일은 쉬어요', {}],
  ['토요일과 일요일은 쉬어요', { isHolidayWeekend: false }],
  ['매주 월요일은 쉬어요 평일 11시부터 8시까지', { isAllday: false, openHour: '11:00', closeHour: '20:00' }],
  ['월요일부터 금요일까지 10시부터 6시까지요', { isAllday: false, openHour: '10:00', closeHour: '18:00' }],
  ['토요일은 10시부터 6시까지요', {}],
  ['평일 알바 구해요, 10시부터 6시까지요', {}],
  ['평일 낮 11시부터 저녁 8시까지 해요', { isAllday: false, openHour: '11:00', closeHour: '20:00' }],
  ['저녁 6시부터 밤 1시까지요', { isAllday: false, openHour: '18:00', closeHour: '01:00' }],
  ['소금빵 2천원, 8시부터 10시까지', {}],
  ['오후 5시부터 12시까지요', { isAllday: false, openHour: '17:00', closeHour: '00:00' }],
])('"%s" opens at %j', (sentence, hours) => expect(hoursIn(sentence, readForm())).toEqual(hours));
