import type { Motif } from './motifs.ts';
import { drawPicture } from './scene.ts';

const DISHES: [words: RegExp, motif: Motif][] = [
  [/커피|아메리카노|라떼|카푸치노|모카|coffee|latte|cappuccino|mocac|tea/i, 'coffee'],
  [/에이드|콜라|맥주|소주|lemonade|bier|soju|ju\.|makgeolli/i, 'icedDrink'],
  [/치킨|가라아게|돈[가까]스|튀김|chicken|karaage|katsu|furai/i, 'chicken'],
  [/버거|burger/i, 'burger'],
  [/피자|pizza/i, 'pizza'],
  [/초밥|회$|sushi/i, 'sushi'],
  [/빙수|아이스크림|ice_cream|bingsu/i, 'gelato'],
  [/식빵/, 'loaf'],
  [/빵|앙버터/, 'saltBread'],
  [/케이크/, 'cake'],
  [/쿠키/, 'cookies'],
];

/** Whether there is more to show of it than some soup. */
export const isKnownDish = (name: string): boolean => DISHES.some(([words]) => words.test(name));

/** Stands in for a photograph of this dish, whether its name is a menu's or a file's. */
export function drawDish(name: string, shot = 0): string {
  const motif = DISHES.find(([words]) => words.test(name))?.[1] ?? 'soup';
  const seed = [...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  return drawPicture(motif, seed + shot * 5);
}
