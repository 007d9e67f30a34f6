/*
 * Checks how an event from the shop's kiosk enters the registration form, and what becomes of its
 * discount and photos when the advertiser changes something. Two ways in are covered:
 * `startFromKiosk` fills an empty form from a draft handed to it, and `completeFromKiosk` adds
 * what is missing from a menu that it loads. Only the two loaders are mocked, so the form, the
 * offer and the text rules run for real. The form outlives a single test, which is why it is reset
 * before each one.
 */
import { followOffer } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { type FormPart, readForm, writeForm } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { confirmOffer } from '@/eventForm/offer/offerChecks';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { restoreDraft } from '../../drafts/resumeDraft';
import { completeFromKiosk, startFromKiosk } from './kioskEvent';

// Jest lifts these calls above the imports, so `kioskEvent` gets the mocked loaders too.
jest.mock('@/eventForm/prefill/loadShopDetails');
jest.mock('@/menu/loadOwnedKioskMenu');

/**
 * The draft agrees with itself: 3000 less 10 percent is 2700, and the introduction names that
 * price. Tests set other menu prices against it to see which parts follow.
 */
const eventAddEngine = {
  EventAdd1: { category: { tag: 'food' }, eventKind: 'commerce' },
  EventAdd2: { title: '소금빵 10% 할인' },
  EventAdd3: { isExceptProduct: false, productName: '소금빵', originPrice: 3000, salePrice: 2700, salePercent: 10 },
  EventAdd8: { introduce: '대표 메뉴 소금빵, 2,700원에 만나 보세요.' },
};
const BREAD = { id: 'm2', name: '식빵', unitPrice: 5500 };
/**
 * This source counts as a restore, and with the draft passed along `loadOwnedKioskMenu` isn't
 * called.
 */
const startWith = (...menuItems: object[]) =>
  startFromKiosk({ source: 'server_event_draft_restore', kioskDraft: { kioskId: 'k1', menuItems, eventAddEngine } });

beforeEach(() => {
  endRegistration();
  jest.mocked(loadShopDetails).mockResolvedValue(undefined);
});

// The second row is a price raised since the draft: 3500 less 10 percent is 3150. The percentage
// stays, while the sale price and the introduction have to follow.
test.each([
  [3000, '2700', '2,700원'],
  [3500, '3150', '3,150원'],
])('the event that a kiosk proposes keeps its discount at a price of %d won', async (unitPrice, salePrice, told) => {
  expect(await startWith({ id: 'm1', name: '소금빵', unitPrice }, BREAD)).toBe(true);
  expect(readForm()).toMatchObject({
    ...{ title: '소금빵 10% 할인', salePercent: '10', salePrice, originPrice: String(unitPrice) },
    canonicalSubject: { subjectId: 'm1' },
    introduce: expect.stringContaining(told),
  });
  // The draft says 3000 even where the menu says 3500, and that difference must not count as a
  // conflict.
  expect(readForm().submissionMeta.originPriceConflict).toBe(false);
});

// The menu holds only 식빵 while the draft names 소금빵, so `startFromKiosk` gives up before it writes
// the draft to the form.
test('an event about a dish that the kiosk sells no more isn’t proposed', async () => {
  expect(await startWith(BREAD)).toBe(false);
  expect(readForm()).toMatchObject({ title: '', productName: '' });
});

// The second title still speaks of a benefit (혜택). The last two don't, but there the advertiser
// has set or confirmed the rate beforehand.
test.each<[title: string, rate: string, decide: () => void]>([
  ['단종된 소금빵', '', () => {}],
  ['소금빵 오늘의 혜택', '10', () => {}],
  ['갓 구운 소금빵', '10', () => applyDiscountRate('10')],
  ['갓 구운 소금빵', '10', confirmOffer],
])('with the title "%s" its discount is "%s"', async (title, rate, decide) => {
  await startWith({ id: 'm1', name: '소금빵', unitPrice: 3000 });
  // Has to come before the new title, since `followOffer` then weighs the title against what was
  // decided.
  decide();
  writeForm({ title });
  followOffer();
  expect(readForm()).toMatchObject({ salePercent: rate, originPrice: '3000' });
});

// The second title never named a percentage, so the discount can't be read back from its words: it
// has to be remembered along with the title.
test.each(['소금빵 10% 할인', '봄맞이 이벤트'])(
  'the discount comes back with the title "%s" that it came with',
  async (title) => {
    const engine = { ...eventAddEngine, EventAdd2: { title } };
    const menuItems = [{ id: 'm1', name: '소금빵', unitPrice: 3000 }];
    const kioskDraft = { kioskId: 'k1', menuItems, eventAddEngine: engine };
    await startFromKiosk({ source: 'server_event_draft_restore', kioskDraft });
    // One stray letter brings the full price of 3000, and taking it out again brings back 2700.
    // The third step shows that the loss isn't final.
    for (const [typed, price] of [
      [title, '2700'],
      [`${title}ㅎ`, '3000'],
      [title, '2700'],
    ] as const) {
      writeForm({ title: typed });
      followOffer();
      expect(readForm().salePrice).toBe(price);
    }
  },
);

