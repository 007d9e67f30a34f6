import { formOf } from '@/eventForm/formFields';
import { menuNames, periodOf, readCampaign } from './campaign';

const MENUS = [
  { id: '1', name: '김밥', unitPrice: 4000, imageUri: 'gimbap.jpg' },
  { id: '2', name: '떡볶이', unitPrice: 0 },
  { id: '3', name: '라면', unitPrice: 5000 },
  { id: '4', name: '쫄면', unitPrice: null },
];

test('a campaign of which nothing is known yet still has a name, a title and a month', () => {
  const campaign = readCampaign({}, formOf({ title: ' ', startDate: '2099-03-01' }));
  expect(campaign).toMatchObject({ storeName: '내 매장', title: '내 매장 방문 이벤트', cardImage: '', heroImages: [] });
  expect(periodOf(campaign)).toBe('2099.03.01 ~ 2099.03.31');
  expect(menuNames(campaign)).toBe('');
});

test('what the kiosk handed on is shown, and its logo where no menu has a picture', () => {
  const storeInfo = { businessName: '하늘분식', logoUri: 'logo.png' };
  const campaign = readCampaign({ storeInfo, menus: MENUS }, formOf(null));
  expect(campaign.menus.map(({ price }) => price)).toEqual([4000, null, 5000, null]);
  expect([menuNames(campaign), campaign.heroImages]).toEqual(['김밥 · 떡볶이 · 라면', ['gimbap.jpg']]);
  const other = readCampaign({ storeInfo, menus: MENUS, heroMenu: { name: '라면' } }, formOf(null));
  expect([other.cardImage, other.heroImages]).toEqual(['logo.png', ['logo.png']]);
});
