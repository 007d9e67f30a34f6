import { toldReason } from '@/core/http/toldReason';
import { type Row, readFlag, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, anySuccess, type Reply, type RulesOf } from '../reply';
import type { Call } from './call';

/** What an enhancement may do to a photo. */
export interface EnhancementOptions {
  brightness: boolean;
  contrast: boolean;
  denoising: boolean;
  sharpening: boolean;
  straightening: boolean;
  backgroundCleanup: boolean;
  whiteBalance: boolean;
  quality: string;
}

export interface CSEnhanceImage {
  /** Of a photo that only this phone has, the picture itself: a `data:` address. */
  imageUri: string;
  enhancements: EnhancementOptions;
  outputFormat: 'jpg';
  outputQuality: number;
}

export interface SCEnhanceImage {
  ok: boolean;
  message: string;
  enhancedImageUrl: string;
  appliedEnhancements: object;
  confidence: number;
  processingTimeMs: number;
  improvements: object;
  brightnessImprovement: number;
  contrastImprovement: number;
  sharpnessImprovement: number;
  noiseReduction: number;
}

/** Scores go from 0 to 1; of noise, more is worse. */
export interface SCAnalyzeImage {
  ok: boolean;
  message: string;
  dimensions: { width: number; height: number };
  fileSize: number;
  format: string;
  colorProfile: string;
  qualityScore: number;
  brightnessScore: number;
  contrastScore: number;
  sharpnessScore: number;
  noiseScore: number;
  recommendations: unknown[];
  needsEnhancement: boolean;
  confidence: number;
}

export interface CSGenerateCaption {
  menuName: string;
  price: number;
  menuFeature: string;
  menuDescription: string;
  productType: string;
  promotionType: string;
  promotionValue: number;
  storeName: string;
  category: string;
}

export interface SCGenerateCaption {
  ok: boolean;
  message: string;
  title: string;
  formattedPrice: string;
  feature: string;
  subFeature: string;
  promotionBadge: string;
  confidence: number;
}

/** A part of a picture, in fractions of its sides from the top left corner. */
export interface CaptionArea {
  x: number;
  y: number;
  width: number;
  height: number;
  score: number;
}

export interface SCCaptionPlacement {
  ok: boolean;
  message: string;
  recommendedLayout: string;
  textReadabilityScore: number;
  bestPositions: CaptionArea[];
  avoidAreas: unknown[];
  confidence: number;
}

interface ImageStudioCalls {
  'ai/image/enhance': Call<CSEnhanceImage, SCEnhanceImage>;
  'ai/image/analyze': Call<{ imageUri: string }, SCAnalyzeImage>;
  'ai/menu/generate-caption': Call<CSGenerateCaption, SCGenerateCaption>;
  'ai/image/analyze-caption-placement': Call<{ imageUri: string }, SCCaptionPlacement>;
}

/** The refusal says what failed, as the studio's results note it. */
const tellsOfPicture =
  (failed: string, code: string) =>
  (answer: Answer): Reply<Row, string> => {
    const { status, data } = anySuccess(answer);
    const told = toldReason(data);
    if (status !== httpStatusCode.SUCCESS) return { is: 'refused', why: `${failed} API Error: ${status}`, told };
    if (!readFlag(data, 'ok')) return { is: 'refused', why: readText(data, 'message') || code, told };
    return { is: 'done', said: data as Row, told };
  };

export const imageStudioRules = {
  'ai/image/enhance': tellsOfPicture('AI Enhancement', 'IMAGE_ENHANCEMENT_FAILED'),
  'ai/image/analyze': tellsOfPicture('Analyze', 'IMAGE_ANALYSIS_FAILED'),
  'ai/menu/generate-caption': tellsOfPicture('Caption', 'CAPTION_GENERATION_FAILED'),
  'ai/image/analyze-caption-placement': tellsOfPicture('Placement', 'PLACEMENT_ANALYSIS_FAILED'),
} satisfies RulesOf<ImageStudioCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends ImageStudioCalls {}
}
