import { MOST_MENU_PHOTOS, mergeGalleryAssets, pickMenuBoardFromCamera, pickMenuPhotos } from '@/menu/menuPhotos';
import type { PictureSource } from '@/platform/pictures';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** The ways to bring photos, as the reading of the menu knows them. */
const WAYS = {
  camera: { source: 'camera', most: 1 },
  gallery: { source: 'library', most: 1 },
  gallery_multi: { source: 'library', most: MOST_MENU_PHOTOS },
  promo_image: { source: 'library', most: 10 },
} satisfies Record<string, { source: PictureSource; most: number }>;

export type PhotoWay = keyof typeof WAYS;

/** Photos that wait for the advertiser's word before they are read; the first stands for them. */
export interface IntakePhotoSelection {
  imageUris: readonly string[];
  /** A `PhotoWay`, or whatever a caller says of photos that it brings. */
  sourceType: string;
}

/** Photos that were picked before the intake opened. */
export function photosOf({ imageUris, sourceType = '' }: EventAddRouteParams): IntakePhotoSelection | null {
  return Array.isArray(imageUris) && imageUris.length > 0 ? { imageUris, sourceType } : null;
}

/** Picks photos. Several of one menu add up, all others replace what was staged; null when none were picked. */
export async function pickPhotos(
  way: PhotoWay,
  staged: IntakePhotoSelection | null,
): Promise<IntakePhotoSelection | null> {
  const { source, most } = WAYS[way];
  const picked = await (way === 'camera' ? pickMenuBoardFromCamera() : pickMenuPhotos(source, most));
  if (picked.length === 0) return null;
  const isMore = way === 'gallery_multi' && staged?.sourceType === way;
  return {
    imageUris: await mergeGalleryAssets([...(isMore ? staged.imageUris : []), ...picked], most),
    sourceType: way,
  };
}

export function pickFailureText(code: string): string {
  if (code === 'MAX_IMAGE_COUNT_EXCEEDED')
    return `사진은 최대 ${MOST_MENU_PHOTOS}장까지 올릴 수 있어요. 더 적게 선택해 주세요.`;
  return '사진 선택을 완료하지 못했습니다. 다시 시도해 주세요.';
}

export const SLOW_PICK_TEXT = '사진 선택이 오래 걸리고 있습니다. 다시 선택해 주세요.';
