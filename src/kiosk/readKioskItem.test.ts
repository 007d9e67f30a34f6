/*
 * Checks that 0, '1' and '0' become real booleans and numbers, and that a flag the row lacks stays
 * absent.
 */
import { readKioskItem } from './readKioskItem';

test('what customers can’t do with a dish they can’t do, however its server writes a no', () => {
  const dish = { name: '국밥', price: '9000', pickupEnabled: 0, storeEnabled: '1', qtyAvailable: '0' };
  expect(readKioskItem(dish, 0)).toMatchObject({
    ...{ unitPrice: 9000, pickupEnabled: false, storeEnabled: true, qtyAvailable: 0 },
  });
  expect(readKioskItem({ name: '국밥' }, 0)).not.toHaveProperty('pickupEnabled');
});
