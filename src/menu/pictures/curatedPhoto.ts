import { textOf } from '@/core/values/read';
import { classifyMenuProductType } from '../industry/menuProduct';
import type { ContextSource } from '../industry/merchantImageContext';
import { CURATED_MENU_PHOTOS, DISH_PHOTO_RULES } from './curatedPhotos';
import { BRACKETS, normalizeCommonMenuTypos, SEPARATORS } from './dishName';

const PIECES = /\d+\s*(?:pcs?|pieces?|ea)\b/gi;
const PROMOTION = /대표메뉴|추천|인기|특선|점심|저녁|사이드|메인/g;

const normalizeMenuPhotoLookupName = (name: string) =>
  normalizeCommonMenuTypos(
    name.replace(BRACKETS, '').replace(PIECES, '').replace(SEPARATORS, '').replace(/\s+/g, '').replace(PROMOTION, ''),
  ).replaceAll('세트', '');

/** The whole name, then each dish of a name like "김치찌개 + 공기밥". */
function buildMenuPhotoLookupCandidates(name: string): string[] {
  const parts = name.replace(BRACKETS, ' ').replace(PIECES, ' ').split(SEPARATORS);
  return [...new Set([name, ...parts].map(normalizeMenuPhotoLookupName))].filter(Boolean);
}

/** The address of a public photograph of this dish; empty when there is none. */
export function resolveCuratedMenuPhotoUri(menuName: unknown): string {
  for (const dish of buildMenuPhotoLookupCandidates(textOf(menuName))) {
    const rule = DISH_PHOTO_RULES.find(([words]) => words.test(dish));
    if (rule) return CURATED_MENU_PHOTOS[rule[1]];
  }
  return '';
}

/** The same for an item of this merchant. A hair colour called after coffee is no coffee. */
export const dishPhotoOf = (menuName: string, merchant: ContextSource): string =>
  classifyMenuProductType(menuName, merchant).foodImageAllowed ? resolveCuratedMenuPhotoUri(menuName) : '';
