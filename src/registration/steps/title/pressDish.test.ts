/*
 * Presses a second dish after a first one and checks what the form then holds: the product, the
 * offer and a title that no longer speaks of the former dish.
 */
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { pressDish } from './pressDish';

const BREAD = { id: 'menu-1', name: '소금빵', unitPrice: 3000 };
const BUTTER = { id: 'menu-5', name: '앙버터', unitPrice: 4800 };

test.each([
  ['갓 구운 소금빵', '앙버터 이벤트'],
  ['정자동빵집 이벤트', '앙버터 이벤트'],
  ['소금빵·앙버터 세트', '소금빵·앙버터 세트'],
  ['우리 동네 감사 인사', '우리 동네 감사 인사'],
  ['', ''],
])('the title %j lets another dish be chosen as %j', (title, after) => {
  resetForm();
  writeForm({ businessName: '정자동빵집' });
  pressDish(BREAD);
  // Written after the first press, since a press may put a title of its own into the form.
  writeForm({ title });
  expect(pressDish(BUTTER)).toBe(true);
  expect(readForm()).toMatchObject({ productName: '앙버터', title: after });
});

test.each([
  ['학생만 소금빵 2천원', 'some', null, '앙버터 · 4,800원'],
  ['소금빵 사면 쿠키 증정', 'all', null, '앙버터 · 4,800원'],
  ['쿠폰 있으면 소금빵 하나 더', 'all', { percent: 10 }, '앙버터 · 4,800원 → 4,320원'],
] as const)('what was said of another dish goes with it: "%s"', (words, who, off, after) => {
  resetForm();
  writeOffer({ about: { dish: BREAD }, off, who, words, by: 'said' });
  writeForm({ title: words });
  pressDish(BUTTER);
  // The 10 percent is carried over to the new dish, 4,800 less 480, while the words about the
  // bread are dropped.
  expect(tellOffer(offerOf(readForm()))).toBe(after);
  expect(readForm().title).not.toContain('소금빵');
});
