/*
 * Pins down how names become search keys, how candidates are scored and chosen, and what the
 * device offers by itself. The scores are exact sums, so a change to any weight that takes part in
 * them shows up here.
 */
import { buildMenuImageFallbackCandidates } from './fallbackCandidates';
import { rankMenuImageCandidates, scoreMenuImageCandidate, selectBestMenuImageCandidateDetail } from './rankCandidates';
import { buildMenuSearchTokens, buildStrictMenuSearchQueries, normalizeMenuSearchKey } from './searchKey';

// One row for each kind of clean-up: counts, brackets with a noise word, and spellings that are
// brought to one form.
test.each([
  ['삼겹살 2인분', '삼겹살'],
  ['감자튀김 2pcs', '감자튀김'],
  ['짜장면(곱배기)', '짜장면'],
  ['돈까스 정식', '돈가스정식'],
  ['냉메밀', '냉모밀'],
])('"%s" is looked for as %s', (name, key) => {
  expect(normalizeMenuSearchKey(name)).toBe(key);
});

// The queries keep the name as written in front; the tokens hold cleaned forms alone.
test('a name of two dishes is looked for whole and in parts', () => {
  const name = '대표메뉴 김치찌개/공기밥';
  const tokens = ['김치찌개공기밥', '김치찌개', '공기밥'];
  expect(buildStrictMenuSearchQueries(name)).toEqual([name, ...tokens]);
  expect(buildMenuSearchTokens(name)).toEqual(tokens);
});

/**
 * The address is part of the compared text: with 'k1' the text is "김치찌개k1", which contains the key
 * but doesn't equal it.
 */
const photo = (title: string, imageUrl = 'k1', provider = 'pexels') => ({ provider, title, imageUrl });

test('a picture is as good as what it says of itself', () => {
  // 10 for having an address, 130 for containing the key, 80 for the one query and 35 for the one
  // token.
  expect(scoreMenuImageCandidate('김치찌개', photo('김치찌개'))).toBe(255);
  // Without an address the text equals the key: 260 + 170 + 35.
  expect(scoreMenuImageCandidate('김치찌개', photo('김치찌개', ''))).toBe(465);
  // The 10 for the address, less 180 for naming a confusable dish.
  expect(scoreMenuImageCandidate('김치찌개', photo('김치찜'))).toBe(-170);
  // The space makes a second query that matches too, hence 80 more than 255.
  expect(scoreMenuImageCandidate('김치 찌개', photo('김치찌개'))).toBe(335);
  // The shorter name within the longer one is no other dish.
  expect(scoreMenuImageCandidate('소갈비찜', photo('소갈비찜'))).toBe(255);
});

test('the web’s photos come first, then what nobody else shows; a placeholder never does', () => {
  const [web, own, board] = [photo('김치찜', 'web'), photo('', 'own', 'menu_crop'), photo('', 'board', 'menu_board')];
  const tile = { provider: 'placeholder', imageUrl: null };
  const choose = (candidates: object[], options = {}) =>
    selectBestMenuImageCandidateDetail('김치찌개', candidates as (typeof web)[], options)?.imageUrl;
  // The web photo wins with -170 points, though the cut-out has -80.
  expect(choose([tile, board, own, web])).toBe('web');
  expect(choose([tile, board, own, web], { preferExternal: false })).toBe('own');
  // A cut-out that another item shows already still goes before the whole board.
  expect(choose([tile, board, own], { excludeUris: ['own'] })).toBe('own');
  expect(choose([tile, board])).toBe('board');
  expect(choose([tile])).toBeUndefined();
});

test('without a server there are a photograph of the dish, the item’s cut-out and the tile of its kind', () => {
  const known = { menuItems: [{ id: '7', name: '김치찌개' }], itemImages: { 7: 'crop.jpg' } };
  const candidates = buildMenuImageFallbackCandidates('김치찌개', known);
  expect(candidates.map(({ providerImageId }) => providerImageId)).toEqual(['curated-7', 'crop-7', 'placeholder-stew']);
  // Reversed input shows that the score decides, not the order of arrival.
  expect(rankMenuImageCandidates('김치찌개', [...candidates].reverse())[0]?.provider).toBe('curated_commons');
  // Two items with the same picture: it is taken for the whole board, not for a cut-out of either.
  const shared = buildMenuImageFallbackCandidates('떡', { itemImages: { 1: 'board.jpg', 2: 'board.jpg' } });
  expect(shared[0]).toMatchObject({ provider: 'menu_board', imageUrl: 'board.jpg', providerImageId: 'board-shared' });
});
