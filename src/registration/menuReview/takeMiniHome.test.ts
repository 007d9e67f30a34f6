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

test("the kiosk says of the page's pictures what they are, not what its own were", () => {
  const made = { imageSource: 'ai_generated', imageDisclosure: 'AI 생성 예시 이미지' };
  const kiosk = [
    { id: 'a', name: '김밥', unitPrice: 3000, imageUri: 'https://made/a', ...made },
    { id: 'b', name: '라면', unitPrice: 4000, imageUri: 'https://made/b', ...made },
  ];
  const sold = [
    { name: '김밥', price: 3000, imageUri: 'file:own' },
    { name: '라면', price: 4000, imageUri: 'https://made/b' },
    { name: '쫄면', price: 7000, imageUri: 'file:drawn', ...made },
  ].map(readMenuItem);
  const told = joinKiosk(kiosk, sold).map(({ imageUri, imageDisclosure }) => [imageUri, imageDisclosure]);
  expect(told).toEqual([
    ['file:own', undefined],
    ['https://made/b', 'AI 생성 예시 이미지'],
    ['file:drawn', 'AI 생성 예시 이미지'],
  ]);
});
