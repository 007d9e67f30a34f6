import type { CaptionMenuItem } from './captionTexts';
import type { CropData } from './cropFrame';
import type { ImageEnhancementResult } from './imageEnhancement';

/** The picture that the studio works on. */
export interface StudioImage {
  uri: string;
  /** In pixels. */
  width: number;
  height: number;
  /** Where its owner wants it cut; see `cutOut`. */
  cropData?: CropData;
}

export type StudioView = 'original' | 'enhanced' | 'poster';

/** What the studio hands back. */
export interface StudioResult extends StudioImage {
  mode: StudioView;
  /** What a poster says, as the menu has it. */
  menuOverlay: { title: string; price: number | ''; feature: string } | null;
}

export function studioResult(
  image: StudioImage,
  mode: StudioView,
  enhancement: ImageEnhancementResult | null,
  menuItem: CaptionMenuItem = {},
): StudioResult {
  const { name = '', price = 0, menuFeature = '' } = menuItem;
  return {
    ...image,
    uri: (mode === 'enhanced' && enhancement?.enhancedUri) || image.uri,
    mode,
    menuOverlay: mode === 'poster' ? { title: name, price: price || '', feature: menuFeature } : null,
  };
}
