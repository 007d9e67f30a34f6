import { resolveMenuImageAssignment, resolveMenuImageAssignments } from './assignImages';
import { buildGeneratedMenuArtUri } from './menuArt';

const item = (id: string, name: string, more = {}) => ({ id, name, ...more });

test('an item keeps its own picture; one that others show too has to be looked at', () => {
  const menu = ['a', 'b', 'c', 'd', 'e'].map((id) => item(id, '치즈버거', { imageUri: '1.jpg', imageKey: 'k' }));
  const { a, b, e } = resolveMenuImageAssignments(menu);
  expect(a).toMatchObject({ imageSourceType: 'original', confidence: 1, needsReview: false, sourceLabel: '실제 사진' });
  expect(b).toMatchObject({ imageSourceType: 'original', confidence: 0.92, needsReview: true });
  expect(e).toMatchObject({ imageSourceType: 'ai_suggested' });
});

test('without one, a photo from the web comes before a drawn picture, and the board shows no dish', () => {
  const found = { provider: 'pexels', imageUrl: 'https://p.example/1.jpg', searchQuery: '라면' };
  const { web, art, none, board } = resolveMenuImageAssignments(
    [
      item('web', '라면', { imageCandidates: [found] }),
      item('art', '치즈버거'),
      item('none', '수제 청포묵'),
      item('board', '수제 청포묵', { imageUri: 'board.jpg' }),
    ],
    { menuBoardUri: 'board.jpg' },
  );
  expect(web).toMatchObject({ imageSourceType: 'web_search_candidate', confidence: 0.77, needsReview: true });
  expect(art).toMatchObject({ imageSourceType: 'ai_suggested', confidence: 0.7, needsReview: true });
  expect(art?.imageUrl).toMatch(/^data:image\/svg\+xml;utf8,/);
  for (const missing of [none, board]) {
    expect(missing).toMatchObject({ imageUrl: null, imageSourceType: 'missing', confidence: 0.12 });
  }
});

test('a drawing that stood in for a photo never counts as one of the item', () => {
  const existingImageUrl = buildGeneratedMenuArtUri('라면');
  const { imageSourceType } = resolveMenuImageAssignment({ menuId: 'a', menuName: '라면', existingImageUrl });
  expect(imageSourceType).toBe('ai_suggested');
});

test('a steak is no tea, and what has no name gets no picture', () => {
  const drinkOf = (menuName: string) => resolveMenuImageAssignment({ menuId: 'a', menuName }).imageKey;
  expect(drinkOf('milk tea')).toBe('ai-beverage-milk-tea');
  expect(drinkOf('steak')).toBe('placeholder-default');
  expect(resolveMenuImageAssignment({ menuId: 'a', menuName: ' ' })).toMatchObject({ confidence: 0.05 });
});

test('only a map counts the pictures that were given out', () => {
  const own = { menuId: 'a', menuName: '만두', existingImageUrl: '1.jpg', existingImageKey: 'k' };
  const record = { k: 1 };
  const map = new Map([['k', 1]]);
  for (const sessionUsedImageKeys of [record, map]) {
    expect(resolveMenuImageAssignment({ ...own, sessionUsedImageKeys }).needsReview).toBe(true);
  }
  expect([record.k, map.get('k')]).toEqual([1, 2]);
});
