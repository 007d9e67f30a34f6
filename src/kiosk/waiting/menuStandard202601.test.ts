/*
 * Pins how loosely written menu items become standard ones, and how a board, its JSON form and a
 * page are built from them.
 */
import {
  buildKioskJsonFallback202601,
  buildKioskSalesBoardDraft202601,
  buildMiniHomePreview202601,
  normalizeMenuItemStandard202601,
} from './menuStandard202601';

// Index 2 gives the name "메뉴 3". A blank unit is truthy, so it misses the default "개" and is then
// trimmed to an empty text.
test.each([
  [{ price: '4.5' }, { price: 4500, unitPrice: 4500 }],
  [{ price: '시가' }, { price: null, unitPrice: 0 }],
  [
    { unitPrice: null, price: '7,000원', imageUri: '/a' },
    { price: 7000, imageUrl: '/a' },
  ],
  [
    { name: ' ', unit: ' ' },
    { name: '메뉴 3', unit: '', category: '기타' },
  ],
  [null, { name: '메뉴 3', unit: '개' }],
])('a menu item of %j becomes %j', (item, standard) =>
  expect(normalizeMenuItemStandard202601(item, 2)).toMatchObject(standard),
);

test('a kiosk and a page are drafted from a menu that only its shop has', () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Forty items exceed the limit of 30, and the first id is the number 0, which must survive as
  // the text "0".
  const menuItems = Array.from({ length: 40 }, (_, place) => ({ id: place, name: `${place}`, price: 5000 }));
  const board = buildKioskSalesBoardDraft202601({ merchantId: 0, menuItems });
  expect([board.merchantId, board.menus.length]).toEqual([null, 30]);
  const kiosk = buildKioskJsonFallback202601(board);
  expect(kiosk).toMatchObject({ store_name: '매장', createdAt: board.createdAt });
  expect(kiosk.items[0]).toEqual({
    id: '0',
    name: '0',
    price: 5000,
    description: '',
    category: '기타',
    imageUrl: null,
  });

  // The page builder standardizes all 40 items; the cut to 30 comes from normalizeMiniHomePayload.
  const page = buildMiniHomePreview202601({ userId: 7, advertiserBusinessName: '카페 느티', menuItems });
  expect(page).toMatchObject({ businessName: '카페 느티', categoryKey: 'food', ctaType: 'order', kioskId: page.id });
  expect([page.menuItems.length, page.menuItems[0]?.unitPrice]).toEqual([30, 5000]);
});
