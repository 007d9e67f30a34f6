import { readMenuItem } from '@/menu/miniHome';
import { joinKiosk } from './putOnKiosk';

test('an item of the page joins the kiosk, which keeps its other items and its own photos', () => {
  const made = { imageSource: 'ai_generated', imageDisclosure: 'AI 생성 예시 이미지' };
  const kiosk = [
    { id: 'a', menuId: 'a', name: '라면', unitPrice: 4000 },
    { id: 'b', menuId: 'b', name: '김밥', unitPrice: 3000, imageUri: 'https://own/b', extra: { size: 'L' } },
  ];
  const sold = [
    { name: '김밥', price: 3500, imageUri: 'file:drawn', extra: { origin: '쌀(국내산)', spicy: '순한맛' }, ...made },
    { name: '쫄면', price: 7000, imageUri: 'file:drawn', ...made },
    // One name at two prices is two dishes.
    { name: '쫄면', price: 9000 },
  ].map((item) => readMenuItem(item));
  const joined = joinKiosk(kiosk, sold);
  expect(joined).toMatchObject([
    { menuId: 'a', name: '라면', unitPrice: 4000 },
    { menuId: 'b', name: '김밥', unitPrice: 3500, imageUri: 'https://own/b', origin: '쌀(국내산)' },
    { name: '쫄면', unitPrice: 7000, imageUri: 'file:drawn', ...made },
    { name: '쫄면', unitPrice: 9000 },
  ]);
  expect(joined[1]).not.toHaveProperty('imageDisclosure');
  expect(readMenuItem(joined[1]).extra).toEqual({ origin: '쌀(국내산)', spicy: '순한맛', size: 'L' });
});
