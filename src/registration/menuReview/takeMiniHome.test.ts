import { readMenuItem } from '@/menu/miniHome';
import { joinKiosk } from './takeMiniHome';

test('the page adds to the kiosk what it sells, and takes nothing off it', () => {
  const kiosk = [
    { id: 'a', menuId: 'a', name: '김밥', unitPrice: 3000 },
    { id: 'b', menuId: 'b', name: '라면', unitPrice: 4000 },
  ];
  const sold = [
    { name: '김밥', price: 3500 },
    { name: '쫄면', price: 7000 },
  ].map(readMenuItem);
  expect(joinKiosk(kiosk, sold)).toMatchObject([
    { menuId: 'a', name: '김밥', unitPrice: 3500 },
    { name: '쫄면', unitPrice: 7000 },
    { menuId: 'b', name: '라면', unitPrice: 4000 },
  ]);
});
