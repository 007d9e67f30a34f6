/*
 * Checks how a form becomes the data of a previewed event: addresses of pictures, defaults,
 * prices, menu and reward. Most cases hand a form straight to buildEventAddPreviewData or a small
 * record to withoutPromotionPrice. The last two write the shared form or route params first and
 * collect from there, so they depend on state that outlives a single test.
 */
import { API_URL } from '@/core/config/services';
import { formOf, writeForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { buildEventAddListPreviewItem } from './previewCard';
import { buildEventAddPreviewData, collectEventAddPreviewPayloadFromAtoms, withoutPromotionPrice } from './previewData';

test('pictures of any origin get an address that can be shown', () => {
  // Six entries become four: the empty string and null have no address and are dropped. The blanks
  // around the first one must be gone once formOf has read it, since pictureAddress trims no uri
  // and would take it for a relative path.
  const draft = {
    images: [
      { uri: ' file:///a.png ' },
      '',
      null,
      'uploads/b.png',
      'https://c.example/c.png',
      { asset: { url: 'd.jpg' } },
    ],
  };
  const { imageUrls, imageNum, images } = buildEventAddPreviewData(formOf(draft));
  expect([imageNum, images]).toEqual([4, 'preview_local']);
  // Addresses with a known scheme stay, while relative ones are put behind API_URL.
  expect(imageUrls).toEqual([
    'file:///a.png',
    `${API_URL}/uploads/b.png`,
    'https://c.example/c.png',
    `${API_URL}/d.jpg`,
  ]);
});

test('an empty form is an empty event with the usual reward', () => {
  expect(buildEventAddPreviewData(formOf(null))).toMatchObject({
    title: '',
    isExceptProduct: false,
    promotionType: 'percent',
    reward_type: 'visit',
    reward_point: 40,
    event_kind: 'commerce',
    coordinate: '',
    images: '',
  });
});

test('an event without a product, and a company that introduces itself, show no price', () => {
  const priced = { originPrice: '12000', isExceptProduct: false };
  // toBe asks for the same object: where no price has to go, the preview is returned without a
  // copy.
  expect(withoutPromotionPrice(priced)).toBe(priced);
  const free = { originPrice: null, isExceptProduct: true };
  // The intent in the params is enough, even though the preview itself says nothing of a company.
  expect(withoutPromotionPrice(priced, { contentIntent: 'company_promotion' })).toMatchObject(free);
  expect(withoutPromotionPrice({ ...priced, isExceptProduct: true })).toMatchObject(free);
});

test('a gathering shows no offer that the form still holds', () => {
  const gathering = { ...formOf(null), eventKind: 'community' as const, productName: '대표 메뉴', salePrice: '9900' };
  // Two steps work together: the general offer empties productName and sets isExceptProduct, and
  // by that flag withoutPromotionPrice takes the price away.
  const shown = withoutPromotionPrice(buildEventAddPreviewData(gathering));
  expect(shown).toMatchObject({ isExceptProduct: true, productName: '', salePrice: null });
});

test('the order board behind the event has the price by which it reckons, not one that the kiosk had before', () => {
  const subject = { subjectType: 'menu', subjectId: 'm1', normalizedMenuIds: ['m1'] };
  const form = formOf({ canonicalSubject: subject, kioskConfirmedRegularPrice: 4000 });
  // The first item is found by its menuId "m1", which is read before its id "a", so 6200 becomes
  // 4000. The second has only an id, "m2", which is not the item sold, and keeps 3000.
  const menus = [
    { id: 'a', menuId: 'm1', name: '우유식빵', unitPrice: 6200 },
    { id: 'm2', name: '소금빵', unitPrice: 3000 },
  ];
  const { menuItems } = buildEventAddPreviewData(form, { menus });
  expect(menuItems).toEqual([{ ...menus[0], unitPrice: 4000 }, menus[1]]);
});

// With a regular price of 3,000, two items of a 1+1 cost 3000 together and three of a 2+1 cost
// 6000. The sale price of 1500 in the form counts for percent alone.
test.each([
  ['one_plus_one', { salePrice: '3000', rm_promotion_label: '1+1' }],
  ['two_plus_one', { salePrice: '6000', rm_promotion_label: '2+1' }],
  ['free', { salePrice: '0', rm_promotion_label: '무료' }],
  ['percent', { salePrice: '1500', rm_promotion_label: '' }],
] as const)('%s says what the customer pays in all', (promotionType, shown) => {
  const prices = { originPrice: '3,000원', salePrice: '1500' };
  const submissionMeta = { ...formOf(null).submissionMeta, ownerConfirmedFields: { promotionType } };
  expect(buildEventAddPreviewData({ ...formOf(null), ...prices, submissionMeta })).toMatchObject(shown);
});

test('the form is read as it stands', () => {
  const { submissionMeta } = formOf(null);
  writeForm({
    title: '소금빵 하나 더',
    images: [{ uri: 'file:///bread.png' }],
    locationShowRange: { name: '동네', tag: 'town' },
    submissionMeta: { ...submissionMeta, ownerConfirmedFields: { promotionType: 'one_plus_one' } },
  });
  // The range is kept in the form as an object with a name and a tag; the event gets the tag.
  expect(collectEventAddPreviewPayloadFromAtoms()).toMatchObject({
    title: '소금빵 하나 더',
    locationShowRange: 'town',
    promotionType: 'one_plus_one',
    imageUrls: ['file:///bread.png'],
  });
});

test('news for the neighbourhood promise no reward', () => {
  // The mode makes previewOf treat the registration as regional and set the usual 40 points to 0.
  // Nothing in these tests resets it, so a case added below would start in this mode.
  writeEventAddParams({ mode: 'region_communication' });
  const shown = buildEventAddListPreviewItem(collectEventAddPreviewPayloadFromAtoms());
  expect(shown.reward).toMatchObject({ reward_enabled: false, reward_point: 0 });
});
