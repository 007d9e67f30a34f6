/*
 * Gives the items of a shop's page their pictures, from the merchant's own photos or drawn from
 * the item's name. Each way ends in `change` with a function of the current page, because picking
 * and drawing take time and the page may have moved on. `drawn` lists the ids being drawn right
 * now, shared by the drawings that were asked for and those that start by themselves. The
 * automatic run works through its items one at a time and ends early when the screen goes or
 * drawing keeps failing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { pickPictures, type Telling } from '@/core/images/pickPictures';
import { preprocessEventImageAsset } from '@/core/images/prepare';
import { ask, confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { isUnnamed } from '@/menu/menuName';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { generateSingleMenuItemImage } from '@/menu/pictures/generateMenuImage';
import { AI_PICTURE, OWN_PHOTO } from '@/menu/pictures/pictureOrigin';
import type { Picture, PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';
import { type ShopPage, withItem } from './shopPage';
import { getMiniHomeTemplate } from './templates';

/**
 * Counts places in the menu, not drawings: the cut comes before the filter, so item 21 is left out
 * even if the first twenty all have pictures.
 */
const MOST_BY_ITSELF = 20;

const REFUSED: Record<PictureSource, Telling> = {
  library: { title: '', message: t('RM_MINIHOMEPAGE_BC0BB2F0') },
  camera: { title: '', message: t('RM_MINIHOMEPAGE_0738C272') },
};

/** Square, as every card shows it, and small enough for a page of thirty. Fails for what is no picture. */
async function normalizeMenuImage(picture: Partial<Picture>): Promise<string | null> {
  const square = await preprocessEventImageAsset(picture, { targetSize: 800, compress: 0.9 });
  return square?.uri ?? null;
}

async function draw(name: string, page: ShopPage, isAsked: boolean): Promise<string | null> {
  const { businessName, categoryKey, menuItems } = page;
  const merchantContext = { storeName: businessName, category: getMiniHomeTemplate(categoryKey).label, menuItems };
  const uri = await generateSingleMenuItemImage(name, {
    merchantContext,
    tellsLoss: isAsked,
    failsInSilence: isAsked,
  });
  // A drawing that can't be made square is used as it came. That holds for a thrown error only; a
  // null from the preparation stays null and counts as no picture.
  return uri && (await normalizeMenuImage({ uri }).catch(() => uri));
}

/** Takes, picks and draws the pictures of the items. For its owner, it draws by itself those that the first twenty lack. */
export function useItemPictures(
  page: ShopPage,
  change: (next: (page: ShopPage) => ShopPage) => void,
  isOwner: boolean,
) {
  const [drawn, setDrawn] = useState<readonly string[]>([]);

  const drawFor = ({ id, name }: MiniHomeMenuItem, isUnasked = false): Promise<string | null> => {
    setDrawn((ids) => [...ids, id]);
    // Runs after a failure too; an id left in the list would block every later drawing of that
    // item.
    return draw(name, page, !isUnasked).finally(() => setDrawn((ids) => ids.filter((one) => one !== id)));
  };

  const changePicture = async ({ id }: MiniHomeMenuItem) => {
    const buttons = [
      { text: '취소', style: 'cancel' as const },
      { text: t('RM_MINIHOMEPAGE_753C3085') },
      { text: t('RM_MINIHOMEPAGE_015D849E') },
    ];
    const choice = await ask(t('RM_MINIHOMEPAGE_1FECB857'), t('RM_MINIHOMEPAGE_377936CD'), buttons);
    if (choice < 1) return;
    const source = choice === 1 ? 'library' : 'camera';
    const [picked] = await pickPictures(source, { refused: REFUSED[source] });
    if (!picked) return;
    try {
      const picture = await normalizeMenuImage(picked);
      // Lays the picture over the page as it is now; using the `page` of this render would undo
      // edits made while the photo was picked.
      if (picture) change((now) => withItem(now, id, { ...OWN_PHOTO, imageUri: picture }));
    } catch (error) {
      console.warn('[MiniHomepage] Picture error:', messageOf(error));
      void tell('사진을 넣지 못했어요', '다른 사진으로 다시 시도해 주세요.');
    }
  };

  const generateMenuImage = async (item: MiniHomeMenuItem) => {
    // Also true while the automatic run draws this item, so the same picture isn't drawn twice at
    // once.
    if (drawn.includes(item.id)) return;
    if (isUnnamed(item.name)) return tell('', t('RM_MINIHOMEPAGE_08737B0C'));
    const question = '지금 사진 대신 AI가 만든 사진을 쓸까요?';
    // Only an item that already has a picture needs the question, since only there is something
    // replaced.
    if (item.imageUri && !(await confirm('', question, { yes: 'AI 사진 만들기' }))) return;
    try {
      const picture = await drawFor(item);
      if (picture) change((now) => withItem(now, item.id, { ...AI_PICTURE, imageUri: picture }));
      else void tell('', t('RM_MINIHOMEPAGE_3FE167D8'));
    } catch {
      void tell('', t('RM_MINIHOMEPAGE_E6F583CE'));
    }
  };

  const autofillMenuImages = useEffectEvent(async (isGone: () => boolean) => {
    // Taken once at the start: items that are added or lose their picture later are not drawn by
    // this run.
    const missing = page.menuItems
      .slice(0, MOST_BY_ITSELF)
      .filter(({ name, imageUri }) => !imageUri && !isUnnamed(name));
    let failures = 0;
    for (const item of missing) {
      const picture = await drawFor(item, true);
      // The next ones would fail as well.
      if (!picture) failures += 1;
      // Failures add up over the whole run and needn't follow each other: the first is passed
      // over, the second ends it.
      if (isGone() || failures > 1) return;
      // The merchant may have found one meanwhile.
      if (picture) {
        const drawing = { ...AI_PICTURE, imageUri: picture };
        // Looks at the page at the moment of the change, not at `missing`, which may be many
        // drawings old.
        const hasOne = ({ menuItems }: ShopPage) => menuItems.some(({ id, imageUri }) => id === item.id && imageUri);
        change((now) => (hasOne(now) ? now : withItem(now, item.id, drawing)));
      }
    }
  });
  useEffect(() => {
    // What a customer's visit draws would be gone with it.
    if (!isOwner) return;
    let isGone = false;
    // The effect depends on `isOwner` alone, so edits of the page don't start a second run.
    void autofillMenuImages(() => isGone);
    return () => {
      isGone = true;
    };
  }, [isOwner]);

  // `isDrawn` tells that a drawing is under way, not that the item has a drawn picture.
  return { changePicture, generateMenuImage, isDrawn: ({ id }: MiniHomeMenuItem) => drawn.includes(id) };
}
