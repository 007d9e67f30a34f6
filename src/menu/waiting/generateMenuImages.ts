import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { type ContextSource, contextOf } from '../industry/merchantImageContext';
import { MAX_MENU_ITEMS } from '../miniHome';
import { generateSingleMenuItemImage } from '../pictures/generateMenuImage';

interface BatchOptions {
  merchantContext?: ContextSource;
  /** How many pictures are being made at once. */
  concurrency?: number;
  maxItems?: number;
  onProgress?: (done: number, all: number) => void;
}

/** Pictures of a whole menu, by the ids of the items that got one. */
export async function generateMenuItemImagesBatch(
  menuItems: readonly Pick<KioskMenuItem, 'id' | 'name'>[],
  { merchantContext, concurrency = 3, maxItems = MAX_MENU_ITEMS, onProgress }: BatchOptions = {},
): Promise<Record<string, string>> {
  const items = menuItems.slice(0, maxItems).filter(({ name }) => name.trim());
  const context = contextOf(merchantContext ?? { menuItems: items });
  const images: Record<string, string> = {};
  const queue = [...items];
  let done = 0;
  const work = async () => {
    for (let item = queue.shift(); item; item = queue.shift()) {
      const address = await generateSingleMenuItemImage(item.name, { merchantContext: context, tellsLoss: true });
      if (address) images[item.id] = address;
      done += 1;
      onProgress?.(done, items.length);
    }
  };
  await Promise.all(Array.from({ length: Math.min(concurrency, items.length) }, work));
  return images;
}

/** Several pictures of one dish to choose from; fewer when some couldn't be made. */
export async function generateMenuItemImageVariants(
  menuName: string,
  { count = 4, merchantContext }: { count?: number; merchantContext?: ContextSource } = {},
): Promise<string[]> {
  const made = await Promise.all(
    Array.from({ length: count }, () => generateSingleMenuItemImage(menuName, { merchantContext, tellsLoss: true })),
  );
  return [...new Set(made.filter((address) => address !== null))];
}
