/*
 * Pins the lines that `offerBeforeSending` gives, in their order, by filling the shared form
 * through the real writers and reading it back. The form is module-wide state, so it is reset
 * before each test, while steps within a test build on one another.
 */
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { chooseAudience } from '@/eventForm/offer/saleCondition';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { chooseReward } from '@/eventForm/rewardType';
import { offerBeforeSending } from './offerBeforeSending';

const DUMPLINGS = { id: 'm1', name: '손만두', unitPrice: 6000 };
/**
 * Half off 6,000 gives the 3,000 won expected below.
 */
const HALF: Offer = { about: { dish: DUMPLINGS }, off: { percent: 50 }, who: 'all', words: '', by: 'said' };

beforeEach(resetForm);

test('an owner reads for whom and when customers get what, before it goes out', () => {
  writeOffer(HALF);
  writeForm({ startDate: '2027-01-03', endDate: '2027-01-09', openHour: '10:00', closeHour: '18:00' });
  expect(offerBeforeSending(readForm(), 'reward')).toEqual([
    '손만두 · 6,000원 → 3,000원',
    '조건 없이 모든 손님께',
    '1월 3일부터 1월 9일까지',
    '평일은 10:00부터 18:00까지',
  ]);
  // A limit replaces the line that says the offer is for everyone.
  chooseAudience('limited', 20);
  expect(offerBeforeSending(readForm(), 'reward')).toContain('선착순 20명');
});

test('what holds on a condition is said with it', () => {
  writeOffer({ ...HALF, off: null, who: 'some', words: '비 오는 날 반값' });
  // The condition's own words say whom it is for, so no audience line follows.
  expect(offerBeforeSending(readForm(), 'reward')).toEqual(['손만두 · 「비 오는 날 반값」 · 그 밖에는 6,000원']);
});

test('of news their author reads the title, the days, the hours and what they pay', () => {
  writeOffer({ ...HALF, about: { news: '토요일 플리마켓' }, off: undefined });
  writeForm({ title: '토요일 플리마켓', startDate: '2027-01-09', endDate: '2027-01-09' });
  // Equal start and end dates read as a single day, and without hours there is no line for them.
  expect(offerBeforeSending(readForm(), 'region')).toEqual(['토요일 플리마켓', '1월 9일 하루']);
  writeForm({ openHour: '10:00', closeHour: '18:00' });
  writeForm(chooseReward('visit', readForm()));
  expect(offerBeforeSending(readForm(), 'community')).toEqual([
    ...['토요일 플리마켓', '1월 9일 하루', '평일은 10:00부터 18:00까지'],
    '매장에 들러 방문 인증을 하면 +40P를 받아요.',
  ]);
  // Nobody can visit a town.
  writeForm({ adress: '분당구 정자동' });
  // A visit was chosen above, but with a town as the address the reward told is the quiz.
  expect(offerBeforeSending(readForm(), 'community')).toContain('퀴즈를 풀면 +40P를 받아요.');
  writeForm({ title: '1월 9일은 쉽니다' });
  // The hours are still in the form; the title announces a closed day, so they are left out.
  expect(offerBeforeSending(readForm(), 'region')).toEqual(['1월 9일은 쉽니다', '1월 9일 하루']);
});
