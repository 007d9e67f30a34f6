/*
 * Checks which new titles of a sale make doubtIn hand back words to ask about: the whole title,
 * the stray days alone, or nothing.
 */
import { doubtIn } from './titleAfterEdit';

const SALE = {
  ...{ title: '소금빵 5개 묶음 12,000원', productName: '소금빵 5개 묶음', originPrice: 14_000, salePrice: 12_000 },
  ...{ startDate: '2027-05-01', endDate: '2027-05-10' },
};
const MENUS = [
  { id: 'm1', name: '소금빵 5개 묶음', unitPrice: 14_000 },
  { id: 'm2', name: '앙버터', unitPrice: 4800 },
];

test.each([
  ['소금빵 5개 묶음 12,000원 ♥', ''],
  ['갓 구운 소금빵 5개 묶음', ''],
  ['빵 굽는 아침', ''],
  ['소금빵 5개 묶음 5월 10일까지 12,000원', ''],
  ['소금빵 5개 묶음 품절', ''],
  ['소금빵 5개 묶음 쉬는 날', '소금빵 5개 묶음 쉬는 날'],
  ['앙버터 5개 묶음 12,000원', '앙버터 5개 묶음 12,000원'],
  ['학생만 소금빵 5개 묶음 12,000원', '학생만 소금빵 5개 묶음 12,000원'],
  ['소금빵 5개 묶음 5월 3일까지 12,000원', '5월 3일까지'],
])('of the new title "%s" its advertiser is asked about "%s"', (title, doubt) => {
  expect(doubtIn(SALE, { ...SALE, title }, MENUS)).toBe(doubt);
  // With the same title before and after there is nothing to ask, even about words doubted one
  // line above.
  expect(doubtIn({ ...SALE, title }, { ...SALE, title }, MENUS)).toBe('');
});
