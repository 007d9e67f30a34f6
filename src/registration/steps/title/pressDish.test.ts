import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { pressDish } from './pressDish';

const BREAD = { id: 'menu-1', name: '소금빵', unitPrice: 3000 };
const BUTTER = { id: 'menu-5', name: '앙버터', unitPrice: 4800 };

test.each([
  ['갓 구운 소금빵', '앙버터 특별 할인'],
  ['정자동빵집 이벤트', '앙버터 특별 할인'],
  ['소금빵·앙버터 세트', '소금빵·앙버터 세트'],
  ['우리 동네 감사 인사', '우리 동네 감사 인사'],
  ['', ''],
])('the title %j lets another dish be chosen as %j', (title, after) => {
  resetForm();
  writeForm({ businessName: '정자동빵집' });
  pressDish(BREAD);
  writeForm({ title });
  expect(pressDish(BUTTER)).toBe('');
  expect(readForm()).toMatchObject({ productName: '앙버터', title: after });
});
