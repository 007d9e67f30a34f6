import { buildMenuOcrReviewModel, detectMenuOcrGaps } from './menuOcrReview';
import { mergeMultiEngineMenuResults } from './mergeReadings';
import { estimatePipelineSeconds, rankAndLimitMenuItems } from './rankMenuItems';

const engine = (name: string, ...menuItems: object[]) => ({ engine: name, menuItems });

test('what two engines read alike is one row, whichever way its price is written', () => {
  const merged = mergeMultiEngineMenuResults([
    { ...engine('vision', { name: '김밥', price: '3,000원' }, { name: '라면', price: '시가' }), confidence: 0.9 },
    engine('local-text', { name: '김 밥', price: 3000 }, { name: '라면', price: 4000, unitPrice: 4000 }),
  ]);
  expect(merged).toMatchObject({ rawCount: 4, duplicateCount: 2, engines: ['vision', 'local-text'] });
  expect(merged.items).toMatchObject([
    { name: '김밥', confidence: 0.9, sourceEngines: ['vision', 'local-text'] },
    { name: '라면', unitPrice: 4000 },
  ]);
  expect(merged.items[0]).not.toHaveProperty('reviewReason');
});

test('two prices of one dish are its owner’s to settle, and rows stand as on the board', () => {
  const engineResults = [
    engine('vision', { name: '김밥', price: 3500, region: { y: 90 } }, { name: '라면', price: 4000, region: { y: 5 } }),
    engine('local-text', { name: '김밥', price: 3000, region: { y: 80 } }),
  ];
  const review = buildMenuOcrReviewModel({ engineResults, image: { imageWidth: 100, imageHeight: 100 } });
  expect(review.uncertainItems.map(({ price, reviewReason }) => [price, reviewReason])).toEqual([
    [4000, undefined],
    [3000, 'PRICE_CONFLICT'],
    [3500, 'PRICE_CONFLICT'],
  ]);
  expect(review.missingRegions).toEqual([]);
});

test.each([
  ['fewer rows than were seen', { visibleCount: 3 }, ['unrecognized-items']],
  ['text without a menu', { rawText: '메뉴판' }, ['text-without-menu-rows']],
  ['nothing', {}, []],
])('%s', (_what, reading, gaps) => {
  const { missingRegions, needsManualReview } = detectMenuOcrGaps(reading);
  expect(missingRegions.map(({ type }) => type)).toEqual(gaps);
  expect(needsManualReview).toBe(true);
});

test('of too many rows those stay that look like dishes', () => {
  const dishes = Array.from({ length: 30 }, (_, place) => ({ name: `김밥 ${place}`, price: '4.5' }));
  const slogan = { name: '저희 가게는 매일 아침 새벽 시장에서 직접 고른 신선한 재료만으로 정성껏 준비합니다' };
  const ranked = rankAndLimitMenuItems([slogan, ...dishes, { name: ' 김밥 0', price: 4500 }]);
  expect(ranked).toMatchObject({ totalRecognized: 32, truncated: true });
  expect(ranked.items).toEqual(dishes);
  expect([0, 10, 11, 20, 21, 99].map(estimatePipelineSeconds)).toEqual([15, 15, 25, 25, 40, 40]);
});
