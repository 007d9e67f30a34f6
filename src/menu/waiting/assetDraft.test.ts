/*
 * Checks how a text is sorted by its words, and when a draft may go on.
 */
import { buildAssetDraft, classifyAssetText } from './assetDraft';

test.each([
  ['베이직 5,000원', 'incentive_package'],
  ['아메리카노 4,500원', 'menu'],
  ['커트 요금 · 펌 요금', 'menu'],
  ['오픈 기념 이벤트', 'promotion'],
])('"%s" is about: %s', (text, about) => expect(classifyAssetText(text)).toBe(about));

test('a draft goes on only with what its photo was taken for', () => {
  const menuItems = [{ name: '라떼', price: '5.0' }, { name: '회' }];
  // "5.0" is read as thousands, hence 5000. The item without a price stays in the draft and asks
  // for one.
  expect(buildAssetDraft({ classification: 'menu', menuItems, sourceImageId: 'a' })).toMatchObject({
    canContinue: true,
    menuItems: [{ itemName: '라떼', price: 5000, sourceImageId: 'a' }, { priceInputRequired: true }],
  });
  // There are items, but no packages, which is what counts for this classification.
  expect(buildAssetDraft({ classification: 'incentive_package', menuItems }).canContinue).toBe(false);
  expect(buildAssetDraft({})).toMatchObject({ assetType: 'promotion', requiresManualReview: true });
});
