import type { KioskMenuItem } from '@/menu/kioskMenuItem';

/** How an item tells that its picture isn't a photo of it. */
export const AI_PICTURE = {
  imageSource: 'ai_generated',
  imageDisclosure: 'AI 생성 예시 이미지',
  imageReviewStatus: 'pending',
};

export interface FillMissingMenuImagesResult {
  items: KioskMenuItem[];
  /** The items that still have no picture. */
  failedIds: string[];
}

/** Each can take a minute and a half: who fails so often in a row won't make the others either. */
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
  for (const item of items) {
    const name = item.name.trim();
    const isTried = !item.imageUri && name !== '' && failures < MOST_FAILURES;
    const imageUri = item.imageUri || (isTried ? await generate(name).catch(() => null) : null);
    if (isTried) failures = imageUri ? 0 : failures + 1;
    if (!imageUri) failedIds.push(item.id);
    if (!imageUri || item.imageUri) {
      filled.push(item);
      continue;
    }
    filled.push({ ...item, ...AI_PICTURE, imageUri });
  }
  return { items: filled, failedIds };
}
