/*
 * Checks what a page's menu does to the kiosk's menu and to the form. The first test joins plain
 * arrays through `joinKiosk`; the second runs `takeMiniHome` on a form that is already filled and
 * reads the form back.
 */
import { normalizeMiniHomePayload, readMenuItem } from '@/menu/miniHome';
import { readForm, writeForm } from '../form/formFields';
import { joinKiosk, takeMiniHome } from './takeMiniHome';

test('an item of the page joins the kiosk, which keeps its other items and its own photos', () => {
  const made = { imageSource: 'ai_generated', imageDisclosure: 'AI 생성 예시 이미지' };
  const kiosk = [
    { id: 'a', menuId: 'a', name: '라면', unitPrice: 4000 },
    { id: 'b', menuId: 'b', name: '김밥', unitPrice: 3000, imageUri: 'https://own/b' },
  ];
  const sold = [
    { name: '김밥', price: 3500, imageUri: 'file:drawn', ...made },
    { name: '쫄면', price: 7000, imageUri: 'file:drawn', ...made },
  ].map(readMenuItem);
  const joined = joinKiosk(kiosk, sold);
  expect(joined).toMatchObject([
    { menuId: 'a', name: '라면', unitPrice: 4000 },
    { menuId: 'b', name: '김밥', unitPrice: 3500, imageUri: 'https://own/b' },
    { name: '쫄면', unitPrice: 7000, imageUri: 'file:drawn', ...made },
  ]);
  // 김밥 has a photo of its own, so the page changes its price alone, from 3000 to 3500. A
  // disclosure left here would call the owner's photo AI-made.
  expect(joined[1]).not.toHaveProperty('imageDisclosure');
});

test('a page without a menu takes nothing out of the registration that goes on from it', async () => {
  const written = {
    title: '소금빵 반값 잔치',
    productName: '소금빵',
    originPrice: '3000',
    salePercent: '30',
    salePrice: '2100',
    kioskConfirmedRegularPrice: 3000,
  };
  writeForm(written);
  const page = normalizeMiniHomePayload({ businessName: '정자동빵집', menuItems: [] });
  // With no item on sale the kiosk is neither read nor changed, and no menu replaces the product
  // in the form.
  await takeMiniHome(page, { returnParams: {} });
  expect(readForm()).toMatchObject({ ...written, businessName: '정자동빵집' });
});
