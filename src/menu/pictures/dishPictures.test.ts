/*
 * Checks which picture a dish ends up with and what is said about it. The cases go from a name to
 * its photograph, then to the choice between an own picture, a photograph and a drawing, then to
 * the drawing's markup, the disclosure and the category. Expected addresses are taken from
 * CURATED_MENU_PHOTOS or from the drawing function itself, so changing a photo's file breaks
 * nothing here.
 */
import { buildMerchantImageContext } from '../industry/merchantImageContext';
import { resolveBestMenuImageUri } from './bestMenuImage';
import { dishPhotoOf, resolveCuratedMenuPhotoUri } from './curatedPhoto';
import { CURATED_MENU_PHOTOS, type CuratedPhoto } from './curatedPhotos';
import { buildGeneratedMenuArtUri } from './menuArt';
import { getCategoryColor, resolveMenuCategory } from './menuCategory';
import { originOf } from './pictureOrigin';
import { showDish } from './shownDish';

/**
 * Turns a drawing's address back into its markup: all after the first comma, with the percent
 * escapes undone. It would not read a base64 address.
 */
const drawn = (address: string) => decodeURIComponent(address.slice(address.indexOf(',') + 1));

// A null stands for the empty string. The whole name is looked up before its parts: "김치찌개 + 공기밥"
// is first tried as 김치찌개공기밥, where the row of 공기밥 comes before that of 김치찌개, hence riceBowl.
test.each<[string, CuratedPhoto | null]>([
  ['점심 특선 김치찌개', 'kimchi'],
  ['김치찌개 + 공기밥', 'riceBowl'],
  ['돈까스 정식', 'cutlet'],
  ['새우튀김우동', 'udon'],
  ['카레우동', 'curryUdon'],
  ['남비우동', 'nabeyakiUdon'],
  ['규우동', 'gyudon'],
  ['선지해장국', 'haejangguk'],
  ['뼈해장국', 'ppyeoHaejangguk'],
  ['순두부 갈비탕', 'soup'],
  ['만두 10pcs', 'dumpling'],
  ['유자차', 'tea'],
  ['모둠회 (중)', 'sushi'],
  // What stands in brackets is no dish, and one syllable within a longer word tells of none.
  ['[김치찌개] 2인분', null],
  ['차돌박이', null],
  ['육회', null],
  ['마사지 10회', null],
  ['라면', null],
  ['', null],
])('"%s" is shown by %s', (name, photo) => {
  expect(resolveCuratedMenuPhotoUri(name)).toBe(photo === null ? '' : CURATED_MENU_PHOTOS[photo]);
});

test('an own picture that everybody can load stays; others give way to a photograph, and drawings to a newer one', () => {
  const photo = CURATED_MENU_PHOTOS.kimchi;
  const art = buildGeneratedMenuArtUri('라면');
  for (const own of ['https://shop.example/1.jpg', 'data:image/jpeg;base64,AA']) {
    expect(resolveBestMenuImageUri('김치찌개', own)).toBe(own);
  }
  for (const own of ['file:///1.jpg', 'blob:1', art, '', null]) {
    expect(resolveBestMenuImageUri('김치찌개', own)).toBe(photo);
  }
  // No photograph is known for 라면, so even an address of this device is kept rather than replaced
  // by a drawing.
  expect(resolveBestMenuImageUri('라면', 'file:///1.jpg')).toBe('file:///1.jpg');
  expect(resolveBestMenuImageUri('떡라면', art)).toBe(buildGeneratedMenuArtUri('떡라면'));
});

test('a dish is drawn by its kind and name, safely whatever its name holds', () => {
  const ramen = drawn(buildGeneratedMenuArtUri('라면'));
  expect(ramen).toContain('rotate(-3 360 292)');
  expect(ramen).toContain('<circle cx="54" cy="74"');
  expect(drawn(buildGeneratedMenuArtUri(''))).toContain('>메뉴</text>');
  // The name is written into markup, so its special characters have to arrive there escaped.
  expect(drawn(buildGeneratedMenuArtUri('<b>&"라면\''))).toContain('&lt;b&gt;&amp;&quot;라면&apos;</text>');
  // Of 18 characters, the first 15 stay and three dots take the place of the last word.
  expect(drawn(buildGeneratedMenuArtUri('할머니가 매일 새벽에 끓이는 라면'))).toContain(
    '>할머니가 매일 새벽에 끓이는...</text>',
  );
  // Cut through an emoji, the address could not be written.
  expect(() => buildGeneratedMenuArtUri('아주 매운 떡라면 한그릇🍜🍜🍜')).not.toThrow();
});

test('a photograph from elsewhere is told apart from a shop’s own', () => {
  // 얼큰이 matches no photograph, so there is nothing to disclose, just as with an own picture.
  const disclosures = [showDish('김치찌개', null), showDish('김치찌개', 'https://own'), showDish('얼큰이', null)];
  expect(disclosures.map(({ disclosure }) => disclosure)).toEqual(['예시 이미지', '', '']);
  const told = ['pexels', 'curated_commons', 'ai_generated', 'menu_crop'].map((provider) => originOf({ provider }));
  expect(told.map(({ imageDisclosure }) => imageDisclosure)).toEqual([
    ...['예시 이미지', '예시 이미지', 'AI 생성 예시 이미지', undefined],
  ]);
});

test('a dish belongs to the first kind that its name tells; what a salon sells to none', () => {
  const restaurant = buildMerchantImageContext({ storeName: '정자식당', confirmedIndustryKey: 'korean_food' });
  const kinds = { 닭갈비: 'grilled', 김치볶음밥: 'rice', 김치전: 'pancake', 물냉면: 'noodles', 만두: 'dumpling' };
  // The name is compared along with the category, so that a failure tells which dish it was.
  for (const [name, category] of Object.entries(kinds)) {
    expect([name, resolveMenuCategory(name, restaurant).category]).toEqual([name, category]);
  }
  expect(resolveMenuCategory('전복죽', restaurant)).toEqual({ category: 'default', emoji: null });
  const salon = buildMerchantImageContext({ storeName: '정자헤어', confirmedIndustryKey: 'beauty' });
  const cut = resolveMenuCategory('모카 브라운 염색', salon);
  expect(cut).toMatchObject({ category: 'beauty', emoji: null, isServiceProduct: true });
  expect(getCategoryColor(cut.category)).toBe('#6B7280');
  // The name decides as well as the merchant: 모카 would match a photograph but is a dye here, while
  // a coffee sold by the same salon keeps its picture.
  expect(['모카 브라운 염색', '아메리카노'].map((name) => dishPhotoOf(name, salon) !== '')).toEqual([false, true]);
});
