import type { ContextSource } from '../industry/merchantImageContext';
import { isGeneratedMenuArtUri, resolveBestMenuImageUri } from './bestMenuImage';
import { type MenuCategoryInfo, resolveMenuCategory } from './menuCategory';
import { WEB_PICTURE } from './pictureOrigin';

/** What stands for a dish wherever it is shown. */
export interface ShownDish {
  name: string;
  category: MenuCategoryInfo;
  /** Null where only its own photo could show it: a plate would make food of a haircut. */
  picture: string | null;
  /** What has to be said of the picture, such as that it is none of this very dish. */
  disclosure: string;
}

export function showDish(name: string, own: string | null, context?: ContextSource): ShownDish {
  const category = resolveMenuCategory(name, context);
  const picture = category.isServiceProduct ? own : resolveBestMenuImageUri(name, own, context);
  const isOwn = picture === own || !picture || isGeneratedMenuArtUri(picture);
  return { name, category, picture, disclosure: isOwn ? '' : WEB_PICTURE.imageDisclosure };
}
