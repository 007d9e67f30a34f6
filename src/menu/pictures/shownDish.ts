import type { ContextSource } from '../industry/merchantImageContext';
import { resolveBestMenuImageUri } from './bestMenuImage';
import { type MenuCategoryInfo, resolveMenuCategory } from './menuCategory';

/** What stands for a dish wherever it is shown. */
export interface ShownDish {
  name: string;
  category: MenuCategoryInfo;
  /** Null where only its own photo could show it: a plate would make food of a haircut. */
  picture: string | null;
}

export function showDish(name: string, own: string | null, context?: ContextSource): ShownDish {
  const category = resolveMenuCategory(name, context);
  const picture = category.isServiceProduct ? own : resolveBestMenuImageUri(name, own, context);
  return { name, category, picture };
}
