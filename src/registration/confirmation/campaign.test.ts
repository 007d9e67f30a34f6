import { formOf } from '@/eventForm/formFields';
import { menuNames, periodOf, readCampaign } from './campaign';

const MENUS = [
  { name: '김밥', price: 0, unitPrice: 4000, imageUri: 'gimbap.jpg' },
  { name: '떡볶이', price: 0 },
  { name: '라면', price: 5000 },
  { name: '쫄면' },
];

test('a campaign of which nothing is known yet still has a name, a title and a month', () => {
  const campaign = readCampaign({}, formOf({ title: ' ', startDate: '2099-03-01' }));
  expect(campaign).toMatchObject({ storeName: '내 매장', title: '내 매장 방문 이벤트', cardImage: '', heroImages: [] });
  expect(periodOf(campaign)).toBe('2099.03.01 ~ 2099.03.31');
  expect(menuNames(campaign)).toBe('');
});

test('what the kiosk handed on is shown, and an empty list counts as one', () => {
  const storeInfo = { businessName: '하늘분식', logoUri: 'logo.png' };
  const campaign = readCampaign({ storeInfo, menus: MENUS }, formOf(null));
  expect(campaign.menus.map(({ price }) => price)).toEqual([4000, null, 5000, null]);
  expect([menuNames(campaign), campaign.heroImages]).toEqual(['김밥 · 떡볶이 · 라면', ['gimbap.jpg']]);
  const other = readCampaign(
    { storeInfo, menus: [], editableMenuItems: MENUS, heroMenu: { name: '라면' } },
    formOf(null),
  );
  expect([other.menus, other.cardImage]).toEqual([[], 'logo.png']);
});
