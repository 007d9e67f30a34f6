import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { getCategoryColor, resolveMenuCategory } from './menuCategory';

/** The addresses of pictures by the ids of their items. */
export type ItemImages = Readonly<Record<string, string | null | undefined>>;

/** How a picture came to its item, from the surest to none. */
const CONFIDENCE = { crop: 0.95, ai: 0.85, menu_board: 0.4, fallback_letter: 0.1 };

export interface ResolvedMenuImage {
  imageType: keyof typeof CONFIDENCE;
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
  const pictures: [ResolvedMenuImage['imageType'], string | null | undefined][] = [
    ['crop', known.croppedImageUri],
    ['ai', known.aiImageUri],
    ['menu_board', known.menuBoardUri],
  ];
  const [imageType, imageUri] = pictures.find(([, uri]) => uri) ?? ['fallback_letter' as const];
  const confidence = CONFIDENCE[imageType];
  return { imageType, imageUri: imageUri ?? null, emoji, category, bgColor: getCategoryColor(category), confidence };
}

/** The one photo of the whole board that every item was given, instead of one cut out for each. */
export function detectMenuBoardUri(images: ItemImages): string | null {
  const [first, ...others] = Object.values(images).filter(Boolean);
  return first && others.length > 0 && others.every((uri) => uri === first) ? first : null;
}

export const detectRepeatMenuBoardImage = (images: ItemImages): boolean => detectMenuBoardUri(images) !== null;

export function resolveMenuImageMap(
  items: readonly Pick<KioskMenuItem, 'id' | 'name'>[],
  images: ItemImages,
  menuBoardUri?: string | null,
): Record<string, ResolvedMenuImage> {
  const isShared = detectRepeatMenuBoardImage(images);
  return Object.fromEntries(
    items.map(({ id, name }) => {
      const own = images[id];
      const croppedImageUri = isShared && own === menuBoardUri ? null : own;
      return [id, resolveMenuImage({ menuName: name, croppedImageUri })];
    }),
  );
}
