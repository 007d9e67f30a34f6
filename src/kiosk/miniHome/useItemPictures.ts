import { useEffect, useEffectEvent, useState } from 'react';
import { pickPictures, type Telling } from '@/core/images/pickPictures';
import { preprocessEventImageAsset } from '@/core/images/prepare';
import { ask, confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { isUnnamed } from '@/menu/menuName';
import { generateSingleMenuItemImage } from '@/menu/pictures/generateMenuImage';
import { AI_PICTURE, OWN_PHOTO } from '@/menu/pictures/pictureOrigin';
import type { Picture, PictureSource } from '@/platform/pictures';
import { t } from '@/ui/copy/t';
import { type ShopPage, withItemAt } from './shopPage';
import { getMiniHomeTemplate } from './templates';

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

async function draw(name: string, page: ShopPage, silentNetworkAlert: boolean): Promise<string | null> {
  const { businessName, categoryKey, menuItems } = page;
  const merchantContext = { storeName: businessName, category: getMiniHomeTemplate(categoryKey).label, menuItems };
  const uri = await generateSingleMenuItemImage(name, {
    merchantContext,
    silentNetworkAlert,
    failsInSilence: !silentNetworkAlert,
  });
  return uri && (await normalizeMenuImage({ uri }).catch(() => uri));
}

/** Takes, picks and draws the pictures of the items. For its owner, it draws by itself those that the first twenty lack. */
export function useItemPictures(
  page: ShopPage,
  change: (next: (page: ShopPage) => ShopPage) => void,
  isOwner: boolean,
) {
  const [drawn, setDrawn] = useState<readonly number[]>([]);

  const drawAt = (place: number, name: string, isUnasked = false): Promise<string | null> => {
    setDrawn((places) => [...places, place]);
    return draw(name, page, isUnasked).finally(() => setDrawn((places) => places.filter((one) => one !== place)));
  };

  const changePicture = async (place: number) => {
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
      if (picture) change((now) => withItemAt(now, place, { ...OWN_PHOTO, imageUri: picture }));
    } catch (error) {
      console.warn('[MiniHomepage] Picture error:', messageOf(error));
      void tell('사진을 넣지 못했어요', '다른 사진으로 다시 시도해 주세요.');
    }
  };

  const generateMenuImage = async (place: number) => {
    const item = page.menuItems[place];
    if (!item || drawn.includes(place)) return;
    if (isUnnamed(item.name)) return tell('', t('RM_MINIHOMEPAGE_08737B0C'));
    const question = '지금 사진 대신 AI가 만든 사진을 쓸까요?';
    if (item.imageUri && !(await confirm('', question, { yes: 'AI 사진 만들기' }))) return;
    try {
      const picture = await drawAt(place, item.name);
      if (picture) change((now) => withItemAt(now, place, { ...AI_PICTURE, imageUri: picture }));
      else void tell('', t('RM_MINIHOMEPAGE_3FE167D8'));
    } catch {
      void tell('', t('RM_MINIHOMEPAGE_E6F583CE'));
    }
  };

  const autofillMenuImages = useEffectEvent(async (isGone: () => boolean) => {
    const missing = page.menuItems
      .slice(0, MOST_BY_ITSELF)
      .flatMap(({ name, imageUri }, place) => (imageUri || isUnnamed(name) ? [] : [{ name, place }]));
    let failures = 0;
    for (const { name, place } of missing) {
      const picture = await drawAt(place, name, true);
      // The next ones would fail as well.
      if (!picture) failures += 1;
      if (isGone() || failures > 1) return;
      // The merchant may have found one meanwhile.
      if (picture) {
        const drawing = { ...AI_PICTURE, imageUri: picture };
        change((now) => (now.menuItems[place]?.imageUri ? now : withItemAt(now, place, drawing)));
      }
    }
  });
  useEffect(() => {
    // What a customer's visit draws would be gone with it.
    if (!isOwner) return;
    let isGone = false;
    void autofillMenuImages(() => isGone);
    return () => {
      isGone = true;
    };
  }, [isOwner]);

  return { changePicture, generateMenuImage, isDrawn: (place: number) => drawn.includes(place) };
}