const SALTED = { id: 'm1', name: '소금빵', unitPrice: 3000 };
const PHOTO = 'https://shop.example/proposed.png';
/**
 * Returns a function, so that the form is written inside the test and not while the table is being
 * built, before the reset.
 */
const news = (fields: FormPart) => () => writeForm({ ...fieldsOfKind('general'), ...fields });

// 소금빵 has no picture on the menu and takes the draft's, which is about the same dish. 식빵 has its
// own, and 크림빵 must not borrow one. With nothing filled in, the dish that stands for the shop is
// proposed, here 소금빵.
test.each<[about: string, fill: () => unknown, photos: string[]]>([
  ['the dish that stands for the shop', () => chooseKioskMenu(SALTED), [PHOTO]],
  ['another dish', () => chooseKioskMenu(BREAD), ['https://shop.example/bread.png']],
  ['a dish without a photo', () => chooseKioskMenu({ id: 'm3', name: '크림빵', unitPrice: 3500 }), []],
  [
    'something new',
    () => writeOffer({ about: { item: '깜빠뉴', regular: 7000 }, who: 'all', words: '', by: 'said' }),
    [],
  ],
  [
    'all dishes',
    () => writeOffer({ about: { item: '', regular: null }, off: { percent: 20 }, who: 'all', words: '', by: 'said' }),
    [],
  ],
  ['a job', news({ title: '주말 알바 구해요', communityType: 'hiring' }), []],
  ['nothing yet', () => {}, [PHOTO]],
])('an event about %s gets no photo of another dish from the kiosk', async (_about, fill, photos) => {
  const menuItems = [
    SALTED,
    { ...BREAD, imageUri: 'https://shop.example/bread.png' },
    { id: 'm3', name: '크림빵', unitPrice: 3500 },
  ];
  const engine = { ...eventAddEngine, EventAdd4: { images: [PHOTO] } };
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ kioskId: 'k1', menuItems, eventAddEngine: engine });
  fill();
  // The form has no photos yet and no earlier step was visited; otherwise this could return before
  // it loads the menu.
  await completeFromKiosk(() => true);
  expect(readForm().images.map(({ uri }) => uri)).toEqual(photos);
});

test('the photo that the kiosk brought follows the dish, and its owner’s own ones stay', async () => {
  const bread = { ...BREAD, imageUri: 'https://shop.example/bread.png' };
  const menuItems = [{ ...SALTED, imageUri: PHOTO }, bread];
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ kioskId: 'k1', menuItems });
  await completeFromKiosk(() => true);
  // Added behind the kiosk's photo, so the later checks also show that a swap keeps the order.
  writeForm({ images: [...readForm().images, { uri: 'file:///own.jpg' }] });
  chooseKioskMenu(bread);
  expect(readForm().images.map(({ uri }) => uri)).toEqual([bread.imageUri, 'file:///own.jpg']);
  // Which has no photo there, and takes none from who turns back.
  chooseKioskMenu({ id: 'm3', name: '크림빵', unitPrice: 3500 });
  expect(readForm().images.map(({ uri }) => uri)).toEqual(['file:///own.jpg']);
  // Nor does a reload mix them up.
  const reload = () => restoreDraft({ draft: JSON.parse(JSON.stringify({ ...readForm(), flowParams: {} })), step: 4 });
  reload();
  chooseKioskMenu({ ...bread, imageUri: '' });
  expect(readForm().images.map(({ uri }) => uri)).toEqual([bread.imageUri, 'file:///own.jpg']);
  reload();
  chooseKioskMenu({ id: 'm3', name: '크림빵', unitPrice: 3500 });
  expect(readForm().images.map(({ uri }) => uri)).toEqual(['file:///own.jpg']);
  chooseKioskMenu(bread);
  expect(readForm().images.map(({ uri }) => uri)).toEqual([bread.imageUri, 'file:///own.jpg']);
  // Who has taken one out doesn't get it again.
  writeForm({ images: [{ uri: 'file:///own.jpg' }] });
  // Neither this dish's photo nor that of 식빵 may be there at the end, though both dishes have one.
  chooseKioskMenu({ id: 'm4', name: '앙버터', unitPrice: 4500, imageUri: 'https://shop.example/butter.png' });
  chooseKioskMenu(bread);
  expect(readForm().images.map(({ uri }) => uri)).toEqual(['file:///own.jpg']);
});
