/*
 * Checks how a menu's price and name change while a board is looked through. Prices read from a
 * photo are confirmed for the whole board at once, and one that doesn't fit fails them all with a
 * code. Typed prices and the merchant's own pictures have to survive.
 */
import { confirmPhotoPriceUnit, priceMenuCandidate, renameMenuCandidate } from './menuCandidates';

const priceOf = (priceText: string, unit: string) => {
  // Starts at step 5, so that the 3 in the results shows that confirming sends the board back to
  // the menus.
  const draft = { menus: [{ id: 'a', name: 'a', priceText }], representativeMenuId: 'a', reviewStep: 5 } as const;
  try {
    const { menus, reviewStep } = confirmPhotoPriceUnit({ ...draft, menus: [...draft.menus] }, unit);
    return [menus[0]?.price, menus[0]?.priceLabel, reviewStep];
  } catch (error) {
    return (error as Error).message;
  }
};

const UNCLEAR = 'PHOTO_PRICE_REVIEW_REQUIRED';

// In thousands, 99 becomes 99,000, but from 100 on a number is taken for plain won and refused as
// mixed. 12.5 is no amount in won, yet makes 12,500 in thousands.
test.each([
  ['₩ 12,000원', 'krw', [12000, '12,000원', 3]],
  ['1만2천원', 'krw', [12000, '12,000원', 3]],
  ['12.5', 'krw', UNCLEAR],
  ['1,2000', 'krw', UNCLEAR],
  ['시가', 'krw', UNCLEAR],
  ['12.5', 'thousand_krw', [12500, '12,500원', 3]],
  ['16.1', 'thousand_krw', [16100, '16,100원', 3]],
  ['99', 'thousand_krw', [99000, '99,000원', 3]],
  ['100', 'thousand_krw', 'MIXED_PRICE_UNITS_REVIEW_REQUIRED'],
  ['0', 'thousand_krw', UNCLEAR],
  ['5', 'usd', 'PRICE_UNIT_REQUIRED'],
])('the price %s in %s is %j', (text, unit, price) => expect(priceOf(text, unit)).toEqual(price));

test('a price that its merchant has typed stays whatever the others count, until they remove it', () => {
  const menus = [
    { id: 'a', name: '라떼', priceText: '시가' },
    { id: 'b', name: '모카', priceText: '5' },
  ];
  const board = (typed: number | null) => ({
    ...{ representativeMenuId: 'a' },
    menus: menus.map((menu) => (menu.id === 'a' ? priceMenuCandidate(menu, typed) : menu)),
  });
  // The typed 4500 is neither multiplied nor checked against its unreadable text; only the 5
  // becomes 5000.
  expect(confirmPhotoPriceUnit(board(4500), 'thousand_krw').menus).toMatchObject([{ price: 4500 }, { price: 5000 }]);
  expect(board(null).menus[0]).toMatchObject({ price: null, priceLabel: '가격 미정' });
  // Taking the price away clears the typed mark, so the text 시가 is read again and fails.
  expect(() => confirmPhotoPriceUnit(board(null), 'krw')).toThrow(UNCLEAR);
});

test('a new name costs a menu the picture that was made for the old one, and no other', () => {
  const made = { id: 'a', name: '라떼', imageKey: 'k', imageUrl: '/k', imageSource: { type: 'ai_generated_example' } };
  expect(renameMenuCandidate(made, '라떼').imageKey).toBe('k');
  expect(renameMenuCandidate(made, '모카')).toMatchObject({
    name: '모카',
    imageKey: null,
    imageUrl: '',
    imageSource: null,
  });
  // Only the type of the source differs from the case above, and it alone decides whether the
  // picture stays.
  const own = { ...made, imageSource: { type: 'advertiser_selected' } };
  expect(renameMenuCandidate(own, '모카').imageKey).toBe('k');
});
