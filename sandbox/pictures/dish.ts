import type { Motif } from './motifs.ts';
import { drawPicture } from './scene.ts';

const DISHES: [words: RegExp, motif: Motif][] = [
  [/커피|아메리카노|라떼|카푸치노|모카|coffee|latte|cappuccino|mocac|tea/i, 'coffee'],
  [/에이드|콜라|맥주|소주|lemonade|bier|soju|ju\.|makgeolli/i, 'icedDrink'],
  [/치킨|가라아게|돈[가까]스|튀김|chicken|karaage|katsu|furai/i, 'chicken'],
  [/버거|burger/i, 'burger'],
  [/피자|pizza/i, 'pizza'],
  [/초밥|(?<!\d)회$|sushi/i, 'sushi'],
  [/빙수|아이스크림|ice_cream|bingsu/i, 'gelato'],
  [/식빵/, 'loaf'],
  [/빵|앙버터/, 'saltBread'],
  [/케이크/, 'cake'],
  [/쿠키/, 'cookies'],
];

/** What else shops sell. Of all other dishes one soup looks like the next, and so do the files of photographs. */
const OTHERS: typeof DISHES = [
  [/강아지|애견|[소중대]형견|고양이/, 'dog'],
  [/커트|컷|염색|펌|파마|매직|드라이|두피|헤어|클리닉|미용/, 'scissors'],
  [/네일|젤아트|패디/, 'nailPolish'],
  [/요가|필라테스|스트레칭/, 'yoga'],
  [/PT|헬스|이용권|품새|태권도|수련/i, 'dumbbell'],
  [/꽃|화분/, 'flowers'],
  [/셔츠|정장|이불|세탁|수선/, 'shirt'],
  [/자전거|펑크/, 'bicycle'],
  [/안경|렌즈/, 'glasses'],
  [/촬영|사진/, 'camera'],
  [/책|수업|모임|학원|[초중고]등부/, 'books'],
  [
    /밥|국(?![가-힣])|국수|탕(?![가-힣])|찌개|전골|우동|면|죽|전(?![가-힣])|찜|볶음|구이|만두|떡|고기|갈비|수육|\.jpe?g$/i,
    'soup',
  ],
];

/** Whether its shop has a photograph of it. */
export const isKnownDish = (name: string): boolean => DISHES.some(([words]) => words.test(name));

/** Stands in for a photograph of this dish, whether its name is a menu's or a file's. */
export function drawDish(name: string, shot = 0): string {
  const motif = [...DISHES, ...OTHERS].find(([words]) => words.test(name))?.[1] ?? 'pencil';
  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return drawPicture(motif, seed + shot * 5);
}
