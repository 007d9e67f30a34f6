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

export interface ImageStudioCalls {
  'ai/image/enhance': Call<CSEnhanceImage, SCEnhanceImage>;
  'ai/image/analyze': Call<{ imageUri: string }, SCAnalyzeImage>;
  'ai/menu/generate-caption': Call<CSGenerateCaption, SCGenerateCaption>;
  'ai/image/analyze-caption-placement': Call<{ imageUri: string }, SCCaptionPlacement>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends ImageStudioCalls {}
}
