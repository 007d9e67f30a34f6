import { createEmptyEventAddDraft, mergeAdvertiserIntoDraft, mergeKioskIntoDraft } from './shopHandover';

test('what is found out is laid over the advertiser; only an empty text clears a field', () => {
  const draft = mergeAdvertiserIntoDraft(null, {
    businessName: ' 정자동빵집 ',
    phone: '010',
    businessOpenDate: '2020',
  });
  expect(draft.advertiser).toMatchObject({ businessName: '정자동빵집', detailAddress: '', addresses: [] });
  expect(draft.advertiser).not.toHaveProperty('businessOpenDate');
  expect(mergeAdvertiserIntoDraft(draft, { phone: null }).advertiser.phone).toBe('010');
  expect(mergeAdvertiserIntoDraft(draft, { phone: '' }).advertiser.phone).toBe('');
});

test('a menu keeps twenty items, and says which of them the owner has to look at', () => {
  const menuItems = [
    { name: '소금빵', price: '12,000', isRepresentative: false },
    { name: '우유식빵', price: '시가' },
    { name: '아메리카노', originalPrice: 4000, salePrice: 3000 },
    ...Array(22).fill({ name: '쿠키', price: 1000 }),
  ];
  const { kiosk } = mergeKioskIntoDraft(createEmptyEventAddDraft(), { menuItems, maxItems: 99 });
  expect([kiosk.menuItems.length, kiosk.maxItems]).toEqual([20, 20]);
  expect(kiosk.menuItems.slice(0, 4)).toMatchObject([
    { id: 'menu-1', originalPrice: 12_000, salePrice: 12_000, isRepresentative: false },
    { originalPrice: 0, requiresReview: true, rawOcrName: '우유식빵', isRepresentative: true },
    { originalPrice: 4000, salePrice: 3000 },
    { isRepresentative: false },
  ]);
  expect(kiosk.menuItems[0]).not.toHaveProperty('requiresReview');
});
