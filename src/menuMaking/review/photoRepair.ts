import { gotNoAnswer } from '@/core/http/request';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { messageOf } from '@/core/values/messageOf';
import type { MerchantImageContext } from '@/menu/industry/merchantImageContext';
import { isGeneratedMenuArtUri } from '@/menu/pictures/bestMenuImage';
import { dishPhotoOf } from '@/menu/pictures/curatedPhoto';
import { generateSingleMenuItemImage } from '@/menu/pictures/generateMenuImage';
import { AI_PICTURE, originOf, WEB_PICTURE } from '@/menu/pictures/pictureOrigin';
import { selectBestMenuImageCandidateDetail } from '@/menu/pictures/rankCandidates';
import { searchMenuItemImageCandidates } from '@/menu/pictures/searchCandidates';
import { drawItemPicture, pictureFileOf } from './itemPicture';

type Picture = Pick<KioskMenuItem, 'imageUri' | 'imageSource' | 'imageDisclosure' | 'imageReviewStatus'>;

/** The items that lack a picture of their own: they have none, a drawn one, or another item's. */
export function itemsToRepair(items: readonly KioskMenuItem[]): KioskMenuItem[] {
  const uris = items.map(({ imageUri }) => imageUri);
  return items.filter(
    ({ name, imageUri, requiresReview }) =>
      name.trim() &&
      (!imageUri ||
        (!requiresReview &&
          (isGeneratedMenuArtUri(imageUri) || uris.indexOf(imageUri) !== uris.lastIndexOf(imageUri)))),
  );
}

async function findPicture(
  name: string,
  context: MerchantImageContext,
  menuNames: readonly string[],
  used: readonly string[],
): Promise<Picture | null> {
  const quietly = { merchantContext: context };
  const { items } = await searchMenuItemImageCandidates(name, { ...quietly, menuNames, timeoutMs: 8000 });
  const found = selectBestMenuImageCandidateDetail(name, items, { excludeUris: used });
  if (found?.imageUrl) return { imageUri: found.imageUrl, ...originOf(found) };
  const curated = dishPhotoOf(name, context);
  if (curated) return { imageUri: curated, ...WEB_PICTURE };
  const generated = await generateSingleMenuItemImage(name, { ...quietly, timeoutMs: 12_000, failsInSilence: true });
  return generated ? { imageUri: await pictureFileOf(generated), ...AI_PICTURE } : null;
}

/**
 * Finds or makes a picture for each of the items in turn, none of which another one shows. Answers whether the server
 * has fallen silent over it.
 */
export async function autoFillMenuItemImages(
  items: readonly KioskMenuItem[],
  menu: readonly KioskMenuItem[],
  context: MerchantImageContext,
  onFound: (item: KioskMenuItem, picture: Picture) => void,
): Promise<boolean> {
  const menuNames = items.map(({ name }) => name.trim());
  const used = menu.flatMap(({ imageUri }) => (imageUri && !isGeneratedMenuArtUri(imageUri) ? [imageUri] : []));
  let applied = 0;
  let isSilent = false;
  const find = async ({ id, name, requiresReview }: KioskMenuItem): Promise<Picture | null> => {
    // An approval waits for this: a server that doesn't answer is asked for one item, not for thirty.
    if (isSilent) return requiresReview ? null : { imageUri: dishPhotoOf(name.trim(), context), ...WEB_PICTURE };
    try {
      // What was read from a photo gets no picture that was found elsewhere: one is made for it, and says so.
      if (requiresReview) return { imageUri: await drawItemPicture(name.trim(), context), ...AI_PICTURE };
      return await findPicture(name.trim(), context, menuNames, used);
    } catch (error) {
      console.log('[KIOSK_AUTO_IMAGE_SEARCH_FAILED]', { itemId: id, menuName: name, message: messageOf(error) });
      isSilent = gotNoAnswer(error);
      return null;
    }
  };
  for (const item of items) {
    const picture = await find(item);
    if (!picture?.imageUri) continue;
    onFound(item, picture);
    used.push(picture.imageUri);
    applied += 1;
  }
  const coverage = `${Math.round((applied / items.length) * 100)}%`;
  console.log('[KIOSK_AUTO_IMAGE_SEARCH_DONE]', { requested: items.length, applied, coverage });
  return isSilent;
}
