/*
 * Passes one generated event through atKioskPrice twice, with a menu item and without one.
 */
import { atKioskPrice } from './atKioskPrice';
import { mapAIResultToEventStore } from './mapAIResultToEventStore';

test('an event about a dish of the kiosk is read, accepted and sent at one price', () => {
  const event = mapAIResultToEventStore({
    ...{ title: '소금빵 2,400원', productName: '소금빵', originPrice: 3000, salePrice: 2400 },
    ...{ copywrite: '3천원 소금빵을 2,400원에', introduce: '음료는 5,000원부터', benefit: ['3,000원 → 2,400원'] },
  });
  // The 20% off 3,000 is kept on the kiosk's 3,500, which gives 2,800; 5,000 is neither of the old
  // prices and stays in its text.
  expect(atKioskPrice(event, { id: 'm1', name: '소금빵', unitPrice: 3500 })).toMatchObject({
    ...{ title: '소금빵 2,800원', originPrice: '3500', salePrice: '2800', salePercent: '20' },
    ...{ copywrite: '3,500원 소금빵을 2,800원에', introduce: '음료는 5,000원부터' },
    benefit: ['3,500원 → 2,800원', '', '', '', ''],
  });
  expect(atKioskPrice(event, undefined)).toBe(event);
});
