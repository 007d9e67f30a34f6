/*
 * Sends a long raw menu into an empty draft and checks the limit, the prices and the marks left on
 * the items.
 */
import { createEmptyEventAddDraft } from '../shopSignup/shopHandover';
import { mergeKioskIntoDraft } from './draftStages';

test('a menu keeps twenty items, and says which of them the owner has to look at', () => {
  // Three telling items and 22 fillers make 25, five more than are kept.
  const menuItems = [
    { name: '소금빵', price: '12,000', isRepresentative: false },
    { name: '우유식빵', price: '시가' },
    { name: '아메리카노', originalPrice: 4000, salePrice: 3000 },
    ...Array(22).fill({ name: '쿠키', price: 1000 }),
  ];
  // The 99 has to lose against the draft's own limit.
  const { kiosk } = mergeKioskIntoDraft(createEmptyEventAddDraft(), { menuItems, maxItems: 99 });
  expect([kiosk.menuItems.length, kiosk.maxItems]).toEqual([20, 20]);
  // The first item says false itself; the fourth is false by its place.
  expect(kiosk.menuItems.slice(0, 4)).toMatchObject([
    { id: 'menu-1', originalPrice: 12_000, salePrice: 12_000, isRepresentative: false },
    { originalPrice: 0, requiresReview: true, rawOcrName: '우유식빵', isRepresentative: true },
    { originalPrice: 4000, salePrice: 3000 },
    { isRepresentative: false },
  ]);
  // `toMatchObject` ignores extra properties, so absence needs its own check.
  expect(kiosk.menuItems[0]).not.toHaveProperty('requiresReview');
});
