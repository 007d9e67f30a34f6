/*
 * Decides what picture stands for each item of a menu. buildGeneratedMenuArtMap gives every item a
 * drawn one, while resolveMenuImageMap chooses among addresses already known and leaves the rest
 * to a letter. Both maps are keyed by item id, so of two items with the same id the later one
 * wins. The emoji, category and colour come from the name alone, whichever picture is chosen.
 */
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { ContextSource } from '../industry/merchantImageContext';
import { buildGeneratedMenuArtUri } from '../pictures/menuArt';
import { getCategoryColor, resolveMenuCategory } from '../pictures/menuCategory';
import { detectMenuBoardUri, type ItemImages } from '../pictures/sharedBoardPhoto';

/** The pictures of a whole menu, by the ids of its items. */
export const buildGeneratedMenuArtMap = (
  items: readonly Pick<KioskMenuItem, 'id' | 'name'>[],
  context?: ContextSource,
): Record<string, string> =>
  Object.fromEntries(
    items.map(({ id, name }, place) => [id, buildGeneratedMenuArtUri(name || `메뉴 ${place + 1}`, context)]),
  );

/** How a picture came to its item, from the surest to none. */
const CONFIDENCE = { crop: 0.95, ai: 0.85, menu_board: 0.4, fallback_letter: 0.1 };

export interface ResolvedMenuImage {
  imageType: keyof typeof CONFIDENCE;
  /**
   * Null exactly where `imageType` is 'fallback_letter'.
   */
  imageUri: string | null;
  emoji: string | null;
  category: string;
  bgColor: string;
  confidence: number;
}

interface KnownPictures {
  menuName: string;
  croppedImageUri?: string | null;
  aiImageUri?: string | null;
  menuBoardUri?: string | null;
}

export function resolveMenuImage({ menuName, ...known }: KnownPictures): ResolvedMenuImage {
  const { category, emoji } = resolveMenuCategory(menuName);
  // The order is the priority: the first address that isn't empty wins. An empty crop beside an AI
  // picture gives 'ai' with 0.85.
  const pictures: [ResolvedMenuImage['imageType'], string | null | undefined][] = [
    ['crop', known.croppedImageUri],
    ['ai', known.aiImageUri],
    ['menu_board', known.menuBoardUri],
  ];
  // The fallback has no second element, so `imageUri` is undefined there and becomes null in the
  // result.
  const [imageType, imageUri] = pictures.find(([, uri]) => uri) ?? ['fallback_letter' as const];
  const confidence = CONFIDENCE[imageType];
  return { imageType, imageUri: imageUri ?? null, emoji, category, bgColor: getCategoryColor(category), confidence };
}

export const detectRepeatMenuBoardImage = (images: ItemImages): boolean => detectMenuBoardUri(images) !== null;

export function resolveMenuImageMap(
  items: readonly Pick<KioskMenuItem, 'id' | 'name'>[],
  images: ItemImages,
  menuBoardUri?: string | null,
): Record<string, ResolvedMenuImage> {
  // Judged once over all the pictures, because a single item can't show whether its address is
  // repeated.
  const isShared = detectRepeatMenuBoardImage(images);
  return Object.fromEntries(
    items.map(({ id, name }) => {
      const own = images[id];
      // Both conditions are needed: a repeat alone may be a picture that items rightly share, and
      // the board's address alone may belong to one item. Without a `menuBoardUri` no picture is
      // dropped.
      const croppedImageUri = isShared && own === menuBoardUri ? null : own;
      // Only the item's own picture is passed on, so the type here is either 'crop' or
      // 'fallback_letter'.
      return [id, resolveMenuImage({ menuName: name, croppedImageUri })];
    }),
  );
}
