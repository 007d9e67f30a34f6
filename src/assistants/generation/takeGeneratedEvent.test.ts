/*
 * Checks what the form holds once takeGeneratedEvent has taken a settled event, and how later
 * changes to the sale act on its texts. The steps of the first test work on one shared form, so
 * their order counts. The kiosk's menus are mocked, and no shop is found.
 */
import { withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { followOffer, returnMenuTexts } from '@/eventForm/copy/ownTexts';
import { readForm, writeFields } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import type { Offer } from '@/eventForm/offer/offer';
import { sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { soldInNews } from '@/eventForm/offer/soldInNews';
import { knownKioskMenu, loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { mapAIResultToEventStore } from './mapAIResultToEventStore';
import { settleOffer } from './settleOffer';
import { takeGeneratedEvent } from './takeGeneratedEvent';

jest.mock('@/advertiser/profile/findShop', () => ({ findShop: async () => null }));
jest.mock('@/menu/loadOwnedKioskMenu');

const SALT_BREAD = { menuId: '1', id: '1', name: '소금빵', unitPrice: 3000 };
const MENUS = [SALT_BREAD, { menuId: '2', id: '2', name: '우유식빵', unitPrice: 5500 }];

test('the texts of an idea are those of its dish: they follow its price, come back with the sale, and don’t go with another dish', async () => {
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ kioskId: 'k1', menuItems: MENUS });
  const written = mapAIResultToEventStore({
    ...{ title: '소금빵 20% 할인', productName: '소금빵', originPrice: 3000, salePrice: 2400 },
    ...{ copywrite: '소금빵, 오늘은 20% 할인', introduce: '갓 구운 소금빵을 만나 보세요.' },
  });
  const offer: Offer = { about: { dish: SALT_BREAD }, off: { percent: 20 }, who: 'all', words: '', by: 'said' };
  const event = settleOffer(written, offer, written.title);
  await takeGeneratedEvent({ event, photo: null, isForNoCandidate: false }, null);
  // The texts are withdrawn and brought back before the form is read: takeGeneratedEvent has to
  // leave behind what returnMenuTexts needs.
  withdrawMenuTexts(['copywrite', 'introduce', 'benefit']);
  returnMenuTexts();
  expect(readForm()).toMatchObject({ title: '소금빵 20% 할인', introduce: '갓 구운 소금빵을 만나 보세요.' });
  // 30% off 3,000 is 2,100. followOffer then has to turn the 20% in both title and copy into 30%.
  writeFields({ copywrite: event.copywrite, salePercent: '30', salePrice: '2100' });
  followOffer();
  expect(readForm()).toMatchObject({ title: '소금빵 30% 할인', copywrite: '소금빵, 오늘은 30% 할인' });
  // The texts told of 소금빵, so another dish clears them and gets a title without their rate.
  chooseKioskMenu({ id: '2', name: '우유식빵', unitPrice: 5500 });
  expect(readForm()).toMatchObject({ title: '우유식빵 특별 할인', copywrite: '', introduce: '' });
});

test.each([
  [2000, { isExceptProduct: false, productName: '마카롱', originPrice: '2000' }],
  // Nobody can buy it at an unknown price: it is told as news, by its own words.
  [null, { isExceptProduct: true, productName: '마카롱' }],
])('what no kiosk sells goes to the market with a price: %s', async (regular, form) => {
  const written = mapAIResultToEventStore({ title: '마카롱 잔치', productName: '마카롱' });
  // With a price there is no discount; without one there is 50% off an unknown amount, which can't
  // be turned into won.
  const off = regular === null ? { percent: 50 } : undefined;
  const offer: Offer = { about: { item: '마카롱', regular }, ...(off && { off }), who: 'all', words: '', by: 'said' };
  await takeGeneratedEvent(
    { event: settleOffer(written, offer, written.title), photo: null, isForNoCandidate: false },
    null,
  );
  expect(readForm()).toMatchObject(form);
  expect(sellsNewProduct(readForm())).toBe(regular !== null);
  expect(soldInNews(readForm())).toBeNull();
});

test.each([
  [{ kioskId: 'k1', menuItems: MENUS }, false],
  [null, true],
])('an offer for some that names no dish waits for one of the kiosk %j', async (kiosk, isExceptProduct) => {
  jest.mocked(knownKioskMenu).mockReturnValue(kiosk);
  const words = '첫 방문 손님만 20% 할인';
  const offer: Offer = { about: { item: '', regular: null }, who: 'some', words, by: 'said' };
  // The answer sets no isExceptProduct, so settleOffer leaves it false: the true without a kiosk
  // comes from takeGeneratedEvent, while a known menu keeps the offer open for a dish.
  const event = settleOffer(mapAIResultToEventStore({ title: words }), offer, words);
  await takeGeneratedEvent({ event, photo: null, isForNoCandidate: false }, null);
  expect(readForm()).toMatchObject({ isExceptProduct, title: words });
});
