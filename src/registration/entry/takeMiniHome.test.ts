/*
 * Checks that taking over a kiosk page merges into the form instead of replacing it.
 */
import { readForm, writeFields } from '@/eventForm/formFields';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { takeMiniHome } from './takeMiniHome';

test('a page without a menu takes nothing out of the registration that goes on from it', async () => {
  const written = {
    title: '소금빵 반값 잔치',
    productName: '소금빵',
    originPrice: '3000',
    salePercent: '30',
    salePrice: '2100',
    kioskConfirmedRegularPrice: 3000,
  };
  writeFields(written);
  // With no item to sell, `takeMiniHome` skips the kiosk and its price, so just the page's own
  // details reach the form.
  const page = normalizeMiniHomePayload({ businessName: '정자동빵집', menuItems: [] });
  await takeMiniHome(page, { returnParams: {} });
  expect(readForm()).toMatchObject({ ...written, businessName: '정자동빵집' });
});
