/*
 * Checks the drawn pictures of a menu and the type of picture each item ends up with, above all
 * where several items carry the photo of the whole board.
 */
import { CURATED_MENU_PHOTOS } from '../pictures/curatedPhotos';
import { buildGeneratedMenuArtUri } from '../pictures/menuArt';
import { buildGeneratedMenuArtMap, resolveMenuImageMap } from './menuImageMaps';

test('a dish without a photograph is drawn, under its place where it has no name', () => {
  const menu = [
    { id: 'a', name: '김치찌개' },
    { id: 'b', name: '' },
  ];
  expect(buildGeneratedMenuArtMap(menu)).toEqual({
    a: CURATED_MENU_PHOTOS.kimchi,
    b: buildGeneratedMenuArtUri('메뉴 2'),
  });
});

test('the photo of the whole board is nobody’s own picture', () => {
  const menu = [
    { id: 'a', name: '만두' },
    { id: 'b', name: '라면' },
  ];
  const typesOf = (images: Record<string, string>) =>
    Object.values(resolveMenuImageMap(menu, images, 'board.jpg')).map(({ imageType }) => imageType);
  expect(typesOf({ a: 'board.jpg', b: 'board.jpg' })).toEqual(['fallback_letter', 'fallback_letter']);
  // A repeated address that isn't the board's stays each item's own picture.
  expect(typesOf({ a: 'same.jpg', b: 'same.jpg' })).toEqual(['crop', 'crop']);
  // The board's address on a single item is not a repeat, so it stays too; an empty address counts
  // as no picture.
  expect(typesOf({ a: 'board.jpg', b: '' })).toEqual(['crop', 'fallback_letter']);
});
