/*
 * Keeps the state of one studio session: the view, the work under way, the crop, the enhanced
 * picture and the caption. The page drives it through the functions it returns; `enhance` and
 * `show` start the slow jobs, and `work` names the one that runs so that the other isn't started
 * on top of it. Both jobs work on the picked photo as it is, without the crop. The crop is only
 * added to the `image` that is handed out.
 */
import { useEffect, useState } from 'react';
import type { CaptionMenuItem } from './captionTexts';
import type { CropData } from './cropFrame';
import { analyzeImageMetadata, enhanceImage, type ImageEnhancementResult } from './imageEnhancement';
import { generateMenuCaption, type MenuCaption, optimizeCaptionPlacement } from './menuCaption';
import type { StudioImage, StudioView } from './studioResult';

const WISHES = { brightness: true, contrast: true, denoising: true, sharpening: true, whiteBalance: true };

/**
 * The rating goes to the log and nowhere else, so no state waits for it.
 */
async function rate(uri: string) {
  const { needsEnhancement, quality } = await analyzeImageMetadata(uri);
  console.log('[IMAGE_ANALYSIS]', { needsEnhancement, overall: quality.overall });
}

/** What happens to one photo from the moment the studio opens until it closes. */
export function useImageStudio(picked: StudioImage, menuItem: CaptionMenuItem | undefined, storeName: string) {
  const [view, setView] = useState<StudioView>('original');
  const [work, setWork] = useState<'' | 'enhancing' | 'writing'>('');
  const [cropData, setCropData] = useState<CropData>();
  const [enhancement, setEnhancement] = useState<ImageEnhancementResult | null>(null);
  const [caption, setCaption] = useState<MenuCaption | null>(null);

  // Runs once when the studio opens and again only if another photo is picked, not on each render.
  useEffect(() => {
    void rate(picked.uri);
  }, [picked.uri]);

  const enhance = async () => {
    if (work) return;
    setWork('enhancing');
    console.log('[AI_ENHANCE]', '이미지 보정 시작');
    // Waits for both, but keeps only the enhancement. The rating runs beside it, so it adds time
    // only when it is the slower of the two.
    const [enhanced] = await Promise.all([enhanceImage(picked.uri, WISHES), rate(picked.uri)]);
    const { confidence, improvements } = enhanced;
    console.log('[AI_ENHANCE]', '보정 완료', { confidence, improvements });
    setEnhancement(enhanced);
    setView('enhanced');
    setWork('');
  };

  // Needs no `try`: both calls answer with a fallback instead of throwing, so the last line is
  // reached and `work` is freed. The placement is only logged; it doesn't reach the caption or the
  // state.
  const writeCaption = async (item: CaptionMenuItem) => {
    setWork('writing');
    console.log('[CAPTION_GENERATION]', '자막 생성 시작');
    const [written, placement] = await Promise.all([
      generateMenuCaption(item, { storeName, category: '' }),
      optimizeCaptionPlacement(picked.uri),
    ]);
    const { recommendedLayout } = placement;
    console.log('[CAPTION_GENERATION]', '자막 생성 완료', { confidence: written.confidence, recommendedLayout });
    setCaption(written);
    setWork('');
  };

  /** The poster's caption is written once. An enhancement under way ends by showing its own view instead. */
  const show = (next: StudioView) => {
    // The view changes even while a job runs; only the writing is held back. An item without a
    // name gets no caption, and one that is already written is kept.
    setView(next);
    if (next === 'poster' && menuItem?.name && !caption && !work) void writeCaption(menuItem);
  };

  /** The server named a picture that can't be shown. */
  const loseEnhancement = () => setEnhancement((last) => last && { ...last, enhancedUri: undefined });

  // Leaves `cropData` out altogether until a crop is set, so that any crop the picked photo came
  // with stays in force. A new one replaces it.
  const image: StudioImage = cropData ? { ...picked, cropData } : picked;
  return { view, show, work, image, enhancement, caption, enhance, loseEnhancement, crop: setCropData };
}

export type ImageStudio = ReturnType<typeof useImageStudio>;
