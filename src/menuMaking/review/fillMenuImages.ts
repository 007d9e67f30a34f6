import { gotNoAnswer } from '@/core/http/request';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { AI_PICTURE } from '@/menu/pictures/pictureOrigin';

export interface FillMissingMenuImagesResult {
  items: KioskMenuItem[];
  /** The items that still have no picture. */
  failedIds: string[];
}

/** A generator that fails so often in a row, or is silent for a minute and a half, won't make the others either. */
const MOST_FAILURES = 2;

/**
 * Lets a picture be made for every item that has none, one after the other. What a generator can't make counts as
 * missing; all others keep their pictures.
 */
export async function fillMissingMenuImages(
  items: readonly KioskMenuItem[],
  generate: (name: string) => Promise<string | null>,
): Promise<FillMissingMenuImagesResult> {
  const filled: KioskMenuItem[] = [];
  const failedIds: string[] = [];
  let failures = 0;
  const make = async (name: string) => {
    try {
      const made = await generate(name);
      failures = made ? 0 : failures + 1;
      return made;
    } catch (error) {
      failures = gotNoAnswer(error) ? MOST_FAILURES : failures + 1;
      return null;
    }
  };
  for (const item of items) {
    const name = item.name.trim();
    const isTried = !item.imageUri && name !== '' && failures < MOST_FAILURES;
    const imageUri = item.imageUri || (isTried ? await make(name) : null);
    if (!imageUri) failedIds.push(item.id);
    if (!imageUri || item.imageUri) {
      filled.push(item);
      continue;
    }
    filled.push({ ...item, ...AI_PICTURE, imageUri });
  }
  return { items: filled, failedIds };
}
