import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import type { Offer } from '@/eventForm/offer/offer';
import { chooseAudience } from '@/eventForm/offer/saleCondition';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { offerBeforeSending } from './offerBeforeSending';

const DUMPLINGS = { id: 'm1', name: '손만두', unitPrice: 6000 };
const HALF: Offer = { about: { dish: DUMPLINGS }, off: { percent: 50 }, who: 'all', words: '', by: 'said' };

beforeEach(resetForm);

test('an owner reads for whom and when customers get what, before it goes out', () => {
  writeOffer(HALF);
  writeForm({ startDate: '2027-01-03', endDate: '2027-01-09', openHour: '10:00', closeHour: '18:00' });
  expect(offerBeforeSending(readForm())).toEqual([
    '손만두 · 6,000원 → 3,000원',
    '조건 없이 모든 손님께',
    '1월 3일부터 1월 9일까지',
    '평일은 10:00부터 18:00까지',
  ]);
  chooseAudience('limited', 20);
  expect(offerBeforeSending(readForm())).toContain('선착순 20명');
});

test('what holds on a condition is said with it, and news offer nothing', () => {
  writeOffer({ ...HALF, off: null, who: 'some', words: '비 오는 날 반값' });
  expect(offerBeforeSending(readForm())).toEqual(['손만두 · 「비 오는 날 반값」 · 그 밖에는 6,000원']);
  writeOffer({ ...HALF, about: { news: '가게 옮겼어요' }, off: undefined });
  expect(offerBeforeSending(readForm())).toEqual([]);
});
